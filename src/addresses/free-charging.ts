interface FreeChargingParams {
  tabSlug?: string;
  tagSlug?: string;
  adId?: number;
}

/** "/romance/weekly" names a tab and a tag of the free charging station; a number is an advertisement's id. */
export function parseParams(segments: readonly string[]): FreeChargingParams {
  const params: FreeChargingParams = {};
  segments.forEach((segment, position) => {
    if (Number.isInteger(Number(segment))) params.adId = Number(segment);
    else if (position === 0) params.tabSlug = segment;
    else if (position === 1) params.tagSlug = segment;
  });
  return params;
}
