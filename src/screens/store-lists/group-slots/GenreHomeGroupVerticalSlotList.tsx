/*
 * Shows the groups of a section as swipeable tabs and tracks which group is active and which ones
 * have been opened. Both go to each `GroupSlots` as flags: `isSeen` lets it load its books, and
 * `isActive` tells it when it has been left. Changing tabs runs `showGroup`, which updates both
 * and logs the change, while a pressed book is logged and then opened.
 */
import { useDeferredValue, useState } from 'react';
import { Analytics } from '#/analytics/Analytics';
import type { SlotItem } from '#/api/store-home-views';
import { getSnakeCase } from '#/base/name-case';
import { useRouteParams, useScreenName } from '#/context/route';
import { useSafeAreaInsets, useWindowInfo } from '#/context/WindowInfo';
import { useOpenBookContentsHome } from '#/ui/book/useOpenBookContentsHome';
import { NAVBAR_HEIGHT } from '#/ui/layout/sizes';
import { NavigationBar } from '#/ui/screen/NavigationBar';
import { useNotifyRenderFinishedEffect, useNotifyRenderStarted } from '#/ui/screen/render-time';
import { ScreenFrame } from '#/ui/screen/ScreenFrame';
import { SwipeTabView } from '#/ui/tabs/SwipeTabView';
import { GroupSlots } from './GroupSlots';

/** The tab bar scrolls rather than use narrower tabs. Seven tabs (weekdays) fit into the narrowest window. */
const getMinTabWidth = (groupCount: number) => (groupCount === 7 ? 45.71 : 40);

/** The books of a group section of the store home, a tab for each group. */
export function GenreHomeGroupVerticalSlotList() {
  const { contentsTitle, currentActiveGroup, groups, layout } = useRouteParams('GenreHomeGroupVerticalSlotList');
  const screenName = useScreenName();
  const { height, width } = useWindowInfo();
  const { top } = useSafeAreaInsets();
  const openBook = useOpenBookContentsHome();
  // The route names the group to open first, and `initialTabIndex` below is found from the same
  // id, so the tab view and this state start out in agreement.
  const [activeId, setActiveId] = useState(currentActiveGroup.groupUnit.id);
  // Ids are only added. A group that was opened once therefore stays enabled after the user moves
  // to another tab.
  const [seenIds, setSeenIds] = useState([activeId]);
  // The screen slides in with an empty page; the cards render in the background.
  const isDrawn = useDeferredValue(true, false);

  useNotifyRenderStarted(screenName);
  useNotifyRenderFinishedEffect({ condition: isDrawn, key: screenName, postfix: 'slot' });

  // With an `actionType` the change is logged as a selection by the user, and without one as the
  // opening of a tab.
  function showGroup(index: number, actionType?: string) {
    const { id, name } = groups[index]!.groupUnit;
    // Returning the same array for a known id tells React that nothing changed.
    setSeenIds(seen => (seen.includes(id) ? seen : [...seen, id]));
    setActiveId(id);
    const tab = { name, title: contentsTitle, unitId: id };
    if (actionType) Analytics.logEvent(screenName, 'select', 'tab', { actionType, ...tab });
    else Analytics.logEvent(screenName, 'open', 'tab', tab);
  }

  const pressSlot = ({ bookId }: SlotItem['slot'], index: number) => {
    const target = getSnakeCase(layout);
    Analytics.logEvent(screenName, 'select', 'item', { index, itemId: bookId, sectionTitle: contentsTitle, type: target });
    openBook({ from: screenName, id: bookId, target });
  };

  // Tabs share the width equally unless that makes them too narrow. In a window 390 wide, 5 groups
  // get 78 each, but 12 groups would get 32.5, so each takes 40 and the bar grows to 480, wider
  // than the window.
  return (
    <ScreenFrame>
      <NavigationBar title={contentsTitle} />
      <SwipeTabView
        contentsViewPropsList={groups.map(group => ({
          component: GroupSlots,
          key: String(group.groupUnit.id),
          props: {
            group,
            isActive: group.groupUnit.id === activeId,
            isSeen: isDrawn && seenIds.includes(group.groupUnit.id),
            onPressSlot: pressSlot,
          },
          tabTitle: group.groupUnit.name,
        }))}
        initialTabIndex={groups.findIndex(({ groupUnit }) => groupUnit.id === currentActiveGroup.groupUnit.id)}
        isMoveToTabWithAnimation={false}
        lazyLoadThreshold={groups.length}
        tabComponentProps={TAB_BAR}
        tabViewHeight={height - top - NAVBAR_HEIGHT}
        tabWidth={Math.max(width / groups.length, getMinTabWidth(groups.length))}
        onTabViewChanged={showGroup}
      />
    </ScreenFrame>
  );
}

/**
 * Declared below the component but read only when it renders, by which time the module has been
 * evaluated. Being a constant, it is the same object in each render.
 */
const TAB_BAR = { tabStyle: { paddingHorizontal: 0 } };
