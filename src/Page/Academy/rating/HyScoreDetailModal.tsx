import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Chips} from '../../../Component/Chips';
import {recommendWord, ScoreStars} from '../../../Component/HyLessonScoreLabel';
import {Living} from '../../../Component/Living';
import {PagedList} from '../../../Component/PagedList';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {SheetModal} from '../../../Component/SheetModal';
import {isHyOrg} from '../../../globals';
import {zq_image_default_avatar_url} from '../../../host/images';
import type {HyLessonDetail, HyLessonItem} from '../../../model/academy';
import {needLogin} from '../../../navigation';
import * as s from '../../../style';
import {isOn, recordIn, secondsFormatTime} from '../../../util';
import type {LessonRating} from './api';
import {HyRatePrompt} from './HyRatePrompt';
import {ScoreSummary} from './ScoreSummary';

/** What a rating can be looked for by. */
export const HyRecommendLevel = {
  All: 0,
  HighlyRecommend: 5,
  StronglyRecommend: 4,
  Recommend: 3,
  NormalRecommend: 2,
  NotRecommend: 1,
} as const;
const levels = Object.values(HyRecommendLevel)
  .sort((a, b) => (a && b ? b - a : a - b))
  .map(value => ({value, label: value ? recommendWord(value) : '全部'}));

interface Props {
  /** A lesson by itself (1) or a collection (2). */
  type: 1 | 2;
  id: string;
  counts: HyLessonDetail['evaluate_count'];
  /** What is rated: when it may be, and whether the member has done so. */
  course: HyLessonItem;
  /** Opens the form for a rating with so many stars. */
  callback: (stars: number) => void;
}
interface State {
  level: number;
  /** Seconds that were watched by now; none before the film has run. */
  watched?: number;
}

/** All ratings of a lesson or a collection, and the way to one's own. */
export class HyScoreDetailModal extends Living<Props, State> {
  state: State = {level: HyRecommendLevel.All};
  private sheet = createRef<SheetModal>();

  _show = (): void => this.sheet.current?.show();
  _hide = (): void => this.sheet.current?.hide();
  /** Redraws when it makes a difference: every second, until enough was seen. */
  _setProgressChange = (seconds: number): void => {
    const {watched = -1} = this.state;
    const enough = Number(this.props.course.eval_duration) || 0;
    if (Math.ceil(seconds) > Math.ceil(watched) && watched < enough) this.setState({watched: seconds});
  };

  private load = (page: number, size: number, star_level: number) => {
    const {id: item_id, type} = this.props;
    return ask('hy_evaluate_get_list', {item_id, type, page, size, star_level});
  };

  private rate = (stars: number) => {
    const go = () => needLogin() && this.props.callback(stars);
    // An iPhone shows one dialog at a time, so the sheet closes first. Elsewhere the form opens above it.
    if (s.isIOS()) this.sheet.current?.hide(go);
    else this.after(0.5, go);
  };

  /** What is still to be watched before a rating, or the question for it. */
  private foot() {
    const {is_eval, eval_duration} = this.props.course;
    const {watched} = this.state;
    const needed = Number(eval_duration) || 0;
    if (isOn(is_eval) || isHyOrg) return null;
    if (watched !== undefined && watched >= needed - 1)
      return (
        <View style={s.p_12}>
          <HyRatePrompt callback={this.rate} style={{maxWidth: undefined}} />
        </View>
      );
    if (!needed) return null;
    const part = Math.min(100, Math.ceil((Math.floor(watched ?? 0) / Math.max(1, Math.floor(needed - 1))) * 100));
    return (
      <View style={styles.lacks}>
        <Text style={[s.fs_13, s.c_3]}>未满足评分条件，需学习{secondsFormatTime(needed)}</Text>
        <View style={[s.flexRow, s.aCenter, s.gap_8]}>
          <View style={styles.bar}>
            <View style={[styles.part, {width: `${part}%`}]} />
          </View>
          <Text style={[s.fs_12, s.c_9]}>已学习{secondsFormatTime(Math.ceil(watched ?? 0))}</Text>
        </View>
      </View>
    );
  }

  render() {
    const {counts} = this.props;
    const {level} = this.state;
    return (
      <SheetModal ref={this.sheet} title="全部评分" style={{height: s.SCREEN_HEIGHT * 0.75}}>
        <PagedList
          isLive
          load={this.load}
          query={level}
          keyOf={noKey}
          renderRow={drawRating}
          header={
            <>
              <ScoreSummary of={recordIn(counts)} />
              <Chips
                scrolls
                isFilled
                options={levels}
                value={level}
                onChange={value => this.setState({level: value})}
                style={s.mb_8}
              />
            </>
          }
          noMoreTitle="我是有底线的~"
        />
        {this.foot()}
      </SheetModal>
    );
  }
}

const noKey = () => undefined;
const drawRating = ({member_avatar, member_name, star_level, time_txt, content}: LessonRating) => (
  <View style={styles.row}>
    <View style={[s.flexRow, s.aCenter, s.gap_8]}>
      <PlaceholderImage url={member_avatar || zq_image_default_avatar_url} style={styles.avatar} />
      <View style={[s.flex1, {gap: 3}]}>
        <Text numberOfLines={1} style={[s.fs_13, s.c_3]}>
          {member_name}
        </Text>
        <View style={[s.flexRow, s.aCenter]}>
          <Text style={[s.fs_11, s.c_6]}>{recommendWord(star_level)}：</Text>
          <ScoreStars lit={Number(star_level) || 0} />
        </View>
      </View>
      <Text style={[s.fs_11, s.c_9]}>{time_txt}</Text>
    </View>
    {!!content && <Text style={[s.fs_14, s.c_3, {lineHeight: 21}]}>{content}</Text>}
  </View>
);

const styles = StyleSheet.create({
  row: {...s.border_b, gap: 8, marginHorizontal: 12, paddingVertical: 12},
  avatar: {width: 36, height: 36, borderRadius: 18},
  lacks: {gap: 8, margin: 12, padding: 12, borderRadius: 10, backgroundColor: '#F6F7F8'},
  bar: {...s.flex1, height: 6, borderRadius: 3, overflow: 'hidden', backgroundColor: '#E3E6E5'},
  part: {height: 6, backgroundColor: s.hyStyleColor},
});
