/** Width of a label's button beyond its text. */
export const SUBTAB_SEPARATOR = 18;
/** Left padding of the labels unless the first one is selected. */
export const SUBTAB_PADDING_LEFT = 8;
export const BUBBLE_HEIGHT = 32;

/** How far the bubble's round ends reach into a label. */
const END_INSET = 6;
const MIDDLE_WIDTH = 1;

/**
 * Returns the positions of the bubble's three pieces for each label, and how far the middle one is stretched. `toPixel`
 * rounds to lengths that the screen can show.
 */
export function placeBubble(textWidths: readonly number[], toPixel: (length: number) => number) {
  const overlap = toPixel(2);
  let before = SUBTAB_PADDING_LEFT + MIDDLE_WIDTH;
  const places = textWidths.map(width => {
    const start = before;
    before += width + SUBTAB_SEPARATOR;
    return {
      left: start - END_INSET - overlap,
      middle: start + width / 2,
      right: start + width - END_INSET,
      stretch: Math.max(END_INSET, Math.ceil(toPixel(width)) - 2 * END_INSET + overlap),
    };
  });
  const all = (piece: 'left' | 'middle' | 'right' | 'stretch') => places.map(place => place[piece]);
  return { left: all('left'), middle: all('middle'), right: all('right'), stretch: all('stretch') };
}
