/*
 * Draws one card for each lesson of a class and reports changes as a whole new list through
 * onChange, keeping no lessons of its own. Choosing a time runs in two stages: the day picker,
 * then a sheet of wheels, with the row and the day held in fields between them. The teacher sheet
 * uses the same row field. Nothing reaches the parent before the last stage is done.
 */
import {CirclePlus, X} from 'lucide-react-native';
import {createRef} from 'react';
import {Text, View} from 'react-native';
import {DateTimePickerModal} from '../../../../Component/DateTimePickerModal';
import {ChoiceRow, FormCard, TextRow} from '../../../../Component/forms';
import {Living} from '../../../../Component/Living';
import {Touch} from '../../../../Component/Touch';
import {useTheme} from '../../../../Component/theme';
import {WheelSheet} from '../../../../Component/WheelSheet';
import {toast} from '../../../../host/toast';
import * as s from '../../../../style';
import {dateWithString, dateYMD, range, twoDigits} from '../../../../util';
import {type CatalogEntry, dayParts, isLessonDay, newLesson, RecruitTimeType, type Teacher, type Times} from './form';

interface Props {
  lessons: CatalogEntry[];
  times: Times;
  /** Those who can teach a lesson. */
  teachers: Teacher[];
  /** Without it the lessons are only shown. */
  onChange?: (lessons: CatalogEntry[]) => void;
}
/**
 * Counted in half hours from 06:00: 12 gives 06:00, 13 gives 06:30. The positions in this list are
 * what the wheels work with.
 */
const hours = range(6 * 2, 23 * 2).map(half => `${twoDigits(Math.floor(half / 2))}:${half % 2 ? '30' : '00'}`);

/**
 * The part of the day is counted from 1, so date_type 1 reads the first entry of dayParts. Without
 * a day the row shows no time at all.
 */
const timeOf = ({lession_time, date_type, lession_start_time, lession_end_time}: CatalogEntry) =>
  lession_time && `${lession_time} ${dayParts[date_type - 1] ?? ''} ${lession_start_time}-${lession_end_time}`;

/** What is taught in a class, lesson by lesson: its title, when, and by whom. */
export class HyCatalogRows extends Living<Props> {
  private day = createRef<DateTimePickerModal>();
  private time = createRef<WheelSheet>();
  private teacher = createRef<WheelSheet>();
  /** The lesson that is being changed, and the day chosen for it. */
  private at = 0;
  /**
   * Not written to the lesson until the time is chosen as well, so giving up halfway leaves the
   * lesson as it was.
   */
  private chosen = '';

  /**
   * Builds a new list in which just this row is replaced, and leaves the parent's list untouched.
   */
  private edit = (at: number, change: Partial<CatalogEntry>) =>
    this.props.onChange?.(this.props.lessons.map((lesson, other) => (other === at ? {...lesson, ...change} : lesson)));

  /**
   * Needs both the start and the end of the class, since the day is checked against them. Also the
   * way back from the wheels, which call it with the row already in hand.
   */
  private _selectTime = (at: number) => {
    const {lessons, times} = this.props;
    if (!times[RecruitTimeType.RECRUIT_START] || !times[RecruitTimeType.RECRUIT_END])
      return toast('请先选择开课时间和结课时间');
    this.at = at;
    const day = lessons[at]?.lession_time;
    // The picker starts at the lesson's own day or, without one, at the start of the class, whose
    // seconds are turned into milliseconds.
    const first = day ? dateWithString(day) : new Date(times[RecruitTimeType.RECRUIT_START] * 1000);
    this.day.current?._show(this.dayChosen, first);
  };
  private dayChosen = (date: Date) => {
    const day = dateYMD(date);
    // A day outside the class ends the choice here, before anything is stored.
    if (!isLessonDay(day, this.props.times)) return toast('课程时间必须在开课时间内');
    this.chosen = day;
    const {date_type, lession_start_time, lession_end_time} = this.props.lessons[this.at] ?? newLesson();
    const from = Math.max(0, hours.indexOf(lession_start_time));
    // The end wheel begins one place after the start, so its position is relative. From 08:00
    // (place 4) to 09:30 (place 7) gives 7 - 4 - 1 = 2, the third entry after 08:00. A time not in
    // the list falls back to 0.
    this.time.current?.show([date_type - 1, from, Math.max(0, hours.indexOf(lession_end_time) - from - 1)]);
  };
  /**
   * The lists depend on the chosen start: the last time cannot be a start, so an end is left to
   * choose, and the ends begin after the start. A lesson thus cannot end before it begins.
   */
  private timeLists = ([, from = 0]: readonly number[]) => [dayParts, hours.slice(0, -1), hours.slice(from + 1)];
  /**
   * Writes all four fields in one change. Separate edits would each start from the same old list,
   * and the last would undo the others. The part of the day goes back to counting from 1.
   */
  private timeChosen = ([part = '', lession_start_time = '', lession_end_time = '']: string[]) =>
    this.edit(this.at, {
      lession_time: this.chosen,
      date_type: dayParts.indexOf(part) + 1,
      lession_start_time,
      lession_end_time,
    });

  private chooseTeacher = (at: number) => {
    const {teachers, lessons} = this.props;
    // An empty wheel would offer nothing to choose, so the member is sent to pick the teachers of
    // the class first.
    if (!teachers.length) return toast('请先选择主讲老师');
    this.at = at;
    // A lesson without a teacher, or with one who is no longer in the list, gives -1, and the
    // wheel then starts at the first.
    this.teacher.current?.show([
      Math.max(
        0,
        teachers.findIndex(({teacher_id}) => teacher_id === lessons[at]?.teacher?.teacher_id),
      ),
    ]);
  };

  render() {
    // Without onChange the titles cannot be edited, the rows get no press handler, and the buttons
    // to add or remove are left out. The last remaining lesson cannot be removed either.
    const {lessons, teachers, onChange} = this.props;
    return (
      <>
        {lessons.map((lesson, at) => (
          <FormCard key={at}>
            <TextRow
              label={`课程${at + 1}`}
              placeholder="请输入课程标题"
              maxLength={30}
              editable={!!onChange}
              value={lesson.value}
              onChange={value => this.edit(at, {value})}
              right={
                onChange &&
                lessons.length > 1 && (
                  <Touch
                    label={`删除课程${at + 1}`}
                    hitSlop={8}
                    onPress={() => onChange(lessons.filter((_, other) => other !== at))}
                    style={[s.center, {width: 32, height: 40}]}
                  >
                    <X size={16} color={s.color9} />
                  </Touch>
                )
              }
            />
            <ChoiceRow label="上课时间" value={timeOf(lesson)} onPress={onChange && (() => this._selectTime(at))} />
            <ChoiceRow
              label="授课老师"
              value={lesson.teacher?.teacher_name}
              onPress={onChange && (() => this.chooseTeacher(at))}
            />
          </FormCard>
        ))}
        {onChange && (
          <Touch
            onPress={() => onChange([...lessons, newLesson()])}
            style={[s.flexRow, s.center, s.gap_4, s.minH, s.bgc_w, s.radius]}
          >
            <AddWords text="添加课程" />
          </Touch>
        )}
        <DateTimePickerModal ref={this.day} mode="date" title="请选择上课日期" minDate={new Date(2020, 0, 1)} />
        <WheelSheet
          ref={this.time}
          title="请选择上课时间"
          lists={this.timeLists}
          mark="上一步"
          onMark={() => this._selectTime(this.at)}
          onDone={this.timeChosen}
        />
        <WheelSheet
          ref={this.teacher}
          title="请选择授课老师"
          lists={[teachers.map(({teacher_name}) => teacher_name)]}
          onDone={(_, [index = 0]) => this.edit(this.at, {teacher: teachers[index]})}
        />
      </>
    );
  }
}

/** In place of a button, where something can be added to a list. */
export const AddWords = ({text}: {text: string}) => {
  const theme = useTheme();
  return (
    <View style={[s.flexRow, s.aCenter, s.gap_4]}>
      <CirclePlus size={16} color={theme.color} />
      <Text style={[s.fs_14, theme.c_t]}>{text}</Text>
    </View>
  );
};
