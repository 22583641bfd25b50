import { CATEGORIES, type Genre } from '../catalogue/categories.ts';
import { listWorks, type ListQuery } from '../catalogue/lists.ts';
import { addresses } from '../home/addresses.ts';
import { answerBooks } from '../home/book-lists.ts';
import type { Routes } from '../routes.ts';
import { failure, success } from './envelope.ts';

const DOMAINS: Record<string, Genre[]> = {
  webtoonComics: ['webtoon', 'comic'],
  webtoon: ['webtoon'],
  comics: ['comic'],
  webNovel: ['webnovel'],
  books: ['general', 'romance', 'fantasy'],
};

/** The orders that lists of books can be asked for. */
export const LIST_ORDERS: Record<string, string> = { sale: 'popular', rating: 'rating', latest: 'recent', sequential: 'debut' };

export const categoryRoutes: Routes = {
  'GET /v2/category/list': ({ place, query }) => {
    const domain = query.domain ?? '';
    if (!Object.hasOwn(DOMAINS, domain)) return failure(400, '없는 장르입니다.');
    const to = addresses(place.domain);
    const tops = CATEGORIES.filter(({ genre, parentId }) => !parentId && DOMAINS[domain]!.includes(genre));
    return success({
      categoryList: tops.map(({ id, name }) => {
        const icon = to.art('menu', name);
        return {
          title: name,
          icon: { light: { imageUrl: icon }, dark: { imageUrl: `${icon}?theme=dark` } },
          children: [
            { id, title: '전체' },
            ...CATEGORIES.filter(({ parentId }) => parentId === id).map(child => ({ id: child.id, title: child.name })),
          ],
        };
      }),
    });
  },
  'GET /v2/hashtags': call => {
    const { hashtag_includes: keyword = '', order = 'sale', adults_only: adult } = call.query;
    const query: ListQuery = { order: LIST_ORDERS[order] ?? 'popular', ...(adult === undefined ? {} : { adult }) };
    return answerBooks(call, keyword ? listWorks({ ...query, keyword }) : []);
  },
};
