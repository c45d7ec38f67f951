/*
 * Draws one of four paged lists of lessons, chosen by the type prop, with a header and an empty
 * view to suit. The chosen status sits in state and goes to PagedList as its query, which hands it
 * back to load as the third argument. Answers for one's own lessons bring the counts and the
 * hasLesson flag, which the header and the empty view then read from state. Parents work the list
 * through its ref, for which the connected class forwards refs.
 */
import {FolderPlus} from 'lucide-react-native';
import {createRef, type ReactElement} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {connect} from 'react-redux';
import {type Answer, ask} from '../../../api/ask';
import {HyLessonCard} from '../../../Component/academy/HyLessonCard';
import {lessonKey} from '../../../Component/academy/lessons';
import {Chips} from '../../../Component/Chips';
import {EmptyDataView} from '../../../Component/EmptyDataView';
import {Living} from '../../../Component/Living';
import {PagedList} from '../../../Component/PagedList';
import type {PagedLoader} from '../../../Component/PagedLoader';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin} from '../../../globals';
import {type HyLessonItem, HyMineData} from '../../../model/academy';
import {PushToPage} from '../../../navigation';
import type {RootState} from '../../../store';
import * as s from '../../../style';
import {isOn} from '../../../util';
import type {TaughtLessons} from './api';

/** The platform's review, as the list of what one teaches is filtered. */
export const ExamineStatus = {All: '0', Publish: '2', Examine: '1', ExamineFail: '3', UploadLesson: '4'} as const;
/**
 * The union of the values above, '0' to '4', so a status is passed as text and not as a number.
 */
export type ExamineStatus = (typeof ExamineStatus)[keyof typeof ExamineStatus];
/**
 * The third entry names the statistic whose number follows the label; 全部 has none and stands bare.
 */
const chips: [status: ExamineStatus, label: string, count?: keyof NonNullable<TaughtLessons['statistics']>][] = [
  [ExamineStatus.All, '全部'],
  [ExamineStatus.Publish, '已发布', 'pass'],
  [ExamineStatus.Examine, '审核中', 'through'],
  [ExamineStatus.ExamineFail, '审核不通过', 'not_passed'],
];

/**
 * All four share one signature so that load can pick by type. MyStudy and MyBuy drop the status
 * and is_verify, and MyCollect drops the status, so the filter has an effect for MyLesson alone.
 */
const loads: Record<HyMineData, (page: number, status: string, is_verify: number) => Promise<Answer<unknown>>> = {
  MyLesson: (page, audit_status, is_verify) =>
    ask('hy_lession_getUserLession', {page, limit: 10, is_myself: 1, audit_status, is_verify}),
  MyStudy: page => ask('hy_lesson_getStudyList', {page, learn_type: 0, is_new_ver: 1}),
  MyBuy: page => ask('hy_lession_get_buy_lession', {page}),
  MyCollect: (page, _, is_verify) =>
    ask('hy_collect_myColletList', {page, collect_type: 1, is_new_collect: 1, is_verify}),
};

/**
 * A missing or non-numeric count becomes 0, which the header leaves out.
 */
const fromStore = ({zqData, hyUser}: RootState) => ({
  isReview: zqData.isReview,
  studied: Number(hyUser.memberInfo.study_count) || 0,
  minutes: Number(hyUser.memberInfo.study_period) || 0,
});
interface Props extends ReturnType<typeof fromStore> {
  type: HyMineData;
  examineStatus?: ExamineStatus;
  /** Leads to the upload of a first lesson. */
  toUploadLesson: () => void;
}
interface State {
  status: ExamineStatus;
  statistics: NonNullable<TaughtLessons['statistics']>;
  /** The member has sent in a lesson before; undefined while nobody knows. */
  hasLesson?: boolean;
}

/** What a member teaches, has studied, bought or kept. */
class UploadedLessonList extends Living<Props, State> {
  /**
   * The examineStatus prop sets the start only; a later change of the prop does not reach the
   * state, which is what _setExamineStatus is for.
   */
  state: State = {status: this.props.examineStatus || ExamineStatus.All, statistics: {}};
  private list = createRef<PagedList<HyLessonItem>>();

  /** Reads again what may have changed. */
  _refresh = () => this.list.current?.loader.loaded && this.list.current.reloadQuietly();
  /**
   * Reloads whether or not anything was loaded before, unlike _refresh. Cards and the collection
   * page get it as their callback.
   */
  _getData = () => this.list.current?.reload();
  _setExamineStatus = (status: ExamineStatus) => this.setState({status});

  /**
   * The second argument, the page size, is ignored here: the requests set their own limit or send
   * none. isReview goes out as 1 or 0.
   */
  private load = (page: number, _: number, status: ExamineStatus) =>
    loads[this.props.type](page, status, Number(this.props.isReview));
  /**
   * Without a first answer the state stays as it was, so hasLesson can remain undefined. An answer
   * without statistics empties the counts.
   */
  private answered = ({first}: PagedLoader<HyLessonItem, ExamineStatus>) => {
    const {statistics = {}, is_lession} = (first ?? {}) as TaughtLessons;
    if (this.props.type === HyMineData.MyLesson && first) this.setState({statistics, hasLesson: isOn(is_lession)});
  };

  private drawRow = (lesson: HyLessonItem) => (
    <HyLessonCard data={lesson} isOwn={this.props.type === HyMineData.MyLesson} callback={this._getData} />
  );

  private header(): ReactElement | null {
    const {type, studied, minutes} = this.props;
    if (type === HyMineData.MyStudy) {
      // A zero part turns into false and is filtered out: 3 lessons and 0 minutes give 已学3门课
      // alone, and two zeros give no header.
      const parts = [studied > 0 && `已学${studied}门课`, minutes > 0 && `已学${minutes}分钟`].filter(Boolean);
      return parts.length ? <Text style={[s.fs_13, s.c_6, s.ta_c, s.mt_12]}>{parts.join('   ')}</Text> : null;
    }
    if (type !== HyMineData.MyLesson || !AppIsLogin) return null;
    const {status, statistics, hasLesson} = this.state;
    return (
      <View style={[s.flexRow, s.aCenter, styles.head]}>
        <Chips
          scrolls
          style={s.flex1}
          value={status}
          onChange={value => this.setState({status: value})}
          options={chips.map(([value, label, count]) => {
            // A pass count of 5 gives 已发布(5). A count that is missing, zero or not a number ends
            // as 0 and leaves the plain label.
            const number = Number(count && statistics[count]) || 0;
            return {value, label: number > 0 ? `${label}(${number})` : label};
          })}
        />
        {hasLesson && (
          <Touch
            label="创建合集"
            onPress={() => PushToPage('ZurIvCreatCollectPage', {callback: this._getData})}
            style={[s.center, {width: 44, height: 44}]}
          >
            <FolderPlus size={20} color={s.hyStyleColor} />
          </Touch>
        )}
      </View>
    );
  }

  private empty() {
    const {type, isReview, toUploadLesson} = this.props;
    const {status, hasLesson} = this.state;
    // The invitation to upload is for one's own, unfiltered list. Under a filter, or when
    // hasLesson is true, an empty list does not mean that nothing was ever sent in.
    if (type !== HyMineData.MyLesson || status !== ExamineStatus.All || hasLesson) return <EmptyDataView hideBtn />;
    return (
      <View>
        <EmptyDataView hidePrompt hideBtn style={{height: 260}} />
        <View style={[s.flexRow, s.center]}>
          <Text style={[s.fs_14, s.c_6]}>当前尚未上传花艺课程{!isReview && '，'}</Text>
          {!isReview && (
            <Touch hitSlop={12} onPress={toUploadLesson}>
              <Text style={[s.fs_14, this.theme.c_t]}>去上传</Text>
            </Touch>
          )}
        </View>
      </View>
    );
  }

  render() {
    return (
      <PagedList
        ref={this.list}
        columns={2}
        load={this.load}
        query={this.state.status}
        keyOf={lessonKey}
        renderRow={this.drawRow}
        onAnswer={this.answered}
        header={this.header()}
        empty={this.empty()}
        contentStyle={styles.list}
      />
    );
  }
}
/**
 * With forwardRef a parent's ref reaches the inner class, and so _refresh, _getData and
 * _setExamineStatus, instead of the connect wrapper.
 */
export const HyUploadedLessonList = connect(fromStore, null, null, {forwardRef: true})(UploadedLessonList);
/**
 * Shares its name with the constant above, so that one import serves both as the component and as
 * the type of its ref.
 */
export type HyUploadedLessonList = UploadedLessonList;

const styles = StyleSheet.create({
  head: {paddingLeft: 12, paddingTop: 8},
  // The last lesson comes above the plus.
  list: {paddingBottom: 88},
});
