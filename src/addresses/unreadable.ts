import { ListenerList } from '#/base/ListenerList';

/** Listeners for unreadable addresses. The crash reporter adds itself, since this folder can't depend on it. */
export const unreadableAddresses = new ListenerList<[details: object, reader: string]>();
