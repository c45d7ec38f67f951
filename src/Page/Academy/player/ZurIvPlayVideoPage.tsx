import {createRef} from 'react';
import {StyleSheet, View} from 'react-native';
import Page from '../../../Component/Page';
import {VideoPlayerView} from '../../../Component/VideoPlayerView';
import {isHyOrg} from '../../../globals';
import {toast} from '../../../host/toast';
import type {Code, HyLessonItem} from '../../../model/academy';
import {needLogin} from '../../../navigation';
import * as s from '../../../style';
import {isOn} from '../../../util';
import {HyRatePrompt} from '../rating/HyRatePrompt';
import {RatingForm} from '../rating/RatingForm';
import {rating} from '../rating/rating';
import {warnsOnceAWeek} from './warnsOnceAWeek';

export interface HyPlayVideoParams {
  url?: string;
  poster?: string;
  /** Where to begin, in seconds. */
  seek?: number | string;
  duration?: number | string;
  /** Once '1' kept the way back in sight; it always is. */
  isAlwaysShowNavi?: string;
  /** A lesson by itself (1) or a collection (2), and its id: with `data` the member may rate it here. */
  lesson_type?: 1 | 2;
  lesson_id?: Code;
  data?: HyLessonItem;
  /**
   * Is told on closing where the film stands, whether it was rated here, and the day of study that the rating has
   * completed.
   */
  callback?: (position: number, isRated: boolean, punchDay: number) => void;
}
interface State {
  /** Enough was seen to judge it. */
  mayRate: boolean;
  isPromptClosed: boolean;
  isEditing: boolean;
  isRated: boolean;
  stars: number;
  text: string;
}

/** Plays any film over the whole screen; a lesson can be rated once enough of it was seen. */
export default class ZurIvPlayVideoPage extends Page<HyPlayVideoParams, State> {
  state: State = {mayRate: false, isPromptClosed: false, isEditing: false, isRated: false, stars: 5, text: ''};
  private player = createRef<VideoPlayerView>();
  private position = 0;
  private punchDay = 0;

  componentDidMount() {
    this.atEnd(() => this.call('callback', this.position, this.state.isRated, this.punchDay));
  }

  private progressed = (seconds: number) => {
    this.position = this.player.current?.getSeek() ?? seconds;
    const data = this.given('data');
    if (this.state.mayRate || !data || isHyOrg || isOn(data.is_eval)) return;
    if (seconds >= Number(data.eval_duration ?? 0)) this.setState({mayRate: true});
  };

  private rate = (stars: number) => {
    const wasTurned = this.player.current?.leaveFullScreen();
    this.after(wasTurned ? 0.3 : 0, () => {
      if (needLogin()) this.setState({stars, isEditing: true});
    });
  };
  private send = (content: string, star_level: number) => {
    const {lesson_type, lesson_id = ''} = this.params;
    void this.write({
      ...rating({type: Number(lesson_type) === 2 ? 2 : 1, item_id: lesson_id, star_level, content}),
      says: '评论成功',
      fails: '评论失败',
      done: ({data}) => {
        this.punchDay = Number(data?.punch_day) || 0;
        this.setState({isRated: true, isEditing: false});
      },
      refused: () => void this.setState({isEditing: false}),
    });
  };
  private mayTurn = () => {
    if (this.state.isEditing) toast('请先完成评论后继续操作');
    return !this.state.isEditing;
  };

  render() {
    const {url = '', poster, seek, duration} = this.params;
    const {mayRate, isPromptClosed, isEditing, isRated, stars, text} = this.state;
    return (
      <View style={[s.flex1, {backgroundColor: '#000000'}]}>
        <VideoPlayerView
          ref={this.player}
          isFull
          url={url}
          poster={poster}
          seek={Number(seek) || 0}
          wholeLength={duration}
          mayWarn={warnsOnceAWeek}
          mayTurn={this.mayTurn}
          onProgressChanged={this.progressed}
        >
          {({isThere, isWaiting}) => (
            <>
              {mayRate && isThere && !isWaiting && !isPromptClosed && !isEditing && !isRated && (
                <View pointerEvents="box-none" style={styles.prompt}>
                  <HyRatePrompt callback={this.rate} close={() => this.setState({isPromptClosed: true})} />
                </View>
              )}
              {isEditing && (
                <View style={styles.form}>
                  <RatingForm
                    stars={stars}
                    text={text}
                    onChange={change => this.setState(change as State)}
                    onCancel={() => this.setState({isEditing: false})}
                    onSend={this.send}
                  />
                </View>
              )}
            </>
          )}
        </VideoPlayerView>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  prompt: {...s.aCenter, position: 'absolute', left: 16, right: 16, bottom: 80},
  // High enough for the keyboard below it.
  form: {...s.bgc_w, position: 'absolute', left: 16, right: 16, top: '18%', borderRadius: 14},
});
