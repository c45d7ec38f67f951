/*
 * Ties an outside login to a phone number and logs the member in with the result. The login data
 * handed over by the host is prepared once on construction and later spread into the request
 * beside the number and the code. The same phone rules guard both asking for a code and sending
 * the form. The server's answer is passed on to the host as JSON, and the page closes when the
 * host calls back.
 */
import {Image, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {RadioMark} from '../../../Component/Choice';
import {FormCard, FormPage, SmsCodeRow, TextRow} from '../../../Component/forms';
import {NavBar} from '../../../Component/NavBar';
import {Touch} from '../../../Component/Touch';
import {imageUrl} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import {app_deal_protocol_url, app_service_protocol_url, app_user_protocol_url} from '../../../host/settings';
import {WebViewType} from '../../../model/webPage';
import {PushToPage} from '../../../navigation';
import {SmsScene} from '../../../services/smsCode';
import * as s from '../../../style';
import type {AccountRoutes} from '../routes';
import {type OutsideLoginData, outsideLogins} from './outsideLogins';

/**
 * Each page object is handed to WebViewPage unchanged, and the text doubles as the React key, so
 * the texts must stay distinct.
 */
const documents = [
  {
    text: '《用户协议与隐私政策》',
    page: {url: app_user_protocol_url, title: '', type: WebViewType.Type_ShowNaviBar, isHideShare: true},
  },
  {
    text: '《Zinquo服务协议书》',
    page: {url: app_service_protocol_url, title: 'Zinquo服务协议', type: WebViewType.Type_ShowStatusBar},
  },
  {text: '《Zinquo交易规则》', page: {url: app_deal_protocol_url, type: WebViewType.Type_ShowStatusBar}},
];
interface State {
  tel: string;
  code: string;
  agreed: boolean;
}

/** Whoever logs in with an outside account for the first time names the phone number that it belongs to. */
export default class ThirdBindAccountPage extends FormPage<AccountRoutes['ThirdBindAccountPage'], State> {
  state: State = {tel: '', code: '', agreed: false};
  /**
   * Prepared once and kept, so a second attempt after a failure sends the same data and the avatar
   * is not decoded twice.
   */
  private data = this.outsideLogin();

  /** Ready to be sent, however often that is. */
  private outsideLogin(): OutsideLoginData {
    const data = this.given('data') ?? {};
    // Elsewhere than on iOS the avatar arrives percent-encoded: 'a%2Fb' has to become 'a/b' before
    // it is sent. Without an avatar there is nothing to decode.
    if (s.isIOS() || !data.third_avatar) return data;
    try {
      return {...data, third_avatar: decodeURIComponent(data.third_avatar)};
    } catch {
      // decodeURIComponent throws on a broken sequence such as 'a%'. The avatar then goes out as
      // it came, and the page still opens.
      return data;
    }
  }

  protected head = () => <NavBar title="绑定Zinquo账号" lineColor={s.colorW} />;
  /**
   * The button stands inside the fields, right below the consent, so the foot stays empty.
   */
  protected foot = () => null;

  /**
   * A function rather than a constant, because it must read the number as it is now. The empty
   * case comes before the pattern, which an empty number would fail as well. The pattern wants a 1
   * and ten more characters, eleven together, the same as the field's maxLength.
   */
  private phoneRules = () => {
    const {tel} = this.state;
    return [
      [tel, '请输入手机号', 'tel'],
      [/^1.{10}$/.test(tel), '请输入正确的手机号', 'tel'],
    ] as const;
  };

  protected fields() {
    const {tel, code, agreed} = this.state;
    // The codes in outsideLogins are strings, so the given type is turned into one first: 2 and
    // '2' both find WeChat. An unknown type gives '', and the sentence below simply lacks the
    // name.
    const platform = outsideLogins.find(({type}) => type === String(this.data.third_type))?.name ?? '';
    return (
      <>
        <View style={[s.aCenter, s.gap_8, s.pv_16]}>
          <Image source={{uri: imageUrl('zq_img/about_me_logo.png')}} style={{width: 72, height: 72}} />
          <Text style={[s.fs_16, s.fw_m, s.ta_c, s.c_3, s.mt_8]}>为了您的登录体验，请绑定Zinquo账号</Text>
          <Text style={[s.fs_13, s.c_9]}>绑定后即可通过{platform}快捷登录</Text>
        </View>
        <FormCard>
          <TextRow label="手机号" field="tel" kind="number" maxLength={11} value={tel} onChange={this.set('tel')} />
          <SmsCodeRow
            field="code"
            value={code}
            onChange={this.set('code')}
            scene={SmsScene.loginPassword}
            mobile={() => (this.checks(this.phoneRules()) ? tel : undefined)}
          />
        </FormCard>
        <View style={[s.flexRow, s.gap_4]}>
          <Touch
            role="checkbox"
            label="我已阅读并同意"
            selected={agreed}
            quick
            hitSlop={8}
            onPress={() => this.setState({agreed: !agreed})}
            style={{width: 32, height: 40, paddingTop: 3, paddingLeft: 4}}
          >
            <RadioMark on={agreed} size={16} />
          </Touch>
          <Text style={[s.flex1, s.fs_13, s.c_6, {lineHeight: 22}]}>
            我已阅读并同意
            {documents.map(({text, page}) => (
              <Text key={text} style={{color: s.colorLink}} onPress={() => PushToPage('WebViewPage', page)}>
                {text}
              </Text>
            ))}
            ，如未注册将自动注册。
          </Text>
        </View>
        <Button text="立即绑定" onPress={() => this.send()} style={s.mt_12} />
      </>
    );
  }

  protected send() {
    const {tel, code, agreed} = this.state;
    // The phone rules run again here, since the number can be edited after the code was asked for.
    const fine = this.checks([
      ...this.phoneRules(),
      [code, '请输入验证码', 'code'],
      [agreed, '请阅读并同意协议后才能进行绑定'],
    ]);
    if (!fine) return;
    // The form's own values come after the spread, so they win over fields of the same name in the
    // host's data.
    void this.write({
      path: 'newlogin_index',
      params: {...this.data, username: tel, captcha: code, device_type: s.isIOS() ? '1' : '0'},
      busy: '',
      says: () => '绑定成功',
      fails: '绑定失败',
      silence: '网络不稳定，没有收到结果，账号可能已经绑定，请返回后重新登录',
      // Closing waits for the host's callback instead of following the answer directly. An answer
      // without data is handed over as '{}', so the host gets valid JSON in either case.
      done: ({data}) => NativeApi.loginSuccess(tel, code, JSON.stringify(data ?? {}), () => this.close()),
    });
  }
}
