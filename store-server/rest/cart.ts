/*
 * Adds books to the user's cart, removes them, and tells whether one is in it. Each route refuses
 * a request without an account before it touches the cart. `booksNamed` turns the request's
 * selection into books for both adding and removing.
 */
import type { Call } from '../exchange.ts';
import { addToCart, booksNamed, LARGEST_CART, type Selection } from '../readers/baskets.ts';
import type { CartKind } from '../readers/reader.ts';
import type { Routes } from '../routes.ts';
import { failure, success } from './envelope.ts';

/**
 * A missing body or a plain value becomes an empty selection, so the routes can take it apart
 * without throwing.
 */
const asSelection = (body: unknown) => (body && typeof body === 'object' ? body : {}) as Selection & { type?: CartKind };

const needsLogin = () => failure(401, '로그인이 필요합니다.');

/**
 * Keys are the outcomes of `addToCart` other than `added`, so a new outcome needs an entry here.
 * The answers are built once and shared between requests.
 */
const REFUSALS = {
  owned: failure(400, '이미 구매한 작품입니다.', 'ADD_CART_FAILED_ALREADY_PURCHASED'),
  known: failure(400, '이미 카트에 담긴 작품입니다.', 'ADD_CART_FAILED_ALREADY_ADDED'),
  full: failure(400, `카트에는 ${LARGEST_CART}개까지 담을 수 있습니다.`, 'ADD_CART_FAILED_LIMIT_EXCEED'),
};

export const cartRoutes: Routes = {
  'POST /v2/cart': ({ account, reader, body }) => {
    if (!account) return needsLogin();
    const { type = null, ...selection } = asSelection(body);
    const outcome = addToCart(reader, booksNamed(selection, type), type);
    return outcome === 'added' ? success({ successMessage: '카트에 담았습니다.', count: reader.cart.size }) : REFUSALS[outcome];
  },
  'DELETE /v2/cart': ({ account, reader, body }) => {
    if (!account) return needsLogin();
    // Books are removed whether they were to be bought or rented, and those not in the cart are
    // passed over.
    for (const { id } of booksNamed(asSelection(body), null)) reader.cart.delete(id);
    return success({ successMessage: '카트에서 삭제했습니다.', count: reader.cart.size });
  },
  'GET /v2/cart/:id': ({ account, reader, params }: Call) => {
    if (!account) return needsLogin();
    return reader.cart.has(params.id!) ? success({ bookId: params.id }) : failure(404, '카트에 없는 작품입니다.');
  },
};
