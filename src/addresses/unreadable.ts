import { ListenerList } from '#/base/ListenerList';

/** The crash reporter listens for unreadable addresses, since this folder can't depend on it. */
export const unreadableAddresses = new ListenerList<[details: object, reader: string]>();
