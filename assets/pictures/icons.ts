/*
 * Builds a table of drawings for icons, mainly from Lucide shapes and a few paths written by hand.
 * Factories such as `icon`, `chevron`, `check` and `star` fix the style and return a function that
 * draws once it gets a box. Filled icons with inner detail go through `cut`, which uses a second
 * drawing as a mask, so the detail is transparent and survives tinting. The arrows and the parts
 * of the cart are prepared when the module loads, and the table at the end gathers everything
 * under its public names.
 */
import { colour, cut, INK, lines, lucide, text, weightFor, WHITE, type Box, type Drawing } from './pen';

/**
 * `lucide` runs inside the returned function, so the icon's file is read at each drawing and a
 * misspelt name fails then, not at import.
 */
const icon =
  (name: string, style?: Parameters<typeof lines>[2]): Drawing =>
  box =>
    lines(lucide(name), box, style);
/**
 * `style` is spread last so that it can replace the fill, as the white `iconPlay` does.
 */
const solid = (name: string, style?: Parameters<typeof lines>[2]): Drawing => icon(name, { fill: INK, ...style });

/**
 * Clockwise degrees from a chevron that points right. The keys also form part of the arrow names.
 */
const TURNS = { Right: 0, Down: 90, Left: 180, Up: 270 };

/** A chevron in the middle of the box. */
function chevron(direction: keyof typeof TURNS, reach: number, weight: number): Drawing {
  // The path is drawn around the origin, turned there, and then moved to the middle; `rotate`
  // stands last in the transform because it is applied first. With a reach of 4 the tip is at (2,
  // 0), and a turn of 90 for Down takes it to (0, 2).
  return ({ width, height }) =>
    `<path d="M${-reach / 2} ${-reach}L${reach / 2} 0L${-reach / 2} ${reach}" transform="translate(${width / 2} ${height / 2}) rotate(${TURNS[direction]})"
      fill="none" stroke="${INK}" stroke-width="${weight}" stroke-linecap="round" stroke-linejoin="round"/>`;
}

/**
 * Keyed by the size in the arrow's name. The reach is half the chevron's long side, so size 9
 * gives a shape 6 long and 3 deep, before the stroke.
 */
const ARROW_REACH = { 9: 3, 14: 4.2, 16: 4.8 };
const ARROW_WEIGHTS = { Bold: { 9: 1.6, 14: 2, 16: 2.2 }, Regular: { 9: 1.25, 14: 1.5, 16: 1.65 }, Thin: { 9: 0.95, 14: 1.1, 16: 1.2 } };
type ArrowName = `iconArrow${keyof typeof TURNS}${keyof typeof ARROW_WEIGHTS}${keyof typeof ARROW_REACH}`;

/**
 * The cast claims all the names before any is there, so the compiler won't notice a gap. The loops
 * have to cover the 4 × 3 × 3 = 36 combinations; a direction, weight or size added to the tables
 * above must be added to them too.
 */
const arrows = {} as Record<ArrowName, Drawing>;
for (const direction of ['Down', 'Left', 'Right', 'Up'] as const)
  for (const weight of ['Bold', 'Regular', 'Thin'] as const)
    for (const size of [9, 14, 16] as const)
      arrows[`iconArrow${direction}${weight}${size}`] = chevron(direction, ARROW_REACH[size], ARROW_WEIGHTS[weight][size]);

/**
 * Relies on the order of the shapes in Lucide's file: the first is kept apart from the rest, so
 * that the full cart can leave it unfilled. This reads the file while the module loads.
 */
const [handle = '', basket = '', ...wheels] = lucide('shopping-cart');
const cart: Drawing = icon('shopping-cart');
/**
 * The two groups are drawn on the same box, so their shapes fall where they do in the empty cart.
 */
const fullCart: Drawing = box => lines(handle, box) + lines([basket, ...wheels], box, { fill: INK });

/** A cart with a corner cut out for its count, a pill 11 points high that starts at `left`. */
const cartBeside =
  (left: number): Drawing =>
  box =>
    cut(cart(box, 'light'), `<rect x="${left - 1.5}" y="-4" width="40" height="14.5" rx="7" fill="#000"/>`);

/**
 * The stroke follows the width of the box, not the radius, which matches the default stroke of an
 * icon as large as the box.
 */
const ring = ({ width, height }: Box, radius: number, fill = 'none') =>
  `<circle cx="${width / 2}" cy="${height / 2}" r="${radius}" fill="${fill}" stroke="${INK}" stroke-width="${weightFor(width)}"/>`;

/**
 * Drawn on a 24 by 24 grid like Lucide's shapes, because `lines` scales by that grid.
 */
const ARROW_TO_TRAY = ['<path d="M12 4v11"/>', '<path d="m7 10.5 5 5 5-5"/>', '<path d="M6 20h12"/>'];
const ticket: Drawing = icon('ticket');

/** A check mark in a ring or a disc. */
const check =
  (state: 'On' | 'Off' | 'Disable'): Drawing =>
  (box, scheme) => {
    // Leaves room for the outline, half of which falls outside the radius. At a width of 22 the
    // radius is 10 and the painted edge is at 10.5, within the 11 available.
    const radius = box.width / 2 - 1;
    const disc = (fill: string, stroke: string) =>
      `<circle cx="${box.width / 2}" cy="${box.width / 2}" r="${radius}" fill="${fill}" stroke="${stroke}" stroke-width="1"/>`;
    // The size scales with the box but the stroke doesn't: at a width of 22 the grid of the mark
    // is 13.2 wide, and the stroke stays 1.7.
    const mark = (stroke: string) => lines(lucide('check'), box, { size: box.width * 0.6, colour: stroke, weight: 1.7 });
    const line = colour('grey400', scheme);
    if (state === 'On') return disc(colour('blue', scheme), colour('blue', scheme)) + mark(WHITE);
    if (state === 'Off') return disc('none', line) + mark(line);
    // What remains here is `Disable`. A state added to the type would also be drawn this way
    // unless it gets its own branch.
    return disc(colour('grey200', scheme), colour('grey300', scheme)) + mark(colour('grey300', scheme));
  };

const star =
  (on: 'red' | 'orange' | 'grey400', weight = 0): Drawing =>
  (box, scheme) => {
    // The same paint serves as fill and stroke. With the default weight of 0 there is no stroke,
    // so the star is just its filled shape.
    const paint = colour(on, scheme);
    // The grid is slightly larger than the box: for a width of 20 it is 21.6, or 0.8 beyond each
    // side.
    return lines(lucide('star'), box, { size: box.width * 1.08, colour: paint, fill: paint, weight });
  };

/**
 * Draws a whole grey star and then a red one inside a nested `svg` half as wide, which clips
 * whatever passes its right edge. Both stars get the full box, so they coincide and the colour
 * changes exactly at the middle.
 */
const halfStar: Drawing = (box, scheme) =>
  star('grey400')(box, scheme) + `<svg width="${box.width / 2}" height="${box.height}">${star('red')(box, scheme)}</svg>`;

/** The turned-down corner of a page, at the top or the bottom of a row's right edge. */
const fold =
  (turn: '' | 'scale(1 -1) translate(0 -12)'): Drawing =>
  (_box, scheme) =>
    `<g transform="${turn}"><path d="M0 0H12V12Z" fill="${colour('babyBlue', scheme)}"/><path d="M0 0V10A2 2 0 0 0 2 12H12Z" fill="${colour('blue', scheme)}"/></g>`;

const solidThumb: Drawing = (box, scheme) =>
  cut(
    lines(lucide('thumbs-up'), box, { colour: colour('blue', scheme), fill: colour('blue', scheme) }),
    lines(lucide('thumbs-up')[1]!, box, { colour: '#000', weight: 1 }),
  );

/** Pictures recognisable by their shape alone. Callers tint most of them. */
export const icons = {
  ...arrows,
  // A half disc 16 wide and 32 high with its flat side on the right, in fixed coordinates that
  // ignore the box. The two pieces below have the same height, so their edges meet when they stand
  // side by side.
  buttonBubbleLeft: () => `<path d="M16 0A16 16 0 0 0 0 16A16 16 0 0 0 16 32Z" fill="${INK}"/>`,
  buttonBubbleRight: () => `<path d="M0 0A16 16 0 0 1 16 16A16 16 0 0 1 0 32Z" fill="${INK}"/>`,
  buttonBubbleMiddle: () => `<path d="M0 0H1V32H0Z" fill="${INK}"/>`,
  buttonCartEmpty: cart,
  buttonCartFew: cartBeside(15),
  buttonCartSeveral: cartBeside(11),
  buttonCartMany: cartBeside(10),
  buttonCloseLarge: icon('x', { size: 28 }),
  buttonGenreCategoryList: icon('menu'),
  buttonNotificationOff: icon('bell-off'),
  buttonNotificationOn: solid('bell'),
  buttonSetting: icon('settings'),
  buttonShare: icon('share'),
  buttonWebBackward: icon('arrow-left'),
  buttonWebForward: icon('arrow-right'),
  buttonWebReload: icon('rotate-cw'),
  buttonCheckDisable: check('Disable'),
  buttonCheckOff22: check('Off'),
  buttonCheckOn22: check('On'),
  buttonCheckOff18: check('Off'),
  buttonCheckOn18: check('On'),
  buttonCloseSmall: icon('x', { size: 14 }),
  // The radius is fixed, so the box must have room for 26 points plus the stroke. In a box of 28
  // the stroke is 1.7 and the ring spans 27.7.
  buttonCouponDownloadOff: box => ring(box, 13) + lines(lucide('check'), box, { size: 17 }),
  buttonCouponDownloadOn: box => ring(box, 13) + lines(ARROW_TO_TRAY, box, { size: 18 }),
  buttonDownload: box => ring(box, 13) + lines(ARROW_TO_TRAY, box, { size: 18 }),
  buttonNavigationBack: chevron('Left', 8.2, 1.8),
  // The disc is fixed at a centre of (8, 8), while the cross is centred in the box, so they line
  // up in a box of 16 by 16. The cross is a hole, through which the background shows.
  buttonSearchClear: box =>
    cut(`<circle cx="8" cy="8" r="8" fill="${INK}"/>`, lines(lucide('x'), box, { size: 11, colour: '#000', weight: 1.4 })),
  iconCartOff: cart,
  iconCartOn: fullCart,
  iconCheck: icon('check'),
  iconWishlistOff: icon('heart'),
  iconWishlistOn: solid('heart'),
  iconTabBarHomeOff: icon('house'),
  // The first shape of the house is removed as a filled area: its fill is black in the mask and
  // its stroke has no width.
  iconTabBarHomeOn: box =>
    cut(lines(lucide('house'), box, { fill: INK }), lines(lucide('house')[0]!, box, { fill: '#000', colour: '#000', weight: 0 })),
  iconTabBarLibraryOff: icon('library-big'),
  // Here the second shape is removed as a line. It gets no fill, so only its outline, 1.2 points
  // wide, becomes transparent.
  iconTabBarLibraryOn: box =>
    cut(lines(lucide('library-big'), box, { fill: INK }), lines(lucide('library-big')[1]!, box, { colour: '#000', weight: 1.2 })),
  iconTabBarMyOff: icon('user-round'),
  iconTabBarMyOn: solid('user-round'),
  iconTabBarNotificationOff: icon('bell'),
  iconTabBarNotificationOn: solid('bell'),
  iconTabBarSearchOff: icon('search'),
  iconTabBarSearchOn: icon('search', { weight: 2.8 }),
  iconCaution: icon('circle-alert'),
  iconNetwork: icon('wifi-off'),
  iconCouponOff: ticket,
  // Unlike the plain ticket, its colour follows the scheme.
  iconCouponOn: (box, scheme) => lines(lucide('ticket'), box, { colour: colour('fillPrimary', scheme) }),
  iconDelegatePlaceholder: icon('book-open'),
  // Runs down from (2, 2), rounds a corner with a radius of 3 and ends at (11, 12), whatever the
  // box.
  iconDepth: () => `<path d="M2 2V9A3 3 0 0 0 5 12H11" fill="none" stroke="${INK}" stroke-width="1.4" stroke-linecap="round"/>`,
  iconFilter: icon('sliders-horizontal'),
  iconOutlinkSmall: icon('external-link'),
  iconOutlinkMedium: icon('external-link'),
  iconPlay: solid('play', { colour: WHITE, fill: WHITE }),
  iconReset: icon('rotate-ccw'),
  iconSearch: icon('search'),
  iconFoldDown: fold(''),
  iconFoldUp: fold('scale(1 -1) translate(0 -12)'),
  iconReviewHalfStar: halfStar,
  iconReviewStarOff: star('grey400'),
  iconReviewStarOn: star('red'),
  iconStarOff: star('grey400'),
  iconStarOn: star('red'),
  iconToloma: icon('info', { colour: colour('blue', 'light') }),
  iconLikeOff: icon('thumbs-up'),
  iconLikeOn: solidThumb,
  iconMoreSettings: chevron('Right', 4.8, 1.5),
  // The dots are 7 points apart around (6, 12), the middle of a box of 12 by 24.
  iconThreedot: () => [5, 12, 19].map(y => `<circle cx="6" cy="${y}" r="1.7" fill="${INK}"/>`).join(''),
  iconMyCart: cart,
  iconMyCash: box => ring(box, 9.5) + text('₩', box, { size: 11, weight: 'SemiBold' }),
  iconMyCoupon: ticket,
  // `textPath` centres the letter by its outline; `x` then moves it 0.4 to the right.
  iconMyPoint: box => ring(box, 9.5) + text('P', box, { size: 12, weight: 'SemiBold', x: 0.4 }),
  iconMyWishlist: icon('heart'),
  iconReviewAdd: icon('message-square-plus'),
  iconPaginationSlash: () => `<path d="M3.3 1.8L0.7 10.2" stroke="${WHITE}" stroke-opacity="0.4" stroke-linecap="round"/>`,
} satisfies Record<string, Drawing>;
