/*
 * Selects one tab of a section, remembers it per view in storage, and scrolls the row of tabs so
 * that it can be seen. The first selection waits for an asynchronous read, and both it and later
 * presses go through `choose`. Scrolling also needs the positions of the labels, which arrive one
 * by one from layout events, so `reveal` is tried after a selection and after each layout,
 * whichever completes the picture.
 */
import { useEffect, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { useWindowInfo } from '#/context/WindowInfo';
import { useStableCallback } from '#/hooks/useStableCallback';
import type { OptionedTabSection } from '#/models/store-home/sections';
import { useVisit } from '#/store/late-answers';
import { Storage } from '#/store/Storage';
import { useQuerySelector } from '#/store/useQuerySelector';
import { findFirstTab, revealTab } from './choice';

const STORAGE_KEY = 'GENRE_HOME_VERTICAL_SCROLL_WITH_OPTIONED_TAB_MAP';

/** The tab last chosen in each view of the store home. */
type StoredTabs = Record<string, { detailTab: string } | undefined>;

/** Keeps a section's selected tab. `selectedIndex` is -1 until the stored choice has been read. */
export function useDetailTab(
  { detailTabList, shouldPersistUserOptions }: Pick<OptionedTabSection, 'detailTabList' | 'shouldPersistUserOptions'>,
  storageMapKey: string,
) {
  const [birthYear] = useQuerySelector('Account', ({ birthYear: year }) => year);
  const [gender] = useQuerySelector('Account', ({ gender: value }) => value);
  const { width: windowWidth } = useWindowInfo();
  const [selectedIndex, setSelectedIndex] = useState(-1);
  const choice = useVisit();
  const filterRef = useRef<ScrollView>(null);
  // Held in a ref because scroll and layout events change it often and nothing rendered depends on
  // it.
  const strip = useRef({ offset: 0, places: new Map<string, { x: number; width: number }>(), wanted: '' });

  /** Scrolls to the wanted tab once all labels have been laid out. */
  const reveal = () => {
    const { offset, places, wanted } = strip.current;
    const place = places.get(wanted);
    // Positions are stored by name, so tabs that share a name count once. Comparing with the plain
    // length of the list would then wait forever.
    if (!place || places.size < new Set(detailTabList.map(({ displayName }) => displayName)).size) return;
    // Cleared before scrolling, so that a later layout event doesn't pull the row back after the
    // user has moved it.
    strip.current.wanted = '';
    const x = revealTab(place, offset, windowWidth);
    if (x !== undefined) filterRef.current?.scrollTo({ x, animated: true });
  };

  const choose = (index: number) => {
    choice.end();
    setSelectedIndex(index);
    strip.current.wanted = detailTabList[index]?.displayName ?? '';
    reveal();
  };

  const chooseFirst = useStableCallback(async () => {
    // Taken before the read, since the check after it asks what happened in between.
    const isFirst = choice.follow();
    const stored = await Storage.getItem<StoredTabs>(STORAGE_KEY);
    // A tab that the user pressed meanwhile takes precedence.
    if (!isFirst()) return;
    const storedTab = shouldPersistUserOptions ? stored?.[storageMapKey]?.detailTab : undefined;
    choose(findFirstTab(detailTabList, { birthYear, currentYear: new Date().getFullYear(), gender, storedTab }));
  });
  // Runs again when the account data, the tabs or the view change, and then selects anew.
  // `detailTabList` is compared by identity, so a caller that builds a new array for each render
  // would restart the selection each time.
  useEffect(() => void chooseFirst(), [birthYear, detailTabList, gender, shouldPersistUserOptions, storageMapKey, chooseFirst]);

  /** Selects a tab and stores it for the next visit. */
  const handleDetailTab = async (index: number) => {
    // Selects before touching storage, so the screen doesn't wait for it.
    choose(index);
    const stored = await Storage.getItem<StoredTabs>(STORAGE_KEY);
    // The map is read again just before writing, which keeps the entries of other views. The name
    // is stored rather than the index, so the choice still fits if the tabs are reordered.
    await Storage.setItem(STORAGE_KEY, { ...stored, [storageMapKey]: { detailTab: detailTabList[index]?.displayName } });
  };

  return {
    filterRef,
    handleDetailTab,
    onLayoutDetailTab: useStableCallback((displayName: string, x: number, width: number) => {
      strip.current.places.set(displayName, { width, x });
      reveal();
    }),
    onScrollDetailTab: useStableCallback(({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      strip.current.offset = nativeEvent.contentOffset.x;
    }),
    selectedIndex,
  };
}
