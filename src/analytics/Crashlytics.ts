import { getCrashlytics, log, recordError, setAttribute, setUserId } from '@react-native-firebase/crashlytics';
import { unreadableAddresses } from '#/addresses/unreadable';
import { Logger } from '#/base/Logger';
import { toPublicDetails, toPublicError } from '#/base/public-details';
import { AnalyticsMember } from './AnalyticsMember';
import { attempt } from './attempt';
import { CrashlyticsBridge } from './CrashlyticsBridge';
import { DebugView } from './DebugView';
import { TAKEN_PROPERTIES } from './user-property';

const relay = new DebugView('crashlytics');

export class Crashlytics extends AnalyticsMember {
  constructor() {
    super('Crashlytics', relay);
  }

  static log(message: string): void {
    Logger.log(message);
    const told = toPublicDetails(message);
    void attempt(() => log(getCrashlytics(), told));
    relay.logEvent('log', { message: told });
  }

  static error(error: Error): void {
    Logger.error(error);
    const told = toPublicError(error);
    void attempt(() => recordError(getCrashlytics(), told));
    relay.logEvent('fatal', { message: told.message, name: told.name });
  }

  static nonFatal(details: object, name?: string): void {
    const userInfo = toPublicDetails(details);
    void attempt(() => CrashlyticsBridge.recordCrashlytics(userInfo, name));
    relay.logEvent('non_fatal', { name, userInfo });
  }

  override setUserId(id = ''): void {
    super.setUserId(id);
    void attempt(() => setUserId(getCrashlytics(), id));
    relay.setUserId(id);
  }

  override allowUserProperties(): readonly string[] {
    return TAKEN_PROPERTIES.CRASHLYTICS;
  }

  override allowSameUserPropertyValue(): boolean {
    return true;
  }

  override setUserProperty(key: string, value: unknown): Promise<void> {
    const text = String(value ?? '') || 'null';
    return attempt(async () => {
      await setAttribute(getCrashlytics(), key, text);
      relay.setUserProperty(key, text);
    });
  }

  override setUserProperties(properties: Record<string, unknown>): void {
    for (const [key, value] of Object.entries(properties)) void this.setUserProperty(key, value);
  }
}

unreadableAddresses.add((details, reader) => Crashlytics.nonFatal(details, reader));
