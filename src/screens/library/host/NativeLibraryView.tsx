import { useEffect, useRef } from 'react';
import { findNodeHandle, type HostInstance, StyleSheet, UIManager } from 'react-native';
import { RouteName } from '#/base/route-names';
import { hostView } from '#/bridges/host-module';
import { type NativeScreenView, useScreenViewManagerDispatch } from '#/context/native-screen-views';

const RNLibraryView = hostView('RNLibraryView');

/**
 * The host's native library: the bar of sub-tabs, the shelf and the purchased books. It is notified when it comes to
 * the front.
 */
export function NativeLibraryView() {
  const view = useRef<HostInstance>(null);
  const { updateRefs } = useScreenViewManagerDispatch();
  useEffect(() => {
    const { Commands } = UIManager.getViewManagerConfig('RNLibraryView') as Pick<NativeScreenView, 'Commands'>;
    const nativeTag = findNodeHandle(view.current as Parameters<typeof findNodeHandle>[0])!;
    updateRefs({ [RouteName.Library]: { view: view.current, nativeTag, Commands } });
    return () => updateRefs({ [RouteName.Library]: undefined });
  }, [updateRefs]);
  return <RNLibraryView ref={view as never} style={StyleSheet.absoluteFill} />;
}
