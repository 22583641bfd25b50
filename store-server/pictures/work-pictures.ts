import type { Book } from '../catalogue/books.ts';
import { createRandom } from '../catalogue/random.ts';
import type { Work } from '../catalogue/works.ts';
import { drawActors, drawThing } from './actors.ts';
import { drawBackdrop } from './backdrops.ts';
import { storyOf } from './cover.ts';
import { coverHeight, designOf, drawCover, svg } from './covers.ts';
import { drawBlock, drawLine, setBlock, widthOf } from './lettering.ts';
import { gradient, rect } from './shapes.ts';
import { drift, FLAKES } from './silhouettes.ts';
import { subjectOf } from './stories.ts';

const WIDTH = 600;

/** Draws a scene for a webtoon's episode. Other parts get the cover of their series with their number. */
export function drawPart({ work, number }: Book) {
  if (work.genre !== 'webtoon') return drawCover(work, { mark: ` ${number}` });
  const subject = subjectOf(work.code)!;
  const height = coverHeight(work);
  const canvas = { width: WIDTH, height, palette: subject.palette, random: createRandom(work.code * 1000 + number) };
  const { random, palette } = canvas;
  const actors = random.pick([
    () => drawActors(subject, canvas, WIDTH / 2, height * 0.46, 360, 1),
    () => drawActors(subject, canvas, WIDTH / 2, height * 0.48, 250, 2),
    () => drawActors(subject, canvas, WIDTH * 0.45, height * 0.46, 820, 1),
    () => drawThing(subject, canvas, WIDTH / 2, height * 0.5, 330),
    () => drift(random, random.pick(FLAKES), palette.accent, WIDTH, height, 24),
  ]);
  const text = `${number}${work.unit ?? ''}`;
  const wide = widthOf(text, 'sans') * 54 + 56;
  return svg(
    WIDTH,
    height,
    drawBackdrop(subject.tone, canvas) +
      actors() +
      rect(24, 24, wide, 92, '#16131c', 'rx="46" opacity=".82"') +
      drawLine(text, 24 + wide / 2, 89, { face: 'sans', size: 54, fill: '#ffffff', align: 'center' }),
  );
}

const [HEADER_WIDTH, HEADER_HEIGHT] = [1000, 800];

/**
 * Draws one layer of the artwork above a serial's page: a wide view, the people of the cover, or the title. The app
 * moves the layers separately.
 */
export function drawHeader(work: Work, layer: string) {
  const subject = subjectOf(work.code)!;
  const canvas = { width: HEADER_WIDTH, height: HEADER_HEIGHT, palette: subject.palette, random: createRandom(work.code * 17) };
  const title = setBlock(storyOf(work).title.split(': ')[0]!, 'heavy', { width: 520, height: 190, largest: 92 });
  const layers: Record<string, () => string> = {
    background: () => drawBackdrop(subject.tone, canvas),
    // The shade is part of this layer, since the overlay also covers the top of the page's body.
    object: () =>
      drawActors(subject, canvas, 500, 350, designOf(work).people === 2 ? 300 : 350, designOf(work).people === 2 ? 2 : 1) +
      gradient('foot', [
        [0, '#000000', 0],
        [1, '#000000', 0.65],
      ]) +
      rect(0, 400, HEADER_WIDTH, 400, 'url(#foot)'),
    overlay: () => drawBlock(title, 500, 716 - title.height, { face: 'heavy', fill: '#ffffff', align: 'center' }),
  };
  layers.merged = () => ['background', 'object', 'overlay'].map(name => layers[name]!()).join('');
  return Object.hasOwn(layers, layer) ? svg(HEADER_WIDTH, HEADER_HEIGHT, layers[layer]!()) : null;
}
