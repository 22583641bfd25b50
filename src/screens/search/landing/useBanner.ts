import { getSearchLandingPageBanner } from '#/api/search';
import { QueryKey } from '#/store/QueryKey';
import { useLazyQuery } from '#/store/useLazyQuery';
import { useQuerySelector } from '#/store/useQuerySelector';

/** The search landing page's banner. Once shown it stays until another one comes. */
export function useBanner() {
  const [banner, setBanner] = useQuerySelector('ContentsSearchBanner');
  const [, { isFetched, refetch }] = useLazyQuery(QueryKey.ContentsSearchBanner, getSearchLandingPageBanner, {
    onSettled: answer => {
      if (answer?.banner) setBanner(answer.banner);
    },
  });
  // The press on the tab and the first render request the banner at the same time.
  return { banner, isFetched, refetch: () => refetch({ cancelRefetch: false }) };
}
