import { Logger } from '#/base/Logger';

/** Runs a report and only logs its failure, synchronous or not, so that reporting an error can't cause another one. */
export async function attempt(report: () => unknown): Promise<void> {
  try {
    await report();
  } catch (error) {
    Logger.warn(error);
  }
}
