/*
 * Checks what the handlers hear when purchases end, including an order that starts while an
 * earlier one is being reported. Handlers and the pending request are static state shared by both
 * tests, so the handlers are cleared before each one.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import type { PurchaseRequestData } from '#/models/book/purchase-request';
import { PurchaseHandler } from './PurchaseHandler';

const order: PurchaseRequestData = {
  bookIds: ['1'],
  from: 'list',
  isPointback: false,
  isSerialBook: true,
  needsOpenBook: true,
  orderItemType: 'book',
  screenName: 'book_detail',
};

beforeEach(() => PurchaseHandler.resetEventHandlers());

test('handlers are called once for each order, in the order in which they were added', () => {
  const heard: string[] = [];
  const first = vi.fn(() => heard.push('first'));
  PurchaseHandler.addEventHandler(first);
  PurchaseHandler.addEventHandler(() => heard.push('second'));
  // Adding the same function again must not make it run twice, or `heard` would hold a second
  // 'first'.
  PurchaseHandler.addEventHandler(first);
  PurchaseHandler.setRequestData(order);
  PurchaseHandler.complete(true);
  // The request is already cleared here, so this call logs a warning and reaches no handler.
  PurchaseHandler.complete(true);
  expect(heard).toEqual(['first', 'second']);
  expect(first).toHaveBeenCalledWith({ isComplete: true, errorCode: undefined, requestData: order });

  // Leaving the checkout afterwards also calls the handlers, without the request.
  PurchaseHandler.close();
  expect(first).toHaveBeenLastCalledWith({ isComplete: false });
});

test('an order placed by a handler stays in progress', () => {
  const next = { ...order, bookIds: ['2'] };
  const ends = vi.fn();
  PurchaseHandler.addEventHandler(({ requestData }) => {
    // The old request is cleared before the handlers run, so `next` survives this call and is
    // reported by the second `complete`.
    if (requestData === order) PurchaseHandler.setRequestData(next);
    ends(requestData);
  });
  PurchaseHandler.setRequestData(order);
  PurchaseHandler.complete(false);
  PurchaseHandler.complete(true);
  expect(ends.mock.calls).toEqual([[order], [next]]);
});
