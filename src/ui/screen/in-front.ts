import type { ViewProps } from 'react-native';

/**
 * Props for the outermost view of a sheet or modal: VoiceOver stays in it, and its "back" gesture calls `leave`. Other
 * screen readers rely on the window, or on the navigator, which hides the screens below from them.
 */
export const inFront = (leave: () => void) => ({ accessibilityViewIsModal: true, onAccessibilityEscape: leave }) satisfies ViewProps;
