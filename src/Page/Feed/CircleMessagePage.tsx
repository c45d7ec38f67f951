/*
 * Shows a paged list of what others did with the member's posts, read one page at a time from
 * circle_new/get_hd_log. Each answer row becomes two lines of text through `interactionTexts`, and
 * a dot marks the rows not yet read. Tapping a row opens the post in NewDetail and hands it a
 * callback. When that page ends, the callback asks for the unread count again and marks the
 * matching rows in place, so the list keeps its scroll position and needs no new request. The
 * count in the header comes from a global, not from state, so an event has to make the page draw
 * again.
 */
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../api/ask';
import {ClearUnreadButton} from '../../Component/ClearUnreadButton';
import {LoadStateView} from '../../Component/LoadStateView';
import {NavBar} from '../../Component/NavBar';
import Page from '../../Component/Page';
import {PagedList} from '../../Component/PagedList';
import {PlaceholderImage} from '../../Component/PlaceholderImage';
import {Touch} from '../../Component/Touch';
import {AppIsLogin, ZqMessageCountData} from '../../globals';
import {EventName_MessageCountChanged} from '../../host/events';
import {imageUrl, zq_image_default_avatar_url, zq_image_default_url} from '../../host/images';
import {PushToPage} from '../../navigation';
import {GetMessageCount} from '../../store/messageCounts';
import * as s from '../../style';
import {dateFtt, isOn} from '../../util';
import {isSame} from './posts/post';

/**
 * One row as the server sends it. Flags such as is_txt, is_reply and is_read are strings to be
 * read with `isOn`, and add_time is in seconds.
 */
export interface FeedInteraction {
  type?: string | number;
  is_txt?: string;
  content?: string;
  is_reply?: string;
  is_read?: string;
  theme_id?: string;
  member_name?: string;
  avatar?: string;
  img_url?: string;
  add_time?: number | string;
}
const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/** How long ago, to the nearest whole number. */
function interactionTime(time: number): string {
  // Both sides are in milliseconds. 90 seconds pass the first test and give 1.5 minutes, shown as
  // 2分钟前; 23.6 hours still count as hours and show as 24小时前.
  const passed = Date.now() - time;
  // A time slightly ahead of the device's clock gives a negative difference and lands here too.
  if (passed <= MINUTE) return '刚刚';
  if (passed <= HOUR) return `${Math.round(passed / MINUTE)}分钟前`;
  if (passed <= DAY) return `${Math.round(passed / HOUR)}小时前`;
  if (passed <= 15 * DAY) return `${Math.round(passed / DAY)}天前`;
  // Anything older than 15 days gets its full date.
  return dateFtt('yyyy-MM-dd hh:mm', new Date(time));
}

/** The second and third line of a row. */
export function interactionTexts({type, is_txt, content = '', is_reply, add_time}: FeedInteraction): [string, string] {
  const word = isOn(is_txt) ? '花商圈' : '动态';
  const time = interactionTime(Number(add_time) * 1000);
  // The type may arrive as a number or as a string, so it is compared as a string.
  const kind = String(type);
  if (kind === '1') return [`赞了你的${word}`, time];
  // Comments need the middle line for their own words, so what was done moves down next to the
  // time.
  if (kind === '2') return [content, `${isOn(is_reply) ? '评论你的' : '回复了你的'}${word}  ${time}`];
  if (kind === '3') return [`收藏了你的${word}`, time];
  // A kind not known here still gets its time, with an empty line above it.
  return [kind === '4' ? '被管理员设置为精华啦' : '', time];
}

/** What others did with the member's posts. */
export default class CircleMessagePage extends Page {
  private list = createRef<PagedList<FeedInteraction>>();

  componentDidMount() {
    // `render` reads ZqMessageCountData directly, and a change of that global alone would not draw
    // the button again.
    this.listen(EventName_MessageCountChanged, () => this.forceUpdate());
    void GetMessageCount();
  }

  private load = (curpage: number) => ask('circle_new/get_hd_log', {curpage});

  private open = (row: FeedInteraction) => {
    const {theme_id, is_read} = row;
    PushToPage('NewDetail', {
      theme_id,
      willUnmount: () => {
        // `is_read` is the value from the moment of the tap. A row that was read already changes
        // nothing, and a page that is gone has no list to update.
        if (isOn(is_read) || this.gone) return;
        void GetMessageCount();
        // Opening the post marks all notices about it as read.
        this.list.current?.update(each => (isSame(each.theme_id, theme_id) ? {...each, is_read: '1'} : each));
      },
    });
  };

  private drawRow = (row: FeedInteraction) => {
    const [what, when] = interactionTexts(row);
    return (
      <Touch onPress={() => this.open(row)} style={styles.row}>
        <View>
          <PlaceholderImage url={row.avatar || zq_image_default_avatar_url} style={styles.avatar} />
          {!isOn(row.is_read) && <View accessibilityLabel="未读" style={styles.dot} />}
        </View>
        <View style={[s.flex1, s.gap_4]}>
          <Text numberOfLines={1} style={[s.fs_15, s.fw_b, s.c_3]}>
            {row.member_name}
          </Text>
          <Text numberOfLines={1} style={[s.fs_14, s.c_6]}>
            {what}
          </Text>
          <Text style={[s.fs_12, s.c_9]}>{when}</Text>
        </View>
        <PlaceholderImage url={row.img_url || zq_image_default_url} style={styles.picture} />
      </Touch>
    );
  };

  /**
   * Rows carry no id of their own and several can share one theme_id, so `keyOf` offers no key.
   */
  render() {
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar
          title="花商圈互动"
          rightContent={() => (
            <ClearUnreadButton
              count={AppIsLogin && ZqMessageCountData?.hs_no_read_count}
              types={[3]}
              onCleared={() => void this.list.current?.reloadQuietly()}
            />
          )}
        />
        <PagedList
          ref={this.list}
          isLive
          load={this.load}
          keyOf={() => undefined}
          renderRow={this.drawRow}
          noMoreTitle="我是有底线的~"
          empty={
            <LoadStateView imgSource={{uri: imageUrl('image_no_data.png')}} promptText="暂时还没有消息互动" hideBtn />
          }
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  row: {...s.flexRow, ...s.aCenter, ...s.bgc_w, ...s.border_b, gap: 12, padding: 12},
  avatar: {width: 46, height: 46, borderRadius: 23},
  dot: {
    position: 'absolute',
    right: 0,
    top: 0,
    width: 10,
    height: 10,
    borderRadius: 5,
    backgroundColor: s.colorTheme,
  },
  picture: {width: 56, height: 56, borderRadius: 8},
});
