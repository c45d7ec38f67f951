/*
 * Shows the rules for a licence photo in a dialog that hides its own title and bottom row, so both
 * ways to answer are drawn here. The link below the rules answers 'reads' and the bottom button
 * 'mends'. The dialog only reports the choice, and what follows is up to whoever opened it.
 */
import {ScrollView, StyleSheet, Text} from 'react-native';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import type {Answers} from '../../../Component/screen/Opened';
import {Touch} from '../../../Component/Touch';
import {imageUrl} from '../../../host/images';
import * as s from '../../../style';

/**
 * Each text is also its React key, so no two may be equal. The spaces at the start of the first
 * one indent the greeting.
 */
const lines = [
  '       您好，老板，您上传的营业执照审核失败，请按照规范重新上传合规的营业执照。',
  '营业执照上传规范：',
  '1、营业执照必须原件/正本或副本上传，并完整展示，不接受截图、翻拍、PS合成件。',
  '2、营业执照需要有效期内上传：状态为“存续/在业”，未被吊销、注销或列入经营异常将无法通过。',
  '3、执照信息与国家企业信用信息公示系统完全匹配（名称、统一社会信用代码、法人、地址、经营范围等）。',
  '4、营业执照经营范围内，必须包含“鲜花类目”经营范围。',
  '5、清晰度规范：',
  '（1）彩色原件照片/扫描件；黑白复印件须加盖清晰公章并标注“与原件一致”。',
  '（2）文字边缘清晰、无反光、无阴影，营业执照号码清晰展示。',
  '（3）执照四角需完整、证件水平拍摄、不倾斜、不裁切。',
  '6、港澳台通行证、居住证暂不支持识别，请点击“我要反馈”，联系在线客服处理（法人本人手持营业执照原件，与店铺门牌号一同入镜）。',
];

/** What a photo of a business licence must be like, for a member whose own did not pass. */
export const LicenseOcrFailModal = ({answer}: Answers<'reads' | 'mends'>) => (
  <CommonAlertModal
    isHiddenTitle
    isHideBottomView
    topImageUrl={imageUrl('image_ocr_error.png')}
    topImageStyle={{width: 50, height: 50}}
    container={{paddingBottom: 0}}
  >
    <ScrollView style={{maxHeight: s.SCREEN_HEIGHT * 0.55}}>
      {lines.map(line => (
        <Text key={line} style={styles.text}>
          {line}
        </Text>
      ))}
      <Text accessibilityRole="link" onPress={() => answer('reads')} style={[styles.text, {color: s.colorLink}]}>
        如何查询执照登记信息？
      </Text>
    </ScrollView>
    <Touch onPress={() => answer('mends')} style={styles.back}>
      <Text style={[s.fs_15, s.c_t]}>返回修改</Text>
    </Touch>
  </CommonAlertModal>
);

/**
 * The negative margins widen the button by 20 on each side, so that its top border runs past the
 * text above it.
 */
const styles = StyleSheet.create({
  text: {...s.fs_13, ...s.c_3, lineHeight: 20, marginBottom: 4},
  back: {...s.center, ...s.br_t, height: 48, marginTop: 8, marginHorizontal: -20},
});
