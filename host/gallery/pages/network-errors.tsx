/*
 * Shows the network error boundary after a failed load, offline and while loading again. The three
 * cases share one connection setting on the host, so the offline case is mounted a second after
 * the others.
 */
import { NavigationContainer } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { NetworkErrorBoundary } from '#/ui/network-error/NetworkErrorBoundary';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { VizeDezoz } from '#/ui/theme/colours';
import { host } from '#host';
import { Group } from '../parts';

export const title = 'Network errors';

/** Sets the phone's connection before the error boundary checks it. */
function State({ name, isOnline, isRefreshing }: { name: string; isOnline: boolean; isRefreshing?: boolean }) {
  // A state initialiser runs once, while this component renders and before its children do. An
  // effect would run after the boundary had rendered. Later renders leave the connection alone, so
  // showing the offline case does not turn it back on.
  useState(() => host.online(isOnline));
  return (
    <Group title={name}>
      <View style={{ width: '100%', height: 320 }}>
        <NetworkErrorBoundary isServiceError isRefreshing={isRefreshing} onRefresh={() => {}}>
          <ThemedText themeColor={VizeDezoz.fillPrimary}>Content</ThemedText>
        </NetworkErrorBoundary>
      </View>
    </Group>
  );
}

export function Page() {
  const [shown, setShown] = useState(1);
  useEffect(() => {
    const wait = setTimeout(() => setShown(2), 1000);
    return () => clearTimeout(wait);
  }, []);
  return (
    <NavigationContainer>
      <State name="The data failed to load" isOnline />
      {shown > 1 && <State name="Offline" isOnline={false} />}
      <State name="Loading again" isOnline isRefreshing />
    </NavigationContainer>
  );
}
