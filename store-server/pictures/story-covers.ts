/*
 * Turns a cover into SVG markup, with one drawing function for each style name. The functions join
 * strings from back to front, because SVG paints later elements over earlier ones: scenery or
 * ground first, then discs, figures or an icon, with the lettering on top. Sizes are mostly
 * fractions of the cover's width and height. `satisfies` checks the entries against `Style` but
 * keeps their names as literal keys.
 */
import { columnSize, footed, MARGIN, scrollTitle, sealed, titled, type Style } from './cover-parts.ts';
import { drawFigures } from './figures.ts';
import { drawIcon, iconFor } from './icons.ts';
import { drawBlock, drawLine, setBlock } from './lettering.ts';
import { circle, doorway, fade, garden, peaks, rect, stars, towers, windows } from './scenery.ts';

/** Covers with people, castles, mountains and dark corners. */
export const STORY_COVERS = {
  portrait: cover => {
    const { width, height, palette, random } = cover;
    const halo = circle(width / 2, height * 0.34, width * 0.42, palette.deep);
    // Chosen ahead of the return, so its random draws come before those for the figures and the
    // typeface. Moving it would change both.
    const sky = random.chance(0.5) ? stars(cover, 36) : garden(cover);
    return (
      sky +
      halo +
      drawFigures(palette, random, 1, width / 2, height * 0.33, 1.62) +
      footed(cover, random.pick(['heavy', 'serif']), 250, palette.ink, palette.ground)
    );
  },
  pair: cover => {
    const { width, height, palette, random } = cover;
    return (
      rect(0, 0, width, height * 0.5, palette.deep) +
      circle(width * 0.5, height * 0.36, width * 0.4, palette.ground, 'opacity=".55"') +
      drawFigures(palette, random, 2, width / 2, height * 0.31, 1.34) +
      footed(cover, random.pick(['heavy', 'serif', 'hand']), 250, palette.ink, palette.ground)
    );
  },
  bouquet: cover => {
    const { width, height, palette } = cover;
    const icon = iconFor(cover.title);
    const frame = `<ellipse cx="${width / 2}" cy="${height / 2}" rx="${width * 0.4}" ry="${height * 0.36}" fill="${palette.ground}"/><ellipse cx="${width / 2}" cy="${height / 2}" rx="${width * 0.375}" ry="${height * 0.34}" fill="none" stroke="${palette.ink}" stroke-width="2"/>`;
    const block = setBlock(cover.title, 'serif', { width: width * 0.6, height: height * 0.3, largest: 78 });
    // Centres the title block, then lowers it to make room for an icon. With a height of 900 and a
    // block of 200, top is 450 - 100 = 350, or 404 with an icon.
    const top = height * 0.5 - block.height / 2 + (icon ? height * 0.06 : 0);
    return (
      garden(cover) +
      frame +
      (icon ? drawIcon(icon, palette, width / 2, top - 92, 128) : '') +
      drawBlock(block, width / 2, top, { face: 'serif', fill: palette.ink, align: 'center' }) +
      drawLine(cover.by, width / 2, top + block.height + 32, {
        face: 'sans',
        size: 21,
        fill: palette.ink,
        align: 'center',
        opacity: 0.75,
      })
    );
  },
  // The rectangle finds its gradient by the id `sky`, so the name in `fade` and the one in
  // `url(#sky)` must stay the same.
  castle: cover =>
    `<defs>${fade('sky', cover.palette.deep, cover.palette.ground)}</defs>${rect(0, 0, cover.width, cover.height, 'url(#sky)')}${towers(cover)}${footed(cover, 'heavy', 260, cover.palette.ink, cover.palette.ground)}`,
  ink: cover => {
    const { height, palette } = cover;
    return peaks(cover) + scrollTitle(cover) + sealed(cover, height - 116, palette.ground);
  },
  brushed: cover => {
    const { width, height, palette, random } = cover;
    const icon = iconFor(cover.title) ?? random.pick(['sword', 'cup', 'moon', 'leaf']);
    const [x, y] = [width * 0.42, height * 0.64];
    // Three thinning, fainter strokes, each shifted and 6 smaller in radius. The dash is meant to
    // fall short of a full turn: at a width of 600 the first circle is about 1131 round and its
    // dash 1080, which leaves an opening. The gap of 400 is longer than the rest, so no second
    // dash starts.
    const ring = [0, 1, 2].map(
      stroke =>
        `<circle cx="${x + stroke * 3}" cy="${y - stroke * 4}" r="${width * 0.3 - stroke * 6}" fill="none" stroke="${palette.main}" stroke-width="${15 - stroke * 4}" stroke-dasharray="${1080 - stroke * 60} 400" stroke-linecap="round" opacity="${0.95 - stroke * 0.25}"/>`,
    );
    return (
      ring.join('') +
      drawIcon(icon, { ...palette, deep: palette.accent }, x, y, width * 0.34, -8) +
      scrollTitle(cover) +
      sealed(cover, MARGIN, palette.ink)
    );
  },
  bamboo: cover => {
    const { width, height, palette, random } = cover;
    const stalks = Array.from({ length: 5 }, (_, index) => {
      const x = width * (0.06 + index * 0.13) + random.int(-12, 12);
      const wide = 16 + random.int(0, 16);
      // Joints are 116 tall and 124 apart, which leaves 8 between them until each is raised by up
      // to 40. Position and width are drawn once per stalk, so its joints line up.
      const joints = Array.from({ length: 8 }, (_, joint) =>
        rect(x, joint * 124 - random.int(0, 40), wide, 116, palette.main, `rx="4" opacity="${(0.25 + index * 0.16).toFixed(2)}"`),
      );
      return joints.join('');
    });
    // Allows one column for each word of the title. Three words at a column size of 80 need 3 * 80
    // * 1.25 = 300, plus the margins. The panel is painted over the stalks, so that the title
    // stands on plain ground.
    const panel = MARGIN * 1.6 + cover.title.split(' ').length * columnSize(cover.title) * 1.25;
    return (
      circle(width * 0.3, height * 0.42, width * 0.25, palette.accent) +
      stalks.join('') +
      rect(width - panel, 0, panel, height, palette.ground) +
      scrollTitle(cover) +
      sealed(cover, height - 92, palette.ink, width - 92)
    );
  },
  door: cover => doorway(cover) + titled(cover, 'heavy', MARGIN, cover.height * 0.36),
  evidence: cover => {
    const { width, height, palette, random } = cover;
    // The random pick happens only when the title suggests no icon, so there is always one to
    // draw. The tilt below is drawn after it.
    const icon = iconFor(cover.title) ?? random.pick(['key', 'letter', 'window', 'moon']);
    const [x, y] = [width * 0.55, height * 0.66];
    const beam = `<path d="M${width} ${height * 0.2}L${x - width * 0.5} ${y - 40}L${x + width * 0.1} ${y + width * 0.45}z" fill="${palette.main}" opacity=".14"/>`;
    return (
      beam +
      circle(x, y, width * 0.34, palette.accent) +
      drawIcon(icon, { ...palette, ink: palette.ground }, x, y, width * 0.46, random.int(-18, 18)) +
      titled(cover, 'heavy', MARGIN, height * 0.34)
    );
  },
  nightfall: cover => windows(cover) + titled(cover, 'heavy', MARGIN, cover.height * 0.25),
} satisfies Record<string, Style>;
