import { ScrollView, StyleSheet, View } from 'react-native';
import { Analytics } from '#/analytics/Analytics';
import { isAndroid } from '#/bridges/platform';
import { useSafeAreaInsets } from '#/context/WindowInfo';
import { openAccountPage } from '#/links/open-account-page';
import { useOpenSecedeWebView } from '#/links/openers';
import { AccountSettingUrlType } from '#/models/settings/account-setting-titles';
import { useQuerySelector } from '#/store/useQuerySelector';
import { COMMON_SECTION_HORIZONTAL_SPACING } from '#/ui/layout/sizes';
import { FontWeight } from '#/ui/primitives/font-style';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { LandscapeSafeView } from '#/ui/screen/SafeViews';
import { VizeDezoz } from '#/ui/theme/colours';
import { MenuList, NewMenuItem } from './MenuList';
import { SocialLoginList } from './SocialLoginList';

export function AccountSettingsBody({ screenName }: { screenName: string }) {
  const [{ email, hasUpdatedUsername, user }] = useQuerySelector('Account');
  const openSecede = useOpenSecedeWebView();
  const { bottom } = useSafeAreaInsets();

  const onPress = (target: string, open: () => void) => () => {
    Analytics.logEvent(screenName, 'select', target);
    open();
  };
  const opens = (target: string, type: AccountSettingUrlType) => onPress(target, () => openAccountPage(type));

  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={{ paddingBottom: bottom }}>
      <LandscapeSafeView themeColor={VizeDezoz.bgBase} style={styles.column}>
        <View style={styles.account}>
          <ThemedText themeColor={VizeDezoz.fillPrimary} style={styles.id}>
            {user?.id}
          </ThemedText>
          <ThemedText themeColor={VizeDezoz.fillTertiary} style={styles.email}>
            {email}
          </ThemedText>
          <SocialLoginList screenName={screenName} />
        </View>
        <MenuList
          items={[
            {
              title: '아이디 변경',
              subtitle: hasUpdatedUsername === false ? '1회 변경 가능' : undefined,
              isHidden: Boolean(hasUpdatedUsername),
              onPress: opens('change_id', AccountSettingUrlType.ModifyId),
            },
            { title: '비밀번호 변경', onPress: opens('change_password', AccountSettingUrlType.ModifyPassword) },
            { title: '이메일 변경', onPress: opens('change_email', AccountSettingUrlType.ModifyEmail) },
          ]}
        />
        {isAndroid() && (
          <View style={styles.secede}>
            <NewMenuItem title="회원탈퇴" onPress={onPress('secede', openSecede)} />
          </View>
        )}
      </LandscapeSafeView>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  account: { alignItems: 'center', paddingBottom: 32, paddingTop: 24 },
  column: { paddingLeft: COMMON_SECTION_HORIZONTAL_SPACING, paddingRight: COMMON_SECTION_HORIZONTAL_SPACING },
  email: { fontSize: 13, lineHeight: 18, marginBottom: 24, marginTop: 4, maxWidth: '100%', textAlign: 'center' },
  id: { fontSize: 20, fontWeight: FontWeight.Bold, lineHeight: 26, maxWidth: '100%', textAlign: 'center' },
  secede: { marginTop: 8 },
});
