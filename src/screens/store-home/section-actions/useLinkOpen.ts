import { useNavigation } from '@react-navigation/native';
import { isDeeplink, resolveDeeplink } from '#/addresses/deeplinks';
import { convertProtocolUrl, convertQuvoUrl, isPath, isQuvoUrl } from '#/addresses/urls';
import { entryOf } from '#/base/entry-of';
import { getSnakeCase } from '#/base/name-case';
import { RouteName } from '#/base/route-names';
import { push } from '#/context/navigate';
import { openOutside } from '#/links/open-outside';
import { useLinkOpenQuvo } from '#/links/useLinkOpenQuvo';
import { SectionLayout } from '#/models/store-home/section-layouts';

export interface LandingLink {
  title: string;
  landingUrl?: string | null;
  /** Layout of the app's list that opens instead of the address. `resourceUrl` loads its books. */
  resourceLayout?: string | null;
  resourceUrl?: string | null;
  isZelkan?: boolean;
}

/** Routes of the lists that open instead of an item's address, by layout. */
const LISTS: Record<string, 'GenreHomeRankingList' | 'GenreHomeVerticalBookList'> = {
  [SectionLayout.Bestseller]: RouteName.GenreHomeRankingList,
  [SectionLayout.NewRelease]: RouteName.GenreHomeVerticalBookList,
  [SectionLayout.Selection]: RouteName.GenreHomeVerticalBookList,
};

const isOfStore = (url: string) => isPath(url) || isQuvoUrl(convertProtocolUrl(url));

/** Opens the link of a store-home item. `target` names the pressed element; `fallback` is called for items without an address. */
export function useLinkOpen(screenName: string) {
  const navigation = useNavigation();
  const openLink = useLinkOpenQuvo(screenName);

  return (target: string, { isZelkan, landingUrl, resourceLayout, resourceUrl, title }: LandingLink, fallback?: () => void): void => {
    if (!landingUrl) return fallback?.();
    if (isDeeplink(landingUrl)) return void openOutside(resolveDeeplink(landingUrl));
    const list = resourceLayout && entryOf(LISTS, resourceLayout);
    if (list && resourceUrl) return push(navigation, list, { layout: resourceLayout, resourceUrl, title });
    void openLink({
      options: { forInApp: { isZelkan } },
      target,
      title,
      url: isOfStore(landingUrl) ? convertQuvoUrl(landingUrl) : landingUrl,
      useSsoLink: true,
      utmCampaign: `select_${getSnakeCase(target)}`,
    });
  };
}
