import { type HostModule, hostModule } from '#/bridges/host-module';

/** The reason given when there is no update. Any other reason is a failure. */
export const NO_UPDATE = 'NO_UPDATE';

const host: HostModule<'RNCodeUpdateManager'> | undefined = hostModule('RNCodeUpdateManager');

/** Updates the app's own code between releases. Not every host supports this. */
export class CodeUpdateBridge {
  static async checkForUpdate() {
    if (!host) throw new Error('This host does not support code updates');
    return host.checkForUpdate();
  }

  static downloadUpdate = async () => host?.downloadUpdate();
}
