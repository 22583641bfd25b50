import { memo, useEffect, useRef } from 'react';
import { type ScrollView as ToolkitScrollView, StyleSheet, View } from 'react-native';
import type { SectionGroup } from '#/api/store-home-views';
import { useWindowInfo } from '#/context/WindowInfo';
import { useStableCallback } from '#/hooks/useStableCallback';
import { GroupSectionType } from '#/models/store-home/sections';
import { COMMON_SECTION_HORIZONTAL_SPACING, GENRE_HOME_GROUP_SECTION_TAB_HEIGHT } from '#/ui/layout/sizes';
import { ScrollView } from '#/ui/primitives/ScrollView';
import { NativeGestureWrapper } from '../kit/NativeGestureWrapper';
import { canSpread, getCentredOffset, getSpreadTabs } from './group-tabs';
import { GroupSectionItem } from './GroupSectionItem';

interface Props {
  activeGroup: SectionGroup;
  groups: readonly SectionGroup[];
  onChangeGroup(group: SectionGroup): void;
}

const isSame = (one: SectionGroup, other: SectionGroup) => one.groupUnit.id === other.groupUnit.id;

/** Weekday tabs, spread over the width of the window. */
function GroupSectionDailyWebtoonTab({ activeGroup, groups, onChangeGroup }: Props) {
  const { width } = useWindowInfo();
  const row = useRef<ToolkitScrollView>(null);
  const names = groups.map(({ groupUnit }) => groupUnit.name);
  const { gap, getOffset, isScrollable, widths } = getSpreadTabs(names, width);

  const press = (group: SectionGroup, index: number) => {
    onChangeGroup(group);
    if (isScrollable) row.current?.scrollTo({ x: getOffset(index), animated: true });
  };
  return (
    <ScrollView
      ref={row}
      horizontal
      bounces={isScrollable}
      contentContainerStyle={[styles.content, { gap }]}
      scrollEnabled={isScrollable}
      style={styles.row}
    >
      {groups.map((group, index) => (
        <GroupSectionItem
          key={group.groupUnit.id}
          group={group}
          index={index}
          isActive={isSame(group, activeGroup)}
          spacing={gap}
          tabWidth={widths[index]}
          onPressTab={press}
        />
      ))}
    </ScrollView>
  );
}

/** Keyword tabs in a row that keeps the selected one in the middle. */
function GroupSectionKeywordTab({ activeGroup, groups, onChangeGroup }: Props) {
  const { width } = useWindowInfo();
  const row = useRef<ToolkitScrollView>(null);
  const measured = useRef(new Map<number, number>());
  const activeIndex = groups.findIndex(group => isSame(group, activeGroup));

  const centre = useStableCallback(() => {
    const widths = groups.flatMap((_, index) => measured.current.get(index) ?? []);
    if (widths.length === groups.length) row.current?.scrollTo({ x: getCentredOffset(widths, activeIndex, width), animated: true });
  });
  useEffect(() => centre(), [activeIndex, centre, width]);

  // The selected tab is bolder, so tab widths change with the selection.
  const measure = (index: number, tabWidth: number) => {
    measured.current.set(index, tabWidth);
    centre();
  };
  return (
    <ScrollView ref={row} horizontal alwaysBounceHorizontal={false} contentContainerStyle={styles.content} style={styles.row}>
      {groups.map((group, index) => (
        <GroupSectionItem
          key={group.groupUnit.id}
          group={group}
          index={index}
          isActive={index === activeIndex}
          onLayoutTabItem={measure}
          onPressTab={onChangeGroup}
        />
      ))}
    </ScrollView>
  );
}

export const GroupSectionTab = memo(function GroupSectionTab({ groupSectionType, ...tabs }: Props & { groupSectionType: string }) {
  const { width } = useWindowInfo();
  const names = tabs.groups.map(({ groupUnit }) => groupUnit.name);
  const isSpread = groupSectionType === GroupSectionType.DailyWebtoon && canSpread(names, width);
  const Tabs = isSpread ? GroupSectionDailyWebtoonTab : GroupSectionKeywordTab;
  return (
    <View role="tablist">
      <NativeGestureWrapper>
        <Tabs {...tabs} />
      </NativeGestureWrapper>
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexGrow: 0, height: GENRE_HOME_GROUP_SECTION_TAB_HEIGHT },
  content: { paddingHorizontal: COMMON_SECTION_HORIZONTAL_SPACING },
});
