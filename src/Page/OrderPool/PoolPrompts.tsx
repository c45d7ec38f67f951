/*
 * Holds one dialog and the texts that the order pool can show in it. Each prompt goes through
 * `tell`, which puts the dialog's look into the state and then opens it with the text and the
 * action to run on confirming. Where the shop can mend the cause inside the app, `reload` is
 * handed on to the page that opens. `promptProps` wraps part of the methods for the rows.
 */
import {createRef, type ReactNode, type RefObject} from 'react';
import {Text} from 'react-native';
import {CommonAlertModal, type CommonAlertModalProps} from '../../Component/CommonAlertModal';
import {Living} from '../../Component/Living';
import {AppIsLogin, AppLoginInfo} from '../../globals';
import {NativeApi} from '../../host/NativeApi';
import {PushToPage} from '../../navigation';
import * as s from '../../style';
import {AuthKind, openQualification} from './engine/qualification';

interface Props {
  /** The main tab that the prompts belong to; on a screen of its own when absent. */
  tabIndex?: number;
  /** The shop may have changed what kept it from seeing prices or distances. */
  reload: () => void;
}
interface Prompt
  extends Pick<CommonAlertModalProps, 'title' | 'okText' | 'hideCancel' | 'contentTextAlign' | 'showBottomClose'> {
  text: ReactNode;
  ok?: () => void;
}
/**
 * For prompts that only inform: a single button and nothing to decide.
 */
const known = {hideCancel: true, okText: '知道了'};

/** What the rows of the pool explain or ask for: permission, address, verification, prices. One at a time. */
export class PoolPrompts extends Living<Props, {prompt?: Prompt}> {
  state: {prompt?: Prompt} = {};
  private alert = createRef<CommonAlertModal>();

  get isShown() {
    return !!this.alert.current?._getIsShowing();
  }
  private tell(prompt: Prompt) {
    // A prompt that comes while another is open is dropped, not queued, so many rows can ask at
    // once without stacking dialogs.
    if (this.isShown) return;
    this.setState({prompt});
    // The action runs on confirming alone; a prompt without `ok` just closes.
    this.alert.current?._show(prompt.text, confirmed => confirmed && prompt.ok?.());
  }
  private toSettings = (text: string) => this.tell({text, okText: '去设置', ok: () => NativeApi.gotoSystemSetting()});

  askForLocation = () => this.toSettings('查看附近的订单需要开启定位权限，是否去授予Zinquo定位权限？');
  showLocalModal = () =>
    this.toSettings('系统检查到您暂未授予Zinquo定位权限，暂时无法计算您与订单的距离，是否前往设置？');

  showStoreLocalErrModal = () => {
    // Without a login or a store there is no address to set, so nothing is said.
    if (!AppIsLogin || !AppLoginInfo?.store_id) return;
    this.tell({
      text: '系统监测到您暂未设置店铺地址，导致无法计算您与订单之间距离！',
      okText: '去设置',
      // `reload` goes along as the page's callback, so that the rows can be read again with the
      // new address.
      ok: () => PushToPage('OpenShopPage', {callback: this.props.reload}),
    });
  };

  sayDistanceIsUnknown = () => this.tell({text: '距离信息获取失败，请稍后重试', okText: '去设置'});

  showSubsidiesMoneyTip = (text: string) => this.tell({...known, text, contentTextAlign: 'left'});

  showPriceTips = () =>
    this.tell({
      ...known,
      text: (
        <Text>
          当前价格已经包含了<Text style={s.fw_b}>花束价格</Text>和<Text style={s.fw_b}>配送费</Text>
        </Text>
      ),
    });

  askForRealName = () =>
    this.tell({
      text: '完成实名认证即可查看更多订单',
      okText: '立即认证',
      hideCancel: true,
      showBottomClose: true,
      ok: this.toRealNameAuth,
    });

  /**
   * Goes straight to the verification without a dialog; `askForRealName` uses it as its confirm
   * action.
   */
  toRealNameAuth = () => openQualification(AuthKind.realName, this.props.reload);
  toStoreAuth = () => openQualification(AuthKind.licence, this.props.reload);

  render() {
    // `text` and `ok` are taken out because they reach the dialog through `_show`; the rest is
    // passed on as its properties. Before the first prompt the look is empty.
    const {text: _text, ok: _ok, ...look} = this.state.prompt ?? {text: ''};
    const {tabIndex} = this.props;
    return <CommonAlertModal ref={this.alert} {...look} showLimit={tabIndex !== undefined} tabIndex={tabIndex} />;
  }
}

/** The prompts as properties of a row, the same functions for the life of the list. */
export const promptProps = (prompts: RefObject<PoolPrompts | null>) => ({
  // The ref is read at the call and not here, so these can be made before the prompts are mounted;
  // until then a call does nothing.
  showSubsidiesMoneyTip: (text: string) => prompts.current?.showSubsidiesMoneyTip(text),
  showLocalModal: () => prompts.current?.showLocalModal(),
  showStoreLocalErrModal: () => prompts.current?.showStoreLocalErrModal(),
  showPriceTips: () => prompts.current?.showPriceTips(),
  toRealNameAuth: () => prompts.current?.toRealNameAuth(),
  toStoreAuth: () => prompts.current?.toStoreAuth(),
});
