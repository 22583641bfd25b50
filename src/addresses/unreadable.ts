import { ListenerList } from '#/base/ListenerList';

/** Told of each address that couldn't be read, and by whom: the crash reporter, which builds on this layer, listens. */
export const unreadableAddresses = new ListenerList<[details: object, reader: string]>();
