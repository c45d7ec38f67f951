/*
 * Asks for a yes to a login on another device, or reports that it is already through; the type
 * parameter decides which. The open question offers two buttons: one posts the confirmation and
 * finishes the page on success, the other closes it without sending anything. The finished state
 * leaves just a button to go back. LoginVerifyPage opens it in that state with type '3'.
 */
import {CircleCheck, Monitor} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import * as s from '../../../style';
import type {AccountRoutes} from '../routes';

/** The login is through already. */
const DONE = '3';

/** Asks whether the computer or web page whose code was scanned may log in, or says that a login is through. */
export default class NormalPage extends Page<AccountRoutes['NormalPage'] & AccountRoutes['AuthWebLoginPage']> {
  private confirmLogin = () => {
    // A randnumber goes out alone and wins over the other two: with it set, qr_code and type
    // aren't sent even if the route carries them.
    const {qr_code = '', type = '', randnumber} = this.params;
    void this.write({
      path: 'login_vali/confirm',
      params: randnumber ? {randnumber} : {qr_code, type},
      fails: '登录失败',
      silence: '网络不稳定，没有收到结果，请查看对方设备是否已登录',
      done: () => this.finish({message: '登录成功'}),
    });
  };
  private back = () => this.close();

  render() {
    // String() lets the number 3 count like the text '3', while a missing type becomes 'undefined'
    // and leaves the question open.
    const isDone = String(this.params.type) === DONE;
    const Mark = isDone ? CircleCheck : Monitor;
    return (
      <View style={[s.flex1, s.bgc_w]}>
        <NavBar title="登录确认" />
        <View style={styles.body}>
          <Mark size={88} color={isDone ? '#2BA471' : s.color6} strokeWidth={1.1} />
          <Text accessibilityRole="header" style={[s.fs_18, s.fw_m, s.ta_c, s.c_3]}>
            {isDone ? '登录成功' : 'Zinquo电脑端登录确认'}
          </Text>
          {!isDone && <Text style={[s.fs_14, s.c_9]}>请确认是您本人在操作</Text>}
          <View style={styles.buttons}>
            {isDone ? (
              <Button text="返回" onPress={this.back} />
            ) : (
              <>
                <Button text="确认登录" onPress={this.confirmLogin} />
                <Button text="取消" look="grey" onPress={this.back} />
              </>
            )}
          </View>
        </View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  body: {...s.aCenter, flex: 1, gap: 16, paddingTop: 96, paddingHorizontal: 48},
  buttons: {alignSelf: 'stretch', gap: 12, marginTop: 48},
});
