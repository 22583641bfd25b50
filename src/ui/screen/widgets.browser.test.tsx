import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { Text, View } from 'react-native';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { host } from '#host';
import { render } from '#host/testing/render';
import { Button, ButtonSize, ButtonTheme } from '../primitives/Button';
import { NavigationBar } from './NavigationBar';
import { useImageSize } from '../primitives/useImageSize';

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

test('a very short label stands further from the edges', () => {
  const button = { buttonSize: ButtonSize.Medium, buttonTheme: ButtonTheme.Default };
  render(
    <View style={{ alignItems: 'flex-start' }}>
      <Button label="확인" {...button} />
      <Button label="확인" fixPadding {...button} />
      <Button label="다시 시도" {...button} />
      <Button label={<Text>확인</Text>} {...button} />
    </View>,
  );
  const insets = page
    .getByRole('button')
    .elements()
    .map(element => getComputedStyle(element).paddingLeft);
  expect(insets).toEqual(['12px', '8px', '8px', '8px']);
});

test('a picture is measured by whoever will draw it, and only for those still there', async () => {
  const imageUrl = 'https://img.quvo.com.localhost/cover/20130001/large';
  const own = vi.fn();
  const large = vi.fn();
  const gone = vi.fn();
  let answer = (_size: object) => {};
  host.answer('RNLargeImageLoader', 'getSize', () => new Promise(resolve => (answer = resolve)));
  function Measured({ callback, width }: { callback: () => void; width?: number }) {
    useImageSize({ imageUrl, callback, options: width ? { useLargeImage: { width } } : undefined });
    return null;
  }
  render(<Measured key="gone" callback={gone} width={10} />);
  const late = answer;
  render(
    <>
      <Measured callback={own} />
      <Measured callback={large} width={300} />
    </>,
  );
  late({ width: 10, height: 5 });
  answer({ width: 300 });
  await expect
    .poll(() => [...own.mock.calls, ...large.mock.calls])
    .toEqual([
      [expect.any(Number), expect.any(Number)],
      [300, 0],
    ]);
  expect(gone).not.toHaveBeenCalled();
});
