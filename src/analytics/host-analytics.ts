import { hostModule } from '#/bridges/host-module';

export const hostAnalytics = hostModule('RNAnalyticsManager');
