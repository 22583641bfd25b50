/*
 * Draws a centred notice that a login is required, filling its parent, with a single button. A
 * press asks the host for a login through the account bridge and logs a select event under the
 * caller's screen name. The result of the login isn't tracked here, so the owner decides when to
 * render the cover and when to drop it.
 */
import { memo } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { Analytics } from '#/analytics/Analytics';
import { AccountBridge } from '#/bridges/AccountBridge';
import { fire } from '#/bridges/host-module';
import { RoundButton } from '#/ui/primitives/RoundButton';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { Position } from '#/ui/stacking';
import { VizeDezoz } from '#/ui/theme/colours';

export const LoginText = { Login: '로그인', Logout: '로그아웃' } as const;

interface Props {
  screenName: string;
  onLayout?: ViewProps['onLayout'];
}

/** Covers a screen that has nothing to show without a login. */
export const NeedAuthorization = memo(function NeedAuthorization({ screenName, onLayout }: Props) {
  const login = () => {
    // Not awaited, so the press is logged whether or not the login succeeds later.
    fire(AccountBridge.tryLogin());
    Analytics.logEvent(screenName, 'select', 'login');
  };
  return (
    <View testID="needAuthorization" style={styles.cover} onLayout={onLayout}>
      <ThemedText themeColor={VizeDezoz.fillSecondary} style={styles.notice}>
        로그인이 필요한 서비스입니다.
      </ThemedText>
      <RoundButton text={LoginText.Login} onPress={login} />
    </View>
  );
});

/**
 * The cover shares its `zIndex` with the layer of the network error page, so between siblings the
 * later one is drawn on top.
 */
const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', zIndex: Position.NetworkErrorScreen },
  notice: { fontSize: 15, lineHeight: 18, marginBottom: 16 },
});
