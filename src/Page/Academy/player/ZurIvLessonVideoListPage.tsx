/*
 * Shows one lesson's film with its name, description and length below. `load` fetches the lesson
 * by id, and `draw` unpacks its inner `data`; when the film can't be played, the player can call
 * `reload` to read the lesson again. The player gets no `video_id`, so no study is reported and no
 * position is remembered from here.
 */
import {Clock} from 'lucide-react-native';
import {Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {RecordPage} from '../../../Component/RecordPage';
import * as s from '../../../style';
import {recordsIn, timeToDuration} from '../../../util';
import type {AcademyRoutes} from '../routes';
import type {LessonFilms} from './api';
import {HyVideoPlayer} from './HyVideoPlayer';

/** Just the film of a lesson, and what it is about. */
export default class ZurIvLessonVideoListPage extends RecordPage<
  AcademyRoutes['ZurIvLessonVideoListPage'],
  {data?: LessonFilms}
> {
  protected title = '课程视频';
  protected contentStyle = {padding: 0, gap: 0};

  protected load = () => ask('hy_lesson_getInfo', {id: this.params.id ?? ''});
  protected draw({data}: {data?: LessonFilms}) {
    const {lession_name, lession_desc, lession_img, duration, video} = data ?? {};
    // Only the first film is used. A lesson without one gives the player an empty `url`, while the
    // text below is still drawn.
    const [first] = recordsIn(video);
    return (
      <>
        <HyVideoPlayer url={first?.url ?? ''} poster={first?.video_img || lession_img} onReTry={this.reload} />
        <View style={[s.bgc_w, s.p_16, s.gap_8]}>
          <Text style={[s.fs_17, s.fw_b, s.c_3]}>{lession_name}</Text>
          <Text style={[s.fs_14, s.c_6, {lineHeight: 22}]}>{lession_desc}</Text>
          <View style={[s.flexRow, s.aCenter, s.gap_4]}>
            <Clock size={14} color={s.color9} />
            <Text style={[s.fs_12, s.c_9]}>时长 {timeToDuration(duration)}</Text>
          </View>
        </View>
      </>
    );
  }
}
