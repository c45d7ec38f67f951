/*
 * Loads, filters and opens the notices of one kind in the new centre. A tap starts two independent
 * jobs: one opens the coupon or the target of the notice, the other marks it as read. Once the
 * server accepts the mark, the row, the unread count here and the parent's tab count are changed
 * in step, with no reload.
 */
import {createRef} from 'react';
import {View} from 'react-native';
import {ask} from '../../../api/ask';
import {Living} from '../../../Component/Living';
import {LoadStateView} from '../../../Component/LoadStateView';
import {PagedList} from '../../../Component/PagedList';
import {imageUrl} from '../../../host/images';
import {toast} from '../../../host/toast';
import type {NoticeRecord} from '../../../model/notice';
import {toPage} from '../../../services/toPage';
import * as s from '../../../style';
import {type Flag, keyValueNotNull} from '../../../util';
import {HcscCouponModal} from '../../Supplier';
import {AllUnreadChips} from './AllUnreadChips';
import {NoticeCard} from './NoticeCard';
import {couponOf, isNoticeRead, markRead, NEW_CENTRE, systemJump} from './notice';

/** A kind of notices as the server sorts them. */
export interface NoticeTypeTab {
  message_type?: string;
  name?: string;
  no_read_count?: Flag;
}
interface Props {
  type: NoticeTypeTab;
  /** Runs when one notice of the kind was read. */
  onRead: () => void;
}

/** The notices of one kind. */
export class SysNoticeList extends Living<Props, {filter: number; unread: number}> {
  state = {filter: 0, unread: 0};
  private list = createRef<PagedList<NoticeRecord>>();
  private coupon = createRef<HcscCouponModal>();

  _refresh = () => void this.list.current?.reloadQuietly();

  /**
   * The filter value reaches the server unchanged as message_state: 0 for all, 1 for unread.
   */
  private load = async (curpage: number, page_size: number, message_state: number) => {
    const {message_type} = this.props.type;
    const answer = await ask('new_message_message_list', {
      message_type,
      message_state,
      curpage,
      page_size,
    });
    // The list may have gone while the request ran, so state is set only if it still lives. A
    // failed page keeps the former count.
    if (answer.ok && !this.gone) this.setState({unread: Number(answer.data?.no_read_count) || 0});
    return answer;
  };

  private open = (notice: NoticeRecord) => {
    // Neither job waits for the other, so a notice is marked even if its coupon can't be fetched.
    void this.jump(notice);
    void this.mark(notice);
  };
  private async jump(notice: NoticeRecord) {
    const {hc_coupon_id = 0, url} = notice;
    // A missing, zero or non-numeric coupon id makes this an ordinary notice.
    if (!(Number(hc_coupon_id) > 0)) return systemJump(notice, NEW_CENTRE);
    const {ok, data, msg} = await this.latest('coupon', couponOf(hc_coupon_id));
    // The link of a coupon notice isn't opened here; it goes to the modal as a callback, which
    // does nothing when there is no url.
    if (!ok) toast(msg || '未找到优惠券', 1);
    else if (keyValueNotNull(data)) this.coupon.current?._show(data, () => url && void toPage({url}));
  }

  private mark = async (notice: NoticeRecord) => {
    // Without this a second tap on a read notice would lower the counts again.
    if (isNoticeRead(notice, NEW_CENTRE)) return;
    const {message_id} = notice;
    if (!(await markRead(notice, NEW_CENTRE)) || this.gone) return;
    // '2' is the state that isNoticeRead tests for. The copy gives the memoised card a new object,
    // so its dot disappears.
    this.list.current?.update(row => (row.message_id === message_id ? {...row, message_state: '2'} : row));
    this.setState(({unread}) => ({unread: Math.max(0, unread - 1)}));
    this.props.onRead();
  };

  private drawNotice = (notice: NoticeRecord) => <NoticeCard notice={notice} kind={NEW_CENTRE} onPress={this.open} />;

  render() {
    const {filter, unread} = this.state;
    return (
      <View style={s.flex1}>
        <AllUnreadChips unread={unread} value={filter} onChange={filter => this.setState({filter})} />
        <PagedList
          ref={this.list}
          isLive
          silent
          load={this.load}
          query={filter}
          rows="message_list"
          keyOf={({message_id}) => message_id}
          renderRow={this.drawNotice}
          noMoreTitle="我是有底线的~"
          empty={
            <LoadStateView imgSource={{uri: imageUrl('im_notice_index_empty.png')}} promptText="暂无信息" hideBtn />
          }
        />
        <HcscCouponModal ref={this.coupon} />
      </View>
    );
  }
}
