import { expect, test } from 'vitest';
import { getFileSizeMB } from '../downloads/file-size';
import { breakLines, readPiece, replaceEscapeTable, splitByBoldTag, splitByImgTag } from './html-text';

const pieces = (text: string) =>
  splitByBoldTag(replaceEscapeTable(text))
    .flatMap(splitByImgTag)
    .map(readPiece)
    .map(piece => (piece.kind === 'image' ? { image: piece.source } : piece.kind === 'bold' ? { bold: piece.text } : piece.text));

test.each<[string, unknown[]]>([
  [' A &amp; <b>B</b> C', ['A & ', { bold: 'B' }, ' C']],
  ['&lt;B&gt;x\ny&lt;/B&gt;<strong>z</strong>', [{ bold: 'x\ny' }, { bold: 'z' }]],
  ['  \n', []],
  ['<b>open <i>x</i><br>y <p>z</p>', ['open <i>x</i>y z']],
  ['<span style="a">x</span>', ['<span style="a">x']],
  ['up<img src="a.png" alt="b"/><IMG width="1"/>down', ['up', { image: 'a.png' }, { image: '' }, 'down']],
  ['<b>x<img src="a"/>y</b>', ['x', { image: 'a' }, 'y']],
])('%j is read as %j', (text, read) => {
  expect(pieces(text)).toEqual(read);
});

test('<br> tags become line breaks, with or without a slash, and other tags are removed', () => {
  expect(breakLines('<p>a<br>b<br/>c<BR />d</p>', '\n')).toBe('a\nb\nc\nd');
  expect(breakLines('a<br>b', '$&')).toBe('a$&b');
});

test('file sizes are converted to megabytes in steps of 1000', () => {
  expect(getFileSizeMB(1500, 'KB', 0)).toBe(2);
  expect(getFileSizeMB(1536, 'kb', 1)).toBe(1.5);
  expect(getFileSizeMB(0.5, 'GB', 0)).toBe(500);
  expect(() => getFileSizeMB(1, 'PB', 0)).toThrow('Invalid input unit');
});
