/*
 * Shows store sections made of book groups, then single cards with each kind of mark. The sections
 * are loaded by Sections and multiplied by vary, which returns named copies with other groups or
 * other addresses. The cards come from one query for slots; Page cuts ranges out of its result or
 * filters it, and replaces the extras where a certain mark is wanted. Until that query answers,
 * the card groups are empty.
 */
import { useQuery } from '@tanstack/react-query';
import { getGroupSectionItems, type SlotItem } from '#/api/store-home-views';
import type { GroupSection } from '#/models/store-home/sections';
import { ThumbnailTypeSize } from '#/ui/book/cover-sizes';
import { Slot } from '#/ui/book/slot/Slot';
import { VerifiedAdult } from '../books';
import { Group } from '../parts';
import { Sections } from '../sections';

export const title = 'Groups of books, and their cards';

const ignore = () => {};

type Groups = GroupSection['groups'];

/** Changes the addresses from which the groups load. */
const answering = (groups: Groups, change: (url: string) => string): Groups =>
  groups.map(group => ({
    ...group,
    fetchUrl: { adultExclude: change(group.fetchUrl.adultExclude), adultInclude: change(group.fetchUrl.adultInclude) },
  }));

/**
 * Needs a section with two groups or more, since first and second are used without a check. The
 * copies leave the given section untouched, and its own case is named after its size, such as "4
 * groups".
 */
function vary(section: GroupSection): Record<string, GroupSection> {
  const { groups } = section;
  const [first, second, ...others] = groups;
  // Sets the active group together with the list, so it is one of the groups shown. For an empty
  // list it becomes undefined.
  const withGroups = (own: Groups) => ({ ...section, currentActiveGroup: own[0], groups: own });
  const named = groups.map(group => ({ ...group, groupUnit: { ...group.groupUnit, name: `${group.groupUnit.name} 밤에 보는 이야기` } }));
  // The limit is appended with &, so the addresses must already carry a query. In the case with
  // missing answers only the second group keeps its address, which shows the switch from a failing
  // group to a working one and back.
  return {
    [`${groups.length} groups`]: section,
    'One group, two books': withGroups(answering([first!], url => `${url}&limit=2`)),
    'Long names': withGroups(named),
    'No answer but for the second group': withGroups([
      ...answering([first!], url => url.replace('/slots', '/missing')),
      second!,
      ...answering(others, url => url.replace('/slots', '/missing')),
    ]),
    'No group': withGroups([]),
  };
}

const picture = (mark: string) => `https://img.quvo.com.localhost/mark/${mark}`;
/**
 * Uses one colour for both themes. The marks become picture addresses in the order given, so a
 * number is spelled digit by digit: '1', '2', 'volumes' makes three pictures side by side, with
 * 'space' at either end.
 */
const badge = (badgeType: string, light: string, ...marks: string[]) => ({
  badgeBackground: { dark: light, light },
  badgeType,
  badgeUrls: marks.map(picture),
});

/**
 * Each function returns the full extras for a card, and Page puts them in place of the loaded
 * ones, so no badge of the real book mixes with the case shown.
 */
const MARKS: Record<string, (item: SlotItem) => SlotItem['extras']> = {
  'No marks': () => ({ badges: null }),
  Schedule: () => ({ badges: [], schedule: { text: '밤 10시 공개' } }),
  'One digit free': () => ({ badges: [badge('PartialFree', '#324155', 'space', '3', 'episodes', 'space')] }),
  'Two digits free, discount': () => ({
    badges: [
      badge('PartialFree', '#324155', 'space', '1', '2', 'volumes', 'space'),
      badge('Discount', '#dc3232', 'space', '5', '0', 'percent', 'space'),
    ],
  }),
  'Free series, then an unknown kind': () => ({
    badges: [badge('FreeSeries', '#324155', 'free'), badge('Unheard', '#dc3232', 'up')],
  }),
  'Up, only, wait, select, rent': () => ({
    badges: [
      badge('Up', '#735ae1', 'up'),
      badge('Only', '#000000', 'only'),
      badge('WaitFree', '#1e9eff', 'wait'),
      badge('Select', '#c4b676', 'select'),
      badge('Rent', '#0050dc', 'rent'),
    ],
  }),
};

/**
 * The book id is the key, so the items of one group must be different books.
 */
function Cards({ items, isFlexible }: { items: readonly SlotItem[]; isFlexible?: boolean }) {
  return items.map((item, index) => (
    <Slot
      key={item.slot.bookId}
      coverSize={ThumbnailTypeSize.Vertical}
      index={index}
      isFlexible={isFlexible}
      item={item}
      onPress={ignore}
    />
  ));
}

export function Page() {
  const { data = [] } = useQuery({
    queryKey: ['gallery', 'slots'],
    queryFn: () => getGroupSectionItems('/v2/slots?camel_case=true&order=pick&limit=100'),
    // An answer without data or items becomes an empty list, so the slicing and filtering below
    // need no checks.
    select: answer => answer?.data?.items ?? [],
  });
  // Gives at most three matching slots, in the order of the answer, and fewer or none if the
  // loaded hundred hold no more.
  const some = (fits: (slot: SlotItem['slot']) => unknown) => data.filter(({ slot }) => fits(slot)).slice(0, 3);
  const adults = some(({ adultsOnly }) => adultsOnly);
  // A slot without a known cover size counts as 1.45, between the two limits used below, so it
  // lands in neither the low nor the narrow examples. A cover of 200 × 260 gives 1.3 and counts as
  // low; 200 × 310 gives 1.55 and counts as narrow. No slot can be both, so the joined list has no
  // repeated key.
  const ratio = ({ originalCoverSize }: SlotItem['slot']) =>
    originalCoverSize ? originalCoverSize.height / originalCoverSize.width : 1.45;
  // Each kind of mark takes three books of its own: the first gets items 0 to 2, the second 3 to
  // 5, and the sixth 15 to 17. The grid at the end uses 30 to 35, so it shares none with them. A
  // range past the end of the data simply shows fewer cards.
  return (
    <>
      <Sections<GroupSection> layout="Group" view="webtoon" vary={vary} />
      <Sections<GroupSection> layout="Group" view="books" vary={vary} />
      {Object.entries(MARKS).map(([name, extrasOf], index) => (
        <Group key={name} title={name} gap={8}>
          <Cards items={data.slice(index * 3, index * 3 + 3).map(item => ({ ...item, extras: extrasOf(item) }))} />
        </Group>
      ))}
      <Group title="Exclusive" gap={8}>
        <Cards items={some(({ preExclusive }) => preExclusive?.isPreExclusive)} />
      </Group>
      <Group title="Low and narrow covers" gap={8}>
        <Cards items={[...some(slot => ratio(slot) < 1.34).slice(0, 2), ...some(slot => ratio(slot) > 1.54).slice(0, 1)]} />
      </Group>
      <Group title="Adults only" gap={8}>
        <Cards items={adults} />
      </Group>
      <VerifiedAdult>
        <Group title="Adults only, for a verified adult" gap={8}>
          <Cards items={adults} />
        </Group>
      </VerifiedAdult>
      <Group title="In a grid: texts of one height" gap={8}>
        <Cards items={data.slice(30, 36)} isFlexible={false} />
      </Group>
    </>
  );
}
