const STEP_MS = 10;

// The real timer, captured before a test fakes it. `expect.poll` advances fake timers on each try.
const startTimer = setTimeout;
const wait = (ms: number) => new Promise(resolve => void startTimer(resolve, ms));

/** Waits in many short steps, since on a busy machine a single long timer could fire before anything else has run. */
export async function pause(ms: number): Promise<void> {
  for (let left = ms; left > 0; left -= STEP_MS) await wait(Math.min(left, STEP_MS));
}

/** Waits without advancing fake timers. */
export async function until(isReached: () => unknown): Promise<void> {
  while (!isReached()) await wait(STEP_MS);
}
