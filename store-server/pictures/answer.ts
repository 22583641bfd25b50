/*
 * Answers requests for pictures and fonts by address. `picture` turns a drawing function into a
 * handler: it looks for the finished SVG in the shared `drawn` map, calls the function if there is
 * none, and sends the result or a 404. The drawing functions find the book, work or subject and
 * return null when there is none. Fonts come from an installed package and bypass the map.
 */
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { findBook } from '../catalogue/books.ts';
import { workByCode } from '../catalogue/works.ts';
import { createRouter, type Handler } from '../routes.ts';
import { drawArt } from './art-drawings.ts';
import { SHAPES, type Shape } from './art.ts';
import { drawCover } from './covers.ts';
import { drawMark } from './marks.ts';
import { drawPreview } from './preview-pages.ts';
import { drawBadge, drawBanner, drawGoods } from './store-pictures.ts';
import { subjectOf } from './stories.ts';
import { drawTrailer } from './trailers.ts';
import { drawHeader, drawPart } from './work-pictures.ts';

const MOST_KEPT = 1500;
const drawn = new Map<string, string | null>();

/** Sends cached SVG pictures, whatever format the address asks for. */
const picture =
  (draw: (params: Record<string, string>, query: Record<string, string>) => string | null): Handler =>
  ({ params, query, path }) => {
    // The size at the end of the path is dropped, so `/cover/5/small` and `/cover/5/large` share
    // one drawing. A drawing function that reads another query value needs it added here, or it
    // would get pictures made for a different value.
    const key = `${path.replace(/\/(small|large|xxlarge)$/, '')}?${query.part ?? ''}&${query.theme ?? ''}&${query.work ?? ''}`;
    // Asks `has` and not `get`, since null is a stored result too: an unknown subject is looked up
    // once and then answered from the map.
    if (!drawn.has(key)) {
      // The whole map is emptied at the limit, which bounds memory without tracking use. Pictures
      // are then drawn again on demand.
      if (drawn.size >= MOST_KEPT) drawn.clear();
      drawn.set(key, draw(params, query));
    }
    const body = drawn.get(key);
    if (!body) return { status: 404, body: '' };
    return { body, headers: { 'Content-Type': 'image/svg+xml', 'Cache-Control': 'max-age=86400' } };
  };

const nameFrom = (text: string) => {
  try {
    return decodeURIComponent(text);
  } catch {
    // A broken escape such as `%E0%A4%A` makes decoding throw. The raw text then serves as the
    // name.
    return text;
  }
};

const art = picture(({ shape, subject: text }, { theme }) => {
  const name = nameFrom(text!);
  // A name made up of digits becomes a number and is looked up as a work's code, while
  // `first-snow` stays text. An unknown shape gives null and so a 404, which is what permits the
  // casts to `Shape`.
  const subject = SHAPES.includes(shape as Shape) ? subjectOf(/^\d+$/.test(name) ? Number(name) : name) : null;
  return subject && drawArt(shape as Shape, subject, theme);
});

const FONTS = ['Regular', 'Bold'];
const resolve = createRequire(import.meta.url).resolve;

/**
 * The weight becomes part of a file name, so it has to match the list before the path is built.
 */
const font: Handler = ({ params }) =>
  FONTS.includes(params.weight!)
    ? {
        body: readFileSync(resolve(`pretendard/dist/web/static/woff2-subset/Pretendard-${params.weight}.subset.woff2`)),
        headers: { 'Content-Type': 'font/woff2', 'Cache-Control': 'max-age=86400' },
      }
    : { status: 404 };

export const answerPicture = createRouter({
  'GET /cover/:id/:size': picture(({ id }, { part }) => {
    // With `part` in the query the same address gives a part of the book, otherwise the cover of
    // the whole work.
    const book = findBook(id!);
    return book && (part ? drawPart(book) : drawCover(book.work));
  }),
  'GET /header/:code/:layer': picture(({ code, layer }) => {
    const work = workByCode(Number(code));
    return work ? drawHeader(work, layer!) : null;
  }),
  'GET /preview/:code/:place': picture(({ code, place }) => {
    const work = workByCode(Number(code));
    return work ? drawPreview(work, Number(place)) : null;
  }),
  'GET /trailer/:code': picture(({ code }) => {
    const work = workByCode(Number(code));
    return work?.trailer === 'long' ? drawTrailer(work) : null;
  }),
  'GET /banner/:name': picture(({ name }, { theme }) => drawBanner(name!, theme)),
  'GET /badge/:name': picture(({ name }) => drawBadge(name!)),
  'GET /mark/:name': picture(({ name }) => drawMark(name!)),
  'GET /font/:weight': font,
  'GET /art/:shape/:subject': art,
  'GET /goods/:name': picture(({ name }, { work }) => drawGoods(name!, workByCode(Number(work)))),
});
