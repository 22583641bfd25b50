/*
 * Finds a fitting icon for a title and draws it in the colours of a palette. A title is checked
 * against an ordered list of words, which gives an icon name or null; the caller has to handle
 * null, because drawing needs a name that exists. Each icon is a function from the palette to SVG
 * markup, put together from a few helpers for boxes, discs, filled shapes and strokes. Later
 * pieces cover earlier ones, so their order within an icon matters as much as their coordinates.
 */
import { lightness, nightOf } from './colour.ts';
import type { Palette } from './palettes.ts';
import { round } from './shapes.ts';

type Draw = (palette: Palette) => string;

/**
 * Only rx is set, since SVG uses it for ry too when ry is missing.
 */
const box = (x: number, y: number, width: number, height: number, fill: string, radius = 0) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}"/>`;
const disc = (x: number, y: number, radius: number, fill: string) => `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}"/>`;
const shape = (d: string, fill: string) => `<path d="${d}" fill="${fill}"/>`;
/**
 * Round caps reach half the stroke width past each end, so strokes near the edge of the box need
 * that much room.
 */
const line = (d: string, stroke: string, width: number) =>
  `<path d="${d}" fill="none" stroke="${stroke}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

/**
 * The eyes sit `apart` to either side of the middle, not that far from each other: 15 puts them at
 * 35 and 65, and the penguin's 9 at 41 and 59.
 */
const eyes = (ink: string, y = 52, apart = 15) => disc(50 - apart, y, 3.4, ink) + disc(50 + apart, y, 3.4, ink);
const muzzle = (fill: string, ink: string) =>
  `<ellipse cx="50" cy="65" rx="14" ry="10" fill="${fill}"/>` +
  shape('M45 60h10l-5 6z', ink) +
  line('M50 66v3M45 71q2.5 2 5-2 2.5 4 5 2', ink, 1.6);

/** Icons of things that titles mention, each in a box of 100 by 100. */
export const ICONS: Record<string, Draw> = {
  // Six scallops of 14 close the canopy's 84 units. The accent panel is 28 wide, exactly two
  // scallops, so its lower edge matches the canopy's.
  umbrella: ({ main, accent, ink }) =>
    shape('M8 52a42 42 0 0 1 84 0q-7-7-14 0-7-7-14 0-7-7-14 0-7-7-14 0-7-7-14 0-7-7-14 0z', main) +
    shape('M36 52q2-32 14-42 12 10 14 42-7-7-14 0-7-7-14 0z', accent) +
    line('M50 5v6M50 50v34q0 8 8 8t8-7', ink, 4),
  // The flap's point and the centre of the seal are both at (50, 59), so they have to move
  // together.
  letter: ({ main, accent, ink, deep }) =>
    box(10, 26, 80, 54, main, 3) + shape('M10 29l40 30 40-30v-3H10z', deep) + line('M11 28l39 30 39-30', ink, 2) + disc(50, 59, 8, accent),
  // The handle comes first so that the cup covers its inner ends.
  cup: ({ main, accent, ink }) =>
    line('M72 48h7a9 9 0 0 1 0 20h-8', main, 6) +
    shape('M20 42h54v18a22 22 0 0 1-22 22H42a22 22 0 0 1-22-22z', main) +
    box(20, 42, 54, 7, accent) +
    box(14, 86, 66, 4, ink, 2) +
    line('M36 34q-5-6 0-12t0-12M50 34q-5-6 0-12t0-12M64 34q-5-6 0-12t0-12', ink, 2.6),
  key: ({ main, accent }) =>
    `<circle cx="30" cy="36" r="17" fill="none" stroke="${main}" stroke-width="9"/>` +
    line('M43 48l38 36M66 70l9-10M75 79l9-10', main, 8) +
    disc(30, 36, 5, accent),
  // The thread is drawn after the holes and joins their centres diagonally.
  button: ({ main, deep, ink }) =>
    disc(50, 50, 36, main) +
    `<circle cx="50" cy="50" r="28" fill="none" stroke="${deep}" stroke-width="4"/>` +
    disc(41, 41, 5, ink) +
    disc(59, 41, 5, ink) +
    disc(41, 59, 5, ink) +
    disc(59, 59, 5, ink) +
    line('M41 41l18 18M59 41L41 59', deep, 2.5),
  // The beam is painted first, so the lamp room hides where it starts. The stripes widen downwards
  // to follow the taper of the tower; changing its outline means changing them too.
  lighthouse: ({ main, accent, ink, deep }) =>
    shape('M50 26L100 12v34z', accent) +
    shape('M40 38h20l7 50H33z', main) +
    shape('M38.2 50h23.600l1.6 12H36.600zM35 74h30l1.5 12h-33z', deep) +
    box(41, 22, 18, 15, accent) +
    shape('M38 22l12-12 12 12z', ink) +
    box(37, 36, 26, 4, ink, 1) +
    box(20, 88, 60, 4, ink, 2),
  // The grooves have to stay between the label's radius of 14 and the record's edge at 40.
  record: ({ main, accent, ink }) =>
    disc(50, 50, 40, ink) +
    [33, 27, 21]
      .map(radius => `<circle cx="50" cy="50" r="${radius}" fill="none" stroke="${main}" stroke-opacity=".45" stroke-width="1"/>`)
      .join('') +
    disc(50, 50, 14, accent) +
    disc(50, 50, 3, main),
  book: ({ main, accent, deep, ink }) =>
    shape('M50 26q-20-12-42-4v58q22-8 42 4z', main) +
    shape('M50 26q20-12 42-4v58q-22-8-42 4z', deep) +
    line('M50 26v58', ink, 2.5) +
    line('M18 36q12-3 22 2M18 48q12-3 22 2M18 60q12-3 22 2', accent, 2.5),
  bowl: ({ main, accent, ink, deep }) =>
    line('M38 36q-6-8 0-15M52 36q-6-8 0-15M66 36q-6-8 0-15', deep, 3.5) +
    shape('M10 46h80a40 38 0 0 1-25 35v5H35v-5a40 38 0 0 1-25-35z', main) +
    `<ellipse cx="50" cy="46" rx="40" ry="7" fill="${accent}"/>` +
    line('M62 44L92 18M68 46l28-22', ink, 2.6),
  // The clapper is drawn before the rim, which hides its top and makes it seem to hang from
  // inside.
  bell: ({ main, accent, ink }) =>
    shape('M50 14a26 26 0 0 1 26 26q0 22 10 32H14q10-10 10-32a26 26 0 0 1 26-26z', main) +
    disc(50, 80, 8, accent) +
    box(14, 69, 72, 6, ink, 3) +
    disc(50, 12, 5, ink),
  // The accent shape covers just the right half of the blade, giving it a lit side and a middle
  // ridge.
  sword: ({ main, accent, ink }) =>
    shape('M50 4l7 12v48H43V16z', main) +
    shape('M50 4l7 12v48h-7z', accent) +
    box(28, 63, 44, 7, ink, 3.5) +
    box(46, 70, 8, 18, ink) +
    disc(50, 91, 6, accent),
  house: ({ main, accent, ink, deep }) =>
    box(20, 46, 60, 42, main) +
    shape('M10 50L50 14l40 36z', ink) +
    box(42, 60, 16, 28, accent) +
    box(26, 56, 11, 11, deep) +
    box(63, 56, 11, 11, deep) +
    box(64, 18, 8, 16, ink),
  // Each row holds the height where a leaflet meets the stem, its side (1 for right, -1 for left)
  // and its length. The first one, [84, 1, 34], starts at (50, 84) and has its tip at (92.5,
  // 53.4). Sides and colours both alternate by row, so the right leaflets are main and the left
  // ones deep; two neighbouring rows on one side would break that.
  leaf: ({ main, accent, deep }) =>
    line('M50 96Q48 60 50 20', accent, 3) +
    [
      [84, 1, 34],
      [72, -1, 34],
      [58, 1, 30],
      [46, -1, 28],
      [34, 1, 22],
    ]
      .map(([y = 0, side = 1, long = 0], index) =>
        shape(
          `M50 ${y}C${50 + side * long * 0.3} ${y - long} ${50 + side * long} ${y - long} ${50 + side * long * 1.25} ${y - long * 0.9}C${50 + side * long * 1.2} ${y - long * 0.2} ${50 + side * long * 0.6} ${y + 4} 50 ${y}z`,
          index % 2 ? deep : main,
        ),
      )
      .join('') +
    shape('M50 24C38 14 42 4 50 0 58 4 62 14 50 24z', main),
  star: ({ main, accent }) =>
    shape('M50 10q5 32 40 40-35 8-40 40-5-32-40-40 35-8 40-40z', main) +
    shape('M80 12q2 10 12 12-10 2-12 12-2-10-12-12 10-2 12-12z', accent) +
    disc(20, 80, 4, accent),
  // The glass is inset by 6 on each side and its corner radius drops from 30 to 24 to match, which
  // keeps the frame equally wide around the curve. The bars come after the disc so that they cross
  // it.
  window: ({ main, accent, ink }) =>
    box(20, 10, 60, 78, ink, 30) +
    box(26, 16, 48, 66, main, 24) +
    disc(60, 36, 9, accent) +
    box(48, 14, 4, 70, ink) +
    box(24, 50, 52, 4, ink) +
    box(14, 86, 72, 6, ink, 2),
  chair: ({ main, accent, ink }) =>
    line('M30 10v80M70 56v34', ink, 6) + box(28, 50, 46, 10, main, 3) + box(28, 14, 8, 36, accent, 3) + line('M33 74h36', ink, 3),
  // The ears are drawn before the head, which covers their lower edges. The whiskers use the
  // ground colour to show up against the face.
  cat: ({ main, accent, ink, ground }) =>
    shape('M18 12l20 20H16zM82 12L62 32h22z', main) +
    `<ellipse cx="50" cy="54" rx="38" ry="33" fill="${main}"/>` +
    eyes(ink) +
    shape('M46 61h8l-4 5z', accent) +
    line('M50 66q-4 6-9 3M50 66q4 6 9 3', ink, 2) +
    line('M24 60l-16-3M24 66l-15 4M76 60l16-3M76 66l15 4', ground, 2),
  bear: ({ main, accent, ink, ground }) =>
    disc(22, 28, 13, main) +
    disc(78, 28, 13, main) +
    disc(22, 28, 6, accent) +
    disc(78, 28, 6, accent) +
    `<ellipse cx="50" cy="54" rx="38" ry="34" fill="${main}"/>` +
    eyes(ink) +
    muzzle(ground, ink),
  // Unlike the cat and the bear, this one has light eyes, in the ground colour on an ink mask. It
  // relies on ink and ground staying far apart in lightness.
  raccoon: ({ main, accent, ink, ground }) =>
    shape('M14 18l22 10-16 18zM86 18L64 28l16 18z', ink) +
    `<ellipse cx="50" cy="56" rx="40" ry="31" fill="${main}"/>` +
    shape('M14 52q18-12 32 0-4 14-18 13T14 52zM86 52q-18-12-32 0 4 14 18 13t14-13z', ink) +
    disc(33, 54, 3.6, ground) +
    disc(67, 54, 3.6, ground) +
    `<ellipse cx="50" cy="70" rx="11" ry="8" fill="${ground}"/>` +
    disc(50, 66, 3.4, accent),
  bird: ({ main, accent, ink, deep }) =>
    shape('M16 60q0-36 36-36 24 0 26 22l12 4-12 6q-4 28-34 28-28 0-28-24z', main) +
    shape('M24 56q16-8 28 4-6 18-20 14-8-4-8-18z', deep) +
    disc(62, 42, 3.6, ink) +
    shape('M77 44l14 6-13 5z', accent) +
    line('M44 83v10M54 83v10', ink, 3),
  owl: ({ main, accent, ink, ground }) =>
    shape('M16 12q34 16 68 0 8 20 2 44-6 34-36 34T14 56q-6-24 2-44z', main) +
    disc(34, 44, 15, ground) +
    disc(66, 44, 15, ground) +
    disc(36, 44, 6, ink) +
    disc(64, 44, 6, ink) +
    shape('M44 52h12l-6 11z', accent),
  // Here ink is the body as well as the eyes, so the eyes show only because they lie on the pale
  // front.
  penguin: ({ main, accent, ink, ground }) =>
    shape('M50 8q30 0 30 42 0 42-30 42T20 50Q20 8 50 8z', ink) +
    shape('M50 34q-9-14-18 0-6 14-4 28 4 24 22 24t22-24q2-14-4-28-9-14-18 0z', ground) +
    eyes(ink, 42, 9) +
    shape('M43 49h14l-7 8z', accent) +
    shape('M34 90h12M54 90h12', main) +
    line('M36 92h8M56 92h8', accent, 5),
  turtle: ({ main, accent, ink, deep }) =>
    shape('M14 64a36 34 0 0 1 72 0z', main) +
    shape('M36 40l14-7 14 7 3 24H33z', deep) +
    disc(90, 60, 10, accent) +
    disc(93, 57, 2.2, ink) +
    box(22, 64, 14, 14, accent, 6) +
    box(64, 64, 14, 14, accent, 6) +
    box(12, 62, 76, 5, ink, 2),
  // A long outer arc of radius 42 and a return arc of radius 36 leave a crescent between them.
  moon: ({ main, accent }) =>
    shape('M64 10a42 42 0 1 0 26 62A36 36 0 0 1 64 10z', main) + disc(76, 30, 4, accent) + disc(88, 46, 2.5, accent),
  scroll: ({ main, accent, ink, deep }) =>
    box(20, 18, 60, 64, main) +
    box(14, 12, 72, 10, ink, 5) +
    box(14, 78, 72, 10, ink, 5) +
    line('M32 36h36M32 48h36M32 60h22', deep, 3.5) +
    disc(64, 64, 6, accent),
};

/** Words in titles → icon. */
const MEANINGS: [RegExp, string][] = [
  [/등대/, 'lighthouse'],
  [/우산|장마|비가/, 'umbrella'],
  [/편지|엽서|대필|우편|우표/, 'letter'],
  [/찻잔|조향|약초/, 'cup'],
  [/열쇠/, 'key'],
  [/단추|장갑|손수건|옷깃|재봉/, 'button'],
  [/레코드|목소리|피아니스트|조율/, 'record'],
  [/일기|이름|번역|편집|책|기록|서점/, 'book'],
  [/국밥|만두|국수|된장|수제비|감자|계란|팥빵|김밥|옥수수|귤|분식|요리|빵|양조/, 'bowl'],
  [/종지기|종을|종의|종$|은방울/, 'bell'],
  [/검|창을|창의|무림|대장장이|기사|사냥/, 'sword'],
  [/고양이/, 'cat'],
  [/곰|두더지/, 'bear'],
  [/너구리|여우|수달/, 'raccoon'],
  [/오리/, 'bird'],
  [/부엉이/, 'owl'],
  [/펭귄/, 'penguin'],
  [/거북이/, 'turtle'],
  [/별|점성|혜성|첫눈|겨울/, 'star'],
  [/온실|이끼|균사|플로리스트|꽃|여름|봄/, 'leaf'],
  [/밤|그림자|새벽|달/, 'moon'],
  [/의자|사장|회의|회사/, 'chair'],
  [/방|호의|호실|별관|세입자|세탁소|기숙사|창/, 'window'],
  [/집|가게|골목|문구점|철물점|수선집/, 'house'],
  [/장부|지도|계약/, 'scroll'],
];

/**
 * The first match wins, so the list order sets priority: a title with both 등대 and 고양이 gets the
 * lighthouse. Narrow patterns must come before broad ones, as 창을 and 창의 lead to the sword before a
 * bare 창 leads to the window. Words match anywhere in a title, even inside a longer word, unless
 * the pattern ends in $. No match gives null.
 */
export const iconFor = (title: string) => MEANINGS.find(([words]) => words.test(title))?.[1] ?? null;

/**
 * These names must equal keys of ICONS. A new animal has to be added here as well, or its eyes
 * will take a light ink unchanged.
 */
const ANIMALS = new Set(['cat', 'bear', 'raccoon', 'bird', 'owl', 'penguin', 'turtle']);

/**
 * Here x and y are the middle of the icon, and the turn is in degrees. An unknown name throws, as
 * there is no function to call. When colours are replaced for an animal, it is on a copy, so the
 * caller's palette stays as it was.
 */
export function drawIcon(name: string, palette: Palette, x: number, y: number, size: number, turn = 0) {
  // Animals need dark eyes on every ground.
  const colours = ANIMALS.has(name) && lightness(palette.ink) > 0.5 ? { ...palette, ink: nightOf(palette), ground: '#fff6e6' } : palette;
  // SVG applies these from right to left: turn around the middle of the box, shrink, then move. At
  // size 80 and centre (200, 150), the box moves to (160, 110) and its middle lands at 160 + 50 ×
  // 0.8 = 200.
  return `<g transform="translate(${round(x - size / 2)} ${round(y - size / 2)}) scale(${round(size) / 100}) rotate(${turn} 50 50)">${ICONS[name]!(colours)}</g>`;
}
