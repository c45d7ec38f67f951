/*
 * Presents the printer and runs a purchase from the chosen goods to the paid order. The page loads
 * its price picture and video on mounting, while the purchase moves between two sheets held by
 * refs. PrinterBuyModal delivers the choices to _buyAction, which makes the order, stores it in
 * state and swaps the goods sheet for the pay sheet. The pay sheet asks payFor for its request,
 * which needs that stored order, and reports to payEnded, which finishes, returns to the goods or
 * reopens the payment.
 */
import {CirclePlay} from 'lucide-react-native';
import {createRef} from 'react';
import {Image, ScrollView, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {FadingBar} from '../../../Component/FadingBar';
import {Gradient} from '../../../Component/Gradient';
import Page from '../../../Component/Page';
import {type PayEnd, type PaymentMethod, PaySheet, passwordFor} from '../../../Component/pay';
import {Touch} from '../../../Component/Touch';
import {imageUrl} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import {toast} from '../../../host/toast';
import type {LoginInfo} from '../../../model/login';
import {WebViewType} from '../../../model/webPage';
import {PushToPage} from '../../../navigation';
import {among, shows} from '../../../services/proof';
import * as s from '../../../style';
import {isOn} from '../../../util';
import type {PrinterBuyParams, PrinterCoupon, PrinterInfo, PrinterOrder} from '../records';
import type {PrintersRoutes} from '../routes';
import {PrinterBuyModal} from './PrinterBuyModal';
import {ProductSections} from './ProductSections';

interface State {
  /**
   * Empty until loaded, and after a failed load; the header then leaves the picture out. The same
   * holds for videoUrl.
   */
  priceImage: string;
  videoUrl: string;
  /**
   * The order being paid. A further confirmation in the goods sheet replaces it with a new one.
   */
  orderData?: PrinterOrder;
  /** What a coupon has taken off. */
  price: PrinterCoupon['price'];
}
/** The member's printer by its login record: bound, bought, none. */
const ways: Record<string, () => void> = {
  1: () => PushToPage('PrinterSetPage'),
  2: () => PushToPage('PrinterBuyHistoryPage', {showBind: true}),
  3: () => toast('您还没有购买打印机'),
};
/**
 * Given twice to the button, so both ends of its colour pair are the same grey.
 */
const SOLD_OUT = '#C8C8C8';

/** The printer that the platform sells, and the way to one's own. It is sold out: nothing on the page opens the purchase. */
export default class PrinterBuyPage extends Page<PrintersRoutes['PrinterBuyPage'], State> {
  state: State = {priceImage: '', videoUrl: '', price: 0};
  private bar = createRef<FadingBar>();
  private buying = createRef<PrinterBuyModal>();
  private paying = createRef<PaySheet>();
  /** The answer about the printer from when the order was made. */
  private info: PrinterInfo = {};

  componentDidMount() {
    this.atEnd(() => this.call('callback'));
    void this._getData();
  }
  private _getData = async () => {
    const {ok, data} = await this.latest('info', ask('printer/printer_info_new', {}, {waits: true}));
    // Unpacked before `ok` is tested, so the defaults also have to cover an answer without data.
    const {printer_price_img = '', printer_video = ''} = data?.printer_config ?? {};
    if (ok) this.setState({priceImage: printer_price_img, videoUrl: printer_video});
  };

  private _toMyPrinter = () =>
    NativeApi.getLoginfo((loggedIn, login) => {
      // Number makes '2' and 2 alike, and the lookup turns either into the key '2', which leads to
      // the purchase history. A value without an entry does nothing, thanks to the optional call.
      if (loggedIn) ways[Number((login as LoginInfo).is_bind_printer)]?.();
    });

  // The purchase

  private _buyAction = (params: PrinterBuyParams, price: PrinterCoupon['price'], info: PrinterInfo) => {
    // Kept in a field because nothing on screen depends on it; _buySucceed reads it once the
    // payment is through.
    this.info = info;
    return this.write({
      path: 'printer/buy_printer',
      params,
      cover: true,
      fails: '数据请求失败',
      // The order goes into state first, since payFor gives no request without it. The pay sheet
      // is raised from the callback of _hide, so it follows the goods sheet instead of being shown
      // beside it.
      done: ({data}) => {
        this.setState({orderData: data, price});
        this.buying.current?._hide(() => this.paying.current?.show());
      },
    });
  };
  /**
   * Takes number and amount from the server's order, not from the total worked out in the sheet.
   * Both are captured here, so the proof keeps looking for this order even if orderData changes
   * later. They are compared as text, which lets 1001 match '1001'.
   */
  private payFor = ({pay_type}: PaymentMethod) => {
    const {orderData} = this.state;
    if (!orderData) return;
    const {order_sn, amount} = orderData;
    return {
      path: 'printer/pay',
      params: {order_sn, amount, pay_type},
      password: passwordFor('pay_password', '云打印机', amount),
      // The list holds only paid purchases, so it proves the payment.
      made: shows('printer/buy_printer_log', {}, purchases =>
        among(purchases, each => String(each.order_sn) === String(order_sn)),
      ),
    } as const;
  };
  /**
   * Closing the pay sheet leads back to the goods, where confirming again makes a new order. Every
   * end other than 'paid' and 'closed' keeps the present order and reopens its payment, and only
   * 'unpaid' is announced as a failure.
   */
  private payEnded = (end: PayEnd) => {
    if (end === 'paid') return this._buySucceed();
    if (end === 'closed') return this.buying.current?._show();
    if (end === 'unpaid') toast('支付失败');
    // Back from a payment app the sheet is open again. Before another try the open payment is asked about.
    this.paying.current?.reopen();
  };
  private _buySucceed() {
    // Updates the login record, which decides where 我的打印机 leads.
    NativeApi.updateLocalData();
    toast('支付成功');
    // The welcome page needs both the flag and an address; with the flag on but an empty
    // active_url the purchase history opens instead.
    const {is_active, active_url} = this.info;
    if (isOn(is_active) && active_url)
      PushToPage('WebViewPage', {url: active_url, type: WebViewType.Type_ShowStatusBar});
    else PushToPage('PrinterBuyHistoryPage', {showBind: true});
  }

  /**
   * Scrolling reaches the bar through its ref, not through state, so the page does not render
   * again for each scroll event. The throttle of 16 ms allows about one event per frame at 60
   * frames a second.
   */
  render() {
    const {orderData, price} = this.state;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <ScrollView
          bounces={false}
          showsVerticalScrollIndicator={false}
          scrollEventThrottle={16}
          onScroll={({nativeEvent}) => this.bar.current?._setNaviAlpha(nativeEvent.contentOffset.y)}
          contentContainerStyle={{gap: 12, paddingBottom: 16}}
        >
          {this._renderHeader()}
          <ProductSections />
        </ScrollView>
        <FadingBar ref={this.bar} title="云打印机" />
        <BottomActionBar
          data={[
            {name: '我的打印机', isLined: true, callback: this._toMyPrinter},
            {name: '已售罄', colors: [SOLD_OUT, SOLD_OUT]},
          ]}
        />
        <PrinterBuyModal ref={this.buying} buyAction={(...chosen) => void this._buyAction(...chosen)} />
        <PaySheet
          ref={this.paying}
          amount={orderData?.amount}
          saved={price}
          request={this.payFor}
          callback={this.payEnded}
          shortage={{title: '购买该设备需要：', hint: '若需要购买该设备，请先充值'}}
        />
      </View>
    );
  }

  /**
   * The picture is pulled 110 points up into the banner, whose bottom padding of 130 keeps 20
   * points free below the white rule. The inner View shrinks to the picture's width of 250, which
   * makes it the frame for the absolutely placed price.
   */
  private _renderHeader() {
    const {priceImage, videoUrl} = this.state;
    return (
      <View>
        <Gradient colors={['#E8323C', '#FF7A5C']} angle={180} style={styles.banner}>
          <Text accessibilityRole="header" style={styles.title}>
            Zinquo云打印机
          </Text>
          <Text style={[s.fs_15, s.c_w]}>尊享智慧接单时代</Text>
          <Text style={[s.fs_12, s.c_w, styles.framed]}>AI智能语音订单打印机 为每一笔订单助力</Text>
          <View style={styles.rule} />
        </Gradient>
        <View style={[s.aCenter, {marginTop: -110}]}>
          <View>
            <Image
              source={{uri: imageUrl('zq_printer/printer_white.png')}}
              accessibilityLabel="云打印机"
              resizeMode="contain"
              style={{width: 250, height: 212}}
            />
            {!!priceImage && (
              <Image source={{uri: priceImage}} accessibilityLabel="价格" resizeMode="contain" style={styles.price} />
            )}
          </View>
        </View>
        {!!videoUrl && (
          <Touch
            label="播放视频"
            onPress={() => NativeApi.playVideo(videoUrl)}
            style={[s.center, s.mh_12, styles.film]}
          >
            <CirclePlay size={44} color={s.colorW} strokeWidth={1.4} />
            <Text numberOfLines={2} style={[s.fs_14, s.c_w]}>
              什么是Zinquo云打印机？
            </Text>
          </Touch>
        )}
      </View>
    );
  }
}

/**
 * The banner's bottom padding and the header's margin of -110 belong together; changing one alone
 * shifts the picture against the text. The price, 110 wide and set 34 points past the right edge,
 * covers 76 points of the picture.
 */
const styles = StyleSheet.create({
  banner: {...s.aCenter, gap: 10, paddingTop: s.NavBarHeight + 12, paddingBottom: 130},
  title: {...s.fw_b, ...s.c_w, fontSize: 28, lineHeight: 38},
  framed: {borderWidth: 1, borderColor: '#FFFFFF99', borderRadius: 12, paddingHorizontal: 12, lineHeight: 24},
  rule: {width: 28, height: 3, borderRadius: 2, backgroundColor: s.colorW},
  price: {position: 'absolute', right: -34, top: 0, width: 110, height: 40},
  film: {...s.radius, gap: 8, height: 160, marginTop: 12, backgroundColor: '#3B3537'},
});
