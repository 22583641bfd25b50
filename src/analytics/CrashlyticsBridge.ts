import { fire } from '#/bridges/host-module';
import { hostAnalytics } from './host-analytics';

export class CrashlyticsBridge {
  /** Makes the host write a non-fatal record with this name. */
  static recordCrashlytics(userInfo: object, name?: string): void {
    fire(hostAnalytics.recordCrashlytics(userInfo, name || 'Record Crashlytics'));
  }
}
