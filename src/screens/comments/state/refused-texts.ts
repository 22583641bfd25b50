import { useSyncExternalStore } from 'react';
import { ListenerList } from '#/base/ListenerList';
import { AccountBridge } from '#/bridges/AccountBridge';

interface Place {
  bookId?: string | number;
  /** Set for replies only. */
  commentId?: string | number;
}

/** Refused comments and replies, by writer and place. Each is kept until it is sent again or cleared. */
let refused: Record<string, readonly string[]> = {};
const readers = new ListenerList();
const subscribe = (onChange: () => void) => readers.add(onChange);

const keyOf = (userIdx: number | null | undefined, { bookId, commentId }: Place) => `${userIdx}/${bookId}/${commentId}`;

function change(key: string, update: (texts: readonly string[]) => readonly string[]): void {
  refused = { ...refused, [key]: update(refused[key] ?? []) };
  readers.call();
}

/**
 * Call this when a text is sent. The returned function keeps the refused text for its writer, even if another user is
 * signed in.
 */
export function followSentText(place: Place, text: string): () => void {
  const key = keyOf(AccountBridge.userIdx, place);
  change(key, texts => texts.filter(other => other !== text));
  return () => change(key, texts => [...texts, text]);
}

/** Returns the last refused text, and a function that replaces a refused text. */
export function useRefusedText(userIdx: number | undefined, place: Place) {
  const key = keyOf(userIdx, place);
  const text = useSyncExternalStore(subscribe, () => refused[key]?.at(-1));
  const replace = (old: string, next: string) =>
    change(key, texts => texts.map(other => (other === old ? next : other)).filter(other => other.trim()));
  return [text, replace] as const;
}
