import { useNavigation } from '@react-navigation/native';
import { ListenerList } from '#/base/ListenerList';
import { RouteName } from '#/base/route-names';
import { navigate } from '#/context/navigate';
import type { RouteParams } from '#/context/route-params';
import { Genre } from '#/models/store-home/genres';
import { useLastGenreHomeNavigation } from '#/models/store-home/last-position';
import { Storage } from '#/store/Storage';

/** Storage key of the book that the subscription service's page opens next, once. */
export const LANDING_DAVAVEZIZI_CONTENTS_HOME = 'LANDING_DAVAVEZIZI_CONTENTS_HOME';

/** Called when the subscription service's page must open a book, since the page may already be in front. */
export const landingBookListeners = new ListenerList();

function useOpenGenreHome() {
  const navigation = useNavigation();
  const { updateLastGenreHomeTabBar } = useLastGenreHomeNavigation();
  return (place: string | NonNullable<RouteParams['GenreHome']>) => {
    const params = typeof place === 'string' ? undefined : place;
    updateLastGenreHomeTabBar(typeof place === 'string' ? place : (place.genre ?? Genre.Webtoon));
    navigate(navigation, RouteName.GenreHome, params);
  };
}

/** Opens a book of the subscription service. */
export function useOpenBookDavavezizi() {
  const openGenreHome = useOpenGenreHome();
  return async (bookId: string) => {
    await Storage.setItem(LANDING_DAVAVEZIZI_CONTENTS_HOME, bookId);
    openGenreHome(Genre.Select);
    landingBookListeners.call();
  };
}
