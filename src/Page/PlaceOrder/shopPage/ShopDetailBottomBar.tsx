/*
 * Offers calling, chatting and ordering at the foot of a shop's page. Calls and chats go through
 * the ShopContact that is rendered beside the buttons and reached by ref. An order first has to
 * pass mayOrderTo, then either returns to the opener or goes on to the order page. The bar
 * remembers as text the record it last drew and redraws when that text changes.
 */
import {createRef} from 'react';
import {View} from 'react-native';
import {Button} from '../../../Component/Button';
import {Living} from '../../../Component/Living';
import {ShopContact} from '../../../Component/shops/ShopContact';
import {StoreContactCode} from '../../../model/shop';
import {GoBack, PushToPage} from '../../../navigation';
import {isOwnShop, mayOrderTo} from '../../../services/shops';
import * as s from '../../../style';
import {isOn} from '../../../util';
import type {ShopDetail} from './records';

interface Props {
  storeInfo: ShopDetail;
  /** The member is choosing the shop of an order: it goes back to the opener. */
  isAssign: boolean;
  refresh: () => void;
  callback: () => void;
}

/** Calls the shop, writes to it or gives it an order; nothing on one's own page. */
export class ShopDetailBottomBar extends Living<Props> {
  private contact = createRef<ShopContact>();
  private shown = '';

  /**
   * Compares with what was drawn, not with the previous props, so a record altered in place is
   * noticed too. Changes of isAssign or callback alone do not redraw, but order reads them from
   * the props at the tap.
   */
  shouldComponentUpdate({storeInfo}: Props) {
    return JSON.stringify(storeInfo) !== this.shown;
  }

  private order = async () => {
    const {storeInfo, isAssign, callback} = this.props;
    // The check is awaited, so gone is read only afterwards: a bar that has left the screen
    // meanwhile must not navigate.
    if (!(await mayOrderTo(storeInfo)) || this.gone) return;
    if (isAssign) {
      // The opener is told first, while this page still stands; then the page closes.
      callback();
      return GoBack();
    }
    const {store_id, store_name, member_id, store_address, store_mobile} = storeInfo;
    PushToPage('PlaceOrderPage', {
      storeData: {store_id, store_name, member_id, store_address, store_mobile},
      releaseOrderModel: 1,
    });
  };

  render() {
    const {storeInfo, refresh} = this.props;
    // Has to come before the early return, or one's own shop would differ from the remembered text
    // at every check.
    this.shown = JSON.stringify(storeInfo);
    if (isOwnShop(storeInfo)) return null;
    // The code is compared as text, so a number and a string count alike. Without a store_id the
    // phone button is left out as well, while the chat stays.
    const isHidden = String(storeInfo.is_can_get_contact) === StoreContactCode.hidden || !storeInfo.store_id;
    return (
      <View style={[s.foot, s.jEnd]}>
        {!isHidden && <Button text="电话" look="line" onPress={() => void this.contact.current?.call(storeInfo)} />}
        <Button text="聊天" look="line" onPress={() => void this.contact.current?.chat(storeInfo)} />
        {!isOn(storeInfo.is_not_hezuo) && <Button text="下单给TA" onPress={() => void this.order()} />}
        <ShopContact ref={this.contact} refresh={refresh} />
      </View>
    );
  }
}
