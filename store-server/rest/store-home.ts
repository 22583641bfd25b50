/*
 * Answers requests for the store's pages, book lists, slots and recommendations. Most list routes
 * first pick works with `worksOf(call)`, then let `answerBooks` or `cutPage` shape the part to
 * return. The two tables are exported separately: `storeHomeRoutes` holds the `/v2` paths,
 * `webSectionRoutes` the `/api` paths.
 */
import type { Call } from '../exchange.ts';
import { addresses } from '../home/addresses.ts';
import { adviceFor, answerBooks, cutPage, worksOf } from '../home/book-lists.ts';
import { RECOMMENDATIONS, recommend, type RecommendationKind } from '../home/recommendations.ts';
import { toOnePick } from '../home/sections/pictures.ts';
import { toSlot } from '../home/slots.ts';
import { buildView, itemsOfSection, pageByName } from '../home/views.ts';
import type { Routes } from '../routes.ts';
import { failure, success } from './envelope.ts';

const MISSING = failure(404, '없는 페이지입니다.');

export const storeHomeRoutes: Routes = {
  'GET /v2/views/:name': call => {
    // The router fills `name` from the path pattern before it calls the handler, so the assertion
    // holds.
    const page = pageByName(call.params.name!);
    return page ? success({ view: buildView(call, page) }) : MISSING;
  },
  'GET /v2/book-list': call => answerBooks(call, worksOf(call)),
  'GET /v2/rankings': call => {
    const works = worksOf(call);
    return answerBooks(call, works, adviceFor(call, works));
  },
  'GET /v2/slots': call => {
    const page = cutPage(call, worksOf(call));
    return success({ ...page, items: page.items.map(work => toSlot(call.place.domain, work)) });
  },
  'GET /v2/ai-recommendation/:kind': call => {
    const { account, reader, query } = call;
    const kind = call.params.kind!;
    // An own-property check keeps inherited names such as `constructor` from passing as kinds, and
    // makes the cast below valid. It precedes the sign-in check, so an unknown kind gives 404 to
    // guests too.
    if (!Object.hasOwn(RECOMMENDATIONS, kind)) return MISSING;
    // The app also sends this request when it returns to the foreground and nobody is signed in.
    if (!account) return failure(200, '로그인이 필요합니다.');
    const title = { userId: account.id, postfix: RECOMMENDATIONS[kind as RecommendationKind] };
    return answerBooks(call, recommend(reader, query, kind), { title });
  },
};

/**
 * In milliseconds.
 */
const LATE = 700;

export const webSectionRoutes: Routes = {
  'GET /api/section-items/:name/:id': async (call: Call) => {
    const page = pageByName(call.params.name!);
    const section = page && itemsOfSection(call, page, Number(call.params.id));
    if (!section) return MISSING;
    // Only sections that exist are delayed; a missing page or section has already been answered.
    await new Promise(resolve => setTimeout(resolve, LATE));
    return success({ sectionItems: section.items ?? [] });
  },
  'GET /api/one-picks': call => {
    const { items, ...page } = cutPage(call, worksOf(call));
    const to = addresses(call.place.domain);
    // The last argument of `toOnePick` alternates, beginning with true for the first item of each
    // page.
    return success({
      ...page,
      section: { layout: 'OnePick' },
      sectionItems: items.map((work, index) => ({ id: work.code, contents: toOnePick({ call, to }, work, index % 2 === 0) })),
    });
  },
};
