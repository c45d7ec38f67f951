/*
 * Shows what a buyer looks for and lets a shop or supplier send a quote for it or edit an earlier
 * one. `load` finds out who the member is and where before it asks for the record; `loaded` then
 * fills the inputs, and `greet` gives the notices that apply. Typing changes the state, leaving an
 * amount input reckons the total, and `send` repeats the checks on the member before it writes.
 * Throughout, `prices` runs parallel to the rows from `rowsOf`, so the order of both must stay the
 * same.
 */
import {Clock3, MapPin} from 'lucide-react-native';
import {Keyboard, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Button} from '../../../Component/Button';
import {EndTimeCountdown} from '../../../Component/EndTimeCountdown';
import {CountedText, FormCard, FormRow, NumberBox} from '../../../Component/forms';
import {FieldView} from '../../../Component/forms/FieldView';
import {RecordPage} from '../../../Component/RecordPage';
import {Touch} from '../../../Component/Touch';
import {AppLoginInfo, HcCityLocal} from '../../../globals';
import {recall} from '../../../host/LocalStorage';
import {loggedIn} from '../../../host/NativeApi';
import {HomeLocation_CacheKey} from '../../../host/storageKeys';
import {toast} from '../../../host/toast';
import {gradeWithSize} from '../../../model/flowerGrade';
import {PushToPage} from '../../../navigation';
import {getHcOfferIsAuthZqStore, hasCentre} from '../../../services/member';
import * as s from '../../../style';
import {dateWithString, isThanCurrentTime, recordsIn} from '../../../util';
import {FlowerTags} from '../orders/FlowerFacts';
import {goOn, HcOfferAuthModal, mayOffer} from './HcOfferAuthModal';
import {bindType, modeOf, type Offer, offerRules, TOO_MUCH, totalOf, typedAmount, typedHours} from './offer';
import type {HcPurchaseNeedDetail, WantedGoods} from './records';
import type {QuotesRoutes} from './routes';
import {WantedTable} from './WantedTable';

/**
 * Fills the message when the record brings none; the member can change it.
 */
const ALL_IN = '本次报价已包含花材费、运费、打包费、储存费等一切费用，后续不再收取任何费用。';
const OWN = '此需求单是您自己发布的，仅支持查看，不能报价。';

const Line = ({label, children}: {label: string; children: React.ReactNode}) => (
  <View style={[s.flexRow, {paddingVertical: 4}]}>
    <Text style={[s.fs_14, s.c_6, styles.line]}>{label}</Text>
    <View style={s.flex1}>{children}</View>
  </View>
);
/**
 * A missing specification is shown as 'A'.
 */
const drawFacts = (goods: WantedGoods) => (
  <>
    <FlowerTags goods={goods} />
    <Text style={[s.fs_12, s.c_6]}>
      {gradeWithSize({...goods, specifications: goods.specifications || 'A'})} | {goods.goods_unit_number}
    </Text>
  </>
);

/** A shop or a supplier quotes for what a buyer looks for. */
export default class HcPurchaseNeedOfferPage extends RecordPage<
  QuotesRoutes['HcPurchaseNeedOfferPage'],
  HcPurchaseNeedDetail,
  Offer & {total: number}
> {
  /**
   * Stands until the first record arrives. `hours` has the same default as in `loaded`.
   */
  state = {prices: [] as string[], freight: '', hours: '3', message: '', total: 0};
  /**
   * Has to come before `title`: class fields are set in order, and `title` reads it.
   */
  private mode = modeOf(this.params.bidding_bt_type);
  protected title = this.mode.title;
  protected unread = {says: '商品不存在', closes: 0};
  private position: {latitude?: string; longitude?: string} = {};
  /** The next loaded record replaces what was typed. */
  private isFresh = true;
  /** Done: only the notice is left to read. */
  private isSent = false;

  /**
   * After a successful quote the inputs no longer count as unsaved work, so they don't stand in
   * the way of leaving.
   */
  protected holdsWork(): boolean {
    return !this.isSent && super.holdsWork();
  }

  /**
   * A getter, because position and member state are known only after parts of `load` have run;
   * each use reads them anew.
   */
  private get asked() {
    const {order_id = ''} = this.params;
    const {latitude, longitude} = this.position;
    const supplier_type = getHcOfferIsAuthZqStore() ? (2 as const) : (1 as const);
    // Both coordinates are left out when there is no latitude.
    return {order_id, ...(latitude && {lat: latitude, lng: longitude}), supplier_type};
  }
  protected load = async () => {
    // It tells as whom the member quotes.
    await hasCentre();
    // The position in memory comes first, then the stored one, then none. It must be set before
    // `asked` is read below.
    this.position = HcCityLocal?.latitude
      ? HcCityLocal
      : ((await recall<typeof this.position>(HomeLocation_CacheKey)) ?? {});
    const {bidding_id = ''} = this.params;
    // An existing quote is read together with its own prices, otherwise just the buyer's order.
    return Number(bidding_id) > 0
      ? ask('hc_SameCity_showBiddingDetail', {...this.asked, bidding_id})
      : ask('hc_SameCity_biddingOrderDetail', this.asked);
  };
  /** The buyer may choose a quote at any time. */
  protected isNamed = () => true;
  /**
   * The two requests put their rows in different fields, so this test has to agree with the one in
   * `load`.
   */
  private rowsOf = ({bidding_goods_info, goods_list}: HcPurchaseNeedDetail) =>
    recordsIn(Number(this.params.bidding_id) > 0 ? bidding_goods_info : goods_list);
  /**
   * The check for a member id matters: without it a guest and a record without an owner would both
   * become 'undefined' and match.
   */
  private isOwn = ({zinquo_member_id}: HcPurchaseNeedDetail) =>
    !!AppLoginInfo?.member_id && String(AppLoginInfo.member_id) === String(zinquo_member_id);
  private tellOwn = () => this.tell({title: '提示', text: OWN, align: 'left'});
  /** Leads on who may not quote. */
  private isQualified = async () => {
    const may = await mayOffer();
    // Only a plain false opens the modal. An undefined verdict was already told by `mayOffer`.
    if (may === false) goOn(await this.dialog(HcOfferAuthModal, {}));
    // Stays false even after the member was led on, so the quote has to be started again
    // afterwards.
    return !!may;
  };

  protected loaded(data: HcPurchaseNeedDetail) {
    // Later loads leave the inputs alone, so a reload doesn't wipe what was typed.
    if (!this.isFresh) return;
    this.isFresh = false;
    const {effect_hours, bidding_estimated_freight, message} = data.bidding_info ?? {};
    // Values become text for the inputs. A freight of 0 becomes '', a missing price '', and
    // missing or zero hours '3'.
    const offer = {
      prices: this.rowsOf(data).map(({price}) => String(price ?? '')),
      freight: Number(bidding_estimated_freight) > 0 ? String(bidding_estimated_freight) : '',
      hours: String(effect_hours || '3'),
      message: message || ALL_IN,
    };
    // Reckoned from `offer` itself, since the new state can't be relied on right after setState.
    this.setState({...offer, total: totalOf(this.rowsOf(data), offer)});
    // Not awaited, so its dialogs don't hold up the page.
    void this.greet(data);
  }
  private async greet(data: HcPurchaseNeedDetail) {
    // At most one notice is given: for the member's own order, else for missing papers, else for a
    // later delivery.
    if (this.isOwn(data)) return this.tellOwn();
    if (!(await this.isQualified())) return;
    const {delivery_time, delivery_time_day_str: day} = data;
    const isLater = !!delivery_time && dateWithString(delivery_time).getTime() > Date.now();
    // The warning on prices is for a delivery still ahead, and is left out when a quote is being
    // edited.
    if (!isLater || this.params.bidding_bt_type === bindType.EDIT) return;
    await this.tell({
      title: '提示',
      text: [
        '此订单非今日发出的订单，发货时间',
        <Text key="time" style={this.theme.c_t}>
          {delivery_time}
          {!!day && ` (${day})`}
        </Text>,
        '，请根据花价浮动情况谨慎报价。',
      ],
    });
  }
  private expired = () => {
    this.call('callback');
    // Must be set before the reload, so that `loaded` takes over the server's values once more;
    // whatever was typed is replaced.
    this.isFresh = true;
    void this.reload();
  };

  private reckon = () => {
    const {value} = this.record;
    // The function form sees changes queued just before, such as a freight that was cleared in the
    // same blur.
    if (value) this.setState(offer => ({total: totalOf(this.rowsOf(value), offer)}));
  };
  /**
   * An amount that `typedAmount` turns down empties the input, and the message says why. The total
   * is left as it is until the input is left.
   */
  private typeAmount = (text: string, set: (amount: string) => void) => {
    const amount = typedAmount(text);
    if (amount === undefined) toast(TOO_MUCH);
    set(amount ?? '');
  };
  /**
   * Makes a new array with one price changed: ['5', '6'] with `at` 1 and '7' gives ['5', '7'].
   */
  private setPrice = (at: number, price: string) =>
    this.set('prices')(this.state.prices.map((old, i) => (i === at ? price : old)));
  private priceLeft = (at: number) => {
    // Clears '0' and anything else that isn't above 0, so that it looks like an input not filled
    // in. The total is reckoned after that.
    if (!(Number(this.state.prices[at]) > 0)) this.setPrice(at, '');
    this.reckon();
  };

  private send = async (data: HcPurchaseNeedDetail) => {
    // Once a quote went through, further presses do nothing.
    if (this.isSent) return;
    Keyboard.dismiss();
    if (!(await loggedIn())) return;
    // Both checks from `greet` are made again, because the member may have logged in or changed
    // since the page was opened.
    if (this.isOwn(data)) return this.tellOwn();
    if (!(await this.isQualified())) return;
    const rows = this.rowsOf(data);
    // Read after the waiting above, so these are the latest inputs.
    const {prices, freight, hours, message} = this.state;
    if (!this.checks(offerRules(rows, this.state))) return;
    const {edit_type, done, word, fails} = this.mode;
    // Each row is sent whole, with its price replaced by the typed one and its `id` repeated as
    // `bidding_goods_pk_id`. An empty freight is sent as 0, and `bidding_id` goes along only for
    // an edit.
    const quote = {
      goods_price: rows.map((row, at) => ({...row, price: prices[at], bidding_goods_pk_id: row.id})),
      effect_hours: hours,
      order_id: this.params.order_id ?? '',
      message,
      bidding_estimated_freight: freight || 0,
      supplier_type: this.asked.supplier_type,
      ...(edit_type && {edit_type, bidding_id: this.params.bidding_id}),
    };
    // `edit_type` picks the path as well as the extra parameters above, so the two can't disagree.
    void this.write({
      path: edit_type ? 'hc_SameCity_editBidding' : 'hc_SameCity_biddingGoods',
      params: quote,
      cover: '提交中',
      fails,
      reload: this.reload,
      done: async () => {
        // Set before the notice and `finish`, as `holdsWork` would otherwise still ask the base
        // class about unsaved input.
        this.isSent = true;
        await this.tell({title: done, text: `您已成功${word}报价，请及时关注订单信息！`});
        this.finish({tells: 'after'});
      },
    });
  };

  private toMap = (data: HcPurchaseNeedDetail) => {
    const {province_name = '', city_name = '', area_name = '', address_info = '', distance = ''} = data;
    // The x axis takes longitudes and the y axis latitudes, for the order and for the member
    // alike. Unknown ones are passed as ''.
    PushToPage('OrderAddressMapPage', {
      isHcPurchaseRequire: true,
      order: {
        area_info: [province_name, city_name, area_name].join(' '),
        receive_address: address_info,
        y_axis: String(data.lat || data.y_lat || ''),
        x_axis: String(data.lng || data.x_lat || ''),
        store_x_axis: this.position.longitude ?? '',
        store_y_axis: this.position.latitude ?? '',
        distance,
      },
    });
  };

  private quoteState({bidding_info = {}}: HcPurchaseNeedDetail) {
    const {bidding_status, effect_expire_time, bidding_state_txt} = bidding_info;
    // Draws nothing without a quote status above 0. Below this, the countdown also depends on the
    // expiry time, and when it runs out `expired` reads the record again.
    if (!(Number(bidding_status) > 0)) return null;
    return (
      <View style={s.gap_8}>
        {isThanCurrentTime(Number(effect_expire_time)) && (
          <View style={[s.flexRow, s.center, s.gap_4]}>
            <Text style={[s.fs_13, s.c_6]}>报价剩余有效时间:</Text>
            <EndTimeCountdown data={effect_expire_time} callback={this.expired} textStyle={s.fs_14} />
          </View>
        )}
        <View style={[s.card, s.flexRow, s.aCenter, s.gap_8]}>
          <Clock3 size={18} color={this.theme.color} />
          <Text style={[s.flex1, s.fs_15, s.fw_m, s.c_3]}>{bidding_state_txt}</Text>
        </View>
      </View>
    );
  }
  /**
   * An arrow field, so that `this` holds when WantedTable calls it. `at` must be the row's place
   * in `rowsOf`, as it picks the price to show and to change.
   */
  private drawPrice = ({goods_name}: WantedGoods, at: number) => (
    <View style={[s.flexRow, s.flexWrap, s.aCenter, s.jEnd, s.gap_4]}>
      <NumberBox
        label={`${goods_name}报价`}
        textAlign="center"
        value={this.state.prices[at]}
        onChange={text => this.typeAmount(text, price => this.setPrice(at, price))}
        onBlur={() => this.priceLeft(at)}
        // In large letters the whole price is seen, and its unit goes below.
        style={[s.flex1, {minWidth: 68}]}
      />
      <Text style={[s.fs_12, s.c_6]}>元/扎</Text>
    </View>
  );

  protected draw(data: HcPurchaseNeedDetail) {
    // The distance is drawn only if it is non-empty text, and it is also what one presses to open
    // the map.
    const {delivery_time, delivery_time_day_str: day, order_address, distance, order_message} = data;
    const {freight, hours, message} = this.state;
    const text = [s.fs_14, s.c_3, styles.line];
    return (
      <>
        {this.quoteState(data)}
        <View style={s.card}>
          <Line label="发货时间：">
            <Text style={text}>
              {delivery_time}
              {!!day && `(${day})`}
            </Text>
          </Line>
          <Line label="收货地址：">
            <View style={[s.flexRow, s.gap_8]}>
              <Text style={[s.flex1, text]}>{order_address}</Text>
              {typeof distance === 'string' && !!distance && (
                <Touch hitSlop={8} onPress={() => this.toMap(data)} style={s.aCenter}>
                  <MapPin size={16} color={s.colorLink} />
                  <Text style={[s.fs_12, {color: s.colorLink}]}>{distance}</Text>
                  <Text style={[s.fs_11, s.c_9]}>仅供参考</Text>
                </Touch>
              )}
            </View>
          </Line>
          <Line label="花材总数：">
            <Text style={[text, s.c_t]}>{data.goods_total_nums || 0}</Text>
          </Line>
          <Line label="备        注：">
            <Text style={text}>{order_message}</Text>
          </Line>
          <FieldView field="prices">
            <WantedTable rows={this.rowsOf(data)} facts={drawFacts} price={this.drawPrice} priceWidth={104} />
          </FieldView>
        </View>
        <FormCard>
          <FormRow label="运费：" labelWidth={92} field="freight" right={<Text style={s.c_6}>元</Text>}>
            <NumberBox
              label="运费"
              placeholder="0"
              value={freight}
              onChange={text => this.typeAmount(text, this.set('freight'))}
              onBlur={() => {
                // Leaves '' for 0, so the placeholder shows again; `send` turns it back into 0.
                if (!(Number(this.state.freight) > 0)) this.setState({freight: ''});
                this.reckon();
              }}
            />
          </FormRow>
          <FormRow label="报价有效期：" labelWidth={92} field="hours" right={<Text style={s.c_6}>小时</Text>}>
            <NumberBox
              label="报价有效期"
              kind="number"
              value={hours}
              onChange={text => this.set('hours')(typedHours(text))}
            />
          </FormRow>
          <FormRow
            label="报价留言："
            below={<CountedText max={100} placeholder="请输入留言~" value={message} onChange={this.set('message')} />}
          />
        </FormCard>
      </>
    );
  }
  /**
   * The total comes from the state, so it follows a changed amount once its input is left, not
   * with each key.
   */
  protected foot(data: HcPurchaseNeedDetail) {
    return (
      <View style={s.foot}>
        <Text style={[s.flex1, s.fs_14, s.c_3]}>
          订单总价：<Text style={[s.fs_18, s.fw_b, s.c_t]}>￥{this.state.total}</Text>
        </Text>
        <Button text={this.mode.button} onPress={() => void this.send(data)} style={{width: 132}} />
      </View>
    );
  }
}

/**
 * Shared by labels and values, so that their lines stay level with each other.
 */
const styles = StyleSheet.create({line: {lineHeight: 20}});
