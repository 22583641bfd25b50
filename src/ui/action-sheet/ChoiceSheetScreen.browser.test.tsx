/*
 * Checks `ChoiceSheetScreen` as a route of a real stack navigator, since closing it navigates
 * back. `open` starts with the sheet's route above a home route and returns the sheet's height at
 * rest.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from '#host/testing/render';
import { restingHeight } from '#host/testing/sheet';
import { ChoiceSheetScreen } from './ChoiceSheetScreen';
import { OrderItem } from './rows';

const Stack = createStackNavigator<Record<string, undefined>>();
const row = (name: string) => page.getByRole('button', { name, exact: true });

const choose = vi.fn<(choice: string) => void>();

const Choices = ({ choices }: { choices: string[] }) => (
  <ChoiceSheetScreen itemCount={choices.length}>
    {close =>
      choices.map(choice => (
        <OrderItem
          key={choice}
          text={choice}
          onPress={() => {
            // The choice is reported before the sheet closes, so a second press that got through
            // would show up in the mock's calls.
            choose(choice);
            close();
          }}
        />
      ))
    }
  </ChoiceSheetScreen>
);

async function open(choices: string[], height: number) {
  await page.viewport(390, height);
  // `index: 1` starts on the sheet, with Home below it to go back to.
  render(
    <NavigationContainer initialState={{ index: 1, routes: [{ name: 'Home' }, { name: 'Sheet' }] }}>
      <Stack.Navigator screenOptions={{ headerShown: false, presentation: 'transparentModal', animation: 'none' }}>
        <Stack.Screen name="Home">{() => null}</Stack.Screen>
        <Stack.Screen name="Sheet">{() => <Choices choices={choices} />}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
    { width: 390, height, insets: { top: 47, bottom: 34, left: 0, right: 0 } },
  );
  return restingHeight();
}

test('a sheet is as high as its choices, accepts a single one, and navigates back', async () => {
  // Three rows of 56, the cancel row of 59, spaces of 40 and the bottom inset of 34 make 301.
  expect(await open(['전체', '로맨스', '판타지'], 844)).toBe(301);
  await row('로맨스').click();
  // Finds the next row while the sheet is leaving, and clicks whatever lies at that point, as a
  // finger would. A click on the row element itself would pass by `pointerEvents`.
  const { left, top } = row('판타지').element().getBoundingClientRect();
  (document.elementFromPoint(left + 190, top + 10) as HTMLElement | null)?.click();
  await expect.element(row('취소')).not.toBeInTheDocument();
  expect(choose.mock.calls).toEqual([['로맨스']]);
});

// Twelve rows need 12 * 56 = 672, more than the window's 600.
test('choices that do not fit the window scroll above the cancel row', async () => {
  await open(
    Array.from({ length: 12 }, (_, index) => `분류 ${index}`),
    600,
  );
  await expect.element(row('취소')).toBeInViewport({ ratio: 1 });
  row('분류 11').element().scrollIntoView();
  await expect.element(row('분류 11')).toBeInViewport({ ratio: 0.9 });
});
