import { Logger } from '#/base/Logger';
import { convertError, reportFailure } from './report-failure';

/**
 * Wraps calls to a vendor's package. Failures, synchronous or not, are reported and stop neither the other members nor
 * the caller.
 */
export class VendorGate {
  private readonly reported = new Set<string>();
  private hasSaidOff = false;

  constructor(
    private readonly vendor: string,
    private readonly getKey: () => string = () => 'set up by the host',
  ) {}

  isOn(): boolean {
    if (this.getKey()) return true;
    if (!this.hasSaidOff) Logger.log(`${this.vendor} is off: this build has no key for it.`);
    this.hasSaidOff = true;
    return false;
  }

  call<Answer>(work: () => Answer): Answer | undefined {
    if (!this.isOn()) return undefined;
    try {
      const answer = work();
      if (answer instanceof Promise) answer.catch(error => this.report(error));
      return answer;
    } catch (error) {
      this.report(error);
      return undefined;
    }
  }

  /** Reports each message only once, since a missing vendor package fails on every event. */
  private report(error: unknown): void {
    const message = `[${this.vendor}] ${convertError(error)}`;
    if (this.reported.has(message)) return;
    this.reported.add(message);
    reportFailure(new Error(message));
  }
}
