import { Logger } from '#/base/Logger';

/** Logs the failure of a report, synchronous or not, so that reporting an error can't cause another one. */
export async function attempt(report: () => unknown): Promise<void> {
  try {
    await report();
  } catch (error) {
    Logger.warn(error);
  }
}
