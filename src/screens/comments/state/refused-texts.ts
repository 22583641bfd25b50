import { useSyncExternalStore } from 'react';
import { ListenerList } from '#/base/ListenerList';
import { AccountBridge } from '#/bridges/AccountBridge';

interface Place {
  bookId?: string | number;
  /** Where replies are written. */
  commentId?: string | number;
}

/** Comments and replies that the store refused, by writer and place. Each waits there until it is sent again or emptied. */
let refused: Record<string, readonly string[]> = {};
const readers = new ListenerList();
const subscribe = (onChange: () => void) => readers.add(onChange);

const keyOf = (userIdx: number | null | undefined, { bookId, commentId }: Place) => `${userIdx}/${bookId}/${commentId}`;

function change(key: string, update: (texts: readonly string[]) => readonly string[]): void {
  refused = { ...refused, [key]: update(refused[key] ?? []) };
  readers.call();
}

/** To be called when a text is sent. The returned function keeps it for its writer, whoever is signed in by then. */
export function followSentText(place: Place, text: string): () => void {
  const key = keyOf(AccountBridge.userIdx, place);
  change(key, texts => texts.filter(other => other !== text));
  return () => change(key, texts => [...texts, text]);
}

/** The text that was refused last, and what puts another in place of one. */
export function useRefusedText(userIdx: number | undefined, place: Place) {
  const key = keyOf(userIdx, place);
  const text = useSyncExternalStore(subscribe, () => refused[key]?.at(-1));
  const replace = (old: string, next: string) =>
    change(key, texts => texts.map(other => (other === old ? next : other)).filter(other => other.trim()));
  return [text, replace] as const;
}
