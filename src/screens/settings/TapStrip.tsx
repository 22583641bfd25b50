import { Pressable } from '#/ui/primitives/Pressable';

interface Props {
  height: number;
  onPress: () => void;
}

/** Blank space above a group of settings. Pressing it many times shows hidden settings. */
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
