/*
 * Shows delivery time, address, receiver and orderer, with copying, a map and calls. The order
 * state decides how much is visible: in after-sale and finished states `hidesNumbers` removes the
 * phones, the orderer's name and the tips. A call by the shop passes through `call`, which shows a
 * warning at most once a day, remembered in local storage. The text helpers are exported and work
 * on the plain order, independent of the component.
 */
import {CircleHelp, MapPin, Phone} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {Acting} from '../../../Component/Acting';
import {Fact, FactLink, Section} from '../../../Component/Fact';
import {Touch} from '../../../Component/Touch';
import {AppLoginInfo} from '../../../globals';
import {LocalStorage} from '../../../host/LocalStorage';
import {PHONE_WARNING_TIPS} from '../../../host/storageKeys';
import {toast} from '../../../host/toast';
import {awaitsPhotoReview, OrderState, OrderStates} from '../../../model/order';
import {PushToPage} from '../../../navigation';
import {callMobile, copyAs, opensLink} from '../../../services/phone';
import {identity_platform_id, identity_transaction_id, identity_trust_url} from '../../../services/settings';
import * as s from '../../../style';
import {checkNumberType, getTodayDate, linkValue, testMobile} from '../../../util';
import type {DetailOrder, DetailRecord} from '../records';

/**
 * Both flags may be left out, and `render` then takes the viewer for the shop and the order for
 * one whose receiver is in an attachment.
 */
interface Props {
  order: DetailRecord;
  /** The shop that makes the order looks at it. */
  isReceive?: boolean;
  /** Receiver and goods stand in fields and not in a file. */
  isNormalOrder?: boolean;
}

/** States in which the phone numbers are hidden. */
const withoutNumbers = [...OrderStates.afterSale, OrderState.finished];
/**
 * The state may come as a number or as text; `includes` compares strictly, so it is made text
 * first.
 */
const hidesNumbers = ({order_state}: DetailOrder) => withoutNumbers.includes(String(order_state));
/**
 * Missing parts count as '', so an order without any address gives '' and `receiverText` leaves
 * the line out.
 */
const addressOf = ({area_info = '', receive_address = ''}: DetailOrder) => area_info + receive_address;

const NO_PRIVATE_CONTACT =
  '花店接单后，请勿私自联系收货人以及订货人，若因私自联系导致售后问题，系统最高会按照退一赔二进行处罚，同时限制接单权限。';
const AFTER_PHOTOS = '此订单为花图审核订单，请上传真实花图且审核通过后可查看收货人电话。';
/** What a shop must know before it calls anybody. */
export function contactTips(order: DetailOrder): string {
  // Holds only while the order is taken and its photos still await review. The notice then
  // replaces `receive_mobile_tips` instead of joining it.
  const waits = String(order.order_state) === OrderState.taken && awaitsPhotoReview(order);
  const tips = [waits ? AFTER_PHOTOS : order.receive_mobile_tips, NO_PRIVATE_CONTACT].filter(Boolean);
  // Numbers appear only when there are two tips: '1、…' and '2、…' on separate lines. If the order
  // brings no tip of its own, the general one stands alone without a number.
  return tips.length > 1 ? tips.map((tip, at) => `${at + 1}、${tip}`).join('\n') : tips.join('');
}

/** All about the receiver as one text. */
export function receiverText(order: DetailOrder): string {
  // Order matters, as the copied text follows it. Each filled value gets a line with a break, an
  // empty one disappears along with its label, and the phone is added last without a break.
  const lines: [name: string, value: string | undefined][] = [
    ['送达时间：', order.delivery_date],
    ['收货地址：', addressOf(order)],
    ['收货人姓名：', order.receive_name],
  ];
  // The copy link is still offered in after-sale states, so the number has to be withheld here as
  // well as on the screen.
  const phone = hidesNumbers(order) ? '' : order.receive_mobile;
  return (
    lines.map(([name, value]) => (value ? `${name}${value}\n` : '')).join('') + (phone ? `收货人电话：${phone}` : '')
  );
}

/** Whether to warn: before the first call of a day. When the phone cannot store that, there is no warning. */
async function isWarningDue(): Promise<boolean> {
  const today = getTodayDate();
  try {
    if ((await LocalStorage.get(PHONE_WARNING_TIPS)) === today) return false;
    // Saved before the warning is shown, so the day counts as warned even if the user then
    // cancels. If saving throws, `return true` is not reached.
    await LocalStorage.save(PHONE_WARNING_TIPS, today);
    return true;
  } catch {
    return false;
  }
}

/** When and where the flowers go, who receives them and who ordered them. */
export class OrderAddressBlock extends Acting<Props> {
  private get info(): DetailOrder {
    return this.props.order.order_info ?? ({} as DetailOrder);
  }

  /**
   * The viewer's coordinates must come after the spread to win over those in the order; '0' stands
   * in when the login has none.
   */
  private openMap = () =>
    PushToPage('OrderAddressMapPage', {
      // The map measures from the shop of whoever looks.
      order: {
        ...this.info,
        store_x_axis: AppLoginInfo?.x_axis || '0',
        store_y_axis: AppLoginInfo?.y_axis || '0',
      },
    });

  private call = async (phone = '') => {
    const {isReceive = true} = this.props;
    // `isWarningDue` marks the day as a side effect, so it must stay behind `isReceive`: a
    // releaser's call neither warns nor uses up the warning.
    if (isReceive && (await isWarningDue()))
      if (!(await this.confirm({title: '温馨提示', text: <CallWarning />, ok: '继续拨打', align: 'left'}))) return;
    void callMobile(phone);
  };

  /**
   * Reached from the question mark beside the receiver's phone, which appears only when
   * `checkNumberType` gives a value above 0.
   */
  private explainRealName = async () => {
    const goes = await this.confirm({
      title: '温馨提示',
      text: '        接抖音、美团等各平台通知，运营商将进一步加强中间号（虚拟号/隐私号）的用户实名登记管理。隐私号通话前，需呼叫人完成二次实名认证，如未完成，呼叫将会被阻断。为保证订单正常配送，请您扫描下方二维码，在中间号实名认证平台完成认证，详细公告可查看站内信。',
      ok: '去认证',
      cancel: '稍后',
      align: 'left',
    });
    if (!goes) return;
    // These values follow the '#' in the address, so they belong to the fragment: the browser does
    // not send them to the server, and the page's own script has to read them.
    const query = `companyTransactionId=${linkValue(identity_transaction_id)}&platformId=${linkValue(identity_platform_id)}`;
    const page = `${identity_trust_url}/identity_trust/#/loginZjh?${query}`;
    // A link that could not be opened is reported, as otherwise the tap would seem to do nothing.
    if (!(await opensLink(page))) toast('打开认证链接失败');
  };

  render() {
    const {isReceive = true, isNormalOrder = false} = this.props;
    const {info} = this;
    // One flag for both phones, the orderer's name and the tips, so they vanish together; the
    // receiver's name and the address stay.
    const hidden = hidesNumbers(info);
    const {receive_name, send_name, send_mobile, order_state} = info;
    // Made text because `includes` is called on it below. A masked number such as '138****1234' is
    // displayed but can be neither copied nor called.
    const receive_mobile = String(info.receive_mobile ?? '');
    return (
      <Section
        title="收货信息"
        right={
          isNormalOrder &&
          String(order_state) !== OrderState.finished && (
            <FactLink text="一键复制" onPress={() => copyAs('收货人信息', receiverText(info))} />
          )
        }
      >
        <Fact name="送达时间:" value={info.delivery_date} />
        <Fact
          name="收货地址:"
          value={isNormalOrder ? addressOf(info) : '查看附件'}
          copies={isNormalOrder ? '收货人地址' : undefined}
        >
          {isNormalOrder && (
            <Touch onPress={this.openMap} hitSlop={10} style={[s.flexRow, s.aCenter, styles.map]}>
              <MapPin size={14} color={s.colorLink} />
              <Text style={[s.fs_13, {color: s.colorLink}]}>查看地图</Text>
            </Touch>
          )}
        </Fact>
        <Fact name="收货人姓名:" value={isNormalOrder ? receive_name : '查看附件'} />
        {isNormalOrder && !hidden && (
          <PhoneFact
            name="收货人电话:"
            phone={receive_mobile}
            copies="收货人电话"
            usable={!!receive_mobile && !String(receive_mobile).includes('*')}
            onCall={this.call}
          >
            {checkNumberType(receive_mobile) > 0 && (
              <Touch label="隐私号实名认证说明" onPress={() => void this.explainRealName()} hitSlop={8}>
                <CircleHelp size={18} color={s.color9} />
              </Touch>
            )}
          </PhoneFact>
        )}
        {!hidden && !!send_name && <Fact name="订货人姓名:" value={send_name} />}
        {!hidden && !!send_mobile && (
          <PhoneFact
            name="订货人电话:"
            phone={send_mobile}
            copies="订货人电话"
            usable={testMobile(send_mobile)}
            onCall={this.call}
          />
        )}
        {isReceive && !hidden && (
          <View style={styles.tips}>
            <Text style={[s.fs_13, s.fw_m, styles.orange]}>温馨提示：</Text>
            <Text style={[s.fs_12, styles.orange]}>{contactTips(info)}</Text>
          </View>
        )}
      </Section>
    );
  }
}

/**
 * What one phone row needs; `copies` also serves as the spoken label of its call button.
 */
interface PhoneProps {
  name: string;
  phone: string;
  copies: string;
  /** Can be copied and called. */
  usable: boolean;
  onCall: (phone: string) => void;
  children?: React.ReactNode;
}
/**
 * `usable` governs copying and calling together, while the number itself is shown either way.
 * Children, such as the question mark, stand before the call button.
 */
const PhoneFact = ({name, phone, copies, usable, onCall, children}: PhoneProps) => (
  <Fact name={name} value={phone} copies={usable ? copies : undefined}>
    {children}
    {usable && (
      <Touch label={`拨打${copies}`} onPress={() => onCall(phone)} hitSlop={8} style={[s.center, styles.phone]}>
        <Phone size={15} color={s.colorW} />
      </Touch>
    )}
  </Fact>
);

/**
 * Nested inside another `Text`, it flows within the sentence and takes over the outer size,
 * changing just colour and weight.
 */
const Strong = ({children}: {children: string}) => <Text style={[s.c_3, s.fw_b]}>{children}</Text>;
/**
 * JSX drops line breaks next to text, so the comma that opens a source line follows the bold words
 * without a gap.
 */
const CallWarning = () => (
  <Text>
    目前收货人联系方式采用隐私号码，为保证双方权益，电话接听后通话将<Strong>自动录音</Strong>
    ，如在电话中出现引导用户<Strong>添加微信、线下交易</Strong>
    等行为，系统将按照规格最高处以退一赔二罚款，并封禁接单权限30天，是否继续拨打？
  </Text>
);

/**
 * The call button is 26 high, but its vertical margins of -3 let it take up only 20 in the row,
 * the same as `map`, so rows with a button do not grow.
 */
const styles = StyleSheet.create({
  map: {gap: 2, height: 20},
  phone: {width: 26, height: 26, borderRadius: 13, marginVertical: -3, backgroundColor: '#34B36A'},
  tips: {marginTop: 8, padding: 10, borderRadius: 8, backgroundColor: '#FFF7EC', gap: 2},
  orange: {color: '#B5651D', lineHeight: 19},
});
