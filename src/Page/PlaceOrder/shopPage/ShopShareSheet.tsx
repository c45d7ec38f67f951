/*
 * Offers the ways to share a shop's micro-store and carries out the chosen one. The sheet only
 * reports the choice through its callback, and shareShop turns a kind and the shop's details into
 * a poster page, a share to Moments or a mini-program card. Nothing here joins the two: whoever
 * holds the sheet opens it through its ref and passes the kind on.
 */
import {Component, createRef} from 'react';
import {ShareChoices} from '../../../Component/ShareChoices';
import {SheetModal} from '../../../Component/SheetModal';
import {AppLoginInfo} from '../../../globals';
import {zq_image_default_avatar_url} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import {MINI_PROGRAM_MICRO, zq_web_url} from '../../../host/settings';
import {toast} from '../../../host/toast';
import {TEXT_NK} from '../../../model/names';
import {linkValue} from '../../../util';
import {PushToNKCustomer} from '../../../webProjects';
import type {ShopDetail} from './records';

/** Where a micro-store can be shared to. */
export const ShopShareKind = {TYPE_WECHAT: 1, TYPE_Moments: 2, TYPE_Poster: 3} as const;
type ShopShareKind = (typeof ShopShareKind)[keyof typeof ShopShareKind];

/** Shares the shop's micro-store. */
export function shareShop(kind: ShopShareKind, {nk_shop_id, store_name, store_label}: ShopDetail): void {
  const name = store_name || TEXT_NK;
  // Built before the id is checked but used only after it: a missing, empty, zero or non-numeric
  // id ends in the toast below.
  const id = linkValue(nk_shop_id ?? '');
  const words = '为您传递心意，鲜花速递到家，欢迎选购！';
  // The member's own shop may have no micro-store yet, so there is no page to share.
  if (!Number(nk_shop_id)) toast(`您还未开通${TEXT_NK}`);
  else if (kind === ShopShareKind.TYPE_Poster)
    void PushToNKCustomer({goPath: `/pagesCommon/sharePoster?ways=self&shop_k=${id}`});
  else if (kind === ShopShareKind.TYPE_Moments)
    NativeApi.share('', '', '2', '', `Zinquo同城花店【${name}】${words}`, '1');
  else
    NativeApi.shareMiniProgram(
      MINI_PROGRAM_MICRO,
      `/pagesShopping/home/index?shop_k=${id}&ways=self`,
      store_label || zq_image_default_avatar_url,
      zq_web_url,
      `【${name}】${words}`,
      '',
    );
}

interface Props {
  store_id: string;
  callback: (kind: ShopShareKind) => void;
}

/** The sheet stays open after a choice, for a link is often shared to several places. */
export class ShopShareSheet extends Component<Props> {
  private sheet = createRef<SheetModal>();

  /**
   * The ref is null until the sheet is mounted, so an earlier call does nothing.
   */
  _show = () => this.sheet.current?.show();
  _hide = () => this.sheet.current?.hide();

  render() {
    const {store_id, callback} = this.props;
    // The login's id is made a text before the strict comparison, so a numeric 20001 still matches
    // '20001'.
    const whose = String(AppLoginInfo?.store_id ?? '') === store_id ? '我' : 'TA';
    return (
      <SheetModal ref={this.sheet} title={`分享${whose}的${TEXT_NK}`}>
        <ShareChoices<ShopShareKind>
          choices={[
            {key: ShopShareKind.TYPE_WECHAT, name: '微信', look: 'wechat'},
            {key: ShopShareKind.TYPE_Moments, name: '朋友圈', look: 'moments'},
          ]}
          onChoose={callback}
        />
      </SheetModal>
    );
  }
}
