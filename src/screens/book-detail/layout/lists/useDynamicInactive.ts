import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { afterLayout } from '#/ui/layout/after-layout';

/** A page keeps its content while fewer screens than this lie above it. */
const MAX_ACTIVE = 2;

/**
 * Empties a list while its page lies deep below other screens. The list keeps its height, and so its scroll offset, which
 * must be fixed before the content goes and until it is back. `activeKey` is the page's route key among the app's open screens.
 */
export function useDynamicInactive(activeKey?: string) {
  const navigation = useNavigation();
  const contentHeight = useRef(0);
  const [blankHeight, setBlankHeight] = useState<number>();
  const [fixedHeight, setFixedHeight] = useState<number>();

  useEffect(() => {
    const screens = navigation.getParent();
    return screens?.addListener('state', () => {
      const { routes } = screens.getState();
      const index = routes.findIndex(({ key }) => key === activeKey);
      if (index >= 0) setBlankHeight(routes.length - 1 - index < MAX_ACTIVE ? undefined : contentHeight.current);
    });
  }, [activeKey, navigation]);
  useEffect(() => afterLayout(() => setFixedHeight(blankHeight)), [blankHeight]);

  return {
    blankHeight: blankHeight === undefined ? undefined : fixedHeight,
    isFixed: blankHeight !== undefined || fixedHeight !== undefined,
    onContentSizeChange: (_width: number, height: number) => {
      contentHeight.current = height;
    },
  };
}
