import { Pressable } from '#/ui/primitives/Pressable';

interface Props {
  height: number;
  onPress: () => void;
}

/** Blank room above a group of settings that those who know of it press many times, to see what readers don't need. */
export function TapStrip({ height, onPress }: Props) {
  return (
    <Pressable
      accessible={false}
      accessibilityRole="none"
      focusable={false}
      pressEventThrottle={0}
      onPress={onPress}
      style={{ height }}
      testID="tapStrip"
    />
  );
}
