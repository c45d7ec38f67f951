/*
 * Sells priority in the pool by area and duration, with an optional coupon. The page state holds
 * only what the member picked, while prices, coupons and areas come from the loaded record;
 * `choice` joins the two afresh on each read, and the drawing, the foot and the purchase all use
 * it. Choosing areas reloads the record, because prices belong to one set of areas. A purchase
 * runs through `buy`, which checks everything in turn, then `_buyService`, which opens the
 * payment, and then `paid`.
 */
import {createRef} from 'react';
import {Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {FormCard, FormRow} from '../../../Component/forms';
import {LoadStateView} from '../../../Component/LoadStateView';
import {RecordPage} from '../../../Component/RecordPage';
import {AppIsLogin} from '../../../globals';
import {loggedIn, NativeApi} from '../../../host/NativeApi';
import {toast} from '../../../host/toast';
import {PushToPage} from '../../../navigation';
import {AdvType} from '../../../services/adverts';
import {store} from '../../../store';
import {getUserCenterData} from '../../../store/zqData';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import {byLogin, gates, passes} from '../gates';
import type {PromotionRoutes} from '../routes';
import {AreaAdverts} from './AreaAdverts';
import {FastPushAreaChooser} from './FastPushAreaChooser';
import {FastPushBuyBar} from './FastPushBuyBar';
import {FastPushCouponModal} from './FastPushCouponModal';
import {FastPushPayModal} from './FastPushPayModal';
import {FastPushPriceChooser} from './FastPushPriceChooser';
import {amountOf, isUsable, savingOf, totalOf} from './prices';
import type {Advert, FastPushOffer} from './records';

interface State {
  /** Ids of the chosen areas. */
  selectArea: string[];
  /**
   * Undefined until a duration is picked. Only the month is kept, not the price option, so after a
   * change of areas the same month finds its new price.
   */
  month?: number;
  couponId: string;
  isAgreeRule: boolean;
}
/** What can be bought, with the prices for `areas`, the ids that were sent. */
type Offer = FastPushOffer & {areas: string; adverts: Advert[]};

/** Buys priority in the pool: where, for how long, and with which coupon. */
export default class BuyFastPushPage extends RecordPage<PromotionRoutes['BuyFastPushPage'], Offer, State> {
  state: State = {selectArea: [], couponId: '', isAgreeRule: false};
  protected title = '优先抢单';
  private coupons = createRef<FastPushCouponModal>();
  private payment = createRef<FastPushPayModal>();

  componentDidMount() {
    this.atEnd(() => this.call('callback'));
    if (!AppIsLogin) NativeApi.getLoginfo();
  }

  protected load = async () => {
    // Read before the requests start, so the record is marked with the ids that were sent, even if
    // the member picks others while waiting.
    const areas = this.state.selectArea.join();
    // Coming later they would move the prices below them under the finger.
    const known = this.record.value?.adverts;
    // Adverts are asked for once: `known` is reused on later loads, even when it is an empty list.
    // Both requests run side by side on the first load.
    const [answer, adverts] = await Promise.all([
      ask('member_receive_buy_info', {area_ids: areas}),
      known ?? ask('index_new_get_adv_list', {slot: AdvType.user_center}).then(({data}) => recordsIn(data?.list)),
    ]);
    // A failed answer is passed on as it is, without areas or adverts.
    return answer.ok ? {...answer, data: {...answer.data, areas, adverts}} : answer;
  };
  /** Chooses areas. The price depends on them, so until the new one has come none is shown and nothing can be paid. */
  private selectAreas = (selectArea: string[]) => this.setState({selectArea}, this.reload);

  /** What follows from the choice and the record. */
  private get choice() {
    const {selectArea, month, couponId} = this.state;
    const {price_list, kabaw_list, unclaimed_list, areas} = this.record.value ?? {};
    // Compares the ids the prices were asked for with the ids chosen now. With prices for '3' and
    // areas 3 and 7 chosen, '3' differs from '3,7', so the prices don't count until the next
    // answer. Before the first record `areas` is undefined, which matches nothing.
    const isPriced = areas === selectArea.join();
    const option = recordsIn(price_list).find(each => each.month === month);
    const amount = amountOf(option);
    const held = recordsIn(kabaw_list);
    // Until a duration is picked there is no amount to test against, so every held coupon counts
    // as unusable.
    const usable = option ? held.filter(coupon => isUsable(coupon, amount)) : [];
    // `couponId` stays in the state when its coupon drops out, so the coupon applies again once
    // the amount allows it.
    return {
      isPriced,
      option,
      amount,
      unclaimed: recordsIn(unclaimed_list),
      usable,
      unusable: held.filter(coupon => !usable.includes(coupon)),
      // A coupon that needs a higher price is not used.
      coupon: usable.find(({id}) => id === couponId),
    };
  }

  private buy = async () => {
    if (!this.state.selectArea.length) {
      toast('请先选择区域');
      return this.form.current?.toTop();
    }
    // Taken before the questions below, which may last a while; `_buyService` therefore reads
    // `choice` again.
    const {option, isPriced} = this.choice;
    if (!option) return toast('请选择开通时长');
    if (!isPriced) {
      toast('价格加载中，请稍候');
      return void this.reload();
    }
    // Accepting the question counts as ticking the agreement, so a later attempt does not ask
    // again unless the tick is removed.
    if (!this.state.isAgreeRule) {
      const text = '购买前请阅读并同意《优先抢单服务协议》';
      if (!(await this.confirm({text, ok: '同意并支付', cancel: '再看看'}))) return;
      this.setState({isAgreeRule: true});
    }
    // Login comes before the gates because they judge the login record. If a step is missing,
    // `passes` gives false and the purchase ends here; coming back from that step reloads the
    // page, and the member has to press buy again.
    const login = await loggedIn();
    if (login && (await passes(this, gates.priority, byLogin(login), this.reload))) this._buyService();
  };
  private _buyService() {
    const {isPriced, option, coupon} = this.choice;
    // The areas may have changed while the login was asked for.
    if (!option || !isPriced) return toast('价格加载中，请稍候');
    // The price is worked out from the same `option` and `coupon` whose month and id are sent, so
    // they agree. An empty `kabaw_id` means no coupon.
    this.payment.current?._show({
      area_ids: this.state.selectArea.join(),
      month: option.month,
      kabaw_id: coupon?.id ?? '',
      pay_price: totalOf(option, coupon),
      advType: String(this.params.advType ?? ''),
    });
  }
  private paid = () => {
    toast('开通成功');
    // Other screens read from this record that the shop has priority.
    void store.dispatch(getUserCenterData());
    this.close(1);
  };

  protected draw({area_list, price_list, adverts}: Offer) {
    const {selectArea, month} = this.state;
    const areas = recordsIn(area_list, 'area_id');
    const {isPriced, amount, unclaimed, usable, unusable} = this.choice;
    // Without areas the page offers to open a shop instead, and reloads after that. `foot` makes
    // the same test, so no buy bar shows under this notice.
    if (!areas.length)
      return (
        <LoadStateView
          promptText="您还不是花店，请先开通花店再来体验"
          btnText="开通花店"
          callback={() => PushToPage('OpenShopPage', {callback: this.reload})}
        />
      );
    return (
      <>
        <FormCard title="选择开通区域">
          <View style={s.pv_12}>
            <FastPushAreaChooser areas={areas} chosen={selectArea} selectAreaCallBack={this.selectAreas} />
          </View>
        </FormCard>
        <AreaAdverts rows={adverts} />
        <FormCard title="选择开通时长">
          <View style={s.pv_12}>
            <FastPushPriceChooser
              options={recordsIn(price_list)}
              month={month}
              isPriced={isPriced}
              selectPriceCallBack={option => this.setState({month: option.month})}
            />
          </View>
        </FormCard>
        {this.renderCouponRow()}
        <FastPushCouponModal
          ref={this.coupons}
          {...{unclaimed, usable, unusable, amount}}
          callback={coupon => this.setState({couponId: coupon?.id ?? ''})}
          receiveCallback={this.reload}
        />
        <FastPushPayModal ref={this.payment} payResult={this.paid} reload={this.reload} />
      </>
    );
  }

  private renderCouponRow() {
    const {coupon, usable, unusable, unclaimed, option} = this.choice;
    const has = usable.length + unusable.length + unclaimed.length > 0;
    // The order matters: a coupon in use comes first, and the hint to choose comes before the
    // counts, since `usable` is empty without a duration. A coupon priced '5.00' reads -¥5, as
    // Number drops the zeros.
    const words = !has
      ? '暂无优惠券'
      : coupon
        ? `-¥${Number(coupon.price)}`
        : !this.state.selectArea.length || !option
          ? '选择区域和时长后可用'
          : usable.length
            ? `${usable.length}张可用`
            : unclaimed.length
              ? `${unclaimed.length}张待领取`
              : '暂无可用';
    return (
      <FormCard>
        <FormRow label="优惠券" onPress={() => this.coupons.current?._show(coupon)}>
          <Text style={[s.fs_14, s.ta_r, coupon || usable.length ? s.c_t : s.c_9]}>{words}</Text>
        </FormRow>
      </FormCard>
    );
  }

  protected foot({area_list, protocol_url}: Offer) {
    if (!recordsIn(area_list, 'area_id').length) return null;
    const {selectArea, isAgreeRule} = this.state;
    const {isPriced, option, coupon} = this.choice;
    return (
      <FastPushBuyBar
        areas={selectArea.length}
        total={isPriced ? totalOf(option, coupon) : ''}
        saving={savingOf(option)}
        agreement={protocol_url ?? ''}
        agreed={isAgreeRule}
        onAgree={agreed => this.setState({isAgreeRule: agreed})}
        callback={this.buy}
      />
    );
  }
}
