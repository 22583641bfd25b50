import { Logger } from '#/base/Logger';
import { convertError, reportFailure } from './report-failure';

/**
 * Every call of a member to its vendor's package goes through here: what fails there, at once or later, is
 * reported and keeps neither the other members nor the caller from going on.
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

  /** A vendor that isn't there fails in the same way on every event: one report is enough. */
  private report(error: unknown): void {
    const message = `[${this.vendor}] ${convertError(error)}`;
    if (this.reported.has(message)) return;
    this.reported.add(message);
    reportFailure(new Error(message));
  }
}
