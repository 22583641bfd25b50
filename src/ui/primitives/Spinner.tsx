import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';

/** The phone's own spinner, with the label for screen readers that it lacks. */
export const Spinner = (props: ActivityIndicatorProps) => (
  <ActivityIndicator accessible role="progressbar" accessibilityLabel="불러오는 중" {...props} />
);
