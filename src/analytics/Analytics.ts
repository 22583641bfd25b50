/*
 * Fans each reported event, screen view and user property out to the vendor members, and keeps
 * what they share: the shown screen, extra parameters per screen, the debug-view state and the
 * stored user properties. The constructor first builds the forwarding operations and wraps them,
 * together with the controller's own methods, in `guardOperation`. `initIfOnce` then starts the
 * vendors, handing the same emitter to those that take one. User properties are compared with the
 * stored copy before they are sent, and that copy is written afterwards. The module exports one
 * controller for the app to share.
 */
import { getShortDateString } from '#/base/date';
import { within } from '#/base/timing';
import { AccountBridge } from '#/bridges/AccountBridge';
import { ConstantsBridge } from '#/bridges/ConstantsBridge';
import { isIos } from '#/bridges/platform';
import { Storage } from '#/store/Storage';
import { AnalyticsMember, type EventParams } from './AnalyticsMember';
import { Crashlytics } from './Crashlytics';
import { CrossEmitter } from './CrossEmitter';
import type { DebugViewState } from './DebugView';
import { AdvertisingState, Vendor } from './device-ids';
import { guardOperation, type Operation } from './guard-operation';
import { generateTrackingLinkUrl, type InviteLinkParams } from './invite-links';
import { AirbridgeAnalytics } from './members/AirbridgeAnalytics';
import { AmplitudeAnalytics } from './members/AmplitudeAnalytics';
import { AppsFlyerAnalytics } from './members/AppsFlyerAnalytics';
import { BrazeAnalytics } from './members/BrazeAnalytics';
import { FacebookAnalytics } from './members/FacebookAnalytics';
import { FirebaseAnalytics } from './members/FirebaseAnalytics';
import { Sentry } from './Sentry';
import { UserProperty } from './user-property';

const FFID_KEY = 'USER_FFID';
const DEBUG_VIEW_KEY = 'DEBUG_VIEW_STATE';
const PATIENCE_MS = 10_000;

/**
 * A member must list the key, and the value must be new, unless the member accepts repeats. With 1
 * stored, another 1 is held back and 2 passes. The `hasOwn` check lets a first value of
 * `undefined` through, which the comparison alone would take for unchanged. Objects and arrays are
 * compared by identity, so an equal copy counts as a change.
 */
const takesProperty = (member: AnalyticsMember, key: string, value: unknown, stored: Record<string, unknown>) =>
  member.allowUserProperties().includes(key) &&
  (!Object.hasOwn(stored, key) || member.allowSameUserPropertyValue() || stored[key] !== value);

/**
 * Forwards everything that the app reports to the members of all vendors, in a fixed order: each `log…` operation of
 * `AnalyticsMember` that has no version of its own here goes to them unchanged. The controller's operations can be
 * passed around as plain functions, and throw only in development builds.
 */
export class AnalyticsController extends AnalyticsMember {
  private readonly airbridgeAnalytics = new AirbridgeAnalytics();
  private readonly amplitudeAnalytics = new AmplitudeAnalytics();
  private readonly appsFlyerAnalytics = new AppsFlyerAnalytics();
  private readonly brazeAnalytics = new BrazeAnalytics();
  private readonly facebookAnalytics = new FacebookAnalytics();
  private readonly firebaseAnalytics = new FirebaseAnalytics();
  /**
   * Delivery follows this order. Fields are initialised from top to bottom, so the members named
   * here must be declared above the list.
   */
  private readonly analytics: readonly AnalyticsMember[] = [
    this.airbridgeAnalytics,
    this.amplitudeAnalytics,
    this.appsFlyerAnalytics,
    this.brazeAnalytics,
    new Crashlytics(),
    this.facebookAnalytics,
    this.firebaseAnalytics,
    new Sentry(),
  ];
  private readonly emitter = new CrossEmitter();
  private readonly extraParamsMap = new Map<string, EventParams>();
  private isInitialized = false;
  /**
   * The start in progress, shared by callers that arrive meanwhile. It is cleared on success and
   * on failure, so a start that failed early can be tried again.
   */
  private starting: Promise<void> | undefined;
  private debugViewState: DebugViewState = 'PENDING';

  constructor() {
    super('AnalyticsController');
    // Operations are assigned by name to the instance, where they hide the prototype's methods.
    const operations = this as unknown as Record<string, Operation>;
    const ownNames = Object.getOwnPropertyNames(AnalyticsController.prototype).filter(name => name !== 'constructor');
    // Finds just what is declared on the prototype of `AnalyticsMember`: a `log…` function kept in
    // a field would not be forwarded. Names overridden in this class are left out, or their extra
    // work would be lost.
    const forwarded = Object.getOwnPropertyNames(AnalyticsMember.prototype).filter(
      name => (name.startsWith('log') || name === 'setUserId') && !ownNames.includes(name),
    );
    for (const name of forwarded) {
      operations[name] = (...args) => {
        // The host and store pages send null for omitted arguments.
        const given = args.map(arg => arg ?? undefined);
        // Called on the member itself, so `this` is right inside. Results are dropped, so a caller
        // can't wait for a member's work.
        for (const member of this.analytics) (member as unknown as Record<string, Operation>)[name]!(...given);
      };
    }
    for (const name of [...forwarded, ...ownNames]) {
      // Binding comes first, so that an operation still works when detached from the controller.
      // Calls through `this.` inside the class reach the guarded version too. `isDebugBuild` is
      // read through a function, so changing it later takes effect. The private `#start` has no
      // property name and stays unwrapped; its errors surface through `initIfOnce`.
      operations[name] = guardOperation(operations[name]!.bind(this), () => this.isDebugBuild);
    }
  }

  /** Starts the vendors, once per app run. Without a given or stored feature-flag id, the host's is used. */
  async initIfOnce(ffid?: string | null, userId?: string | null): Promise<void> {
    if (this.isInitialized) return;
    // Two calls made before the first start ends share it, and the arguments of the second are
    // ignored.
    this.starting ??= this.#start(ffid ?? '', userId ?? undefined).finally(() => (this.starting = undefined));
    await this.starting;
  }

  async #start(givenFfid: string, userId: string | undefined): Promise<void> {
    const isStored = Boolean(await this.getFfid());
    // A given id wins over a stored one. The host is asked only when there is neither, and its
    // failure does not stop the vendors from starting.
    const ffid = givenFfid || (isStored ? '' : await readHostFfid());
    // Set after the awaits and before the first vendor: a failure up to here allows another
    // attempt, while a failure further down does not start vendors twice.
    this.isInitialized = true;
    const { emitter, logDeeplinkOpened, logFirstLaunch } = this;
    this.airbridgeAnalytics.init(emitter, logDeeplinkOpened);
    this.amplitudeAnalytics.init(emitter, userId);
    this.brazeAnalytics.init(emitter, userId);
    this.facebookAnalytics.init(userId);
    this.firebaseAnalytics.init(emitter, userId);
    this.appsFlyerAnalytics.init(emitter, {
      // The arrow keeps `brazeAnalytics` as `this`; the two operations passed below were bound in
      // the constructor. Braze has been initialised by the time this can be called.
      onAttributionData: data => this.brazeAnalytics.logAttributionData(data),
      onDeeplinkOpened: logDeeplinkOpened,
      onFirstLaunch: logFirstLaunch,
    });
    this.initDebugViewState();
    void this.setUserProperty(UserProperty.CODE_BUNDLE_ID, ConstantsBridge.getCodeBundleId());
    // A stored id is left alone unless the caller gave another one.
    if (ffid || !isStored) this.setFfid(ffid);
  }

  /** Creates an invite link with AppsFlyer for the type "af", otherwise with Airbridge. */
  generateInviteUrl(linkParams: InviteLinkParams, type?: string): Promise<string | undefined> {
    const link = type === 'af' ? this.appsFlyerAnalytics.generateOnelinkUrl(linkParams) : generateTrackingLinkUrl(linkParams);
    return within(PATIENCE_MS, link, 'Invite link');
  }

  setFfid(ffid: string | null): void {
    if (!ffid) throw new Error('ffid is null!');
    // Neither write is awaited, so `getFfid` right after this call need not return the new id yet.
    void this.setUserProperty(UserProperty.FFID, ffid);
    void Storage.setItem(FFID_KEY, ffid);
  }

  getFfid(): Promise<string | undefined> {
    return Storage.getItem<string>(FFID_KEY);
  }

  /** Returns the attribution parameters as URL-encoded JSON, for store pages and the host. */
  async getSerializedAttributionToolParams(): Promise<string | undefined> {
    const params = await this.getAttributionToolParams();
    // `params` is `undefined` after a failure, which has already been reported.
    return params && encodeURIComponent(JSON.stringify(this.resolveParams(params)));
  }

  override async getAttributionToolParams(): Promise<EventParams> {
    const { id: advertisingId } = await within(PATIENCE_MS, AdvertisingState.get(), 'Advertising id');
    const { id: vendorId } = await within(PATIENCE_MS, Vendor.get(), 'Vendor id');
    const device = isIos() ? { ios: { idfa: advertisingId, idfv: vendorId } } : { android: { appSetId: vendorId, gaid: advertisingId } };
    const useDebugView = this.debugViewState === 'ENABLED';
    // Merged into one flat object: for a key used twice, the later member wins, even over
    // `useDebugView`. Nothing is awaited here, so a member has to return a plain object.
    return Object.assign(device, { useDebugView }, ...this.analytics.map(member => member.getAttributionToolParams()));
  }

  override setDebugViewState(state: DebugViewState): void {
    this.debugViewState = state;
    void Storage.setItem(DEBUG_VIEW_KEY, state);
    for (const member of this.analytics) member.setDebugViewState(state);
  }

  initDebugViewState(): void {
    // Goes through `setDebugViewState`, so the members also learn the state when nothing was
    // stored.
    void this.getStoredDebugViewState().then(state => this.setDebugViewState(state ?? 'DISABLED'));
  }

  getStoredDebugViewState(): Promise<DebugViewState | undefined> {
    return Storage.getItem<DebugViewState>(DEBUG_VIEW_KEY);
  }

  /**
   * The controller has no list of its own; `takesProperty` asks each member instead.
   */
  override allowUserProperties(): never {
    throw new Error('직접 호출해서 사용할 수 없습니다.');
  }

  override allowSameUserPropertyValue(): never {
    throw new Error('직접 호출해서 사용할 수 없습니다.');
  }

  override async setUserProperty(key: string, value: unknown): Promise<void> {
    // Must be read before the new value is saved, otherwise the value would look unchanged to
    // `takesProperty`.
    const stored = await this.readUserPropertiesOnStorage([key]);
    for (const member of this.analytics) {
      if (takesProperty(member, key, value, stored)) void member.setUserProperty(key, value);
    }
    await this.saveUserPropertiesOnStorage([[key, value]]);
  }

  override async setUserProperties(properties: Record<string, unknown>): Promise<void> {
    const entries = Object.entries(properties);
    const stored = await this.readUserPropertiesOnStorage(Object.keys(properties));
    for (const member of this.analytics) {
      const taken = entries.filter(([key, value]) => takesProperty(member, key, value, stored));
      if (taken.length > 0) void member.setUserProperties(Object.fromEntries(taken));
    }
    // Saves all entries, including those that no member took.
    await this.saveUserPropertiesOnStorage(entries);
  }

  /** Members log the view before their screen name changes, so they still know the screen being left. */
  override logScreenView(screenName: string): void {
    if (!screenName) return;
    for (const member of this.analytics) {
      member.setPreviousScreenName(this.screenName);
      member.logScreenView(screenName);
      member.setScreenName(screenName);
    }
    // Changed after the loop: within it, the second member would already get the new screen as its
    // previous one.
    this.screenName = screenName;
  }

  override logLogin(method: string, isLastLoginMethod?: boolean): void {
    for (const member of this.analytics) member.logLogin(method, isLastLoginMethod);
    // While the date string equals the stored one, another login updates this property just for
    // members that accept repeated values.
    void this.setUserProperty(UserProperty.LAST_LOGIN_DATE, getShortDateString());
  }

  override logSearch(keyword: string): void {
    for (const member of this.analytics) member.logSearch(keyword);
    void this.setUserProperty(UserProperty.LAST_SEARCH_KEYWORD, keyword);
  }

  /** Sets parameters for later events of the screen, in place of those set before. */
  setExtraParamsMap(screenName: string, params: EventParams): void {
    this.extraParamsMap.set(screenName, params);
  }

  override logEvent(screenName: string, action: string, target?: string, params?: EventParams): void {
    // The call's own parameters win: extras { a: 1, b: 1 } with params { b: 2 } give { a: 1, b: 2
    // }. A screen without extras adds nothing.
    const merged = { ...this.extraParamsMap.get(screenName), ...params };
    for (const member of this.analytics) {
      const { previousScreenName } = member;
      // Comes last, so it replaces a `previousScreenName` passed by the caller.
      member.logEvent(screenName, action, target, { ...merged, previousScreenName });
    }
  }

  /** Logs an event for the screen that is shown, for callers without a screen of their own. */
  dangerouslyLogEvent(action: string, target?: string, params?: EventParams): void {
    for (const member of this.analytics) {
      const { previousScreenName } = member;
      // Unlike `logEvent`, this leaves out the parameters from `setExtraParamsMap`.
      member.logEvent(this.screenName, action, target, { ...params, previousScreenName });
    }
  }
}

/**
 * Declared below the class, which works because it is first used when `#start` runs, after the
 * module has loaded.
 */
const readHostFfid = () => AccountBridge.getFeatureFlagId().catch(() => '');

export const Analytics = new AnalyticsController();
