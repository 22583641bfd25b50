/*
 * Puts the bar on three stacked screens of a real navigator, then checks the title's layout and
 * that the button goes back one screen at a time.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import type { ReactElement } from 'react';
import { View } from 'react-native';
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { finger } from '#host/testing/finger';
import { pause } from '#host/testing/pause';
import { render } from '#host/testing/render';
import { NavigationBar } from './NavigationBar';

const Stack = createStackNavigator();

/**
 * The stack starts at index 2, so c is in front and there are two steps back, to b and to a.
 */
function showScreens(bar: (screen: string) => ReactElement) {
  const Screen = ({ route }: { route: { name: string } }) => <View testID={route.name}>{bar(route.name)}</View>;
  render(
    <NavigationContainer initialState={{ index: 2, routes: [{ name: 'a' }, { name: 'b' }, { name: 'c' }] }}>
      <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
        {['a', 'b', 'c'].map(name => (
          <Stack.Screen key={name} name={name} component={Screen} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
}

test('the title is centred and clear of the button, which goes back', async () => {
  const title = '회귀했더니 제국의 막내 황녀가 되어버린 건에 대하여';
  showScreens(screen => <NavigationBar title={title} iconType={screen === 'c' ? 'close' : 'back-button'} />);
  const text = page.getByTestId('c').getByText(title).element();
  const { left, right, height } = text.getBoundingClientRect();
  // The text spans the whole window, which centres the title in it. The height is the line height
  // of 20 plus the top padding of 1.
  expect([left, window.innerWidth - right, height]).toEqual([0, 0, 21]);
  expect(getComputedStyle(text).paddingLeft).toBe('96px');
  await userEvent.click(page.getByRole('button', { name: '닫기' }));
  await expect.poll(() => page.getByTestId('c').query()).toBeNull();
  expect(page.getByTestId('b').query()).not.toBeNull();
});

test('going back twice at an ordinary pace does not count as a double tap', async () => {
  showScreens(() => <NavigationBar />);
  // If the second tap were dropped as part of a double tap, b would stay on the page and the poll
  // would fail.
  for (const screen of ['c', 'b']) {
    await finger.tap(page.getByTestId(screen).getByRole('button').element());
    // The short interval keeps polling from adding much to the time between the taps.
    await expect.poll(() => page.getByTestId(screen).query(), { interval: 10 }).toBeNull();
    await pause(350);
  }
});
