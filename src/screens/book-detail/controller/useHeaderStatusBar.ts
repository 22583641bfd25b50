import { useState } from 'react';
import { useSafeAreaInsets } from '#/context/WindowInfo';
import { NAVBAR_HEIGHT } from '#/ui/layout/sizes';
import { useStatusBar } from '#/ui/screen/useStatusBar';
import type { BookPageProps } from '../page-props';

/** Keeps the status bar legible: light on the header's picture, and as the theme has it once the picture has gone up. */
export function useHeaderStatusBar(isSplitLayout: boolean): Pick<BookPageProps, 'onScroll' | 'onSetDelegateHeight'> {
  const { top } = useSafeAreaInsets();
  const [headerHeight, setHeaderHeight] = useState(0);
  const [isTransparent, setIsTransparent] = useState(true);
  useStatusBar({ backgroundColor: 'transparent', style: isTransparent && !isSplitLayout ? 'light' : undefined });
  return {
    onScroll: offset => setIsTransparent(offset + top <= headerHeight - NAVBAR_HEIGHT),
    onSetDelegateHeight: ({ nativeEvent }) => setHeaderHeight(nativeEvent.layout?.height ?? 0),
  };
}
