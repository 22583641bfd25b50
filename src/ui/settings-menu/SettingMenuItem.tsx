import { NavigationContext } from '@react-navigation/native';
import { memo, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { type MenuItem, MenuType } from '#/models/settings/settings-menu';
import { HAIRLINE } from '#/ui/layout/hairline';
import { BottomLine } from '#/ui/primitives/BottomLine';
import { Pressable } from '#/ui/primitives/Pressable';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { LandscapeSafeView } from '#/ui/screen/SafeViews';
import { VizeDezoz } from '#/ui/theme/colours';
import { SettingIcon } from './SettingIcon';

/** An entry of a menu table, plus its state at runtime. */
export interface SettingMenuItemProps extends Omit<MenuItem, 'type'> {
  type?: MenuType;
  /** A value, shown before the icon. */
  subText?: string;
  /** State of a switch or radio button. */
  value?: boolean;
  /** Disables only the switch or radio button. The row can still be pressed. */
  disabled?: boolean;
  isHidden?: boolean;
  /** Called by the row and by its switch or radio button. */
  onPress?: () => void;
}

const ROLES = { None: 'button', Normal: 'button', Outlink: 'link', Radio: 'radio', Toggle: 'switch' } as const;

export const SettingMenuItem = memo(function SettingMenuItem({
  title,
  type = MenuType.Normal,
  subtitle,
  subText,
  value = false,
  disabled,
  isHidden,
  isSlow,
  onPress,
}: SettingMenuItemProps) {
  const navigation = useContext(NavigationContext);
  if (isHidden) return null;
  const isControl = type === MenuType.Toggle || type === MenuType.Radio;
  return (
    <LandscapeSafeView themeColor={VizeDezoz.bgBase}>
      <BottomLine height={HAIRLINE} themeColor={VizeDezoz.grey300} style={styles.line} />
      <Pressable
        accessibilityLabel={[title, subtitle, subText].filter(Boolean).join(', ')}
        accessibilityRole={ROLES[type]}
        aria-checked={isControl ? value : undefined}
        pressEventThrottle={0}
        onPress={() => {
          // Every press counts, except after the row has opened another screen.
          if (navigation?.isFocused() ?? true) onPress?.();
        }}
        style={styles.row}
      >
        <View style={[subText ? styles.labelBeforeText : styles.label, subtitle ? styles.labelWithSubtitle : null]}>
          <ThemedText themeColor={VizeDezoz.fillPrimary} style={styles.title}>
            {title}
          </ThemedText>
          {subtitle ? (
            <ThemedText themeColor={VizeDezoz.grey500} style={styles.subtitle}>
              {subtitle}
            </ThemedText>
          ) : null}
        </View>
        {subText ? (
          <ThemedText themeColor={VizeDezoz.grey500} style={[styles.title, styles.subText]}>
            {subText}
          </ThemedText>
        ) : null}
        {type !== MenuType.None && (
          // Screen readers use the row instead of its control. The row also takes presses on a disabled control, and on a
          // slow switch: if touched, that would move at once, and back until the answer comes.
          <View aria-hidden style={[subText ? styles.iconAfterText : styles.icon, disabled || isSlow ? styles.untouchable : null]}>
            <SettingIcon type={type} value={value} disabled={disabled} onValueChange={onPress} />
          </View>
        )}
      </Pressable>
    </LandscapeSafeView>
  );
});

const styles = StyleSheet.create({
  icon: { marginLeft: 16 },
  iconAfterText: { marginLeft: 5 },
  label: { flex: 1 },
  // A long value wraps, rather than narrowing the title.
  labelBeforeText: { flexGrow: 1, marginRight: 16 },
  labelWithSubtitle: { paddingTop: 3 },
  line: { left: 0, position: 'absolute', right: 0, top: 0, width: undefined, zIndex: 1 },
  row: { alignItems: 'center', flexDirection: 'row', minHeight: 44, paddingHorizontal: 16, paddingVertical: 3 },
  subText: { flexShrink: 1, minWidth: 0, textAlign: 'right' },
  subtitle: { fontSize: 11, lineHeight: 15, marginTop: 1 },
  title: { fontSize: 15, lineHeight: 18 },
  untouchable: { pointerEvents: 'none' },
});
