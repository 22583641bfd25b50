/*
 * Supplies the press handlers of my page. Most go through `withSession`, which loads the profile
 * first, or through `open`, which also requires that the user is still on the screen. Login and
 * automatic charging start at once. Charges end in `reloadAfter`, which refreshes the figures when
 * the host's flow is done.
 */
import { useNavigation } from '@react-navigation/native';
import { Analytics } from '#/analytics/Analytics';
import { RouteName } from '#/base/route-names';
import { within } from '#/base/timing';
import { AccountBridge } from '#/bridges/AccountBridge';
import { fire } from '#/bridges/host-module';
import { AutoChargeType, ScreenBridge } from '#/bridges/ScreenBridge';
import { usePressCart, usePressWish } from '#/cart/open-cart-and-wish';
import { navigate } from '#/context/navigate';
import { useOnceAtATime } from '#/hooks/useOnceAtATime';
import { openAccountPage } from '#/links/open-account-page';
import { useLinkOpenQuvo } from '#/links/useLinkOpenQuvo';
import { useLazyLoadMe } from '#/models/account/useLazyLoadMe';
import { AccountSettingUrlType } from '#/models/settings/account-setting-titles';
import { ANONYMOUS_TYPES } from '#/purchase/anonymous-rentals';
import { followScreen, followUser } from '#/store/late-answers';
import { Storage } from '#/store/Storage';
import { ModalType } from '#/ui/dialog/contents';
import { ModalHandler } from '#/ui/dialog/ModalHandler';
import { type Info, MyInfo } from './wallet/my-info';

/**
 * Just the two fields that the fallback in `askForProfile` can also supply.
 */
type Me = Pick<Awaited<ReturnType<ReturnType<typeof useLazyLoadMe>['refetchMe']>>, 'data' | 'isError'>;

const LONGEST_WAIT_MS = 3000;

interface Charging {
  hasBalanceBasedSubscription: boolean;
  hasPeriodSubscription: boolean;
  reloadAfterCharge: () => void;
}

export function useMyPageActions(screenName: string, { hasBalanceBasedSubscription, hasPeriodSubscription, reloadAfterCharge }: Charging) {
  const navigation = useNavigation();
  const once = useOnceAtATime();
  const { data: profile, refetchMe } = useLazyLoadMe();
  const openLink = useLinkOpenQuvo(screenName);
  const openCart = usePressCart(screenName);
  const openWish = usePressWish(screenName);

  const select = (target: string, params?: { button?: string; hasVerifiedPassword?: boolean | null }) =>
    Analytics.logEvent(screenName, 'select', target, params);

  // A rejection becomes an answer: the profile already loaded, if there is one, with `isError`
  // set. So `isError` may come with usable `data`, and an action has to look at both.
  const askForProfile = (): Promise<Me> => within(LONGEST_WAIT_MS, refetchMe(), 'Profile').catch(() => ({ data: profile, isError: true }));

  /**
   * Loads the profile before an action, which renews an expired session. The action runs even if that fails, but not
   * for another user. Further presses meanwhile are ignored.
   */
  const withSession = async (act: (me: Me) => unknown) => {
    const isSameUser = followUser();
    const me = await once('press', askForProfile);
    // `me` is empty if `once` ignored the press.
    if (me && isSameUser()) fire(act(me));
  };

  // The screen is noted at the press, before the profile loads. Logging out uses `withSession`
  // directly, so it goes on even if the user leaves the screen.
  const open = (act: (me: Me) => unknown) => {
    const isSameScreen = followScreen();
    return withSession(me => (isSameScreen() ? act(me) : undefined));
  };

  // Reloads only if the flow resolves; a rejection skips the reload and passes to `fire`.
  const reloadAfter = (flow: Promise<unknown>) => fire(flow.then(reloadAfterCharge));

  const chargeAutomatically = (button: string) => {
    select('button', { button });
    // The period type needs a period subscription and no balance-based one. With both, or with
    // neither, the balance type is opened.
    const isPeriod = hasPeriodSubscription && !hasBalanceBasedSubscription;
    reloadAfter(ScreenBridge.tryAutoCharge(isPeriod ? AutoChargeType.PERIOD : AutoChargeType.BALANCE));
  };

  return {
    logIn() {
      select('login');
      fire(AccountBridge.tryLogin());
    },
    logOut: () =>
      withSession(async () => {
        select('logout');
        // The stored types are cleared only after a logout that took place; if it did not, they
        // stay.
        if (await AccountBridge.tryLogout()) await Storage.setItem(ANONYMOUS_TYPES, {});
      }),
    openAccount: () =>
      open(async ({ data, isError }) => {
        // Without a response, the user may have a password already, so the page for a new one must not open.
        if (!data && isError) return ModalHandler.showModal(ModalType.ServiceError);
        select('account_settings', { hasVerifiedPassword: data?.hasVerifiedPassword });
        if (!data?.hasVerifiedPassword) return openAccountPage(AccountSettingUrlType.InitializePassword);
        // New checks are needed because confirming the password is a second wait, and those made
        // at the press were used up before this action began.
        const isSameUser = followUser();
        const isSameScreen = followScreen();
        const isConfirmed = await ScreenBridge.tryConfirmPassword();
        if (isConfirmed && isSameUser() && isSameScreen()) navigate(navigation, RouteName.AccountSettings);
      }),
    manageAutoCharge: () => chargeAutomatically('auto_charge_setting'),
    startAutoCharge: () => chargeAutomatically('auto_charge'),
    chargeCash: () =>
      open(() => {
        select('button', { button: 'cash_charge' });
        reloadAfter(ScreenBridge.tryCashCharge());
      }),
    openInfo: ({ event, title, url }: Info) =>
      open(() => {
        select(event);
        // The cart and the wish list are recognised by their url and have their own openers. Other
        // entries open as links, where an event named 'coupon' would give the campaign
        // 'select_coupon'.
        if (url === MyInfo.Cart.url) return openCart();
        if (url === MyInfo.Wish.url) return openWish();
        return openLink({ title, url, useSsoLink: true, utmCampaign: `select_${event}` });
      }),
  };
}
