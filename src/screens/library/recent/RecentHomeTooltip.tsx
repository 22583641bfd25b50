import { useEffect, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Storage } from '#/store/Storage';
import { Tooltip } from '#/ui/tooltip/Tooltip';

const SHOW_TOOLTIP_RECENT_HOME = 'SHOW_TOOLTIP_RECENT_HOME';
const SIZE = { height: 38, width: 241 };

/** Explains the press on a book's progress, until the user has opened a book or closed the tooltip. */
export const RecentHomeTooltip = ({ onPress, style }: { onPress: () => void; style: StyleProp<ViewStyle> }) => (
  <Tooltip containerStyle={style} direction="UP" message="여기를 탭하여 뷰어로 이동할 수 있습니다" tooltipSize={SIZE} onPress={onPress} />
);

/** Reads the stored state on each focus, since the settings can bring the tooltip back. */
export function useRecentHomeTooltip(isFocused: boolean) {
  const [isTooltipVisible, setIsTooltipVisible] = useState(false);
  useEffect(() => {
    if (!isFocused) return;
    void Storage.getItem<boolean>(SHOW_TOOLTIP_RECENT_HOME).then(isWanted => setIsTooltipVisible(isWanted ?? true));
  }, [isFocused]);
  return {
    hideTooltip: () => {
      setIsTooltipVisible(false);
      void Storage.setItem(SHOW_TOOLTIP_RECENT_HOME, false);
    },
    isTooltipVisible,
  };
}
