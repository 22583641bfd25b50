/*
 * Turns the push payloads of Android and iOS into one common shape. The factory picks the subclass
 * for the running platform; the base constructor stores the payload and classifies the id, and
 * then the subclass fills the remaining fields from that payload. Payload fields are read once, at
 * construction, so a push does not follow later changes of its payload.
 */
import { Logger } from '#/base/Logger';
import type { PushRecord } from '#/bridges/host-contract';
import { hostModule } from '#/bridges/host-module';
import { isAndroid, isIos } from '#/bridges/platform';

/**
 * `debug` prints exactly these fields, so a new one stays out of the log until it is added here.
 */
const FIELDS = [
  'id',
  'isRemotePush',
  'isLocalPush',
  'isBrazePush',
  'pushId',
  'pushCategory',
  'pushUrl',
  'title',
  'body',
  'imageUrl',
] as const;

/**
 * A missing id is tested as an empty text, so the host's pattern decides that case too.
 */
const matches = (pattern: 'REMOTE_PUSH_REGEX' | 'LOCAL_PUSH_REGEX', id = '') =>
  new RegExp(hostModule('RNAppPushManager')[pattern]).test(id);

/** A push in the same form for all platforms and senders. Fields missing from the payload are `undefined`. */
export abstract class AppPush<Payload extends object = object> {
  protected abstract readonly className: string;
  abstract readonly isBrazePush: boolean;
  abstract readonly pushId?: string;
  abstract readonly pushCategory?: string;
  abstract readonly pushUrl?: string;
  abstract readonly title?: string;
  abstract readonly body?: string;
  abstract readonly imageUrl?: string;

  readonly id?: string;
  readonly payload: Payload;
  readonly isRemotePush: boolean;
  readonly isLocalPush: boolean;

  constructor({ id, data }: PushRecord) {
    this.id = id;
    // Missing or null data becomes an empty object, so subclasses can read fields without checking
    // the payload first.
    this.payload = (data ?? {}) as Payload;
    this.isRemotePush = matches('REMOTE_PUSH_REGEX', id);
    this.isLocalPush = matches('LOCAL_PUSH_REGEX', id);
  }

  debug(label?: string): void {
    const lines = FIELDS.map(field => `\t${field}: ${this[field]},`);
    Logger.log([`${label ? `${label} ` : ''}${this.className} {`, ...lines, '}'].join('\n'));
  }
}

interface CloudMessage {
  pushId?: string;
  messageCategory?: string;
  tag?: string;
  deeplinkUrl?: string;
  url?: string;
  title?: string;
  message?: string;
  // Only in pushes from Braze.
  uri?: string;
  t?: string;
  a?: string;
  /** JSON text. */
  extra?: string;
}

function readImageUrl(extra = '{}'): string | undefined {
  try {
    // `snake` must be read first, because it is the default for the other spelling:
    // {"appboy_image_url":"I"} gives 'I', and if both are present, `appboyImageUrl` wins.
    const { appboy_image_url: snake, appboyImageUrl = snake } = JSON.parse(extra) ?? {};
    return appboyImageUrl;
  } catch {
    return undefined;
  }
}

export class AOSAppPush extends AppPush<{ fcmInfo?: CloudMessage }> {
  protected readonly className = 'AOSAppPush';
  /**
   * Initializers run in order after the base constructor has set `payload`, so this line must stay
   * above the fields that read `info`.
   */
  private readonly info = this.payload.fcmInfo ?? {};
  readonly isBrazePush = Boolean(this.info.uri || this.info.extra);
  readonly pushId = this.info.pushId;
  readonly pushCategory = this.info.messageCategory || this.info.tag;
  /**
   * `||` also skips empty text: with `uri` '' and `deeplinkUrl` 'D' the link is 'D'.
   */
  readonly pushUrl = this.info.uri || this.info.deeplinkUrl || this.info.url;
  readonly title = this.info.t || this.info.title;
  readonly body = this.info.a || this.info.message;
  readonly imageUrl = readImageUrl(this.info.extra);
}

interface Alert {
  title?: string;
  body?: string;
}

interface AppleNotification {
  pushId?: string;
  deeplinkUrl?: string;
  url?: string;
  aps?: { alert?: string | Alert; messageCategory?: string; tag?: string };
  // Only in pushes from Braze.
  ab?: { att?: { url?: string } };
  abUri?: string;
}

/**
 * A plain text is the body and leaves the title undefined. The extra check of `alert` is needed
 * because `typeof null` is 'object' too.
 */
const toAlert = (alert: unknown): Alert => (typeof alert === 'string' ? { body: alert } : typeof alert === 'object' && alert ? alert : {});

export class IOSAppPush extends AppPush<AppleNotification> {
  protected readonly className = 'IOSAppPush';
  private readonly alert = toAlert(this.payload.aps?.alert);
  readonly isBrazePush = Boolean(this.payload.ab || this.payload.abUri);
  readonly pushId = this.payload.pushId;
  readonly pushCategory = this.payload.aps?.messageCategory || this.payload.aps?.tag;
  readonly pushUrl = this.payload.abUri || this.payload.deeplinkUrl || this.payload.url;
  readonly title = this.alert.title;
  readonly body = this.alert.body;
  readonly imageUrl = this.payload.ab?.att?.url;
}

export const AppPushFactory = {
  from(record: PushRecord): AppPush | undefined {
    // On a platform that is neither Android nor iOS the result is undefined, which callers must
    // handle.
    if (isAndroid()) return new AOSAppPush(record);
    return isIos() ? new IOSAppPush(record) : undefined;
  },
};
