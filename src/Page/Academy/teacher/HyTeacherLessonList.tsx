/*
 * Shows a florist's lessons in two columns below the bar of choices. The choices live here: the
 * bar reports a change, it is merged into `choice`, and the new render hands the list parameters
 * made of the florist's id and all the choices. The merge starts from the state before it, so
 * quick taps in a row do not undo each other.
 */
import {useCallback, useRef, useState} from 'react';
import {HyLessonCard} from '../../../Component/academy/HyLessonCard';
import {lessonKey} from '../../../Component/academy/lessons';
import {EmptyDataView, emptyType} from '../../../Component/EmptyDataView';
import type {PagedList} from '../../../Component/PagedList';
import type {HyLessonItem} from '../../../model/academy';
import {SwipeRefreshList} from '../SwipeRefreshList';
import type {LessonChoice} from './api';
import {HyTeacherLessonFilterBar} from './HyTeacherLessonFilterBar';

/** What a florist teaches. */
export const HyTeacherLessonList = ({memberId}: {memberId: string}) => {
  // Newest first, so the order menu starts with a choice already made.
  const [choice, setChoice] = useState<LessonChoice>({sort: '1'});
  const list = useRef<PagedList<HyLessonItem>>(null);
  // The function can stay the same for the component's whole life because it looks up
  // `list.current` when the callback runs, not when the row is drawn.
  const draw = useCallback(
    (lesson: HyLessonItem) => <HyLessonCard data={lesson} callback={() => void list.current?.reloadQuietly()} />,
    [],
  );
  return (
    <HyTeacherLessonFilterBar
      isShowSwitch
      value={choice}
      onChange={change => setChoice(before => ({...before, ...change}))}
    >
      <SwipeRefreshList
        isLive
        ref={list}
        url="hy_teacher_lession_list"
        params={{member_id: memberId, ...choice}}
        columns={2}
        keyOf={lessonKey}
        renderRow={draw}
        empty={<EmptyDataView hideBtn type={emptyType.LESSION} style={{height: 300}} />}
        contentStyle={{paddingBottom: 24}}
      />
    </HyTeacherLessonFilterBar>
  );
};
