/*
 * Renders nothing itself. It compares the scroll offset with the end of the header and sets the
 * status bar's style from the result.
 */
import type { SharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets, useWindowInfo } from '#/context/WindowInfo';
import { useFollowedState } from '#/hooks/useFollowedState';
import { NAVBAR_HEIGHT } from '#/ui/layout/sizes';
import { useStatusBar } from '#/ui/screen/useStatusBar';
import { getHeaderHeight } from '../header/header-sizes';
import { useIsSplitLayout } from '../useContentsHomeScreenSize';

/** Makes the status bar light over the header's picture. Elsewhere it follows the theme. */
export function StatusBar({ listScrollAnimation }: { listScrollAnimation: SharedValue<number> }) {
  const { top } = useSafeAreaInsets();
  const { width } = useWindowInfo();
  const isSplit = useIsSplitLayout();
  // Offset at which the header's lower end meets the lower edge of the navigation bar.
  const pictureEnd = getHeaderHeight(width) - NAVBAR_HEIGHT - top;
  const isOnPicture = useFollowedState(true, () => {
    'worklet';
    return listScrollAnimation.get() <= pictureEnd;
  });
  // In a split layout the style stays undefined at any offset.
  useStatusBar({ backgroundColor: 'transparent', style: isOnPicture && !isSplit ? 'light' : undefined });
  return null;
}
