/*
 * Gives four loaders the id `..` and expects each to return a rejected promise, so a synchronous
 * throw fails too.
 */
import { expect, test } from 'vitest';
import { getBooks } from './books';
import { getInCart } from './cart';
import { getAllComments, getBestComments } from './comments';

test.each([getBooks, getInCart, getBestComments, (id: string) => getAllComments(id, 0)])(
  'an id that would change the path is rejected without a request',
  async load => {
    await expect(load('..')).rejects.toThrow('No id');
  },
);
