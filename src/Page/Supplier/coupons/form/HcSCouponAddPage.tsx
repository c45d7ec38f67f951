/*
 * Collects a new coupon in `couponData` and sends it to the mall. The rows write into that one
 * object through `change`, and the cards are drawn from it, so choosing a way of giving out or
 * turning help on also decides which rows there are. Choices that affect other fields go through
 * `turnHelp` and `sendBy`, the rules are in `couponRules`, and `sentCoupon` makes what is sent.
 * Saving checks first, then makes sure that members are chosen where they are needed, and writes
 * last.
 */
import {Text, View} from 'react-native';
import {ask} from '../../../../api/ask';
import {Button} from '../../../../Component/Button';
import {Chips} from '../../../../Component/Chips';
import {Choice} from '../../../../Component/Choice';
import {ChoiceRow, CountedText, FormCard, FormPage, FormRow, NumberBox, TextRow} from '../../../../Component/forms';
import {NativeApi} from '../../../../host/NativeApi';
import {toast} from '../../../../host/toast';
import {chooseDays, monthsAhead} from '../../../../services/days';
import {added} from '../../../../services/proof';
import * as s from '../../../../style';
import {cents, getTodayDate, isOn, recordsIn} from '../../../../util';
import type {HcsCouponCate} from '../api';
import {
  type CouponMember,
  isSpecified,
  SendObject,
  SendType,
  sendObjectNames,
  sendTypeNames,
  ValidType,
} from '../records';
import type {CouponsRoutes} from '../routes';
import {
  type CouponData,
  couponRules,
  emptyCoupon,
  giveTime,
  HELPERS,
  isForSome,
  isPayReturn,
  paidAmount,
  sendBy,
  sentCoupon,
  turnHelp,
} from './coupon';
import {HcSCouponGoodsModal} from './HcSCouponGoodsModal';
import {HcSCouponUserModal} from './HcSCouponUserModal';

interface State {
  /**
   * Empty until loaded, and also after a failed load; tapping the type row then loads again.
   */
  cateList: HcsCouponCate[];
  couponData: CouponData;
  /** The chosen ones, to show them. */
  members: CouponMember[];
}
/**
 * Object keys are text, so they are turned back into numbers; otherwise `value ===
 * SendType.Claimed` below would match nothing.
 */
const options = (names: Record<number, string>) =>
  Object.entries(names).map(([value, label]) => ({value: Number(value), label}));
const validTypes = [
  {value: ValidType.Range, label: '日期范围'},
  {value: ValidType.Days, label: '领取后天数'},
];
/**
 * Counts characters, not phone numbers: ten of 11 digits with nine commas take 119, which leaves
 * some room for blanks.
 */
const MOST_NUMBERS = 140;

/** A new coupon: what it takes off, who gets it how, and how long it lasts. */
export default class HcSCouponAddPage extends FormPage<CouponsRoutes['HcSCouponAddPage'], State> {
  state: State = {cateList: [], couponData: emptyCoupon, members: []};
  protected title = '创建优惠券';
  protected button = '保存';

  /**
   * Asks for the types as long as there are none, and not again once they are here.
   */
  componentDidMount() {
    this.readAlways(() => this.state.cateList.length || this.loadCates());
  }
  private async loadCates() {
    const {ok, data, msg} = await this.latest('cates', ask('hcs_coupon_getCouponCate'));
    if (!ok) return toast(msg || '获取优惠券类型失败');
    // A type without a name couldn't be told apart in the choice, so it is left out.
    const cateList = recordsIn(data).filter(({coupon_cate_name}) => coupon_cate_name);
    // Works on the coupon as it is now, not as it was when the loading began, so whatever was
    // typed meanwhile stays. The first type is filled in unless one is chosen already; with no
    // types at all it is ''.
    this.setState(({couponData}) => ({
      cateList,
      couponData: {...couponData, type: couponData.type || (cateList[0]?.type ?? '')},
    }));
  }

  private change = this.setIn('couponData');
  /**
   * Makes the handler for one field: `this.text('name')` gives a function that puts the typed text
   * under `name`.
   */
  private text = (field: keyof CouponData) => (text: string) => this.change({[field]: text});

  private chooseCate = async () => {
    const {cateList, couponData} = this.state;
    const cates = cateList.map(({type, coupon_cate_name}) => ({value: type, label: coupon_cate_name}));
    const type = await this.oneOfMany('', cates, {present: couponData.type});
    // Compared with undefined so that a type of 0 or '' would still count as chosen.
    if (type !== undefined) this.change({type});
  };
  /**
   * Keeps the number between `least` and `most` and says so when it had to be moved. An empty box
   * stays empty, as `text &&` stops before the limits; without that it would count as 0 and be
   * raised to `least`.
   */
  private typeHelpers = (text: string) => {
    const {least, most} = HELPERS;
    const count = Number(text);
    if (count > most) toast(`人数不能大于${most}`);
    else if (text && count < least) toast(`人数不能小于${least}`);
    this.change({help_num: text && String(Math.min(most, Math.max(least, count)))});
  };
  /**
   * The earliest and latest day on offer are both today. The answer comes through a callback,
   * possibly after the page has closed, hence the look at `gone`.
   */
  private _toSelectSendDateTime = () => {
    const today = getTodayDate();
    NativeApi.chooseDate({type: 1, minDate: today, maxDate: today}, picked => {
      if (picked?.dateString && !this.gone) this.change({give_time: giveTime(picked.dateString)});
    });
  };
  /**
   * One choice of days for two periods: with 'active_time' it fills the time in which payments
   * bring the coupon, without it the time in which the coupon can be used. Start and end are set
   * together, from today up to five months ahead.
   */
  private _toSelectEffectiveDate = async (kind?: 'active_time') => {
    const {start, end} = await this.latest(
      'days',
      chooseDays({earliest: new Date(), latest: monthsAhead(5), colour: this.theme.color}),
    );
    this.change(
      kind
        ? {pay_coupon_start_time: start, pay_coupon_end_time: end}
        : {effective_time_start: start, effective_time_end: end},
    );
  };
  private chooseGoods = async () => {
    const goods_ids = await this.dialog(HcSCouponGoodsModal, {goods: this.state.couponData.goods_ids ?? []});
    // An empty list passes this check too, so confirming without goods goes back to all goods,
    // while an answer without a list changes nothing.
    if (goods_ids) this.change({goods_ids});
  };

  /** Changed phone numbers stand for other members, so the chosen ones are dropped. */
  private typeNumbers = (member_mobile: string) => {
    this.change({member_mobile, point_member_ids: []});
    this.setState({members: []});
  };
  /**
   * Looks up the typed numbers and lets the supplier pick among the members found. Both the button
   * beside the box and `send` come here. Without an answer from the dialog the earlier choice
   * stays.
   */
  private findMembers = async () => {
    const mobiles = this.state.couponData.member_mobile?.trim();
    if (!mobiles) return toast('请输入指定用户手机号');
    const members = await this.dialog(HcSCouponUserModal, {mobiles});
    if (!members) return;
    // The members are kept twice, whole for their names on the page and as ids for the mall.
    // Whoever changes one has to change the other, as `typeNumbers` does.
    this.setState({members});
    this.change({point_member_ids: members.map(({member_id}) => member_id)});
  };

  /**
   * The order matters: the rules come first, so the choice of members doesn't open for a coupon
   * that would be refused anyway. Once members are picked nothing is sent by itself; the supplier
   * sees who was chosen and saves again.
   */
  protected send = () => {
    const {couponData} = this.state;
    if (!this.checks(couponRules(couponData))) return;
    if (isForSome(couponData) && !couponData.point_member_ids?.length) return void this.findMembers();
    void this.write({
      path: 'hcs_coupon_addCoupon',
      ...added(sentCoupon(couponData), {
        // Where a coupon just sent can be found again: among the first 20 of the list, without
        // limits in time.
        list: () => ask('hcs_coupon_getCouponList', {page: 1, limit: 20, start_time: '', end_time: ''}),
        rows: ({list}) => list,
        id: ({coupon_id}) => coupon_id,
        // The mall gives a coupon its id, so what was sent is recognised by name and amount. The
        // amounts are compared in cents, so that '30' and '30.00' are the same.
        is: (row, sent) => row.name === sent.name && cents(row.face_value) === cents(sent.face_value),
      }),
      fails: '保存失败',
      done: ({msg}) => this.finish({message: msg || '保存成功'}),
    });
  };

  /**
   * The name of the field serves three ends: it marks the row, picks the value and says where
   * typed text goes, so the three can't drift apart.
   */
  private amountRow(label: string, field: 'face_value' | 'threshold') {
    return (
      <TextRow
        label={label}
        required
        field={field}
        kind="price"
        maxLength={8}
        right="元"
        value={this.state.couponData[field]}
        onChange={this.text(field)}
      />
    );
  }
  /**
   * The same for whole numbers from 1 up, of at most six digits.
   */
  private countRow(label: string, field: 'send_number' | 'limit_number') {
    return (
      <TextRow
        label={label}
        required
        field={field}
        kind="positiveInteger"
        maxLength={6}
        right="张"
        value={this.state.couponData[field]}
        onChange={this.text(field)}
      />
    );
  }

  /**
   * The rows follow the way of giving out. Coupons after a payment ask for a period, an amount and
   * a delay in hours, the others for one time. Chosen members bring the box for phone numbers.
   * `limit_number` has two meanings: how many each chosen member gets, or how many each may claim.
   * No total is asked for with chosen members, since it follows from the number each: 2 members at
   * 2 make 4.
   */
  private drawSending() {
    const {couponData, members} = this.state;
    const {is_help, help_num, send_type, send_obj, member_mobile = ''} = couponData;
    const isHelp = isOn(is_help);
    // A coupon that needs helpers can only be claimed, so the other ways aren't offered while help
    // is on.
    const ways = options(sendTypeNames).filter(({value}) => !isHelp || value === SendType.Claimed);
    const {pay_coupon_start_time, pay_coupon_end_time} = couponData;
    return (
      <FormCard title="发放设置">
        <FormRow label="是否助力券" required field="is_help" labelWidth={96}>
          <View style={[s.flexRow, s.aCenter, s.flexWrap, {columnGap: 12}]}>
            <Choice text="助力券" on={isHelp} onPress={() => this.change(turnHelp(couponData))} />
            {isHelp && (
              <View style={[s.flexRow, s.aCenter, s.gap_8]}>
                <Text style={[s.fs_13, s.c_6]}>需助力人数</Text>
                <NumberBox
                  kind="number"
                  label="需助力人数"
                  maxLength={2}
                  unit="人"
                  value={help_num}
                  onChange={this.typeHelpers}
                  style={{width: 84}}
                />
              </View>
            )}
          </View>
        </FormRow>
        <FormRow label="发放方式" required>
          <View style={s.pv_8}>
            <Chips options={ways} value={send_type} onChange={way => this.change(sendBy(way as SendType))} />
          </View>
        </FormRow>
        {isPayReturn(couponData) ? (
          <>
            <ChoiceRow
              label="活动时间"
              required
              field="active_time"
              value={pay_coupon_start_time && `${pay_coupon_start_time}至${pay_coupon_end_time}`}
              onPress={() => void this._toSelectEffectiveDate('active_time')}
            />
            <TextRow
              label="发放条件"
              required
              field="pay_amount_set"
              keyboardType="decimal-pad"
              placeholder="实付满多少元"
              right="元"
              value={couponData.pay_amount_set}
              onChange={text => this.change({pay_amount_set: paidAmount(text)})}
            />
            <TextRow
              label="发放时间"
              required
              field="pay_set_time"
              kind="number"
              maxLength={3}
              placeholder="支付后多少小时"
              right="小时后"
              value={couponData.pay_set_time}
              onChange={this.text('pay_set_time')}
            />
          </>
        ) : (
          <ChoiceRow
            label="发放时间"
            required
            field="give_time"
            value={couponData.give_time}
            onPress={this._toSelectSendDateTime}
          />
        )}
        {isSpecified(couponData) && (
          <ChoiceRow label="发放对象" required value={sendObjectNames[SendObject.Specified]} />
        )}
        {!isHelp && !isSpecified(couponData) && (
          <FormRow label="发放对象" required>
            <View style={s.pv_8}>
              <Chips
                options={options(sendObjectNames)}
                value={send_obj}
                onChange={send_obj => this.change({send_obj})}
              />
            </View>
          </FormRow>
        )}
        {isForSome(couponData) && (
          <View>
            <CountedText
              field="members"
              max={MOST_NUMBERS}
              height={72}
              placeholder="请输入用户手机号, 多个手机号用','隔开, 一次最多查询10个手机号"
              value={member_mobile}
              onChange={this.typeNumbers}
            />
            <View style={[s.flexRow, s.aCenter, s.gap_12, s.mb_12]}>
              <Text style={[s.flex1, s.fs_13, s.c_6, {lineHeight: 18}]}>
                {members.length
                  ? `已选${members.length}位用户：${members.map(({member_name}) => member_name).join('、')}`
                  : '查询后选择要发放的用户'}
              </Text>
              <Button text="查询" small look="line" onPress={this.findMembers} />
            </View>
          </View>
        )}
        {!isSpecified(couponData) && this.countRow('发放总数量', 'send_number')}
        {!isHelp && this.countRow(isSpecified(couponData) ? '每人发放数' : '每人限领', 'limit_number')}
      </FormCard>
    );
  }

  /**
   * Draws how long the coupon lasts and what it is good for. Coupons after a payment offer just
   * the days after claiming, not fixed dates. With help on, the goods row has no handler and stays
   * at all goods.
   */
  private drawUse() {
    const {couponData} = this.state;
    // No goods and an empty list mean the same here: the coupon is for all goods.
    const {effective_time_type, effective_time_start, effective_time_end, goods_ids = []} = couponData;
    // Decides which of two inputs is shown; both go by the field name 'effective', as just one of
    // them is there at a time.
    const isOfDays = effective_time_type === ValidType.Days;
    return (
      <FormCard title="使用设置">
        <FormRow label="有效期" required>
          <View style={s.pv_8}>
            <Chips
              options={validTypes.filter(({value}) => !isPayReturn(couponData) || value === ValidType.Days)}
              value={effective_time_type}
              onChange={effective_time_type => this.change({effective_time_type})}
            />
          </View>
        </FormRow>
        {isOfDays ? (
          <TextRow
            label="有效天数"
            required
            field="effective"
            kind="positiveInteger"
            maxLength={3}
            right="天"
            value={couponData.effective_days}
            onChange={this.text('effective_days')}
          />
        ) : (
          <ChoiceRow
            label="有效期范围"
            required
            field="effective"
            value={effective_time_start && `${effective_time_start}至${effective_time_end}`}
            onPress={() => void this._toSelectEffectiveDate()}
          />
        )}
        {isOn(couponData.is_help) ? (
          <ChoiceRow label="适用商品" value="全部商品" />
        ) : (
          <ChoiceRow
            label="适用商品"
            value={goods_ids.length ? `已选${goods_ids.length}件商品` : '全部商品'}
            onPress={this.chooseGoods}
          />
        )}
      </FormCard>
    );
  }

  protected fields() {
    const {cateList, couponData} = this.state;
    // Nothing is found before the types are loaded, and the row is then empty. Tapping it in that
    // state loads the types, as a choice among none would be of no use.
    const cate = cateList.find(({type}) => type === couponData.type);
    return (
      <>
        <FormCard title="基本信息">
          <ChoiceRow
            label="优惠券类型"
            required
            field="type"
            value={cate?.coupon_cate_name}
            onPress={() => (cateList.length ? this.chooseCate() : this.loadCates())}
          />
          <TextRow
            label="优惠券名称"
            required
            field="name"
            maxLength={20}
            value={couponData.name}
            onChange={this.text('name')}
          />
          {this.amountRow('面额', 'face_value')}
          {this.amountRow('使用门槛', 'threshold')}
          <FormRow label="使用说明" required>
            <CountedText
              field="remark"
              max={100}
              height={64}
              placeholder="请输入使用说明"
              value={couponData.remark}
              onChange={this.text('remark')}
            />
          </FormRow>
        </FormCard>
        {this.drawSending()}
        {this.drawUse()}
      </>
    );
  }
}
