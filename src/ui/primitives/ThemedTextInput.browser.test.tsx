/*
 * Renders the input with text and cursor in one colour, as on Android and on iOS, and checks the
 * browser's selection.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { host } from '#host';
import { render } from '#host/testing/render';
import { VizeDezoz } from '../theme/colours';
import { ThemedTextInput } from './ThemedTextInput';

const { fillPrimary } = VizeDezoz;

test.each(['android', 'ios'] as const)('on %s selected text is not covered by the selection', async os => {
  host.device({ os });
  render(<ThemedTextInput themeInputStyle={{ color: fillPrimary, cursor: fillPrimary, placeholder: fillPrimary }} value="글" />);
  // With equal colours, a selection painted solidly in the cursor's colour would hide the text.
  const field = page.getByRole('textbox').element();
  expect(getComputedStyle(field, '::selection').backgroundColor).not.toBe(getComputedStyle(field).color);
});
