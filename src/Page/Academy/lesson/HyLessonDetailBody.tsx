/*
 * Lays out the page below the player as one list: the header holds the description, the episodes
 * of a collection and the teacher card, and the rows are related lessons. The ids in `detail` form
 * the query, which the list hands to `load`. Layout and scrolling work together for the teacher:
 * the card's measured position is kept in a field, and once the page has scrolled well past it a
 * second copy is drawn over the top.
 */
import {Component, createRef, type ReactElement} from 'react';
import {
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  StyleSheet,
  Text,
  View,
} from 'react-native';
import {ask, known} from '../../../api/ask';
import {EmptyDataView} from '../../../Component/EmptyDataView';
import {PagedList} from '../../../Component/PagedList';
import {hy_org_id, isHyOrg} from '../../../globals';
import type {HyLessonDetail, HyLessonItem} from '../../../model/academy';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {recordIn, recordsIn} from '../../../util';
import type {RelatedLesson} from './api';
import {EpisodeStrip} from './EpisodeStrip';
import {LessonRow} from './LessonRow';
import {LessonTeacherCard} from './LessonTeacherCard';

interface Props {
  detail: HyLessonDetail;
  /** The viewer is who made it. */
  isMySelf: boolean;
  isPlaying: boolean;
  /** What the lesson is about. */
  info: ReactElement;
  /** Plays another lesson of the collection. */
  choose: (lesson: HyLessonItem) => void;
  /** Runs when the teacher was followed or has changed. */
  reload: () => void;
}

interface Query {
  cate_id: string;
  lession_id: string;
  isMySelf: boolean;
}

/**
 * The closing text appears only above this number of rows: three related lessons end without it,
 * four show it.
 */
const FEW = 3;
const drawRow = (lesson: RelatedLesson) => (
  <LessonRow lesson={lesson} onPress={() => PushToPage('ZurIvLessonDetailPage', {id: lesson.id})} />
);
const drawEnd = (rows: readonly RelatedLesson[]) =>
  rows.length > FEW ? <Text style={[s.fs_12, s.c_9]}>没有更多数据</Text> : null;

/** The lesson in words, who made it and what else there is. */
export class HyLessonDetailBody extends Component<Props, {isFloating: boolean}> {
  /**
   * Whether the page has scrolled past the teacher card. It is state because it changes what is
   * drawn, whereas the measured position is a plain field and causes no render.
   */
  state = {isFloating: false};
  private list = createRef<PagedList<RelatedLesson>>();
  /** Where the teacher stands in the page. */
  private teacherAt = 0;

  /** Related lessons; none below the member's own lesson. */
  private load = async (_: number, __: number, {isMySelf, ...like}: Query) =>
    isMySelf ? known<RelatedLesson[]>([]) : ask('hy_special_interest_lession_list', like);
  private scrolled = ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) => {
    // A position of 0 counts as not measured yet and never floats the card. With the teacher at
    // 400 the copy appears once the offset exceeds 500 and goes again at 500 or less.
    const isFloating = !!this.teacherAt && nativeEvent.contentOffset.y > this.teacherAt + 100;
    // Scroll events come in quick succession, so state is set only when the answer flips.
    if (isFloating !== this.state.isFloating) this.setState({isFloating});
  };
  /**
   * The position is relative to the header's View and is measured anew when something above the
   * card changes its height.
   */
  private measure = ({nativeEvent}: LayoutChangeEvent) => {
    this.teacherAt = nativeEvent.layout.y;
  };

  render() {
    const {detail, isMySelf, isPlaying, info, choose, reload} = this.props;
    const {lession, collection} = detail;
    // In a collection the category comes from the collection, otherwise from the lesson itself.
    const {cate_id = '', lession_id = '', org_id} = recordIn(collection ?? lession);
    const teacher = recordIn(detail.teacher);
    const runsIt = isHyOrg && Number(org_id) > 0 && String(org_id) === String(hy_org_id);
    // Makers do not see their own card, unless they work as the organisation that the course
    // belongs to. A teacher without a member id is never shown, and the floating copy obeys the
    // same test.
    const showsTeacher = (!isMySelf || runsIt) && !!teacher.member_id;
    // The lesson's own id comes first, even within a collection. As a string it serves the query,
    // the storage key and the highlight in the strip: category 5 and lesson 42 give a key ending
    // in `_5_42`.
    const id = String(lession?.lession_id ?? lession_id);
    return (
      <View style={s.flex1}>
        <PagedList
          ref={this.list}
          load={this.load}
          query={{cate_id: String(cate_id), lession_id: id, isMySelf}}
          stored={`hy_special_interest_lession_list_${cate_id}_${id}`}
          keyOf={({id}) => id}
          renderRow={drawRow}
          renderEnd={drawEnd}
          silent
          isStill
          onScroll={this.scrolled}
          empty={isMySelf ? <View /> : <EmptyDataView hideBtn style={{height: 260}} />}
          header={
            <View style={s.gap_8}>
              {info}
              {collection && (
                <EpisodeStrip
                  lessons={recordsIn(detail.collection_lession_list)}
                  current={id}
                  isPlaying={isPlaying}
                  onChoose={choose}
                />
              )}
              {showsTeacher && (
                <View onLayout={this.measure}>
                  <LessonTeacherCard teacher={teacher} onChange={reload} />
                </View>
              )}
              {!isMySelf && <Text style={styles.heading}>可能感兴趣的课程</Text>}
            </View>
          }
        />
        {this.state.isFloating && showsTeacher && (
          <LessonTeacherCard teacher={teacher} onChange={reload} style={styles.floating} />
        )}
      </View>
    );
  }
}

/**
 * The floating card is taken out of the layout, so its coming and going does not shift the list
 * beneath it.
 */
const styles = StyleSheet.create({
  heading: {...s.bgc_w, ...s.fs_15, ...s.fw_m, ...s.c_3, padding: 12, paddingBottom: 4},
  floating: {...s.shadow, position: 'absolute', left: 0, right: 0, top: 0},
});
