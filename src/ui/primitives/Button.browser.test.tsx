import { Text, View } from 'react-native';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { render } from '#host/testing/render';
import { Button, ButtonSize, ButtonTheme } from './Button';

test('a very short label gets more side padding, unless the padding is fixed', () => {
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
