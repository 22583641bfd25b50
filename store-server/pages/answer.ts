/*
 * Picks the router for the site that the call's host belongs to and lets it answer. All the web
 * pages share one router, while the smaller sites have their own. Whatever stays unanswered
 * becomes a "not found" page.
 */
import type { Answer, Call } from '../exchange.ts';
import type { Site } from '../hosts.ts';
import { createRouter } from '../routes.ts';
import { accountPages } from './account.ts';
import { bookPages } from './books.ts';
import { browsePages } from './browse.ts';
import { cartPages } from './cart.ts';
import { checkoutPages } from './checkout.ts';
import { eventPages } from './events.ts';
import { answerForeign } from './foreign.ts';
import { html } from './html.ts';
import { page, say } from './page.ts';
import { reviewPages } from './reviews.ts';
import { subscriptionPages } from './subscription.ts';
import { helpPages, linkPages, noticePages, policyPages } from './texts.ts';

/** The app calls this route when a push notification is opened, and ignores the response. */
const pushLog = { 'GET /log/apppush': () => ({ status: 204 }) };

/**
 * The route tables are merged by key, so if two of them define the same method and path, the later
 * one wins.
 */
const SITES: Partial<Record<Site, ReturnType<typeof createRouter>>> = {
  web: createRouter({
    ...browsePages,
    ...bookPages,
    ...reviewPages,
    ...eventPages,
    ...cartPages,
    ...checkoutPages,
    ...accountPages,
    ...noticePages,
    ...pushLog,
  }),
  subscription: createRouter(subscriptionPages),
  policy: createRouter(policyPages),
  help: createRouter(helpPages),
  link: createRouter(linkPages),
  foreign: answerForeign,
};

/**
 * A site without an entry and a router that returns nothing both fall through to the 404 page. A
 * promise counts as an answer, whatever it resolves to.
 */
export const answerPage = (call: Call): Answer | Promise<Answer> =>
  SITES[call.place.site]?.(call) ??
  page(call, { title: '없는 페이지', status: 404 }, say('페이지를 찾을 수 없습니다.', html`<a class="button plain" href="/">처음으로</a>`));
