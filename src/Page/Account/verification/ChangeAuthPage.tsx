/*
 * Offers a member with a verified name the ways that are left, each as a card with an explanation
 * and a button. Giving up the verification is offered only to those who may open that page. An
 * update leads to the check of the phone first, not straight to the form.
 */
import {StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {FormFrame} from '../../../Component/forms';
import Page from '../../../Component/Page';
import {NativeApi} from '../../../host/NativeApi';
import {mayOpen, PushToPage} from '../../../navigation';
import * as s from '../../../style';

/** A verified name stays. What the member can do all the same: another account, or an update of wrong data. */
export default class ChangeAuthPage extends Page {
  private update = () =>
    NativeApi.getLoginfo((loggedIn, info) => {
      // The login is read with a delay. If the page was left meanwhile, a push would land on top
      // of another screen, so nothing happens then, nor without a login.
      const tel = (info as {member_mobile?: string} | null)?.member_mobile ?? '';
      if (loggedIn && !this.gone) PushToPage('CommentVerifyAccountPage', {title: '验证账号', tel});
    });

  render() {
    // A way that is not allowed leaves false in the list, which the filter takes out before the
    // cards are drawn.
    const ways = [
      {
        text: '为了保障您的账户资金安全，实名认证通过后，不能进行变更，若您需要一个关联本人身份证的Zinquo账号，可以点击下方按钮前往了解更多',
        button: '前往了解更多',
        go: () => PushToPage('RegisterInfoPage'),
      },
      {
        text: '我之前的实名认证信息有误、我在公安机关更换了身份证，可以点击下方按钮前往更新',
        button: '前往更新',
        go: this.update,
      },
      mayOpen('CancelRealNameAuthPage') && {
        text: '不再使用本账号的实名认证，可以申请注销后绑定到其他账号',
        button: '注销实名认证',
        go: () => PushToPage('CancelRealNameAuthPage'),
      },
    ].filter(way => !!way);
    return (
      <FormFrame title="变更实名认证">
        {ways.map(({text, button, go}) => (
          <View key={button} style={[s.card, styles.way]}>
            <Text style={[s.fs_14, s.c_3, {lineHeight: 23}]}>{text}</Text>
            <Button look="line" text={button} onPress={go} />
          </View>
        ))}
      </FormFrame>
    );
  }
}

const styles = StyleSheet.create({way: {padding: 16, gap: 16}});
