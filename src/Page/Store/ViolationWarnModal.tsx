/*
 * Shows a warning with a link to the rule that it names. `_show` parses the message, waits for
 * `takeScreen` and only then opens the alert; closing it gives the screen back. The parsed warning
 * is shared by the text and by both ways to the rule's page, the link and the OK button.
 */
import {createRef} from 'react';
import {Text} from 'react-native';
import {CommonAlertModal} from '../../Component/CommonAlertModal';
import {Living} from '../../Component/Living';
import {zq_un_rule_url} from '../../host/settings';
import {WebViewType} from '../../model/webPage';
import {PushToPage} from '../../navigation';
import {leaveScreen, takeScreen} from '../../services/takeScreen';
import * as s from '../../style';
import {readJson} from '../../util';

const LINK = '{s%}';
interface Warning {
  /** The text before and after the link to the rules. */
  before: string;
  after: string;
  /** Number of the rule. */
  rule: string;
}

/** What a warning's message says; nothing when it names no rules. */
function readWarning(payload: unknown): Warning | undefined {
  const {msg} = readJson<{msg?: unknown}>(payload, {});
  const message = typeof msg === 'string' ? msg : '';
  const [before = '', after] = message.split(LINK);
  if (after === undefined) return undefined;
  // For 'A{s%}B{12}C' the parts are 'A' and 'B{12}C'; the token is '{12}' and the rule '12', so
  // 'B' stays as the text after the link and 'C' is dropped. Without a number the rule is empty
  // and the text stays whole.
  const [token = '', rule = ''] = /\{(\d+)\}/.exec(message) ?? [];
  return {before, after: token ? after.split(token)[0]! : after, rule};
}

/** Tells the member that the platform has taken a right away, and which rule says so. */
export class ViolationWarnModal extends Living {
  private warning: Warning = {before: '', after: '', rule: ''};
  private alert = createRef<CommonAlertModal>();
  private isUp = false;

  _show = async (payload: unknown): Promise<void> => {
    const warning = this._getIsShowing() ? undefined : readWarning(payload);
    if (!warning) return;
    this.warning = warning;
    // `isUp` is set only after this, so a refused screen leaves it false and a later warning can
    // try again.
    if (!(await takeScreen('AppPermissionDisableModalShowing'))) return;
    this.isUp = true;
    this.alert.current?._show(this.text());
  };
  _getIsShowing = (): boolean => this.isUp;
  _hide = (): void => this.alert.current?._hide();

  private closed = () => {
    this.isUp = false;
    leaveScreen('AppPermissionDisableModalShowing');
  };
  private toRule = () =>
    PushToPage('WebViewPage', {url: zq_un_rule_url + this.warning.rule, type: WebViewType.Type_ShowNaviBar});

  private text = () => (
    <Text style={[s.fs_14, {lineHeight: 24}]}>
      {this.warning.before}
      <Text
        accessibilityRole="link"
        style={{color: s.colorLink}}
        onPress={() => {
          this._hide();
          this.toRule();
        }}
      >
        《Zinquo平台违规管理规则》
      </Text>
      {this.warning.after}
    </Text>
  );

  render() {
    return (
      <CommonAlertModal
        ref={this.alert}
        title="警告"
        cancelText="关闭"
        okText="去查看"
        okCallback={this.toRule}
        closeCallBack={this.closed}
        contentTextAlign="left"
      />
    );
  }
}
