import { Logger } from '#/base/Logger';
import { ScreenLayout } from '#/bridges/ScreenBridge';
import { getScreenLayout } from '#/context/screen-layout';
import { CONTENTS_HOME_LEFT_SIDE_WIDTH, CONTENTS_HOME_RIGHT_SIDE_MIN_WIDTH } from './sizes';

type WideLayout = keyof typeof CONTENTS_HOME_LEFT_SIDE_WIDTH;

/** Whether both columns of the book detail page fit. */
export function isAvailableContentsHomeSplitLayout(width: number, layout: WideLayout = ScreenLayout.REGULAR) {
  return width - CONTENTS_HOME_LEFT_SIDE_WIDTH[layout] >= CONTENTS_HOME_RIGHT_SIDE_MIN_WIDTH[layout];
}

export function getContentsHomeLeftSideWidth(width: number) {
  const layout = getScreenLayout(width);
  if (layout === ScreenLayout.COMPACT) {
    Logger.error('isAvailableContentsHomeSplitLayout을 충족할 때만 사용해주세요.');
    return width;
  }
  return CONTENTS_HOME_LEFT_SIDE_WIDTH[isAvailableContentsHomeSplitLayout(width, layout) ? layout : ScreenLayout.REGULAR];
}
