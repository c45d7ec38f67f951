/*
 * Offers four ways to send friends the app's download link and shows a QR code that a long press
 * saves. The chosen channel goes to one handler, which opens a text message or hands the link to
 * the native share call. The page keeps no state of its own; results come back as short messages
 * or not at all.
 */
import {Image, ScrollView, StyleSheet, Text, View} from 'react-native';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {type ShareChoice, ShareChoices} from '../../../Component/ShareChoices';
import {ShareType} from '../../../Component/ShareModal';
import {Touch} from '../../../Component/Touch';
import {ossImageUrl} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import {zq_app_download_url, zq_app_logo120_url} from '../../../host/settings';
import {WaitToDo} from '../../../host/toast';
import {saveImageUrl} from '../../../services/media';
import * as s from '../../../style';

/**
 * Text messages are not among the share types taken from ShareType here, so they get a key of
 * their own. As a literal type it lets the handler tell the two kinds apart.
 */
const SMS = 'sms';
const {TYPE_WECHAT, TYPE_Moments, TYPE_WEIBO} = ShareType;
type Channel = typeof SMS | ShareType;
/**
 * With three to a row, the fourth choice starts a second row.
 */
const channels: ShareChoice<Channel>[] = [
  {key: TYPE_WECHAT, name: '微信', look: 'wechat', perRow: 3},
  {key: TYPE_Moments, name: '朋友圈', look: 'moments', perRow: 3},
  {key: TYPE_WEIBO, name: '新浪微博', look: 'weibo', perRow: 3},
  {key: SMS, name: '短信', look: 'sms', perRow: 3},
];

/** Sends friends the link to this app, or shows them its code. */
export default class ShareAppPage extends Page<object> {
  // Fetched anew on each visit, for the code may lead to another app store by now.
  private code = ossImageUrl('qr_code.png', true, false);

  /**
   * A text message leaves early through its own native call, with an empty phone number, so no
   * receiver is given. For the other channels the share type is turned into a string, such as '1'
   * for WeChat.
   */
  _itemOnPress = (channel: Channel) => {
    if (channel === SMS)
      return NativeApi.callSMS('', `我在用Zinquo客户端，可以随时随地接单下单，建议您也试试哦！${zq_app_download_url}`);
    NativeApi.shareLinkWithUrl(
      zq_app_download_url,
      zq_app_logo120_url,
      String(channel),
      '想要获取海量订单？快来下载Zinquo吧！',
      'Zinquo是中国知名的鲜花转单平台',
      () => {},
    );
  };
  /**
   * Success and failure arrive through the two callbacks, so the returned value is dropped.
   */
  private save = () =>
    void saveImageUrl(
      ossImageUrl('qr_code.png'),
      () => WaitToDo('保存成功'),
      () => WaitToDo('保存失败'),
    );

  /**
   * Saving hangs on the long press alone; the code has no handler for a plain tap. The channel row
   * stretches to the full width, because the body centres its children.
   */
  render() {
    return (
      <View style={[s.flex1, s.bgc_w]}>
        <NavBar title="邀请好友使用Zinquo" />
        <ScrollView contentContainerStyle={styles.body}>
          <View style={{alignSelf: 'stretch'}}>
            <ShareChoices choices={channels} onChoose={this._itemOnPress} />
          </View>
          <Touch role="imagebutton" label="长按保存二维码" onLongPress={this.save} style={s.mt_16}>
            <Image source={{uri: this.code}} style={{width: 140, height: 140}} />
          </Touch>
          <Text style={[s.fs_14, s.c_3]}>长按二维码保存图片</Text>
          <Text style={[s.fs_13, s.c_9]}>邀请好友扫描二维码安装Zinquo</Text>
        </ScrollView>
      </View>
    );
  }
}

const styles = StyleSheet.create({body: {...s.aCenter, gap: 8, paddingVertical: 24}});
