/*
 * Shows the filter button at three counts and a tabbed book list in three forms. Shown fetches a
 * store page, takes its first section and draws it, with the latest logged parameters printed
 * underneath. Page varies the view, and for the last list replaces the tabs.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { View } from 'react-native';
import { getView } from '#/api/store-home-views';
import { buildSections, type OptionedTabSection } from '#/models/store-home/sections';
import { VerticalScrollWithOptionedTab } from '#/screens/store-home/sections/optioned-tab/VerticalScrollWithOptionedTab';
import { FilterButton } from '#/ui/lists/FilterButton';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { Group } from '../parts';

export const title = 'Lists under tabs, an order and filters';

const VIEWPORT = { height: 800, lowerThreshold: 800, upperThreshold: 0 };
const ignore = () => {};

/** The list of a store page, followed by its latest log entry. */
function Shown({ change, view }: { change?: Partial<OptionedTabSection>; view: string }) {
  const [report, setReport] = useState('');
  // The outer function is there because useState calls a function it is given and stores the
  // result. What is stored is one log function that stays the same between renders, although every
  // log entry causes a render. Pressing the book at index 3 prints {"index":3}.
  const [log] = useState(() => (params: object) => setReport(JSON.stringify(params)));
  // Two lists use webtoon-finished and so share one cached answer. The select step runs on top of
  // it, and changes are spread over the section at render, so removing the tabs in one list leaves
  // the other as it was.
  const { data } = useQuery({
    queryKey: ['gallery', view],
    queryFn: () => getView(`/v2/views/${view}?camel_case=true`),
    select: answer => answer && (buildSections(answer.data.view.resources)[0] as OptionedTabSection),
  });
  if (!data) return null;
  return (
    <View style={{ marginHorizontal: -16, width: 'auto', flexGrow: 1 }}>
      <VerticalScrollWithOptionedTab
        logDetailTab={log}
        logFilter={log}
        logOrder={log}
        section={{ ...data, ...change }}
        viewId={0}
        viewport={VIEWPORT}
        onLayout={ignore}
        onPressBook={(_, index) => log({ index })}
      />
      <ThemedText themeColor={VizeDezoz.fillSecondary} style={{ marginHorizontal: 16 }}>
        {report}
      </ThemedText>
    </View>
  );
}

/**
 * Kept outside Page so that the empty array is the same object on each render.
 */
const NO_TABS = { detailTabList: [] };

export function Page() {
  return (
    <>
      <Group title="Filter button: none, some, many">
        {[0, 2, 12].map(count => (
          <FilterButton key={count} count={count} onPress={ignore} />
        ))}
      </Group>
      <Group title="With ranks">
        <Shown view="webtoon-ranking" />
      </Group>
      <Group title="Without ranks">
        <Shown view="webtoon-finished" />
      </Group>
      <Group title="Without tabs">
        <Shown change={NO_TABS} view="webtoon-finished" />
      </Group>
    </>
  );
}
