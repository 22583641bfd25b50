/*
 * Builds SVG markup for scenic covers in which a landscape dominates and any figure is a small
 * silhouette. Most designs pick one entry of LIGHTS and read it by index: index 0 colours
 * silhouettes and shade, while the last index, 4, often supplies moons and other glowing parts.
 * Markup is joined from back to front, with ground first and title last. Glows and gradients are
 * named by an id that a later shape refers to, so the two names have to agree.
 */
import { nightOf } from '../colour.ts';
import { drawTitle, footShade, headShade, type Design } from '../cover.ts';
import { drawGround, LIGHTS } from '../grounds.ts';
import { drawIcon } from '../icons.ts';
import { circle, glow, gradient, line, path, rect } from '../shapes.ts';
import { drawBirds, drawBuilding, drawTree, drawUmbrella, drawWalker, type Building } from '../silhouettes.ts';

const WHITE = '#ffffff';

/** Covers with a wide view and at most one small person. */
export const PLACE_DESIGNS = {
  vista: cover => {
    const { width, height, random, icon } = cover;
    const light = LIGHTS[random.pick(['dusk', 'ember', 'violet', 'teal', 'night'] as const)];
    // A lighthouse icon settles the building without a pick. That cover takes one draw fewer from
    // random, so the choices after it fall differently.
    const building = icon === 'lighthouse' ? 'lighthouse' : random.pick<Building>(['castle', 'keep', 'ruin', 'lighthouse', 'gate']);
    // The moon and the building share this side; the walker and the birds use 1 - side, which
    // keeps them apart and balances the view.
    const side = random.pick([0.28, 0.72]);
    const hill = `M0 ${height * 0.6}Q${width * side} ${height * 0.47} ${width} ${height * 0.62}V${height}H0z`;
    // The hill is painted after the building to bury its foot: with side at 0.28 the hill's curve
    // passes near 0.54 of the height there, above the building's 0.56. The walker comes after the
    // hill, or it would vanish behind it.
    return (
      drawGround(random.pick(['sky', 'mountains', 'space'] as const), light, cover) +
      glow('moon', light[4], 0.9) +
      circle(width * side, height * 0.36, 230, 'url(#moon)') +
      circle(width * side, height * 0.36, 92, light[4]) +
      drawBuilding(building, light[0], light[4], width * side, height * 0.56, 250) +
      path(hill, light[0]) +
      drawWalker(random.pick(['cloak', 'coat', 'dress']), light[0], width * (1 - side), height * 0.59, 74) +
      drawBirds(random, light[0], width * (1 - side), height * 0.26, 90) +
      drawTitle(cover, { face: 'heavy', anchor: 'bottom', top: height * 0.6, fill: light[4], align: 'center' })
    );
  },
  portal: cover => {
    const { width, height, random } = cover;
    const light = LIGHTS[random.pick(['violet', 'teal', 'ember', 'night'] as const)];
    const [x, y] = [width / 2, height * 0.4];
    // Each ring inward is thinner, has longer dashes and steps one colour down the light: widths
    // 12, 8 and 4 with light[4], light[3] and light[2]. The smallest has radii of about 95 by 147,
    // inside the solid 104 by 170 ellipse, so the rings must be painted after that ellipse to stay
    // visible.
    const rings = [190, 160, 128].map(
      (size, index) =>
        `<ellipse cx="${x}" cy="${y}" rx="${size * 0.74}" ry="${size * 1.15}" fill="none" stroke="${light[4 - index]}" stroke-width="${12 - index * 4}" stroke-dasharray="${90 + index * 50} ${14 + index * 9}"/>`,
    );
    // Twelve floating four-cornered rocks, each taking x, y and size from random in that order.
    // The corners are offsets scaled by size: at size 20 the outline goes 20 right and 10 up, then
    // 14 right and 16 down, then 12 left and 20 down, and closes.
    const rocks = Array.from({ length: 12 }, () => {
      const [rx, ry, size] = [random.int(0, width), random.int(60, height * 0.62), random.int(8, 30)];
      return path(`M${rx} ${ry}l${size} ${-size * 0.5} ${size * 0.7} ${size * 0.8} ${-size * 0.6} ${size}z`, light[0]);
    });
    // The smoke gets its own list of five colours, built from the first three of the light. The
    // two left out, light[3] and light[4], are kept for the gate, which therefore stands out. The
    // curved ground covers the low rocks, and the walker is painted on top of it.
    return (
      drawGround('smoke', [light[0], light[0], light[1], light[2], light[2]], cover) +
      glow('gate', light[4], 1) +
      circle(x, y, 330, 'url(#gate)') +
      `<ellipse cx="${x}" cy="${y}" rx="104" ry="170" fill="${light[4]}"/>` +
      rings.join('') +
      rocks.join('') +
      path(`M0 ${height * 0.59}Q${x} ${height * 0.55} ${width} ${height * 0.59}V${height}H0z`, light[0]) +
      drawWalker(random.pick(['coat', 'cloak', 'swordsman']), light[0], x, height * 0.585, 150) +
      drawTitle(cover, { face: 'black', anchor: 'bottom', top: height * 0.6, fill: WHITE, isPoster: true, largest: 110 })
    );
  },
  blade: cover => {
    const { width, height, palette, random } = cover;
    const night = nightOf(palette);
    // Scattered over the whole cover but painted before the foot shade, so the sparks behind the
    // title are dimmed.
    const sparks = Array.from({ length: 40 }, () =>
      circle(random.int(0, width), random.int(0, height), 1 + random.next() * 5, palette.accent, 'opacity=".8"'),
    );
    // Drawn around its own origin, with the guard at y 0, the point at 520 and the pommel at -166,
    // so one transform can place and tilt it about the guard. The second path darkens the right
    // half of the blade. The guard follows the blade to hide its flat top, and the grip ends at
    // -36, just inside the guard's curved upper edge.
    const sword =
      path('M-24 0L0 520 24 0z', '#f4f7fb') +
      path('M0 520L24 0H0z', '#9fb2c8') +
      line('M0 20V400', '#6d84a0', 3) +
      path('M-92-26Q0-50 92-26L104 0Q0 22-104 0z', palette.accent) +
      rect(-11, -154, 22, 118, '#3a2a30') +
      line('M-11-60l22-14M-11-86l22-14M-11-112l22-14', palette.accent, 4) +
      circle(0, -166, 20, palette.accent);
    // The smoke again takes five colours, here running from the night tone to a pale cream. In the
    // transform, the translate stands before the rotate, so the sword turns about its guard and
    // not about the corner of the cover.
    return (
      drawGround('smoke', [night, night, palette.deep, palette.accent, '#fff0d0'], cover) +
      glow('blade', WHITE, 0.8) +
      circle(width * 0.5, height * 0.34, 320, 'url(#blade)') +
      `<g transform="translate(${width * 0.5} ${height * 0.24}) rotate(${random.pick([16, -14, 0])})">${sword}</g>` +
      sparks.join('') +
      footShade(cover, night, 0.38, 1) +
      drawTitle(cover, { face: 'brush', anchor: 'bottom', top: height * 0.54, fill: WHITE, align: 'center', largest: 128 })
    );
  },
  system: cover => {
    const { width, height, palette, random, icon } = cover;
    const night = nightOf(palette);
    const glowing = '#7fe3ff';
    // Top of the panel. The rest of the layout hangs from this value and from cover.foot, so the
    // panel stretches between them and the title gets whatever room is left.
    const top = height * 0.42;
    // Each bar is a faint track 200 long with a coloured part over it, so the shares give 164, 92
    // and 128. The first starts at foot - 74, which leaves 14 below the title's limit of foot -
    // 88. The list of colours has one entry for each share; adding a share needs another colour.
    const bars = [0.82, 0.46, 0.64].map(
      (share, index) =>
        rect(70, cover.foot - 74 + index * 22, 200, 9, '#ffffff', 'opacity=".2"') +
        rect(70, cover.foot - 74 + index * 22, 200 * share, 9, [palette.accent, glowing, '#b7f07c'][index]!),
    );
    // Panel and outline are separate rects because the opacity on the first would also fade a
    // stroke. The line adds a header rule 54 below the top and two corner brackets, set 10 outside
    // the panel. Of the three dots, the rightmost has index 0 and takes the accent.
    return (
      drawGround(random.pick(['lights', 'space', 'rain'] as const), LIGHTS[random.pick(['night', 'teal', 'violet'] as const)], cover) +
      drawIcon(icon ?? 'sword', { ...palette, deep: palette.ground }, width * 0.5, height * 0.22, 240, random.int(-10, 10)) +
      rect(36, top, width - 72, cover.foot - top + 14, night, `opacity=".82" rx="6"`) +
      rect(36, top, width - 72, cover.foot - top + 14, 'none', `stroke="${glowing}" stroke-width="4" rx="6"`) +
      line(
        `M36 ${top + 54}H${width - 36}M26 ${top + 30}V${top - 10}H70M${width - 26} ${cover.foot - 20}V${cover.foot + 24}H${width - 70}`,
        glowing,
        3,
      ) +
      [0, 1, 2].map(index => circle(width - 66 - index * 24, top + 27, 7, index ? glowing : palette.accent)).join('') +
      bars.join('') +
      drawTitle(cover, {
        face: 'black',
        anchor: 'middle',
        top: top + 66,
        bottom: cover.foot - 88,
        left: 66,
        right: width - 66,
        fill: '#f2fbff',
        largest: 92,
      })
    );
  },
  umbrella: cover => {
    const { width, height, random, palette } = cover;
    const light = LIGHTS[random.pick(['night', 'grey', 'teal', 'rose', 'violet'] as const)];
    const x = width * random.pick([0.3, 0.5, 0.7]);
    const colour = random.pick([palette.accent, '#e5383b', '#ffd23f']);
    // The umbrella shares the walker's x and size and is painted after it, slightly higher, so
    // changing one means changing both. The street gradient grows from clear to 0.9 across the
    // lower half, and the walker stands in front of it.
    return (
      drawGround('rain', light, cover) +
      gradient('street', [
        [0, light[0], 0],
        [1, light[0], 0.9],
      ]) +
      rect(0, height * 0.5, width, height * 0.5, 'url(#street)') +
      drawWalker(random.pick(['coat', 'dress']), light[0], x, height * 0.9, 260) +
      drawUmbrella(colour, x, height * 0.87, 260) +
      drawTitle(cover, { face: random.pick(['serif', 'book']), bottom: height * 0.5, fill: WHITE, largest: 84 })
    );
  },
  tree: cover => {
    const { width, height, random } = cover;
    const light = LIGHTS[random.pick(['dawn', 'fog', 'sand', 'rose', 'dusk', 'noon'] as const)];
    // Places the tree; the walker goes to width - x * 0.9, on the other side. With a width of 600
    // the tree is at 150 or 420 and the walker at 465 or 222. The tests against 300 below reverse
    // the tree's lean and the walker's last argument to suit the side.
    const x = width * random.pick([0.25, 0.7]);
    return (
      drawGround(random.pick(['dunes', 'mountains'] as const), light, cover) +
      path(`M0 ${height * 0.86}Q${x} ${height * 0.8} ${width} ${height * 0.88}V${height}H0z`, light[0]) +
      drawTree(random, light[0], x, height * 0.84, 380, x > 300 ? -0.12 : 0.12) +
      drawWalker(random.pick(['seated', 'child', 'dress', 'coat']), light[0], width - x * 0.9, height * 0.855, 80, x < 300) +
      drawTitle(cover, { face: 'serif', bottom: height * 0.42, fill: light[0], align: 'center', largest: 78 })
    );
  },
  lights: cover => {
    const { width, height, random } = cover;
    const light = LIGHTS[random.pick(['rose', 'dusk', 'violet', 'teal', 'night'] as const)];
    // The houses come after the city and overlap it as the nearer row. The head shade follows
    // both, so tall roofs are darkened before the title is laid over them.
    return (
      drawGround('lights', light, cover) +
      drawBuilding('city', light[0], light[4], width * 0.3, height, 420) +
      drawBuilding('houses', light[0], light[3], width * 0.78, height, 330) +
      headShade(cover, light[0], 0.62, 0.85) +
      drawTitle(cover, {
        face: random.pick(['heavy', 'hand']),
        bottom: height * 0.55,
        fill: light[4],
        align: random.pick(['left', 'center']),
        largest: 130,
      })
    );
  },
  shore: cover => {
    const { width, height, random } = cover;
    const light = LIGHTS[random.pick(['sea', 'dawn', 'noon', 'rose', 'dusk', 'fog'] as const)];
    // Hull and sail are one path with two closed parts, both resting on 0.79 of the height. It
    // comes after the head shade, so the boat keeps its full colour.
    return (
      drawGround('sea', light, cover) +
      headShade(cover, light[0], 0.5, 0.7) +
      path(`M${width * 0.5} ${height * 0.79}q60 24 130 0l-16 26h-96zM${width * 0.6} ${height * 0.79}V${height * 0.68}l50 70z`, light[0]) +
      drawBirds(random, WHITE, width * 0.66, height * 0.48, 80, 6) +
      drawTitle(cover, { face: random.pick(['book', 'serif', 'thin']), bottom: height * 0.45, fill: WHITE, largest: 76 })
    );
  },
  gateway: cover => {
    const { width, height, random } = cover;
    const light = LIGHTS[random.pick(['forest', 'night', 'teal', 'fog'] as const)];
    // The glow is painted before the walker, which leaves the figure as a dark shape against it.
    // The small bright circle comes after, 44 to the right of the centre, so the figure can't
    // cover it.
    return (
      drawGround('forest', light, cover) +
      glow('lamp', '#ffe2a0', 0.95) +
      circle(width * 0.5, height * 0.72, 190, 'url(#lamp)') +
      drawWalker(random.pick(['child', 'dress', 'cloak']), light[0], width * 0.5, height * 0.88, 190) +
      circle(width * 0.5 + 44, height * 0.76, 11, '#fff3c9') +
      headShade(cover, light[0], 0.55, 0.75) +
      drawTitle(cover, { face: random.pick(['serif', 'brush']), bottom: height * 0.54, fill: '#fdf6e3', align: 'center', largest: 104 })
    );
  },
} satisfies Record<string, Design>;
