/*
 * Shows a code to scan, with the subjects that help is offered for. One image address feeds the
 * picture on the card, the viewer that a tap on it opens and the save button, so all three deal
 * with the same image. The page loads no records and keeps no state; everything it draws comes
 * from constants.
 */
import {Image, ScrollView, StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {showPictures} from '../../../Component/ImagePagerModal';
import {NavBar} from '../../../Component/NavBar';
import {Touch} from '../../../Component/Touch';
import {ossImageUrl} from '../../../host/images';
import {hy_static_oss_url} from '../../../host/settings';
import {toast} from '../../../host/toast';
import {handlerOnceTap} from '../../../navigation';
import {saveImageUrl} from '../../../services/media';
import * as s from '../../../style';

const code = ossImageUrl('ZurIvServicePage_Code.png');
const helps = ['优质课程学习', '花艺培训报名', '花艺课程上传', '知识费用赚取'];
/**
 * The work runs inside handlerOnceTap, and saveImageUrl reports back through its two callbacks by
 * position: the first tells of success, the second of failure.
 */
const save = () =>
  handlerOnceTap(() =>
    saveImageUrl(
      code,
      () => toast('图片保存成功'),
      () => toast('图片保存失败'),
    ),
  );

/** The academy's own people help by a code to scan. */
export default function ZurIvServicePage() {
  // The background comes first and is placed absolutely, so the bar and the content are drawn over
  // it and take their places as if it were not there. The bar's clear colours let it show through.
  return (
    <View style={[s.flex1, s.bgc_bg]}>
      <Image source={{uri: `${hy_static_oss_url}hy_service_bg.png`}} style={styles.ground} />
      <NavBar title="Zinquo学院官方客服" backgroundColor={s.colorClear} lineColor={s.colorClear} />
      <ScrollView contentContainerStyle={styles.page}>
        <Text accessibilityRole="header" style={styles.title}>
          花艺学习路上，有我们陪伴
        </Text>
        <View style={[s.flexRow, s.flexWrap, s.gap_12]}>
          {helps.map(help => (
            <View key={help} style={styles.tile}>
              <Text style={[s.fs_15, s.fw_m, {color: s.hyStyleColor}]}>{help}</Text>
            </View>
          ))}
        </View>
        <View style={styles.card}>
          <Touch role="imagebutton" label="客服二维码" onPress={() => showPictures([{url: code}])}>
            <Image source={{uri: code}} style={{width: 200, height: 200}} />
          </Touch>
          <Text style={[s.fs_14, s.c_3]}>扫码添加、立即入驻</Text>
          <Button text="保存二维码至相册" onPress={save} style={{width: 220}} />
        </View>
        <Text style={[s.fs_12, s.c_6, s.ta_c]}>若遇其他使用问题、报名售后等，也请联系我们</Text>
      </ScrollView>
    </View>
  );
}

/**
 * Two tiles share a row: 44 is the page's padding of 16 on both sides and the gap of 12 between
 * them. A screen 375 wide gives 165.5, floored to 165; a tile even slightly too wide would push
 * the second one onto a new row.
 */
const TILE = Math.floor((s.SCREEN_WIDTH - 44) / 2);
const styles = StyleSheet.create({
  ground: {position: 'absolute', left: 0, top: 0, right: 0, bottom: 0},
  page: {gap: 16, padding: 16, paddingBottom: s.BottomInset + 24},
  title: {...s.ta_c, ...s.fw_b, fontSize: 22, lineHeight: 32, color: s.hyStyleColor, paddingVertical: 12},
  tile: {...s.center, ...s.bgc_w, width: TILE, height: 64, borderRadius: 10},
  card: {...s.bgc_w, ...s.aCenter, gap: 14, padding: 20, borderRadius: 12},
});
