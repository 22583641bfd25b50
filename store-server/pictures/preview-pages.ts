import { createRandom } from '../catalogue/random.ts';
import { storyLinesOf } from '../catalogue/texts.ts';
import type { Work } from '../catalogue/works.ts';
import { apart, drawActors, drawThing } from './actors.ts';
import { drawBackdrop } from './backdrops.ts';
import { svg } from './covers.ts';
import { drawBlock, drawLine, setBlock, widthOf } from './lettering.ts';
import { castOf } from './people/cast.ts';
import { drawPerson } from './people/figure.ts';
import { rect, type Canvas } from './shapes.ts';
import { subjectOf, type Subject } from './stories.ts';

const WIDTH = 720;

interface Scene {
  /** Line of the story that the picture shows. Speech is in quotes. */
  text: string;
  height: number;
}

const isSpoken = (text: string) => text.startsWith('“');

/** A webtoon has a scene for each line of the story. Heights include the gap below. */
const scenesOf = (work: Work): Scene[] =>
  storyLinesOf(work).map((text, index) => ({ text, height: isSpoken(text) ? 860 : index % 2 ? 980 : 1120 }));

const SHEET = { width: WIDTH, height: 1020 };
const FRAMES = 3;

/** Whether the book page shows preview pictures. Single books are only previewed on a separate page. */
export const hasPreviewPictures = (work: Work) => work.hasPreview && work.unit !== null;

export function previewSizes(work: Work): { width: number; height: number }[] {
  if (!work.unit) return [];
  if (work.genre === 'webtoon') return scenesOf(work).map(({ height }) => ({ width: WIDTH, height }));
  if (work.genre === 'comic') return Array(Math.ceil(storyLinesOf(work).length / FRAMES)).fill(SHEET);
  return [{ width: WIDTH, height: proseOf(work).length * LEAD + HEAD + 60 }];
}

const INK = '#1b1720';

function drawBalloon(text: string, x: number, y: number, wide: number) {
  const block = setBlock(text, 'sans', { width: wide, height: 210, largest: 38 }, 0, 1.36);
  const across = Math.max(...block.lines.map((line, index) => widthOf(line, 'sans') * block.sizes[index]!)) / 2 + 52;
  const high = block.height / 2 + 44;
  return (
    `<g stroke="${INK}" stroke-width="4" fill="#ffffff"><ellipse cx="${x}" cy="${y}" rx="${across}" ry="${high}"/><path d="M${x - 14} ${y + high - 6}q8 40 34 56q-2-30 12-58"/></g>` +
    `<path d="M${x - 12} ${y + high - 8}h38v-8h-38z" fill="#ffffff"/>` +
    drawBlock(block, x, y - block.height / 2, { face: 'sans', fill: INK, align: 'center' })
  );
}

/** Draws a caption at the top, or at the bottom of a low picture without space above its people. */
function drawCaption(text: string, { width, height }: Canvas) {
  const block = setBlock(text, 'serif', { width: width - 150, height: 220, largest: 36 }, 0, 1.5);
  const y = height < 600 ? height - block.height - 84 : 56;
  return (
    rect(44, y, width - 88, block.height + 56, '#fffdf8', `rx="4" stroke="${INK}" stroke-width="3"`) +
    drawBlock(block, width / 2, y + 28, { face: 'serif', fill: INK, align: 'center' })
  );
}

/** Draws one scene of the story: a speaker close up, or narrated events from further away. */
function drawScene(subject: Subject, canvas: Canvas, { text }: Scene, place: number) {
  const { width, height, random } = canvas;
  const [hero, other] = castOf(subject);
  const ground = drawBackdrop(subject.tone, canvas);
  if (isSpoken(text)) {
    const speaker = place % 2 ? { ...other, turn: 0.5 } : { ...hero, turn: -0.5 };
    const x = width * (place % 2 ? 0.4 : 0.6);
    return (
      ground +
      drawPerson(speaker, { x, y: height * 0.62, scale: 2.1, lean: random.int(-5, 5) }) +
      drawBalloon(text.replace(/[“”]/g, ''), width * (place % 2 ? 0.56 : 0.44), 170, 380)
    );
  }
  const shown = [
    () => drawActors(subject, canvas, width / 2, height * (height < 600 ? 0.32 : 0.55), 190, 1),
    () => drawThing(subject, canvas, width / 2, height * 0.6, 300),
    () => drawActors(subject, canvas, width / 2, height * 0.58, 230, 2),
  ][place % 3]!;
  return ground + shown() + (text && drawCaption(text, canvas));
}

function drawStrip(subject: Subject, work: Work, place: number) {
  const scene = scenesOf(work)[place];
  if (!scene) return null;
  const gap = 70;
  const canvas = { width: WIDTH, height: scene.height - gap, palette: subject.palette, random: createRandom(work.code * 90 + place) };
  return svg(
    WIDTH,
    scene.height,
    rect(0, 0, WIDTH, scene.height, '#ffffff') + framed(drawScene(subject, canvas, scene, place), 0, 0, WIDTH, canvas.height, `s${place}`),
  );
}

/** Clips a drawing to its frame and keeps its gradients and clip paths separate. */
const framed = (drawing: string, x: number, y: number, width: number, height: number, mark: string) =>
  `<clipPath id="frame${mark}"><rect width="${width}" height="${height}"/></clipPath><g transform="translate(${x} ${y})"><g clip-path="url(#frame${mark})">${apart(drawing, mark)}</g><rect width="${width}" height="${height}" fill="none" stroke="${INK}" stroke-width="5"/></g>`;

const MARGIN = 36;
const GREY = '<filter id="grey"><feColorMatrix type="saturate" values="0"/></filter>';

/** Comics are printed in black and white, three pictures a page. */
function drawComicPage(subject: Subject, work: Work, sheet: number) {
  const lines = storyLinesOf(work);
  const wide = WIDTH - MARGIN * 2;
  const half = (wide - 16) / 2;
  const frames = [
    [MARGIN, MARGIN, wide, 420],
    [MARGIN, 472, half, 512],
    [MARGIN + half + 16, 472, half, 512],
  ] as const;
  const drawn = frames.map(([x, y, width, height], index) => {
    const place = sheet * FRAMES + index;
    // Each scene is drawn at full width and then scaled, so that people and lettering keep their proportions.
    const scale = width / WIDTH;
    const canvas = { width: WIDTH, height: height / scale, palette: subject.palette, random: createRandom(work.code * 90 + place) };
    const scene = drawScene(subject, canvas, { text: lines[place] ?? '', height: canvas.height }, place);
    return framed(`<g transform="scale(${scale})">${scene}</g>`, x, y, width, height, `c${index}`);
  });
  return svg(WIDTH, SHEET.height, rect(0, 0, WIDTH, SHEET.height, '#ffffff') + GREY + `<g filter="url(#grey)">${drawn.join('')}</g>`);
}

const TYPE = 29;
const LEAD = 50;
const HEAD = 200;

function wrap(text: string) {
  const lines = [''];
  for (const word of text.split(' ')) {
    const longer = `${lines.at(-1)} ${word}`.trim();
    if (widthOf(longer, 'serif') * TYPE <= WIDTH - 120) lines[lines.length - 1] = longer;
    else lines.push(word);
  }
  return lines;
}

const proseOf = (work: Work) => storyLinesOf(work).flatMap(line => [...wrap(line), '']);

function drawProse(work: Work) {
  const [{ height } = SHEET] = previewSizes(work);
  const text = proseOf(work).map((line, index) => drawLine(line, 60, HEAD + index * LEAD, { face: 'serif', size: TYPE, fill: '#2c2833' }));
  const title = drawLine('프롤로그', 60, 110, { face: 'serif', size: 40, fill: INK });
  return svg(WIDTH, height, rect(0, 0, WIDTH, height, '#fffefb') + title + text.join(''));
}

/** Draws one of a work's preview pictures. `place` starts at 0. */
export function drawPreview(work: Work, place: number) {
  if (!previewSizes(work)[place]) return null;
  const subject = subjectOf(work.code)!;
  if (work.genre === 'webtoon') return drawStrip(subject, work, place);
  return work.genre === 'comic' ? drawComicPage(subject, work, place) : drawProse(work);
}
