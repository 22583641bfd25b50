/*
 * Lays out the wallet panel and the charge buttons from plain props, holding no state of its own.
 * Balances and counts are formatted here and passed to `InfoItem` cells, whose presses all come
 * back through `onPressInfo` with the entry of `MyInfo` that was pressed. The two charge buttons
 * have handlers of their own. Whether the cash button carries the double-point badge is worked out
 * here from the event flag and the platform.
 */
import { StyleSheet, View } from 'react-native';
import type { Wallet } from '#/api/wallet';
import { getNumberWithComma, won } from '#/base/price-and-count-text';
import { ConstantsBridge } from '#/bridges/ConstantsBridge';
import { isAndroid } from '#/bridges/platform';
import { Images } from '#/ui/images';
import { ZEDARE_HORIZONTAL_MARGIN } from '#/ui/layout/sizes';
import { Button, ButtonSize, ButtonTheme } from '#/ui/primitives/Button';
import { FontWeight } from '#/ui/primitives/font-style';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { LandscapeSafeView } from '#/ui/screen/SafeViews';
import { VizeDezoz } from '#/ui/theme/colours';
import { InfoItem } from './InfoItem';
import { type Info, MyInfo } from './my-info';

interface Props {
  /**
   * May be missing or null, in which case the balances and the coupon count show as zero. The cart
   * and wish counts come separately and are not affected.
   */
  wallet?: Wallet | null;
  cartItemCount: number;
  wishItemCount: number;
  /** Whether charging earns double points today. */
  isDoublePoint: boolean;
  showAutoChargeButton: boolean;
  onPressInfo: (info: Info) => void;
  onPressAutoCharge: () => void;
  onPressCashCharge: () => void;
}

/**
 * Shared by the plain button label and `DoublePointLabel`, so both variants read the same.
 */
const CHARGE_LABEL = '쿠보캐시 충전';
/**
 * The counter follows the number without a space, so a count of 3 reads "3개".
 */
const pieces = (count: number) => `${getNumberWithComma(count)}개`;

/** The user's balances and item counts, with the charge buttons. */
export function UserInfo({
  wallet,
  cartItemCount,
  wishItemCount,
  isDoublePoint,
  showAutoChargeButton,
  onPressInfo,
  onPressAutoCharge,
  onPressCashCharge,
}: Props) {
  // The empty object makes the destructuring work without a wallet. The fields are then undefined,
  // and the `|| 0` at each use turns them into zero before formatting.
  const { cashBalance, pointBalance, couponCount } = wallet ?? {};
  // Charges through the platforms' in-app purchase earn no double points.
  const showsDoublePoint = isDoublePoint && isAndroid() && ConstantsBridge.isIapUnavailable();
  // The second row has two cells and an empty flexible view in place of a third. On a panel 300
  // wide each cell is therefore 100 wide and lines up with the row above, while without the filler
  // the two would take 150 each.
  return (
    <LandscapeSafeView themeColor={VizeDezoz.bgBase}>
      <View style={styles.block}>
        <ThemedView themeColor={VizeDezoz.fillSkeletonElevated} style={styles.panel}>
          <View style={styles.row}>
            <InfoItem info={MyInfo.Cash} text={won(cashBalance || 0)} onPress={onPressInfo} />
            <InfoItem info={MyInfo.Point} text={won(pointBalance || 0)} onPress={onPressInfo} />
            <InfoItem info={MyInfo.Coupon} text={pieces(couponCount || 0)} onPress={onPressInfo} />
          </View>
          <View style={styles.row}>
            <InfoItem info={MyInfo.Cart} text={pieces(cartItemCount)} onPress={onPressInfo} />
            <InfoItem info={MyInfo.Wish} text={pieces(wishItemCount)} onPress={onPressInfo} />
            <View style={styles.rest} />
          </View>
        </ThemedView>
        <View style={[styles.row, styles.buttons]}>
          {showAutoChargeButton && (
            <View>
              <Button
                label="자동충전"
                buttonSize={ButtonSize.Large}
                buttonTheme={ButtonTheme.Black}
                fontWeight={FontWeight.SemiBold}
                style={styles.autoCharge}
                onPress={onPressAutoCharge}
              />
              <ThemedImage asset={Images.iconZeDareNew} style={styles.newBadge} />
            </View>
          )}
          <Button
            label={showsDoublePoint ? <DoublePointLabel /> : CHARGE_LABEL}
            buttonSize={ButtonSize.Large}
            buttonTheme={ButtonTheme.Default}
            fontWeight={FontWeight.Bold}
            style={styles.rest}
            onPress={onPressCashCharge}
          />
        </View>
      </View>
    </LandscapeSafeView>
  );
}

/**
 * Stands in for the text label, so it has to set the font size and weight itself, which the button
 * otherwise gets as props.
 */
function DoublePointLabel() {
  return (
    <View style={styles.label}>
      <ThemedText themeColor={VizeDezoz.white} style={styles.labelText}>
        {CHARGE_LABEL}
      </ThemedText>
      <ThemedImage asset={Images.iconDoublePoint} accessibilityLabel="포인트 2배" style={styles.doublePoint} />
    </View>
  );
}

/**
 * `rest` fills the width left in a row, both for the empty cell and for the cash button beside the
 * 120 wide automatic one. `newBadge` is absolute, so it overlaps the button without moving it, and
 * its `pointerEvents` let a tap on the badge reach the button below.
 */
const styles = StyleSheet.create({
  autoCharge: { width: 120 },
  block: { paddingBottom: 20, paddingHorizontal: ZEDARE_HORIZONTAL_MARGIN },
  buttons: { gap: 8, marginTop: 16 },
  doublePoint: { height: 18, marginLeft: 4, width: 18 },
  label: { alignItems: 'center', flexDirection: 'row' },
  labelText: { fontSize: ButtonSize.Large.fontSize, fontWeight: FontWeight.Bold, lineHeight: 18 },
  newBadge: { left: 46, pointerEvents: 'none', position: 'absolute', top: -7 },
  panel: { borderRadius: 6, gap: 8, paddingVertical: 12 },
  rest: { flex: 1 },
  row: { flexDirection: 'row' },
});
