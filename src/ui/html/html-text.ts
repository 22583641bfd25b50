import { decodeHTML } from 'entities/lib/decode.js';

const NAMES = 'b|br|em|h[1-6]|ul|li|ol|p|span|section|strong|img';

/** Matches tags without attributes. Some texts of the store have tags with several names written together. */
const tagReg = new RegExp(`</?(?:${NAMES})+>`, 'gi');
const boldTagReg = /<b>[\s\S]*?<\/b>|<strong>[\s\S]*?<\/strong>/gi;
const lineBreakTagReg = /<br\s*\/?>/gi;
const imgTagReg = /<img[\s\S]*?\/>/gi;
const imgSrcReg = /src="([^"]*)"/gi;

/** Decodes escaped characters. This comes first, so that escaped tags count as tags. */
export const replaceEscapeTable = (text: string): string => decodeHTML(text).trim();

/** Splits a text at each match, and keeps the matches as pieces. */
function splitAt(text: string, pattern: RegExp): string[] {
  const pieces: string[] = [];
  let end = 0;
  for (const match of text.matchAll(pattern)) {
    pieces.push(text.slice(end, match.index), match[0]);
    end = match.index + match[0].length;
  }
  return [...pieces, text.slice(end)].filter(Boolean);
}

export const splitByBoldTag = (text: string) => splitAt(text, boldTagReg);
export const splitByImgTag = (text: string) => splitAt(text, imgTagReg);

type HtmlPiece = { kind: 'image'; source: string } | { kind: 'bold' | 'plain'; text: string };

export function readPiece(piece: string): HtmlPiece {
  const [image] = piece.match(imgTagReg) ?? [];
  if (image) return { kind: 'image', source: [...image.matchAll(imgSrcReg)][0]?.[1] ?? '' };
  return { kind: piece.search(boldTagReg) < 0 ? 'plain' : 'bold', text: piece.replace(tagReg, '') };
}

export const breakLines = (text: string, lineBreak: string): string =>
  replaceEscapeTable(text)
    .replace(lineBreakTagReg, () => lineBreak)
    .replace(tagReg, '');
