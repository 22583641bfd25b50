/*
 * Maps a store address to a screen of the app: a book's page for `AppPage.ContentsHome`, otherwise
 * a category.
 */
import { URLSearchParams } from 'react-native-url-polyfill';
import { getBooksContentsHomeBookId, getCategoryId, getNewReleaseBookId } from '#/addresses/store-pages';
import { AppPage } from '#/addresses/web-view-pages';
import { getSnakeCase } from '#/base/name-case';
import { useOpenBookContentsHome } from '#/ui/book/useOpenBookContentsHome';
import { useOpenCategoryDetail } from './openers';

/** Opens the app's screen for a store page. Does nothing if the address lacks a parameter that the screen needs. */
export function useOpenAppPage(source: string) {
  const openBook = useOpenBookContentsHome();
  const openCategoryDetail = useOpenCategoryDetail();

  return (page: AppPage, url: string, target?: string) => {
    if (page === AppPage.ContentsHome) {
      // The new-release id counts only if the address has no ordinary book id.
      const id = getBooksContentsHomeBookId(url) ?? getNewReleaseBookId(url);
      if (id) openBook({ from: getSnakeCase(source), id, target });
      return;
    }
    const categoryId = getCategoryId(url);
    // Without a `?` the split yields `undefined`, which gives an empty query, so the lookups below
    // return null and nothing opens.
    const query = new URLSearchParams(url.split('?')[1]);
    const genre = query.get('genre');
    const categoryTitle = query.get('categoryTitle');
    const subCategoryTitle = query.get('subCategoryTitle');
    // A missing title is null and a blank one is '', and either stops the navigation.
    if (categoryId && genre && categoryTitle && subCategoryTitle) {
      openCategoryDetail({ categoryId, categoryTitle, genre, subCategoryTitle });
    }
  };
}
