import { useRef, useState, useSyncExternalStore } from 'react';
import { Analytics } from '#/analytics/Analytics';
import type { RemoveUserInterestBookMutationVariables } from '#/api/graphql/followed-titles';
import { useStableCallback } from '#/hooks/useStableCallback';
import { isFilterWithoutCategories } from '#/models/library/library-filter';
import { getRemoveLibraryBooksVariables, type LibrarySelection, type LibraryTabType } from '#/models/library/library-tabs';
import { followUser } from '#/store/late-answers';
import { useSlice } from '#/store/useQuerySelector';
import { DefaultCancelButton, type ModalType } from '#/ui/dialog/contents';
import { ModalHandler } from '#/ui/dialog/ModalHandler';
import { useCloseScreen } from '#/ui/screen/useCloseScreen';
import { useCloseWithUser } from '#/ui/screen/useCloseWithUser';
import { VizeDezoz } from '#/ui/theme/colours';
import { countSelected, toggleAll, toggleItem } from './edit-selection';
import { createSelectionStore } from './selection-store';

interface Options {
  categoryIncludes: readonly number[];
  dialog: { getContent: (count: number) => string; title?: string; type: ModalType };
  /** Number of books under the filter, loaded or not. */
  filterCount: number;
  items: readonly { bookId: string }[];
  /** Resolves to whether the server removed the books. Never rejects. */
  remove: (variables: RemoveUserInterestBookMutationVariables) => Promise<boolean>;
  screenName: string;
  type: LibraryTabType;
}

export type LibraryEdit = ReturnType<typeof useLibraryEdit>;

/** Manages the selection of an edit screen, which closes once the selected books are removed. */
export function useLibraryEdit({ categoryIncludes, dialog, filterCount, items, remove, screenName, type }: Options) {
  const close = useCloseScreen();
  const filter = useSlice(`${type}LibraryFilter`);
  const [store] = useState(createSelectionStore);
  const selection = useSyncExternalStore(store.subscribe, store.read);
  // The selection is locked during a removal: a second press on the dialog's button would land on the list.
  const isRemoving = useRef(false);

  // A selection must not remove books from the next user's list.
  useCloseWithUser();

  // For a genre without categories the server lists all books, more than the filter counts, so a removal names each book.
  const namesBooks = isFilterWithoutCategories(filter.read(), categoryIncludes);
  // A book that was added after the count must not pass for a ticked one.
  const itemCount = namesBooks ? items.length : Math.max(filterCount, items.length);
  const selectedItemCount = countSelected(selection, itemCount);

  const select = (next: LibrarySelection) => {
    if (!isRemoving.current) store.write(next);
  };

  const removeSelected = async (variables: RemoveUserInterestBookMutationVariables) => {
    if (isRemoving.current) return;
    isRemoving.current = true;
    const isRemoved = await remove(variables);
    isRemoving.current = false;
    if (isRemoved) close();
  };

  return {
    itemCount,
    selectedItemCount,
    store,
    onPressBook: useStableCallback((id: string) => select(toggleItem(store.read(), id, itemCount))),
    onPressSelectAll: useStableCallback(() => select(toggleAll(store.read(), itemCount))),
    onPressRemove: useStableCallback(() => {
      const listedIds = namesBooks ? items.map(({ bookId }) => bookId) : undefined;
      const variables = getRemoveLibraryBooksVariables(store.read(), [...categoryIncludes], listedIds);
      const isSameUser = followUser();
      // On iOS this runs after the dialog has faded out.
      const onPress = () => {
        if (!isSameUser()) return;
        Analytics.logEvent(screenName, 'select', 'remove', { count: selectedItemCount });
        void removeSelected(variables);
      };
      ModalHandler.addActionButton(DefaultCancelButton)
        .addActionButton({ text: '삭제', textTheme: VizeDezoz.fillRedText, onPress })
        .showModal(dialog.type, { title: dialog.title, content: dialog.getContent(selectedItemCount) });
    }),
  };
}
