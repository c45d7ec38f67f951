/*
 * Shows one activity with its poster, lessons and rules, and sells the lessons as a bundle while
 * it runs. load fetches the record, loaded greets the visitor once, draw builds the content and
 * foot decides whether the price bar appears. Both the VIP page and the checkout get a callback
 * that reloads, so a purchase made there can show here.
 */
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {RecordPage} from '../../../Component/RecordPage';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin} from '../../../globals';
import {GoodsType} from '../../../model/academy';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {isOff, recordsIn} from '../../../util';
import {BundleFoot} from '../checkout/BundleFoot';
import {reviewToken} from '../reviewToken';
import type {AcademyRoutes} from '../routes';
import type {LessonActivity} from './api';

/**
 * Compared strictly with the activity's type, so it has to stay a number.
 */
const FOR_SALE = 2;
/**
 * end_time is in seconds and Date.now() in milliseconds, hence the factor of 1000. A missing or
 * zero end_time means that the activity does not end.
 */
const hasEnded = ({end_time}: LessonActivity) => Number(end_time) > 0 && Number(end_time) * 1000 < Date.now();

/** Lessons that are sold together for a while, on their poster. */
export default class ZurIvLessonActivityPage extends RecordPage<
  AcademyRoutes['ZurIvLessonActivityPage'],
  LessonActivity
> {
  protected title = '课程活动';
  protected contentStyle = {padding: 0, gap: 0};
  private id = this.params.id ?? '';
  /**
   * Keeps the greeting to one per visit, since loaded runs again after a reload.
   */
  private isTold = false;

  protected load = async () => {
    const answer = await ask('hy_Festival_getList', {id: this.id, ...reviewToken()});
    // The answer is a list of which only the first record counts. An empty list becomes {}, which
    // draws no lessons and, having no type, no price bar; a failed answer is passed on as it is.
    return answer.ok ? {...answer, data: recordsIn(answer.data)[0] ?? {}} : answer;
  };
  protected loaded(activity: LessonActivity) {
    if (!this.isTold) void this.greet(activity);
    // Set at once, without waiting for greet, so a reload during its request or dialog does not
    // start a second one.
    this.isTold = true;
  }
  /** Says that it is over, or what the VIP card would bring. */
  private async greet(activity: LessonActivity) {
    if (hasEnded(activity)) return this.tell('活动已结束');
    if (!AppIsLogin) return;
    // The days left are requested here instead of taken from the store. If the request fails the
    // offer is skipped, because a member who has the card could otherwise be told that it is
    // missing.
    const {ok, data} = await this.latest('member', ask('hy_user_centerV202011'));
    const {limit_day} = (data?.vip ?? {}) as {limit_day?: number};
    if (!ok || Number(limit_day) > 0) return;
    const text = '您当前还不是VIP用户，开通VIP可以享受会员优惠!';
    if (await this.confirm({text, ok: '立即开通', cancel: '放弃优惠'}))
      PushToPage('ZurIvVipOpenPage', {callback: () => void this.reload()});
  }

  protected draw({path_img, list, rules}: LessonActivity) {
    return (
      <>
        <PlaceholderImage url={path_img} style={styles.poster} />
        <View style={[s.p_12, s.gap_12, {backgroundColor: '#FFF3EC'}]}>
          {recordsIn(list).map(({id, title, path_img: img}, at) => (
            <Touch key={at} onPress={() => PushToPage('ZurIvLessonDetailPage', {id})} style={styles.lesson}>
              <PlaceholderImage url={img} style={styles.picture} />
              <Text style={[s.fs_15, s.fw_m, s.c_3, s.p_12]}>{title}</Text>
            </Touch>
          ))}
          {!!rules?.length && (
            <View style={s.card}>
              <Text style={[s.fs_16, s.fw_m, s.c_3]}>活动规则</Text>
              {rules.map((rule, at) => (
                <Text key={rule} style={[s.fs_13, s.c_6, s.mt_8, {lineHeight: 21}]}>
                  {at + 1}. {rule}
                </Text>
              ))}
            </View>
          )}
        </View>
      </>
    );
  }
  protected foot(activity: LessonActivity) {
    // The bar needs all three: an activity for sale, is_buy off, and an end that has not passed.
    if (activity.type !== FOR_SALE || !isOff(activity.is_buy) || hasEnded(activity)) return null;
    return (
      <BundleFoot
        name="活动价"
        price={activity.price}
        goods={{id: this.id, goods_type: GoodsType.ACTIVE_LESSON, callback: this.reload}}
      />
    );
  }
}

/**
 * The poster keeps a ratio of 375 to 1358 at full width: a screen 390 wide gives 390 * 1358 / 375
 * = 1412.32, rounded to 1412.
 */
const styles = StyleSheet.create({
  poster: {width: s.SCREEN_WIDTH, height: Math.round((s.SCREEN_WIDTH * 1358) / 375)},
  lesson: {...s.bgc_w, borderRadius: 10, overflow: 'hidden'},
  picture: {width: '100%', height: 180},
});
