/*
 * Shows the login number, masked, and leads to the page that changes it. The number is read from
 * the host on mounting and again after a change, so the card shows the new one on return. A
 * successful change is also passed on to whoever opened this page.
 */
import {StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {FormFrame} from '../../../Component/forms';
import Page from '../../../Component/Page';
import {NativeApi} from '../../../host/NativeApi';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {maskMobile} from '../../../util';
import type {AccountRoutes} from '../routes';

/** The number that the member logs in with. */
export default class MyPhonePage extends Page<AccountRoutes['MyPhonePage'], {tel: string}> {
  state = {tel: ''};

  componentDidMount() {
    this.readAsMember(this.load);
  }
  private load = () =>
    NativeApi.getLoginfo((loggedIn, info) => {
      // The host answers later, so an answer for a closed page or without a login is ignored and
      // the number on show stays.
      if (loggedIn && !this.gone) this.setState({tel: (info as {member_mobile?: string} | null)?.member_mobile ?? ''});
    });

  private modify = () =>
    PushToPage('ModifyPhonePage', {
      // ModifyPhonePage calls this with false when it is left without a change; then there is
      // nothing to read again and this page's caller isn't told.
      callback: changed => {
        if (!changed) return;
        this.load();
        this.call('callback');
      },
    });

  render() {
    return (
      <FormFrame title="我的手机号">
        <View style={[s.card, styles.card]}>
          <Text style={[s.fs_14, s.c_6]}>已绑定:</Text>
          <Text style={[s.fw_b, s.c_3, {fontSize: 26}]}>{maskMobile(this.state.tel)}</Text>
          <View style={styles.uses}>
            <Text style={styles.use}>1.您可以使用该手机号直接登录Zinquo</Text>
            <Text style={styles.use}>2.其他商家可以通过该手机号码联系到您</Text>
          </View>
          <Button text="修改手机号" onPress={this.modify} style={{alignSelf: 'stretch'}} />
        </View>
      </FormFrame>
    );
  }
}

const styles = StyleSheet.create({
  card: {...s.aCenter, gap: 16, paddingVertical: 32, paddingHorizontal: 20},
  uses: {
    alignSelf: 'stretch',
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: '#DDDDDD',
    borderRadius: 8,
    padding: 12,
  },
  use: {...s.fs_13, ...s.c_6, lineHeight: 24},
});
