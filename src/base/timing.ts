/** Longest wait for an answer that needs the network. */
export const NETWORK_MS = 30_000;

export const sleep = (milliseconds: number) => new Promise<void>(resolve => setTimeout(resolve, milliseconds));

/** Rejects if the answer takes longer than the given time, so that callers never wait for a call that hangs. */
export function within<Answer>(milliseconds: number, answer: Promise<Answer>, what: string): Promise<Answer> {
  let timer: ReturnType<typeof setTimeout>;
  const limit = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error(`${what}: no answer`)), milliseconds);
  });
  return Promise.race([answer, limit]).finally(() => clearTimeout(timer));
}
