/*
 * Draws the lessons of a class as cards with a title, a time and a teacher, and lets them be
 * changed when onChange is given. The component keeps no copy of the lessons: each change builds a
 * new array and hands it to onChange, and the new state comes back through the props. Choosing a
 * time takes two dialogs, first the day and then wheels for the part of the day, the start and the
 * end. AddWords, the icon with text inside the add button, is exported for other forms.
 */
import {CirclePlus, X} from 'lucide-react-native';
import {Text, View} from 'react-native';
import {Acting} from '../../../../Component/Acting';
import {DateTimePickerModal} from '../../../../Component/DateTimePickerModal';
import {ChoiceRow, FormCard, TextRow} from '../../../../Component/forms';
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
 * Counts in half hours, from 6:00 on: 12 gives 06:00 and 13 gives 06:30. The wheels below work
 * with positions in this list, so it has to stay in ascending order.
 */
const hours = range(6 * 2, 23 * 2).map(half => `${twoDigits(Math.floor(half / 2))}:${half % 2 ? '30' : '00'}`);

/**
 * date_type counts from 1 while dayParts counts from 0, hence the subtraction. A lesson without a
 * day yields its empty value, so the row shows no half-finished time.
 */
const timeOf = ({lession_time, date_type, lession_start_time, lession_end_time}: CatalogEntry) =>
  lession_time && `${lession_time} ${dayParts[date_type - 1] ?? ''} ${lession_start_time}-${lession_end_time}`;

/** What is taught in a class, lesson by lesson: its title, when, and by whom. */
export class HyCatalogRows extends Acting<Props> {
  private edit = (at: number, change: Partial<CatalogEntry>) =>
    this.props.onChange?.(this.props.lessons.map((lesson, other) => (other === at ? {...lesson, ...change} : lesson)));

  /** The day first, then the time, from which a way leads back to the day. */
  private _selectTime = async (at: number): Promise<void> => {
    const {lessons, times} = this.props;
    // The chosen day is tested against the class's start and end below, so both must be known
    // before the dialog opens.
    if (!times[RecruitTimeType.RECRUIT_START] || !times[RecruitTimeType.RECRUIT_END])
      return toast('请先选择开课时间和结课时间');
    const {lession_time, date_type, lession_start_time, lession_end_time} = lessons[at] ?? newLesson();
    // Opens at the lesson's own day, or else at the start of the class, which is kept in seconds
    // while Date takes milliseconds.
    const date = await this.dialog(DateTimePickerModal, {
      mode: 'date',
      title: '请选择上课日期',
      defaultDate: lession_time ? dateWithString(lession_time) : new Date(times[RecruitTimeType.RECRUIT_START] * 1000),
      minDate: new Date(2020, 0, 1),
    });
    if (!date) return;
    const day = dateYMD(date);
    if (!isLessonDay(day, times)) return toast('课程时间必须在开课时间内');
    // A start that isn't in the list gives -1, which is raised to 0 so that the wheel begins at
    // the first hour.
    const from = Math.max(0, hours.indexOf(lession_start_time));
    const turned = await this.dialog(WheelSheet, {
      title: '请选择上课时间',
      mark: '上一步',
      // The end wheel is rebuilt from the chosen start, so an end can't come before or equal its
      // start: position 2, 07:00, leaves ends from 07:30. The start wheel omits the last hour, as
      // no end would remain after it.
      lists: ([, first = 0]) => [dayParts, hours.slice(0, -1), hours.slice(first + 1)],
      start: [date_type - 1, from, Math.max(0, hours.indexOf(lession_end_time) - from - 1)],
    });
    // Null means the way back and asks for the day again. Nothing has been stored yet, so the day
    // dialog opens at the lesson's old day, not the one just picked. An undefined result leaves
    // part empty below and changes nothing.
    if (turned === null) return this._selectTime(at);
    const [part = '', start = '', end = ''] = turned?.entries ?? [];
    if (part)
      this.edit(at, {
        lession_time: day,
        date_type: dayParts.indexOf(part) + 1,
        lession_start_time: start,
        lession_end_time: end,
      });
  };

  private chooseTeacher = async (at: number) => {
    const {teachers, lessons} = this.props;
    if (!teachers.length) return toast('请先选择主讲老师');
    const options = teachers.map(value => ({value, label: value.teacher_name}));
    // Ids are compared as text, so 7 and '7' count as the same teacher. A lesson without a teacher
    // matches nobody, and nothing is preselected.
    const present = teachers.find(({teacher_id}) => String(teacher_id) === String(lessons[at]?.teacher?.teacher_id));
    const teacher = await this.oneOfMany('请选择授课老师', options, {present});
    if (teacher) this.edit(at, {teacher});
  };

  render() {
    // Without onChange the rows get no press handler and the add and delete buttons disappear.
    // Delete also needs more than one lesson, so the last card can't be removed.
    const {lessons, onChange} = this.props;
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
            <ChoiceRow
              label="上课时间"
              value={timeOf(lesson)}
              onPress={onChange && (() => void this._selectTime(at))}
            />
            <ChoiceRow
              label="授课老师"
              value={lesson.teacher?.teacher_name}
              onPress={onChange && (() => void this.chooseTeacher(at))}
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
      </>
    );
  }
}

/** In place of a button, where something can be added to a list. */
export const AddWords = ({text}: {text: string}) => {
  // Draws only; the press belongs to the Touch that the callers put around it.
  const theme = useTheme();
  return (
    <View style={[s.flexRow, s.aCenter, s.gap_4]}>
      <CirclePlus size={16} color={theme.color} />
      <Text style={[s.fs_14, theme.c_t]}>{text}</Text>
    </View>
  );
};
