/*
 * Draws one message of the help chat with an optional time above it and, after the last one, the
 * card that closes the service. `content` first asks `card` for a picture, video or order and
 * falls back to a bubble of words, plain or Markdown; a quoted message stands above either. A long
 * press on any of them measures the bubble and reports it for the menu. The row also writes its
 * vertical position into the record as `offsetY`, so code that holds the records can find it.
 */
import {Headset} from 'lucide-react-native';
import {createRef, PureComponent, type ReactNode} from 'react';
import {StyleSheet, Text, type TextStyle, View, type ViewStyle} from 'react-native';
import Markdown from 'react-native-markdown-display';
import {showPictures} from '../../../Component/ImagePagerModal';
import {MediaThumb} from '../../../Component/MediaThumb';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {formatTimeLine, isOn} from '../../../util';
import {PushToWebPage} from '../../../webProjects';
import {HelpChatOrderCard} from './HelpChatOrderCard';
import type {Menu} from './MessageActionPopup';
import {type HelpChatMessage, hasOrder, messagesOf, previewOf, type SuggestInfo} from './messages';
import {ServiceEndCard} from './ServiceEndCard';

interface Props {
  data: HelpChatMessage;
  /** The moment stands above it. */
  hasTime: boolean;
  suggestInfo: SuggestInfo;
  isLastMsg: boolean;
  toComment: (suggestId: string, level: number) => void;
  onQuote: (replyId?: string) => void;
  showMenuCallback: (menu: Menu) => void;
}

/**
 * An address ends at white space or at one of the listed Chinese punctuation marks, so a sentence
 * may go on right behind it.
 */
const LINK = /https?:\/\/[^\s。，！？]+/g;

/** A text in which web addresses can be tapped. */
const LinkedText = ({text, isOwn}: {text: string; isOwn: boolean}) => {
  // Splitting by the same pattern gives one more piece of plain text than there are links, so
  // piece and link at the same index belong together: two links give three pieces, and the third
  // finds no link. A text without links gives null here, hence the empty list.
  const links = text.match(LINK) ?? [];
  return (
    <Text style={[styles.text, isOwn && s.c_w]}>
      {text.split(LINK).flatMap((plain, at) => [
        plain,
        links[at] && (
          <Text key={at} style={styles.link} onPress={() => PushToWebPage({url: links[at]})}>
            {links[at]}
          </Text>
        ),
      ])}
    </Text>
  );
};

/**
 * False tells the Markdown component not to open the address itself, as it was already opened
 * here.
 */
const openLink = (url: string) => {
  PushToWebPage({url});
  return false;
};

/** One message: the member's on the right, customer service on the left. */
export class HelpChatMessageRow extends PureComponent<Props> {
  private bubble = createRef<View>();
  /**
   * The last position that was laid out, kept apart from the record because the record can be
   * replaced while the row stays.
   */
  private y = 0;

  /** The chat was read again: this place has another record now, and is not laid out anew. */
  componentDidUpdate() {
    this.props.data.offsetY = this.y;
  }

  /**
   * Measured in window coordinates at the moment of the press, since the row may have been
   * scrolled. A bubble that starts more than 130 below the top gets the menu above it, others
   * below.
   */
  private openMenu = () =>
    this.bubble.current?.measureInWindow((x, y, width, height) =>
      this.props.showMenuCallback({
        data: this.props.data,
        menuPosition: y > 130 ? 'top' : 'bottom',
        x,
        y,
        width,
        height,
      }),
    );

  /** A picture, a video or an order; nothing for words. */
  private card(): ReactNode {
    // The order of the checks decides if a record has several: a picture goes before a video, a
    // video before an order.
    const {image, video_url, order_info} = this.props.data;
    if (image)
      return (
        <Touch
          role="imagebutton"
          label="查看图片"
          onPress={() => showPictures([{url: image}])}
          onLongPress={this.openMenu}
        >
          <PlaceholderImage url={image} style={styles.picture} />
        </Touch>
      );
    if (video_url)
      return (
        <Touch
          label="播放视频"
          onPress={() => PushToPage('SaaSVideoPlayerPage', {url: video_url})}
          onLongPress={this.openMenu}
        >
          <MediaThumb video url={video_url} style={styles.picture} />
        </Touch>
      );
    // Without an order this is a falsy value, which `content` takes as the sign to draw words.
    return hasOrder(order_info) && <HelpChatOrderCard data={order_info} onLongPress={this.openMenu} />;
  }

  private content(): ReactNode {
    const {suggest_content = '', is_markdown, member_id} = this.props.data;
    // With a card, `suggest_content` is not drawn. The quote then lies outside any bubble and gets
    // a white ground of its own.
    const card = this.card();
    if (card)
      return (
        <>
          {this.quote(s.bgc_w)}
          {card}
        </>
      );
    // Records with a `member_id` are the member's own; the same test sets the side in `render`.
    const isOwn = !!member_id;
    return (
      <Touch onLongPress={this.openMenu} card style={[styles.bubble, isOwn && styles.own]}>
        {this.quote(isOwn ? styles.ownQuote : s.bgc_bg, isOwn ? s.c_w : s.c_6)}
        {isOn(is_markdown) ? (
          <Markdown style={markdown} onLinkPress={openLink}>
            {suggest_content}
          </Markdown>
        ) : (
          <LinkedText text={suggest_content} isOwn={isOwn} />
        )}
      </Touch>
    );
  }

  private quote(ground: ViewStyle, color: TextStyle = s.c_6) {
    const {cite} = this.props.data;
    // A quote without an id could not be found again by `onQuote`, so it is left out.
    if (!cite?.reply_id) return null;
    return (
      <Touch onPress={() => this.props.onQuote(cite.reply_id)} style={[styles.quote, ground]}>
        <Text numberOfLines={2} style={[s.fs_12, color, {lineHeight: 17}]}>
          {previewOf(messagesOf([cite])[0] ?? cite)}
        </Text>
      </Touch>
    );
  }

  render() {
    // `is_deal` may come as text, hence Number() below; a missing value becomes NaN and shows no
    // closing card. Tying the card to the last message keeps it to one at the end of the chat.
    const {data, hasTime, suggestInfo, isLastMsg, toComment} = this.props;
    const isOwn = !!data.member_id;
    return (
      <View
        onLayout={({nativeEvent}) => {
          // Kept in the row as well as in the record, so that componentDidUpdate can pass it on to
          // the next record.
          this.y = nativeEvent.layout.y;
          this.props.data.offsetY = this.y;
        }}
      >
        {hasTime && !!data.add_time && <Text style={styles.time}>{formatTimeLine(data.add_time)}</Text>}
        <View style={[styles.row, isOwn && {justifyContent: 'flex-end'}]}>
          {!isOwn && (
            <View style={styles.avatar}>
              <Headset size={18} color={s.colorW} />
            </View>
          )}
          <View ref={this.bubble} collapsable={false} style={[{maxWidth: s.SCREEN_WIDTH - 100}, isOwn && s.aEnd]}>
            {this.content()}
          </View>
        </View>
        {isLastMsg && Number(suggestInfo.is_deal) >= 3 && (
          <ServiceEndCard
            score={suggestInfo.score}
            toComment={level => toComment(suggestInfo.suggest_id ?? '', level)}
          />
        )}
      </View>
    );
  }
}

/**
 * Markdown brings its own styles; these bring it to the size, colour and line height of the plain
 * text.
 */
const markdown = {
  body: {...s.fs_15, ...s.c_3, lineHeight: 22},
  paragraph: {marginTop: 0, marginBottom: 4},
};
/**
 * The nearly square corner points to the speaker. `own` is laid over `bubble`, so it has to round
 * the left corner again before flattening the right one.
 */
const styles = StyleSheet.create({
  time: {...s.fs_12, ...s.c_9, ...s.ta_c, paddingVertical: 8},
  row: {...s.flexRow, gap: 8, paddingHorizontal: 12, paddingVertical: 6},
  avatar: {...s.center, width: 36, height: 36, borderRadius: 18, backgroundColor: s.colorTheme},
  bubble: {...s.bgc_w, borderRadius: 12, borderTopLeftRadius: 2, paddingHorizontal: 12, paddingVertical: 9},
  own: {backgroundColor: s.colorTheme, borderTopLeftRadius: 12, borderTopRightRadius: 2},
  text: {...s.fs_15, ...s.c_3, lineHeight: 22},
  link: {textDecorationLine: 'underline'},
  quote: {borderRadius: 6, padding: 8, marginBottom: 6},
  ownQuote: {backgroundColor: 'rgba(255,255,255,0.2)'},
  picture: {width: 140, height: 140, borderRadius: 10},
});
