/*
 * Mounts the library settings against the fake host and clicks one switch on and off again,
 * checking that its state follows and that no `Switch` call reaches the host.
 */
import { afterEach, expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { host } from '#host';
import { render } from '#host/testing/render';
import { LibrarySettings } from './main/LibrarySettings';

afterEach(host.reset);

test('a touched switch keeps its new place', async () => {
  render(<LibrarySettings screenName="settings" />);
  const row = page.getByRole('switch', { name: '표지 이미지 가리기' });
  for (const isOn of [true, false]) {
    (row.element().querySelector('input') as HTMLInputElement).click();
    await expect.element(row).toHaveAttribute('aria-checked', String(isOn));
  }
  expect(host.calls('Switch')).toEqual([]);
});
