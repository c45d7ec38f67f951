import {createRef} from 'react';
import {ScrollView, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {behindHud} from '../../../api/waiting';
import {Acting} from '../../../Component/Acting';
import {ContactPhoneModal} from '../../../Component/ContactPhoneModal';
import {LoadStateView} from '../../../Component/LoadStateView';
import {SearchField} from '../../../Component/SearchField';
import {SheetModal} from '../../../Component/SheetModal';
import {ShopContact} from '../../../Component/shops/ShopContact';
import {AppLoginInfo} from '../../../globals';
import {zq_image_default_url} from '../../../host/images';
import {toast} from '../../../host/toast';
import type {OrderGoods} from '../../../model/order';
import {StoreContactCode} from '../../../model/shop';
import {chatWithData} from '../../../navigation/chat';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import type {QuotingStore} from '../pay/payOrder';
import type {ReleasedOrder} from '../records';
import {SelectStoreRowKind, type StoreOfOrder, StoreRow} from './StoreRow';

/** An order with the shops that could take it. */
export interface OrderWithStores extends Partial<ReleasedOrder> {
  order_info?: ReleasedOrder & {goods_arr?: OrderGoods[]};
  bid_lists?: StoreOfOrder[];
  bid_list?: StoreOfOrder[];
  well_list?: StoreOfOrder[];
}
interface Props {
  /** A shop that asks for a raise was chosen. */
  chooseStoreToPay: (store: QuotingStore, order: OrderWithStores) => void;
}
interface State {
  order: OrderWithStores;
  word: string;
  /** What a search has found; the order's own shops show without one. */
  found?: StoreOfOrder[];
}

/** The order as a shop reads it in a chat. */
function orderCard(order: OrderWithStores, {member_id = ''}: StoreOfOrder) {
  const info = order.order_info ?? order;
  const goods = recordsIn(order.order_info ? order.order_info.goods_arr : order.order_goods);
  return {
    ...info,
    [order.order_info ? 'goods_arr' : 'order_goods']: [],
    goods_info: [{quantity: goods[0]?.quantity ?? '0'}],
    ...(!order.order_info && {goods_thumb: goods[0]?.goods_image?.[0] || zq_image_default_url}),
    message_type: 'accept_order',
    order_from_id: AppLoginInfo?.im_userid ?? '',
    order_to_id: `zq_${member_id}`,
    delivery_date_str: info.delivery_date ?? '',
    msg_title: '老板，这个订单您看一下可以配送吗？如果可以接单，后面可以长期合作。',
  };
}

/** The shops that ask for more money, good ones nearby, and any other by its name. */
export class SelectStoreModal extends Acting<Props, State> {
  state: State = {order: {}, word: ''};
  private sheet = createRef<SheetModal>();
  private contact = createRef<ShopContact>();
  private phone = createRef<ContactPhoneModal>();

  _show = (order: OrderWithStores): void => {
    this.setState({order, word: '', found: undefined});
    this.sheet.current?.show();
  };

  private type = (word: string) => this.setState(({found}) => ({word, found: word ? found : undefined}));
  private search = async () => {
    const {word, order} = this.state;
    const keyword = word.trim();
    if (!keyword) return this.setState({found: undefined});
    const order_id = (order.order_info ?? order).order_id;
    const {ok, data, msg} = await this.latest(
      'search',
      behindHud(ask('store/index', {keyword, curpage: '1', order_id})),
    );
    if (!ok) return toast(msg || '该条件下暂无花店，请重新搜索。');
    this.setState({found: recordsIn(data?.store_list).map(store => ({...store, distance: store.distance_new || '0'}))});
  };

  private choose = (store: StoreOfOrder) =>
    this.sheet.current?.hide(() => this.props.chooseStoreToPay(store as QuotingStore, this.state.order));
  private chat = (store: StoreOfOrder) =>
    chatWithData(
      `zq_${store.member_id}`,
      store.store_name || store.member_name || '',
      'accept_order',
      orderCard(this.state.order, store),
    );
  private offer = (phone: string) => this.phone.current?._show(phone);
  private explainCancelled = () =>
    void this.tell({title: '撤单量', text: '花店接单后又退回订单的次数，次数越多，订单无法按时送达的风险越高。'});

  private draw = (kind: SelectStoreRowKind) => (store: StoreOfOrder, at: number) => (
    <StoreRow
      key={`${kind}${store.id ?? store.store_id ?? at}`}
      store={store}
      kind={kind}
      onChoose={() => this.choose(store)}
      onChat={() => this.chat(store)}
      // Not every shop comes with the code that says who may see its numbers; then the server is asked for them first.
      onPhone={() => this.contact.current?.call({is_can_get_contact: StoreContactCode.free, ...store})}
      onCancelled={this.explainCancelled}
    />
  );

  private renderStores() {
    const {order, found} = this.state;
    const {quotation, none} = SelectStoreRowKind;
    if (found) return found.length ? found.map(this.draw(none)) : nothing;
    const count = Number(order.bid_count) || 0;
    const good = recordsIn(order.well_list);
    if (!count && !good.length) return nothing;
    return (
      <>
        {count > 0 && <Text style={[s.fs_13, s.c_6, s.mt_12]}>{count}家花店请求涨价</Text>}
        {[...recordsIn(order.bid_lists), ...recordsIn(order.bid_list)].map(this.draw(quotation))}
        {good.length > 0 && <Text style={[s.fs_13, s.c_6, s.mt_12]}>优质花店</Text>}
        {good.map(this.draw(none))}
      </>
    );
  }

  render() {
    return (
      <SheetModal ref={this.sheet} title="选择花店下单" style={{height: s.SCREEN_HEIGHT * 0.75}}>
        <View style={[s.flexRow, s.ph_16]}>
          <SearchField
            value={this.state.word}
            onChange={this.type}
            onSubmit={this.search}
            placeholder="请输入店铺名称"
          />
        </View>
        <ScrollView
          style={s.flex1}
          contentContainerStyle={[s.ph_16, {paddingBottom: 30}]}
          keyboardShouldPersistTaps="handled"
        >
          {this.renderStores()}
        </ScrollView>
        <ShopContact ref={this.contact} offer={this.offer} />
        <ContactPhoneModal ref={this.phone} />
      </SheetModal>
    );
  }
}
const nothing = <LoadStateView promptText="暂无数据" hideBtn style={{height: 320}} />;
