/*
 * Shows the other party of an order with ways to chat, call, see the WeChat name and open a
 * micro-store. `other` picks the party from the record according to `isReceive`, and chat, WeChat
 * and the store lookup build on it. The store id is not in the record, so it is asked for after
 * mounting and whenever the party's id changes. For the releaser a second row blocks the shop or
 * makes it a partner; those writes are given the parent's `callback` to reload the order.
 */
import {MessageSquareText, Phone, Store, UserRound} from 'lucide-react-native';
import type {ComponentType} from 'react';
import {Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Acting} from '../../../Component/Acting';
import {Button} from '../../../Component/Button';
import {Section} from '../../../Component/Fact';
import {blockMember, unblock} from '../../../Component/orders/AddBlackSetModal';
import {cooperation} from '../../../Component/orders/cooperation';
import {PhoneChooseModal} from '../../../Component/PhoneChooseModal';
import {Touch} from '../../../Component/Touch';
import {chatWithData} from '../../../navigation/chat';
import {callMobile} from '../../../services/phone';
import * as s from '../../../style';
import {isOn, linkValue} from '../../../util';
import {app_to_share_nk_store_url, PushToNKCustomer} from '../../../webProjects';
import type {DetailOrder, DetailRecord} from '../records';

interface Props {
  /**
   * True when the viewer took the order: the other side is then `member_id` and `member_name`,
   * otherwise `to_id` and `store_name`.
   */
  isReceive: boolean;
  order: DetailRecord;
  /** Loads the order anew. */
  callback: () => void;
}

/** The other side of the order: who it is, how to reach it, and how the releaser stands to the shop. */
export class CounterpartShopBlock extends Acting<Props, {nkStoreId: string}> {
  /**
   * Empty until a store is found. The store button needs a number above 0, so '' and '0' both keep
   * it away.
   */
  state = {nkStoreId: ''};

  /**
   * The empty object lets the getters and `render` destructure before `order_info` has come.
   */
  private get info(): DetailOrder {
    return this.props.order.order_info ?? ({} as DetailOrder);
  }
  private get other() {
    const {member_id = '', member_name = '', to_id = '', store_name = ''} = this.info;
    return this.props.isReceive ? {id: member_id, name: member_name} : {id: to_id, name: store_name};
  }

  /**
   * The id that was last looked up. It starts as '', which is also what `other` gives for a
   * missing id, so nothing is asked until there is one.
   */
  private known = '';
  componentDidMount() {
    this.look();
  }
  /** The stored order may name no shop yet, so each new record is looked at. */
  componentDidUpdate() {
    this.look();
  }
  private look() {
    const {id} = this.other;
    if (id === this.known) return;
    // Must be set before `setState`: the update runs `componentDidUpdate`, which calls `look`
    // again, and without the new value here that would go round endlessly.
    this.known = id;
    // Drops the former party's store, so its button cannot stay beside the new name while the
    // answer is awaited.
    this.setState({nkStoreId: ''});
    void this._getNkStoreID(id);
  }
  /**
   * A failed answer leaves the id empty, and the store button simply does not appear.
   */
  private _getNkStoreID = async (member_id: string) => {
    const {ok, data} = await this.latest('shop', ask('seller_new_get_nk_shop_id', {member_id}, {waits: true}));
    if (ok) this.setState({nkStoreId: String(data?.shop_id ?? '')});
  };

  private chat = () => chatWithData(this.other.id, this.other.name, '0', s.isIOS() ? {} : this.info);
  /**
   * Several numbers open a chooser, a single one is used at once, and none gives ''. Only
   * `undefined`, a chooser left without a choice, ends here; '' still goes on to `callMobile`.
   */
  private dial = async () => {
    const phones = this.info.phoneArr ?? [];
    const phone = phones.length > 1 ? await this.dialog(PhoneChooseModal, {phones}) : (phones[0] ?? '');
    if (phone !== undefined) await callMobile(phone);
  };
  /**
   * The name comes from `order_info`, but `wechat_name` stands on the record itself.
   */
  private showWeChat = () => {
    const kind = this.props.isReceive ? '经销商：' : '花店名：';
    void this.tell({text: `${kind}${this.other.name}\n微信号：${this.props.order.wechat_name ?? ''}`});
  };
  private openMicroStore = () =>
    void PushToNKCustomer({
      goPath: `${app_to_share_nk_store_url}?ways=self&shop_k=${linkValue(this.state.nkStoreId)}`,
    });

  /**
   * One handler for both labels of the button. The reload brings a fresh `is_hezuo_store`, from
   * which the label is chosen.
   */
  private _addHeZuo = () =>
    void this.write({
      ...cooperation(this.info, '删除后，您在下单到指定花店时，系统将不再为您优先推荐此花店，确定是否删除？'),
      reload: this.props.callback,
    });
  private block = () => void blockMember(this, this.info.to_id, {reload: this.props.callback});
  private _cancelBlack = () => {
    const {info} = this;
    void this.write({
      ...unblock(info.to_id, info.store_name),
      reload: this.props.callback,
      // Swaps the two block buttons without waiting for the reloaded order. The record is changed
      // in place, which React does not notice, hence `forceUpdate`.
      done: () => {
        Object.assign(info, {if_block: true, if_cancel_block: false});
        this.forceUpdate();
      },
    });
  };

  render() {
    const {isReceive} = this.props;
    const {id, name} = this.other;
    // Without a party there is nobody to reach, so the whole section goes. The hooks have to stay
    // independent of this, since a later record may name one.
    if (!id || id === '0') return null;
    return (
      <Section title={isReceive ? '鲜花经销商' : '接单花店'}>
        <View style={[s.flexRow, s.aCenter, s.gap_8]}>
          <Text style={[s.flex1, s.fs_15, s.c_3, {lineHeight: 21}]}>{name}</Text>
          {this._renderTouch(MessageSquareText, '聊一聊', this.chat)}
          {this._renderTouch(Phone, '电话', this.dial)}
          {this._renderTouch(UserRound, '微信', this.showWeChat)}
          {Number(this.state.nkStoreId) > 0 && this._renderTouch(Store, '微店', this.openMicroStore)}
        </View>
        {!isReceive && this.renderStanding()}
      </Section>
    );
  }

  private _renderTouch = (Icon: ComponentType<{size: number; color: string}>, label: string, onPress: () => void) => (
    <Touch onPress={onPress} hitSlop={2} style={[s.center, s.gap_4, {minWidth: 44, minHeight: 48}]}>
      <Icon size={24} color={s.colorTheme} />
      <Text style={[s.fs_11, s.c_6]}>{label}</Text>
    </Touch>
  );

  /**
   * Each block button follows its own flag from the record, so `_cancelBlack` has to set both; the
   * partner button is there in either case.
   */
  private renderStanding() {
    const {if_block, if_cancel_block, is_hezuo_store} = this.info;
    return (
      <View style={[s.flexRow, s.flexWrap, s.jEnd, s.gap_8, s.mt_8]}>
        {!!if_block && <Button small look="grey" text="拉黑花店" onPress={this.block} />}
        {!!if_cancel_block && <Button small look="grey" text="取消拉黑" onPress={this._cancelBlack} />}
        <Button
          small
          look={isOn(is_hezuo_store) ? 'grey' : 'line'}
          text={isOn(is_hezuo_store) ? '删除合作店' : '添加合作店'}
          onPress={this._addHeZuo}
        />
      </View>
    );
  }
}
