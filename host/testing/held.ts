import { expect } from 'vitest';
import { host } from '#host';

/** Waits until the stand-in store holds this many requests. */
export const expectHeld = (count = 1) => expect.poll(host.store.held).toBe(count);
