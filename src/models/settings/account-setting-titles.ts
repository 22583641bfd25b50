/*
 * Korean display texts for the social login providers and for the account changes made in a web
 * view. Each table is a `Record` over its enum, so a new member without a text fails to compile.
 */
import { SocialProvider } from '#/api/graphql/enums';

export const SocialAccountName: Readonly<Record<SocialProvider, string>> = {
  [SocialProvider.Naver]: '네이버',
  [SocialProvider.Kakao]: '카카오',
  [SocialProvider.Google]: '구글',
  [SocialProvider.Apple]: '애플',
};

/** Changes of account data that the user makes in the host's web view. */
export enum AccountSettingUrlType {
  /**
   * Counts from 0, so a truthiness check would take this member for a missing one.
   */
  InitializePassword,
  ModifyPassword,
  ModifyEmail,
  ModifyId,
}

export const AccountSettingUrlTitle: Readonly<Record<AccountSettingUrlType, string>> = {
  [AccountSettingUrlType.InitializePassword]: '비밀번호 설정',
  [AccountSettingUrlType.ModifyPassword]: '비밀번호 변경',
  [AccountSettingUrlType.ModifyEmail]: '이메일 변경',
  [AccountSettingUrlType.ModifyId]: '아이디 변경',
};
