/*
 * Lays out the purchase buttons side by side on one blue bar, with thin white lines between them.
 * The bar is the shared background, and the buttons take their widths from their flex values.
 * Without any buttons, a skeleton of the same height takes the bar's place.
 */
import { Fragment } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { ActionButtonItem } from '#/purchase/useEBookButtons';
import { HAIRLINE } from '#/ui/layout/hairline';
import { Button, ButtonSize, ButtonTheme } from '#/ui/primitives/Button';
import { FontWeight } from '#/ui/primitives/font-style';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VerticalLine } from '#/ui/primitives/VerticalLine';
import { VizeDezoz } from '#/ui/theme/colours';
import { ActionButtonSkeleton } from '../placeholders/ActionButtonSkeleton';

interface Props {
  /**
   * The buttonType is also the React key, so a type may occur just once in the list.
   */
  buttons: Pick<ActionButtonItem, 'buttonType' | 'flex' | 'label' | 'onPress' | 'subLabel'>[];
  height: number;
}

const RADIUS = 6;
/**
 * Changes are made on a copy, since the Large preset is a shared object.
 */
const SIZE: ButtonSize = { ...ButtonSize.Large, lineHeight: 12, padding: 0 };
const THEME: ButtonTheme = { ...ButtonTheme.Default, subTextEllipsizeMode: 'clip' };

/** Rounds only the outer corners of the bar. */
function getCorners(isFirst: boolean, isLast: boolean): ViewStyle {
  // With two buttons the first gets 6 on the left and 0 on the right, and the second the reverse.
  // A single button is both first and last, so its four corners are round.
  const left = isFirst ? RADIUS : 0;
  const right = isLast ? RADIUS : 0;
  return { borderBottomLeftRadius: left, borderBottomRightRadius: right, borderTopLeftRadius: left, borderTopRightRadius: right };
}

/** Buttons that share one blue bar. */
export function ActionButtonChildren({ buttons, height }: Props) {
  // The skeleton gets the same bar style, so the layout doesn't shift when the buttons arrive.
  if (buttons.length === 0) return <ActionButtonSkeleton height={height} style={styles.bar} />;
  // A missing or zero flex counts as 1, so flex values of 2 and 0 split the bar two to one.
  return (
    <ThemedView themeColor={VizeDezoz.blue} style={[styles.bar, styles.buttons]}>
      {buttons.map(({ buttonType, flex, label, onPress, subLabel }, index) => (
        <Fragment key={buttonType}>
          {index > 0 && (
            <View style={[styles.divider, { height }]}>
              <VerticalLine width={HAIRLINE} themeColor={VizeDezoz.white} style={styles.line} />
            </View>
          )}
          <Button
            buttonSize={SIZE}
            buttonTheme={THEME}
            fixPadding
            fontWeight={FontWeight.SemiBold}
            label={label}
            subLabel={subLabel}
            style={[styles.button, { flex: flex || 1, height }, getCorners(index === 0, index === buttons.length - 1)]}
            onPress={onPress}
          />
        </Fragment>
      ))}
    </ThemedView>
  );
}

/**
 * The bar takes the width that is left beside the toggles in the row of ActionButtons.
 */
const styles = StyleSheet.create({
  bar: { flex: 1, marginRight: 16, borderRadius: RADIUS },
  buttons: { flexDirection: 'row' },
  button: { borderWidth: 0 },
  divider: { width: HAIRLINE, alignItems: 'center', justifyContent: 'center' },
  line: { height: 16, opacity: 0.3 },
});
