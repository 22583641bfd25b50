/*
 * Shows the current scheme as text and changes the two things it depends on: the device's theme
 * through the host, and the user's setting through the query cache. Both tests start with a light
 * device and the app in front.
 */
import { Text } from 'react-native';
import { beforeEach, expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { queryClient } from '#/store/query-client';
import { initialSlices } from '#/store/slices';
import { host } from '#host';
import { pause } from '#host/testing/pause';
import { render } from '#host/testing/render';
import { useColorScheme } from './useColorScheme';

const Scheme = () => <Text testID="scheme">{useColorScheme()}</Text>;
const scheme = () => expect.element(page.getByTestId('scheme'));
const choose = (themeMode: 'system' | 'light' | 'dark') => queryClient.setQueryData(['Settings'], { ...initialSlices.Settings, themeMode });

beforeEach(() => {
  host.theme('light');
  host.foreground();
});

test('the scheme follows the device, but only while the app is in front', async () => {
  render(<Scheme />);
  await scheme().toHaveTextContent('light');
  host.theme('dark');
  await scheme().toHaveTextContent('dark');

  host.answer('RNScreenManager', 'isInForeground', false);
  host.background();
  await pause(100);
  // The text should stay dark here, so the pause gives a wrong change time to appear. Without it
  // the check could pass too early.
  host.theme('light');
  await pause(100);
  await scheme().toHaveTextContent('dark');
  host.foreground();
  await scheme().toHaveTextContent('light');
});

test("the user's choice overrides the device's scheme until it is set back to system", async () => {
  render(<Scheme />);
  choose('dark');
  await scheme().toHaveTextContent('dark');
  choose('light');
  // The device now differs from the user's choice, so going back to system has a visible effect.
  host.theme('dark');
  await scheme().toHaveTextContent('light');
  choose('system');
  await scheme().toHaveTextContent('dark');
});
