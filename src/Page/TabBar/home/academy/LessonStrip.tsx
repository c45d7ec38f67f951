import {AcademyLessonCard, LESSON_CARD} from '../../../../Component/academy/HyLessonCard';
import {EmptyDataView, emptyType} from '../../../../Component/EmptyDataView';
import type {HyLessonItem} from '../../../../model/academy';
import {CardStrip, CardStripRoom} from '../CardStrip';

interface Props {
  lessons: HyLessonItem[];
  /** The lessons are on their way. */
  isWaiting: boolean;
  /** Said when there are none. */
  none: string;
  onMore?: () => void;
  /** '1': the cards leave out when the lessons were uploaded. */
  isHome?: string;
}

/** Lessons beside each other. Without any, their room stays free. */
export const LessonStrip = ({lessons, isWaiting, none, onMore, isHome}: Props) => {
  const height = isHome === '1' ? 179 : 196;
  if (lessons.length)
    return (
      <CardStrip onMore={onMore}>
        {lessons.map((lesson, index) => (
          <AcademyLessonCard key={index} data={lesson} isHome={isHome} />
        ))}
      </CardStrip>
    );
  if (isWaiting) return <CardStripRoom width={LESSON_CARD} height={height} />;
  return (
    <EmptyDataView
      type={emptyType.LESSION}
      promptText={none}
      hideBtn
      style={{height}}
      emptySourceStyle={{width: 150, height: 108}}
    />
  );
};
