import { StyleSheet, View } from 'react-native';
import { SocialProvider } from '#/api/graphql/enums';
import { SocialAccountName } from '#/models/settings/account-setting-titles';
import { useQuerySelector } from '#/store/useQuerySelector';
import { Images } from '#/ui/images';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { useSocialLogin } from '../social/useSocialLogin';

const PROVIDERS = [
  { provider: SocialProvider.Kakao, on: Images.iconSocialKakaoOn, off: Images.iconSocialKakaoOff },
  { provider: SocialProvider.Naver, on: Images.iconSocialNaverOn, off: Images.iconSocialNaverOff },
  { provider: SocialProvider.Google, on: Images.iconSocialGoogleOn, off: Images.iconSocialGoogleOff },
  { provider: SocialProvider.Apple, on: Images.iconSocialAppleOn, off: Images.iconSocialAppleOff },
];

/** A button for each provider, which links the account there or takes the link back. */
export function SocialLoginList({ screenName }: { screenName: string }) {
  const [emails] = useQuerySelector('Account', ({ socialAccountStatus }) => socialAccountStatus);
  const press = useSocialLogin(screenName);
  return (
    <View style={styles.list}>
      {PROVIDERS.map(({ provider, on, off }) => {
        const isConnected = Boolean(emails[provider]);
        const label = isConnected ? '연동 해제' : '연동';
        return (
          <Pressable
            key={provider}
            accessibilityLabel={`${SocialAccountName[provider]} 계정 ${label}`}
            onPress={() => void press(provider)}
            style={styles.item}
          >
            <ThemedImage asset={isConnected ? on : off} />
            <ThemedText themeColor={isConnected ? VizeDezoz.fillPrimary : VizeDezoz.grey500} style={styles.label}>
              {label}
            </ThemedText>
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  item: { alignItems: 'center', width: 52 },
  label: { fontSize: 13, fontWeight: FontWeight.Medium, lineHeight: 18, marginTop: 6, textAlign: 'center' },
  list: { flexDirection: 'row', gap: 16 },
});
