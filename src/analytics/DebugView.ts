import { DebugViewApi } from '#/api/services';
import { DisplayType, Logger } from '#/base/Logger';
import { ConstantsBridge } from '#/bridges/ConstantsBridge';

export type DebugViewState = 'PENDING' | 'ENABLED' | 'DISABLED';

type Facts = Record<string, unknown>;

/** App and device data, requested from the host once for all debug views. */
let deviceFacts: Promise<{ appInfo: Facts; deviceInfo: Facts }> | undefined;

async function readDeviceFacts() {
  const appInfo = {
    appId: ConstantsBridge.getAppId(),
    appVersion: ConstantsBridge.getBinaryVersion(),
    codeBundleId: ConstantsBridge.getCodeBundleId(),
  };
  const deviceId = ConstantsBridge.getDeviceId();
  const deviceNick = (await ConstantsBridge.getDeviceNick()) || 'Unknown';
  return { appInfo, deviceInfo: { deviceId, deviceNick } };
}

/** Shows testers what one member hands to its vendor, live, while the debug view is switched on. */
export class DebugView {
  private userInfo: Facts = {};
  private deviceInfo: Facts = {};
  private appInfo: Facts = {};
  private userProperties: Facts = {};
  private state: DebugViewState = 'PENDING';
  private pendingEvents: [eventName: string, params: object][] = [];

  constructor(
    private readonly toolSignature: string,
    private readonly useLogger = false,
  ) {
    deviceFacts ??= readDeviceFacts();
    // The debug view works without the device data too.
    deviceFacts.then(facts => Object.assign(this, facts)).catch(() => {});
  }

  setState(state: DebugViewState): void {
    this.state = state;
    if (state === 'PENDING') return;
    const events = this.pendingEvents;
    this.pendingEvents = [];
    if (state === 'ENABLED') events.forEach(event => this.sendEvent(...event));
  }

  setUserId(userId: string | undefined): void {
    this.userInfo = { ...this.userInfo, userId };
    this.display('setUserId', { userId });
  }

  updateUserInfo(info: Facts): void {
    this.userInfo = { ...this.userInfo, ...info };
  }

  setUserProperty(key: string, value: unknown): void {
    this.userProperties = { ...this.userProperties, [key]: value };
    this.display('setUserProperty', { key, value });
  }

  setUserProperties(properties: Facts): void {
    this.userProperties = { ...this.userProperties, ...properties };
    this.display('setUserProperties', { properties });
  }

  logEvent(eventName: string, params: object = {}): void {
    if (this.state === 'ENABLED') this.sendEvent(eventName, params);
    if (this.state === 'PENDING') this.pendingEvents.push([eventName, params]);
    this.display(eventName, params, true);
  }

  sendEvent(eventName: string, params: object = {}): void {
    const { appInfo, deviceInfo, toolSignature, userInfo, userProperties } = this;
    postDebugEvent({
      appInfo,
      deviceInfo,
      deviceNick: deviceInfo.deviceNick,
      eventName,
      eventParams: { ...params },
      timestamp: Date.now(),
      toolSignature,
      userInfo,
      userProperties,
      version: 1,
    });
  }

  private display(eventName: string, params: object, isEvent?: boolean): void {
    if (!this.useLogger) return;
    Logger.display(DisplayType.ANALYTICS, { eventName, isEvent, params, toolSignature: this.toolSignature });
  }
}

/** Sends a debug event without retries. The HTTP client reports failures. */
function postDebugEvent(body: Facts): void {
  DebugViewApi.post({ url: 'logs', params: body }).catch(() => {});
}
