import { state } from './memory';

/** It lies at the top of the screen for a while, to be touched or put away. */
export const notification = state<{ title: string; message: string; touch(): void } | null>(null);
