/*
 * Builds SVG markup for covers around one large figure. Each function takes a cover, makes its
 * choices through the cover's shared random source, then joins strings from back to front, so a
 * later piece paints over an earlier one and the title comes last. The first entry of cast is read
 * throughout, so a cover needs at least one person before it reaches these designs. Colours come
 * from the palette or from an entry of LIGHTS, and nightOf gives a dark tone for outlines and
 * shade.
 */
import { lightness, nightOf } from '../colour.ts';
import { drawTitle, footShade, headShade, type Design } from '../cover.ts';
import { drawGround, drawSomeGround, LIGHTS } from '../grounds.ts';
import { drawIcon } from '../icons.ts';
import { drawPerson, drawFromBehind } from '../people/figure.ts';
import { circle, glow, gradient, group, inTwoColours, line, oval, path, rect } from '../shapes.ts';
import { drawBranch, drawBuilding, drift, FLAKES } from '../silhouettes.ts';

const WHITE = '#ffffff';

/** Covers with one large person, seen from the front or from behind. */
export const PEOPLE_DESIGNS = {
  // The shade at the foot is painted over the figure and before the title, so the lettering lies
  // on a darkened area while the head stays clear.
  hero: cover => {
    const { width, height, cast, palette, random } = cover;
    const night = nightOf(palette);
    // Picked before the markup because two title settings depend on it: 'heavy' gets an outline 10
    // wide in the night colour, 'black' is set as a poster, and the other two get neither.
    const face = random.pick(['heavy', 'serif', 'brush', 'black'] as const);
    return (
      drawSomeGround(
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
    // The figure takes x and the building takes width - x, so they stand on opposite sides: a
    // figure at 0.36 of the width puts the building at 0.64. isLow means that the title is low:
    // the figure then moves up to 0.24 of the height and the foot is shaded. Otherwise the figure
    // sits at 0.47, the head is shaded and the title ends at 0.31. These values have to change
    // together.
    const [x, isLow] = [width * random.pick([0.36, 0.64]), random.chance(0.5)];
    // The clothes choose the backdrop: a robe gives a pagoda, the five listed garments give a
    // city, and any other dress falls through to the castle, including a dress added later.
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
  // An extreme close-up at scale 4.6, cut off by a flat band that carries the title. The band has
  // to be painted after the figure, since it hides part of it. A smiling person is shown calm
  // through a copy, so the cast entry keeps its own mood.
  close: cover => {
    const { width, height, cast, palette, random } = cover;
    const isHigh = random.chance(0.5);
    // Top edge of the band. With a height of 1000, a high band covers 0 to 340 and its title ends
    // at 330; a low one covers 600 to 1000 and its title starts at 626.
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
    // One outline used three times: as the clip, as the thick frame and as the thin inner frame. T
    // mirrors the control point of the preceding Q, so the right shoulder matches the left without
    // being written out.
    const arch = `M${left} ${bottom}V${top + width * 0.34}Q${left} ${top} ${width / 2} ${top}T${width - left} ${top + width * 0.34}V${bottom}z`;
    // Ground and figure are inside the clipped group; the branches come after it closes, so they
    // may cross the frame, and they start 12 units beyond the side edges. The thin frame stays
    // centred because 0.04 + 0.92 × 0.5 is 0.5 of the width.
    return (
      rect(0, 0, width, height, palette.ground) +
      `<clipPath id="arch">${path(arch, '#000')}</clipPath><g clip-path="url(#arch)">` +
      drawSomeGround(cover, ['sky', 'forest', 'mountains'], ['rose', 'dawn', 'forest', 'noon', 'dusk']) +
      drawPerson(cast[0], { x: width / 2, y: height * 0.32, scale: 1.6, lean: random.int(-6, 6) }) +
      '</g>' +
      line(arch, palette.accent, 5) +
      line(arch, palette.accent, 1.6, `transform="translate(${width * 0.04} ${height * 0.028}) scale(.92)"`) +
      drawBranch(random, palette.main, palette.accent, palette.ground, -12, height * 0.47, 190, false) +
      drawBranch(random, palette.main, palette.deep, palette.accent, width + 12, height * 0.03, 280, true) +
      drawTitle(cover, { face: 'serif', anchor: 'middle', top: bottom + 22, align: 'center', largest: 74 })
    );
  },
  // Takes nothing from random itself, unlike the other designs here; its variety comes from the
  // person, palette and icon.
  card: cover => {
    const { width, height, cast, palette, icon } = cover;
    const night = nightOf(palette);
    // The accent serves as gold only when it is light enough to show against the night background;
    // at a lightness of 0.45 or below a fixed gold replaces it.
    const gold = lightness(palette.accent) > 0.45 ? palette.accent : '#e2bd6b';
    // 24 rays at steps of 15 degrees make a full turn. They share their centre with the disc
    // behind the figure, so both must move together.
    const rays = Array.from({ length: 24 }, (_, index) =>
      path('M0 0L-22-700H22z', gold, `opacity=".16" transform="translate(${width / 2} ${height * 0.33}) rotate(${index * 15})"`),
    );
    // Insets both sides, hence the doubled subtraction: an inset of 20 makes the frame 40 narrower
    // and 40 lower than the cover. The fill is 'none' so the picture shows through.
    const frame = (inset: number, thick: number) =>
      rect(inset, inset, width - inset * 2, height - inset * 2, 'none', `rx="14" stroke="${gold}" stroke-width="${thick}"`);
    // The curved night panel is painted after the figure to hide its lower part, and the gold line
    // follows nearly the same curve to trim the edge. Both frames come later still, so the panel
    // doesn't cover them. A cover with no icon adds an empty string.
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
  sticker: cover => {
    const { width, height, cast, palette, random, icon } = cover;
    // Seven columns by ten rows, with odd rows shifted by half a step. Index 9 is column 2 of row
    // 1, so it lands at x 200 + 50 = 250 and y 96.
    const dots = Array.from({ length: 70 }, (_, index) =>
      circle((index % 7) * 100 + (Math.floor(index / 7) % 2) * 50, Math.floor(index / 7) * 96, 13, palette.deep, 'opacity=".7"'),
    ).join('');
    // One icon on each side, tilted in opposite directions, the right one lower. Without a cover
    // icon the pick runs once for each side, so the two may differ.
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
      { x: width / 2, y: height * 0.56, scale: 1.6, lean: random.int(-8, 8) },
    );
    // The wave in the main colour goes over the figure to cut it off at about 0.8 of the height.
    // Each t reverses the previous bend, so crests and troughs alternate along the edge.
    return (
      rect(0, 0, width, height, palette.ground) +
      dots +
      group(oval(0, 0, 250, 290, WHITE), { x: width / 2, y: height * 0.5 }) +
      things.join('') +
      figure +
      path(`M0 ${height * 0.8}q50-34 100 0t100 0 100 0 100 0 100 0 100 0V${height}H0z`, palette.main) +
      drawTitle(cover, {
        face: 'hand',
        bottom: height * 0.3,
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
    // The 'dim' gradient fades light[0] from 0.55 to nothing across the upper half, where the
    // white title ends at 0.46. Its id must match the url in the rect.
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
    // The paper must be light for the two-tone print to read, so a ground at or below 0.5
    // lightness gives way to the palette's ink.
    const light = lightness(palette.ground) > 0.5 ? palette.ground : palette.ink;
    const people = drawPerson(cast[0], { x: width * random.pick([0.42, 0.58]), y: height * 0.68, scale: 2.25, lean: random.int(-7, 7) });
    // inTwoColours works on the finished figure markup, which is why people is built first. The
    // title gets no fill; it receives a copied palette whose ink is the dark tone, and the cover's
    // own palette is left alone.
    return (
      rect(0, 0, width, height, light) +
      circle(width * 0.5, height * 0.68, width * 0.52, palette.accent) +
      inTwoColours(people, dark, light) +
      drawTitle(
        { ...cover, palette: { ...palette, ink: dark } },
        { face: 'black', bottom: height * 0.33, isPoster: true, largest: 150, left: 28, right: width - 28 },
      )
    );
  },
} satisfies Record<string, Design>;
