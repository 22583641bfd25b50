/*
 * Keeps a selection outside React's state and lets each item subscribe to its own part. A write
 * replaces the selection and calls the readers, and an item renders again only if its boolean has
 * changed.
 */
import { createContext, use, useSyncExternalStore } from 'react';
import { ListenerList } from '#/base/ListenerList';
import type { LibrarySelection } from '#/models/library/library-tabs';
import { isSelected, NOTHING_SELECTED } from './edit-selection';

type SelectionStore = ReturnType<typeof createSelectionStore>;

/** Holds an edit screen's selection, so that a press renders only the items whose state changes. */
export function createSelectionStore() {
  let selection = NOTHING_SELECTED;
  const readers = new ListenerList();
  return {
    read: () => selection,
    subscribe: (onChange: () => void) => readers.add(onChange),
    write(next: LibrarySelection) {
      // Must come before the call, because the readers fetch the selection again through `read`.
      selection = next;
      readers.call();
    },
  };
}

interface Edit {
  onPressBook: (id: string) => void;
  store: SelectionStore;
}

export const EditContext = createContext<Edit | undefined>(undefined);

export function useEditedItem(id: string) {
  // Outside an `EditContext` provider the value is `undefined`, and this line throws.
  const { onPressBook, store } = use(EditContext)!;
  return {
    isSelected: useSyncExternalStore(store.subscribe, () => isSelected(store.read(), id)),
    onPress: () => onPressBook(id),
  };
}
