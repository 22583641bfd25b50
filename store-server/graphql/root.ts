/*
 * Joins the resolvers of each area into the one root object that GraphQL fields are looked up on.
 */
import type { Call } from '../exchange.ts';
import { accountRoot } from './account.ts';
import { followedRoot } from './followed.ts';
import { goodsAndWishesRoot } from './goods-and-wishes.ts';
import { recentlyReadRoot } from './recently-read.ts';
import { storeListsRoot } from './store-lists.ts';

/**
 * Query and mutation fields share this object, so names must be unique across the areas: a later
 * spread silently replaces an earlier function of the same name. Each call gets its own root,
 * bound to its reader and place.
 */
export const createRoot = (call: Call) => ({
  ...accountRoot(call),
  ...followedRoot(call),
  ...recentlyReadRoot(call),
  ...storeListsRoot(call),
  ...goodsAndWishesRoot(call),
});
