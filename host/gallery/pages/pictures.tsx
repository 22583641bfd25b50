/*
 * Draws the app's pictures in groups sorted by name, with the number of pictures in each heading.
 * The grouping is worked out once when the module loads; Page then just maps over the result.
 */
import { type ImageAsset, Images } from '#/ui/images';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';
import { Group, Sample } from '../parts';

export const title = 'Pictures';

type Name = keyof typeof Images;

/** White pictures, which the app shows on covers and coloured cells. */
const WHITE = /^icon(Digit|Play|PaginationSlash)/;

/**
 * Order matters, since the first matching pattern takes a name: one like iconNoticeBadge would
 * land in Notices, not Badges. The last pattern matches whatever is left, so it has to stay last.
 * Patterns must not get the g flag, because test would then remember its position between names.
 */
const GROUPS: [title: string, names: RegExp][] = [
  ['Buttons', /^button/],
  ['Tab bar', /^iconTabBar/],
  ['Arrows', /^iconArrow/],
  ['Adults only', /^iconAdultsOnly/],
  ['Notices', /^iconNotice/],
  ['Badges', /(Round|Square|Badge|Banner|New|Only|OnePick|Buyer|DoublePoint)$/],
  ['Numbers on covers', /^iconDigit/],
  ['Login providers', /^iconSocial/],
  ['Others', /./],
];

const groups = (() => {
  let left = Object.keys(Images) as Name[];
  return GROUPS.map(([heading, pattern]) => {
    const names = left.filter(name => pattern.test(name));
    left = left.filter(name => !pattern.test(name));
    return { heading, names };
  });
})();

function Picture({ name }: { name: Name }) {
  const asset: ImageAsset = Images[name];
  const picture = <ThemedImage asset={asset} />;
  return <Sample name={name}>{WHITE.test(name) ? <ThemedView themeColor={VizeDezoz.darkNavy}>{picture}</ThemedView> : picture}</Sample>;
}

export const Page = () =>
  groups.map(({ heading, names }) => (
    <Group key={heading} title={`${heading} (${names.length})`}>
      {names.map(name => (
        <Picture key={name} name={name} />
      ))}
    </Group>
  ));
