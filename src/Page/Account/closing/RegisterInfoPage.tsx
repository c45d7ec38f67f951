/*
 * Offers a fresh registration and, for members without a spare phone number, two ways to free the
 * one in use. The first text opens the host's registration screen; the entries of ways lead to
 * pages of the app.
 */
import {Text, View} from 'react-native';
import {NavBar} from '../../../Component/NavBar';
import {Touch} from '../../../Component/Touch';
import {NativeApi} from '../../../host/NativeApi';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';

/**
 * The screen's name differs by platform, while the parameter is the same for both.
 */
const register = () =>
  NativeApi.pushController(s.isIOS() ? 'ZQThridRegisterViewController' : 'ActRegist', {isCancel: '1'});
/**
 * The link text is also the row's key, so it must be unique.
 */
const ways = [
  {lead: '1）注销当前账户', link: '点此注销', open: () => PushToPage('CancellationAccountPage')},
  {lead: '2）换绑账户的手机号', link: '点此前往换绑手机', open: () => PushToPage('MyPhonePage')},
];

/** For members who need an account under their own name: a verified name stays with its account. */
const RegisterInfoPage = () => (
  <View style={[s.flex1, s.bgc_w]}>
    <NavBar title="新注册一个账号" />
    <View style={{padding: 15, gap: 4}}>
      <Touch onPress={register} style={s.pv_8}>
        <Text style={[s.fs_15, s.c_3, {lineHeight: 25}]}>
          若您需要一个本人身份的Zinquo账号，建议您重新注册Zinquo，并完成本人身份的实名认证；若没有新的手机号，您可以任选其一完成：
        </Text>
      </Touch>
      {ways.map(({lead, link, open}) => (
        <Touch key={link} onPress={open} style={[s.minH, s.jCenter]}>
          <Text style={[s.fs_15, s.c_3]}>
            {lead}【<Text style={{color: s.colorLink}}>{link}</Text>】
          </Text>
        </Touch>
      ))}
    </View>
  </View>
);
export default RegisterInfoPage;
