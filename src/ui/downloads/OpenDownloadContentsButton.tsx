import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { RoundButton } from '#/ui/primitives/RoundButton';

export const OpenDownloadContentsButton = memo(function OpenDownloadContentsButton({ onPress }: { onPress: () => void }) {
  return <RoundButton text="다운로드된 콘텐츠 보러 가기" onPress={onPress} buttonStyle={styles.button} />;
});

const styles = StyleSheet.create({
  button: { width: 200, marginTop: 8 },
});
