import { NativeModules } from 'react-native';

/** Why there is nothing to download; any other reason is a failure. */
export const NO_UPDATE = 'NO_UPDATE';

interface CodeUpdateModule {
  checkForUpdate(): Promise<{ isAvailable: boolean; reason?: string | null }>;
  /** Fails unless the host has verified that the update is whole and comes from the app's own service. */
  downloadUpdate(): Promise<unknown>;
}

const host: CodeUpdateModule | undefined = NativeModules.RNCodeUpdateManager;

/** Updates of the app's own code between releases. They count from the next start on; not every host can make them. */
export class CodeUpdateBridge {
  static async checkForUpdate() {
    if (!host) throw new Error('This host updates no code');
    return host.checkForUpdate();
  }

  static downloadUpdate = async () => host?.downloadUpdate();
}
