/*
 * Holds the whole order form, from an empty or partly filled start to the released and paid order.
 * The fields live in this page's state; the cards draw them and report changes, while the invoice
 * stays in its own row until release. An existing order is loaded first and replaces the start
 * values. `send` checks the fields and hands the request to `Releasing`; once that reports an
 * order id, the fields are locked and the same button only pays. A new address also renews the
 * average price and the recommended shops.
 */
import {createRef} from 'react';
import {View} from 'react-native';
import {ask} from '../../../api/ask';
import {behindHud} from '../../../api/waiting';
import {Choice} from '../../../Component/Choice';
import {ChoiceRow, FormCard, FormPage, FormRow, SwitchRow, TextRow} from '../../../Component/forms';
import {LoadStateView} from '../../../Component/LoadStateView';
import {NoticeStrip} from '../../../Component/NoticeStrip';
import {CardRemarkModal} from '../../../Component/orders/CardRemarkModal';
import {AppIsLogin, AppLoginInfo} from '../../../globals';
import {
  EventName_ForgetPassword,
  EventName_LoginStatusListener,
  EventName_OrderList_Refresh,
  emit,
} from '../../../host/events';
import {NativeApi} from '../../../host/NativeApi';
import {toast, WaitToDo} from '../../../host/toast';
import {type ConsigneeAddress, cityOfAddress, isReceiverPhone} from '../../../model/address';
import type {CityData} from '../../../model/area';
import {
  EnterType,
  goodsOf,
  hasTime,
  isPast,
  OrderType,
  PlaceMode,
  type PlaceOrderGoods,
  type PlaceOrderInputInfo,
  pickedDate,
} from '../../../model/order';
import type {ShopRecord} from '../../../model/shop';
import {needLogin, PushToPage} from '../../../navigation';
import {isWholeArea} from '../../../services/addresses';
import * as s from '../../../style';
import {cents, isOn, MONEY_RULE, readJson} from '../../../util';
import {isWork} from '../../../util/isWork';
import {goods_lib_url, PushToNewZinquo} from '../../../webProjects';
import type {PlaceOrderRoutes} from '../routes';
import {emptyFields, fieldsOfOrder, isFilledIn, type PlaceFields, typedIn} from './fields';
import {GoodsCard} from './GoodsCard';
import {InvoiceInfoRow} from './InvoiceInfoRow';
import {ModeCard} from './ModeCard';
import {PhotoEntry} from './PhotoEntry';
import {PlaceOrderHead} from './PlaceOrderHead';
import {PriceCard} from './PriceCard';
import {ReceiverCard} from './ReceiverCard';
import {RecommendShopList} from './RecommendShopList';
import {Releasing} from './Releasing';
import {isPriceLow, releasePath, releaseRequest} from './release';

interface State extends PlaceFields {
  /** Of the area's orders for such goods; '' when unknown. */
  avgPrice: string;
  /** The order to begin with: on its way, or the words of a failure. */
  loading: boolean;
  /**
   * Any text here replaces the fields and hides the button, so `loadOrder` empties it before each
   * try.
   */
  failure: string;
  /** Released, and perhaps not paid. */
  orderId: string;
}

/**
 * Compared as text; the other way, delivery by the shop, is '0'.
 */
const PICK_UP = '2';
const PICK_UP_REMARK = '接单后请第一时间联系客户告知自取地址';
/**
 * Filled in when the user switches to quotes, so that the price is not left empty for the check in
 * `send`.
 */
const QUOTE_PRICE = '10';
const LOW_PRICE =
  '您的出价低于该地区同类订单的均价，可能没有花店接单。继续发布将转为报价订单，由花店报价后您再选择花店。';

/** Where a florist places an order with the network: for the pool, for one shop, or for shops to name their price. */
export default class PlaceOrderPage extends FormPage<PlaceOrderRoutes['PlaceOrderPage'], State> {
  /**
   * Tells whether an order is being sent or is already out, which decides both how the page may be
   * left and what the button does.
   */
  private releasing = createRef<Releasing>();
  private recommended = createRef<RecommendShopList>();
  private invoice = createRef<InvoiceInfoRow>();

  /**
   * A given `inputInfo` is taken whole; the single parameters count only without it and are not
   * merged in.
   */
  private input: PlaceOrderInputInfo = this.given('inputInfo') ?? {
    order_id: this.params.order_id,
    orderType: this.params.orderType,
  };
  private enterType = this.params.enterType ?? EnterType.Other;
  /**
   * Later entries win: what the opener hands over replaces the empty fields. With an order id the
   * page starts as loading, so the empty form does not flash up before the request begins.
   */
  state: State = {
    ...emptyFields,
    ...this.handedOver(),
    avgPrice: '',
    loading: !!this.input.order_id,
    failure: '',
    orderId: '',
  };

  /** What the opener has filled in already. */
  private handedOver(): Partial<PlaceFields> {
    const {price} = this.params;
    const goodsData = this.given('goodsData');
    const shop = this.given('storeData') ?? {};
    // Links carry it as text.
    const placeMode = Object.values(PlaceMode).find(mode => mode === Number(this.params.placeMode));
    // Goods with pictures become one item of quantity 1. Without pictures their text is left aside
    // and `choosePlaceData` is used instead.
    const goods = goodsData?.goods_image?.length
      ? goodsOf([{goods_material: goodsData.goods_material, goods_image: goodsData.goods_image, quantity: 1}])
      : this.given('choosePlaceData');
    // A named shop forces `MODE_ASSIGN`, whatever mode the opener asked for. The goods are left
    // out rather than set to undefined, since an undefined entry would overwrite the empty goods
    // that the page reads `goods.length` from.
    return {
      storeData: shop,
      store_area_data: this.given('store_area_data') ?? {},
      placeMode: shop.store_name ? PlaceMode.MODE_ASSIGN : (placeMode ?? PlaceMode.MODE_NORMAL),
      price: MONEY_RULE(goodsData?.order_amount || price),
      ...(goods?.goods?.length && {choosePlaceData: goods}),
    };
  }

  componentDidMount() {
    if (!s.isIOS()) {
      NativeApi.setAndroidStateBar(s.colorW);
      NativeApi.ClearTouchIdLockMessage();
    }
    this.atEnd(() => {
      this.call('callback');
      // The list of released orders may be open behind this screen and has to show the new order.
      if (this.state.orderId) emit(EventName_OrderList_Refresh, {order_id: this.state.orderId});
    });
    // Has an effect on iOS only.
    this.listen(EventName_ForgetPassword, () => s.isIOS() && this.leaveToOrder());
    // A shop handed over by the opener is checked as soon as there is a login; without an assigned
    // shop the check ends at once.
    this.listen(EventName_LoginStatusListener, () => AppIsLogin && void this.isShopFree());
    if (AppIsLogin) void this.isShopFree();
    if (this.input.order_id) void this.loadOrder();
  }

  /**
   * React runs this before the callback of the same `setState`. After a new address, the old price
   * and shops are therefore cleared here first, and `placeChanged` asks for new ones afterwards.
   * Goods are compared as objects, so any new goods object asks for the price again.
   */
  componentDidUpdate(_: unknown, {selectAddress: {city_id, area_id}, choosePlaceData: goods}: State) {
    const {selectAddress, choosePlaceData} = this.state;
    if (city_id === selectAddress.city_id && area_id === selectAddress.area_id) {
      if (goods !== choosePlaceData) void this.loadAvgPrice();
      return;
    }
    // The average price and the recommended shops belonged to the old place.
    this.setState({avgPrice: ''});
    this.recommended.current?._clear();
  }

  /**
   * Serves the first load and also the retry from the failure view.
   */
  private loadOrder = async () => {
    this.setState({loading: true, failure: ''});
    const {order_id} = this.input;
    const {ok, data, msg} = await this.latest('order', ask('buyer_show_new', {order_id}));
    const order = data?.order_info;
    // An answer without `order_info` counts as a failure too.
    if (!ok || !order) return this.setState({loading: false, failure: msg || '数据获取失败'});
    // A shop that the opener has chosen stays.
    const isForAnother =
      releasePath(this.input) === 'buyer_new_reorder' && String(order.order_type) === OrderType.Assign;
    // Decides the mode that overrides the one of the loaded order: the current mode if the opener
    // chose a shop, `MODE_ASSIGN` for an assigned order released again, or false, which spreads
    // nothing and leaves the order's own.
    const shop =
      (this.state.storeData.store_name && {placeMode: this.state.placeMode}) ||
      // An assigned order that is released again goes to another shop, which has to be chosen, at the same price.
      (isForAnother && {placeMode: PlaceMode.MODE_ASSIGN});
    // The work in the callback needs the new state: `stored` must match the loaded fields, or an
    // untouched order would look edited. The recommended shops are not drawn during loading, so
    // only now can they be reached.
    this.setState({...fieldsOfOrder(order), ...shop, loading: false} as State, () => {
      this.stored = typedIn(this.state);
      this.placeChanged();
    });
  };

  // Leaving

  /** What the order had when it was loaded. */
  private stored?: Partial<State>;
  /**
   * A new order holds work once something is filled in, a loaded one only once it differs from
   * `stored`. Before the order has arrived there is nothing to lose, so the page closes without a
   * question.
   */
  protected holdsWork(): boolean {
    if (!this.input.order_id) return isFilledIn(this.state);
    return !!this.stored && isWork(this.state, this.stored);
  }
  /**
   * The order of these cases matters. While sending, leaving is refused; a released order leads to
   * its own page; only then is unsaved input considered, which for a released order would prompt a
   * wrong warning.
   */
  protected leaves = async () => {
    const {isSending, isReleased} = this.releasing.current ?? {};
    if (isSending) return;
    if (isReleased) return this.leaveToOrder();
    if (!this.holdsWork()) return this.close();
    if (
      await this.confirm({text: '订单还没有发布，返回后已填写的内容将不会保留。', ok: '确认返回', cancel: '继续填写'})
    )
      this.close();
  };
  /**
   * Answers true without waiting, because `leaves` may still be asking the user. False means that
   * another screen is in front and this page leaves the key alone.
   */
  protected leavesByKey = () => {
    if (!this.isInFront()) return false;
    void this.leaves();
    return true;
  };
  /** The order has its own page from now on. */
  private leaveToOrder = (seconds = 0) => {
    // Opened from the order's detail, closing is enough to return there; without an order id there
    // is no detail to open.
    const {orderId} = this.state;
    if (this.enterType === EnterType.OrderDetail || !orderId) this.close(seconds);
    // The detail gets the opener's callback, for an order that was passed on can be cancelled there.
    else this.closeTo('ReleaseOrderDetailPage', {order_id: orderId, callback: this.params.callback}, seconds);
  };
  /**
   * The delay of 1 leaves the message on screen for a moment; `send` does nothing while the page
   * is closing.
   */
  private payEnded = (message: string) => {
    toast(message);
    this.leaveToOrder(1);
  };

  // Receiver and goods

  private chooseAddress = () =>
    NativeApi.getLoginfo(
      loggedIn =>
        loggedIn &&
        PushToPage('AddressMangeMainPage', {
          addressType: this.state.deliveryType === PICK_UP ? '1' : '0',
          selectAddress: this.state.selectAddress,
          isHideList: !!this.input.order_id,
          // Returning without an address keeps the old one. `placeChanged` runs as the callback
          // because it reads the address from the state.
          callback: (address?: ConsigneeAddress) =>
            address?.address && this.setState({selectAddress: address}, this.placeChanged),
          // An empty address has no city, so `componentDidUpdate` drops the price and the shops
          // that belonged to the deleted one.
          deleteAddress: () => this.setState({selectAddress: {}}),
        }),
    );
  /**
   * The price request checks for a whole area by itself, while the shops need no more than a
   * province.
   */
  private placeChanged = () => {
    void this.loadAvgPrice();
    if (this.state.selectAddress.province_id) void this.recommended.current?._getData(this.state.selectAddress);
  };

  private addGoods = () => {
    if (!needLogin()) return;
    const {choosePlaceData} = this.state;
    // Both goods screens end here; coming back without goods keeps the present ones.
    const taken = (goods?: PlaceOrderGoods) => goods && this.setState({choosePlaceData: goods});
    const account = readJson<{is_use_new_goods_library?: string}>(AppLoginInfo?.member_info_json);
    // The flag of the account decides which of the two goods screens opens.
    if (isOn(account?.is_use_new_goods_library))
      void PushToNewZinquo({
        goPath: goods_lib_url(),
        placeOrderGoods: {...choosePlaceData},
        selectGoodsCallback: taken,
      });
    else PushToPage('OrderGoodsInfoPage', {addShop: true, choosePlaceData, callback: taken});
  };

  private loadAvgPrice = async () => {
    const {selectAddress, choosePlaceData} = this.state;
    const {province_id, city_id, area_id} = selectAddress;
    // Without a whole area and goods there is no average price.
    if (!province_id || !city_id || !area_id || !choosePlaceData.goods.length) return this.setState({avgPrice: ''});
    // The texts of several goods go as one, joined by '@%;': A and B become 'A@%;B'.
    const {ok, data} = await this.latest(
      'price',
      ask('flower_get_goods_avg_price', {
        province_id,
        city_id,
        area_id,
        goods_desc: choosePlaceData.goods_material.join('@%;'),
      }),
    );
    // An empty answer becomes '', which stands for unknown, and 88 becomes '88'. A failed request
    // changes nothing.
    if (ok) this.setState({avgPrice: String(data ?? '')});
  };

  // Time and way

  private chooseDate = () =>
    NativeApi.chooseOrderDate({type: 0, setTime: 0}, picked => {
      // Only status '1' carries a picked date. The shop's limit is checked in the callback, since
      // it reads the date from the state.
      if (picked?.status === '1' && !this.gone)
        this.setState({dateInfo: pickedDate(picked)}, () => void this.checkShopLimit());
    });
  /**
   * Switching replaces the remark, with the pick-up text in one direction and with nothing in the
   * other. Tapping the way already chosen must not do that, hence the comparison.
   */
  private chooseWay = (deliveryType: string) => {
    if (deliveryType !== this.state.deliveryType)
      this.setState({deliveryType, mark: {text: deliveryType === PICK_UP ? PICK_UP_REMARK : ''}});
  };

  // Shop

  private chooseMode = (placeMode: PlaceMode) => {
    // Without this, a tap on the chosen mode would wipe the price and the shop.
    if (placeMode === this.state.placeMode) return;
    // Going from the pool with a price of 200 to quotes gives '10'; going back gives an empty
    // price, not the 200.
    const price = placeMode === PlaceMode.MODE_QUOTE ? QUOTE_PRICE : '';
    this.setState({placeMode, price, storeData: {}, store_area_data: {}});
  };
  private findShop = () => {
    const {selectAddress} = this.state;
    // The search starts from the receiver's place, so an address has to come first.
    if (!selectAddress.province_id) return WaitToDo('请选择收货人地址', () => this.form.current?.toTop());
    let isChosen = false;
    PushToPage('FindShopPage', {
      store_type: 0,
      release_order: true,
      cityData: cityOfAddress(selectAddress),
      position: {x_axis: selectAddress.longitude ?? '', y_axis: selectAddress.latitude ?? ''},
      returnData: (shop, area) => {
        isChosen = true;
        this.takeShop(shop, area);
      },
      // Not after a choice: `takeShop` checks the shop itself, and a second check would overtake the first.
      callback: () => !isChosen && void this.isShopFree(),
    });
  };
  /**
   * Used by the shop search and by the recommended list. Without an area the former one is
   * replaced by an empty one, so it cannot stay beside a new shop.
   */
  private takeShop = (shop: ShopRecord, area: CityData = {}) => {
    // For quotes the price was only a guide, so the price for the chosen shop has to be entered anew.
    if (this.state.placeMode === PlaceMode.MODE_QUOTE) this.setState({price: ''});
    this.setState({storeData: shop, store_area_data: area, placeMode: PlaceMode.MODE_ASSIGN}, async () => {
      // A recommended shop stands far below the row that names the chosen one.
      this.after(0.1, () => this.form.current?.reveal('shop'));
      // The limit is looked up only for a shop that can be used, so a blocked one does not bring a
      // second message.
      if (await this.isShopFree()) void this.checkShopLimit();
    });
  };

  /** Neither side has blocked the other; says so when one has. */
  private isShopFree = async (): Promise<boolean> => {
    // Without an assigned shop there is nothing to check, and the answer is true. The same holds
    // if the request brings no data: only a reported block stops the order.
    const {placeMode, storeData} = this.state;
    if (placeMode !== PlaceMode.MODE_ASSIGN || !storeData.store_id) return true;
    const {data} = await this.latest(
      'blocked',
      ask('member_black_is_black', {
        black_store_id: storeData.store_id,
        identity: 1,
        type: 1,
      }),
    );
    // If both sides have blocked each other, only the shop's block is told.
    if (isOn(data?.is_black_quilt)) void this.tell('该花店已将您拉黑，无法给TA下单，请选择其他花店。');
    else if (isOn(data?.is_black)) void this.tell('您已将该花店拉黑，如需给TA下单，请先取消拉黑。');
    else return true;
    return false;
  };
  private checkShopLimit = async () => {
    const {placeMode, storeData, dateInfo} = this.state;
    // Shop and date can be chosen in either order, and both choices call this; the earlier one
    // ends here.
    if (placeMode !== PlaceMode.MODE_ASSIGN || !storeData.store_id || !dateInfo.delivery_date) return;
    const {data} = await this.latest(
      'limit',
      ask('store_check_store_max_num', {
        store_id: storeData.store_id,
        pay_date: dateInfo.delivery_date,
      }),
    );
    // Only informs; the order can still be released.
    if (data?.festival_txt) void this.tell({title: '温馨提示', text: data.festival_txt});
  };

  // Releasing

  protected send = async () => {
    // The payment has ended, and the order's page is about to open.
    if (this.closing) return;
    // A released order must not be sent a second time, so the button goes straight to the payment.
    if (this.releasing.current?.isReleased) return this.releasing.current.pay();
    const {
      selectAddress: to,
      dateInfo,
      choosePlaceData,
      price,
      placeMode,
      storeData,
      avgPrice,
      order_info,
    } = this.state;
    // Asked before the checks, so that its result can take its place among them.
    const isWhole = await this.latest('area', isWholeArea(to));
    const isPickUp = this.state.deliveryType === PICK_UP;
    // The first row passes as soon as the address has a name, a phone or a province, which leaves
    // it to the later rows to name the part that is missing. Goods may be replaced by attachments,
    // and a shop is required only in `MODE_ASSIGN`.
    const fine = this.checks([
      [to.name || to.phone || to.province_id, '请选择收货人地址', 'receiver'],
      [to.name, '请填写收货人姓名', 'receiver'],
      [to.phone, '请填写收货人电话', 'receiver'],
      [isReceiverPhone(to.phone), '请填写正确的收货人电话', 'receiver'],
      [to.address, '请填写收货人详细地址', 'receiver'],
      [isWhole, '请完善收货人所在地区', 'receiver'],
      [hasTime(dateInfo), isPickUp ? '请选择自提时间' : '请选择送达时间', 'date'],
      [!isPast(dateInfo), isPickUp ? '自提时间已过，请重新选择' : '送达时间已过，请重新选择', 'date'],
      [choosePlaceData.goods.length || order_info.attachment, '请添加商品信息', 'goods'],
      [cents(price) > 0, '请输入订单金额', 'price'],
      [placeMode !== PlaceMode.MODE_ASSIGN || storeData.store_id, '请选择花店', 'shop'],
    ]);
    if (!fine) return;
    // A price that is not low goes out in the chosen mode once the shop is known to be free. A low
    // one needs consent and then goes out for quotes; declining leads back to the price.
    if (!isPriceLow(this.state, avgPrice)) {
      if (await behindHud(this.isShopFree())) void this.release();
    } else if (await this.confirm({title: '出价偏低', text: LOW_PRICE, ok: '确认发布', cancel: '修改出价'}))
      void this.release(PlaceMode.MODE_QUOTE);
    else this.form.current?.showField('price');
  };
  private release = (placeMode = this.state.placeMode) => {
    // The row holds the latest choice, which the state does not know; the state serves if the row
    // is not drawn.
    const invoice = this.invoice.current?._backData() ?? this.state.invoice;
    return this.releasing.current?.release({
      path: releasePath(this.input),
      request: releaseRequest({...this.state, invoice, placeMode}, this.input),
      // Setting the id is what locks the fields, removes the photo entry and turns the button to
      // payment. The mode is stored too, since it may have become a quote on the way. The opener
      // hears of the release now, before any payment.
      released: orderId => {
        this.setState({orderId, placeMode});
        this.call('releaseOrderSuccess');
      },
    });
  };

  // Drawing

  protected head() {
    return (
      <PlaceOrderHead>
        {/* Of an order that is out no photo changes what stands here. */}
        {!this.state.orderId && (
          <PhotoEntry fields={() => this.state} begins={isOn(this.params.isToAi)} found={this.change} />
        )}
      </PlaceOrderHead>
    );
  }

  protected fields() {
    const {loading, failure} = this.state;
    if (loading || failure)
      return (
        <LoadStateView isLoading={loading} promptText={failure} callback={this.loadOrder} refresh={this.loadOrder} />
      );
    const {selectAddress, dateInfo, deliveryType, choosePlaceData, placeMode, storeData} = this.state;
    const isPickUp = deliveryType === PICK_UP;
    return (
      // The order was released already, so its fields cannot be changed here any more.
      <View pointerEvents={this.state.orderId ? 'none' : 'auto'} style={s.gap_12}>
        <ReceiverCard address={selectAddress} onPress={this.chooseAddress} />
        <FormCard>
          <FormRow label="配送方式">
            <View style={[s.flexRow, s.flexWrap, {gap: 20}]}>
              <Choice radio text="商家配送" on={!isPickUp} onPress={() => this.chooseWay('0')} />
              <Choice radio text="到店自提" on={isPickUp} onPress={() => this.chooseWay(PICK_UP)} />
            </View>
          </FormRow>
          <ChoiceRow
            label={isPickUp ? '自提时间' : '送达时间'}
            required
            field="date"
            value={dateInfo.text}
            onPress={this.chooseDate}
          />
        </FormCard>
        <GoodsCard
          data={choosePlaceData}
          attachment={this.state.order_info.attachment}
          tag={this.state.tag}
          onTag={this.set('tag')}
          onPress={this.enterType === EnterType.MFS ? undefined : this.addGoods}
        />
        <ModeCard mode={placeMode} shop={storeData} onMode={this.chooseMode} onShop={this.findShop} />
        <PriceCard fields={this.state} avgPrice={this.state.avgPrice} onChange={this.change} />
        {this.drawMore(isPickUp)}
        {/* Comes after an address was chosen: above the fields it would move them. */}
        <RecommendShopList ref={this.recommended} assignCallback={this.takeShop} />
      </View>
    );
  }
  /**
   * Merges just the given fields, whether they come from the photo, the price card or a note.
   */
  private change = (changes: Partial<PlaceFields>) => this.setState(changes as State);

  /**
   * The audit switch is hidden for pick-up, as nothing is delivered; its value stays in the state.
   */
  private drawMore(isPickUp: boolean) {
    const {placeName, placeTel, card, mark, isNeedAudit, invoice} = this.state;
    return (
      <FormCard>
        <TextRow
          label="订货人姓名"
          value={placeName}
          onChange={this.set('placeName')}
          maxLength={10}
          textAlign="right"
        />
        <TextRow
          label="订货人电话"
          value={placeTel}
          onChange={this.set('placeTel')}
          kind="number"
          maxLength={11}
          textAlign="right"
        />
        <ChoiceRow
          label="贺卡内容"
          value={card.text}
          placeholder="贺卡内容不超过200字"
          textAlign="right"
          onPress={() => this.note('card', card.text)}
        />
        <ChoiceRow
          label="备注"
          value={mark.text}
          placeholder="特殊说明，订单要求等"
          textAlign="right"
          onPress={() => this.note('remark', mark.text)}
        />
        {!isPickUp && (
          <SwitchRow
            label="配送前审核花图"
            on={isNeedAudit}
            onChange={this.set('isNeedAudit')}
            tip="花店完成制作后上传实拍图，您确认后再配送"
          />
        )}
        <InvoiceInfoRow ref={this.invoice} data={invoice} />
      </FormCard>
    );
  }

  private note = async (type: 'card' | 'remark', before?: string) => {
    const text = await this.dialog(CardRemarkModal, {type, text: before});
    // Undefined means that the dialog was left, so the old text stays; an empty text is taken and
    // clears it.
    if (text !== undefined) this.change(type === 'card' ? {card: {text}} : {mark: {text}});
  };

  protected foot() {
    const {loading, failure, orderId} = this.state;
    // Set before `super.foot()` is called; the label follows the two things `send` does, releasing
    // first and paying later.
    this.button = orderId ? '去支付' : '发布订单';
    // `Releasing` is drawn even while the order loads or has failed to, so its ref does not depend
    // on the button being there.
    return (
      <>
        <NoticeStrip text={orderId && '订单已发布，内容不能再修改，请完成支付'} />
        {!loading && !failure && super.foot()}
        <Releasing ref={this.releasing} ended={this.payEnded} />
      </>
    );
  }
}
