import {ask} from '../../../api/ask';
import {FitWidthImage} from '../../../Component/FitWidthImage';
import {RecordPage} from '../../../Component/RecordPage';
import * as s from '../../../style';
import {reviewToken} from '../reviewToken';
import type {AcademyRoutes} from '../routes';
import type {LessonTopic} from './api';
import {HtmlBlocks} from './HtmlBlocks';

/** What some lessons have in common, told with a picture and a text. */
export default class ZurIvTopicDetailPage extends RecordPage<AcademyRoutes['ZurIvTopicDetailPage'], LessonTopic> {
  protected title = '专题详情';
  protected contentStyle = {padding: 0, gap: 0};

  protected load = () => ask('hy_lesson_getTopicInfo', {topic_id: this.params.topic_id ?? '', ...reviewToken()});

  protected draw({img, content}: LessonTopic) {
    return (
      <>
        {!!img && <FitWidthImage data={img} width={s.SCREEN_WIDTH} style={{height: s.SCREEN_WIDTH * 0.6}} />}
        <HtmlBlocks html={content} isDense />
      </>
    );
  }
}
