import { expect, test } from 'vitest';
import type { Os } from '../../phone/device';
import { findFaults } from './faults';
import { createLayout } from './layout';
import { look } from './look';
import type { View } from './view';

const WHITE = 0xffffffff;
const SIZE = { width: 390, height: 844 };

let tags = 0;
const view = (props: object, ...children: View[]): View => ({ tag: (tags += 1), name: 'RCTView', props, owner: null, children });
const named = (name: string, ...given: Parameters<typeof view>): View => ({ ...view(...given), name });
const text = (content: string, props = {}) => named('RCTText', props, named('RCTRawText', { text: content }));

function lookAt(root: View, os: Os = 'android') {
  const layout = createLayout(SIZE, os);
  layout.update([root]);
  return look({ os, window: SIZE, buttons: os === 'android' ? 48 : 0, layout, offsets: new Map(), views: [root] });
}

const screen = (...children: View[]) => named('RNSScreen', { flex: 1 }, view({ flex: 1, backgroundColor: WHITE }, ...children));

/** As the toolkit renders it on iOS, with a control for pull-to-refresh. */
const list = (...rows: View[]) =>
  named('RCTScrollView', { flexGrow: 1, flexShrink: 1 }, named('PullToRefreshView', {}), view({ collapsable: false }, ...rows));

test.each<[string, View, RegExp]>([
  [
    'a title behind the background of its screen, as its bar has no native view',
    screen(view({ height: 48 }, view({ position: 'absolute', zIndex: -1 }, text('Title')))),
    /^"Title" .* is covered by/,
  ],
  [
    'a text behind a later view',
    screen(text('Below'), view({ position: 'absolute', width: 390, height: 50, backgroundColor: WHITE })),
    /^"Below" .* is covered by/,
  ],
  ['a text without width', screen(text('Empty', { width: 0 })), /^"Empty" .* has no size/],
  ['a text in a row that is too low', screen(text('Two\nlines', { height: 18 })), /^"Two lines" .* is higher than its frame/],
  [
    'a text outside of the box that clips it',
    screen(view({ height: 50, overflow: 'hidden' }, text('Outside', { marginTop: 60 }))),
    /^"Outside" .* is cut off by a box at 0,0 390x50/,
  ],
  [
    'a text that the one before it pushes out of the window',
    screen(view({ flexDirection: 'row' }, text('Title', { width: 380 }), text('Value'))),
    /^"Value" .* is cut off by a box at 0,0 390x796/,
  ],
  [
    'letters that are larger than their line',
    screen(text('Large', { fontSize: 24, lineHeight: 18 })),
    /^"Large" .* is higher than its frame/,
  ],
  [
    'a text over another',
    screen(view({ height: 20 }, text('Title')), text('Author', { marginTop: -10 })),
    /^"Author" .* lies over "Title"/,
  ],
  [
    'a list that is as high as its rows, in a box without `flex`',
    screen(view({}, list(text('First row'), view({ height: 900 })))),
    /^The list "First row" .* is cut off by a box at 0,0 390x844/,
  ],
  [
    "a web page behind Android's system buttons",
    screen(named('RNCWebView', { flex: 1, newSource: { uri: 'https://store' } })),
    /^The web page https:\/\/store .* is cut off by a box at 0,0 390x796/,
  ],
  [
    'a button behind another',
    screen(
      view({ onClick: true, accessibilityLabel: 'Buy', height: 40 }),
      view({ position: 'absolute', width: 390, height: 50, onClick: true }),
    ),
    /^"Buy" .* is out of reach/,
  ],
])('finds %s', (_, root, fault) => {
  expect(findFaults(lookAt(root))).toEqual([expect.stringMatching(fault)]);
});

test('a title behind the other contents of its bar is in order if the bar keeps its children', () => {
  const bar = view({ height: 48, zIndex: 0 }, view({ position: 'absolute', zIndex: -1 }, text('Title')));
  expect(findFaults(lookAt(screen(bar)))).toEqual([]);
});

test('contents that users can scroll or swipe into view are in order, as are lines beyond those that a box shows', () => {
  const row = view({ flexDirection: 'row', width: 780 }, text('Here', { width: 390 }), text('There', { width: 390 }));
  const sideways = named('RCTScrollView', { flexDirection: 'row', overflow: 'scroll' }, row);
  const pages = view({ overflow: 'hidden' }, { ...row, props: { ...row.props, transform: [{ translateX: -390 }] } });
  const tags = view({ flexDirection: 'row', flexWrap: 'wrap', height: 16, overflow: 'hidden' }, ...row.children);
  const long = view({ flex: 1 }, list(view({ height: 800 }), text('Under the bar'), view({ height: 800 })));
  const bar = view({ position: 'absolute', bottom: 0, width: 390, height: 60, backgroundColor: WHITE });
  for (const content of [[sideways], [pages], [tags], [long, bar]]) expect(findFaults(lookAt(screen(...content)))).toEqual([]);
});

test('texts break between syllables on Android and between words on iOS, and make room for the views inside them', () => {
  const title = () => text('겨울 대공의 등대지기', { fontSize: 16, width: 76, lineBreakStrategyIOS: 'hangul-word' });
  const linesOn = (os: Os) => {
    const root = title();
    return lookAt(screen(root), os)
      .layout.linesOf(root, 76)
      .map(line =>
        line.pieces
          .map(piece => piece.text)
          .join('')
          .trim(),
      );
  };
  expect(linesOn('android')).toEqual(['겨울 대공', '의 등대지', '기']);
  expect(linesOn('ios')).toEqual(['겨울 대공의', '등대지기']);

  const badge = view({ width: 30, height: 12 });
  const titled = named('RCTText', { fontSize: 16, alignSelf: 'flex-start' }, badge, named('RCTRawText', { text: '겨울' }));
  const { layout } = lookAt(screen(titled));
  expect(layout.frames.get(badge.tag)).toMatchObject({ x: 0, width: 30 });
  expect(layout.frames.get(titled.tag)!.width).toBeCloseTo(30 + 2 * 0.92 * 16, 0);
});
