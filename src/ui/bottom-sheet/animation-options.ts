import { Easing, type EasingFunction, type EasingFunctionFactory } from 'react-native-reanimated';
import { ScreenState, type SheetThresholds } from './sheet-gestures';

type SheetEasing = EasingFunction | EasingFunctionFactory;

/** Times in milliseconds, lengths in points. */
export interface AnimationOptions extends SheetThresholds {
  backdropOpacity: number;
  /** Fade duration of the backdrop, and of the card in wider layouts. */
  backdropOpacityDuration: number;
  backdropOpacityEasing: SheetEasing;
  /** Duration of the move to each state. Replaces the whole default map, so it must list every state that the sheet moves to. */
  bottomSheetAnimationDuration: Partial<Record<ScreenState, number>>;
  bottomSheetCloseEasing: SheetEasing;
  bottomSheetOpenEasing: SheetEasing;
}

const easing = Easing.bezier(0, 0.5, 0, 1);

export const DEFAULT_ANIMATION_OPTIONS = {
  backdropOpacity: 1,
  backdropOpacityDuration: 300,
  backdropOpacityEasing: easing,
  bottomSheetAnimationDuration: { [ScreenState.NONE]: 200, [ScreenState.HALF]: 300, [ScreenState.FULL]: 500 },
  bottomSheetCloseEasing: easing,
  bottomSheetOpenEasing: easing,
  /** How far the contents are dragged down to close the sheet; on iOS also how far they are pulled past their top. */
  minimumEndReachedThreshold: 150,
  /** A touch on the contents that moves less than this is a tap. */
  minimumScrollThreshold: 10,
} satisfies AnimationOptions;
