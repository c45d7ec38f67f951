/*
 * Draws a bar inviting the member to follow the official account, as long as the data's
 * `is_follow` flag is off. Its button leads to the account through the native side, while the icon
 * opens a sheet with the QR code, which can then be saved to the album.
 */
import {Image, StyleSheet, Text, View} from 'react-native';
import {useDialogs} from '../../../Component/Acting';
import {Button} from '../../../Component/Button';
import {Touch} from '../../../Component/Touch';
import {imageUrl} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import {saveImageUrl} from '../../../services/media';
import * as s from '../../../style';
import {type Flag, isOff} from '../../../util';
import {QrImageSheet} from '../packs/QrImageSheet';

const follow = () => {
  NativeApi.baiduMobUtil('zq_user_wechat_click', '个人中心-点击关注微信公众号');
  NativeApi.toZqWxOfficialAccount();
};

/** Invites who doesn't follow the platform's official account; its picture shows the code to scan. */
export const FollowOfficialAccountBar = ({data}: {data: {is_follow?: Flag; follow_weixin_txt?: string} | null}) => {
  const {dialog, oneOf} = useDialogs();
  const showCode = async () => {
    // The sheet hands back the code's image address, and the save goes ahead only if there is one
    // and the member then picks the single choice offered. Leaving either step without a result
    // ends it quietly.
    const code = await dialog(QrImageSheet, {});
    if (code && (await oneOf('', ['保存图片至相册']))) await saveImageUrl(code);
  };
  // The text from the server is shown as it comes, so this flag alone decides whether the bar
  // appears.
  if (!isOff(data?.is_follow)) return null;
  return (
    <View style={[s.flexRow, s.aCenter, s.gap_8, s.bgc_w, s.radius, s.shadow, styles.bar]}>
      <Touch label="公众号二维码" hitSlop={10} onPress={showCode}>
        <Image source={{uri: imageUrl('wx_public_icon.png')}} style={{width: 24, height: 24}} />
      </Touch>
      <Text style={[s.flex1, s.fs_12, s.c_6]}>{data?.follow_weixin_txt}</Text>
      <Button small colors={['#FF6B70', '#EF2228']} text="去关注" onPress={follow} />
    </View>
  );
};

const styles = StyleSheet.create({bar: {minHeight: 50, marginTop: 10, paddingHorizontal: 12}});
