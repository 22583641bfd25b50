import AsyncStorage from '@react-native-async-storage/async-storage';
import { ListenerList } from '#/base/ListenerList';
import { Logger } from '#/base/Logger';

const parse = (text: string | null | undefined) => (text ? JSON.parse(text) : undefined);

/** Keys of choices that belong to the phone, not to an account. */
export const PhoneChoice = { AdultExclude: 'CONTENTS_SEARCH_ADULT_EXCLUDE', Zelkan: 'ZELKAN_STATE' } as const;

/** Persistent JSON storage. No operation throws: a failure is logged and yields no value. */
export class Storage {
  /** Called when the storage is cleared. Values read before must not be written again. */
  static readonly cleared = new ListenerList();

  /** Removes everything but the phone's own choices. */
  static async clear(): Promise<void> {
    Storage.cleared.call();
    // Storage calls run in order. These start before the first wait, so that nothing written afterwards is removed.
    const choices = Object.values(PhoneChoice).map(async key => [key, await Storage.getItem(key)] as const);
    try {
      await AsyncStorage.clear();
    } catch (error) {
      Logger.error('Clear error.', error);
    }
    await Storage.multiSet(await Promise.all(choices));
  }

  static async getItem<Value>(key: string): Promise<Value | undefined> {
    try {
      return parse(await AsyncStorage.getItem(key));
    } catch (error) {
      Logger.error('Get item error.', error);
    }
  }

  /** A value of `undefined` removes the key. */
  static async setItem(key: string, value: unknown): Promise<void> {
    if (value === undefined) return Storage.removeItem(key);
    try {
      await AsyncStorage.setItem(key, JSON.stringify(value));
    } catch (error) {
      Logger.error('Set item error.', error);
    }
  }

  static async removeItem(key: string): Promise<void> {
    try {
      await AsyncStorage.removeItem(key);
    } catch (error) {
      Logger.error('Remove item error.', error);
    }
  }

  /** Returns the values in the order of the keys. If one is unreadable, all are `undefined`. */
  static async multiGet<Value = unknown>(keys: readonly string[]): Promise<(Value | undefined)[]> {
    try {
      const texts = new Map(await AsyncStorage.multiGet(keys));
      return keys.map(key => parse(texts.get(key)));
    } catch (error) {
      Logger.error('multi get error.', error);
      return keys.map(() => undefined);
    }
  }

  static async multiSet(pairs: readonly (readonly [key: string, value: unknown])[]): Promise<void> {
    try {
      const texts: [string, string][] = [];
      for (const [key, value] of pairs) {
        if (value === undefined) void Storage.removeItem(key);
        else texts.push([key, JSON.stringify(value)]);
      }
      await AsyncStorage.multiSet(texts);
    } catch (error) {
      Logger.error('multi set error.', error);
    }
  }
}
