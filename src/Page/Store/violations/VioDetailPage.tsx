/*
 * Shows a single violation and offers the answers that are still possible: accept it, appeal, or
 * take an exam. `load` turns the remaining seconds into a point in time, `until`, and `draw`
 * derives from it whether the violation is open. The actions, the pages opened for an appeal or
 * the exam, and the end of the countdown all lead to `reload`, so status, points and buttons
 * change together with a fresh record.
 */
import {Image, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Button} from '../../../Component/Button';
import {Countdown} from '../../../Component/Countdown';
import {showPictures} from '../../../Component/ImagePagerModal';
import {RecordPage} from '../../../Component/RecordPage';
import {Touch} from '../../../Component/Touch';
import {imageUrl} from '../../../host/images';
import {toast} from '../../../host/toast';
import {ViolationStatus} from '../../../model/violation';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {type Flag, textsIn} from '../../../util';
import type {VioDetail} from '../api';

/**
 * Tag and stamp for a status. Those without a stamp leave the card's corner free, and a status not
 * listed here gets neither tag nor stamp.
 */
const looks: Record<string, {tag: string; stamp?: string}> = {
  [ViolationStatus.open]: {tag: '待处理'},
  [ViolationStatus.accepted]: {tag: '已确认', stamp: 'violation_stamp_accepted.png'},
  [ViolationStatus.appealed]: {tag: '申诉中'},
  [ViolationStatus.lifted]: {tag: '已撤销', stamp: 'violation_stamp_lifted.png'},
};

/** One violation: what it is about, what the shop can do, and how long it may. */
export default class VioDetailPage extends RecordPage<{id: Flag}, VioDetail> {
  protected title = '违规详情';
  /**
   * Fixed when the page is created and used by all its requests; without an id it is 0.
   */
  private id = this.params.id || 0;
  /** The shop may answer until then. */
  private until = 0;

  /**
   * Reads the violation and sets `until` before the answer is handed on, so that `draw` finds both
   * in step. A failed reading leaves the earlier deadline standing.
   */
  protected load = async () => {
    const answer = await ask('violation/violation_detail', {id: this.id});
    // The platform gives the seconds left, not a date, so an incorrectly set clock on the device
    // does not shift the deadline. A countdown of 3600 puts `until` one hour from now; a missing
    // or unreadable one counts as 0 and closes the violation.
    if (answer.ok) this.until = Date.now() + (Number(answer.data?.countdown) || 0) * 1000;
    return answer;
  };

  /**
   * Asks first, since the points are taken as soon as the platform has the confirmation. The
   * reload then brings the new status and removes the buttons.
   */
  private accept = () =>
    this.write({
      path: 'violation/confirm_violation',
      params: {id: this.id},
      question: {text: '确认违规之后扣分将立即执行', ok: '确认'},
      cover: true,
      fails: '数据请求失败',
      reload: this.reload,
    });
  /**
   * Asks the platform first whether an appeal is possible; the page for writing it opens only if
   * that succeeds. No question is needed, because nothing has been submitted at this point.
   */
  private appeal = () =>
    this.write({
      path: 'violation/appeal',
      params: {id: this.id},
      cover: true,
      says: () => '',
      fails: '数据请求失败',
      // Shows the platform's reason for refusing, or a fixed text when it gives none.
      refused: ({msg}) => {
        toast(msg || '您不能申诉了哦');
        return true;
      },
      // The detail stays below the complaint page, and the callback lets it read the violation
      // again once something has been sent.
      done: () => PushToPage('ComplaintPage', {id: this.id, type: 1, callback: this.reload}),
    });

  /**
   * Draws the record, with the countdown, the demand and the answers limited to an open violation.
   * The exam also needs `violation_type` 2. A `point` of 0 is still shown, as the check is for
   * undefined; for a lifted violation the points are struck through.
   */
  protected draw(record: VioDetail) {
    const images = textsIn(record.images);
    // Decided by the deadline alone, not by the status. It is worked out at drawing time, so the
    // countdown's `onEnd` has to trigger a reload for the buttons to leave when time runs out.
    const isOpen = this.until > Date.now();
    // `String` lets a numeric status find its entry in `looks`. If the status is missing, time
    // left means open and gives 待处理; with no time left the result is empty and has no tag.
    const status = String(record.status ?? (isOpen ? ViolationStatus.open : ''));
    const {tag, stamp} = looks[status] ?? {};
    return (
      <View style={s.gap_8}>
        <View style={[s.flexRow, s.aCenter, s.gap_8]}>
          <Text style={[s.fs_17, s.fw_b, s.c_3, {flexShrink: 1}]}>{record.title}</Text>
          {!!tag && <Text style={styles.tag}>{tag}</Text>}
        </View>
        <View style={s.card}>
          <View style={[s.flexRow, s.between]}>
            <Text style={[s.fs_14, s.fw_m, s.c_3]}>违规单号：{record.violation_sn}</Text>
            {record.point !== undefined && (
              <Text style={[s.fs_16, s.fw_b, status === ViolationStatus.lifted ? styles.lifted : s.c_t]}>
                -{record.point}分
              </Text>
            )}
          </View>
          <Text style={[s.fs_14, s.c_6, s.mt_8, {lineHeight: 21}]}>{record.content}</Text>
          {!!record.order_sn && <Line text={`订单号：${record.order_sn}`} />}
          {!!record.reward_time && <Line text={`判决时间：${record.reward_time}`} />}
          {!!stamp && <Image source={{uri: imageUrl(stamp)}} style={styles.stamp} />}
        </View>
        {isOpen && (
          <View style={s.card}>
            <View style={[s.flexRow, s.between]}>
              <Text style={[s.fs_14, s.fw_m, s.c_3]}>处理要求</Text>
              <Text style={[s.fs_13, s.c_6]}>
                剩余 <Countdown until={this.until} style={s.c_t} onEnd={this.reload} />
              </Text>
            </View>
            {!!record.demand && <Text style={[s.fs_14, s.c_6, s.mt_8, {lineHeight: 21}]}>{record.demand}</Text>}
          </View>
        )}
        {images.length > 0 && (
          <View style={s.card}>
            <Text style={[s.fs_14, s.fw_m, s.c_3]}>违规凭证</Text>
            <View style={[s.flexRow, s.flexWrap, s.gap_8, s.mt_8]}>
              {images.map((url, at) => (
                <Touch key={url} label={`凭证${at + 1}`} onPress={() => this.show(images, at)}>
                  <Image source={{uri: url}} style={styles.picture} />
                </Touch>
              ))}
            </View>
          </View>
        )}
        <View style={[s.flexRow, s.flexWrap, s.jEnd, s.mt_8, {gap: 6}]}>
          <Action text="举报违规" onPress={() => PushToPage('ViolationReportPage')} />
          {isOpen && Number(record.violation_type) === 2 && (
            <Action text="规则考试" onPress={() => PushToPage('VioExamPage', {id: this.id, callback: this.reload})} />
          )}
          {isOpen && (
            <>
              <Action text="确认违规" onPress={this.accept} />
              <Action text="我要申诉" onPress={this.appeal} isMain />
            </>
          )}
        </View>
      </View>
    );
  }

  /**
   * Opens the viewer at the picture that was tapped, with deletion turned off since the evidence
   * is just for viewing. File names are made from the position: the first is shoimg0.
   */
  private show = (images: string[], at: number) =>
    showPictures(
      images.map((url, index) => ({url, isCanDel: false, isAdd: true, file_name: `shoimg${index}`})),
      at,
    );
}

const Line = ({text}: {text: string}) => <Text style={[s.fs_12, s.c_9, s.mt_8]}>{text}</Text>;
/** The appeal is red, never the button that accepts the penalty. */
const Action = ({text, onPress, isMain}: {text: string; onPress: () => void; isMain?: boolean}) => (
  <Button small look="line" text={text} onPress={onPress} colors={isMain ? undefined : [s.color3]} />
);

/**
 * The stamp is placed absolutely in the card's lower right corner, so it takes no room and may lie
 * over the text. The tag does not shrink while the title beside it does, which keeps the tag whole
 * next to a long title.
 */
const styles = StyleSheet.create({
  tag: {
    flexShrink: 0,
    ...s.fs_11,
    ...s.c_w,
    backgroundColor: s.colorTheme,
    borderRadius: 3,
    paddingHorizontal: 5,
    paddingVertical: 2,
  },
  /** Points that were not taken after all. */
  lifted: {...s.c_9, textDecorationLine: 'line-through'},
  picture: {width: 108, height: 108, borderRadius: 6},
  stamp: {position: 'absolute', right: 10, bottom: 2, width: 56, height: 56},
});
