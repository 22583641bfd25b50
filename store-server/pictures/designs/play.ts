/*
 * Builds SVG markup for playful covers: a flat colour fills the page, simple shapes and icons are
 * layered on it, and the title is added last. Some designs take their motif from anyIcon, while
 * others fix it or choose a building. Icons often receive a copied palette with some colours
 * replaced, so they separate from what lies behind them and cover.palette itself stays unchanged.
 */
import { inkOn } from '../colour.ts';
import { drawTitle, fillAll, type Design } from '../cover.ts';
import { drawIcon } from '../icons.ts';
import { circle, line, oval, path, rect } from '../shapes.ts';
import { drawBuilding } from '../silhouettes.ts';
import { anyIcon } from './books.ts';

/** Cheerful covers, for children, cooking and travel. */
export const PLAY_DESIGNS = {
  big: cover => {
    const { width, height, palette, random } = cover;
    // Fourteen rays spread evenly, about 25.7 degrees apart. Each is 140 wide at a distance of
    // 900, roughly 9 degrees, so gaps of ground colour remain between them.
    const rays = Array.from({ length: 14 }, (_, index) =>
      path(
        'M0 0L-70-900H70z',
        palette.deep,
        `opacity=".6" transform="translate(${width / 2} ${height * 0.62}) rotate(${(index * 360) / 14})"`,
      ),
    );
    return (
      fillAll(cover, palette.ground) +
      rays.join('') +
      drawIcon(anyIcon(cover), { ...palette, deep: palette.ground }, width / 2, height * 0.66, 420, random.int(-9, 9)) +
      drawTitle(cover, { face: 'heavy', bottom: height * 0.37, align: 'center', edge: { colour: palette.ground, width: 22 }, largest: 116 })
    );
  },
  parade: cover => {
    const { width, height, palette, random } = cover;
    const icon = anyIcon(cover);
    // The one icon in full colour. Starting from 3 leaves out the first row of three, so the odd
    // one turns up in the middle or bottom row.
    const odd = random.int(3, 8);
    // A grid of three by three with centres at 0.19, 0.5 and 0.81 of the width. Index 5 is column
    // 2 of row 1, at 0.81 across and 0.66 down. The icons around the odd one are muted by swapping
    // their main colour for deep, and each gets its own small tilt.
    const crowd = Array.from({ length: 9 }, (_, index) =>
      drawIcon(
        icon,
        index === odd ? palette : { ...palette, main: palette.deep, accent: palette.ground, deep: palette.ground },
        width * (0.19 + (index % 3) * 0.31),
        height * (0.46 + Math.floor(index / 3) * 0.2),
        148,
        random.int(-10, 10),
      ),
    );
    return fillAll(cover, palette.ground) + crowd.join('') + drawTitle(cover, { face: 'hand', bottom: height * 0.36, largest: 104 });
  },
  night: cover => {
    const { width, height, palette, random } = cover;
    const stars = Array.from({ length: 46 }, () =>
      circle(random.int(0, width), random.int(0, height), 1.5 + random.next() * 3.5, '#ffe9a8'),
    );
    // The nearer hill is darker and painted second. Both cover stars that fell low on the page,
    // which is why the stars may be scattered over the full height.
    const hills =
      path(`M0 ${height * 0.82}q150-110 320-20t300-30V${height}H0z`, '#1d2b52') +
      path(`M0 ${height * 0.9}q200-70 380 0t240-20V${height}H0z`, '#131d3b');
    // The scene keeps fixed night colours whatever the palette. Since a moon is already part of
    // it, a cover whose icon is the moon shows a cat instead. The icon sits across the moon, so it
    // gets pale ground and deep colours and a dark ink.
    return (
      fillAll(cover, '#2b3f74') +
      stars.join('') +
      circle(width * 0.5, height * 0.56, 168, '#ffe08a') +
      circle(width * 0.44, height * 0.52, 22, '#f6cd6a') +
      circle(width * 0.6, height * 0.63, 34, '#f6cd6a') +
      drawIcon(
        cover.icon === 'moon' ? 'cat' : anyIcon(cover),
        { ...palette, ground: '#fff5dc', deep: '#fff5dc', ink: '#1a1f3a' },
        width * 0.5,
        height * 0.5,
        220,
      ) +
      hills +
      drawBuilding('houses', '#0e1630', '#ffd977', width * 0.5, height * 0.96, 190) +
      drawTitle(cover, { face: 'hand', fill: '#fff6de', bottom: height * 0.36, align: 'center', largest: 110 })
    );
  },
  stamp: cover => {
    const { width, height, palette, random, icon } = cover;
    const [left, top, wide, high] = [width * 0.14, height * 0.4, width * 0.72, height * 0.5];
    // Perforations: circles in the page colour bite into the paper's edge. Eleven positions on
    // four sides give 44 circles, and each corner comes up twice, so 40 places are distinct; the
    // repeat doesn't show, because both circles have the same colour.
    const holes = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10]
      .flatMap(at => [
        [left + (wide * at) / 10, top],
        [left + (wide * at) / 10, top + high],
        [left, top + (high * at) / 10],
        [left + wide, top + (high * at) / 10],
      ])
      .map(([x, y]) => circle(x!, y!, 12, palette.ground));
    const water = [0, 1, 2].map(index =>
      line(`M${left + 30} ${top + high * 0.74 + index * 26}q22-14 44 0t44 0 44 0 44 0 44 0 44 0 44 0 44 0`, palette.ground, 5),
    );
    // The holes must follow the paper and match the page fill. The building is given the same
    // line, 0.7 of the stamp's height, where the water starts, and the water's height of 0.3 less
    // 28 makes it end level with the inner picture. The wavy lines go on last, in the page colour.
    return (
      fillAll(cover, palette.ground) +
      rect(left, top, wide, high, '#fffdf6') +
      holes.join('') +
      rect(left + 28, top + 28, wide - 56, high - 56, palette.deep) +
      circle(left + wide * 0.72, top + high * 0.3, 44, palette.accent) +
      drawBuilding(
        icon === 'lighthouse' ? 'lighthouse' : random.pick(['houses', 'lighthouse', 'gate', 'pagoda']),
        palette.main,
        '#ffe08a',
        width * 0.42,
        top + high * 0.7,
        200,
      ) +
      rect(left + 28, top + high * 0.7, wide - 56, high * 0.3 - 28, palette.main) +
      water.join('') +
      drawTitle(cover, { face: random.pick(['heavy', 'hand', 'serif']), bottom: height * 0.37, largest: 100 })
    );
  },
  train: cover => {
    const { width, height, palette, random } = cover;
    const y = height * 0.42;
    // The same rounded rect is used as window glass, clip and frame, so its size and corners must
    // agree in all three. The scenery is clipped to it, and the frame comes afterwards so that its
    // stroke covers the cut edges. The hill in the accent colour follows the building because it
    // is nearer. The title ends 16 above the window.
    return (
      fillAll(cover, palette.main) +
      rect(30, y, width - 60, height * 0.4, palette.deep, 'rx="48"') +
      `<clipPath id="pane">${rect(30, y, width - 60, height * 0.4, '#000', 'rx="48"')}</clipPath><g clip-path="url(#pane)">${circle(width * 0.7, y + 100, 58, palette.accent)}${path(`M0 ${y + 220}q150-100 300-20t320-40V${height}H0z`, palette.ground)}${drawBuilding(random.pick(['houses', 'lighthouse', 'gate']), palette.main, '#ffe08a', width * 0.34, y + 236, 190)}${path(`M0 ${y + 270}q200-60 360 0t260-20V${height}H0z`, palette.accent)}</g>` +
      rect(30, y, width - 60, height * 0.4, 'none', `rx="48" stroke="${palette.ink}" stroke-width="10"`) +
      line(`M${width / 2} ${y}V${y + height * 0.4}`, palette.ink, 8) +
      drawTitle(cover, { face: 'heavy', fill: inkOn(palette.main, palette), bottom: y - 16 })
    );
  },
  kitchen: cover => {
    const { width, height, palette, random } = cover;
    const cloth = Array.from({ length: 63 }, (_, index) =>
      (index + Math.floor(index / 7)) % 2
        ? ''
        : rect((index % 7) * (width / 7), height * 0.56 + Math.floor(index / 7) * (width / 7), width / 7, width / 7, palette.deep),
    );
    // The white plate lies over the cloth, with a smaller oval in the ground colour as its hollow.
    // Any icon other than a cup becomes a bowl, so this design shows one of two dishes.
    return (
      fillAll(cover, palette.ground) +
      cloth.join('') +
      oval(width / 2, height * 0.75, 226, 150, '#ffffff') +
      oval(width / 2, height * 0.74, 176, 112, palette.ground) +
      drawIcon(cover.icon === 'cup' ? 'cup' : 'bowl', { ...palette, deep: '#ffffff' }, width / 2, height * 0.69, 240, random.int(-6, 6)) +
      drawTitle(cover, { face: random.pick(['hand', 'heavy']), bottom: height * 0.5, align: 'center', largest: 118 })
    );
  },
  comic: cover => {
    const { width, height, palette, random } = cover;
    // A star of 28 points, 14 of them spikes: even indexes use the outer radii 284 by 256 and odd
    // ones the inner 216 by 190. With a width of 600, index 0 lands at x 584 and index 14 at x 16.
    // An odd number of points would put two equal radii side by side.
    const burst = Array.from(
      { length: 28 },
      (_, index) =>
        `${Math.round(width / 2 + Math.cos((index * Math.PI) / 14) * (index % 2 ? 216 : 284))},${Math.round(height * 0.65 + Math.sin((index * Math.PI) / 14) * (index % 2 ? 190 : 256))}`,
    ).join(' ');
    // Twelve rows of ten, alternate rows shifted by half of the 64 step. The radius grows by 1.5
    // each row, from 3 at the top to 19.5 at the bottom, which keeps the pattern light behind the
    // title.
    const dots = Array.from({ length: 120 }, (_, index) =>
      circle(
        (index % 10) * 64 + (Math.floor(index / 10) % 2) * 32,
        Math.floor(index / 10) * 78,
        3 + (Math.floor(index / 10) % 12) * 1.5,
        palette.deep,
      ),
    );
    return (
      fillAll(cover, palette.ground) +
      dots.join('') +
      `<polygon points="${burst}" fill="#ffffff" stroke="${palette.ink}" stroke-width="8"/>` +
      drawIcon(anyIcon(cover), { ...palette, deep: palette.ground }, width / 2, height * 0.65, 290, random.int(-12, 12)) +
      drawTitle(cover, { face: 'heavy', bottom: height * 0.37, isPoster: true, largest: 150, edge: { colour: palette.ground, width: 18 } })
    );
  },
} satisfies Record<string, Design>;
