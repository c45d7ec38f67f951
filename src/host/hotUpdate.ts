import {addListener, EventName_UpdateStep} from './events';
import {moduleOf} from './HostModules';

export interface UpdatePackage {
  /** What is new, for the member; may be empty. */
  description: string;
  label: string;
  /** Bytes. */
  packageSize: number;
  isMandatory: boolean;
}
/** An update on its way; the sizes are bytes. */
export interface UpdateStep {
  status: 'downloading' | 'installing';
  received: number;
  total: number;
}
/** How an update has ended. `busy`: another one is under way. */
export type UpdateEnd = 'upToDate' | 'installed' | 'busy' | 'failed';
interface UpdateOptions {
  deploymentKey: string;
  installMode: 'nextRestart';
  rollbackRetry: {afterHours: number; attempts: number};
}

/** Fetches newer versions of the app's scripts. The phone runs only what the update service has signed. */
export interface HotUpdateApi {
  /** Null when the newest version of the channel that the key stands for is running, or installed for the next start. */
  checkForUpdate(deploymentKey: string): Promise<UpdatePackage | null>;
  /**
   * Downloads and installs for the next start; a version that fails there is rolled back. Meanwhile the host tells of
   * each step by `EventName_UpdateStep`.
   */
  sync(options: UpdateOptions): Promise<UpdateEnd>;
  /** The running version works: it is not rolled back. */
  notifyAppReady(): void;
  allowRestart(): void;
  restartApp(): void;
}
export const HotUpdateClient = moduleOf<HotUpdateApi>('ZinquoHotUpdate');

/** Installs the newest version of this channel for the next start. */
export async function installUpdate(deploymentKey: string, onStep: (step: UpdateStep) => void): Promise<UpdateEnd> {
  const steps = addListener(EventName_UpdateStep, onStep);
  try {
    const rollbackRetry = {afterHours: 1, attempts: 3};
    return await HotUpdateClient.sync({deploymentKey, installMode: 'nextRestart', rollbackRetry});
  } finally {
    steps.remove();
  }
}
