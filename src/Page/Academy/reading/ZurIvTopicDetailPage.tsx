/*
 * Shows a topic: a picture, its text without gaps between the pictures, then its lessons, with an
 * offer to buy the whole at the foot. Opening a lesson and buying both get reload, so that the
 * page can fetch afresh what they have changed.
 */
import {ask} from '../../../api/ask';
import {openLesson} from '../../../Component/academy/lessons';
import {FitWidthImage} from '../../../Component/FitWidthImage';
import {RecordPage} from '../../../Component/RecordPage';
import {GoodsType} from '../../../model/academy';
import * as s from '../../../style';
import {isOn, recordsIn} from '../../../util';
import {BundleFoot} from '../checkout/BundleFoot';
import {OfferedLesson} from '../lesson/LessonRow';
import {reviewToken} from '../reviewToken';
import type {AcademyRoutes} from '../routes';
import type {LessonTopic} from './api';
import {HtmlBlocks} from './HtmlBlocks';

/** What some lessons have in common, told with a picture and a text. */
export default class ZurIvTopicDetailPage extends RecordPage<AcademyRoutes['ZurIvTopicDetailPage'], LessonTopic> {
  protected title = '专题详情';
  /**
   * No padding, because the pictures are drawn at the full width of the screen.
   */
  protected contentStyle = {padding: 0, gap: 0};

  protected load = () => ask('hy_lesson_getTopicInfo', {topic_id: this.params.topic_id ?? '', ...reviewToken()});

  protected draw({img, content, lession_list}: LessonTopic) {
    return (
      <>
        {!!img && <FitWidthImage data={img} width={s.SCREEN_WIDTH} style={{height: s.SCREEN_WIDTH * 0.6}} />}
        <HtmlBlocks html={content} isDense />
        {recordsIn(lession_list).map((lesson, at) => (
          <OfferedLesson
            key={lesson.lession_id ?? at}
            lesson={lesson}
            onPress={() => openLesson(lesson, this.reload)}
          />
        ))}
      </>
    );
  }
  protected foot({amount, is_buy}: LessonTopic) {
    // No foot without a price or once all is bought: '0.00' gives 0 and a missing amount NaN, and
    // both count as none.
    if (!Number(amount) || isOn(is_buy)) return null;
    const id = this.params.topic_id;
    return (
      <BundleFoot
        name="专题价"
        price={amount}
        goods={{id, goods_type: GoodsType.TOPIC_LESSON, callback: this.reload}}
      />
    );
  }
}
