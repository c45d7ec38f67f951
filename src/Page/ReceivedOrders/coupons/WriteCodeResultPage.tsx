/*
 * Shows a coupon that has been looked up and writes it off once the shop confirms. The coupon
 * comes in as the page parameter `data`; the state holds only the phone number and the chosen
 * goods. `send` checks both, asks for confirmation, writes, and hands over to `used`, which leads
 * on to the order or closes the page. `isChoice` ties the check, the card title and the goods rows
 * together, so they agree on whether something must be picked.
 */
import {Text, View} from 'react-native';
import {RadioMark} from '../../../Component/Choice';
import {FormCard, FormPage, FormRow, TextRow} from '../../../Component/forms';
import {showPictures} from '../../../Component/ImagePagerModal';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {among, shows} from '../../../services/proof';
import * as s from '../../../style';
import {isOn, recordsIn} from '../../../util';
import {type CouponGoods, codeType, type GroupBuyCouponInfo, type WriteOffRecord} from './findCoupon';

export interface WriteCodeResultParams {
  data: GroupBuyCouponInfo;
}
interface State {
  phone: string;
  /** Goods that the customer takes for a coupon that leaves the choice. */
  chosen: string[];
}
/**
 * Looked up with `String(type)`; a type without an entry gets the general label '团购券码' in
 * `fields`.
 */
const labels: Record<string, string> = {
  [codeType.CODE_TYPE_DYTG]: '抖音券码',
  [codeType.CODE_TYPE_KSTG]: '快手券码',
  [codeType.CODE_TYPE_MTTG]: '美团券码',
};

/** A customer's coupon: what it is worth, and its use. */
export default class WriteCodeResultPage extends FormPage<WriteCodeResultParams, State> {
  state: State = {phone: '', chosen: []};
  protected title = '订单确认';
  protected button = '确认使用券码';

  /**
   * An empty object stands in for missing `data`, so the code below can destructure the coupon
   * without a check.
   */
  private get coupon(): GroupBuyCouponInfo {
    return this.given('data') ?? {};
  }
  /**
   * Both conditions are needed: an 'mttg' coupon without goods offers nothing to pick, so
   * demanding a choice would block `send` for good.
   */
  private get isChoice() {
    const {type, goods_info} = this.coupon;
    return String(type) === codeType.CODE_TYPE_MTTG && recordsIn(goods_info).length > 0;
  }

  protected async send() {
    const {phone, chosen} = this.state;
    const fine = this.checks([
      [!this.isChoice || chosen.length, '请咨询客户并选择核销的商品款式'],
      [phone, '请输入客户联系电话', 'phone'],
    ]);
    if (!fine) return;
    const {code_str, type} = this.coupon;
    const text = (
      <Text>
        请向客户确认是否使用团购券，并提醒客户使用后<Text style={s.c_t}>无法退款</Text>，请谨慎操作。
      </Text>
    );
    // Gathers the records matched in `made`, so that `done` can still tell the count and the order
    // when the answer carries no data.
    const used: WriteOffRecord[] = [];
    // `goods_ids` is one id or an empty text, as `choose` replaces the array instead of adding to
    // it. `made` looks for a record that has not been taken back and whose `dy_code` is part of
    // `code_str`: '5678' matches '1234,5678'. An empty `dy_code` is ruled out first, because every
    // string includes the empty one.
    await this.write({
      path: 'dy_order_verification',
      params: {code: code_str, type, mobile: phone, goods_ids: chosen.join(',')},
      question: {title: '温馨提示', text, cancel: '暂不使用', ok: '确认'},
      cover: true,
      fails: '核销失败，请稍后再试',
      made: shows('dy_order_get_order_list', {page: 0, size: 10, type}, rows =>
        among(
          rows,
          ({dy_code, status}) => !!dy_code && String(code_str).includes(dy_code) && !isOn(status),
          row => used.push(row),
        ),
      ),
      // The answer's own values win, and the matched records fill in for null or undefined. With
      // no data and one match, `used` gets 1 and that record's `order_id`; with no match either,
      // it gets 0 and an empty id.
      done: ({data}) => this.used(Number(data?.order_num ?? used.length), data?.order_id ?? used[0]?.order_id ?? ''),
      refused: ({msg}) => {
        void this.tell({title: '温馨提示', text: msg || '核销失败，请稍后再试'});
        return true;
      },
    });
  }
  /**
   * Just one order id is passed in, so only a count of exactly 1 opens the detail page. Any other
   * count, such as 0 or 3, goes to the order list. Declining the question closes this page.
   */
  private async used(orderNum: number, order_id: string) {
    const text = '券码核销成功，货款将在订单完成后到账。';
    const looks = await this.confirm({title: '温馨提示', text, cancel: '返回继续核销', ok: '查看订单'});
    if (!looks) this.close();
    else if (orderNum === 1) this.closeTo('ReceiveOrderDetailPage', {order_id});
    else this.closeTo('OrderListMainPage', {page: 6});
  }

  protected fields() {
    const {code_str, type, pay_amount, order_money, goods_info} = this.coupon;
    return (
      <>
        <FormCard title={this.isChoice ? '请选择核销的商品' : '商品信息'}>
          {recordsIn(goods_info).map(this.renderGoods)}
        </FormCard>
        <FormCard>
          {!!code_str && <Fact label={labels[String(type)] ?? '团购券码'} text={code_str} />}
          <Fact label="客户实付金额" text={`¥ ${pay_amount || '0.00'}`} />
          <Fact label="实际到账金额" text={`¥ ${order_money || '0.00'}`} strong />
        </FormCard>
        <FormCard>
          <TextRow
            label="联系电话"
            required
            field="phone"
            kind="phone"
            maxLength={11}
            placeholder="请输入联系电话"
            tip="用于向客户发送核销通知，请与客户核对"
            value={this.state.phone}
            onChange={this.set('phone')}
          />
        </FormCard>
      </>
    );
  }

  /**
   * An arrow field, because `fields` passes it to `map` unbound and it needs `this` for the state.
   */
  private renderGoods = ({goods_id, goods_name, goods_image}: CouponGoods) => {
    const isChosen = this.state.chosen.includes(goods_id);
    const picture = (
      <Touch role="imagebutton" label="查看商品图片" onPress={() => showPictures([{url: goods_image}])}>
        <PlaceholderImage url={goods_image} style={{width: 56, height: 56, borderRadius: 8}} />
      </Touch>
    );
    const name = (
      <Text numberOfLines={2} style={[s.flex1, s.fs_15, s.c_3]}>
        {goods_name}
      </Text>
    );
    // A coupon is good for one of the goods only.
    const choose = () => this.setState({chosen: [goods_id]});
    // The picture stays outside the radio button, so that enlarging it does not also choose the
    // goods. Without a choice the name is plain text and cannot be tapped.
    return (
      <View key={goods_id} style={[s.flexRow, s.aCenter, s.gap_12, s.pv_12]}>
        {picture}
        {this.isChoice ? (
          <Touch
            quick
            role="radio"
            selected={isChosen}
            onPress={choose}
            style={[s.flexRow, s.aCenter, s.flex1, s.gap_12, s.minH]}
          >
            {name}
            <RadioMark on={isChosen} size={22} />
          </Touch>
        ) : (
          name
        )}
      </View>
    );
  };
}

const Fact = ({label, text, strong}: {label: string; text: string; strong?: boolean}) => (
  <FormRow label={label}>
    <Text selectable style={[s.fs_15, s.ta_r, strong ? [s.c_t, s.fw_m] : s.c_3]}>
      {text}
    </Text>
  </FormRow>
);
