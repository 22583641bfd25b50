import type { ReactNode } from 'react';
import { Modal as ToolkitModal, StyleSheet, View } from 'react-native';
import { Pressable } from '#/ui/primitives/Pressable';
import { inFront } from '#/ui/screen/in-front';
import type { ThemeColorPair } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';

interface Props {
  visible: boolean;
  backdropColor: ThemeColorPair;
  onBackdrop: () => void;
  onBackKey: () => void;
  onDismiss: () => void;
  children: ReactNode;
}

/** A dimmed window above everything else, with the card in its centre. */
export function ModalWrapper({ visible, backdropColor, onBackdrop, onBackKey, onDismiss, children }: Props) {
  const backgroundColor = useThemeColor(backdropColor);
  return (
    <ToolkitModal
      visible={visible}
      transparent
      animationType="fade"
      statusBarTranslucent
      supportedOrientations={['portrait', 'landscape']}
      onRequestClose={onBackKey}
      onDismiss={onDismiss}
    >
      <View {...inFront(onBackKey)} style={[styles.window, { backgroundColor }]} pointerEvents={visible ? 'auto' : 'none'}>
        {/* The card comes first so that the keyboard's and the screen reader's focus starts in it. */}
        <View style={styles.card}>{children}</View>
        <Pressable accessible={false} accessibilityRole="none" tabIndex={-1} style={StyleSheet.absoluteFill} onPress={onBackdrop} />
      </View>
    </ToolkitModal>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  card: { zIndex: 1, maxHeight: '100%' },
});
