/*
 * Tells a member that a verification was passed, with title, message and button taken from a table
 * by the number in params.type. The button leads on to the upload of a licence if the entry has
 * one, and otherwise closes the page. The callback of whoever opened the page is put down at
 * mount, to be called at its end.
 */
import {Image, StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {imageUrl} from '../../../host/images';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import type {AccountRoutes} from '../routes';

type Params = Partial<AccountRoutes['AuthSuccessPage']>;
interface Success {
  title: string | ((params: Params) => string);
  message: string;
  button?: string | ((params: Params) => string);
  /** Without it the button leads back. */
  licence?: (params: Params) => object;
}
/**
 * Only the number 1 stands for a shop; a missing isStore gives the title for a member.
 */
const shopOrMember = ({isStore}: Params) => (isStore === 1 ? 'Zinquo花店认证' : '实名认证');
/** What was passed, by its number. */
const kinds: Success[] = [
  {title: shopOrMember, message: '恭喜你！已完成实名认证', button: '去上传营业执照', licence: () => ({})},
  {title: shopOrMember, message: '恭喜你！已通过营业执照审核', button: '完成'},
  {title: '食品经营许可证认证', message: '恭喜你！已完成食品安全经营许可证认证'},
  {
    title: '经营许可证法人授权',
    message: '恭喜您！食品许可证法人已授权成功',
    button: ({legalRepresentative = ''}) => `下一步，上传该许可证法人(${legalRepresentative})的营业执照`,
    licence: ({certificate_id = ''}) => ({foodAuth: true, certificate_id, isUpdataCertfcation: true}),
  },
  {title: '经营许可证法人授权', message: '恭喜您！食品经营许可证已授权成功'},
  {title: 'Zinquo认证成功', message: '恭喜您！认证成功', button: '知道了！'},
];

/** Congratulates on a verification and offers the next one. */
export default class AuthSuccessPage extends Page<AccountRoutes['AuthSuccessPage']> {
  componentDidMount() {
    this.atEnd(() => this.call('callback'));
  }

  render() {
    const {params} = this;
    // The place in the table is the number that callers pass, so new entries belong at the end. A
    // missing or unreadable type becomes 0, and a number beyond the table, such as 9, falls back
    // to the first entry too.
    const {title, message, button, licence} = kinds[Number(params.type) || 0] ?? kinds[0]!;
    const words = (text: Success['title']) => (typeof text === 'function' ? text(params) : text);
    // It counts whether licence is there, not what it returns: the first entry gives {} and still
    // leads on, with status_type alone. The entry for the authorised legal person adds the
    // certificate's id and its flags.
    const go = () =>
      licence ? PushToPage('V1AuthenticationPage', {status_type: 1, ...licence(params)}) : this.close();
    return (
      <View style={[s.flex1, s.bgc_w]}>
        <NavBar title={words(title)} />
        <View style={[s.bgc_bg, {height: 10}]} />
        <View style={styles.body}>
          <Image
            source={{uri: imageUrl('zq_authGuide/auth_success.png')}}
            style={styles.picture}
            resizeMode="contain"
          />
          <Text accessibilityRole="header" style={[s.fs_18, s.fw_b, s.c_t, s.ta_c, {lineHeight: 26}]}>
            {message}
          </Text>
          {!!button && (
            <Button
              text={words(button)}
              onPress={go}
              style={styles.button}
              textStyle={params.legalRepresentative ? s.fs_12 : undefined}
            />
          )}
        </View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  body: {...s.aCenter, gap: 20, paddingTop: 64, paddingHorizontal: 24},
  picture: {width: 150, height: 120},
  button: {alignSelf: 'stretch', marginTop: 20},
});
