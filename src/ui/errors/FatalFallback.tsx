import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Images } from '#/ui/images';
import { FontWeight } from '#/ui/primitives/font-style';
import { RoundButton } from '#/ui/primitives/RoundButton';
import { ThemedImage } from '#/ui/primitives/ThemedImage';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VizeDezoz } from '#/ui/theme/colours';

export interface FatalFallbackTexts {
  title?: string;
  message?: string;
  recoveryTitle?: string;
  /** Called before the failed part renders again. */
  onRecovery?: () => void;
}

interface Props extends FatalFallbackTexts {
  error?: unknown;
  resetErrorBoundary: () => void;
}

export const FatalFallback = memo(function FatalFallback({
  title,
  message = '재시도 후에도 문제가 계속되면\n고객센터에 문의해주세요.',
  recoveryTitle,
  onRecovery,
  resetErrorBoundary,
}: Props) {
  const recover = () => {
    onRecovery?.();
    resetErrorBoundary();
  };
  return (
    <ThemedView themeColor={VizeDezoz.bgBase} style={styles.fill} testID="fatalFallback">
      <View style={[StyleSheet.absoluteFill, styles.page]} testID="fatalFallbackPage">
        <ThemedImage asset={Images.iconCaution} themeColor={VizeDezoz.grey500} style={styles.icon} />
        <ThemedText themeColor={VizeDezoz.grey500} style={styles.title} textBreakStrategy="balanced">
          {title || '오류가 발생했습니다.'}
        </ThemedText>
        <ThemedText themeColor={VizeDezoz.grey500} style={styles.message}>
          {message}
        </ThemedText>
        <RoundButton text={recoveryTitle || '새로고침'} onPress={recover} />
      </View>
    </ThemedView>
  );
});

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { alignItems: 'center', justifyContent: 'center' },
  icon: { marginBottom: 10 },
  title: { marginBottom: 4, fontSize: 16, fontWeight: FontWeight.SemiBold, lineHeight: 24 },
  message: { marginBottom: 16, fontSize: 13, lineHeight: 20, textAlign: 'center' },
});
