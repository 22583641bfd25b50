/*
 * Requests each shape for several subjects from a running store, following the address that
 * `artOf` returns, and checks colour, status and SVG text.
 */
import { expect, test } from 'vitest';
import { openStore } from '../testing.ts';
import { artOf, SHAPES } from './art.ts';
import { lightness } from './colour.ts';
import { subjectOf } from './stories.ts';

test('works, events and menu entries have a picture in every shape, and a colour dark enough for white text', async () => {
  const store = await openStore();
  const phone = store.phone();
  for (const shape of SHAPES) {
    // Numbers are work codes and strings are names. The last name has a slash, a percent sign and
    // spaces, so it fails unless the address is encoded and decoded correctly.
    for (const subject of [2001, 2003, 2005, 'first-snow', '신간 / 100% 무료']) {
      const { path, color } = artOf(shape, subject);
      expect(color).toMatch(/^#[0-9a-f]{6}$/);
      expect(lightness(color)).toBeLessThan(0.5);
      const { status, body } = await phone.send(`https://img.quvo.com.localhost${path}`);
      // Shape and subject are part of the compared values so that a failure names the picture.
      expect([shape, subject, status, body.slice(0, 4)]).toEqual([shape, subject, 200, '<svg']);
      expect([shape, subject, /[ "(](NaN|undefined)\b/.exec(body)?.[0]]).toEqual([shape, subject, undefined]);
    }
  }
  expect((await phone.send('https://img.quvo.com.localhost/art/cover/%E0%A4%A')).status).toBe(200);
  store.close();
  expect(subjectOf(1)).toBeNull();
});
