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

/** A button speaks for the controls in it, which still take touches. */
export const InButton = createContext(false);

/** The gesture by which VoiceOver leaves what it is in: here the key, on an iPhone alone. */
const escapeBy = (leave: () => void) => (event: KeyboardEvent) => {
  if (event.key !== 'Escape' || device().os !== 'ios') return;
  event.stopPropagation();
  leave();
};

/** What a phone's views tell a screen reader, in the page's own words. */
function usePageProps(props: Props): object {
  const { 'aria-hidden': isHidden, 'aria-selected': isSelected, onAccessibilityEscape } = props;
  const told: Record<string, unknown> = {};
  // What can't be seen isn't for the keyboard either.
  if (isHidden && !use(InButton)) told.inert = true;
  // On a phone any button may be the chosen one, on a page only tabs and the like.
  if (isSelected !== undefined && (props.role ?? props.accessibilityRole) === 'button') told['aria-pressed'] = isSelected;
  if (onAccessibilityEscape) told.onKeyDown = escapeBy(onAccessibilityEscape);
  return Object.keys(told).length > 0 ? { ...props, ...told } : props;
}

// Every view is drawn by this function, those of libraries too.
const draw = View.render;
View.render = function PageView(props: Props, ref: Ref<unknown>) {
  return draw(usePageProps(props), ref);
};
