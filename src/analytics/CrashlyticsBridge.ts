import { fire } from '#/bridges/host-module';
import { hostAnalytics } from './host-analytics';

export class CrashlyticsBridge {
  /** The host writes a non-fatal record under that name. */
  static recordCrashlytics(userInfo: object, name?: string): void {
    fire(hostAnalytics.recordCrashlytics(userInfo, name || 'Record Crashlytics'));
  }
}
