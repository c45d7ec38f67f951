/*
 * Introduces the academy, lets a long press save its QR code as a picture, and copies an account
 * when its row is tapped. The code is saved by taking a snapshot of the view on the screen, which
 * ties `saveCode` to the view that carries `CODE`.
 */
import {Image, StyleSheet, Text, View} from 'react-native';
import {FormFrame} from '../../../Component/forms';
import {Touch} from '../../../Component/Touch';
import {HostMedia} from '../../../host/files';
import {hy_static_oss_url} from '../../../host/settings';
import {toast} from '../../../host/toast';
import {saveToLocalImage} from '../../../services/media';
import {clipText} from '../../../services/phone';
import {ZURIV_QQ, ZURIV_WX} from '../../../services/settings';
import * as s from '../../../style';

/**
 * The `nativeID` by which the snapshot finds its view; both places have to use the same one.
 */
const CODE = 'academy_code';
/**
 * Sets the image and the snapshot alike, so the saved picture has the proportions of the view.
 */
const SIZE = 150;
/**
 * An account that is empty in the settings drops out and gets no row.
 */
const accounts = [
  ['QQ:', ZURIV_QQ],
  ['微信:', ZURIV_WX],
].filter(([, account]) => account);

async function saveCode() {
  // A failed snapshot becomes an empty name, which skips the saving; the caller doesn't wait for
  // the promise, so a rejection here would go unhandled.
  const file = await HostMedia.snapshot(CODE, {width: SIZE, height: SIZE}).catch(() => '');
  if (file) await saveToLocalImage(file);
}
const copy = (account: string) => {
  clipText(account);
  toast(`复制成功:${account}`);
};

/** What the academy is, and where its people are found. */
export default function ZurIvAboutUsPage() {
  return (
    <FormFrame title="关于Zinquo学院" contentStyle={styles.page}>
      <Image source={{uri: `${hy_static_oss_url}zuriv_logo.png`}} style={styles.logo} />
      <Text style={[s.fs_17, s.fw_m, s.c_3]}>Zinquo学院</Text>
      <Text style={styles.text}>
        {'\u2003'}
        Zinquo学院是Zinquo旗下专业的花艺学习与交流平台，通过在线视频教学，帮助花店经营者轻松、快速地学会时尚新颖的花束包装技巧，提升花艺水平与服务水平。
      </Text>
      <Touch role="imagebutton" label="长按保存二维码" onLongPress={() => void saveCode()}>
        <View nativeID={CODE} style={s.bgc_w}>
          <Image source={{uri: `${hy_static_oss_url}qrcode.png`}} style={{width: SIZE, height: SIZE}} />
        </View>
      </Touch>
      <Text style={[s.fs_12, s.c_9]}>长按保存二维码</Text>
      <View>
        {accounts.map(([label, account]) => (
          <Touch key={label} label={`复制${label}${account}`} onPress={() => copy(account)} style={[s.center, s.minH]}>
            <Text style={[s.fs_14, s.c_6]}>
              {label}
              {account}
            </Text>
          </Touch>
        ))}
      </View>
    </FormFrame>
  );
}

const styles = StyleSheet.create({
  page: {...s.aCenter, gap: 14, padding: 24},
  logo: {width: 80, height: 80, borderRadius: 16, marginTop: 12},
  text: {...s.fs_13, ...s.c_9, lineHeight: 22},
});
