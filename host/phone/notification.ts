import { state } from './memory';

/** Shown at the top of the screen for a while, until it is touched or dismissed. */
export const notification = state<{ title: string; message: string; touch(): void } | null>(null);
