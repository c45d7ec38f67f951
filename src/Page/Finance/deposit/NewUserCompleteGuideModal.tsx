import {createRef} from 'react';
import {Living} from '../../../Component/Living';
import {ModalCard} from '../../../Component/ModalCard';
import {LocalStorage} from '../../../host/LocalStorage';
import {ShowNewUserCompleteGuideModal} from '../../../host/storageKeys';
import {PushToPage, type RouteName} from '../../../navigation';
import * as s from '../../../style';
import type {Row} from '../../../util';
import {UnlockedCard} from './UnlockedCard';

/** Notes that the news was shown: it comes once on each phone, whoever is logged in. */
export const markUnlockedShown = () => void LocalStorage.keep(ShowNewUserCompleteGuideModal, '1');

/** The news that orders can be taken, above the deposit page. */
export class NewUserCompleteGuideModal extends Living {
  private frame = createRef<ModalCard>();

  _show = () => {
    this.frame.current?.show();
    markUnlockedShown();
  };
  _hide = (then?: () => void) => this.frame.current?.hide(then);
  /** Does nothing when the member has closed the card meanwhile. */
  private open = (name: RouteName, params?: Row) => {
    if (this.frame.current?.isShown) this._hide(() => PushToPage(name, params));
  };

  render() {
    return (
      <ModalCard ref={this.frame} dim={0.2} style={{backgroundColor: s.colorClear, overflow: 'visible', width: 'auto'}}>
        <UnlockedCard leave={this._hide} open={this.open} />
      </ModalCard>
    );
  }
}
