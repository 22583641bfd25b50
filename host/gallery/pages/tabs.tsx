/*
 * Shows swipeable tabs with equal, fixed and title-wide tabs. Sample supplies the size, prints the
 * latest tab changes below the view and passes its other props through to SwipeTabView. Page
 * differs between samples just in those props.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useWindowInfo } from '#/context/WindowInfo';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { SWIPE_TAB_MIN_WIDTH } from '#/ui/tabs/SwipeTab';
import { SwipeTabView } from '#/ui/tabs/SwipeTabView';
import { VizeDezoz } from '#/ui/theme/colours';
import { Group } from '../parts';

export const title = 'Swipe tabs';

function Lines({ tabTitle }: { tabTitle: string }) {
  return (
    <ScrollView>
      {Array.from({ length: 40 }, (_, line) => (
        <ThemedView key={line} themeColor={line % 2 ? VizeDezoz.grey100 : VizeDezoz.grey200} style={{ padding: 12 }}>
          <ThemedText themeColor={VizeDezoz.fillPrimary}>{`${tabTitle} ${line + 1}`}</ThemedText>
        </ThemedView>
      ))}
    </ScrollView>
  );
}

/**
 * The pages share one component and differ by title, which Lines prints in its forty rows to show
 * which tab is open.
 */
const pages = (...titles: string[]) => titles.map(tabTitle => ({ component: Lines, tabTitle }));
const authors = pages('글', '그림', '원작', '번역', '편집 및 감수');

function Sample({ name, ...props }: { name: string } & Omit<Parameters<typeof SwipeTabView>[0], 'ref'>) {
  // Takes the smaller of the two widths and leaves 32 for margins, so 390 gives 358. The view and
  // its container must agree on this number.
  const width = Math.min(useWindowInfo().width, window.innerWidth) - 32;
  // Holds up to six reports, dropping the oldest. A change without a source is shown with a dash.
  const [reports, setReports] = useState<string[]>([]);
  return (
    <Group title={name}>
      <View style={{ width }}>
        <SwipeTabView
          tabViewHeight={260}
          tabViewWidth={width}
          onTabViewChanged={(index, source) => setReports(known => [...known, `${index} ${source ?? '–'}`].slice(-6))}
          {...props}
        />
        <ThemedText themeColor={VizeDezoz.fillSecondary}>{reports.join(' · ')}</ThemedText>
      </View>
    </Group>
  );
}

/**
 * The first sample starts at index 1, its second tab, 구매.
 */
export function Page() {
  return (
    <>
      <Sample name="Equal tabs" contentsViewPropsList={pages('전체', '구매', '대여')} initialTabIndex={1} />
      <Sample name="Fixed width" contentsViewPropsList={authors} tabWidth={SWIPE_TAB_MIN_WIDTH} />
      <Sample
        name="As wide as the titles"
        contentsViewPropsList={pages('웹툰', '웹소설 e북', '만화', '일반 단행본', '라이트노벨', 'BL')}
        isAnimatedIndicatorStyle
        tabComponentProps={{ indicatorSpacing: 8, tabStyle: { paddingHorizontal: 0, marginHorizontal: 4 } }}
      />
    </>
  );
}
