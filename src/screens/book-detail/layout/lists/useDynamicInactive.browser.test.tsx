import { NavigationContext } from '@react-navigation/native';
import { QueryClient } from '@tanstack/react-query';
import type { ContextType, PropsWithChildren } from 'react';
import { expect, test } from 'vitest';
import { runHook } from '#host/testing/run-hook';
import { useDynamicInactive } from './useDynamicInactive';

test('a page deep below others has a fixed scroll offset before its content goes, and until it is back', async () => {
  let routes = [{ key: 'book' }];
  let change = () => {};
  const screens = {
    getState: () => ({ routes }),
    addListener: (_event: 'state', listener: () => void) => {
      change = listener;
      return () => {};
    },
  };
  const navigation = { getParent: () => screens } as unknown as ContextType<typeof NavigationContext>;
  const Around = ({ children }: PropsWithChildren) => <NavigationContext value={navigation}>{children}</NavigationContext>;
  const { current, drawings } = await runHook(new QueryClient(), () => useDynamicInactive('book'), undefined, Around);
  const steps = () =>
    drawings
      .map(({ blankHeight, isFixed }) => `${isFixed ? 'fixed' : 'steady'}, ${blankHeight ?? 'with content'}`)
      .filter((step, index, all) => step !== all[index - 1]);
  const open = (...keys: string[]) => {
    routes = ['book', ...keys].map(key => ({ key }));
    change();
  };

  current.onContentSizeChange(390, 5000);
  open('second');
  open('second', 'third');
  await expect.poll(steps).toEqual(['steady, with content', 'fixed, with content', 'fixed, 5000']);
  open('second');
  await expect.poll(() => steps().slice(3)).toEqual(['fixed, with content', 'steady, with content']);
});
