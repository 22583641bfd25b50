export const NetworkWarning = {
  networkConnection: { title: '오프라인 상태입니다.', subtitle: '네트워크 연결 확인 후 다시 시도해주세요.' },
  serviceError: { title: '일시적인 오류가 발생했습니다.', subtitle: '잠시 후 다시 시도해주세요.' },
} as const;

/** Texts of the error page, `undefined` without an error. Being offline takes precedence. */
export function useNetworkErrorLabel(isServiceError = false, isNetworkConnected?: boolean) {
  if (!isNetworkConnected) return NetworkWarning.networkConnection;
  return isServiceError ? NetworkWarning.serviceError : undefined;
}
