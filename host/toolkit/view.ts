import { createContext, type KeyboardEvent, type Ref, use } from 'react';
import { View } from 'react-native-web';
import { device } from '../phone/device';

interface Props {
  'aria-hidden'?: boolean;
  'aria-selected'?: boolean;
  accessibilityRole?: string;
  role?: string;
  onAccessibilityEscape?: () => void;
  onKeyDown?: (event: KeyboardEvent) => void;
}

/** Whether a view is inside a button, where controls hidden from screen readers still take touches. */
export const InButton = createContext(false);

/** Handles the Escape key on an iPhone like VoiceOver's escape gesture. */
const escapeBy = (leave: () => void) => (event: KeyboardEvent) => {
  if (event.key !== 'Escape' || device().os !== 'ios') return;
  event.stopPropagation();
  leave();
};

/** Translates a phone's accessibility props for the browser. */
function usePageProps(props: Props): object {
  const { 'aria-hidden': isHidden, 'aria-selected': isSelected, onAccessibilityEscape } = props;
  const told: Record<string, unknown> = {};
  // Hidden views can't have the keyboard focus either.
  if (isHidden && !use(InButton)) told.inert = true;
  // On a phone any button can be selected, in a browser only tabs and similar roles.
  if (isSelected !== undefined && (props.role ?? props.accessibilityRole) === 'button') told['aria-pressed'] = isSelected;
  if (onAccessibilityEscape) told.onKeyDown = escapeBy(onAccessibilityEscape);
  return Object.keys(told).length > 0 ? { ...props, ...told } : props;
}

// This function renders every view, including those of libraries.
const draw = View.render;
View.render = function PageView(props: Props, ref: Ref<unknown>) {
  return draw(usePageProps(props), ref);
};
