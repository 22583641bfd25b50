import { useQuery } from '@tanstack/react-query';
import { type FlagKey, getFeatureFlag } from '#/api/feature-flags';
import { QueryKey } from '#/store/QueryKey';
import { useFeatureFlagState } from './FeatureFlags';

/** Reports to the server once that the app has read the flag. */
const useLogFeatureFlag = (flagKey: FlagKey) =>
  useQuery({
    queryKey: QueryKey.FeatureFlag(flagKey),
    queryFn: () => getFeatureFlag(flagKey),
    retry: 3,
    staleTime: Infinity,
  });

export function useFeatureFlag<Key extends FlagKey>(flagKey: Key) {
  useLogFeatureFlag(flagKey);
  return useFeatureFlagState()[flagKey];
}
