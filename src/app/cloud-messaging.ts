import { getMessaging, getToken, isDeviceRegisteredForRemoteMessages } from '@react-native-firebase/messaging';
import { Logger } from '#/base/Logger';
import { Storage } from '#/store/Storage';

/** This device's push token at the cloud-messaging service. It is never logged. */
class CloudMessaging {
  token?: string;

  async init() {
    try {
      const messaging = getMessaging();
      if (!isDeviceRegisteredForRemoteMessages(messaging)) return;
      this.token = await getToken(messaging);
      await Storage.setItem('FIREBASE_CLOUD_MESSAGING_TOKEN', this.token);
    } catch (error) {
      Logger.warn(error);
    }
  }
}

export const FirebaseCloudMessaging = new CloudMessaging();
