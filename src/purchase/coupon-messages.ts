/** Messages by which the coupon download page reports its result. */
export const CouponAlertMessage = {
  FAIL: '쿠폰 등록 중 오류가 발생했습니다. 잠시 후 다시 시도해주세요.',
  COMPLETED: '이미 발급 가능한 쿠폰을 모두 발급받으셨습니다.',
  ERROR_COUPON_URL: '올바르지 않은 쿠폰입니다.',
  ERROR_REQUEST: '해당 요청을 처리하는 도중에 오류가 발생했습니다. 잠시 후 다시 시도해주세요.',
  PROCESSING: '이미 처리중입니다. 잠시만 기다려주세요.',
  SUCCESS: '쿠폰 지급이 완료되었습니다.',
} as const;
