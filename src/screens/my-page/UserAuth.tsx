/*
 * Draws the account header from its props and keeps no state of its own. With a user it shows the
 * masked id and the account links, without one a request to log in. The same test on `user` picks
 * the button's label, theme and handler, so these three change together.
 */
import { StyleSheet, View } from 'react-native';
import { useWindowInfo } from '#/context/WindowInfo';
import type { AccountState } from '#/store/slices';
import { Images } from '#/ui/images';
import { ZEDARE_HORIZONTAL_MARGIN } from '#/ui/layout/sizes';
import { LoginText } from '#/ui/login/NeedAuthorization';
import { Button, ButtonSize, ButtonTheme } from '#/ui/primitives/Button';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { useHitSlop } from '#/ui/primitives/touch-slop';
import { VerticalLine } from '#/ui/primitives/VerticalLine';
import { LandscapeSafeView } from '#/ui/screen/SafeViews';
import { VizeDezoz } from '#/ui/theme/colours';
import { maskId } from './masking';

interface Props {
  user: AccountState['user'];
  /**
   * Has an effect only with a user, since the link it controls sits inside the logged-in branch.
   */
  showAutoChargeSettings: boolean;
  onPressLogin: () => void;
  onPressLogout: () => void;
  onPressAccountInfo: () => void;
  onPressAutoCharge: () => void;
}

/** Width of the logout button and the margins. */
const WIDTH_BESIDE_ID = 161;

/** The user's id and account links, or a prompt to log in. */
export function UserAuth({ user, showAutoChargeSettings, onPressLogin, onPressLogout, onPressAccountInfo, onPressAutoCharge }: Props) {
  // Limits the id so that a long one wraps instead of pushing the button out of the row. At a
  // window width of 360 the text gets 360 - 161 = 199, and two lines at most.
  const { width } = useWindowInfo();
  // The id is nested in the outer text so that the suffix flows on behind it and counts towards
  // the same two lines. The button's `key` changes with the login, which makes React mount a new
  // button rather than carry over the old one's internal state.
  return (
    <LandscapeSafeView themeColor={VizeDezoz.bgBase}>
      <View style={styles.header}>
        {user ? (
          <View>
            <ThemedText themeColor={VizeDezoz.fillPrimary} numberOfLines={2} style={[styles.text, { maxWidth: width - WIDTH_BESIDE_ID }]}>
              <ThemedText themeColor={VizeDezoz.fillPrimary} style={styles.id}>
                {maskId(user.id)}
              </ThemedText>
              님
            </ThemedText>
            <View style={styles.links}>
              <TextLink text="내 정보" onPress={onPressAccountInfo} />
              {showAutoChargeSettings && (
                <>
                  <VerticalLine themeColor={VizeDezoz.grey300} style={styles.line} />
                  <TextLink text="자동충전 관리" onPress={onPressAutoCharge} />
                </>
              )}
            </View>
          </View>
        ) : (
          <ThemedText themeColor={VizeDezoz.fillPrimary} style={styles.text}>
            로그인이 필요합니다.
          </ThemedText>
        )}
        <Button
          key={user ? LoginText.Logout : LoginText.Login}
          label={user ? LoginText.Logout : LoginText.Login}
          buttonSize={ButtonSize.MediumLarge}
          buttonTheme={user ? ButtonTheme.Gray : ButtonTheme.Default}
          onPress={user ? onPressLogout : onPressLogin}
        />
      </View>
    </LandscapeSafeView>
  );
}

/**
 * The text is only 16 high, so the hit slop enlarges the touch area without moving the layout. The
 * hook is called inside the JSX, which is fine as long as it runs on every render; do not put it
 * behind a condition.
 */
function TextLink({ text, onPress }: { text: string; onPress: () => void }) {
  return (
    <Pressable hitSlop={useHitSlop(4, 4)} onPress={onPress} style={styles.link}>
      <ThemedText themeColor={VizeDezoz.fillSecondary} style={styles.linkText}>
        {text}
      </ThemedText>
      <ThemedImage asset={Images.iconArrowRightThin14} themeColor={VizeDezoz.fillSecondary} />
    </Pressable>
  );
}

/**
 * The header's height is fixed, so its content has to fit: a two-line id takes 48, the links'
 * margin 6 and their text 16, which makes 70 of the 90 at the default font scale.
 */
const styles = StyleSheet.create({
  header: {
    alignItems: 'center',
    flexDirection: 'row',
    height: 90,
    justifyContent: 'space-between',
    marginHorizontal: ZEDARE_HORIZONTAL_MARGIN,
  },
  id: { fontSize: 20, fontWeight: FontWeight.Bold },
  line: { height: 10, marginHorizontal: 8 },
  link: { alignItems: 'center', flexDirection: 'row' },
  links: { alignItems: 'center', flexDirection: 'row', marginTop: 6 },
  linkText: { fontSize: 13, lineHeight: 16 },
  text: { fontSize: 18, lineHeight: 24 },
});
