/*
 * Shows the member's lessons in two tabs, those under way and those finished. Both are the same
 * list over one request and differ in `learn_type` and in the words shown when empty. When
 * EventName_AcademyStudy is sent, a mounted list reads itself again, so a lesson can move from one
 * tab to the other without a visit to the page.
 */
import {createRef} from 'react';
import {lessonKey, openLesson} from '../../../Component/academy/lessons';
import {EmptyDataView} from '../../../Component/EmptyDataView';
import {Living} from '../../../Component/Living';
import type {PagedList} from '../../../Component/PagedList';
import {TabScreen} from '../../../Component/TabScreen';
import {EventName_AcademyStudy} from '../../../host/events';
import type {HyLessonItem} from '../../../model/academy';
import {HyLessonFeeLabel} from '../lesson/HyLessonFeeLabel';
import {LessonRow} from '../lesson/LessonRow';
import {SwipeRefreshList} from '../SwipeRefreshList';

const HyStudyState = {STUDY_ONLINE: 1, STUDY_OVER: 2} as const;
/**
 * Both sets of parameters are made once, outside the component, so a new render hands the list the
 * same object as before.
 */
const online = {learn_type: HyStudyState.STUDY_ONLINE, is_new_ver: 1} as const;
const over = {learn_type: HyStudyState.STUDY_OVER, is_new_ver: 1} as const;
const drawLesson = (lesson: HyLessonItem) => (
  <LessonRow lesson={lesson} onPress={() => openLesson(lesson)} foot={<HyLessonFeeLabel item={lesson} />} />
);

/** One of the two lists; what the member studies on another screen shows here at once. */
class StudyList extends Living<{isOver: boolean}> {
  private list = createRef<PagedList<HyLessonItem>>();

  componentDidMount() {
    // Both lists listen for themselves, since progress in one lesson can change either of them.
    // The `?.` lets an event pass when the list is not there.
    this.listen(EventName_AcademyStudy, () => void this.list.current?.readAgain());
  }
  render() {
    const {isOver} = this.props;
    return (
      <SwipeRefreshList
        ref={this.list}
        url="hy_lesson_getStudyList"
        params={isOver ? over : online}
        keyOf={lessonKey}
        renderRow={drawLesson}
        empty={<EmptyDataView hideBtn promptText={isOver ? '还没有学完的课程' : '还没有在学的课程'} />}
      />
    );
  }
}
/**
 * Index 1 must remain the finished lessons: the titles in ZurIvMyStudyPage stand in this order,
 * and nothing else ties them to the parameters.
 */
const drawTab = (index: number) => <StudyList isOver={index === 1} />;

/** The lessons that the member watches, and those that he has finished. */
export default function ZurIvMyStudyPage() {
  return <TabScreen title="我的学习" tabs={['在学课程', '结业课程']} renderPage={drawTab} />;
}
