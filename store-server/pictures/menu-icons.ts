/*
 * Draws the tile of a menu entry: a rounded square with an icon chosen by words in the entry's
 * name. `drawMenuIcon` takes the first match in `MEANINGS`, looks up the drawing in `SIGNS`, and
 * derives the colours from the drawing's position there. The drawings are plain functions of two
 * colours, so they know nothing of the theme, which changes only the tile behind them. Within a
 * drawing, later shapes cover earlier ones, so their order matters.
 */
import { circle, line, path, rect } from './shapes.ts';

/**
 * Returns the markup for a box of 100 by 100; both colours go into attributes as they are.
 */
type Draw = (main: string, accent: string) => string;

const book = (x: number, y: number, high: number, fill: string) => rect(x, y, 18, high, fill, 'rx="3"');

/**
 * Stands outside `SIGNS` because `hearts` draws it twice. The accent is only the short shine at
 * the upper left.
 */
const heart: Draw = (main, accent) =>
  path('M50 88C-6 54 6 14 30 14 42 14 50 26 50 32 50 26 58 14 70 14 94 14 106 54 50 88z', main) +
  path('M22 38Q22 26 33 25', 'none', `stroke="${accent}" stroke-width="7" stroke-linecap="round"`);

/** Icons of menu entries, each in a box of 100 by 100. */
const SIGNS = {
  // The stroke in the fill's own colour rounds the corners. The accent balls come last to sit on
  // the points.
  crown: (main, accent) =>
    path('M12 32L32 50 50 20 68 50 88 32 80 80H20z', main, `stroke="${main}" stroke-width="6" stroke-linejoin="round"`) +
    circle(50, 62, 8, accent) +
    circle(12, 28, 7, accent) +
    circle(50, 14, 7, accent) +
    circle(88, 28, 7, accent),
  // The rings follow the accent band so that they show on top of it. The two loops give six white
  // day dots, three in each of two rows.
  calendar: (main, accent) =>
    rect(14, 20, 72, 66, main, 'rx="12"') +
    rect(14, 20, 72, 22, accent, 'rx="11"') +
    line('M32 12v16M68 12v16', main, 8) +
    [30, 50, 70].flatMap(x => [56, 72].map(y => circle(x, y, 5, '#ffffff'))).join(''),
  // The translucent facets let the main colour shine through, which gives several shades from two
  // colours.
  gem: (main, accent) =>
    path('M28 18H72L92 42 50 90 8 42z', main) +
    path('M28 18L50 42 72 18zM8 42H92L50 90z', accent, 'opacity=".75"') +
    path('M34 42H66L50 90z', '#ffffff', 'opacity=".5"'),
  sparkle: (main, accent) =>
    path('M44 12Q48 46 82 50 48 54 44 88 40 54 6 50 40 46 44 12z', main) +
    path('M78 10q2 14 16 16-14 2-16 16-2-14-16-16 14-2 16-16z', accent),
  flag: (main, accent) => line('M24 12V90', accent, 8) + path('M28 16H88L74 36 88 56H28z', main),
  // The bars come last and cover the upper and lower edges of the glass.
  hourglass: (main, accent) =>
    path('M24 16H76Q76 40 56 50 76 60 76 84H24Q24 60 44 50 24 40 24 16z', '#ffffff') +
    path('M34 32H66Q62 42 50 48 38 42 34 32zM30 80Q36 64 50 60 64 64 70 80z', accent) +
    line('M20 14H80M20 86H80', main, 9),
  // The ribbons come first so that the disc hides their lower ends.
  medal: (main, accent) =>
    path('M26 8H44L58 40 42 48zM74 8H56L42 40 58 48z', accent) +
    circle(50, 62, 28, main) +
    path('M50 44L55.500 56 68 57 58.500 65.500 61.500 78 50 71 38.500 78 41.500 65.500 32 57 44.500 56z', '#ffffff'),
  // The lid overlaps the box by 6, and the upright ribbon runs over both, centred on 50 like the
  // bow.
  gift: (main, accent) =>
    rect(16, 44, 68, 44, main, 'rx="7"') +
    rect(10, 30, 80, 20, main, 'rx="6"') +
    rect(43, 30, 14, 58, accent) +
    line('M50 30C30 30 24 12 36 10 46 10 50 30 50 30S54 10 64 10C76 12 70 30 50 30', accent, 7),
  // The arcs of radius 9 span 18, so they are half circles cut into both sides. The dashed line
  // marks where the ticket tears.
  ticket: (main, accent) =>
    path('M8 28H92V42A9 9 0 0 0 92 60V74H8V60A9 9 0 0 0 8 42z', main) +
    line('M64 34V68', '#ffffff', 4, 'stroke-dasharray="5 7"') +
    line('M24 44H50M24 58H42', accent, 7),
  // All four books stand on y = 86, for example 24 + 62 and 14 + 72. The last turns around a point
  // on that line, so it leans against its neighbour without leaving the ground.
  books: (main, accent) =>
    book(14, 24, 62, main) +
    book(34, 14, 72, accent) +
    book(54, 30, 56, main) +
    `<g transform="rotate(-16 84 86)">${book(74, 22, 64, accent)}</g>` +
    line('M18 36H28M38 28H48M58 42H68', '#ffffff', 4),
  percent: (main, accent) =>
    path('M46 8L90 10 92 54 52 94Q46 98 40 92L8 60Q2 54 8 48z', main) +
    circle(76, 24, 6, '#ffffff') +
    line('M34 64L62 40', '#ffffff', 6) +
    circle(38, 44, 6, accent) +
    circle(58, 62, 6, accent),
  heart,
  // The second heart uses the accent as its main colour and lies over the first. Its scale keeps
  // it in the box: 36 + 62 = 98.
  hearts: (main, accent) =>
    `<g transform="translate(-4 -2) scale(.72)">${heart(main, '#ffffff')}</g><g transform="translate(36 34) scale(.62)">${heart(accent, '#ffffff')}</g>`,
  // The handle starts at 62, 62, about 28 from the centre of the lens, so the disc of radius 30
  // covers its end.
  lens: (main, accent) =>
    line('M62 62L88 88', accent, 14) +
    circle(42, 42, 30, main) +
    circle(42, 42, 19, '#ffffff') +
    path('M32 42q10-12 20 0-10 12-20 0z', main),
  feather: (main, accent) =>
    path('M88 10C40 10 20 40 22 76 58 78 90 58 88 10z', main) +
    line('M10 92L70 30M36 64L34 46M50 50L48 34M38 64L58 62M52 50L70 48', accent, 5),
  column: (main, accent) =>
    path('M12 34L50 10 88 34V42H12z', main) +
    [22, 44, 66].map(x => rect(x, 46, 12, 32, accent)).join('') +
    rect(12, 80, 76, 10, main, 'rx="3"'),
  chart: (main, accent) =>
    rect(12, 56, 18, 32, accent, 'rx="5"') +
    rect(41, 40, 18, 48, accent, 'rx="5"') +
    rect(70, 24, 18, 64, main, 'rx="5"') +
    line('M12 36L38 18 54 26 80 8', main, 6),
  bulb: (main, accent) =>
    path('M50 8A32 32 0 0 1 68 66V74H32V66A32 32 0 0 1 50 8z', main) +
    line('M36 82H64M42 92H58', accent, 7) +
    line('M40 40L50 50 60 40M50 50V68', '#ffffff', 5),
  // An ellipse looks the same after half a turn, so three steps of 60 degrees spread the orbits
  // evenly.
  atom: (main, accent) =>
    [0, 60, 120]
      .map(
        turn =>
          `<ellipse cx="50" cy="50" rx="42" ry="16" fill="none" stroke="${main}" stroke-width="6" transform="rotate(${turn} 50 50)"/>`,
      )
      .join('') + circle(50, 50, 10, accent),
  mask: (main, accent) =>
    path('M10 18H62V52Q62 80 36 86 10 80 10 52z', main) +
    path('M50 30H92V58Q92 84 68 90 58 88 52 80 64 70 66 52V30z', accent) +
    line('M22 42h8M42 42h8M24 60q12 12 24 0', '#ffffff', 5),
  rose: (main, accent) =>
    line('M50 50V94', accent, 7) +
    path('M50 84Q66 66 84 72 74 92 50 84z', accent) +
    circle(50, 34, 27, main) +
    line('M50 34q8-8 12 2t-12 12-20-12 12-22 26 4', '#ffffff', 5),
  wand: (main, accent) => line('M16 88L62 36', accent, 10) + path('M66 6L73 24 92 26 77 38 82 56 66 46 50 56 55 38 40 26 59 24z', main),
  bolt: (main, accent) => path('M58 4L16 56H44L36 96 84 38H54z', main) + path('M58 4L16 56H32L62 20z', accent),
  sword: (main, accent) => path('M88 8L86 30 44 70 32 58 70 14z', main) + line('M20 52L50 82M34 68L14 88', accent, 9),
  // Eyes and nose keep a fixed dark brown, so the face stays readable in every colour set.
  bear: (main, accent) =>
    circle(24, 26, 15, main) +
    circle(76, 26, 15, main) +
    circle(50, 54, 37, main) +
    circle(36, 48, 5, '#3a2630') +
    circle(64, 48, 5, '#3a2630') +
    `<ellipse cx="50" cy="66" rx="15" ry="11" fill="${accent}"/>` +
    circle(50, 62, 5, '#3a2630'),
  smile: (main, accent) =>
    circle(50, 50, 42, main) + line('M30 42q6-9 12 0M58 42q6-9 12 0', '#3a2630', 6) + path('M28 56H72Q68 80 50 80T28 56z', accent),
  bookmark: (main, accent) =>
    path('M24 8H76V92L50 72 24 92z', main, `stroke="${main}" stroke-width="6" stroke-linejoin="round"`) +
    path('M50 24L56 36 69 37.500 59.500 46 62 59 50 52.500 38 59 40.500 46 31 37.500 44 36z', accent),
} satisfies Record<string, Draw>;

/**
 * `satisfies` keeps the exact keys above, so a misspelt icon in `MEANINGS` fails to compile.
 */
type Sign = keyof typeof SIGNS;

/** Words in menu entries → icon. The first match counts. */
const MEANINGS: [RegExp, Sign][] = [
  [/랭킹/, 'crown'],
  [/베스트/, 'medal'],
  [/요일|연재|편성/, 'calendar'],
  [/독점|오리지널/, 'gem'],
  [/완결/, 'flag'],
  [/기다|무료/, 'hourglass'],
  [/이벤트|선물/, 'gift'],
  [/쿠폰|대여/, 'ticket'],
  [/세트/, 'books'],
  [/반값|할인|특가/, 'percent'],
  [/그림책|어린이|청소년/, 'bear'],
  [/셀렉트/, 'bookmark'],
  [/^새|신작|신간|최신/, 'sparkle'],
  [/무협/, 'sword'],
  [/로판/, 'rose'],
  [/BL/, 'hearts'],
  [/로맨스|순정/, 'heart'],
  [/판타지/, 'wand'],
  [/소년|액션/, 'bolt'],
  [/스릴러|추리|미스터리/, 'lens'],
  [/일상|개그/, 'smile'],
  [/드라마/, 'mask'],
  [/에세이|시$/, 'feather'],
  [/인문|역사/, 'column'],
  [/경영|경제/, 'chart'],
  [/자기계발/, 'bulb'],
  [/과학/, 'atom'],
  [/소설|만화|책|도서|웹툰/, 'books'],
];

/** Main colour, accent colour, and the tile's colour in the light and the dark theme. */
const COLOURS = [
  ['#ff6b57', '#ffc24d', '#ffece6', '#43292a'],
  ['#4b7bf5', '#7fd1ff', '#e8f0ff', '#232f4d'],
  ['#8b5cf6', '#ff9ad5', '#f1eaff', '#332a4d'],
  ['#14a98b', '#ffd166', '#e2f6f0', '#1c3a35'],
  ['#f59e0b', '#ff7a59', '#fff3db', '#443418'],
  ['#ec4f8b', '#ffb3a1', '#ffe8f1', '#452536'],
] as const;

export function drawMenuIcon(name: string, theme: string | undefined) {
  // Order decides when several patterns fit: 청소년 also contains 소년 but meets the bear before the
  // bolt, and 그림책 meets it before the general 책. Names without a match get the sparkle.
  const sign = MEANINGS.find(([words]) => words.test(name))?.[1] ?? 'sparkle';
  // The position in `SIGNS` picks the colours: `percent` is at 10, and 10 % 6 gives the fifth row.
  // Inserting or moving a drawing therefore recolours those after it.
  const [main, accent, light, dark] = COLOURS[Object.keys(SIGNS).indexOf(sign) % COLOURS.length]!;
  // The icon is 90 wide at a scale of .9, and 39 on each side centres it in 168. Any theme but
  // `dark`, including none, gets the light tile.
  return (
    rect(0, 0, 168, 168, theme === 'dark' ? dark : light, 'rx="62"') +
    `<g transform="translate(39 39) scale(.9)">${SIGNS[sign](main, accent)}</g>`
  );
}
