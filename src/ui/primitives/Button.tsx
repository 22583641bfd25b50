import { memo, type ReactNode } from 'react';
import { StyleSheet, View, type PressableProps, type StyleProp, type TextProps, type ViewStyle } from 'react-native';
import { VizeDezoz, type ThemeColorPair } from '#/ui/theme/colours';
import { useThemeColor } from '#/ui/theme/useColorScheme';
import { FontWeight } from './font-style';
import { Pressable } from './Pressable';
import { ThemedText } from './ThemedText';
import { ThemedView } from './ThemedView';
import { HIT_SLOP } from './touch-slop';

export interface ButtonTheme {
  backgroundTheme: ThemeColorPair;
  borderTheme: ThemeColorPair;
  textTheme: ThemeColorPair;
  subTextOpacity?: number;
  subTextEllipsizeMode?: TextProps['ellipsizeMode'];
}

const { bgBase, blue, fillPrimary, grey300, grey400, grey500, transparent, white } = VizeDezoz;

export const ButtonTheme = {
  Black: { backgroundTheme: bgBase, borderTheme: grey400, textTheme: fillPrimary },
  Comment: { backgroundTheme: transparent, borderTheme: grey300, textTheme: blue },
  Default: { backgroundTheme: blue, borderTheme: blue, textTheme: white, subTextOpacity: 0.8 },
  Gray: { backgroundTheme: bgBase, borderTheme: grey300, textTheme: grey500 },
} satisfies Record<string, ButtonTheme>;

export interface ButtonSize {
  height: number;
  fontSize: number;
  /** Line height of the second line. */
  lineHeight: number;
  iconSize: number;
  iconIndent: number;
  padding: number;
}

export const ButtonSize = {
  Large: { height: 50, fontSize: 15, lineHeight: 18, iconSize: 18, iconIndent: 6, padding: 16 },
  MediumLarge: { height: 40, fontSize: 14, lineHeight: 16, iconSize: 16, iconIndent: 4, padding: 14 },
  Medium: { height: 30, fontSize: 13, lineHeight: 16, iconSize: 14, iconIndent: 4, padding: 8 },
  MediumSmall: { height: 25, fontSize: 11, lineHeight: 13, iconSize: 13, iconIndent: 4, padding: 6 },
} satisfies Record<string, ButtonSize>;

type Weight = (typeof FontWeight)[keyof typeof FontWeight];

/** Font weight of the second line for each weight of the label. */
const SubLabelFontWeightMap: Record<Weight, Weight> = {
  [FontWeight.Bolder]: FontWeight.SemiBold,
  [FontWeight.SemiBolder]: FontWeight.Medium,
  [FontWeight.Bold]: FontWeight.SemiBold,
  [FontWeight.SemiBold]: FontWeight.Medium,
  [FontWeight.Medium]: FontWeight.SemiLight,
  [FontWeight.Regular]: FontWeight.Thin,
  [FontWeight.Light]: FontWeight.Light,
  [FontWeight.SemiLight]: FontWeight.SemiLight,
  [FontWeight.Thin]: FontWeight.Thin,
};

interface Props {
  /** The button styles strings, and renders elements as they are. */
  label: ReactNode;
  subLabel?: ReactNode;
  icon?: ReactNode;
  buttonSize: ButtonSize;
  buttonTheme: ButtonTheme;
  fontWeight?: Weight;
  /** Whether a very short label gets the same side padding as others. */
  fixPadding?: boolean;
  style?: StyleProp<ViewStyle>;
  onPress?: PressableProps['onPress'];
}

const SHORT_LABEL = 3;

export const Button = memo(function Button({
  label,
  subLabel,
  icon,
  buttonSize,
  buttonTheme,
  fontWeight = FontWeight.Medium,
  fixPadding = false,
  style,
  onPress,
}: Props) {
  const { height, fontSize, lineHeight, iconSize, iconIndent, padding } = buttonSize;
  const { backgroundTheme, borderTheme, textTheme, subTextOpacity, subTextEllipsizeMode = 'middle' } = buttonTheme;
  const borderColor = useThemeColor(borderTheme);
  const isWidened = !fixPadding && typeof label === 'string' && label.length < SHORT_LABEL;
  return (
    <ThemedView testID="button" themeColor={backgroundTheme} style={[styles.button, { borderColor, height }, style]}>
      <Pressable hitSlop={HIT_SLOP} onPress={onPress} style={[styles.content, { paddingHorizontal: padding + (isWidened ? 4 : 0) }]}>
        {icon ? <View style={[styles.icon, { width: iconSize, height: iconSize, marginRight: iconIndent }]}>{icon}</View> : null}
        <View style={styles.texts}>
          {typeof label === 'string' && label ? (
            <ThemedText testID="button-label" themeColor={textTheme} style={[styles.label, { fontSize, fontWeight }]}>
              {label}
            </ThemedText>
          ) : (
            label
          )}
          {subLabel ? (
            <View style={styles.subLabel}>
              {typeof subLabel === 'string' ? (
                <ThemedText
                  themeColor={textTheme}
                  numberOfLines={1}
                  ellipsizeMode={subTextEllipsizeMode}
                  style={{
                    fontSize: fontSize - 5,
                    lineHeight,
                    fontWeight: SubLabelFontWeightMap[fontWeight],
                    opacity: subTextOpacity || 1,
                  }}
                >
                  {subLabel}
                </ThemedText>
              ) : (
                subLabel
              )}
            </View>
          ) : null}
        </View>
      </Pressable>
    </ThemedView>
  );
});

const styles = StyleSheet.create({
  button: { borderWidth: 1, borderRadius: 2, overflow: 'hidden' },
  content: { height: '100%', flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  icon: { alignItems: 'center', justifyContent: 'center' },
  texts: { flexShrink: 1, alignItems: 'center', justifyContent: 'center' },
  label: { lineHeight: 18, textAlign: 'center' },
  subLabel: { marginTop: 2 },
});
