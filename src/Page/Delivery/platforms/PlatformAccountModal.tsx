import {createRef} from 'react';
import {Text, View} from 'react-native';
import {Acting} from '../../../Component/Acting';
import {Button} from '../../../Component/Button';
import {checks, TextRow} from '../../../Component/forms';
import {SheetModal} from '../../../Component/SheetModal';
import * as s from '../../../style';
import type {PlatformAuthEntry} from './records';

interface State {
  entry: PlatformAuthEntry;
  account: string;
  password: string;
}

/** The shop's own account on an outside platform. */
export class PlatformAccountModal extends Acting<{reload: () => unknown}, State> {
  state: State = {entry: {name: ''}, account: '', password: ''};
  private sheet = createRef<SheetModal>();

  _show = (entry: PlatformAuthEntry): void => {
    this.setState({entry, account: '', password: ''});
    this.sheet.current?.show();
  };

  private bind = async () => {
    const {entry, account, password} = this.state;
    const fine = checks([
      [account, '请输入账号'],
      [password, '请输入密码'],
    ]);
    if (!fine) return;
    const {outcome} = await this.write({
      path: 'ps_delivery_platform_bind',
      params: {platform: entry.name, account, password},
      cover: '授权中...',
      says: () => '授权成功',
      fails: '授权失败',
      reload: this.props.reload,
    });
    // Without an answer the list below shows what has become of it.
    if (outcome === 'done' || outcome === 'silent') this.sheet.current?.hide();
  };

  render() {
    const {entry, account, password} = this.state;
    return (
      <SheetModal
        ref={this.sheet}
        title={`授权${entry.name_cn ?? ''}账号`}
        asksFirst={!!(account || password)}
        onClosed={() => this.setState({password: ''})}
      >
        <View style={s.ph_16}>
          <TextRow
            label="账号"
            value={account}
            onChange={text => this.setState({account: text.trim()})}
            autoCapitalize="none"
            placeholder={`${entry.name_cn ?? ''}的登录账号`}
          />
          <TextRow
            label="密码"
            value={password}
            onChange={text => this.setState({password: text})}
            secureTextEntry
            autoCapitalize="none"
          />
          <Text style={[s.fs_12, s.c_9, s.mt_8, {lineHeight: 18}]}>
            授权后按您在{entry.name_cn}的价格和优惠发单，配送费从{entry.name_cn}账户扣除。
          </Text>
          <Button text="确认授权" onPress={this.bind} style={s.mt_16} />
        </View>
      </SheetModal>
    );
  }
}
