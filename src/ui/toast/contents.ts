/** What the app itself has to say. Whoever shows a toast gives its text: one of these, or a server's or a page's. */
export const ToastText = {
  CouponDownloadComplete: '이미 다운로드 받은 쿠폰입니다.',
  AllCouponDownloadComplete: '이미 모든 쿠폰을 다운로드 받았습니다.',
  PleaseInput: '내용을 입력해 주세요.',
  RemoveComment: '댓글이 삭제되었습니다.',
  RemoveReply: '답글이 삭제되었습니다.',
  AddReply: '답글이 등록되었습니다.',
  ReportAlready: '이미 해당 댓글을 신고했습니다.',
  ReportComplete: '신고가 완료되었습니다.',
  UserBlocked: '차단되었습니다.',
  UserUnblocked: '차단 해제 되었습니다.',
  DownloadStart: '내 서재로 다운로드 중입니다…',
  AlreadyDownloaded: '이미 다운로드한 작품입니다.',
  DisconnectNetwork: '네트워크 연결이 필요합니다.',
  RetryShare: '잠시 후에 다시 시도해주세요.',
  InterestContentsError: '일시적인 오류가 발생했습니다.',
  SeriesSingleBookNotification: '시리즈 전체에 업데이트 알림이 모두 적용됩니다.',
  AlreadyLoggedIn: '이미 로그인된 상태입니다.',
} as const;

/** What the marketing-consent screen shows, followed by the date of the change. */
export const MarketingContent = {
  DisableBenefitAlarm: '쿠보 혜택 푸시 알림 수신이 거부 처리되었습니다. 처리 후에도 1~2일 정도 알림을 받을 수 있습니다.',
  DisableBenefitWithNightAlarm:
    "쿠보 혜택 푸시 알림 수신이 거부 처리되었습니다. '야간 혜택 푸시 알림'도 함께 거부 처리됩니다. 처리 후에도 1~2일 정도 알림을 받을 수 있습니다.",
  DisableEmailAlarm: '쿠보 혜택 이메일 알림 수신이 거부 처리되었습니다.',
  DisableNightAlarm: '쿠보 야간 혜택 푸시 알림 수신이 거부 처리되었습니다. 처리 후에도 1~2일 정도 알림을 받을 수 있습니다.',
  EnableBenefitAlarm: '쿠보 혜택 푸시 알림 수신이 동의 처리되었습니다.',
  EnableEmailAlarm: '쿠보 혜택 이메일 알림 수신이 동의 처리되었습니다.',
  EnableNightAlarm: '쿠보 야간 혜택 푸시 알림 수신이 동의 처리되었습니다.',
  EnableNightWithBenefitAlarm: "쿠보 야간 혜택 푸시 알림 수신이 동의 처리되었습니다. '혜택 푸시 알림'도 함께 동의 처리됩니다.",
} as const;
