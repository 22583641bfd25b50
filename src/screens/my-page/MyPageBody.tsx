/*
 * Puts my page together as one scroll view: the account header, the wallet for a logged-in user,
 * and the menu. Figures come from `useMyPageData` and handlers from `useMyPageActions`, and both
 * are handed down as props; the menu takes only the screen name and looks after itself.
 */
import type { ScrollView as ToolkitScrollView } from 'react-native';
import { RouteName } from '#/base/route-names';
import { useQuerySelector } from '#/store/useQuerySelector';
import { useScrollToTop } from '#/ui/lists/useScrollToTop';
import { ScrollView } from '#/ui/primitives/ScrollView';
import { MyPageMenu } from './MyPageMenu';
import { useMyPageActions } from './useMyPageActions';
import { useMyPageData } from './useMyPageData';
import { UserAuth } from './UserAuth';
import { UserInfo } from './wallet/UserInfo';

export function MyPageBody({ screenName }: { screenName: string }) {
  const [user] = useQuerySelector('Account', account => account.user);
  const { scrollRef } = useScrollToTop<ToolkitScrollView>(RouteName.ZeDare);
  const data = useMyPageData();
  // Needs `data` first: the actions read the subscription flags from it and call its
  // `reloadAfterCharge`, so a finished charge refreshes the figures shown here.
  const actions = useMyPageActions(screenName, data);
  return (
    <ScrollView ref={scrollRef}>
      <UserAuth
        user={user}
        showAutoChargeSettings={data.showAutoChargeSettings}
        onPressLogin={actions.logIn}
        onPressLogout={actions.logOut}
        onPressAccountInfo={actions.openAccount}
        onPressAutoCharge={actions.manageAutoCharge}
      />
      {user && (
        <UserInfo
          wallet={data.wallet}
          cartItemCount={data.cartItemCount}
          wishItemCount={data.wishItemCount}
          isDoublePoint={data.isDoublePoint}
          showAutoChargeButton={data.showAutoChargeButton}
          onPressInfo={actions.openInfo}
          onPressAutoCharge={actions.startAutoCharge}
          onPressCashCharge={actions.chargeCash}
        />
      )}
      <MyPageMenu screenName={screenName} />
    </ScrollView>
  );
}
