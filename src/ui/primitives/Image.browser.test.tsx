import { NavigationContext } from '@react-navigation/native';
import type { ContextType } from 'react';
import { expect, test } from 'vitest';
import { host } from '#host';
import { pause } from '#host/testing/pause';
import { render } from '#host/testing/render';
import { Image } from './Image';

const url = (id: string) => `https://img.quvo.com.localhost/cover/${id}/large`;

test('leaving the screen cancels a picture that is still loading, and returning requests it again', async () => {
  host.reset();
  const release = await host.store.hold({ path: '/cover/20020001/large' });
  const listeners: Record<string, (() => void)[]> = { focus: [], blur: [] };
  const screen = {
    addListener(event: string, listener: () => void) {
      listeners[event]!.push(listener);
      return () => {};
    },
  } as unknown as ContextType<typeof NavigationContext>;
  const goes = (event: 'blur' | 'focus') => listeners[event]!.forEach(listener => listener());
  render(
    <NavigationContext value={screen}>
      {['20010001', '20020001'].map(id => (
        <Image key={id} src={url(id)} style={{ width: 50, height: 50 }} />
      ))}
    </NavigationContext>,
  );
  const shown = () => ['20010001', '20020001'].filter(id => document.querySelector(`img[src*="${id}"]`));
  await expect.poll(shown).toEqual(['20010001', '20020001']);
  await expect.poll(() => document.querySelector<HTMLImageElement>('img[src*="20010001"]')?.complete).toBe(true);
  await pause(200);
  goes('blur');
  await expect.poll(shown).toEqual(['20010001']);
  goes('focus');
  await expect.poll(shown).toEqual(['20010001', '20020001']);
  await release();
});

test('a picture that failed without a network is not reported as loaded until the network returns', async () => {
  host.reset();
  host.online(false);
  const events: string[] = [];
  const note = (event: string) => () => void events.push(event);
  render(<Image src={url('20030001')} style={{ width: 50, height: 50 }} onLoad={note('load')} onLoadEnd={note('end')} />);
  const isShown = () => document.querySelector<HTMLImageElement>('img[src*="20030001"]')?.naturalWidth ?? 0;
  await expect.poll(() => events).toEqual(['end']);
  await pause(200);
  expect(isShown()).toBe(0);
  host.online(true);
  await expect.poll(isShown).toBeGreaterThan(0);
  await expect.poll(() => events).toEqual(['end', 'load', 'end']);
});
