import { blend, lightness, nightOf } from '../colour.ts';
import { drawTitle, footShade, headShade, type Cover, type Design } from '../cover.ts';
import { drawGround, LIGHTS, type GroundName, type LightName } from '../grounds.ts';
import { drawIcon } from '../icons.ts';
import { drawPerson, drawFromBehind } from '../people/figure.ts';
import type { Person } from '../people/person.ts';
import { circle, glow, gradient, group, inTwoColours, line, oval, path, rect } from '../shapes.ts';
import { drawBranch, drawBuilding, drift, FLAKES } from '../silhouettes.ts';

const ground = (cover: Cover, names: readonly GroundName[], lights: readonly LightName[]) =>
  drawGround(cover.random.pick(names), LIGHTS[cover.random.pick(lights)], cover);

const WHITE = '#ffffff';

/** Covers on which people look at the reader. */
export const PEOPLE_DESIGNS = {
  hero: cover => {
    const { width, height, cast, palette, random } = cover;
    const night = nightOf(palette);
    const face = random.pick(['heavy', 'serif', 'brush', 'black'] as const);
    return (
      ground(
        cover,
        ['sky', 'lights', 'smoke', 'space', 'mountains', 'paint'],
        ['dusk', 'violet', 'night', 'rose', 'teal', 'ember', 'dawn', 'noon'],
      ) +
      glow('halo', WHITE, 0.55) +
      circle(width / 2, height * 0.34, width * 0.62, 'url(#halo)') +
      drift(random, random.pick(FLAKES), random.pick([WHITE, palette.accent, '#ffd9e0']), width, height) +
      drawPerson(cast[0], {
        x: width * random.pick([0.44, 0.5, 0.56]),
        y: height * 0.34,
        scale: 1.95 + random.next() * 0.5,
        lean: random.int(-8, 8),
      }) +
      footShade(cover, night, 0.46) +
      drawTitle(cover, {
        face,
        anchor: 'bottom',
        top: height * 0.56,
        align: 'center',
        fill: random.pick([WHITE, '#fff1c4', WHITE]),
        edge: face === 'heavy' ? { colour: night, width: 10 } : undefined,
        isPoster: face === 'black',
      })
    );
  },
  standing: cover => {
    const { width, height, cast, palette, random } = cover;
    const light = LIGHTS[random.pick(['dawn', 'noon', 'rose', 'dusk', 'sand', 'violet'] as const)];
    const [x, isLow] = [width * random.pick([0.36, 0.64]), random.chance(0.5)];
    const far =
      cast[0].dress === 'robe' ? 'pagoda' : ['suit', 'shirt', 'knit', 'hoodie', 'apron'].includes(cast[0].dress) ? 'city' : 'castle';
    return (
      drawGround('sky', light, cover) +
      drawBuilding(far, light[1], light[4], width - x, height * 0.94, 420) +
      path(`M0 ${height * 0.9}Q${width / 2} ${height * 0.84} ${width} ${height * 0.9}V${height}H0z`, light[0]) +
      drift(random, random.pick(FLAKES), random.pick([WHITE, palette.accent]), width, height, 20) +
      drawPerson(cast[0], { x, y: height * (isLow ? 0.24 : 0.47), scale: 1.32, lean: random.int(-7, 7) }) +
      (isLow ? footShade(cover, light[0], 0.5) : headShade(cover, light[0], 0.42, 0.75)) +
      drawTitle(cover, {
        face: random.pick(['serif', 'heavy']),
        fill: WHITE,
        ...(isLow ? { anchor: 'bottom', top: height * 0.58 } : { bottom: height * 0.31 }),
        align: 'center',
        edge: { colour: light[0], width: 7 },
        largest: 96,
      })
    );
  },
  pair: cover => {
    const { width, height, cast, palette } = cover;
    const night = nightOf(palette);
    return (
      ground(cover, ['sky', 'lights', 'dunes', 'paint'], ['rose', 'dawn', 'noon', 'violet', 'sand']) +
      drawPerson(cast[1], { x: width * 0.67, y: height * 0.27, scale: 1.72, lean: -6 }) +
      drawPerson(cast[0], { x: width * 0.33, y: height * 0.37, scale: 1.72, lean: 7 }) +
      footShade(cover, night, 0.48) +
      drawTitle(cover, {
        face: 'serif',
        anchor: 'bottom',
        top: height * 0.6,
        align: 'center',
        fill: lightness(palette.main) > 0.6 ? palette.main : WHITE,
      })
    );
  },
  close: cover => {
    const { width, height, cast, palette, random } = cover;
    const isHigh = random.chance(0.5);
    const band = isHigh ? 0 : height * 0.6;
    return (
      rect(0, 0, width, height, palette.deep) +
      drawPerson(
        { ...cast[0], mood: cast[0].mood === 'smiling' ? 'calm' : cast[0].mood },
        { x: width * 0.44, y: height * (isHigh ? 0.66 : 0.3), scale: 4.6, lean: -7 },
      ) +
      rect(0, band, width, isHigh ? height * 0.34 : height - band, palette.ground) +
      drawTitle(cover, {
        face: 'black',
        ...(isHigh ? { bottom: height * 0.33 } : { top: band + 26 }),
        tracking: -0.03,
      })
    );
  },
  arch: cover => {
    const { width, height, cast, palette, random } = cover;
    const [left, top, bottom] = [width * 0.13, height * 0.06, height * 0.6];
    const arch = `M${left} ${bottom}V${top + width * 0.34}Q${left} ${top} ${width / 2} ${top}T${width - left} ${top + width * 0.34}V${bottom}z`;
    return (
      rect(0, 0, width, height, palette.ground) +
      `<clipPath id="arch">${path(arch, '#000')}</clipPath><g clip-path="url(#arch)">` +
      ground(cover, ['sky', 'forest', 'mountains'], ['rose', 'dawn', 'forest', 'noon', 'dusk']) +
      drawPerson(cast[0], { x: width / 2, y: height * 0.32, scale: 1.6, lean: random.int(-6, 6) }) +
      '</g>' +
      line(arch, palette.accent, 5) +
      line(arch, palette.accent, 1.6, `transform="translate(${width * 0.04} ${height * 0.028}) scale(.92)"`) +
      drawBranch(random, palette.main, palette.accent, palette.ground, -12, height * 0.5, 300, false) +
      drawBranch(random, palette.main, palette.deep, palette.accent, width + 12, height * 0.03, 280, true) +
      drawTitle(cover, { face: 'serif', anchor: 'middle', top: bottom + 6, align: 'center', largest: 74 })
    );
  },
  card: cover => {
    const { width, height, cast, palette, icon } = cover;
    const night = nightOf(palette);
    const gold = lightness(palette.accent) > 0.45 ? palette.accent : '#e2bd6b';
    const rays = Array.from({ length: 24 }, (_, index) =>
      path('M0 0L-22-700H22z', gold, `opacity=".16" transform="translate(${width / 2} ${height * 0.33}) rotate(${index * 15})"`),
    );
    const frame = (inset: number, thick: number) =>
      rect(inset, inset, width - inset * 2, height - inset * 2, 'none', `rx="14" stroke="${gold}" stroke-width="${thick}"`);
    return (
      rect(0, 0, width, height, night) +
      rays.join('') +
      circle(width / 2, height * 0.33, width * 0.34, palette.deep) +
      circle(width / 2, height * 0.33, width * 0.34, 'none', `stroke="${gold}" stroke-width="4"`) +
      drawPerson(cast[0], { x: width / 2, y: height * 0.33, scale: 1.45 }) +
      path(`M0 ${height * 0.585}Q${width / 2} ${height * 0.54} ${width} ${height * 0.585}V${height}H0z`, night) +
      line(`M22 ${height * 0.583}Q${width / 2} ${height * 0.54} ${width - 22} ${height * 0.583}`, gold, 4) +
      frame(20, 5) +
      frame(32, 1.6) +
      (icon ? drawIcon(icon, { ...palette, main: gold, ink: '#fff3d6' }, width / 2, height * 0.91, 62) : '') +
      drawTitle(cover, { face: 'serif', anchor: 'middle', top: height * 0.59, align: 'center', fill: '#fff3d6', largest: 84 })
    );
  },
  split: cover => {
    const { width, height, cast, palette } = cover;
    const half = (id: string, d: string, fill: string, person: Person, x: number, y: number) =>
      `<clipPath id="${id}">${path(d, '#000')}</clipPath><g clip-path="url(#${id})">${rect(0, 0, width, height, fill)}${drawPerson(person, { x, y, scale: 2.5 })}</g>`;
    const [high, low] = [height * 0.24, height * 0.4];
    const night = nightOf(palette);
    return (
      half('upper', `M0 0H${width}V${high}L0 ${low}z`, palette.accent, { ...cast[1], turn: 0.8 }, width * 0.6, height * 0.13) +
      half('lower', `M0 ${low}L${width} ${high}V${height}H0z`, palette.deep, { ...cast[0], turn: -0.8 }, width * 0.4, height * 0.5) +
      line(`M-10 ${low + 3}L${width + 10} ${high - 3}`, WHITE, 12) +
      footShade(cover, night, 0.5) +
      drawTitle(cover, {
        face: 'heavy',
        anchor: 'bottom',
        top: height * 0.59,
        fill: WHITE,
        edge: { colour: night, width: 8 },
        isPoster: true,
        largest: 130,
      })
    );
  },
  panels: cover => {
    const { width, height, cast, palette, random, icon } = cover;
    const ink = '#1a1620';
    const panel = (id: string, d: string, content: string) =>
      `<clipPath id="${id}">${path(d, '#000')}</clipPath><g clip-path="url(#${id})">${content}</g>${line(d, ink, 7)}`;
    const [a, b, c, low] = [height * 0.36, height * 0.56, width * 0.56, height - 20];
    const speed = Array.from({ length: 30 }, () => `M${random.int(0, width)} ${b}l${random.int(-60, 60)} ${height * 0.5}`).join('');
    return (
      rect(0, 0, width, height, '#fffdf8') +
      panel(
        'one',
        `M20 ${a}H${width - 20}V${b - 14}L20 ${b + 20}z`,
        rect(0, 0, width, height, palette.deep) +
          drawPerson({ ...cast[1], mood: 'stern' }, { x: width * 0.52, y: a + height * 0.1, scale: 3.1 }),
      ) +
      panel(
        'two',
        `M20 ${b + 38}L${c - 10} ${b + 20}V${low}H20z`,
        rect(0, 0, width, height, palette.accent) +
          line(speed, '#fffdf8', 3, 'opacity=".5"') +
          drawPerson(cast[0], { x: c * 0.48, y: b + height * 0.2, scale: 1.5, lean: 6 }),
      ) +
      panel(
        'three',
        `M${c + 8} ${b + 19}L${width - 20} ${b + 4}V${low}H${c + 8}z`,
        rect(0, 0, width, height, palette.ground) +
          drawIcon(icon ?? 'star', { ...palette, ground: '#fffdf8' }, (c + width) / 2 - 4, b + height * 0.2, 200, 8),
      ) +
      drawTitle(cover, {
        face: 'heavy',
        anchor: 'middle',
        bottom: a - 6,
        isPoster: true,
        largest: 130,
        left: 24,
        right: width - 24,
        fill: ink,
      })
    );
  },
  sticker: cover => {
    const { width, height, cast, palette, random, icon } = cover;
    const dots = Array.from({ length: 70 }, (_, index) =>
      circle((index % 7) * 100 + (Math.floor(index / 7) % 2) * 50, Math.floor(index / 7) * 96, 13, palette.deep, 'opacity=".7"'),
    ).join('');
    const things = [0.13, 0.87].map((x, index) =>
      drawIcon(
        icon ?? random.pick(['star', 'cup', 'cat']),
        { ...palette, deep: palette.ground },
        width * x,
        height * (0.4 + index * 0.12),
        120,
        index ? 14 : -14,
      ),
    );
    const figure = drawPerson(
      { ...cast[0], mood: random.pick(['smiling', 'surprised']) },
      { x: width / 2, y: height * 0.5, scale: 1.7, lean: random.int(-8, 8) },
    );
    return (
      rect(0, 0, width, height, palette.ground) +
      dots +
      group(oval(0, 0, 250, 290, WHITE), { x: width / 2, y: height * 0.5 }) +
      things.join('') +
      figure +
      path(`M0 ${height * 0.8}q50-34 100 0t100 0 100 0 100 0 100 0 100 0V${height}H0z`, palette.main) +
      drawTitle(cover, {
        face: 'hand',
        bottom: height * 0.31,
        align: 'center',
        largest: 108,
        fill: nightOf(palette),
        edge: { colour: WHITE, width: 16 },
      })
    );
  },
  behind: cover => {
    const { width, height, cast, random } = cover;
    const light = LIGHTS[random.pick(['dusk', 'dawn', 'sea', 'rose', 'noon'] as const)];
    return (
      drawGround(random.pick(['sea', 'mountains', 'dunes'] as const), light, cover) +
      drawFromBehind(cast[0], { x: width * random.pick([0.34, 0.5, 0.66]), y: height * 0.63, scale: 1.12, lean: random.int(-6, 6) }) +
      gradient('dim', [
        [0, light[0], 0.55],
        [1, light[0], 0],
      ]) +
      rect(0, 0, width, height * 0.5, 'url(#dim)') +
      drawTitle(cover, { face: 'serif', bottom: height * 0.46, fill: WHITE, align: random.pick(['left', 'center']), largest: 92 })
    );
  },
  print: cover => {
    const { width, height, cast, palette, random } = cover;
    const dark = nightOf(palette);
    const light = lightness(palette.ground) > 0.5 ? palette.ground : palette.ink;
    const people = drawPerson(cast[0], { x: width * random.pick([0.42, 0.58]), y: height * 0.6, scale: 2.5, lean: random.int(-7, 7) });
    return (
      rect(0, 0, width, height, light) +
      circle(width * 0.5, height * 0.62, width * 0.56, palette.accent) +
      inTwoColours(people, dark, light) +
      drawTitle(
        { ...cover, palette: { ...palette, ink: dark } },
        { face: 'black', bottom: height * 0.34, isPoster: true, largest: 150, left: 28, right: width - 28 },
      )
    );
  },
  company: cover => {
    const { width, height, cast, palette, random } = cover;
    const night = nightOf(palette);
    const third: Person = {
      ...cast[1],
      isMan: !cast[1].isMan,
      hair: blend(cast[1].hair, palette.accent, 0.7),
      back: cast[1].isMan ? 'pony' : 'short',
      fringe: 'messy',
      cloth: palette.ground,
      mood: 'smiling',
    };
    return (
      ground(cover, ['sky', 'smoke', 'mountains'], ['ember', 'dusk', 'teal', 'noon', 'violet']) +
      drawPerson({ ...third, turn: 0.6 }, { x: width * 0.2, y: height * 0.25, scale: 1.25, lean: -6 }) +
      drawPerson({ ...cast[1], turn: -0.6 }, { x: width * 0.8, y: height * 0.22, scale: 1.3, lean: 6 }) +
      drawPerson(cast[0], { x: width * 0.5, y: height * 0.37, scale: 1.85 }) +
      footShade(cover, night, 0.5) +
      `<g transform="skewY(-4) translate(0 ${Math.round(width * 0.035)})">${drawTitle(cover, { face: 'heavy', anchor: 'bottom', top: height * 0.58, bottom: cover.foot - 18, align: 'center', fill: '#fff4cf', edge: { colour: random.pick(['#7a1420', night, '#14284f']), width: 16 }, isPoster: true, largest: 120 })}</g>`
    );
  },
} satisfies Record<string, Design>;
