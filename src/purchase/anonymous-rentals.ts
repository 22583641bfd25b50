import { Storage } from '#/store/Storage';

/** Storage key of the last order type of each series, for users without an account. */
export const ANONYMOUS_TYPES = 'LAST_PURCHASED_TYPE_MAP_ON_ANONYMOUS';

export async function noteAnonymousRental(delegateId: string): Promise<void> {
  const types = await Storage.getItem<Record<string, string>>(ANONYMOUS_TYPES);
  void Storage.setItem(ANONYMOUS_TYPES, { ...types, [delegateId]: 'rental' });
}
