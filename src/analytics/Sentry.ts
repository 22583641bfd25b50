import * as Reporter from '@sentry/react-native';
import { Logger } from '#/base/Logger';
import { AnalyticsMember } from './AnalyticsMember';
import { attempt } from './attempt';
import { DebugView } from './DebugView';

const relay = new DebugView('sentry');

export class Sentry extends AnalyticsMember {
  private user: Record<string, unknown> = {};

  constructor() {
    super('Sentry', relay);
  }

  static log(message: string): void {
    Logger.log(message);
    void attempt(() => Reporter.captureMessage(message));
    relay.logEvent('log', { message });
  }

  static error(error: Error, extras?: object): void {
    Logger.error(error);
    void attempt(() =>
      Reporter.withScope(scope => {
        if (extras) scope.setExtras({ ...extras });
        Reporter.captureException(error);
      }),
    );
    relay.logEvent('fatal', { message: error.message, name: error.name });
  }

  override setUserId(id = ''): void {
    super.setUserId(id);
    if (!id) return;
    this.updateUser({ id });
    relay.setUserId(id);
  }

  override setUserProperty(key: string, value: unknown): void {
    this.updateUser({ [key]: value });
    relay.setUserProperty(key, value);
  }

  override setUserProperties(properties: Record<string, unknown>): void {
    this.updateUser(properties);
    relay.setUserProperties(properties);
  }

  private updateUser(facts: Record<string, unknown>): void {
    this.user = { ...this.user, ...facts };
    void attempt(() => Reporter.setUser(this.user));
  }
}
