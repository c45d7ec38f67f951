/*
 * Shows the conversation about one feedback and lets the member write, quote, judge the answer and
 * rate the service. What the server knows enters the state through `load`, which runs at the
 * start, after a login, after a push for this feedback and after a write or a rating. Messages and
 * verdicts go out through `write`, which gets `load` as its `reload`. The rating and the menu are
 * separate components that are opened through refs and report back by callback.
 */
import {ThumbsDown, ThumbsUp, X} from 'lucide-react-native';
import {createRef} from 'react';
import {Image, Keyboard, ScrollView, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {AboveKeyboard} from '../../../Component/AboveKeyboard';
import {FailedArea} from '../../../Component/LoadStateView';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {Touch} from '../../../Component/Touch';
import {EventName_LoginStatusListener, EventName_ReceivePush} from '../../../host/events';
import {imageUrl} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import {toast} from '../../../host/toast';
import {among, shows} from '../../../services/proof';
import {GetMessageCount} from '../../../store/messageCounts';
import * as s from '../../../style';
import {isOn, textsIn} from '../../../util';
import type {MessagesRoutes} from '../routes';
import {Evaluate} from './evaluate';
import {HelpChatInputBar} from './HelpChatInputBar';
import {HelpChatMessageRow} from './HelpChatMessageRow';
import {type Menu, MessageActionPopup} from './MessageActionPopup';
import {type HelpChatMessage, messagesOf, previewOf, type SuggestInfo} from './messages';
import {ServiceRatingModal} from './ServiceRatingModal';

export interface HelpChatParams {
  suggest_id?: string;
  /** Runs when the page was left. */
  callback?: () => void;
}
interface State {
  data: HelpChatMessage[];
  /**
   * Empty until the first answer, and also when an answer has no `suggest`; the conversation then
   * counts as open.
   */
  suggestInfo: SuggestInfo;
  /**
   * Each load sets it anew from `is_solution`; the close button hides the question just until
   * then.
   */
  isShowTip: boolean;
  quotedMessage?: HelpChatMessage;
  /**
   * Part of the key of each row. A sent message raises it, say from 1 to 2, so `HelpChatMsg0_1`
   * becomes `HelpChatMsg0_2` and React mounts the rows afresh instead of updating them.
   */
  generation: number;
  /** Why no conversation has come yet. */
  failure?: string;
}

/** Minutes without a word after which the chat names the time. */
const PAUSE = 5;

/** The conversation with customer service about one feedback. */
export default class HelpChatPage extends Page<MessagesRoutes['HelpChatPage'], State> {
  state: State = {data: [], suggestInfo: {}, isShowTip: false, generation: 1};
  private chat = createRef<ScrollView>();
  private input = createRef<HelpChatInputBar>();
  private rating = createRef<ServiceRatingModal>();
  private menu = createRef<MessageActionPopup>();
  /** The newest answer, also while it is still being drawn. */
  private loaded?: Pick<State, 'data' | 'suggestInfo' | 'isShowTip'>;
  /**
   * Made a string because it is compared strictly with the id cut out of a push url.
   */
  private suggest_id = String(this.params.suggest_id ?? '');

  componentDidMount() {
    this.atEnd(() => this.call('callback'));
    // The login state comes by callback, perhaps after the page has been left; `gone` then keeps
    // it from loading or setting state.
    NativeApi.getLoginState(loggedIn => {
      if (this.gone) return;
      if (loggedIn) void this.load();
      else this.setState({failure: '请先登录'});
    });
    // Logging in while the page is open replaces the request to log in by the conversation. A
    // logout arrives here with a false value and loads nothing.
    this.listen(EventName_LoginStatusListener, isLoggedIn => isLoggedIn && void this.load());
    // Android does not announce that the keyboard is about to hide, just that it has hidden, so
    // the event differs by platform.
    const keyboard = Keyboard.addListener(s.isIOS() ? 'keyboardWillHide' : 'keyboardDidHide', this.toEnd);
    this.atEnd(() => keyboard.remove());
    this.listen(EventName_ReceivePush, (push?: {url?: string}) => {
      const {url = ''} = push ?? {};
      if (url.includes('HelpChatPage') && url.split('suggest_id=').slice(1).join('suggest_id=') === this.suggest_id)
        void this.load();
    });
  }

  /**
   * An arrow function, since it is handed over as a bare callback to the keyboard listener and to
   * `after`.
   */
  private toEnd = () => this.chat.current?.scrollToEnd({animated: true});

  /**
   * Resolves to whether a conversation came. It does not throw for an answer that is not `ok`, but
   * tells the member and returns false.
   */
  private load = async (): Promise<boolean> => {
    // A login, a push and a write can each start a load while another is under way, so they share
    // the key 'chat' in `latest`.
    const {ok, data, msg} = await this.latest(
      'chat',
      ask('suggest_new_suggest_reply_list_new', {
        suggest_id: this.suggest_id,
      }),
    );
    if (!ok) {
      const failure = msg || '数据获取失败， 请稍后再试!';
      toast(failure);
      // Once a conversation is there, a failed reload is told by the toast alone and the old
      // messages stay. The failure fills the page just when there is nothing else to show.
      if (!this.loaded) this.setState({failure});
      return false;
    }
    const suggestInfo = data?.suggest ?? {};
    // Set before `setState`, because `send` takes the known reply ids from here and must not miss
    // those that are not drawn yet.
    this.loaded = {data: messagesOf(data?.list), suggestInfo, isShowTip: isOn(suggestInfo.is_solution)};
    this.setState(this.loaded);
    // The scroll waits a moment, as the end of the list is known just after the new rows have been
    // laid out.
    this.after(0.5, this.toEnd);
    // Opening the chat marks its messages as read, so the unread count changes.
    void GetMessageCount();
    return true;
  };

  private get isOpen() {
    // `is_deal` comes as a number or a string. Missing or unreadable values count as 0, so 0 to 2
    // are open, while 3 or '3' closes the conversation and takes away the input bar and the menu.
    return (Number(this.state.suggestInfo.is_deal) || 0) < 3;
  }

  /**
   * Sends either a text or photos; the other argument is an empty string, and spreading that adds
   * no parameter.
   */
  private send = (text: string, names: string, then?: () => void) => {
    // Remembered for `done`, which compares it with what is quoted by then.
    const {quotedMessage} = this.state;
    // The replies known before sending. A new reply with the same words as an old one can so be
    // told apart from it, and the old one is not taken as proof that this message arrived.
    const known = new Set(this.loaded?.data.map(({reply_id}) => reply_id));
    // The names are joined by commas: 'a,b' is two pictures. Without the check an empty string
    // would count as one, since splitting it gives one empty part.
    const pictures = names ? names.split(',').length : 0;
    void this.write({
      path: 'suggest_new_suggest_desc_submit_new',
      params: {
        suggest_id: this.suggest_id,
        ...(text && {suggest_content: text}),
        ...(names && {attachment: names}),
        ...(quotedMessage && {cite_id: quotedMessage.reply_id ?? ''}),
      },
      // Names the message, so that another one can be sent before the result of this one is known.
      about: text || '[图片]',
      busy: '',
      fails: '发送失败',
      reload: this.load,
      made: shows('suggest_new_suggest_reply_list_new', {suggest_id: this.suggest_id}, ({list}) =>
        among(
          list,
          // A text may come without `images`, and photos without a text.
          reply =>
            !known.has(reply.reply_id) &&
            !!reply.member_id &&
            (text ? String(reply.suggest_content) === text : textsIn(reply.images).length === pictures),
        ),
      ),
      done: () => {
        // For a text this tells the input bar which text has gone out; photos have nothing to
        // report there.
        then?.();
        // A message that was quoted meanwhile belongs to the next text and stays.
        this.setState(({generation, quotedMessage: now}) => ({
          generation: generation + 1,
          quotedMessage: now === quotedMessage ? undefined : now,
        }));
      },
    });
  };
  private sendText = (text: string) => this.send(text, '', () => this.input.current?._sendSuccess(text));
  private sendPhotos = (names: string) => this.send('', names);

  /**
   * 1 says that the problem is solved, 2 that it is not. After a 1 is stored the rating opens with
   * no level chosen; after a 2 the chat is just loaded again.
   */
  private answer = (is_deal: 1 | 2) =>
    this.write({
      path: 'suggest_new_suggest_handle_status',
      params: {suggest_id: this.suggest_id, is_deal},
      busy: '',
      fails: '提交失败, 请稍后再试！',
      reload: this.load,
      done: () => is_deal === 1 && this.rating.current?._show(this.suggest_id, Evaluate.None),
    });

  private rate = (suggestId: string, level: number) => this.rating.current?._show(suggestId, level);
  /**
   * A closed conversation opens no menu: the quote bar stands in the foot, which is not drawn
   * then.
   */
  private openMenu = (menu: Menu) => this.isOpen && this.menu.current?._show(menu);
  private toQuoted = (replyId?: string) => {
    // A reply split into several messages is found at its first one. Ids are compared as strings,
    // and a message that is not there or has no measured place gives 0, which does not scroll.
    const y = this.state.data.find(({reply_id}) => String(reply_id) === String(replyId))?.offsetY ?? 0;
    if (y > 0) this.chat.current?.scrollTo({y, animated: true});
  };
  private quote = (quotedMessage: HelpChatMessage) => this.setState({quotedMessage});

  private question() {
    return (
      <View style={styles.question}>
        <Text style={[s.fs_14, s.c_3]}>客服的回复是否解决了您的问题？</Text>
        <View style={[s.flexRow, s.gap_12, s.mt_8]}>
          <Touch onPress={() => void this.answer(2)} style={styles.verdict}>
            <ThumbsDown size={16} color={s.color6} />
            <Text style={[s.fs_14, s.c_6]}>未解决</Text>
          </Touch>
          <Touch onPress={() => void this.answer(1)} style={[styles.verdict, {backgroundColor: '#FFECEC'}]}>
            <ThumbsUp size={16} color={s.colorTheme} />
            <Text style={[s.fs_14, s.c_t]}>已解决</Text>
          </Touch>
        </View>
        <Touch label="关闭" onPress={() => this.setState({isShowTip: false})} style={styles.close}>
          <X size={16} color={s.color9} />
        </Touch>
      </View>
    );
  }

  private quoteBar(message: HelpChatMessage) {
    // A video is shown by a common picture. For a text or an order the result is empty, and the
    // bar then has words alone.
    const picture = message.image || (message.video_url && imageUrl('HelpChatMsg_Video.png'));
    return (
      <View style={styles.quote}>
        {!!picture && <Image source={{uri: picture}} style={styles.quoted} />}
        <View style={s.flex1}>
          <Text style={[s.fs_11, s.c_9]}>引用消息</Text>
          <Text numberOfLines={2} style={[s.fs_13, s.c_6]}>
            {previewOf(message)}
          </Text>
        </View>
        <Touch
          label="取消引用"
          onPress={() => this.setState({quotedMessage: undefined})}
          style={[s.center, {width: 40, height: 40}]}
        >
          <X size={16} color={s.color9} />
        </Touch>
      </View>
    );
  }

  render() {
    const {data, suggestInfo, isShowTip, quotedMessage, generation, failure} = this.state;
    // Without its feedback the conversation can't be shown.
    if (failure && !this.loaded)
      return (
        <View style={[s.flex1, s.bgc_bg]}>
          <NavBar title="反馈详情" />
          <FailedArea words={failure} retry={() => void this.load()} />
        </View>
      );
    // `add_time` is in seconds, so a row shows the time when more than 300 have passed since the
    // row before: 301 does, 300 does not. The first row does too. Messages cut from one reply
    // share their time, so the later ones of them show none. Before the first answer the title
    // reads 其他- and the list is empty.
    return (
      <AboveKeyboard style={[s.flex1, s.bgc_bg]}>
        <NavBar title={`${suggestInfo.suggest_type || '其他'}-${suggestInfo.suggest_id ?? ''}`} />
        <ScrollView ref={this.chat} style={s.flex1} contentContainerStyle={s.pv_8} keyboardShouldPersistTaps="handled">
          {data.map((message, at) => (
            <HelpChatMessageRow
              key={`HelpChatMsg${at}_${generation}`}
              data={message}
              hasTime={!at || (message.add_time ?? 0) - (data[at - 1].add_time ?? 0) > PAUSE * 60}
              suggestInfo={suggestInfo}
              isLastMsg={at === data.length - 1}
              toComment={this.rate}
              onQuote={this.toQuoted}
              showMenuCallback={this.openMenu}
            />
          ))}
        </ScrollView>
        {this.isOpen && (
          <View style={styles.foot}>
            {isShowTip && this.question()}
            {quotedMessage && this.quoteBar(quotedMessage)}
            <HelpChatInputBar ref={this.input} sendMsg={this.sendText} sendImg={this.sendPhotos} />
          </View>
        )}
        <ServiceRatingModal ref={this.rating} callback={this.load} />
        <MessageActionPopup ref={this.menu} callback={this.quote} />
      </AboveKeyboard>
    );
  }
}

const styles = StyleSheet.create({
  foot: {...s.bgc_w, ...s.br_t, paddingBottom: s.BottomInset},
  question: {...s.aCenter, ...s.border_b, paddingVertical: 12},
  verdict: {...s.flexRow, ...s.center, gap: 6, width: 120, height: 40, borderRadius: 20, backgroundColor: '#F5F5F5'},
  close: {...s.center, position: 'absolute', right: 0, top: 0, width: 40, height: 40},
  quoted: {width: 40, height: 40, borderRadius: 4},
  quote: {...s.flexRow, ...s.aCenter, ...s.border_b, gap: 8, paddingLeft: 12, paddingVertical: 6},
});
