import { type HostModule, hostModule } from '#/bridges/host-module';

/** Why there is nothing to download; any other reason is a failure. */
export const NO_UPDATE = 'NO_UPDATE';

const host: HostModule<'RNCodeUpdateManager'> | undefined = hostModule('RNCodeUpdateManager');

/** Updates of the app's own code between releases. They count from the next start on; not every host can make them. */
export class CodeUpdateBridge {
  static async checkForUpdate() {
    if (!host) throw new Error('This host updates no code');
    return host.checkForUpdate();
  }

  static downloadUpdate = async () => host?.downloadUpdate();
}
