const STEP_MS = 10;

// A test may put a clock of its own in place, which `expect.poll` moves on with every look.
const startTimer = setTimeout;
const wait = (ms: number) => new Promise(resolve => void startTimer(resolve, ms));

/**
 * For tests: lets the page get on with what it has to do. A busy machine may stop for longer than one timer takes, which
 * would then go off before anything else has had its turn: so there are many short ones.
 */
export async function pause(ms: number): Promise<void> {
  for (let left = ms; left > 0; left -= STEP_MS) await wait(Math.min(left, STEP_MS));
}

/** For tests with a clock of their own: waits while that stands still. */
export async function until(isReached: () => unknown): Promise<void> {
  while (!isReached()) await wait(STEP_MS);
}
