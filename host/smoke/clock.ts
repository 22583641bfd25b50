type Run = (...args: any[]) => void;

/**
 * The phone's clock. It only moves when a test lets time pass, and then skips every wait, so that animations and delays
 * cost no time. While `isBusy`, such as for a request, it stands still.
 */
export function createClock(isBusy: () => boolean) {
  const timers = new Map<number, { at: number; run: () => void }>();
  let now = Date.now();
  let lastId = 0;

  function after(run: Run, wait = 0, ...args: unknown[]): number {
    const id = (lastId += 1);
    timers.set(id, {
      at: now + Math.max(1, wait || 0),
      run() {
        timers.delete(id);
        run(...args);
      },
    });
    return id;
  }

  function every(run: Run, wait = 0, ...args: unknown[]): number {
    const id = (lastId += 1);
    const start = () =>
      timers.set(id, {
        at: now + Math.max(1, wait),
        run() {
          start();
          run(...args);
        },
      });
    start();
    return id;
  }

  /** Lets native answers arrive. Each takes a task, and may lead to the next call. */
  async function settle(): Promise<void> {
    for (let calm = 0; calm < 4; calm = isBusy() ? 0 : calm + 1) await new Promise(resolve => setImmediate(resolve));
  }

  /** Runs the next timer that is due until then. */
  async function step(end: number): Promise<boolean> {
    await settle();
    let next: { at: number; run: () => void } | undefined;
    for (const timer of timers.values()) if (!next || timer.at < next.at) next = timer;
    if (!next || next.at > end) return false;
    now = Math.max(now, next.at);
    next.run();
    return true;
  }

  return {
    now: () => now,
    after,
    every,
    clear: (id: number) => void timers.delete(id),
    stop: () => timers.clear(),
    async pass(ms: number): Promise<void> {
      const end = now + ms;
      while (await step(end));
      now = end;
    },
  };
}

export type Clock = ReturnType<typeof createClock>;
