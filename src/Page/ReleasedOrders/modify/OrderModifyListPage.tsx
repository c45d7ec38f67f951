/*
 * Lists the wishes to change orders in tabs, for the releaser or for the shop as the `isReceive`
 * parameter says. Each tab has a `PagedList` of its own, whose query joins the tab's state with
 * the one shared keyword. Reading a first page also recounts the numbers on the tabs, which come
 * back through the redux store as props. What is pressed on a card runs through `actions`: it
 * either sends a write or opens another page, and both are given `reload` to bring the list up to
 * date.
 */
import {BellRing} from 'lucide-react-native';
import {createRef} from 'react';
import {Text, View} from 'react-native';
import {connect} from 'react-redux';
import {ask} from '../../../api/ask';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {PagedList} from '../../../Component/PagedList';
import {SearchField} from '../../../Component/SearchField';
import type {Write} from '../../../Component/screen/Writer';
import {TabPages} from '../../../Component/TabPages';
import {Touch} from '../../../Component/Touch';
import {PushToPage} from '../../../navigation';
import {openOrderNotices} from '../../../services/orderNotices';
import type {RootState} from '../../../store';
import * as s from '../../../style';
import type {ReleasedOrdersRoutes} from '../routes';
import {agreeToEdit, type OrderEditRow, recountEdits, refuseEdit, withdrawEdit} from './edits';
import {type EditAction, OrderModifyCard} from './OrderModifyCard';
import {RefuseModifyModal} from './RefuseModifyModal';

/** Tabs of the wishes to change orders. */
export const ModifyState = {All: 0, Audit: 1, Reject: 2, Pass: 3, Fail: 4} as const;

type Counts = Partial<Record<string, string | number>>;
/** Each tab: its titles on the releasing and the receiving side, what is asked for, and the count beside it. */
const tabs: [released: string, received: string, state: string, count?: string][] = [
  ['全部', '全部', ''],
  ['审核中', '审核中', '0', 'wait_edit_num'],
  ['拒绝修改', '拒绝修改', '2', 'refuse_count'],
  ['修改成功', '同意修改', '5', 'agree_count'],
  ['申请失效', '申请失效', '3', 'timeout_count'],
];
/**
 * The only count the receiving side shows; its other tabs carry no number.
 */
const WAITING = 'wait_edit_num';

interface State {
  index: number;
  word: string;
  /** What was searched for; it holds for all tabs. */
  keyword: string;
}
type Props = ReturnType<typeof fromStore>;
const fromStore = ({zqData}: RootState) => ({
  released: zqData.releaseEditOrderNum as Counts,
  received: zqData.receiveEditOrderNum as Counts,
});

/** Wishes to change orders: those the releaser has sent, or those a shop has to answer. */
class OrderModifyListPage extends Page<ReleasedOrdersRoutes['OrderModifyListPage'], State, Props> {
  /**
   * An index without a tab behind it falls back to the first one: a missing parameter becomes NaN,
   * and `tabs[NaN]` is undefined, while 1 opens '审核中'.
   */
  state: State = {index: tabs[Number(this.params.index)] ? Number(this.params.index) : 0, word: '', keyword: ''};
  private isReceive = !!this.params.isReceive;
  /**
   * One place for each tab, filled by the `ref` in `renderList`. It is empty until the list mounts
   * and null after it unmounts, hence the `?.` wherever a list is used.
   */
  private lists: (PagedList<OrderEditRow> | null)[] = [];
  private refusal = createRef<RefuseModifyModal>();

  /** The numbers on the tabs are read whenever a list is. */
  private recount = this.gathered(() => recountEdits(this.isReceive));
  private load = (page: number, pagesize: number, query: {state: string; keyword: string}) => {
    // Further pages continue a list that has been counted already, so scrolling asks for no new
    // numbers.
    if (page === 1) this.recount();
    return ask('order_edit_list', {edit_type: this.isReceive ? '2' : '1', ...query, page, pagesize});
  };
  /**
   * The index is read when this runs, not when an action began: an answer that arrives after a
   * change of tab reloads the list now in front.
   */
  private reload = () => this.lists[this.state.index]?.reloadQuietly();
  /** Changes the tab and reads its list again. */
  private goTo = (index: number) => this.setState({index}, this.reload);
  /**
   * The list is refreshed only once the state is set, so that its `query` already has the new
   * keyword. Asked any earlier, it would search for the old one.
   */
  private search = () =>
    this.setState(
      ({word}) => ({keyword: word.trim()}),
      () => this.lists[this.state.index]?.refresh(),
    );
  /**
   * Emptying the field drops the keyword at once; other typing leaves it until the search is
   * submitted. With the keyword '138', typing '1385' keeps '138', and '' makes it ''.
   */
  private type = (word: string) => this.setState(({keyword}) => ({word, keyword: word && keyword}));

  /** A refusal means that the other side was faster: the wish shows how it stands. */
  private answer = (write: Write) => this.write({...write, reload: this.reload, refused: () => void this.reload()});

  private openSettings = () => void openOrderNotices(this.confirm);

  /**
   * The type asks for a handler for each button of the card, so a new `EditAction` without one
   * does not compile.
   */
  private actions: Record<EditAction | 'open', (edit: OrderEditRow) => unknown> = {
    // Nothing is sent until the modal hands back a refusal that passed its checks; closing it
    // without confirming leaves the wish as it is.
    is_refuse: edit =>
      this.refusal.current?._show(refusal => this.answer(refuseEdit(edit, refusal, '已拒绝该订单的修改'))),
    is_agree: edit => this.answer(agreeToEdit(edit)),
    is_withdraw: edit => this.answer(withdrawEdit(edit)),
    is_show: ({edit_id = ''}) =>
      PushToPage('ModifyOrderDetailPage', {edit_id, isReceive: this.isReceive, callback: this.reload}),
    is_edit: ({order_id}) => PushToPage('ModifyOrderPage', {order_id, callback: this.reload}),
    // Opens the order itself, not the wish, on the detail page that belongs to this side.
    open: ({order_id}) =>
      PushToPage(this.isReceive ? 'ReceiveOrderDetailPage' : 'ReleaseOrderDetailPage', {
        order_id,
        modifyCallback: this.reload,
      }),
  };
  /**
   * One function for all rows that lasts as long as the page: a new one on each draw would defeat
   * the card's `memo`.
   */
  private act = (action: EditAction | 'open', edit: OrderEditRow) => void this.actions[action](edit);

  private draw = (edit: OrderEditRow) => <OrderModifyCard data={edit} isReceive={this.isReceive} onAction={this.act} />;
  private renderList = (index: number) => (
    <PagedList<OrderEditRow>
      tall
      ref={list => {
        this.lists[index] = list;
      }}
      load={this.load}
      query={{state: tabs[index]![2], keyword: this.state.keyword}}
      keyOf={({edit_id}) => edit_id}
      renderRow={this.draw}
      isLive
      emptyText="暂无修改申请"
    />
  );

  render() {
    const {isReceive} = this;
    const {index, word, keyword} = this.state;
    const counts = isReceive ? this.props.received : this.props.released;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar
          lineColor={s.colorClear}
          centerContent={() => (
            <SearchField
              value={word}
              onChange={this.type}
              onSubmit={this.search}
              placeholder="搜索订单号/收订货人电话"
            />
          )}
          rightContent={() =>
            !isReceive && (
              <Touch onPress={this.openSettings} style={[s.center, {width: 60, height: 44}]}>
                <BellRing size={20} color={s.color3} />
                <Text style={[s.fs_11, s.c_6]}>通知设置</Text>
              </Touch>
            )
          }
        />
        <TabPages
          titles={tabs.map(([released, received]) => (isReceive ? received : released))}
          counts={tabs.map(([, , , count]) => (count && (!isReceive || count === WAITING) ? counts[count] : undefined))}
          index={index}
          onChange={this.goTo}
          lazy
          renderPage={this.renderList}
          turn={keyword}
        />
        <RefuseModifyModal ref={this.refusal} />
      </View>
    );
  }
}
export default connect(fromStore)(OrderModifyListPage);
