import { Linking } from 'react-native';
import { Logger } from '#/base/Logger';

/** Hands an address to the system: the browser, another app, or this one for its own deep links. */
export async function openOutside(url: string): Promise<void> {
  try {
    await Linking.openURL(url);
  } catch (error) {
    Logger.warn(error);
  }
}
