import { Text, View } from 'react-native';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { ViewPager } from '#/ui/pager/ViewPager';
import { ScrollView } from '#/ui/primitives/ScrollView';
import { host } from '#host';
import { finger } from '#host/testing/finger';
import { render } from '#host/testing/render';
import { NativeGestureWrapper } from './NativeGestureWrapper';

test.each(['android', 'ios'] as const)('a sideways swipe over a row scrolls the row, not the page, on %s', async os => {
  host.device({ os });
  await page.viewport(390, 844);
  render(
    <ViewPager>
      <View key="rows" style={{ height: 844 }}>
        <NativeGestureWrapper>
          <ScrollView horizontal testID="row">
            <View style={{ width: 2000, height: 200 }} />
          </ScrollView>
        </NativeGestureWrapper>
      </View>
      <Text key="next">next</Text>
    </ViewPager>,
    { width: 390, height: 844 },
  );
  const row = page.getByTestId('row');
  await expect.element(row).toBeVisible();
  await finger.drag({ x: 300, y: 100 }, { x: -200 }, 100);
  await finger.up();
  await expect.poll(() => row.element().scrollLeft).toBeGreaterThan(100);
  expect(row.element().getBoundingClientRect().left).toBe(0);
});
