/*
 * Draws one sort order as pressable text, with a stronger colour and weight while it is the
 * current one.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { FontWeight } from '#/ui/primitives/font-style';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { useHitSlop } from '#/ui/primitives/touch-slop';
import { VizeDezoz } from '#/ui/theme/colours';

interface Props {
  text: string;
  isActive: boolean;
  onPress(): void;
}

/**
 * The active option gets no press handler, so pressing it again can't trigger another change to
 * the same order. `useHitSlop` is a hook, so it must stay outside any condition.
 */
export const SortOption = memo(function SortOption({ text, isActive, onPress }: Props) {
  return (
    <Pressable aria-selected={isActive} hitSlop={useHitSlop(12, 6)} onPress={isActive ? undefined : () => onPress()}>
      <ThemedText
        themeColor={isActive ? VizeDezoz.fillPrimary : VizeDezoz.fillSecondary}
        style={[styles.text, { fontWeight: isActive ? FontWeight.Medium : FontWeight.Regular }]}
      >
        {text}
      </ThemedText>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  text: { fontSize: 14, lineHeight: 17 },
});
