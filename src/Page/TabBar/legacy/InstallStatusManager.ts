import {LocalStorage} from '../../../host/LocalStorage';

const KEY = 'ZqHadFirstRun';

/** Knows the first run after the installation: nobody is asked for a login during it. */
export class InstallStatusManager {
  private static instance?: InstallStatusManager;
  static getInstance = () => (InstallStatusManager.instance ??= new InstallStatusManager());

  private isFirstRun = LocalStorage.get(KEY).then(
    had => {
      if (!had) void LocalStorage.keep(KEY, true);
      return !had;
    },
    () => false,
  );
  _getInstallStatus = (): Promise<boolean> => this.isFirstRun;
}
