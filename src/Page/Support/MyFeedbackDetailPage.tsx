/*
 * Reads one feedback by its suggest_id and draws it as a card of blocks: the opening message, the
 * later messages of both sides, and, where they apply, the place in the queue and an invitation to
 * write a new feedback. RecordPage supplies the frame, and load, loaded, failed, head and draw
 * fill in its steps. Confirming a solution and withdrawing are writes that finish through ends,
 * which informs the opener and closes the page. Continuing an unsolved matter opens
 * AddFeedbackPage with a callback that reads this record again.
 */
import {Frown, Headset, Smile} from 'lucide-react-native';
import type {ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../api/ask';
import {whileAsking} from '../../api/waiting';
import {Button} from '../../Component/Button';
import {NavBar} from '../../Component/NavBar';
import {PictureGrid} from '../../Component/PictureGrid';
import {RecordPage} from '../../Component/RecordPage';
import {Touch} from '../../Component/Touch';
import {loadingToast, toast} from '../../host/toast';
import {PushToPage} from '../../navigation';
import {GetMessageCount} from '../../store/messageCounts';
import * as s from '../../style';
import {type Flag, formatDate, isOff, isOn, recordsIn, textsIn} from '../../util';
import type {SupportRoutes} from './routes';

export interface FeedbackDetailParams {
  suggest_id?: string;
  /** Runs after the matter was solved or withdrawn. */
  solveCallback?: () => void;
}
/**
 * One shape for both sides of the talk. With a member_id it is the member's own message, and
 * suggest_content, suggest_addtime and images_url count; without one it is a reply, read from
 * suggest_reply, suggest_reply_time and new_imgs.
 */
interface Message {
  member_id?: string;
  suggest_content?: string;
  suggest_addtime?: number;
  images_url?: string[];
  suggest_reply?: string;
  suggest_reply_time?: number;
  new_imgs?: string[];
  desc?: string;
}
/**
 * Nothing here is certain to be present, so draw gives defaults to suggest and the queue count and
 * tests the rest before use.
 */
export interface FeedbackDetail {
  suggest?: {
    suggest_id?: string;
    suggest_content?: string;
    images_urls?: string[];
    suggest_addtime_txt?: string;
    status?: number | string;
    if_confrim?: boolean;
    type?: Flag;
    desc?: string;
  };
  suggest_list?: Message[];
  paidui_count?: number;
}

/**
 * Serves both as the ending looked for in a message's desc and as the text drawn in its place, so
 * the two can't drift apart.
 */
const FEEDBACK = '问题反馈';
const Pictures = ({urls}: {urls?: string[]}) => {
  const pictures = textsIn(urls).map(url => ({url, name: ''}));
  // Compares with 0 because a bare length would return the number 0, which React Native can't
  // render outside a Text.
  return pictures.length > 0 && <PictureGrid columns={3} pictures={pictures} style={s.mt_8} />;
};
const ReplyHeader = () => (
  <View style={[s.flexRow, s.aCenter, s.gap_4, s.mb_4]}>
    <Headset size={16} color={s.colorTheme} />
    <Text style={[s.fs_14, s.fw_m, s.c_3]}>Zinquo回复：</Text>
  </View>
);
/**
 * Each block draws its own top line, so blocks can be left out freely without a separator too
 * many.
 */
const Block = ({children}: {children: ReactNode}) => <View style={styles.block}>{children}</View>;

/** One feedback with all that was said about it. */
export default class MyFeedbackDetailPage extends RecordPage<SupportRoutes['MyFeedbackDetailPage'], FeedbackDetail> {
  protected load = () =>
    whileAsking(() => ask('suggest_new/show', {suggest_id: this.params.suggest_id ?? ''}), loadingToast());

  /** The answers in it count as read. */
  protected loaded() {
    void GetMessageCount();
  }
  protected failed(msg: string) {
    toast(msg || '数据获取失败');
    // Only this exact message closes the page, as there is nothing left to show; after other
    // failures it stays open. The delay leaves the toast time to be read.
    if (msg === '数据不存在') this.ends(1.5);
  }

  /**
   * The opener is told first and at once, while the closing may come later by the given number of
   * seconds.
   */
  private ends = (seconds: number) => {
    this.call('solveCallback');
    this.close(seconds);
  };
  private solved = () =>
    this.write({
      path: 'suggest_new/confrim',
      params: {suggest_id: this.params.suggest_id},
      cover: '请求中...',
      says: '感谢您的反馈',
      fails: '数据获取失败',
      reload: this.reload,
      // One second passes before closing, so that the thanks can be seen.
      done: () => this.ends(1),
    });
  private withdraw = () =>
    this.write({
      path: 'suggest_new/del_suggest',
      params: {suggest_id: this.params.suggest_id},
      question: {title: '', text: '确认撤回该条反馈？', ok: '确定', cancel: '暂不'},
      cover: true,
      says: () => '撤销成功！',
      fails: '数据获取失败',
      // The feedback may have ended already, so it is read again.
      refused: () => void this.reload(),
      // Closes without delay, unlike solved, which waits a second.
      done: () => this.ends(0),
    });

  protected head(record: FeedbackDetail | null) {
    // The offer to withdraw hangs on the same test of status as the queue line in draw, so the two
    // should be changed together.
    const waits = isOff(record?.suggest?.status);
    return (
      <NavBar title="我的反馈" showRightTouch={waits} rightText={waits ? '撤回' : ''} rightAction={this.withdraw} />
    );
  }

  /**
   * The position serves as key, since a message carries no id of its own.
   */
  private drawMessage = (message: Message, at: number) => {
    const isOwn = !!message.member_id;
    const text = (isOwn ? message.suggest_content : message.suggest_reply) ?? '';
    // A desc that ends in FEEDBACK replaces the normal text: the four characters are cut off and
    // drawn again in link style, so '请填写问题反馈' becomes '请填写' and the styled '问题反馈'. A desc with
    // another ending is ignored.
    const {desc = ''} = message;
    return (
      <Block key={at}>
        {!isOwn && <ReplyHeader />}
        <Text style={styles.text}>
          {desc.endsWith(FEEDBACK) ? (
            <>
              {desc.slice(0, -FEEDBACK.length)}
              <Text style={styles.link}>{FEEDBACK}</Text>
            </>
          ) : (
            text
          )}
        </Text>
        <Pictures urls={isOwn ? message.images_url : message.new_imgs} />
        <Text style={styles.time}>{formatDate(isOwn ? message.suggest_addtime : message.suggest_reply_time)}</Text>
      </Block>
    );
  };

  /**
   * The defaults apply to undefined only; a null for suggest would still fail at the first
   * property read.
   */
  protected draw({suggest = {}, suggest_list, paidui_count = 0}: FeedbackDetail) {
    // In the invitation the last five characters of desc are cut and replaced by 提交反馈 and an
    // exclamation mark, which are five as well, so a desc with that ending reads the same as
    // before. The buttons for a verdict need if_confrim to be exactly true, so a 1 or '1' does not
    // bring them up.
    return (
      <>
        <View style={styles.card}>
          {!!suggest.suggest_id && (
            <Block>
              <Text style={styles.text}>{suggest.suggest_content}</Text>
              <Pictures urls={suggest.images_urls} />
              <Text style={styles.time}>{suggest.suggest_addtime_txt}</Text>
            </Block>
          )}
          {recordsIn(suggest_list).map(this.drawMessage)}
          {isOff(suggest.status) && paidui_count > 0 && (
            <Block>
              <ReplyHeader />
              <Text style={styles.text}>{`排队中，还有${paidui_count}位...`}</Text>
            </Block>
          )}
          {isOn(suggest.type) && (
            <Touch onPress={() => PushToPage('AddFeedbackPage')} style={styles.block}>
              <ReplyHeader />
              <Text style={styles.text}>
                {suggest.desc?.slice(0, -5)}
                <Text style={styles.link}>提交反馈</Text>!
              </Text>
            </Touch>
          )}
        </View>
        {suggest.if_confrim === true && (
          <View style={[s.flexRow, s.gap_12]}>
            <Verdict icon={<Smile size={20} color={s.colorW} />} text="已解决" onPress={this.solved} isMain />
            <Verdict
              icon={<Frown size={20} color={s.color6} />}
              text="未解决，继续反馈"
              onPress={() =>
                PushToPage('AddFeedbackPage', {suggest_id: suggest.suggest_id, callback: () => void this.reload()})
              }
            />
          </View>
        )}
        <Text style={[s.fs_12, s.c_9, s.ta_c, s.pv_8]}>客服工作时间：9:00 - 21:00</Text>
      </>
    );
  }
}

/**
 * Lays an icon over a Button. The icon lets touches through, so a press on it still reaches the
 * button beneath, and the text's left padding makes room for it. Side by side, the main button
 * takes two fifths of the width left after the gap and the other three fifths.
 */
const Verdict = ({
  icon,
  text,
  onPress,
  isMain,
}: {
  icon: ReactNode;
  text: string;
  onPress: () => void;
  isMain?: boolean;
}) => (
  <View style={{flex: isMain ? 2 : 3}}>
    <Button text={text} look={isMain ? 'fill' : 'grey'} onPress={onPress} textStyle={{paddingLeft: 18}} />
    <View pointerEvents="none" style={styles.face}>
      {icon}
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: {...s.bgc_w, ...s.radius, paddingHorizontal: 12, overflow: 'hidden'},
  // The line above the first one lies outside the card.
  block: {...s.br_t, marginTop: -1, paddingVertical: 14},
  text: {...s.fs_14, ...s.c_3, lineHeight: 22},
  time: {...s.fs_12, ...s.c_9, marginTop: 8},
  link: {color: '#3B7CFF', textDecorationLine: 'underline'},
  face: {position: 'absolute', left: 14, top: 12},
});
