/** What the page's address asks of the phone. A reload starts the app again on the phone as it is by then. */
function read(): URLSearchParams {
  if (typeof window === 'undefined') return new URLSearchParams();
  const [navigation] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
  return new URLSearchParams(navigation?.type === 'reload' ? '' : window.location.search);
}

export const asked = read();
