import { FlagKey } from '#/api/feature-flags';
import { useFeatureFlag } from '#/context/useFeatureFlag';

/** Whether the page has its newer layout, with anchor tabs and the preview in the page. */
export function usePreviewLayoutFlag(): boolean {
  const flag = useFeatureFlag(FlagKey.AppContentsHomePreview);
  return flag !== 'NONE' && flag !== 'CONTROL';
}
