/*
 * Collects one printer order in a sheet and hands it to the parent, which makes the order itself.
 * _show is the way in: it reads the login, loads the goods, puts them into state and then raises
 * the sheet. The chosen colour, the total and the receiver are derived from state at every read,
 * so a new colour or number reaches the coupon list as a new price. confirm checks the choices and
 * passes them to buyAction; it leaves the sheet up, and the parent takes it down through _hide.
 */
import {ChevronRight, MapPin} from 'lucide-react-native';
import {createRef} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {behindHud} from '../../../api/waiting';
import {Button} from '../../../Component/Button';
import {Chips} from '../../../Component/Chips';
import {DividerLine} from '../../../Component/DividerLine';
import {checks} from '../../../Component/forms';
import {Living} from '../../../Component/Living';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {SheetModal} from '../../../Component/SheetModal';
import {Stepper} from '../../../Component/Stepper';
import {Touch} from '../../../Component/Touch';
import {LocalStorage} from '../../../host/LocalStorage';
import {NativeApi} from '../../../host/NativeApi';
import {Printer_Buy_User_Info} from '../../../host/storageKeys';
import {toast} from '../../../host/toast';
import type {LoginInfo} from '../../../model/login';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {cents, recordsIn} from '../../../util';
import type {PrinterBuyParams, PrinterConsignee, PrinterCoupon, PrinterInfo} from '../records';
import {PrinterCouponList} from './PrinterCouponList';

interface Props {
  /** Makes the order, once all is chosen. `saved`: what a coupon takes off. */
  buyAction: (params: PrinterBuyParams, saved: PrinterCoupon['price'], info: PrinterInfo) => void;
}
/** Everything but `data` stays from one opening to the next. */
interface State {
  /**
   * Null until a load succeeds; a successful answer without data is stored as an empty record.
   */
  data: PrinterInfo | null;
  /**
   * A position in the colour list, not a color_id; confirm looks the id up.
   */
  currentColorIndex: number;
  buyNum: number;
  /** Receives the parcel in place of the shop. */
  userData?: PrinterConsignee;
  /**
   * Stays here after it was dropped, with is_selected false, so its presence alone means no
   * discount.
   */
  coupon?: PrinterCoupon;
}
const MOST = 10_000;

/** What a purchase of printers needs: colour, number, coupon and who receives the parcel. */
export class PrinterBuyModal extends Living<Props, State> {
  state: State = {data: null, currentColorIndex: 0, buyNum: 1};
  private sheet = createRef<SheetModal>();
  private coupons = createRef<PrinterCouponList>();

  /**
   * The login arrives in a callback, when the component may already be gone, hence the second
   * test. Without a login nothing opens.
   */
  _show = (): void =>
    NativeApi.getLoginfo((loggedIn, login) => {
      if (loggedIn && !this.gone) void this.open((login as LoginInfo).member_id);
    });
  /**
   * `then` is passed on to the sheet, so it does not run when no sheet is mounted.
   */
  _hide = (then?: () => void): void => this.sheet.current?.hide(then);

  private async open(memberId: string) {
    // Earlier versions kept the receiver here.
    LocalStorage.delete(Printer_Buy_User_Info + memberId).catch(() => {});
    // Asked anew at each opening. A failure leaves the sheet as it is and the earlier data in
    // place.
    const {ok, data} = await this.latest('info', behindHud(ask('printer/printer_info_new')));
    if (!ok) return toast('数据请求失败');
    this.setState({data: data ?? {}});
    this.sheet.current?.show();
  }

  private get colors() {
    return recordsIn(this.state.data?.printer_color);
  }
  /**
   * Undefined before the first load, or when the kept index lies past the end of a shorter list,
   * so readers go through `?.`.
   */
  private get color() {
    return this.colors[this.state.currentColorIndex];
  }
  /**
   * Multiplies cents and divides last, to keep fractions out of the product: 3 pieces at 110 cents
   * give 330 / 100 = 3.3, where 1.1 * 3 gives 3.3000000000000003.
   */
  private totalOf = (number: number) => (number * cents(this.color?.price)) / 100;

  /**
   * Takes the new number from its argument, because this.state may still hold the old one right
   * after setState.
   */
  private count = (buyNum: number) => {
    this.setState({buyNum});
    void this.coupons.current?._getData(this.totalOf(buyNum));
  };
  private _editUserBlock = (userData: PrinterConsignee) => this.setState({userData});
  /**
   * The address page gets the present receiver and the shop, and reports its result through the
   * callback, which sets userData and so replaces the shop from then on.
   */
  private chooseConsignee = () => {
    const {userData, data} = this.state;
    PushToPage('PrinterBuyAreaPage', {userData, storeInfo: data?.store_info, editBlock: this._editUserBlock});
  };

  /** Who receives the parcel: somebody whom the member has named, else the shop. */
  private get consignee(): Pick<PrinterBuyParams, 'name' | 'mobile' | 'city' | 'address'> | undefined {
    const {userData, data} = this.state;
    // A named receiver wins even when incomplete. A missing name or phone becomes an empty text,
    // which confirm refuses, instead of falling back to the shop.
    if (userData) {
      const {province = '', city = '', area = '', name = '', address = ''} = userData.selectAddress ?? {};
      return {
        name: userData.userName ?? '',
        mobile: userData.userPhone ?? '',
        city: province + city + area,
        address: name + address,
      };
    }
    const {store_name = '', store_mobile = '', area_info, store_address = ''} = data?.store_info ?? {};
    // The shop counts only with an area_info; a shop that has just a name and a phone gives
    // undefined, the same as no shop.
    return area_info ? {name: store_name, mobile: store_mobile, city: area_info, address: store_address} : undefined;
  }

  private confirm = () => {
    const {consignee, color} = this;
    const {buyNum, coupon, data} = this.state;
    // Goes from the receiver as a whole to its parts: with no receiver the first four entries all
    // fail, and the first of them names the actual gap.
    const fine = checks([
      [consignee, '请填写收货人信息'],
      [consignee?.name, '请填写收货人姓名'],
      [consignee?.mobile, '请填写收货人电话'],
      [consignee?.address, '请填写收货人地址'],
      [buyNum > 0, '请填写购买数量'],
    ]);
    if (!fine || !consignee) return;
    const params: PrinterBuyParams = {color_id: color?.color_id, number: buyNum, ...consignee};
    // A dropped coupon is still in state, so the flag decides. Unless it is true, the order
    // carries no coupon id and the saving is 0.
    const isUsed = coupon?.is_selected === true;
    if (isUsed) params.member_kabaw_id = coupon.member_kabaw_id;
    this.props.buyAction(params, isUsed ? coupon.price : 0, data ?? {});
  };

  render() {
    const {data, buyNum, coupon, currentColorIndex} = this.state;
    const {color} = this;
    return (
      <SheetModal ref={this.sheet} title="购买云打印机" closesOutside={false} style={styles.sheet}>
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={[s.ph_16, s.gap_12]}>
          {this._renderConsignee()}
          <DividerLine height={0.5} />
          <View style={[s.flexRow, s.gap_12]}>
            <PlaceholderImage url={color?.color_img ?? ''} style={styles.picture} />
            <View style={[s.flex1, s.gap_4]}>
              <Text style={[s.fs_15, s.fw_m, s.c_3]}>{data?.printer_config?.printer_title}</Text>
              <Text style={[s.fs_12, s.c_9]}>{data?.printer_config?.printer_sub_title}</Text>
              <Text style={[s.fs_14, s.c_t]}>
                ￥<Text style={styles.price}>{color?.price}</Text>
                {'  '}
                <Text style={[s.fs_12, s.c_9, {textDecorationLine: 'line-through'}]}>￥{color?.market_price}</Text>
              </Text>
            </View>
          </View>
          <DividerLine height={0.5} />
          <View style={[s.flexRow, s.gap_8]}>
            <Text style={[s.fs_14, s.c_3, {lineHeight: 32}]}>颜色：</Text>
            <Chips
              options={this.colors.map(({color_name = ''}, value) => ({value, label: color_name}))}
              value={currentColorIndex}
              onChange={at => this.setState({currentColorIndex: at})}
              style={s.flex1}
            />
          </View>
          <DividerLine height={0.5} />
          <View style={[s.flexRow, s.aCenter, s.between]}>
            <Text style={[s.fs_14, s.c_3]}>购买数量：</Text>
            <Stepper label="购买数量" value={buyNum} max={MOST} onChange={this.count} />
          </View>
          <DividerLine height={0.5} />
          <PrinterCouponList
            ref={this.coupons}
            price={this.totalOf(buyNum)}
            coupon={coupon}
            onCouponSelect={coupon => this.setState({coupon})}
          />
        </ScrollView>
        <View style={[s.ph_16, s.mt_8]}>
          <Button text="确定" onPress={this.confirm} />
        </View>
      </SheetModal>
    );
  }

  private _renderConsignee() {
    const {consignee} = this;
    // Only the shop's line gets a space between area and street: 'AB' and 'C' read 'AB C' for the
    // shop and 'ABC' for a named receiver.
    const shop = !this.state.userData && consignee;
    return (
      <Touch label="收货信息" onPress={this.chooseConsignee} style={[s.flexRow, s.aCenter, s.gap_8, s.minH]}>
        <MapPin size={20} color={s.colorTheme} />
        <View style={[s.flex1, s.gap_4]}>
          <Text style={[s.fs_15, s.fw_m, s.c_3]}>
            {consignee ? `${consignee.name}   ${consignee.mobile}` : '收货信息：'}
          </Text>
          <Text numberOfLines={2} style={[s.fs_13, s.c_6, {lineHeight: 19}]}>
            {consignee ? `${consignee.city}${shop ? ' ' : ''}${consignee.address}` : '请填写收货信息'}
          </Text>
        </View>
        <ChevronRight size={18} color={s.color9} />
      </Touch>
    );
  }
}

/**
 * The sheet takes 85% of the screen up to 600 points: a height of 640 gives 544, while 800 would
 * give 680 and is cut to 600.
 */
const styles = StyleSheet.create({
  sheet: {height: Math.min(600, s.SCREEN_HEIGHT * 0.85)},
  picture: {width: 88, height: 88, borderRadius: 8},
  price: {...s.fw_b, fontSize: 20, lineHeight: 28},
});
