import { state } from './memory';

/** It waits at the top of the screen until it is touched or put away. */
export const notification = state<{ title: string; message: string; touch(): void } | null>(null);
