import { cloneElement, type ReactElement } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { buildFontStyle, FontWeight } from '#/ui/primitives/font-style';
import { Image } from '#/ui/primitives/Image';
import { Text } from '#/ui/primitives/Text';
import { breakLines, readPiece, replaceEscapeTable, splitByBoldTag, splitByImgTag } from './html-text';

type Wrap = (element: ReactElement) => ReactElement;

const boldStyle = buildFontStyle({ fontWeight: FontWeight.Bold });

function parseTag(piece: string, isStyleOnly: boolean, position: number, style?: StyleProp<TextStyle>, wrap?: Wrap): ReactElement {
  const read = readPiece(piece);
  if (read.kind === 'image') return <Image key={position} src={read.source} style={{ width: '100%', height: 300 }} />;
  const textStyle = read.kind === 'plain' ? undefined : isStyleOnly ? style : [boldStyle, style];
  const element = (
    <Text key={position} style={textStyle}>
      {read.text}
    </Text>
  );
  return wrap ? cloneElement(wrap(element), { key: position }) : element;
}

/** Turns the simple HTML in the store's texts into elements for a text view, whose style they inherit. */
export const HTMLParser = {
  /** Keeps bold runs and pictures, and drops other tags. With `isStyleOnly`, bold runs get only `style`. */
  parseBoldTag: (text: string, isStyleOnly = false, style?: StyleProp<TextStyle>, wrap?: Wrap): ReactElement[] =>
    splitByBoldTag(replaceEscapeTable(text))
      .flatMap(splitByImgTag)
      .map((piece, position) => parseTag(piece, isStyleOnly, position, style, wrap)),

  /** Keeps line breaks and drops other tags. */
  parseLineBreakTag: (text: string, lineBreak = '\n'): ReactElement => <Text>{breakLines(text, lineBreak)}</Text>,

  parseTag,
  replaceEscapeTable,
  splitByBoldTag,
  splitByImgTag,
};
