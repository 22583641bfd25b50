import NetInfo from '@react-native-community/netinfo';
import { isOffline } from './check-network';

/** Calls back each time the phone is online again, until the returned function is called. */
export function onNetworkReturn(callback: () => void): () => void {
  let wasOffline = false;
  return NetInfo.addEventListener(state => {
    if (wasOffline && !isOffline(state)) callback();
    wasOffline = isOffline(state);
  });
}
