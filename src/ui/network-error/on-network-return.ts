import NetInfo from '@react-native-community/netinfo';

/** Calls back each time the phone has a connection again, until the returned function is called. */
export function onNetworkReturn(callback: () => void): () => void {
  let wasOffline = false;
  return NetInfo.addEventListener(({ isConnected }) => {
    if (isConnected && wasOffline) callback();
    // Unknown is neither.
    wasOffline = isConnected === false || (wasOffline && !isConnected);
  });
}
