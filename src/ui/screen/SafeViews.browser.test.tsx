/*
 * Renders the safe views with a different inset on each edge, so that a mixed-up edge would show,
 * and compares the computed padding.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { VizeDezoz } from '#/ui/theme/colours';
import { render } from '#host/testing/render';
import { LandscapeSafeView, PortraitSafeView, TopSafeView } from './SafeViews';

const insets = { top: 44, bottom: 34, left: 10, right: 20 };

// An own `paddingTop` of 12 adds to the inset of 44 and gives 56. The shorthand `padding: 8` adds
// nothing, since the four single edges override it.
test.each([
  { View: TopSafeView, style: { paddingTop: 12 }, padding: '56px 0px 0px' },
  { View: TopSafeView, style: { padding: 8 }, padding: '44px 0px 0px' },
  { View: PortraitSafeView, style: { paddingLeft: 5 }, padding: '44px 0px 34px 5px' },
  { View: LandscapeSafeView, style: undefined, padding: '0px 20px 0px 10px' },
])('$View.displayName pads $style to $padding', async ({ View, style, padding }) => {
  render(<View testID="safe" themeColor={VizeDezoz.mint} style={style} />, { insets });
  await expect.element(page.getByTestId('safe')).toHaveStyle({ padding, backgroundColor: 'rgb(30, 205, 205)' });
});
