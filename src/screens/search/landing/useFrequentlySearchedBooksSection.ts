/*
 * Connects the ranking section to its slice, to analytics and to navigation. A press on a genre or
 * category is logged first, then applied to the slice, and an effect stores the outcome. The
 * loader reads that stored value on its next run, which is how a choice outlasts the screen. A
 * press on a book is logged and opens the book without touching the slice.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Analytics } from '#/analytics/Analytics';
import { RouteName } from '#/base/route-names';
import { navigate } from '#/context/navigate';
import { useScreenName } from '#/context/route';
import type { SearchChoice, SearchGenreCategoryState } from '#/store/slices';
import { Storage } from '#/store/Storage';
import { useQuerySelector } from '#/store/useQuerySelector';
import { useOpenBookContentsHome } from '#/ui/book/useOpenBookContentsHome';
import { chooseCategory, chooseGenre } from './genre-category';
import { CHOICE_KEY } from './useFrequentlySearchedBooks';

export function useFrequentlySearchedBooksSection() {
  const from = useScreenName();
  const navigation = useNavigation();
  const openBook = useOpenBookContentsHome();
  const [section, setSection] = useQuerySelector('ContentsSearchGenreCategory');
  // Zero until the user chooses something. It is state, not a ref, so that a choice renders again
  // and runs the effect below.
  const [choiceCount, setChoiceCount] = useState(0);
  const { category, categoryListMap, genre } = section;
  // Taken from the rendered section, so an event names the genre and category that were shown when
  // the user pressed, next to the newly pressed title.
  const place = { currentSubTab: category.title, currentTab: genre.title };

  // Only a choice by the user is stored, not the genre that the section starts with.
  useEffect(() => {
    // Once the user has chosen, later changes of the section are stored too. The whole section is
    // written, though `buildSection` takes only `genre` and `categoryMap` from a choice.
    if (choiceCount && section.genre.id) void Storage.setItem(CHOICE_KEY, section);
  }, [choiceCount, section]);

  // Takes a function so that the change applies to the slice's current section, not to the one
  // this render saw.
  const choose = (change: (current: SearchGenreCategoryState) => SearchGenreCategoryState) => {
    setSection(change);
    setChoiceCount(count => count + 1);
  };

  return {
    section,
    onPressGenre(pressed: SearchChoice) {
      Analytics.logEvent(from, 'select', 'popular_tab', { ...place, tab: pressed.title });
      choose(current => chooseGenre(current, pressed));
    },
    onPressCategory() {
      // The sheet gets the categories of the current genre only, or an empty list if the genre has
      // no entry.
      navigate(navigation, RouteName.ContentsSearchSheet, { items: categoryListMap[genre.id] ?? [], selectedItem: category });
    },
    onPressCategoryItem(pressed: SearchChoice) {
      Analytics.logEvent(from, 'select', 'popular_sub_tab', { ...place, subTab: pressed.title });
      choose(current => chooseCategory(current, pressed));
    },
    onPressItem(itemId: string, itemTitle: string, itemIndex: number) {
      Analytics.logEvent(from, 'select', 'popular_item', { ...place, itemId, itemIndex, itemTitle });
      openBook({ from, id: itemId, target: 'popular_item' });
    },
  };
}
