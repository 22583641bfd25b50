/*
 * Static tables of the settings screens: titles, rows and footers, with no state and no handlers.
 * Small factories turn a title into a `MenuItem` of one `MenuType`, and `menu` checks each table
 * while keeping its exact row keys. Screens can therefore name a row, such as
 * `AppSettingMenu.Items.NotificationSettings`, and a misspelled key fails to compile. The last
 * table links the qualities that the host stores to the rows of `QualitySettingMenu`.
 */
import type { HostSettings } from '#/bridges/host-contract';

/** Control or symbol at the right end of a menu item. */
export const MenuType = {
  None: 'None',
  Normal: 'Normal',
  Toggle: 'Toggle',
  Radio: 'Radio',
  Outlink: 'Outlink',
} as const;

/**
 * Shares its name with the constant above. Taking the keys works as the type of the values only
 * while each key equals its value, so `Toggle: 'switch'` would break it.
 */
export type MenuType = keyof typeof MenuType;

export interface MenuItem {
  title: string;
  type: MenuType;
  subtitle?: string;
  /** The switch changes only after an answer. */
  isSlow?: boolean;
}

/**
 * `Key` is the union of the row names, so `Items` must hold exactly one entry for each of them.
 */
interface Menu<Key extends string, Footer> {
  Items: Readonly<Record<Key, MenuItem>>;
  Title?: string;
  /** Text below the menu, one line for each text of an array. */
  Footer?: Footer;
}

/**
 * Returns the table unchanged and exists for type inference: `Key` comes from the literal's own
 * row names. Annotating a table with `Record<string, MenuItem>` instead would accept any row name.
 * `Footer` is inferred too, and is `string` for a table without one.
 */
const menu = <Key extends string, Footer extends string | readonly string[] = string>(table: Menu<Key, Footer>) => table;

/**
 * Takes the type first, so that each factory below is bound to one. An undefined subtitle leaves
 * the property out, as spreading `false` adds nothing: `normal('A')` gives only `title` and
 * `type`. An empty subtitle would be kept.
 */
const of =
  (type: MenuType) =>
  (title: string, subtitle?: string): MenuItem => ({
    title,
    type,
    ...(subtitle !== undefined && { subtitle }),
  });
const plain = of('None');
const normal = of('Normal');
const toggle = of('Toggle');
/**
 * The one factory that sets `isSlow`. It takes no subtitle, unlike the others.
 */
const slowToggle = (title: string): MenuItem => ({ ...toggle(title), isSlow: true });
const radio = of('Radio');
const outlink = of('Outlink');

export const ZeDareMenu = menu({
  Items: {
    CustomerCenter: normal('고객센터'),
    Zelkan: slowToggle('완전판 모드'),
    Outlink: outlink('쿠보 웹으로 이동'),
    PanelRecruitment: normal('리서치 참여 신청'),
    Settings: normal('설정'),
  },
});

export const AppSettingMenu = menu({
  Title: '앱 설정',
  Items: {
    DebugViewSettings: toggle('디버그뷰 알림 설정'),
    NotificationSettings: normal('알림 설정'),
    PasscodeLockSettings: normal('잠금 설정'),
  },
});

export const LockRangeSettingMenu = menu({
  Title: '잠금 범위',
  Items: {
    AppLock: toggle('앱 잠금'),
    ShowDownloadedBook: toggle('다운로드된 작품만 보기'),
  },
});

export const PasswordSettingMenu = menu({
  Title: '잠금 비밀번호 설정',
  Items: {
    ChangePassword: plain('잠금 비밀번호 변경하기'),
    ResetPassword: plain('잠금 설정 초기화'),
    UseBiometricsUnlock: toggle('생체 인식 사용'),
  },
  Footer: '잠금 비밀번호를 분실할 경우 앱을 삭제하고 다시 설치해야 합니다.',
});

export const AppPushSettingMenu = menu({
  Title: '전체 알림 설정',
  Items: { PushAlarm: toggle('기기 푸시 알림') },
});

export const EventNotificationSettingMenu = menu({
  Title: '이벤트 알림 설정',
  Items: { EventNotification: normal('이벤트 알림 설정') },
});

export const MarketingPushSettingMenu = menu({
  Title: '마케팅 정보 수신 설정',
  Items: {
    BenefitAlarm: slowToggle('혜택 푸시 알림'),
    EmailAlarm: slowToggle('혜택 이메일 알림'),
    NightAlarm: slowToggle('야간 혜택 푸시 알림(오후 9시~오전 8시)'),
  },
  Footer: '쿠폰, 이벤트, 작품 소식 등 마케팅 정보를 받을 수 있습니다.',
});

export const ModeSettingMenu = menu({
  Title: '모드 설정',
  Items: {
    Dark: radio('다크 모드'),
    Light: radio('라이트 모드'),
    System: radio('시스템 설정을 따름'),
  },
  Footer: '시스템 설정을 따르면 라이트/다크 모드로 자동 전환됩니다.',
});

export const LibrarySettingMenu = menu({
  Title: '내 서재 및 구매 목록 설정',
  Items: {
    AddLocalFile: plain('사용자 파일 추가'),
    ChangeDownloadPath: plain('다운로드 위치 변경'),
    HideCover: toggle('표지 이미지 가리기'),
    ViewRecentReadBook: toggle('읽고 있는 작품 바로 열기'),
  },
});

/**
 * The subtitle of `UserFont` is fixed text for the case that no font is set. The table doesn't
 * follow the user's choice.
 */
export const ViewerSettingMenu = menu({
  Title: '뷰어 설정',
  Items: {
    HideSoftkey: toggle('소프트키 숨기기'),
    SyncReadingNote: toggle('독서노트 자동 동기화'),
    SyncReadingPage: toggle('읽던 페이지 자동 동기화'),
    UserFont: normal('사용자 글꼴 설정', '현재: 설정된 사용자 글꼴 없음'),
  },
});

export const TermMenu = menu({
  Title: '앱 정보 및 이용약관',
  Items: {
    AccountSettings: normal('계정 정보'),
    CompanyInfo: normal('사업자 정보'),
    OpenSourceLibrary: normal('오픈소스 라이선스'),
    Privacy: normal('개인정보 처리방침'),
    ProtectYouth: normal('청소년 보호 정책'),
    Secede: normal('회원탈퇴'),
    TermsOfUser: normal('이용약관'),
    VersionInfo: normal('버전 정보'),
  },
});

export const CustomerCenterMenu = menu({
  Items: {
    FAQ: normal('서비스별 FAQ'),
    FreeChargingStationInquiry: normal('포인트 무료충전소 이용문의'),
    Notice: normal('공지사항'),
    QuvoInquiry: normal('쿠보 이용문의'),
  },
});

export const DeveloperSettingMenu = menu({
  Title: '개발자 설정',
  Items: {
    FeatureFlagId: plain('피쳐 플래그 아이디'),
    ManualUpdateCodePush: normal('최신 코드푸시 번들 다운로드'),
    Onboarding: toggle('온보딩 계속 보기'),
    RemoveAppDataAll: normal('앱 데이터 삭제'),
    ReportTotalViewCount: toggle('콘솔에 전체 뷰 수 출력하기'),
    TestCheckForAppUpdate: normal('앱 업데이트 확인 테스트'),
    Tooltip: normal('툴팁 다시 보기'),
  },
});

export const DownloadSettingMenu = menu({
  Title: '다운로드 및 저장 설정',
  Items: {
    AITTSSpeakerFile: plain('AI 보이스(TTS) 삭제'),
    DeleteFile: plain('임시 데이터 파일 삭제'),
    Quality: normal('만화 다운로드 화질'),
  },
});

/**
 * The order here isn't the screen order: `COMIC_QUALITY_ITEMS` puts the recommended quality first.
 * The footer is an array because it has three lines, while the other footers are single texts.
 */
export const QualitySettingMenu = menu({
  Items: {
    Original: radio('원본 화질', '데이터와 저장 공간을 일반 화질보다 약 2~3배 정도 많이 사용합니다.'),
    Recommended: radio('일반 화질 (권장)', '데이터와 저장 공간을 합리적으로 사용할 수 있습니다.'),
  },
  Footer: [
    '사용자의 기기의 상태에 따라 원본 화질 다운로드가 어려울 수 있습니다. (저사양 기기, 낮은 버전의 OS 등)',
    '화질 옵션 변경 전에 다운로드가 중단된 작품을 다시 이어받을 경우, 변경된 화질 옵션이 적용되지 않습니다.',
    '화질 옵션 변경 전에 다운로드가 중단된 작품은 파일 삭제 후 다시 다운로드해야 화질 옵션이 적용됩니다.',
  ],
});

/** Menu row of each comic quality that the host stores, in screen order. */
export const COMIC_QUALITY_ITEMS: Readonly<Record<HostSettings['comicQualityOnDownload'], MenuItem>> = {
  recommended: QualitySettingMenu.Items.Recommended,
  original: QualitySettingMenu.Items.Original,
};
