import {ask} from '../../../api/ask';
import {Acting} from '../../../Component/Acting';
import {NativeApi} from '../../../host/NativeApi';
import {loadingToast, toast} from '../../../host/toast';
import {PushToPage} from '../../../navigation';
import {store} from '../../../store';
import {getUserCenterData} from '../../../store/zqData';
import {faceError} from './faceErrors';

interface Props {
  onLeave: (seconds?: number) => void;
  /** Empties the form, for all papers have to be sent again. */
  onBegin: () => void;
  /** Leads to the check of the member's phone, which comes before the change. */
  onProve: (tel: string) => void;
}

/** Checks what must be done before a member can change the verified name: accounts for money, the phone, the face. */
export class IdentityChecks extends Acting<Props> {
  /** A verified name can change only when no account for money hangs on it, and when the member's own phone agrees. */
  _getUserBindInfo = async (isProven = false): Promise<void> => {
    const asked = ask('store/get_bank_alipay');
    const {ok, data, msg} = await this.latest('bound', asked);
    if (!ok) return toast(msg || '操作失败，请稍后再试', 1);
    const {blank_count, alipay_data, blank_data, realname = ''} = data ?? {};
    const kind = Number(blank_count) > 0 ? '银行卡' : Number(alipay_data) > 0 ? '支付宝' : '';
    if (kind) {
      const account = `系统检测到您的${kind}（${blank_data?.bank_no ?? ''}）与实名认证（${realname}）有绑定关系`;
      const text = `${account}，更换实名认证需要先解绑该${kind === '支付宝' ? '支付宝账号' : kind}。`;
      // On the way back the check runs again: another account may still be in the old name.
      const callback = () => void this._getUserBindInfo(isProven);
      if (await this.confirm({text, ok: '去解绑'}))
        PushToPage('NewCardList', {type: kind === '银行卡' ? 1 : 2, callback});
      else if (isProven) this.props.onLeave();
      return;
    }
    if (isProven) return;
    const text =
      '温馨提示， 您当前的操作为更新实名认证，属于高风险操作，为保障用户实名安全，需验证手机验证码确保本人操作。';
    if (!(await this.confirm({text, ok: '去验证'}))) return;
    NativeApi.getLoginState((_, info) => {
      if (!this.gone) this.props.onProve(info?.member_mobile ?? '');
    });
  };

  _getLiveBodyData = (): void =>
    NativeApi.livingBody((ok, face) => {
      if (this.gone) return;
      if (ok) return void this.compare(String(face));
      toast(faceError((face as {error_code?: unknown} | undefined)?.error_code));
      this.props.onLeave();
    });

  private async compare(face_base64: string) {
    const hide = loadingToast('识别中');
    const forget = this.atEnd(hide);
    const path = 'store_certification/face_certfication_dealer';
    const {ok: isAnswered, status, data, msg} = await this.latest('face', ask(path, {face_base64}));
    forget();
    hide();
    const question = (text: string, retry: string, cancel = '暂不') =>
      this.confirm({title: '提示', text, ok: retry, cancel});
    const ok = isAnswered && status === '1';
    const code = Number(data?.code ?? 0);
    if (ok && code === 0) {
      toast('AI认证成功', 1);
      void store.dispatch(getUserCenterData());
      return this.props.onLeave(1);
    }
    const begins = code === 3 || code === 2;
    const goesOn = !ok
      ? await question(msg || '数据请求失败，是否重新请求', '重试', '返回')
      : code === 3
        ? await question(msg || '亲，你还从来没有认证过，是否开始认证？', '开始认证')
        : code === 2
          ? await question(msg || '公安系统无法识别您的身份证信息，请重新上传', '重新上传')
          : await question(msg || '人脸匹配失败，请调整姿势重试', '重试');
    if (!goesOn) this.props.onLeave();
    else if (ok && begins) this.props.onBegin();
    else this._getLiveBodyData();
  }

  render() {
    return null;
  }
}
