import { useApp } from '#/context/AppContext';
import { useScreenName } from '#/context/route';
import { useSafeAreaInsets } from '#/context/WindowInfo';
import { TAB_BAR_HEIGHT } from '#/ui/layout/sizes';
import { useNotifyRenderStarted } from '#/ui/screen/render-time';
import { useRootView } from '#/ui/screen/useRootView';
import { useStatusBar } from '#/ui/screen/useStatusBar';
import { useToastPosition } from '#/ui/screen/useToastPosition';
import { SearchContainer } from './SearchContainer';

/** The search tab. It starts over when the full-edition mode changes. */
export function ContentsSearch() {
  const { isZelkan } = useApp();
  const { bottom } = useSafeAreaInsets();
  const screenName = useScreenName();
  useRootView();
  useStatusBar({ backgroundColor: 'transparent' });
  useToastPosition({ bottom: TAB_BAR_HEIGHT + bottom });
  useNotifyRenderStarted(screenName);
  return <SearchContainer key={String(isZelkan)} isZelkan={isZelkan} screenName={screenName} />;
}
