import { useImperativeHandle, useState } from 'react';
import { View, type ViewProps } from 'react-native';
import { withMemoRef } from '#/ui/primitives/withMemoRef';

export interface LazyViewHandle {
  handleLazyLoad: (isMounted: boolean) => void;
}

interface Props extends ViewProps {
  /** Draws the children from the start. */
  forceMount?: boolean;
}

/** Keeps its place on the screen, and has children only while its owner wants them. */
export const LazyView = withMemoRef<LazyViewHandle, Props>(function LazyView({ forceMount = false, children, ...props }, ref) {
  const [isMounted, handleLazyLoad] = useState(forceMount);
  useImperativeHandle(ref, () => ({ handleLazyLoad }), []);
  return <View {...props}>{isMounted && children}</View>;
});
