import NetInfo from '@react-native-community/netinfo';

/** Calls back each time the phone is online again, until the returned function is called. */
export function onNetworkReturn(callback: () => void): () => void {
  let wasOffline = false;
  return NetInfo.addEventListener(({ isConnected }) => {
    if (isConnected && wasOffline) callback();
    // While the connection is unknown (`null`), `wasOffline` stays as it was.
    wasOffline = isConnected === false || (wasOffline && !isConnected);
  });
}
