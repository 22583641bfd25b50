/*
 * Shows the badges on covers, one sample for each combination of traits, and then the number
 * badges on their own. A single loaded book lends its cover and remaining fields to all samples.
 * Over it go first the neutral traits and then those of the case, so a sample shows what its name
 * says, whichever book was loaded.
 */
import { View } from 'react-native';
import type { MagicBook } from '#/models/book/magic-book';
import { BadgeList } from '#/ui/book/BadgeList';
import { BookCover } from '#/ui/book/BookCover';
import { ThumbnailTypeSize } from '#/ui/book/cover-sizes';
import { DiscountBadge, FreeCountBadge } from '#/ui/book/NumberBadges';
import { QuvoOnlyBadge } from '#/ui/book/QuvoOnlyBadge';
import { Books, KNOWN } from '../books';
import { Group, Sample } from '../parts';

export const title = 'Badges';

/**
 * Must be spread after the book and before a case. Without it the book's own discount or free
 * volumes would appear among the badges of every sample.
 */
const none = {
  freeBookCount: 0,
  isDavavezizi: false,
  isOnly: false,
  isWaitFree: false,
  layout: 'genre-ebook',
  purchase: undefined,
  rental: undefined,
  serial: undefined,
} satisfies Partial<MagicBook>;

/**
 * The full price is fixed at 10,000, so the sale price sets the discount: 9500 is 5 % off, 7000 is
 * 30 % off and 10,000 is none.
 */
const price = (salePrice: number) => ({ fullPrice: 10_000, salePrice });
/**
 * Taken when the module loads, so the latest episode is as recent as the page itself. The cast is
 * needed because the other serial fields are left out.
 */
const now = { lastOpenedEpisodeDate: new Date().toISOString() } as MagicBook['serial'];

/**
 * Each key is both the label and the React key of its sample. A case lists just the traits that
 * differ from the neutral ones.
 */
const cases: Record<string, Partial<MagicBook>> = {
  latest: { serial: now },
  only: { isOnly: true },
  'wait free': { isWaitFree: true },
  '3 free volumes': { freeBookCount: 3 },
  '25 free episodes': { freeBookCount: 25, layout: 'webtoon-webnovel' },
  'discount 5 %': { purchase: price(9500) },
  'discount 30 %': { purchase: price(7000) },
  subscription: { isDavavezizi: true },
  rent: { rental: price(10_000) },
  'the first three of all': { serial: now, isOnly: true, isWaitFree: true, freeBookCount: 3 },
  'free, discount, rent': { freeBookCount: 12, purchase: price(5000), rental: price(10_000) },
  'wait free, free': { isWaitFree: true, freeBookCount: 5, layout: 'webtoon-webnovel' },
};

/**
 * The book is the first one that could be loaded, as failed ids are dropped before. Among the
 * numbers, 360 gets no discount badge, because a percentage has at most two digits here.
 */
export function Page() {
  return (
    <Books ids={KNOWN}>
      {([book]) => {
        // Cover and badge list must be given the same size, so that the badges suit the cover
        // beneath them.
        const { Vertical, List } = ThumbnailTypeSize;
        return (
          <>
            <Group title="On covers">
              {Object.entries(cases).map(([name, traits]) => (
                <Sample key={name} name={name}>
                  <BookCover size={Vertical} borderRadius={4} coverUrl={book!.coverUrls.xxlarge} />
                  <BadgeList coverSize={Vertical} book={{ ...book!, ...none, ...traits }} />
                </Sample>
              ))}
              <Sample name="two on small covers" width={70}>
                <BookCover size={List} borderRadius={4} coverUrl={book!.coverUrls.xxlarge} />
                <BadgeList coverSize={List} book={{ ...book!, ...none, serial: now, isOnly: true, isWaitFree: true }} />
              </Sample>
              <Sample name="exclusive">
                <BookCover size={Vertical} borderRadius={4} coverUrl={book!.coverUrls.xxlarge} />
                <QuvoOnlyBadge />
              </Sample>
            </Group>
            <Group title="Numbers">
              {[1, 25, 360].map(count => (
                <View key={count} style={{ flexDirection: 'row', gap: 8 }}>
                  <FreeCountBadge num={count} style={{ paddingHorizontal: 5 }} />
                  <FreeCountBadge num={count} isWebtoonOrWebnovel style={{ paddingHorizontal: 5 }} />
                  {count < 100 && <DiscountBadge num={count} style={{ paddingHorizontal: 2 }} />}
                </View>
              ))}
            </Group>
          </>
        );
      }}
    </Books>
  );
}
