/*
 * Merges the route tables of the REST API into one router and answers each call through it. Body
 * keys are converted to camelCase before the handler runs, and the answer's keys are converted to
 * snake_case afterwards, so the handlers work with a single spelling.
 */
import type { Answer, Call } from '../exchange.ts';
import { toCamelCase, toSnakeCase } from '../key-case.ts';
import { createRouter, type Routes } from '../routes.ts';
import { blockRoutes } from './blocks.ts';
import { bookRoutes } from './books.ts';
import { cartRoutes } from './cart.ts';
import { categoryRoutes } from './categories.ts';
import { checkoutRoutes } from './checkout.ts';
import { failure } from './envelope.ts';
import { flagRoutes } from './feature-flags.ts';
import { navigationRoutes } from './navigation.ts';
import { agreementRoutes } from './notification-choices.ts';
import { productRoutes } from './products.ts';
import { relatedBookRoutes } from './related-books.ts';
import { reviewRoutes } from './reviews.ts';
import { searchRoutes } from './searches.ts';
import { storeHomeRoutes } from './store-home.ts';

/**
 * If two tables had the same key, the later spread would win. The order is also the order in which
 * the router tries the patterns.
 */
const routes: Routes = {
  ...flagRoutes,
  ...navigationRoutes,
  ...storeHomeRoutes,
  ...categoryRoutes,
  ...bookRoutes,
  ...productRoutes,
  ...relatedBookRoutes,
  ...reviewRoutes,
  ...cartRoutes,
  ...checkoutRoutes,
  ...blockRoutes,
  ...agreementRoutes,
  ...searchRoutes,
};
const route = createRouter(routes);

/** Handlers use camelCase keys. Responses have snake_case keys unless the request sets `camel_case=true`. */
export async function answerStoreApi(call: Call): Promise<Answer> {
  // The router returns null when no route matches, so the 404 takes the same way through the key
  // conversion as a handler's answer.
  const answer = (await route({ ...call, body: toCamelCase(call.body) })) ?? failure(404, '찾을 수 없는 주소입니다.');
  return call.query.camel_case === 'true' ? answer : { ...answer, body: toSnakeCase(answer.body) };
}
