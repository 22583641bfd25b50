import type { ViewStyle } from 'react-native';

export const TooltipType = {
  InterestContentsOn: 'InterestContentsOn',
  InterestContentsOff: 'InterestContentsOff',
  SeriesSingleBookInterestContentsOff: 'SeriesSingleBookInterestContentsOff',
  SeriesSingleBookInterestContentsOn: 'SeriesSingleBookInterestContentsOn',
  SeriesSingleBookNotificationModify: 'SeriesSingleBookNotificationModify',
} as const;
export type TooltipType = (typeof TooltipType)[keyof typeof TooltipType];

interface Content {
  text: string;
  arrowStyle: ViewStyle;
}

const arrowFromRight = (marginRight: number): ViewStyle => ({ alignSelf: 'flex-end', marginRight });

/** Fixed texts and arrow positions, which override the caller's. */
export const TooltipContent: Partial<Record<TooltipType, Content>> = {
  InterestContentsOn: {
    text: '관심 작품으로 등록되었습니다.\n업데이트 알림을 드립니다.',
    arrowStyle: arrowFromRight(80),
  },
  InterestContentsOff: {
    text: '관심 작품이 해제되었습니다.\n업데이트 알림을 받을 수 없습니다.',
    arrowStyle: arrowFromRight(51),
  },
  SeriesSingleBookInterestContentsOff: {
    text: '관심 작품이 해제되었습니다.\n시리즈 전체에 알림이 해제됩니다.',
    arrowStyle: arrowFromRight(51),
  },
  SeriesSingleBookInterestContentsOn: {
    text: '관심 작품으로 등록되었습니다.\n시리즈 전체에 알림이 등록됩니다.',
    arrowStyle: arrowFromRight(40),
  },
  SeriesSingleBookNotificationModify: {
    text: '시리즈 전체에 업데이트 알림이\n적용됩니다.',
    arrowStyle: arrowFromRight(40),
  },
};
