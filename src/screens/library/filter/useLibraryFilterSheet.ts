import { useState } from 'react';
import { Analytics } from '#/analytics/Analytics';
import {
  buildLibraryFilterMap,
  buildSelectionContext,
  getCategoryIncludes,
  getTotalItemCount,
  updateSelectedCount,
  updateSelectedIdMap,
} from '#/models/library/library-filter';
import type { LibraryTabType } from '#/models/library/library-tabs';
import {
  ALL_BOOKS,
  DEFAULT_LIBRARY_FILTER,
  type LibraryFilter,
  type LibraryFilterId,
  LibraryFilterType,
} from '#/store/library-filter-state';
import { useQuerySelector, useSlice } from '#/store/useQuerySelector';

interface Props {
  screenName: string;
  type: LibraryTabType;
  close: () => void;
}

/** Holds the sheet's choice, which reaches the list only when it is applied. */
export function useLibraryFilterSheet({ screenName, type, close }: Props) {
  const [applied, setApplied] = useQuerySelector(`${type}LibraryFilter`);
  const { write: setCategoryIncludes } = useSlice(`${type}CategoryIncludes`);
  const [choice, setChoice] = useState(applied.selectedIdMap);
  // Genres and categories may reload while the sheet is open, without the chosen ones.
  const selectedIdMap = updateSelectedIdMap({ ...applied, selectedIdMap: choice });
  const filter: LibraryFilter = { ...applied, selectedIdMap, selectedCount: updateSelectedCount({ ...applied, selectedIdMap }) };

  /** Chooses a genre, category or subcategory. Without an id, the choice at that level is cleared. */
  const choose = (level: LibraryFilterType, id?: LibraryFilterId, title?: string) =>
    setChoice(buildLibraryFilterMap(filter, level, id, title).selectedIdMap);

  const apply = () => {
    setCategoryIncludes(getCategoryIncludes(filter));
    setApplied(filter);
    close();
    Analytics.logEvent(screenName, 'select', 'filter', {
      categoryId: selectedIdMap[LibraryFilterType.Category]?.id,
      genreId: selectedIdMap[LibraryFilterType.Genre].id,
      subCategoryId: selectedIdMap[LibraryFilterType.SubCategory]?.id,
    });
  };

  const reset = () => {
    const all = DEFAULT_LIBRARY_FILTER.selectedIdMap;
    setChoice(all);
    setCategoryIncludes([]);
    setApplied({ ...filter, selectedCount: getTotalItemCount(filter), selectedIdMap: all });
    close();
    Analytics.logEvent(screenName, 'select', 'reset', { genreId: ALL_BOOKS.id });
  };

  return { ...buildSelectionContext(filter), apply, choose, reset };
}
