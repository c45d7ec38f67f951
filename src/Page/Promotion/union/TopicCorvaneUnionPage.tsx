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
    super.componentDidMount();
    if (!AppIsLogin) NativeApi.getLoginfo();
  }
  protected load = () => ask('store_business/union_info');
  protected head = () => <FloatingBar opacity={0} hasRoundBack />;

  protected draw(data: UnionJoinRecord) {
    const step = Number(data.step) || ProgressStep.apply;
    return (
      <>
        <Image source={{uri: imageUrl('zq_topicCorvaneUnion/zq_cv_top_bg.png')}} style={styles.top} />
        <View style={[styles.top, styles.shade]} />
        <View style={styles.titles}>
          <Text style={styles.pill}>Corvane官方合作</Text>
          <Text style={[s.fs_15, s.fw_m, s.c_w]}>加入鲜花联盟，接收直播间指定单</Text>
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

const styles = StyleSheet.create({
  top: {width: '100%', height: s.px2dp(305.5)},
  shade: {position: 'absolute', top: 0, backgroundColor: '#241C2E99'},
  titles: {...s.aCenter, position: 'absolute', left: 20, right: 20, top: s.NavBarHeight + 40, gap: 10},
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
