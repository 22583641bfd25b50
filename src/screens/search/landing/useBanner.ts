import { acceptMissing } from '#/api/response-validation';
import { DavoziradIda } from '#/api/services';
import { QueryKey } from '#/store/QueryKey';
import type { SearchBanner } from '#/store/slices';
import { useLazyQuery } from '#/store/useLazyQuery';
import { useQuerySelector } from '#/store/useQuerySelector';

export const getSearchLandingPageBanner = async (): Promise<{ banner?: SearchBanner | null } | null> =>
  (await DavoziradIda.get<{ banner?: SearchBanner | null }>({
    url: '/banners/search-landing-page',
    validation: acceptMissing,
  })) ?? null;

/** The search landing page's banner. Once shown it stays until another one comes. */
export function useBanner() {
  const [banner, setBanner] = useQuerySelector('ContentsSearchBanner');
  const [, { refetch }] = useLazyQuery(QueryKey.ContentsSearchBanner, getSearchLandingPageBanner, {
    onSettled: answer => {
      if (answer?.banner) setBanner(answer.banner);
    },
  });
  return { banner, refetch };
}
