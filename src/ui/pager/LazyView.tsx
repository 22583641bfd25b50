import { useImperativeHandle, useState } from 'react';
import { View, type ViewProps } from 'react-native';
import { withMemoRef } from '#/ui/primitives/withMemoRef';

export interface LazyViewHandle {
  handleLazyLoad: (isMounted: boolean) => void;
}

interface Props extends ViewProps {
  /** Whether the children are mounted from the start. */
  forceMount?: boolean;
}

/** A view that keeps its place in the layout while its owner mounts and unmounts the children. */
export const LazyView = withMemoRef<LazyViewHandle, Props>(function LazyView({ forceMount = false, children, ...props }, ref) {
  const [isMounted, handleLazyLoad] = useState(forceMount);
  useImperativeHandle(ref, () => ({ handleLazyLoad }), []);
  return <View {...props}>{isMounted && children}</View>;
});
