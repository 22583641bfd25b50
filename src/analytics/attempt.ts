import { Logger } from '#/base/Logger';

/** Reports are made where something else already went wrong: none may fail in its turn, at once or later. */
export async function attempt(report: () => unknown): Promise<void> {
  try {
    await report();
  } catch (error) {
    Logger.warn(error);
  }
}
