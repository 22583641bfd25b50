import { type QueryClient, QueryObserver, useQueryClient } from '@tanstack/react-query';
import { useLayoutEffect, useState } from 'react';
import { Analytics } from '#/analytics/Analytics';
import { UserProperty } from '#/analytics/user-property';
import { isShallowEqual } from '#/base/value-tests';
import type { HostSettings } from '#/bridges/host-contract';
import { fire } from '#/bridges/host-module';
import { ScreenBridge } from '#/bridges/ScreenBridge';
import { SettingsBridge } from '#/bridges/SettingsBridge';
import { intiSettingState } from '#/store/slices';

const queryKey = ['Settings'];

/**
 * Keeps the `Settings` slice and the host's settings in sync. The returned start task ends with the first read, even if
 * that fails, since the defaults are good enough.
 */
export function useSettings() {
  const queryClient = useQueryClient();
  const [sync] = useState(() => new SettingsSync(queryClient));
  useLayoutEffect(() => {
    fire(sync.load());
    fire(reportDevice(sync));
    return sync.observe();
  }, [sync]);
  return () => sync.load().catch(() => {});
}

class SettingsSync {
  /** Until the host's settings are read, the slice holds defaults, which must never overwrite them. */
  private isLoaded = false;
  private loading?: Promise<HostSettings>;
  private lastSeen: HostSettings;
  /** Settings that changed in the app before the host's settings were read. */
  private readonly changes: Partial<HostSettings> = {};

  constructor(private readonly queryClient: QueryClient) {
    this.lastSeen = queryClient.getQueryData<HostSettings>(queryKey) ?? intiSettingState;
  }

  /** Reads the host's settings into the slice. Changes made meanwhile are kept and sent to the host. */
  load() {
    this.loading ??= this.read().finally(() => {
      this.loading = undefined;
    });
    return this.loading;
  }

  observe() {
    const observer = new QueryObserver<HostSettings>(this.queryClient, {
      queryKey,
      enabled: false,
      initialData: intiSettingState,
      staleTime: Infinity,
      notifyOnChangeProps: ['data', 'isSuccess'],
    });
    return observer.subscribe(({ data, isSuccess }) => {
      if (!isSuccess) return;
      if (this.isLoaded) {
        SettingsBridge.syncSettings(data);
        return;
      }
      const changed = Object.entries(data).filter(([name, value]) => value !== this.lastSeen[name as keyof HostSettings]);
      Object.assign(this.changes, Object.fromEntries(changed));
      this.lastSeen = data;
      fire(this.load());
    });
  }

  private async read() {
    const stored = await SettingsBridge.getSettings();
    const merged: HostSettings = { ...this.lastSeen, ...stored, ...this.changes };
    this.isLoaded = true;
    if (!isShallowEqual(merged, this.lastSeen)) this.queryClient.setQueryData(queryKey, merged);
    else if (!isShallowEqual(stored, merged)) SettingsBridge.syncSettings(merged);
    return merged;
  }
}

async function reportDevice(sync: SettingsSync) {
  const [{ themeMode }, device] = await Promise.all([sync.load(), ScreenBridge.getDeviceInfo()]);
  void Analytics.setUserProperties({
    [UserProperty.DEVICE_RATIO]: device.deviceRatio,
    [UserProperty.DEVICE_HEIGHT]: device.deviceHeight,
    [UserProperty.DEVICE_WIDTH]: device.deviceWidth,
    [UserProperty.APP_THEME]: themeMode && themeMode !== 'system' ? themeMode : `system_${device.systemTheme}`,
  });
}
