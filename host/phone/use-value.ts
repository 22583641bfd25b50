import { useSyncExternalStore } from 'react';
import type { State } from './memory';

export const useValue = <Value>(value: State<Value>): Value => useSyncExternalStore(value.watch, value.get, value.get);
