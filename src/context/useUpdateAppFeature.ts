import { useCallback } from 'react';
import { SettingsBridge } from '#/bridges/SettingsBridge';
import { useAppDispatch } from './AppContext';

export function useUpdateAppFeature() {
  const { updateFeature } = useAppDispatch();
  return useCallback(async () => {
    // If the request fails, the features stay as they were.
    const feature = await SettingsBridge.getAppFeature().catch(() => null);
    if (feature) updateFeature(feature);
  }, [updateFeature]);
}
