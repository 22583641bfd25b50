import { memo, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SectionGroup, SlotItem } from '#/api/store-home-views';
import { useApp } from '#/context/AppContext';
import { useLoadGroupSectionItems } from '#/context/store-home/useLoadGroupSectionItems';
import { useSafeIsFocused } from '#/hooks/useSafeIsFocused';
import { useStableCallback } from '#/hooks/useStableCallback';
import { GroupSectionType, type GroupSection as GroupSectionRecord } from '#/models/store-home/sections';
import { COMMON_SECTION_HORIZONTAL_LIST_HEIGHT } from '#/ui/layout/sizes';
import { NoBooks } from '#/ui/lists/NoBooks';
import type { PlatListHandle } from '#/ui/lists/PlatList';
import { SectionNavigationBar } from '#/ui/screen/SectionNavigationBar';
import { useSectionWrapper } from '../kit/useSectionWrapper';
import { ViewableWrapper } from '../kit/ViewableWrapper';
import type { ReportSectionHeight, ScrollEventContext, SectionProps } from '../section-props';
import { GroupSectionTab } from './GroupSectionTab';
import { HorizontalSlotList } from './HorizontalSlotList';
import { useChosenGroup } from './useChosenGroup';

interface ContentProps {
  section: GroupSectionRecord;
  scrollEventContext: ScrollEventContext;
  logGroupSectionTabEvent: SectionProps['logGroupSectionTabEvent'];
  logSwipeEvent(): void;
  onPressMoreKeyword: SectionProps['onPressKeywordMore'];
  onPressNavigate: SectionProps['onPressHeader'];
  onPressSlot: SectionProps['onPressSlot'];
}

const NO_SLOTS: SlotItem[] = [];

function GroupContent({
  choose,
  group,
  logGroupSectionTabEvent,
  logSwipeEvent,
  onPressMoreKeyword,
  onPressNavigate,
  onPressSlot,
  scrollEventContext,
  section,
}: ContentProps & { group: SectionGroup; choose(group: SectionGroup): void }) {
  const { groups, id, title, type } = section;
  const { isZelkan } = useApp();
  const isFocused = useSafeIsFocused();
  const { data, isLoadingError, refetch } = useLoadGroupSectionItems({ group, keepPreviousData: false });
  const slots = data?.pages[0]?.data?.items ?? NO_SLOTS;
  const list = useRef<PlatListHandle>(null);

  const show = (next: SectionGroup) => {
    scrollEventContext.onScroll(id, 0);
    choose(next);
    logGroupSectionTabEvent(next.groupUnit, type, id);
    // Another group loads when it renders. The current group is requested again only after a failure.
    if (isLoadingError && next.groupUnit.id === group.groupUnit.id) void refetch();
  };
  const showAgain = useStableCallback(() => show(group));
  useEffect(() => {
    if (isFocused) showAgain();
  }, [isFocused, showAgain]);

  const pressTab = (next: SectionGroup) => {
    // Another group has a list of its own, so only the current list scrolls back.
    if (next.groupUnit.id === group.groupUnit.id) list.current?.scrollTo(0);
    show(next);
  };
  const pressMore = () => {
    if (type !== GroupSectionType.Keyword) return onPressNavigate(section, group);
    const url = group.moreDetailUrl?.[isZelkan ? 'adultInclude' : 'adultExclude'];
    if (url) onPressMoreKeyword({ headerTitle: title, keywordId: group.groupUnit.id, sectionId: id, url });
  };
  return (
    <>
      <SectionNavigationBar title={title} onPress={pressMore} />
      <ViewableWrapper section={section}>
        <GroupSectionTab activeGroup={group} groupSectionType={type} groups={groups} onChangeGroup={pressTab} />
        {isLoadingError || (data && slots.length === 0) ? (
          <View style={styles.noBooks}>
            <NoBooks onRefresh={isLoadingError ? () => void refetch() : undefined} />
          </View>
        ) : (
          <HorizontalSlotList
            key={group.groupUnit.id}
            data={slots}
            listRef={list}
            logSwipeEvent={logSwipeEvent}
            scrollEventContext={scrollEventContext}
            section={section}
            onPress={onPressSlot}
          />
        )}
      </ViewableWrapper>
    </>
  );
}

interface Props extends ContentProps {
  viewId: number;
  onLayout: ReportSectionHeight;
}

/** Books grouped by weekday or keyword, one group at a time. */
export const GroupSection = memo(function GroupSection({ onLayout, viewId, ...content }: Props) {
  const wrapper = useSectionWrapper(content.section, onLayout);
  const { choose, group } = useChosenGroup(content.section, viewId);
  return (
    <View style={wrapper.containerStyle} onLayout={wrapper.onLayout}>
      {group && <GroupContent {...content} choose={choose} group={group} />}
    </View>
  );
});

const styles = StyleSheet.create({
  noBooks: { height: COMMON_SECTION_HORIZONTAL_LIST_HEIGHT },
});
