/*
 * Shows the horizontally moving lists with numbered cards and with real books. Cards computes one
 * card width from the window and derives the scroll start and the snap points from it, so these
 * have to change together. Swipes and settled offsets are reported under the list, where they can
 * be compared with the expected positions.
 */
import { useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { useWindowInfo } from '#/context/WindowInfo';
import { ThumbnailTypeSize } from '#/ui/book/cover-sizes';
import { HorizontalBookList } from '#/ui/lists/HorizontalBookList';
import { SnapList } from '#/ui/lists/SnapList';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';
import { Books, someBooks } from '../books';
import { Group } from '../parts';

export const title = 'Lists that move sideways';

const GAP = 8;
/**
 * Counted from 1 because each number is both the label of a card and the factor for a snap point,
 * so the first snap point is the end of the first page and not zero.
 */
const cards = Array.from({ length: 12 }, (_, index) => index + 1);

const Wide = ({ children }: { children: ReactNode }) => <View style={{ width: '100%', overflow: 'hidden' }}>{children}</View>;

function Cards({ columns, offset = 0 }: { columns: number; offset?: number }) {
  const window = useWindowInfo();
  const [reports, setReports] = useState<string[]>([]);
  // Rounded down so that a page of cards never exceeds the room between the margins. In a window
  // 375 wide, three columns get floor(343 / 3) = 114 each and snap at 342, 684 and so on. With one
  // column and offset 2, the list starts at 2 × 343 = 686, the left edge of the third card. The
  // drawn card is GAP narrower than its slot, which leaves the space between cards without
  // altering these sums.
  const width = Math.floor((window.width - 32) / columns);
  const report = (text: string) => setReports(known => [...known, text].slice(-6));
  return (
    <Wide>
      <View style={{ height: 120 }}>
        <SnapList
          data={cards}
          containerWidth={width}
          viewableColumnCount={columns}
          initialNumToRender={columns + 1}
          initialScrollOffset={offset * width * columns}
          snapToOffsets={cards.map(card => card * width * columns)}
          logSwipeEvent={() => report('swipe')}
          onScroll={settled => report(String(Math.round(settled)))}
          renderItem={card => (
            <ThemedView themeColor={VizeDezoz.babyBlue} style={{ width: width - GAP, height: 120, padding: 12, borderRadius: 6 }}>
              <ThemedText themeColor={VizeDezoz.fillPrimary}>{String(card)}</ThemedText>
            </ThemedView>
          )}
        />
      </View>
      <ThemedText themeColor={VizeDezoz.fillSecondary}>{reports.join(' · ')}</ThemedText>
    </Wide>
  );
}

export function Page() {
  return (
    <>
      <Group title="SnapList, one card a page, from the third">
        <Cards columns={1} offset={2} />
      </Group>
      <Group title="SnapList, three cards a page">
        <Cards columns={3} />
      </Group>
      <Group title="HorizontalBookList">
        <Books ids={someBooks(40)}>
          {books => (
            <Wide>
              <HorizontalBookList
                data={books}
                type="Bestseller"
                coverSize={ThumbnailTypeSize.Horizontal}
                initialScrollOffset={300}
                handleClickBook={() => {}}
              />
            </Wide>
          )}
        </Books>
      </Group>
    </>
  );
}
