/*
 * Supplies the steps that the inherited check leaves open: which store version counts, how the app
 * or its hot update is fetched, and where progress goes. Outside iOS the store version is '0'.
 */
import {VersionCheck as Check, type Versions} from '../../../Component/update/VersionCheck';
import {codePushVersion} from '../../../host/settings';
import {toAppMarket} from '../../../services/market';
import * as s from '../../../style';

interface Props {
  onProgress: (percent: number, kilobytes?: number) => void;
}

/** The developers' own look for updates, which tells how much has arrived. */
export class VersionCheck extends Check<Props> {
  protected busy = '检测失败，请稍后再试';
  protected inStore = (versions: Versions) => (s.isIOS() ? (versions.app_new_version ?? '0') : '0');
  protected updateApp = () => void toAppMarket();
  /**
   * Compares as numbers, because as text '10' would come before '9'. Without an offered version
   * '0' is used, so an installed 3 counts as the newest.
   */
  protected next = ({app_new_hot_version = '0'}: Versions) =>
    Number(codePushVersion) < Number(app_new_hot_version) ? this._checkForUpdate() : this.sayNewest();
  protected progress = (percent: number, kilobytes?: number) => this.props.onProgress(percent, kilobytes);
}
