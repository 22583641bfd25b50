/*
 * Gathers routers for services that need a few routes each: book data, the analytics relay, the
 * store's web site and the account server. The web site and account routers merge route tables
 * from other modules with their own. The merge is a spread, so a route with the same method and
 * path in a later table would replace the earlier one.
 */
import { findBook, titleOf } from '../catalogue/books.ts';
import { displayIdOf } from '../catalogue/comments.ts';
import { imageUrl } from '../catalogue/resource-book.ts';
import { previewSizes } from '../pictures/preview-pages.ts';
import { createRouter } from '../routes.ts';
import { optOutRoutes } from './notification-choices.ts';
import { webSearchRoutes } from './searches.ts';
import { signedIn } from './signed-in.ts';
import { socialRoutes } from './social-accounts.ts';
import { webSectionRoutes } from './store-home.ts';
import { walletRoutes } from './wallet.ts';

/**
 * Takes ids separated by commas and answers in the same order. Unknown ids are skipped, so the
 * client must match books by id and not by position.
 */
export const answerBookData = createRouter({
  'GET /books': ({ query }) => ({
    body: (query.b_ids ?? '').split(',').flatMap(id => {
      const book = findBook(id);
      return book ? [{ id, title: { main: titleOf(book) }, property: { is_adult_only: book.work.isAdult } }] : [];
    }),
  }),
});

/** Accepts events of the app's analytics relay. Tests can read them in the request log. */
export const answerDebugView = createRouter({ 'POST /logs': () => ({ body: {} }) });

/** The REST calls on the store's web site. */
export const answerWebApi = createRouter({
  ...webSectionRoutes,
  ...webSearchRoutes,
  ...walletRoutes,
  ...optOutRoutes,
  'GET /api/books/:id/in-app-preview/images': ({ params, place }) => {
    const work = findBook(params.id!)?.work;
    if (!work) return { status: 404, body: { message: '없는 작품입니다.' } };
    // The address is made from the code of the work, so books of one work share their preview
    // images. Its last part counts from 0, in the order of `previewSizes`.
    const images = previewSizes(work).map((size, index) => ({ ...size, url: imageUrl(place.domain, `/preview/${work.code}/${index}`) }));
    return { body: { images } };
  },
  'GET /api/cart/count': signedIn(({ reader }) => ({ body: { count: reader.cart.size } })),
});

/** The app requests `/accounts/me` only to check that the account server works. */
export const answerAccount = createRouter({
  ...socialRoutes,
  'POST /api/users': ({ account, body }) => {
    const { u_idxes: indexes } = (body ?? {}) as { u_idxes?: unknown };
    if (!Array.isArray(indexes)) return { status: 400, body: { message: '잘못된 요청입니다.' } };
    // The set removes repeated numbers, though 5 and "5" count as different values and would give
    // two entries.
    const users = [...new Set(indexes)].flatMap(idx => {
      // Readers see their own id as it is, and the display id of others. Users for whom there is
      // no id are left out of the list.
      const id = account && account.idx === Number(idx) ? account.id : displayIdOf(Number(idx));
      return id ? [{ idx, id }] : [];
    });
    return { body: { users } };
  },
  'GET /accounts/me': signedIn(({ account: { email, id, idx } }) => ({ body: { result: { id, idx, email } } })),
});
