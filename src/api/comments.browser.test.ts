/*
 * Sends a book id full of address characters and expects the host to record it as one escaped path
 * segment.
 */
import { expect, test } from 'vitest';
import { host } from '#host';
import { getAllComments } from './comments';

test("a book id can't change the path of a request", async () => {
  host.reset();
  await getAllComments('7/best?x=', 0).catch(() => {});
  const paths = (await host.store.requests()).map(({ path }) => path);
  expect(paths.at(-1)).toBe('/serial-comment/7%2Fbest%3Fx%3D/aggregate');
});
