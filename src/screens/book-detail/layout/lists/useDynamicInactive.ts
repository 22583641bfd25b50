import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';

/** A page keeps its content while fewer screens than this lie above it. */
const MAX_ACTIVE = 2;

/**
 * Blanks a list of a page that lies deep under others. The blank is as high as the content, so that the list keeps its offset.
 * `activeKey` is of the page's entry among the app's open screens.
 */
export function useDynamicInactive(activeKey?: string) {
  const navigation = useNavigation();
  const contentHeight = useRef(0);
  const [blankHeight, setBlankHeight] = useState<number>();

  useEffect(() => {
    const screens = navigation.getParent();
    return screens?.addListener('state', () => {
      const { routes } = screens.getState();
      const index = routes.findIndex(({ key }) => key === activeKey);
      if (index >= 0) setBlankHeight(routes.length - 1 - index < MAX_ACTIVE ? undefined : contentHeight.current);
    });
  }, [activeKey, navigation]);

  return {
    blankHeight,
    onContentSizeChange: (_width: number, height: number) => {
      contentHeight.current = height;
    },
  };
}
