/*
 * Asks for the tax office account in a sheet, sends it to the server and, once accepted, has the
 * assistant's state read again. The owner opens it through a ref with the account to fill in. The
 * fields live in this component's state until then.
 */
import {createRef} from 'react';
import {View} from 'react-native';
import {Acting} from '../../../Component/Acting';
import {Button} from '../../../Component/Button';
import {checks, FormCard, TextRow} from '../../../Component/forms';
import {SheetModal} from '../../../Component/SheetModal';
import {store} from '../../../store';
import {getAutoInvoiceStatus, updateAutoInvoiceAccount} from '../../../store/zqData';
import * as s from '../../../style';

interface Account {
  username?: string;
  password?: string;
}

/** Logs the assistant in at the tax office again. */
export class AutoInvoiceLoginModal extends Acting<object, Required<Account>> {
  state = {username: '', password: ''};
  private sheet = createRef<SheetModal>();

  /**
   * Sets both fields at every opening. A missing value becomes an empty string, so nothing typed
   * earlier is left over.
   */
  _show = ({username = '', password = ''}: Account = {}): void => {
    this.setState({username, password});
    this.sheet.current?.show();
  };

  private logIn = () => {
    const {username, password} = this.state;
    const fine = checks([
      [username, '请输入电子税务局账号'],
      [password, '请输入登录密码'],
    ]);
    // An empty account or password ends it here, before any request; the sheet stays open for
    // correction.
    if (!fine) return;
    void this.write({
      path: 'seller_invoice_pbs_login',
      params: {username, password},
      cover: '登录中...',
      says: '登录成功',
      fails: '登录失败',
      done: () => {
        // The password is not kept on the phone.
        store.dispatch(updateAutoInvoiceAccount({username}));
        // The gate and the tip bar go by the stored status, so without this they would still treat
        // the login as expired.
        void store.dispatch(getAutoInvoiceStatus());
        this.sheet.current?.hide();
      },
    });
  };

  render() {
    const {username, password} = this.state;
    return (
      <SheetModal ref={this.sheet} title="登录电子税务局">
        <View style={[s.ph_16, s.gap_12]}>
          <FormCard style={s.bgc_bg}>
            <TextRow label="账号" value={username} onChange={username => this.setState({username})} />
            <TextRow label="密码" secureTextEntry value={password} onChange={password => this.setState({password})} />
          </FormCard>
          <Button text="立即登录" onPress={this.logIn} />
        </View>
      </SheetModal>
    );
  }
}
