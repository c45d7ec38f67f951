/*
 * Shows one category of the older notice centre: activities, orders or system notices. The
 * category is fixed when the page is created and selects the title, the request path, the key for
 * marking and whether a clear button exists. A tap opens the target first and then marks the
 * notice; after the server accepts, matching rows and the unread count are updated locally. If
 * marking was tried, the page's callback runs at its end.
 */
import {createRef} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {whileAsking} from '../../../api/waiting';
import {ClearUnreadButton} from '../../../Component/ClearUnreadButton';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {PagedList} from '../../../Component/PagedList';
import {ZqMessageCountData} from '../../../globals';
import {EventName_MessageCountChanged} from '../../../host/events';
import {imageUrl} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import {loadingToast} from '../../../host/toast';
import type {NoticeRecord} from '../../../model/notice';
import {WebViewType} from '../../../model/webPage';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {entryOf, htmlText} from '../../../util';
import type {MessagesRoutes} from '../routes';
import {AllUnreadChips} from './AllUnreadChips';
import {NoticeCard} from './NoticeCard';
import {categories, isNoticeRead, markRead, NoticeCategory, systemJump} from './notice';

interface State {
  /** 0 all, 1 unread ones. */
  filter: number;
  /**
   * Taken from each successful page, then lowered locally as notices are read.
   */
  unread: number;
}
/**
 * The list asks for this size and isLastPage compares with it; if the two differed, a full page
 * would look like the last.
 */
const PAGE = 10;
/** Any other number of rows than a full page ends the list. */
const isLastPage = (_: unknown, found: readonly NoticeRecord[]) => found.length !== PAGE;

/** The notices of one category. */
export default class SystemMessagePage extends Page<MessagesRoutes['SystemMessagePage'], State> {
  state: State = {filter: 0, unread: 0};
  private list = createRef<PagedList<NoticeRecord>>();
  /**
   * A type without an entry falls back to system notices. String turns a number such as 2 into
   * '2', which the strict comparisons below need.
   */
  private category = (
    entryOf(categories, this.params.type) ? String(this.params.type) : NoticeCategory.SYSTEM
  ) as NoticeCategory;
  /**
   * Must stay below category, since fields are initialised in order.
   */
  private facts = categories[this.category];
  private isMarked = false;

  componentDidMount() {
    this.listen(EventName_MessageCountChanged, () => this.forceUpdate());
    this.atEnd(() => this.isMarked && this.call('callback'));
  }

  private load = async (curpage: number, pagesize: number, filter: number) => {
    // Only a first page that isn't loaded quietly shows the toast; later pages get an opener that
    // does nothing. The server counts its types from 1, so filter 0 is sent as '1' and filter 1 as
    // '2'.
    const answer = await whileAsking(
      () => ask(this.facts.path, {type: String(filter + 1), curpage, pagesize}),
      curpage === 1 && !this.list.current?.loader.quiet ? loadingToast('请求中...') : () => {},
    );
    if (answer.ok) this.setState({unread: Number(answer.data?.no_read_count) || 0});
    // A failure without words of its own gets a general message; one from the server is kept.
    return answer.ok ? answer : {...answer, msg: answer.msg || '加载失败，请稍后再试'};
  };

  private open = (notice: NoticeRecord) => {
    if (this.category === NoticeCategory.ACTIVE) this.openActivity(notice);
    else if (this.category === NoticeCategory.SYSTEM) systemJump(notice, this.category);
    else PushToPage('WaitReceiveOrderDetailPage', {order_id: notice.order_id ?? ''});
    void this.mark(notice);
  };
  private openActivity({jump_url, content, message_title = ''}: NoticeRecord) {
    // A link wins over content. With neither nothing opens, yet the notice is still marked.
    if (jump_url) PushToPage('WebViewPage', {url: jump_url, title: message_title, type: WebViewType.Type_ShowNaviBar});
    else if (content)
      NativeApi.loadHTMLString(
        `<html><head><title>${htmlText(message_title)}</title></head><body>${content}</body></html>`,
      );
  }

  private mark = async (notice: NoticeRecord) => {
    if (isNoticeRead(notice, this.category)) return;
    // Set before the request, so leaving the page while it is under way still runs the callback.
    this.isMarked = true;
    const {key} = this.facts;
    if (!(await markRead(notice, this.category)) || this.gone) return;
    // An order can be offered more than once, and all its notices are read with one of them.
    let read = 0;
    // With 5 unread, marking an order that has two unread rows here changes both and leaves 3.
    this.list.current?.update(row => {
      // Rows already read are returned untouched, so they aren't counted twice and their cards
      // needn't redraw.
      if (row[key] !== notice[key] || isNoticeRead(row, this.category)) return row;
      read++;
      return {...row, is_read: 1};
    });
    this.setState(({unread}) => ({unread: Math.max(0, unread - read)}));
  };

  private drawNotice = (notice: NoticeRecord) => (
    <NoticeCard notice={notice} kind={this.category} onPress={this.open} />
  );

  private clearButton = () => {
    const {system_no_read_num, order_count} = ZqMessageCountData ?? {};
    // Activities have no clears value and therefore no button. Orders take their count from
    // order_count, system notices from system_no_read_num.
    return this.facts.clears ? (
      <ClearUnreadButton
        count={this.category === NoticeCategory.ORDER ? order_count : system_no_read_num}
        types={[this.facts.clears]}
        onCleared={() => void this.list.current?.reload()}
      />
    ) : null;
  };

  render() {
    const {filter, unread} = this.state;
    const isOrder = this.category === NoticeCategory.ORDER;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title={this.facts.title} rightContent={this.clearButton} />
        <AllUnreadChips unread={unread} value={filter} onChange={filter => this.setState({filter})} />
        <PagedList
          ref={this.list}
          isLive
          load={this.load}
          query={filter}
          rows="messages"
          size={PAGE}
          endsWith={isLastPage}
          keyOf={notice => notice.user_message_id ?? notice.message_id}
          renderRow={this.drawNotice}
          empty={
            <View style={[s.aCenter, {paddingTop: 80}]}>
              <Image
                source={{uri: imageUrl(isOrder ? 'im_notice_order_empty.png' : 'im_notice_index_empty.png')}}
                style={styles.empty}
              />
              <Text style={[s.fs_14, s.c_9]}>{isOrder ? '暂无交易信息' : '暂无通知信息'}</Text>
            </View>
          }
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({empty: {width: 252, height: 136}});
