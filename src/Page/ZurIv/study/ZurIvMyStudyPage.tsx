/*
 * Shows the member's lessons in two tabs, those being studied and those finished. The page keeps
 * the index of the tab, and `drawTab` turns it into the `learn_type` of one list request, so both
 * tabs share the path, the row and the key.
 */
import {View} from 'react-native';
import {openLesson} from '../../../Component/academy/lessons';
import {EmptyDataView} from '../../../Component/EmptyDataView';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {TabPages} from '../../../Component/TabPages';
import type {HyLessonItem} from '../../../model/academy';
import * as s from '../../../style';
import {HyLessonFeeLabel} from '../lesson/HyLessonFeeLabel';
import {LessonRow} from '../lesson/LessonRow';
import {SwipeRefreshList} from '../SwipeRefreshList';

const HyStudyState = {STUDY_ONLINE: 1, STUDY_OVER: 2} as const;
/**
 * Must stand in the same order as the titles in `render`: tab 0 asks with 1 for lessons in study,
 * tab 1 with 2 for finished ones.
 */
const states = [HyStudyState.STUDY_ONLINE, HyStudyState.STUDY_OVER];
/**
 * The whole lesson goes to `openLesson`, not just its id, and the fee label is drawn at the row's
 * foot.
 */
const drawLesson = (lesson: HyLessonItem) => (
  <LessonRow lesson={lesson} onPress={() => openLesson(lesson)} foot={<HyLessonFeeLabel item={lesson} />} />
);
/**
 * The `?? 0` serves an index without a state, which the two titles don't produce. For the empty
 * text, index 0 counts as false and gives the words for lessons in study.
 */
const drawTab = (index: number) => (
  <SwipeRefreshList
    url="hy_lesson_getStudyList"
    params={{learn_type: states[index] ?? 0, is_new_ver: 1}}
    keyOf={({item_id}) => item_id}
    renderRow={drawLesson}
    empty={<EmptyDataView hideBtn promptText={index ? '还没有学完的课程' : '还没有在学的课程'} />}
  />
);

/** The lessons that the member watches, and those that he has finished. */
export default class ZurIvMyStudyPage extends Page<object, {index: number}> {
  state = {index: 0};

  render() {
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="我的学习" lineColor={s.colorClear} />
        <TabPages
          titles={['在学课程', '结业课程']}
          index={this.state.index}
          onChange={index => this.setState({index})}
          renderPage={drawTab}
        />
      </View>
    );
  }
}
