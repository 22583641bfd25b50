import { expect } from 'vitest';
import { host } from '#host';

/** Waits until the store keeps so many requests waiting. */
export const expectHeld = (count = 1) => expect.poll(host.store.held).toBe(count);
