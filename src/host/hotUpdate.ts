import {moduleOf} from './HostModules';

export interface UpdatePackage {
  /** What is new, for the member; may be empty. */
  description: string;
  label: string;
  /** Bytes. */
  packageSize: number;
  isMandatory: boolean;
}
export type UpdateStatus =
  | 'checking'
  | 'downloading'
  | 'installing'
  | 'awaitingUser'
  | 'ignored'
  | 'upToDate'
  | 'installed'
  /** Another update is under way. */
  | 'busy'
  | 'failed';

/** Fetches newer versions of the app's scripts. The phone runs only what the update service has signed. */
export interface HotUpdateApi {
  /** Null when the running version is the newest of the channel that the key stands for. */
  checkForUpdate(deploymentKey: string): Promise<UpdatePackage | null>;
  /** Downloads and installs for the next start; a version that fails there is rolled back. */
  sync(
    options: {deploymentKey: string; installMode: 'nextRestart'; rollbackRetry: {afterHours: number; attempts: number}},
    onStatus: (status: UpdateStatus) => void,
    onProgress: (received: number, total: number) => void,
  ): Promise<void>;
  /** The running version works: it is not rolled back. */
  notifyAppReady(): void;
  allowRestart(): void;
  restartApp(): void;
}
export const HotUpdateClient = moduleOf<HotUpdateApi>('ZinquoHotUpdate');
