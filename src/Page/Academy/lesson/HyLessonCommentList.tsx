/*
 * Shows the comment thread of a lesson or a collection, headed by a rating card and a field that
 * opens the comment box. The thread and the rating sheet are driven through refs: the public
 * methods only pass a call on to one of them, so the page around can reload, speak or open the
 * ratings without knowing either. What happens inside them comes back through the callbacks in the
 * props, such as a new total, a posted comment or the wish to rate.
 */
import {ChevronRight} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, View} from 'react-native';
import {EmptyDataView} from '../../../Component/EmptyDataView';
import {HyLessonScoreLabel} from '../../../Component/HyLessonScoreLabel';
import {Living} from '../../../Component/Living';
import {RunAwayTicker, RunAwayType} from '../../../Component/RunAwayTicker';
import {Touch} from '../../../Component/Touch';
import {hy_static_oss_url} from '../../../host/settings';
import type {HyLessonDetail} from '../../../model/academy';
import * as s from '../../../style';
import {recordIn, recordsIn} from '../../../util';
import {CommentAbout} from '../comments/api';
import {CommentThread} from '../comments/CommentThread';
import {SpeakField} from '../comments/SpeakField';
import {HyScoreDetailModal} from '../rating/HyScoreDetailModal';
import {AverageScore} from '../rating/ScoreSummary';

interface Props {
  id: string;
  isCollection: boolean;
  data: HyLessonDetail;
  updateCommentCount: (total: number) => void;
  /** Runs when a comment has completed the day of study. */
  showSignModal: (punchDay: number) => void;
  /** Opens the form for a rating with so many stars. */
  comment: (stars: number) => void;
}

/** What members say about a lesson or a collection, and how they have rated it. */
export class HyLessonCommentList extends Living<Props> {
  /**
   * Both refs are empty until the children are mounted, and the optional calls below then do
   * nothing.
   */
  private thread = createRef<CommentThread>();
  private scores = createRef<HyScoreDetailModal>();

  _refresh = () => void this.thread.current?.reload();
  _showScoreDetailModal = () => this.scores.current?._show();
  /**
   * Hands the playing position on to the rating sheet; no copy is kept here, so a call before the
   * sheet is mounted has no effect.
   */
  _setProgressChange = (seconds: number) => this.scores.current?._setProgressChange(seconds);
  /** Opens the box for a comment. */
  speak = () => void this.thread.current?.comment();
  /**
   * Gives the thread a finished text, whereas `speak` has it open the box for typing.
   */
  say = (text: string) => void this.thread.current?.say(text);

  /**
   * The card appears only when both the score and the number of ratings are above zero. Missing
   * values become NaN, which fails the comparison too, so an unrated course has no card.
   */
  private scoreCard() {
    const {evaluate_count, evaluate} = this.props.data;
    const counts = recordIn(evaluate_count);
    // Two or more ratings run through the ticker, a single one stands still as a label, and with
    // none only the average is shown. The ticker gets the same press handler as the card around
    // it.
    const newest = recordsIn(evaluate);
    if (!(Number(counts.eval_score) > 0 && Number(counts.eval_count) > 0)) return null;
    return (
      <Touch card onPress={this._showScoreDetailModal} style={styles.card}>
        <AverageScore of={counts} />
        <View style={s.flex1}>
          {newest.length > 1 ? (
            <RunAwayTicker
              data={newest}
              type={RunAwayType.HyLessonScore}
              scrollHeight={36}
              delay={2000}
              duration={300}
              onPress={this._showScoreDetailModal}
            />
          ) : (
            newest[0] && <HyLessonScoreLabel data={newest[0]} />
          )}
        </View>
        <ChevronRight size={16} color={s.color9} />
      </Touch>
    );
  }

  render() {
    // `isCollection` has to steer three things alike: the subject of the thread, the type given to
    // the rating sheet and the record it gets as its course. If one differed, comments and ratings
    // would belong to different things under the same `id`.
    const {id, isCollection, data, updateCommentCount, showSignModal, comment} = this.props;
    return (
      <View style={s.flex1}>
        <CommentThread
          ref={this.thread}
          about={isCollection ? CommentAbout.COLLECTION : CommentAbout.LESSON}
          id={id}
          header={
            <View style={styles.header}>
              {this.scoreCard()}
              <View style={[s.bgc_w, s.p_12]}>
                <SpeakField onPress={this.speak} />
              </View>
            </View>
          }
          empty={
            <EmptyDataView
              hideBtn
              emptySource={{uri: `${hy_static_oss_url}comment_empty.png`}}
              promptText="暂无讨论数据"
              style={{height: 320}}
            />
          }
          onTotal={updateCommentCount}
          onPosted={showSignModal}
        />
        <HyScoreDetailModal
          ref={this.scores}
          type={isCollection ? 2 : 1}
          id={id}
          counts={data.evaluate_count}
          course={recordIn(isCollection ? data.collection : data.lession)}
          callback={comment}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  header: {gap: 8, marginBottom: 8},
  card: {...s.bgc_w, ...s.flexRow, ...s.aCenter, gap: 8, padding: 12},
});
