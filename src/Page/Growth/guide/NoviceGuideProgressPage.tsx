/*
 * Downloads the recordings and hands them to the guide. Two host events drive the screen: one
 * moves the bar, the other brings the list and decides between the start button and the retry
 * button. On starting, a stored step leads to a question whether to go on there, and the list is
 * passed along with the chosen step.
 */
import {createRef} from 'react';
import {Image, ImageBackground, StyleSheet, Text, View} from 'react-native';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {Touch} from '../../../Component/Touch';
import {EventName_CompleteDownLoadFileListener, EventName_DownLoadFileProgressListener} from '../../../host/events';
import {imageUrl} from '../../../host/images';
import {recall} from '../../../host/LocalStorage';
import {NativeApi} from '../../../host/NativeApi';
import {Zq_NoviceGuide_Step} from '../../../host/storageKeys';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import {GuideProgressBar, guideBar, YELLOW} from './GuideProgressBar';
import {GuideFileType, guideList, type NoviceGuideStep} from './media';

/**
 * Both false means that the download is still running; at most one of them is true.
 */
interface State {
  isDownLoadComplete: boolean;
  isDownLoadFailure: boolean;
}
/** Every recording has its place on the phone. */
const isWhole = (list: NoviceGuideStep[]) =>
  list.length === guideList.length && list.every(({type, filePath}) => type === GuideFileType.Operation || !!filePath);

/** Fetches the guide's recordings, and starts it from the beginning or where the member left it. */
export default class NoviceGuideProgressPage extends Page<object, State> {
  state: State = {isDownLoadComplete: false, isDownLoadFailure: false};
  private data: NoviceGuideStep[] = [];
  /**
   * Mounted only while the download runs, so progress that arrives at another time is dropped.
   */
  private bar = createRef<GuideProgressBar>();

  componentDidMount() {
    // Listening begins before the download, so that no early event is missed. Progress may be a
    // number or text: '41.6' shows as 42, and a missing value as 0.
    this.listen(EventName_DownLoadFileProgressListener, ({progress}: {progress?: number | string} = {}) =>
      this.bar.current?._setPercent(Math.round(Number(progress) || 0)),
    );
    this.listen(EventName_CompleteDownLoadFileListener, this.downloaded);
    this.download();
  }

  /**
   * Also the answer to the retry button; clearing both flags brings the bar back.
   */
  private download = () => {
    this.setState({isDownLoadComplete: false, isDownLoadFailure: false});
    NativeApi.downLoadFiles(guideList);
  };
  private downloaded = ({status, list}: {status?: boolean; list?: object[]} = {}) => {
    this.data = recordsIn(list as NoviceGuideStep[]);
    // A good status alone is not enough. The list must have all 20 entries, 13 steps and 7 voices,
    // and each of them except the 4 practised steps needs a filePath.
    const isDownLoadComplete = !!status && isWhole(this.data);
    this.setState({isDownLoadComplete, isDownLoadFailure: !isDownLoadComplete});
  };

  /**
   * Nothing stored, or something that is not a number, counts as 0 steps done.
   */
  private stored = async () => Number(await this.latest('step', recall<number>(Zq_NoviceGuide_Step))) || 0;
  private start = async () => {
    const step = await this.stored();
    // With step 0 this is false without a question, and the guide starts at the beginning.
    const goesOn =
      step > 0 &&
      (await this.dialog(CommonAlertModal, {
        isHiddenTitle: true,
        contentText: '是否继续上一次的观看？',
        contentTextAlign: 'left',
        contentFontSize: 16,
        cancelText: '重新观看',
        okText: '继续上一次',
      }));
    // Undefined means that the dialog gave no answer, and the member stays here; false starts from
    // 0, true from the stored step.
    if (goesOn !== undefined) this.play(goesOn ? step : 0);
  };
  /**
   * The number of steps already done, not the one to show: 3 opens the fourth.
   */
  private play = (step: number) => PushToPage('NoviceGuidePage', {data: this.data, step});

  render() {
    const {isDownLoadComplete, isDownLoadFailure} = this.state;
    return (
      <View style={[s.flex1, s.bgc_w]}>
        <NavBar lineColor={s.colorClear} />
        <ImageBackground
          source={{uri: imageUrl('zq_noviceGuide/simulate_background.png')}}
          resizeMode="cover"
          style={s.flex1}
        >
          <Image
            source={{uri: imageUrl('zq_noviceGuide/simulate_order_title.png')}}
            alt="体验模拟接单"
            resizeMode="contain"
            style={styles.title}
          />
          <View style={[s.center, styles.middle]}>
            {isDownLoadComplete ? (
              <Touch onPress={() => void this.start()} style={[s.center, guideBar, styles.start]}>
                <Text style={[s.fw_b, s.c_3, {fontSize: 20}]}>开始体验</Text>
              </Touch>
            ) : isDownLoadFailure ? (
              <Touch onPress={this.download} style={[s.center, styles.retry]}>
                <Text style={[s.fs_14, s.c_6]}>下载失败，点击重新下载</Text>
              </Touch>
            ) : (
              <GuideProgressBar ref={this.bar} />
            )}
          </View>
        </ImageBackground>
      </View>
    );
  }
}

/**
 * The lower area begins below the title: 80 + 131.5 + 200 = 411.5 from the top, or 251.5 on
 * screens lower than 700.
 */
const styles = StyleSheet.create({
  title: {width: 302.5, height: 131.5, alignSelf: 'center', marginTop: 80},
  middle: {position: 'absolute', left: 0, right: 0, top: 80 + 131.5 + (s.SCREEN_HEIGHT < 700 ? 40 : 200), bottom: 0},
  start: {backgroundColor: YELLOW},
  retry: {width: s.SCREEN_WIDTH - 60, height: 44, borderRadius: 4, backgroundColor: '#EDEDED'},
});
