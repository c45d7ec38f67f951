/*
 * Shows one tab of feedback as a paged list, and holds the table of texts, colours and icons by
 * status. The tab's type becomes the server's filter in `load`, which also tells the holder
 * whenever the first page is being read. Tapping a row opens its conversation and passes the
 * holder's `onChange` along as the callback. The holder in turn reloads a list through
 * `_refreshList`.
 */
import {createRef, PureComponent} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../api/ask';
import {BadgeView} from '../../Component/BadgeView';
import {PagedList} from '../../Component/PagedList';
import {Touch} from '../../Component/Touch';
import {imageUrl, placeHolderImage} from '../../host/images';
import {PushToPage} from '../../navigation';
import * as s from '../../style';
import {dateTimeFormatter} from '../../util';
import type {FeedbackRow} from './api';
/**
 * Looked up by `is_deal` turned into a string. An unknown status gives undefined, and the row then
 * has a placeholder picture and no status text. Colours must be written with six hex digits,
 * because `drawRow` appends two more for opacity: '#F74C54' becomes '#F74C5414', a tint of about
 * 8%.
 */
export const FeedbackStatus: Record<string, {text: string; color: string; icon: string} | undefined> = {
  1: {text: '待处理', color: '#F74C54', icon: 'icon_help_vip_select.png'},
  2: {text: '处理中', color: '#4E83FF', icon: 'icon_help_order_select.png'},
  3: {text: '已解决', color: '#00B812', icon: 'icon_help_service_select.png'},
  4: {text: '超时自动关闭', color: '#999999', icon: 'icon_help_ts_select.png'},
};

/** The tab in which solved feedback waits for a rating. */
const TO_RATE = 5;
/** Twenty are asked for, and fewer than ten end the list. */
const isLastPage = (_: unknown, found: readonly FeedbackRow[]) => found.length < 10;

/** The feedback of one tab; its holder starts it, and reads it again with all others when a conversation has ended. */
export class FeedbackList extends PureComponent<{item: {type: number}; onRead: () => void; onChange: () => void}> {
  private list = createRef<PagedList<FeedbackRow>>();

  /**
   * Does nothing while the list isn't mounted.
   */
  _refreshList = () => void this.list.current?.reload();

  private load = (page: number, limit: number) => {
    const {
      item: {type},
      onRead,
    } = this.props;
    // The first page is asked for at the start and at a reload, not while scrolling on. The holder
    // hears of it before the request is made, so whether that succeeds plays no part.
    if (page === 1) onRead();
    // Types below 5 are statuses themselves: 2 asks for status 2. Type 5 is no status and asks for
    // status 3 with `is_evaluate` 2.
    const tab = type < TO_RATE ? {status: type} : {status: 3, is_evaluate: 2};
    return ask('suggest_list_new', {limit, page, ...tab});
  };

  /**
   * The chat gets `onChange` and not this list's own reload, because a changed status can move the
   * row to another tab.
   */
  private open = ({suggest_id}: FeedbackRow) => PushToPage('HelpChatPage', {suggest_id, callback: this.props.onChange});

  /**
   * `String()` around `reply_text` keeps the search for the rating request from failing on a row
   * without a reply.
   */
  private drawRow = (row: FeedbackRow) => {
    const status = FeedbackStatus[String(row.is_deal)];
    return (
      <Touch onPress={() => this.open(row)} style={styles.row}>
        <Image
          source={status ? {uri: imageUrl(status.icon)} : placeHolderImage}
          style={[styles.icon, !!status && {tintColor: status.color, backgroundColor: `${status.color}14`}]}
        />
        <View style={[s.flex1, s.gap_4]}>
          <Text numberOfLines={1} style={[s.fs_15, s.fw_b, s.c_3]}>
            {`${row.suggest_type || '其他'}-${row.suggest_id}`}
          </Text>
          <View style={[s.flexRow, s.aCenter, s.gap_4]}>
            <Text numberOfLines={1} style={[s.fs_13, s.c_6, {flexShrink: 1}]}>
              {row.reply_text}
            </Text>
            {String(row.reply_text).includes('请您对本次服务进行评价') && (
              <Image source={{uri: imageUrl('icon_replay.png')}} style={{width: 14, height: 14}} />
            )}
          </View>
        </View>
        <View style={[s.aEnd, s.gap_4]}>
          <Text style={[s.fs_12, s.c_6]}>{dateTimeFormatter(row.suggest_addtime)}</Text>
          <View style={[s.flexRow, s.aCenter, s.gap_4]}>
            {BadgeView(row.customer_reply_unread_count)}
            {!!status && <Text style={[s.fs_12, {color: status.color}]}>{status.text}</Text>}
          </View>
        </View>
      </Touch>
    );
  };

  /**
   * Rows are taken from `lists` in the answer. By `isLastPage` a page of 12 rows still lets the
   * next one be asked for, while a page of 9 ends the list.
   */
  render() {
    return (
      <PagedList
        ref={this.list}
        isLive
        waits
        silent
        load={this.load}
        size={20}
        rows="lists"
        endsWith={isLastPage}
        noMoreTitle="我是有底线的~"
        keyOf={({suggest_id}) => suggest_id}
        renderRow={this.drawRow}
        contentStyle={{paddingTop: 10}}
      />
    );
  }
}

const styles = StyleSheet.create({
  row: {...s.flexRow, ...s.aCenter, ...s.bgc_w, ...s.border_b, gap: 10, padding: 12, minHeight: 68},
  icon: {width: 40, height: 40, borderRadius: 20},
});
