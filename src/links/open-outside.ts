import { Linking } from 'react-native';
import { Logger } from '#/base/Logger';

/**
 * Hands an address to the system: the browser, another app, or this one for its own deep links. Opens `fallbackUrl` if
 * there is no app for the address.
 */
export async function openOutside(url: string, fallbackUrl?: string): Promise<void> {
  try {
    await Linking.openURL(url);
  } catch (error) {
    Logger.warn(error);
    if (fallbackUrl) await openOutside(fallbackUrl);
  }
}
