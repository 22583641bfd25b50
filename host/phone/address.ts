/** Reads the phone's settings from the page's address. A reload ignores them, to keep later changes. */
function read(): URLSearchParams {
  if (typeof window === 'undefined') return new URLSearchParams();
  const [navigation] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
  return new URLSearchParams(navigation?.type === 'reload' ? '' : window.location.search);
}

export const asked = read();
