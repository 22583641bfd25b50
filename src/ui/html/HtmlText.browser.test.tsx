import { View } from 'react-native';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { VizeDezoz } from '#/ui/theme/colours';
import { render } from '#host/testing/render';
import { HtmlText } from './HtmlText';

test('a picture stands between the texts around it, at full width', async () => {
  const html = '처음 &lt;말&gt;\n<img src="https://quvo.com.localhost/1.png" />\n<b>끝</b>';
  render(
    <View testID="box" style={{ width: 300 }}>
      <HtmlText html={html} themeColor={VizeDezoz.fillPrimary} style={{ lineHeight: 20 }} />
    </View>,
  );
  await expect.element(page.getByText('끝')).toBeVisible();
  const box = page.getByTestId('box').element();
  const parts = [...box.firstElementChild!.children].map(part => part.getBoundingClientRect());
  expect(parts.map(({ height, width }) => [width, height])).toEqual([
    [300, 20],
    [300, 300],
    [300, 20],
  ]);
  expect(box).toHaveTextContent('처음 <말>끝');
});
