import type { Answer } from '../exchange.ts';

export const success = (data: unknown): Answer => ({ body: { success: true, message: '', data } });

/** Clients read the text and the code of a refusal from `error`. */
export const failure = (status: number, message: string, code?: string): Answer => ({
  status,
  body: { success: false, message, error: { message, code } },
});
