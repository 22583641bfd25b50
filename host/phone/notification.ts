import { state } from './memory';

/** A notification at the top of the screen, shown for a while or until it is touched or dismissed. */
export const notification = state<{ title: string; message: string; touch(): void } | null>(null);
