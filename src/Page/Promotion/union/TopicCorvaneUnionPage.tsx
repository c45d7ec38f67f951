/*
 * Shows a shop its progress into the union, from the record that `store_business/union_info`
 * returns. The base class `RecordPage` is given `load`, `head` and `draw`; `draw` turns the
 * record's step into a number and passes it to both the bar and the card below, so the two agree.
 * Tasks opened from the card get `this.reload` as their callback, which brings the new step back
 * here.
 */
import {Image, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {FloatingBar} from '../../../Component/FadingBar';
import {RecordPage} from '../../../Component/RecordPage';
import {AppIsLogin} from '../../../globals';
import {imageUrl} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import {saveImageUrl} from '../../../services/media';
import * as s from '../../../style';
import type {UnionJoinRecord} from './records';
import {UnionJoinSteps} from './UnionJoinSteps';
import {ProgressStep, UnionProgressBar} from './UnionProgressBar';

/** How far the shop has come into the union of partner shops, and what is to be done next. */
export default class TopicCorvaneUnionPage extends RecordPage<object, UnionJoinRecord> {
  protected title = '鲜花联盟';
  protected contentStyle = {...s.aCenter, minHeight: s.SCREEN_HEIGHT, padding: 0, gap: 0, backgroundColor: '#241C2E'};

  componentDidMount() {
    if (!AppIsLogin) NativeApi.getLoginfo();
  }
  protected load = () => ask('store_business/union_info');
  /** The platform tells of its decision by a push. */
  protected isNamed = () => Number(this.record.value?.step) === ProgressStep.audit;
  protected head = () => <FloatingBar opacity={0} hasRoundBack />;

  protected draw(data: UnionJoinRecord) {
    // A missing, unreadable or zero step becomes 1. The pointer and the bar count from 1, so a 0
    // would put the pointer one cell too far left.
    const step = Number(data.step) || ProgressStep.apply;
    return (
      <>
        <View style={styles.top}>
          <Image source={{uri: imageUrl('zq_topicCorvaneUnion/zq_cv_top_bg.png')}} style={s.fill} />
          <View style={[s.fill, styles.shade]} />
          <Text style={styles.pill}>Corvane官方合作</Text>
          <Text style={[s.fs_15, s.fw_m, s.c_w, s.ta_c]}>加入鲜花联盟，接收直播间指定单</Text>
          <Text style={[s.fs_12, s.c_w]}>完成以下步骤即可入驻</Text>
        </View>
        <View style={styles.panel}>
          <UnionProgressBar step={step} />
          <UnionJoinSteps
            data={data}
            step={step}
            saveCallback={url => void saveImageUrl(url)}
            refreshCallback={this.reload}
          />
        </View>
      </>
    );
  }
}

/**
 * The panel moves up by 70 into the 90 of bottom padding in `top`, which leaves 20 clear under the
 * last line of text. Its width of screen less 30 leaves 10 on either side of the bar, which is
 * screen less 50.
 */
const styles = StyleSheet.create({
  top: {
    ...s.aCenter,
    width: '100%',
    minHeight: s.px2dp(305.5),
    gap: 10,
    paddingTop: s.NavBarHeight + 40,
    paddingHorizontal: 20,
    // The panel below overlaps this part.
    paddingBottom: 90,
  },
  shade: {backgroundColor: '#241C2E99'},
  pill: {
    ...s.c_w,
    ...s.fs_14,
    borderWidth: 1,
    borderColor: '#FFFFFFB3',
    borderRadius: 15,
    paddingHorizontal: 14,
    paddingVertical: 5,
  },
  panel: {
    ...s.aCenter,
    width: s.SCREEN_WIDTH - 30,
    marginTop: -70,
    marginBottom: 24,
    paddingVertical: 10,
    borderRadius: 14,
    backgroundColor: '#3A2E48',
  },
});
