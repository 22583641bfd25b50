import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';

/** The phone's own spinner, which says nothing by itself to who can't see it. */
export const Spinner = (props: ActivityIndicatorProps) => (
  <ActivityIndicator accessible role="progressbar" aria-label="불러오는 중" {...props} />
);
