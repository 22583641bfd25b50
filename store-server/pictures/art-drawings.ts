/*
 * Draws the store home's pictures, one kind per shape. `drawArt` looks up the shape in `DRAWINGS`,
 * makes a canvas with the subject's palette and a seeded random generator, and wraps what the
 * shape's `Draw` function returns in an SVG element. The functions build up text from back to
 * front, so the order of joining is the order of layers. They also share the canvas's generator,
 * so adding, removing or moving a random call changes the later choices in that picture.
 */
import { createRandom } from '../catalogue/random.ts';
import type { Tone } from '../catalogue/words/titles.ts';
import { drawActors, drawFan, drawThing, isPeopled } from './actors.ts';
import type { Shape } from './art.ts';
import { drawBackdrop } from './backdrops.ts';
import { blend, lightness, nightOf, underWhite } from './colour.ts';
import { svg } from './covers.ts';
import { drawIcon } from './icons.ts';
import { drawBlock, drawLine, setBlock, type Face } from './lettering.ts';
import { drawMenuIcon } from './menu-icons.ts';
import type { Palette } from './palettes.ts';
import { circle, gradient, group, rect, type Canvas } from './shapes.ts';
import { drawBuilding, drift, FLAKES, type Building } from './silhouettes.ts';
import type { Subject } from './stories.ts';

type Draw = (canvas: Canvas, subject: Subject, theme: string | undefined) => string;

const SKYLINES: Partial<Record<Tone, Building>> = {
  court: 'castle',
  dungeon: 'keep',
  murim: 'pagoda',
  love: 'city',
  bond: 'city',
  thriller: 'city',
  drama: 'houses',
};

/** A scene without lettering, since the app puts text over its lower part. */
const scene =
  (x: number, y: number, size: number): Draw =>
  (canvas, subject) => {
    const { width, height, palette, random } = canvas;
    // The factors are shares of the canvas. For `cover`, 1170 by 1476 with 0.5, 0.42 and 0.32, the
    // figure's centre is at about (585, 620) and `high` is 472.
    const [left, top, high] = [width * x, height * y, height * size];
    const skyline = SKYLINES[subject.tone];
    const isWide = width > height;
    const backdrop = drawBackdrop(subject.tone, canvas, left, top);
    const works = subject.works();
    if (!isPeopled(subject)) {
      // A subject with works and no note shows its books without asking the generator. With a
      // note, books appear in about six of ten cases and the icon in the others.
      const showsBooks = works.length > 0 && (!subject.note || random.chance(0.6));
      return (
        backdrop +
        (showsBooks
          ? drawFan(works, left, top + high * 0.2, high * (works.length > 1 ? 0.95 : 1.15))
          : drawThing(subject, canvas, left, top, high * 1.4))
      );
    }
    const flakes = drift(random, random.pick(FLAKES), random.pick(['#ffffff', palette.accent]), width, height, 30);
    // In a wide picture the building stands left of the people: for `banner`, 1074 wide, at x 344
    // against 773. In a tall one it moves to the right edge and may run past it, since the people
    // are nearer the middle.
    const [buildingX, buildingWide] = isWide ? [width * 0.32, width * 0.36] : [width * 0.82, width * 0.7];
    // Peopled tones without a skyline, such as `daily`, get an empty group. The building's y lies
    // just below the bottom edge, so no gap shows under it.
    const building = skyline ? drawBuilding(skyline, nightOf(palette), '#ffe7a8', buildingX, height * 1.01, buildingWide) : '';
    return (
      backdrop +
      `<g opacity=".6">${building}</g>` +
      flakes +
      drawActors(subject, canvas, left, top, high * 0.92, random.chance(0.5) ? 2 : 1)
    );
  };

const ground: Draw = (canvas, { tone }) => {
  const { width, height, palette, random } = canvas;
  // The veil uses the colour that `artOf` sends along with the address and grows denser towards
  // the bottom, so the picture nears the ground colour there.
  const colour = underWhite(palette);
  return (
    drawBackdrop(tone, canvas) +
    gradient('calm', [
      [0, colour, 0.2],
      [1, colour, 0.75],
    ]) +
    rect(0, 0, width, height, 'url(#calm)') +
    drift(random, random.pick(FLAKES), palette.accent, width, height, 18)
  );
};

const FACES: Partial<Record<Tone, Face>> = {
  court: 'serif',
  love: 'serif',
  murim: 'brush',
  thriller: 'black',
  daily: 'hand',
  children: 'hand',
  novel: 'serif',
  essay: 'serif',
};

const lettering: Draw = ({ width, height, palette }, { title, tone }) => {
  // The part after the colon becomes the smaller second line: `A: B` gives the title `A` and the
  // subtitle `B`.
  const [main = '', subtitle] = title.split(': ');
  const face = FACES[tone] ?? 'heavy';
  const block = setBlock(main, face, { width: width - 20, height: height * (subtitle ? 0.72 : 0.9), largest: 132 });
  // The title sits at the bottom, close to the line about the work that the app shows below.
  const top = height - block.height - (subtitle ? 54 : 10);
  // The wide edge in a dark colour keeps white letters legible on a picture without a ground of
  // its own. At a height of 378, a subtitle starts at 378 - 54 + 8 = 332, whatever the height of
  // the title.
  return (
    drawBlock(block, width / 2, top, { face, fill: '#ffffff', align: 'center', edge: { colour: underWhite(palette), width: 9 } }) +
    (subtitle
      ? drawBlock(setBlock(subtitle, 'sans', { width: width - 40, height: 50, largest: 30 }), width / 2, top + block.height + 8, {
          face: 'sans',
          fill: '#ffffff',
          align: 'center',
        })
      : '')
  );
};

/** Colours for an icon on the palette's own strong colour. */
function onColour(palette: Palette): Palette {
  // This colour has a lightness of about 0.42 at most, so an accent above 0.45 already stands out
  // from it. A darker accent is mixed with white first.
  const colour = underWhite(palette);
  return {
    ground: '#fff6e6',
    deep: blend(colour, '#ffffff', 0.7),
    main: '#fffaf0',
    accent: lightness(palette.accent) > 0.45 ? palette.accent : blend(palette.accent, '#ffffff', 0.45),
    ink: blend(colour, '#000000', 0.45),
  };
}

/** Picture for the right end of a card in the same ground colour. */
const eventCard: Draw = ({ width, height, palette, random }, { icon }) => {
  const colour = underWhite(palette);
  const pale = onColour(palette);
  const [x, y] = [width * 0.76, height * 0.5];
  // No ground is painted, so the card's colour shows through. At a width of 600 the large circle
  // starts at x 289 and the sparks at 288, which leaves the left side free for text.
  return (
    circle(x, height * 0.62, height * 0.62, blend(colour, '#ffffff', 0.16)) +
    circle(x, height * 0.62, height * 0.44, blend(colour, '#ffffff', 0.3)) +
    group(drift(random, 'sparks', pale.accent, width * 0.5, height, 9), { x: width * 0.48 }) +
    drawIcon(icon, pale, x, y, height * 0.82, random.int(-10, 10))
  );
};

/** A line of text on a gradient that ends in the ground colour, which the app continues. */
const pill: Draw = ({ width, height, palette, random }, { icon, title }) => {
  const colour = underWhite(palette);
  const light = blend(colour, '#ffffff', 0.2);
  // Titles of up to 15 characters keep size 46. Longer ones shrink in proportion: 20 characters
  // give 46 * 15 / 20 = 34.5.
  const size = 46 * Math.min(1, 15 / title.length);
  // The gradient reaches the plain ground colour at 0.9 of the width. The flakes span 0.56 to 0.9,
  // so they end there too and the app can continue the colour without a visible seam.
  return (
    gradient(
      'pill',
      [
        [0, light],
        [0.9, colour],
      ],
      0,
    ) +
    rect(0, 0, width, height, 'url(#pill)') +
    group(drift(random, random.pick(FLAKES), onColour(palette).accent, width * 0.34, height, 16), { x: width * 0.56 }) +
    circle(74, 66, 50, '#ffffff') +
    drawIcon(
      icon,
      { ...palette, main: colour, accent: onColour(palette).accent, deep: '#e9e4da', ink: nightOf(palette), ground: '#ffffff' },
      74,
      66,
      72,
    ) +
    drawLine(title, 150, 82, { face: 'sans', size, fill: '#ffffff' })
  );
};

/**
 * The `Record` type makes the compiler ask for an entry here for each name added to `SHAPES`.
 * Changing a width also changes the random choices in that shape.
 */
const DRAWINGS: Record<Shape, { width: number; height: number; draw: Draw }> = {
  cover: { width: 1170, height: 1476, draw: scene(0.5, 0.42, 0.32) },
  banner: { width: 1074, height: 648, draw: scene(0.72, 0.42, 0.5) },
  'banner-wide': { width: 1236, height: 768, draw: scene(0.72, 0.42, 0.5) },
  'carousel-ground': { width: 1074, height: 300, draw: ground },
  'carousel-figure': {
    width: 750,
    height: 420,
    // Heads reach the picture's top edge, which stands above the card. Of two people, one is taller.
    draw: (canvas, subject) => {
      if (!isPeopled(subject)) return drawIcon(subject.icon, onColour(subject.palette), 375, 215, 380, -6);
      // Two people are drawn smaller and lower than one, because `drawActors` raises the second by
      // a fifth of the size: 188 - 38 = 150.
      return canvas.random.chance(0.4) ? drawActors(subject, canvas, 375, 188, 190, 2) : drawActors(subject, canvas, 375, 168, 215, 1);
    },
  },
  // Faces stay above the title in the lower half. The width seeds the random picture, so `-2` shapes show another.
  original: { width: 900, height: 1100, draw: scene(0.5, 0.23, 0.26) },
  'original-2': { width: 936, height: 1144, draw: scene(0.5, 0.23, 0.26) },
  tall: { width: 540, height: 1080, draw: scene(0.5, 0.37, 0.25) },
  'tall-2': { width: 570, height: 1140, draw: scene(0.5, 0.37, 0.25) },
  title: { width: 540, height: 378, draw: lettering },
  menu: { width: 168, height: 168, draw: (_, { title }, theme) => drawMenuIcon(title, theme) },
  event: { width: 600, height: 270, draw: eventCard },
  gradient: { width: 1155, height: 132, draw: pill },
};

export function drawArt(shape: Shape, subject: Subject, theme: string | undefined) {
  const { width, height, draw } = DRAWINGS[shape];
  // A fresh generator per call makes the same shape and subject give the same picture each time. A
  // seed of 10 gives 410 + 900 = 1310 for `original` and 1346 for `original-2`. Shapes of equal
  // width, such as `banner` and `carousel-ground`, start from the same number.
  const canvas = { width, height, palette: subject.palette, random: createRandom(subject.seed * 41 + width) };
  return svg(width, height, draw(canvas, subject, theme));
}
