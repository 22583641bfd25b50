import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { View } from 'react-native';
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from '#host/testing/render';
import { NavigationBar } from './NavigationBar';

const Stack = createStackNavigator();

test('the bar keeps its title in the middle and clear of the button, and goes back', async () => {
  const title = '회귀했더니 제국의 막내 황녀가 되어버린 건에 대하여';
  const Screen = ({ route }: { route: { name: string } }) => (
    <View testID={route.name}>
      <NavigationBar title={title} iconType={route.name === 'c' ? 'close' : 'back-button'} />
    </View>
  );
  const state = { index: 2, routes: [{ name: 'a' }, { name: 'b' }, { name: 'c' }] };
  render(
    <NavigationContainer initialState={state}>
      <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
        {['a', 'b', 'c'].map(name => (
          <Stack.Screen key={name} name={name} component={Screen} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const text = page.getByTestId('c').getByText(title).element();
  const { left, right, height } = text.getBoundingClientRect();
  expect([left, window.innerWidth - right, height]).toEqual([0, 0, 21]);
  expect(getComputedStyle(text).paddingLeft).toBe('96px');
  await userEvent.click(page.getByRole('button', { name: '닫기' }));
  await expect.poll(() => page.getByTestId('c').query()).toBeNull();
  expect(page.getByTestId('b').query()).not.toBeNull();
});
