import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Pressable } from '#/ui/primitives/Pressable';
import { inFront } from '#/ui/screen/in-front';
import type { ThemeColorPair } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import { ModalWindow } from './ModalWindow';
import type { ModalWindowProps } from './useModalWindow';

interface Props {
  modal: ModalWindowProps;
  /** False while the dialog closes, when presses are ignored. */
  isActive: boolean;
  backdropColor: ThemeColorPair;
  onBackdrop: () => void;
  onBackKey: () => void;
  children: ReactNode;
}

/** A dimmed window above everything else, with the card in its centre. */
export function ModalWrapper({ modal, isActive, backdropColor, onBackdrop, onBackKey, children }: Props) {
  const backgroundColor = useThemeColor(backdropColor);
  return (
    <ModalWindow animationType="fade" {...modal} onRequestClose={onBackKey}>
      <View {...inFront(onBackKey)} style={[styles.window, { backgroundColor }]} pointerEvents={isActive ? 'auto' : 'none'}>
        {/* The card comes first so that the keyboard's and the screen reader's focus starts in it. */}
        <View style={styles.card}>{children}</View>
        <Pressable accessible={false} accessibilityRole="none" tabIndex={-1} style={StyleSheet.absoluteFill} onPress={onBackdrop} />
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  card: { zIndex: 1, maxHeight: '100%' },
});
