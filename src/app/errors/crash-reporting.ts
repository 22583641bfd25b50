import * as Sentry from '@sentry/react-native';
import type { ComponentType } from 'react';
import { isDevBuild, isStagingBuild } from '#/addresses/build-environment';
import { SESSION_TIMEOUT_MS } from '#/analytics/names';
import { buildSettings } from '#/base/settings';
import { ConstantsBridge } from '#/bridges/ConstantsBridge';
import { isOneStore, isPlayStore } from '#/bridges/platform';
import { beforeSend, withoutSecrets } from './report-filter';

function getProject(): string {
  const { sentryAppStore, sentryOneStore, sentryPlayStore } = buildSettings.keys;
  if (isPlayStore()) return sentryPlayStore;
  return isOneStore() ? sentryOneStore : sentryAppStore;
}

function getEnvironment(): string {
  if (isDevBuild()) return 'dev';
  return isStagingBuild() ? 'staging' : 'production';
}

/** Traces the navigation; the root navigator registers its container here. Development bundles report nothing. */
export const routingInstrumentation = __DEV__ ? undefined : Sentry.reactNavigationIntegration();

if (routingInstrumentation) {
  Sentry.init({
    dsn: getProject() || undefined,
    environment: getEnvironment(),
    release: ConstantsBridge.getCodeBundleId(),
    tracesSampleRate: 0.001,
    sessionTrackingIntervalMillis: SESSION_TIMEOUT_MS,
    enableAppHangTracking: false,
    enableNativeCrashHandling: false,
    enableNdkScopeSync: true,
    // On iOS these contain the queries of all requests, the host's too.
    enableNetworkBreadcrumbs: false,
    // The engine's own functions are "native" in a stack. They create the error of each failed request.
    allowUrls: [...buildSettings.scriptSources.map(source => new RegExp(source)), /^native$/],
    integrations: defaults => [
      ...defaults.filter(({ name }) => name !== 'Breadcrumbs'),
      // The HTTP clients leave breadcrumbs of their own, without secrets.
      Sentry.breadcrumbsIntegration({ fetch: false, xhr: false }),
      routingInstrumentation,
    ],
    beforeSend,
    beforeSendTransaction: withoutSecrets,
  });
}

export const wrap = <Props extends Record<string, unknown>>(Root: ComponentType<Props>): ComponentType<Props> =>
  __DEV__ ? Root : Sentry.wrap(Root);
