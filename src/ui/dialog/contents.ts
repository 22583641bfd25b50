import { VizeDezoz, type ThemeColorPair } from '#/ui/theme/colours';

export const ModalType = {
  WaitFree: 'WaitFree',
  OverMaxCommentText: 'OverMaxCommentText',
  NeedsVerifyAdultForContents: 'NeedsVerifyAdultForContents',
  NeedsReverifyAdult: 'NeedsReverifyAdult',
  UnknownAdultStatus: 'UnknownAdultStatus',
  NoticeComment: 'NoticeComment',
  RemoveComment: 'RemoveComment',
  ReportComment: 'ReportComment',
  ReportReply: 'ReportReply',
  RemoveReply: 'RemoveReply',
  AddReply: 'AddReply',
  UserBlock: 'UserBlock',
  UserUnblock: 'UserUnblock',
  NotForSale: 'NotForSale',
  HardDeletedBook: 'HardDeletedBook',
  UnavailableSelect: 'UnavailableSelect',
  ExpiredSelect: 'ExpiredSelect',
  Offline: 'Offline',
  NetworkError: 'NetworkError',
  ServiceError: 'ServiceError',
  AddCart: 'AddCart',
  RemoveRecentReads: 'RemoveRecentReads',
  RemoveInterestContents: 'RemoveInterestContents',
  DisconnectSocialAccount: 'DisconnectSocialAccount',
  SocialAccountError: 'SocialAccountError',
  SocialAccountInternalError: 'SocialAccountInternalError',
  ServiceUnavailable: 'ServiceUnavailable',
  AppPushPermissionRequired: 'AppPushPermissionRequired',
} as const;
export type ModalType = (typeof ModalType)[keyof typeof ModalType];

interface Texts {
  title?: string;
  content?: string;
}

/** Fixed texts, which override the caller's. The caller supplies those that are missing here. */
export const ModalContent: Partial<Record<ModalType, Texts>> = {
  OverMaxCommentText: { title: '글자 수 초과 안내', content: '댓글/답글은 최대 1,000자까지 입력 가능합니다.' },
  NeedsVerifyAdultForContents: {
    title: '성인 인증 안내',
    content: '해당 작품은 성인 인증 후 보실 수 있습니다.\n성인 인증 후에 이용해 주세요.',
  },
  NeedsReverifyAdult: {
    title: '성인 재인증 안내',
    content: '청소년보호법에 따라 성인 인증은 1년간\n유효하며, 기간이 만료되어 재인증이 필요합니다.\n성인 인증 후에 이용해 주세요.',
  },
  UnknownAdultStatus: { title: '성인 인증 안내' },
  NoticeComment: { title: '댓글 작성 유의사항' },
  RemoveComment: { title: '댓글 삭제' },
  ReportComment: { title: '댓글 및 사용자 신고' },
  ReportReply: { title: '답글 및 사용자 신고' },
  RemoveReply: { title: '답글 삭제', content: '답글을 삭제하시겠습니까?' },
  AddReply: { title: '답글 등록', content: '답글을 등록하시겠습니까?' },
  UserBlock: { title: '사용자 차단' },
  UserUnblock: { title: '사용자 차단 해제' },
  NotForSale: { title: '판매 중지 안내', content: '이 회차는 출판사 또는 저작권자의 요청으로 판매가 일시 중지되었습니다.' },
  HardDeletedBook: { title: '영구 삭제된 작품', content: '영구 삭제되어 볼 수 없는 작품입니다.\n결제 후 볼 수 있습니다.' },
  UnavailableSelect: {
    title: '셀렉트 이용 만료 안내',
    content: '셀렉트 서비스가 종료되었거나, 마이 셀렉트에서 삭제 되어 이용할 수 없습니다.',
  },
  ExpiredSelect: {
    title: '셀렉트 구독 만료',
    content: '셀렉트 구독이 만료되어 감상할 수 없습니다.\n소장 또는 대여로 구매 후 감상할 수 있습니다.',
  },
  Offline: { title: '네트워크 연결 안내', content: '오프라인 상태입니다.\n네트워크 연결 확인 후 다시 시도해주세요.' },
  NetworkError: { title: '네트워크 연결 안내', content: '네트워크 연결 상태를 확인 후 다시 시도해주세요.' },
  ServiceError: { title: '일시적 오류 안내', content: '일시적인 오류가 발생했습니다.\n잠시 후 다시 시도해주세요.' },
  AddCart: { title: '전권 카트 담기', content: '카트에 담으면 전권 할인이 적용되지 않습니다.\n그래도 카트에 담겠습니까?' },
  RemoveRecentReads: { title: '최근 본 목록에서 삭제' },
  DisconnectSocialAccount: { title: 'SNS 연동 해제' },
  SocialAccountInternalError: {
    title: 'SNS 연동 실패',
    content: 'SNS 서비스 오류로 로그인에 실패했습니다\n잠시 후 다시 시도해주세요.',
  },
  ServiceUnavailable: { title: '이용불가 안내', content: '점검 또는 장애 상황으로 이용할 수 없습니다.' },
  AppPushPermissionRequired: {
    title: '기기 알림을 허용해주세요',
    content: '업데이트 알림을 받을 수 있도록\n기기 알림을 켜주세요',
  },
};

export interface DialogButton {
  /** Unique in a dialog, since it identifies the button. */
  text: string;
  textTheme?: ThemeColorPair;
  onPress?: () => unknown;
  isVisible?: boolean;
}

export const DefaultCancelButton: DialogButton = { text: '취소' };
export const DefaultConfirmButton: DialogButton = { text: '확인', textTheme: VizeDezoz.fillPrimary };
