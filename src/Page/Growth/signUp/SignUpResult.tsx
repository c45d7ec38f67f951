/*
 * Tells a shop how its application stands, and offers a code to scan for the person who helps it
 * further. The status picks icon, title and text; the programme picks where the heading and the
 * code come from. It keeps no state, and its one action is a long press that saves the code.
 */
import {Image, StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../Component/Touch';
import {ossImageUrl} from '../../../host/images';
import {toast} from '../../../host/toast';
import {saveImageUrl} from '../../../services/media';
import * as s from '../../../style';
import {type SignUpPictures, SignUpViewStatus} from './records';

const {DATA_REVIEW, DATA_REVIEW_FAIL, SIGN_SUCCESS} = SignUpViewStatus;
/**
 * Leaves out the status that shows a form, so `looks` has an entry for each status that can come
 * in.
 */
type Result = Exclude<SignUpViewStatus, typeof SignUpViewStatus.IMPROVE_INFORMATION>;

/**
 * `icon` is a key of `pictures`. `heading` is part of a file name for the hourly programme, where
 * `title` is the picture's alt text; elsewhere `title` is drawn as text.
 */
const looks = {
  [DATA_REVIEW]: {icon: 'waiting_for_review', heading: 'Review_Title', title: '资料提交成功'},
  [DATA_REVIEW_FAIL]: {icon: 'fail_img', heading: 'Review_Fail_Title', title: '资料审核失败'},
  [SIGN_SUCCESS]: {icon: 'success_img', heading: 'Review_Success_Title', title: '恭喜您报名成功！'},
} as const;

interface Props {
  status: Result;
  /**
   * Read only for a refusal; when empty, the text sends the shop to customer service.
   */
  reason?: string;
  pictures: SignUpPictures;
  isHourly: boolean;
}
/** What has become of a sign-up, and the code of the person who goes on with it. */
export const SignUpResult = ({status, reason, pictures, isHourly}: Props) => {
  const {icon, heading, title} = looks[status];
  const code = isHourly ? ossImageUrl('SignUp/SignUpPage_sign_wxCode.png', true) : pictures.two_code;
  const refused = `保存失败，请检查网络流畅或${isHourly ? '储存' : '存储'}权限是否开启`;
  // Only a failure is told here, by the toast.
  const save = () => void saveImageUrl(code, undefined, () => toast(refused));
  return (
    <View style={[s.aCenter, {gap: 14}]}>
      <Image source={{uri: pictures[icon]}} resizeMode="contain" style={{width: 96, height: 96}} />
      {isHourly ? (
        <Image
          source={{uri: ossImageUrl(`NewSignUp/SignUp_${heading}.png`)}}
          alt={title}
          resizeMode="contain"
          style={{width: 200, height: 34}}
        />
      ) : (
        <Text accessibilityRole="header" style={[s.fs_18, s.fw_b, s.c_3]}>
          {title}
        </Text>
      )}
      {status === DATA_REVIEW_FAIL ? (
        <Text style={[s.fs_14, s.c_6, s.ta_c, styles.text]}>
          失败原因：<Text style={s.c_t}>{reason || '请联系客服咨询详细原因'}</Text>
        </Text>
      ) : (
        <Text style={[s.fs_14, s.c_6, s.ta_c, styles.text]}>
          {status === DATA_REVIEW ? '请耐心等待，我们将在1～3个工作日内审核完毕' : '我们的客服专员将会尽快与您联系！'}
        </Text>
      )}
      <Text style={[s.fs_13, s.c_9, s.ta_c, styles.text]}>
        {'长按二维码保存至手机相册，\n微信扫一扫添加专属客服，为您一对一服务！'}
      </Text>
      <Touch role="imagebutton" label="长按保存二维码" onLongPress={save}>
        <Image source={{uri: code}} style={{width: 150, height: 150}} />
      </Touch>
    </View>
  );
};

const styles = StyleSheet.create({text: {lineHeight: 22}});
