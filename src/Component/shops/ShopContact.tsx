/*
 * Carries out a tap on a shop's phone, chat or WeChat button; it draws nothing itself and is
 * reached by reference. A call starts from the numbers on the record. Without them the shop's
 * contact code decides the next step: fetch the numbers, pass a captcha, verify the name, log in
 * or read why access is limited. Fetched numbers are written into the caller's record and kept by
 * store_id, then dialled or given to offer.
 */
import {Text} from 'react-native';
import {ask} from '../../api/ask';
import type {Captcha} from '../../host/HostApi';
import {loggedIn, NativeApi} from '../../host/NativeApi';
import {zq_web_url} from '../../host/settings';
import {toast} from '../../host/toast';
import {type ShopRecord, StoreContactCode} from '../../model/shop';
import {WebViewType} from '../../model/webPage';
import {PushToPage} from '../../navigation';
import {chatWithData} from '../../navigation/chat';
import type {DialogText} from '../../services/appDialog';
import {callMobile, clipText, opensLink} from '../../services/phone';
import {isOwnShop} from '../../services/shops';
import * as s from '../../style';
import {Acting} from '../Acting';
import {PhoneChooseModal} from '../PhoneChooseModal';

interface Props {
  /** Reads the shops again: the member has logged in or verified his name. */
  refresh?: () => void;
  /** What comes of a number; it is called when absent. */
  offer?: (phone: string) => void;
}
const RULES = `${zq_web_url}/index.php?c=index&a=rule&type=12`;
const WECHAT = 'weixin://';

const limited: DialogText = close => (
  <Text>
    由于您操作频繁，查看完整手机号功能已被限制，点击
    <Text
      accessibilityRole="link"
      onPress={() => close(() => PushToPage('WebViewPage', {url: RULES, type: WebViewType.Type_ShowNaviBar}))}
      style={{color: s.colorLink}}
    >
      《Zinquo平台违规管理规则》
    </Text>
    查看限制原因。
  </Text>
);

/** Calls, writes to and finds a shop, for whatever shows one. Mount it once and use it by reference. */
export class ShopContact extends Acting<Props> {
  /** Every look at numbers counts, so a shop that was read again keeps them. */
  private known: Record<string, string[]> = {};

  /**
   * The whole chain, with its captcha and dialogs, is one promise handed to once.
   */
  call = (shop: ShopRecord) => this.once(() => this.byCode(shop));

  private async byCode(shop: ShopRecord): Promise<unknown> {
    // Numbers already on the record skip every check. The code is compared as a string because it
    // may also come as a number.
    if (shop.phones?.length) return this.dial(shop.phones);
    switch (String(shop.is_can_get_contact)) {
      case StoreContactCode.free:
        return this.getNumbers(shop);
      case StoreContactCode.captcha: {
        // The host answers through a callback, so it is wrapped to be awaited. A null answer or a
        // status other than 1 ends in 验证失败; otherwise code_auth goes along as the verify_key.
        const answer = await new Promise<Captcha | null>(resolve =>
          NativeApi.geetestVerifyWithMobile('', '5', resolve),
        );
        return String(answer?.status) === '1' ? this.getNumbers(shop, answer?.code_auth) : toast('验证失败');
      }
      case StoreContactCode.realName:
        return this.askForName();
      case StoreContactCode.tooOften:
        return this.tell({text: limited});
      case StoreContactCode.logIn:
        // A login only has the shops read again. The call is not resumed, so the member has to
        // press once more.
        return (await loggedIn()) && this.props.refresh?.();
      default:
        return toast('验证失败');
    }
  }

  private async getNumbers(shop: ShopRecord, verify_key = ''): Promise<unknown> {
    const known = this.known[shop.store_id ?? ''];
    if (known) return this.dial(known);
    const {ok, data, msg} = await ask('new_store_get_store_contact', {store_id: shop.store_id, verify_key});
    if (!ok) return toast(msg || '数据获取失败, 请刷新后重试');
    // The answer's code replaces the one on the record before byCode looks at it again. If the
    // server now wants a captcha, byCode asks for it and comes back here with a key.
    shop.is_can_get_contact = data?.real_code as ShopRecord['is_can_get_contact'];
    if (String(data?.real_code) !== StoreContactCode.free) return this.byCode(shop);
    // The main number comes first and blank ones drop out. An empty result is kept too: the next
    // press finds the empty list in known and shows the message without another request.
    shop.phones = [data?.store_mobile, ...(data?.backup_mobiles ?? [])].filter(number => !!number) as string[];
    this.known[shop.store_id ?? ''] = shop.phones;
    return this.dial(shop.phones);
  }
  private async dial(phones: string[]): Promise<unknown> {
    if (!phones.length) return toast('该店铺没有填写电话信息');
    // A single number needs no choice. Closing the dialog gives no phone, and then neither offer
    // nor callMobile is called.
    const phone = phones.length > 1 ? await this.dialog(PhoneChooseModal, {phones}) : phones[0];
    return phone && (this.props.offer ?? callMobile)(phone);
  }
  private async askForName() {
    const verifies = await this.confirm({
      text: '为充分保障您的权益及信息安全，查看完整手机号前请先完成实名认证。感谢您的理解与支持！',
      align: 'left',
      ok: '去认证',
    });
    if (verifies) PushToPage('V1AuthenticationPage', {status_type: 0, callback: this.props.refresh});
  }

  chat = async (shop: ShopRecord) => {
    if (!(await loggedIn())) return;
    if (isOwnShop(shop)) toast('不能跟自己聊天');
    else chatWithData(shop.member_id ?? '', shop.member_name ?? '');
  };

  wechat = async ({wechat_name, store_name = ''}: ShopRecord) => {
    if (!wechat_name) return toast('该店铺没有填写微信信息');
    const opens = await this.confirm({
      title: '添加店铺微信',
      text: `\n店铺名：${store_name}\n\n微信号：${wechat_name}`,
      ok: '复制并打开微信',
    });
    if (!opens) return;
    // Copied before the app is opened, so the name can be pasted as soon as WeChat is in front.
    clipText(wechat_name);
    toast((await opensLink(WECHAT)) ? '复制成功' : '请先安装微信App');
  };

  render = () => null;
}
