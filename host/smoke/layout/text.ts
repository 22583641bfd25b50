import type { Os } from '../../phone/device';
import { lineHeightOf, type TextStyle, widthOf } from './fonts';
import type { Size, View } from './view';

/** Breaks texts into lines as phones do. */

interface Piece {
  text: string;
  style: TextStyle;
  /** A view inside the text, which takes the place of a word. */
  view?: View;
}

export interface TextLine {
  pieces: (Piece & { width: number })[];
  width: number;
  height: number;
}

/** Returns the size of a view inside a text. */
type SizeOf = (view: View) => Size;

const TEXT_STYLES = ['fontSize', 'fontWeight', 'fontFamily', 'fontStyle', 'color', 'lineHeight', 'letterSpacing', 'textDecorationLine'];

/** Returns the pieces of a text, each with the styles that it inherits. */
function piecesOf(view: View, inherited: TextStyle): Piece[] {
  const own = TEXT_STYLES.flatMap(name => (view.props[name] == null ? [] : [[name, view.props[name]]]));
  const style = { ...inherited, ...Object.fromEntries(own) };
  if (view.name === 'RCTRawText') return [{ text: view.props.text ?? '', style }];
  return view.children.flatMap(child =>
    child.name === 'RCTRawText' || child.name === 'RCTVirtualText' ? piecesOf(child, style) : [{ text: '', style, view: child }],
  );
}

/** Views inside a text, but not inside its other views. */
export const viewsInText = (text: View): View[] => piecesOf(text, {}).flatMap(({ view }) => view ?? []);

const SYLLABLES = /\n|[가-힣぀-鿿][.,!?)\]…%’”]*|[^\s가-힣぀-鿿]+|[^\S\n]+/gu;
const WORDS = /\n|\S+|[^\S\n]+/gu;

export function breakLines(text: View, limit: number, os: Os, sizeOf: SizeOf): TextLine[] {
  // Only iOS keeps Korean words together, where the text asks for it.
  const units = os === 'ios' && text.props.lineBreakStrategyIOS === 'hangul-word' ? WORDS : SYLLABLES;
  const lines: TextLine[] = [];
  let line: TextLine = { pieces: [], width: 0, height: 0 };
  /** The width of the space at the end of the line, which is left out if the line breaks there. */
  let space = 0;
  const end = () => {
    lines.push({ ...line, width: line.width - space });
    line = { pieces: [], width: 0, height: 0 };
    space = 0;
  };
  const add = (text: string, width: number, { style, view }: Piece, height: number) => {
    const last = line.pieces.at(-1);
    if (last?.style === style && !view) {
      last.text += text;
      last.width += width;
    } else line.pieces.push({ text, style, view, width });
    line.width += width;
    line.height = Math.max(line.height, height);
    space = /^\s+$/.test(text) ? width : 0;
  };
  for (const piece of piecesOf(text, { fontSize: 14 })) {
    const { fontSize, letterSpacing = 0, lineHeight } = piece.style;
    if (piece.view) {
      const { width, height } = sizeOf(piece.view);
      if (line.width > 0 && line.width + width > limit) end();
      add('', width, piece, height);
      continue;
    }
    const height = lineHeight ?? lineHeightOf(piece.text, piece.style, os) * fontSize;
    const measure = (text: string) =>
      Array.from(text).reduce((sum, character) => sum + widthOf(character, piece.style, os) * fontSize + letterSpacing, 0);
    for (const unit of piece.text.match(units) ?? []) {
      if (unit === '\n') {
        line.height ||= height;
        end();
        continue;
      }
      const width = measure(unit);
      if (line.width + width <= limit + 0.01 || /^\s+$/.test(unit)) {
        add(unit, width, piece, height);
        continue;
      }
      if (line.width > 0) end();
      if (width <= limit) {
        add(unit, width, piece, height);
        continue;
      }
      // A word that is longer than the line is cut.
      for (const character of unit) {
        const size = measure(character);
        if (line.width > 0 && line.width + size > limit + 0.01) end();
        add(character, size, piece, height);
      }
    }
  }
  if (line.pieces.length > 0) end();
  return lines;
}
