import { useRef, useState } from 'react';
import { useSafeAreaInsets } from '#/context/WindowInfo';
import { NAVBAR_HEIGHT } from '#/ui/layout/sizes';
import { useStatusBar } from '#/ui/screen/useStatusBar';
import type { BookPageProps } from '../page-props';

/** Keeps the status bar legible: light on the header's picture, and as the theme has it once the picture has gone up. */
export function useHeaderStatusBar(isSplitLayout: boolean): Pick<BookPageProps, 'onScroll' | 'onSetDelegateHeight'> {
  const { top } = useSafeAreaInsets();
  const place = useRef({ headerHeight: Infinity, offset: 0 });
  const [isOnPicture, setIsOnPicture] = useState(true);
  useStatusBar({ backgroundColor: 'transparent', style: isOnPicture && !isSplitLayout ? 'light' : undefined });

  const move = (moved: Partial<typeof place.current>) => {
    const { headerHeight, offset } = Object.assign(place.current, moved);
    setIsOnPicture(offset + top <= headerHeight - NAVBAR_HEIGHT);
  };
  return {
    onScroll: offset => move({ offset }),
    onSetDelegateHeight: ({ nativeEvent }) => move({ headerHeight: nativeEvent.layout.height }),
  };
}
