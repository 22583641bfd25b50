import { fire } from '#/bridges/host-module';
import { hostAnalytics } from './host-analytics';

export class CrashlyticsBridge {
  static recordCrashlytics(userInfo: object, name?: string): void {
    fire(hostAnalytics.recordCrashlytics(userInfo, name || 'Record Crashlytics'));
  }
}
