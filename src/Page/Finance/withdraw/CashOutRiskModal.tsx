import {createRef} from 'react';
import {Text} from 'react-native';
import {Choice} from '../../../Component/Choice';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import {Living} from '../../../Component/Living';
import {NativeApi} from '../../../host/NativeApi';
import {app_deal_protocol_url} from '../../../host/settings';
import {WebViewType} from '../../../model/webPage';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';

const RISK =
  '当前交易可能属于信用卡套现！根据《中国人民银行法》及信用卡业务管理办法等相关法律法规要求，如继续提现，则本次交易将收取5%的手续费！';
const RULES = '《Zinquo网交易规则》';

/** Warns that a withdrawal looks like cash from a credit card. Whoever has agreed to the rules may go on. */
export class CashOutRiskModal extends Living<{callback: () => void}, {content: string; isAgree: boolean}> {
  state = {content: '', isAgree: false};
  private alert = createRef<CommonAlertModal>();

  _show = (content?: string) => {
    this.setState({content: content || RISK});
    this.alert.current?._show();
  };
  _continue = () => {
    if (!this.state.isAgree) return NativeApi.showAutoHideTip(`请先同意${RULES}`);
    this.alert.current?._hide();
    this.props.callback();
  };
  private readRules = () => {
    this.alert.current?._hide();
    PushToPage('WebViewPage', {url: app_deal_protocol_url, type: WebViewType.Type_ShowStatusBar});
  };

  render() {
    const {content, isAgree} = this.state;
    return (
      <CommonAlertModal
        ref={this.alert}
        title="交易涉嫌违规操作"
        contentText={content}
        contentTextAlign="left"
        okText="继续提现"
        isNotHide
        okCallback={this._continue}
      >
        <Choice
          text="我同意"
          on={isAgree}
          onPress={() => this.setState({isAgree: !isAgree})}
          textStyle={[s.fs_13, s.c_6]}
          style={s.mt_8}
        >
          <Text onPress={this.readRules} style={[s.fs_13, {color: s.colorLink}]}>
            {RULES}
          </Text>
        </Choice>
      </CommonAlertModal>
    );
  }
}
