import type { EmitterSubscription } from 'react-native';
import { Logger } from '#/base/Logger';
import { type HostEvents, hostEmitter } from '#/bridges/host-module';
import { Analytics } from './Analytics';
import { hostAnalytics } from './host-analytics';
import { convertError, reportFailure } from './report-failure';

type Operation = (...args: unknown[]) => unknown;

const emitter = hostEmitter('RNAnalyticsManager');

/** Returns the controller's operation with this name, but no method that every object has. */
function findOperation(name: string): Operation | undefined {
  if (name in Object.prototype) return undefined;
  const member: unknown = Reflect.get(Analytics, name);
  return typeof member === 'function' ? (member as Operation) : undefined;
}

async function dispatch(event?: Partial<HostEvents<'RNAnalyticsManager'>['dispatch']> | null): Promise<void> {
  const { methodName = '', args } = event ?? {};
  const operation = findOperation(methodName);
  if (!operation) {
    const error = new Error(`Invalid method name: ${methodName}`);
    if (!Analytics.isDebugBuild) reportFailure(error);
    Logger.error(error);
    return;
  }
  try {
    await operation.apply(Analytics, args ?? []);
  } catch (error) {
    // The controller's own operations report their failures, and rethrow them only in development builds.
    if (!Analytics.isDebugBuild) reportFailure(new Error(`[AnalyticsBridge: ${methodName}] ${convertError(error)}`));
  }
}

async function sendAttributionToolParams(): Promise<void> {
  try {
    hostAnalytics.sendAttributionToolParams(await Analytics.getSerializedAttributionToolParams());
  } catch {
    // The controller has reported the failure. It rethrows only in development builds, which then send nothing.
  }
}

/** Lets the host's own screens call operations of the analytics controller by name, and request the attribution parameters. */
export class AnalyticsBridge {
  static registerDispatchListener = (): EmitterSubscription => emitter.addListener('dispatch', event => void dispatch(event));

  static registerAttributionToolParamsRequiredListener = (): EmitterSubscription =>
    emitter.addListener('attributionToolParamsRequired', () => void sendAttributionToolParams());
}
