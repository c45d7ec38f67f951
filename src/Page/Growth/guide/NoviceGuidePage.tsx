/*
 * Takes the member through the steps at the head of the downloaded list, one at a time. _next
 * raises the step and, once the matching player is on the screen, starts its entry; that player
 * calls _next again at its end, until the last step leads to the finishing page. Leaving early
 * stores how many steps are done, and that number comes back as the step parameter.
 */
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import Page from '../../../Component/Page';
import {Touch} from '../../../Component/Touch';
import {LocalStorage} from '../../../host/LocalStorage';
import {Zq_NoviceGuide_Step} from '../../../host/storageKeys';
import {GoBack, getPreviousRoutName, ReplaceToPage} from '../../../navigation';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import type {GrowthRoutes} from '../routes';
import {GuideFileType, type NoviceGuideStep, STEPS} from './media';
import {NoviceGuideOrderDetail} from './NoviceGuideOrderDetail';
import {NoviceGuideVideo} from './NoviceGuideVideo';

const DOWNLOAD = 'NoviceGuideProgressPage';
/** Steps that are done; the next visit goes on there. */
const remember = (steps: number) => void LocalStorage.keep(Zq_NoviceGuide_Step, steps);

/** Plays the guide: films, and orders to practise on. */
export default class NoviceGuidePage extends Page<GrowthRoutes['NoviceGuidePage'], {step: number}> {
  /** The step on the screen, from 1; 0 before the first. */
  state = {step: Math.max(0, Math.min(STEPS - 1, Number(this.params.step) || 0))};
  /**
   * One list holds both the steps and, behind them, the voices that find looks up by name.
   */
  private data = recordsIn(this.params.data);
  private video = createRef<NoviceGuideVideo>();
  private practice = createRef<NoviceGuideOrderDetail>();
  private exit = createRef<CommonAlertModal>();

  componentDidMount() {
    // Opened by a link the guide has no videos yet, so they are downloaded first.
    if (this.data.length) this._next();
    else this.closeTo(DOWNLOAD);
  }

  /**
   * Steps count from 1 and the list from 0, so step 3 reads data[2]; before the first step an
   * empty entry stands in.
   */
  private get entry(): Partial<NoviceGuideStep> {
    return this.data[this.state.step - 1] ?? {};
  }
  /**
   * Without the check of name, a missing name would equal the missing fileName of a practised step
   * and return that step as a voice.
   */
  private find = (name?: string) => this.data.find(({fileName}) => !!name && fileName === name) ?? {};

  _next = (): void => {
    if (this.state.step >= STEPS) {
      this.finished();
      return;
    }
    // Playing starts in the callback because the refs are filled only after the render that mounts
    // the player for the new entry.
    this.setState(
      ({step}) => ({step: step + 1}),
      () => {
        const {entry} = this;
        if (entry.type === GuideFileType.Video) this.video.current?._play(entry);
        else if (entry.type === GuideFileType.Operation)
          this.practice.current?._load({
            step: entry,
            introduceAudio: this.find(entry.introduceAudioName),
            clickAudio: this.find(entry.clickAudioName),
            errorAudio: this.data.at(-1) ?? {},
          });
        // The member is being asked whether to leave.
        if (this.exit.current?._getIsShowing()) this.pause(true);
      },
    );
  };

  /**
   * Zero is stored before the check, so a finished guide starts afresh next time even when another
   * page lies in front.
   */
  private finished() {
    remember(0);
    if (!this.isInFront()) return;
    const isAbove = getPreviousRoutName(2) === DOWNLOAD;
    // Goes back to the download page first, so that this one is replaced and the way back from the
    // finishing page skips it.
    if (isAbove) GoBack();
    ReplaceToPage('NoviceGuideFinishedPage');
  }

  private pause = (pause: boolean) => {
    if (pause) this.video.current?._pausedPlay();
    else this.video.current?._startPlay();
    // Only the player of the current step is mounted; the other ref is null and its call does
    // nothing.
    this.practice.current?._exitPausedPlay(pause);
  };
  private askToLeave = () => {
    this.pause(true);
    this.exit.current?._show();
  };
  private quit = () => {
    // The step on the screen isn't done yet: leaving during step 4 stores 3, and the next visit
    // opens with step 4.
    remember(this.state.step - 1);
    this.close(0, getPreviousRoutName(2) === DOWNLOAD ? 2 : 1);
  };

  render() {
    const {type} = this.entry;
    return (
      <View style={[s.flex1, s.bgc_w]}>
        {type === GuideFileType.Video && <NoviceGuideVideo ref={this.video} end={this._next} wordsAt={{bottom: 96}} />}
        {type === GuideFileType.Operation && <NoviceGuideOrderDetail ref={this.practice} end={this._next} />}
        <Touch onPress={this.askToLeave} hitSlop={6} style={styles.exit}>
          <Text style={[s.fs_14, s.fw_b, s.c_w]}>退出模拟</Text>
        </Touch>
        <CommonAlertModal
          ref={this.exit}
          isHiddenTitle
          contentText="还差一点就看完了"
          contentFontSize={16}
          cancelText="下次再看"
          cancelCallback={this.quit}
          okText="继续观看"
          closeCallBack={() => this.pause(false)}
        />
      </View>
    );
  }
}

const top = s.isIOS() ? (s.SCREEN_HEIGHT >= 812 ? 48 : 24) : s.isWeb() ? 24 : 60;
const styles = StyleSheet.create({
  exit: {
    ...s.center,
    position: 'absolute',
    left: 12,
    top,
    paddingHorizontal: 12,
    height: 32,
    borderRadius: 16,
    backgroundColor: 'rgba(0,0,0,0.5)',
    zIndex: 20,
  },
});
