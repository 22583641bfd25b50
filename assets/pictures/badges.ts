/*
 * Builds a table that maps picture names to functions, which return SVG markup for a box and a
 * colour scheme. Small factories take a colour, a mark, a digit or a letter and return such a
 * function, so drawing waits until a caller supplies the box. The pen's helpers return strings,
 * and these are joined in painting order: background first, mark on top. Some entries follow the
 * scheme they are given, while others fix their colours to the light one.
 */
import { colour, INK, lines, lucide, plate, text, textPath, WHITE, type Box, type Drawing } from './pen';

/**
 * Taken from the parameter of `colour`, since the pen doesn't export its own type of colour names.
 */
type Colour = Parameters<typeof colour>[0];

/** Colour of marks on gold, where white can't be read. */
const DARK = colour('fillPrimary', 'light');

/** A disc with "19" cut out of it. */
export const adultsOnlyPath = ({ width }: Box) => {
  // The height of the box plays no part: the disc and its digits are both laid out in a square as
  // wide as the box.
  const r = width / 2;
  // Each quarter of the disc is one cubic curve whose handles are 0.5523 of the radius long, the
  // usual approximation of an arc. With a width of 20, `r` is 10, `near` is 4.477 and `far` is
  // 15.523, so the first curve leaves (10, 0) towards (15.523, 0).
  const near = r * (1 - 0.5523);
  const far = width - near;
  return `M${r} 0C${far} 0 ${width} ${near} ${width} ${r}C${width} ${far} ${far} ${width} ${r} ${width}C${near} ${width} 0 ${far} 0 ${r}C0 ${near} ${near} 0 ${r} 0Z${textPath('19', { width, height: width }, { size: width * 0.56 })}`;
};
/**
 * The even-odd rule makes the cut-out. A point in a stroke of a digit lies within two outlines,
 * the disc's and the digit's, and stays empty; the hole of the 9 lies within three and is painted.
 */
const adultsOnlyMark: Drawing = box => `<path fill="${INK}" fill-rule="evenodd" d="${adultsOnlyPath(box)}"/>`;

/**
 * Painted in the same red and white in both schemes. The circle is centred by the width alone but
 * the text by the width and height, so the two line up in a square box.
 */
const adultsOnlyBadge: Drawing = box =>
  `<circle cx="${box.width / 2}" cy="${box.width / 2}" r="${box.width / 2}" fill="${colour('red', 'light')}"/>` +
  text('19', box, { size: box.width * 0.56, colour: WHITE });

/** A cell in a cover's strip of badges. The strip rounds the corners. */
const square =
  (background: Colour, mark: (box: Box) => string): Drawing =>
  (box, scheme) =>
    plate(box, colour(background, scheme)) + mark(box);
/**
 * Takes no scheme, so the word stays white when the background behind it changes with the scheme.
 */
const word = (content: string, size: number) => (box: Box) => text(content, box, { size, colour: WHITE });
/**
 * `size` is the side of the icon's grid, not of the box. Pass `DARK` as `paint` on a gold
 * background.
 */
const glyph =
  (name: string, size: number, paint: string = WHITE) =>
  (box: Box) =>
    lines(lucide(name), box, { size, colour: paint });

/**
 * Half the height as the radius turns the short sides into half circles: a box 16 high gets a
 * radius of 8.
 */
const round =
  (background: Colour, mark: (box: Box) => string): Drawing =>
  (box, scheme) =>
    plate(box, colour(background, scheme), box.height / 2) + mark(box);

/**
 * Fixed widths override the font's own: 1 is fitted to 2.6 points and the other digits to 4.6, so
 * those others take up equal room.
 */
const digit =
  (value: number): Drawing =>
  box =>
    text(String(value), box, { size: 11, weight: 'SemiBold', colour: WHITE, width: value === 1 ? 2.6 : 4.6 });

/** Login providers get a letter, since their logos belong to them. */
const provider =
  (letter: string, on: boolean): Drawing =>
  (box, scheme) =>
    on
      ? `<circle cx="16" cy="16" r="16" fill="${colour('fillCta', scheme)}"/>` +
        text(letter, box, { size: 16, colour: colour('bgBase', scheme) })
      : `<circle cx="16" cy="16" r="15.5" fill="none" stroke="${colour('grey400', scheme)}"/>` +
        text(letter, box, { size: 16, colour: colour('grey400', scheme) });

/**
 * Has no background. The icon fills the shorter side of the box, since no size is passed.
 */
const notice =
  (name: string, paint: Colour): Drawing =>
  (box, scheme) =>
    lines(lucide(name), box, { colour: colour(paint, scheme) });

/**
 * `satisfies` checks that the entries are drawings yet keeps their exact names in the type, which
 * an annotation as a Record would widen to any string.
 */
export const badges = {
  // The outline has fixed coordinates, while the text is centred in the box. The outline's middle
  // is (17.5, 12), so they line up in a box of 35 by 24.
  buttonInfo: (box, scheme) =>
    `<rect x="0.5" y="2.5" width="34" height="19" rx="9.5" fill="none" stroke="${colour('grey400', scheme)}"/>` +
    text('정보', box, { size: 11, weight: 'SemiBold', colour: colour('fillTertiary', scheme) }),
  iconAdultsOnlyBadgeLarge: adultsOnlyBadge,
  iconAdultsOnlyBadgeMedium: adultsOnlyBadge,
  iconAdultsOnlyBadgeSmall: adultsOnlyBadge,
  iconAdultsOnlyTypo: adultsOnlyMark,
  iconAdultsOnlyCoverExtraLarge: adultsOnlyMark,
  iconAdultsOnlyCoverLarge: adultsOnlyMark,
  iconAdultsOnlyCoverMedium: adultsOnlyMark,
  iconAdultsOnlyCoverSmall: adultsOnlyMark,
  iconAdultsOnlyCoverExtraSmall: adultsOnlyMark,
  iconAdultsOnlyCoverTiny: adultsOnlyMark,
  iconBuyer: (box, scheme) =>
    plate(box, colour('grey200', scheme), 3) +
    text('구매자', box, { size: 8.5, weight: 'SemiBold', colour: colour('fillTertiary', scheme) }),
  iconCompleteRound: round('fillSecondary', word('완결', 9)),
  iconFreeRound: round('darkNavy', word('무료', 9)),
  iconUpRound: round('purple', word('UP', 9)),
  iconWaitFreeRound: round('blue', glyph('clock', 12)),
  iconDigitZero: digit(0),
  iconDigitOne: digit(1),
  iconDigitTwo: digit(2),
  iconDigitThree: digit(3),
  iconDigitFour: digit(4),
  iconDigitFive: digit(5),
  iconDigitSix: digit(6),
  iconDigitSeven: digit(7),
  iconDigitEight: digit(8),
  iconDigitNine: digit(9),
  // Wider than a digit, so it sets its own width instead of using `digit`.
  iconDigitPercent: box => text('%', box, { size: 11, weight: 'SemiBold', colour: WHITE, width: 7.6 }),
  // Moved one point left of the centre.
  iconDigitUnitFreeBook: box => text('권', box, { size: 11.5, weight: 'SemiBold', colour: WHITE, x: -1 }),
  iconDigitUnitFreeSerial: box => text('화', box, { size: 11.5, weight: 'SemiBold', colour: WHITE, x: -1 }),
  // Both colours are fixed to the light scheme, so the dark letters keep their contrast with the
  // gold.
  iconDoublePoint: box =>
    `<circle cx="11" cy="11" r="10" fill="${colour('gold', 'light')}"/>` +
    text('P×2', box, { size: 8.5, weight: 'ExtraBold', colour: DARK }),
  // The bubble's body is 15 points high and its tail reaches down to 19. In a box 19 high, the
  // text would be centred at 9.5; moving it up by 2 puts it at 7.5, the middle of the body.
  iconZeDareNew: (box, scheme) =>
    `<path d="M7.5 0H20.5A7.5 7.5 0 0 1 20.5 15H17L14 19L11 15H7.5A7.5 7.5 0 0 1 7.5 0Z" fill="${colour('red', scheme)}"/>` +
    text('NEW', box, { size: 8.5, weight: 'ExtraBold', colour: WHITE, y: -2 }),
  iconNoticeEvent: notice('gift', 'orange'),
  iconNoticeNormal: notice('megaphone', 'fillTertiary'),
  iconNoticeOnePick: notice('award', 'blue'),
  iconNoticeQuvoOnly: notice('crown', 'fillBluePoint'),
  iconNoticeDavavezizi: notice('bookmark-check', 'gold'),
  iconNoticeTts: notice('headphones', 'fillTertiary'),
  // Without a colour the text is drawn in `INK`, the pen's colour for pictures that callers tint.
  iconOnePick: box => text('ONE PICK', box, { size: 16, weight: 'Black', width: 74 }),
  iconOnly: square('black', word('ONLY', 11)),
  iconQuvoOnlyBadge: box => text('QUVO ONLY', box, { size: 8, weight: 'ExtraBold', width: 38 }),
  iconDavavezizi: (box, scheme) => lines(lucide('bookmark-check'), box, { colour: colour('gold', scheme) }),
  iconRentSquare: square('deepBlue', word('대여', 10)),
  iconDavaveziziSquare: square('gold', glyph('bookmark-check', 16, DARK)),
  iconUpSquare: square('purple', word('UP', 11)),
  iconWaitFreeSquare: square('blue', glyph('clock', 15)),
  iconSocialAppleOff: provider('A', false),
  iconSocialAppleOn: provider('A', true),
  iconSocialGoogleOff: provider('G', false),
  iconSocialGoogleOn: provider('G', true),
  iconSocialKakaoOff: provider('K', false),
  iconSocialKakaoOn: provider('K', true),
  iconSocialNaverOff: provider('N', false),
  iconSocialNaverOn: provider('N', true),
} satisfies Record<string, Drawing>;
