import { NavigationContext } from '@react-navigation/native';
import type { ContextType } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { host } from '#host';
import { render } from '#host/testing/render';
import { SettingMenu } from './SettingMenu';

afterEach(host.reset);

const lines = () => page.getByTestId('bottomLine').elements().length;

test('a row and its control share one handler, and every press counts', async () => {
  const press = vi.fn();
  render(<SettingMenu items={[{ title: '알림', type: 'Toggle', value: true, onPress: press }]} />);
  const row = page.getByRole('switch', { name: '알림' });
  await expect.element(row).toBeChecked();
  for (let count = 0; count < 7; count += 1) await row.click({ position: { x: 20, y: 20 } });
  expect(press).toHaveBeenCalledTimes(7);
  (row.element().querySelector('input') as HTMLInputElement).click();
  expect(press).toHaveBeenCalledTimes(8);
});

test.each(['android', 'ios'] as const)('on %s a switch ends at the margin of its row', async os => {
  host.reset();
  host.device({ os });
  render(<SettingMenu items={[{ title: '알림', type: 'Toggle' }]} />);
  const row = page.getByRole('switch', { name: '알림' });
  await expect.element(row).toBeVisible();
  const toggle = row.element().querySelector('input')!.parentElement!;
  expect(row.element().getBoundingClientRect().right - toggle.getBoundingClientRect().right).toBe(16);
});

test('a second press is ignored once the first has opened another screen', async () => {
  let isFocused = true;
  const press = vi.fn(() => {
    isFocused = false;
  });
  render(
    <NavigationContext value={{ isFocused: () => isFocused } as ContextType<typeof NavigationContext>}>
      <SettingMenu items={[{ title: '공지사항', onPress: press }]} />
    </NavigationContext>,
  );
  await page.getByRole('button', { name: '공지사항' }).dblClick();
  expect(press).toHaveBeenCalledTimes(1);
});

test.each([{ disabled: true }, { isSlow: true }])('a press on a switch with %j counts for its row, and moves no switch', async traits => {
  const press = vi.fn();
  render(<SettingMenu items={[{ title: '알림', type: 'Toggle', ...traits, onPress: press }]} />);
  const { width, height } = page.getByRole('switch', { name: '알림' }).element().getBoundingClientRect();
  await page.getByRole('switch', { name: '알림' }).click({ position: { x: width - 30, y: height / 2 } });
  expect(press).toHaveBeenCalledTimes(1);
  expect(host.calls('Switch')).toEqual([]);
});

test('a menu whose rows are all hidden shows its title and footer, without a line', async () => {
  const texts = { title: '잠금 범위', footer: '비밀번호를 잊지 마세요.' };
  render(<SettingMenu {...texts} items={[{ title: '앱 잠금', isHidden: true }]} />);
  await expect.element(page.getByText(texts.title)).toBeVisible();
  await expect.element(page.getByText(texts.footer)).toBeVisible();
  expect(lines()).toBe(0);
  render(<SettingMenu {...texts} items={[{ title: '앱 잠금' }, { title: '화면 잠금' }]} />);
  await expect.poll(lines).toBe(3);
  render(<SettingMenu {...texts} isBottomLineHidden items={[{ title: '앱 잠금' }, { title: '화면 잠금' }]} />);
  await expect.poll(lines).toBe(2);
});
