import isEqual from 'fast-deep-equal';
import {Megaphone, Search} from 'lucide-react-native';
import {createRef, type ReactElement} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Living} from '../../../Component/Living';
import {MarqueeText} from '../../../Component/MarqueeText';
import {OrderSubStateChips} from '../../../Component/orders/list';
import {TabPages} from '../../../Component/TabPages';
import {Tabs} from '../../../Component/Tabs';
import {Touch} from '../../../Component/Touch';
import {Event_ReceiveInvoiceState, emit} from '../../../host/events';
import {
  disputeTexts,
  type InvoiceFilter,
  InvoiceRecordStatus,
  type InvoiceSide,
  type InvoiceTab,
  invoiceTabs,
} from '../../../model/invoice';
import {PushToPage} from '../../../navigation';
import {useStore} from '../../../store';
import * as s from '../../../style';
import {FilterLink, InvoiceFilterDrawer, limits} from './InvoiceFilterDrawer';

/** What the list of a tab shows. */
export interface InvoiceQuery {
  filter: InvoiceFilter;
  /** On tabs with several states the chosen one, or how the releaser judged an invoice; '' for all. */
  state: string;
}
/** What a tab needs of its list. */
export interface InvoiceList {
  reload: () => unknown;
  /** Reads the figures of the tabs. */
  count: () => unknown;
}

interface Props {
  side: InvoiceSide;
  /** Must stay the same function. */
  renderList: (tab: InvoiceTab, query: InvoiceQuery, ref: (list: InvoiceList | null) => void) => ReactElement;
  /** Runs above the tabs; a tap on it tells more. */
  notice?: string;
  noticeCallback?: () => void;
}
interface State {
  index: number;
  filter: InvoiceFilter;
  /** Of the two tabs about objections, and of the issued invoices. */
  dispute: string;
  judged: string;
}

const {ask_again, complain, had_invoice} = InvoiceRecordStatus;
/** States of the tabs about objections, each with its count. */
const parts: Partial<Record<InvoiceTab, [state: keyof typeof disputeTexts.shop, count: string][]>> = {
  [ask_again]: [
    [InvoiceRecordStatus.complain_inProgress, 'complain_doing_count'],
    [InvoiceRecordStatus.complain_refused, 'complain_reject_count'],
    [InvoiceRecordStatus.complain_agree, 'complain_agree_count'],
  ],
  [complain]: [
    [InvoiceRecordStatus.complain_intervention, 'complain_platform_count'],
    [InvoiceRecordStatus.complain_complete, 'complain_succ_count'],
  ],
};
const judgements = [
  {title: '全部', state: InvoiceRecordStatus.had_invoice_all},
  {title: '未核对', state: InvoiceRecordStatus.had_invoice_no_check},
  {title: '超时未核对', state: InvoiceRecordStatus.had_invoice_timeout_check},
  {title: '已核对', state: InvoiceRecordStatus.had_invoice_checked},
];
/** The count of requests that wait for somebody, by tab. */
const waiting = ['invoice_wait_count', '', 'complain_doing_count', 'complain_platform_count', ''];

const useCounts = (side: InvoiceSide) =>
  useStore(({zqData}) => (side === 'shop' ? zqData.receiveInvoiceCount : zqData.releaseInvoiceCount));
const CountedTabs = ({
  side,
  index,
  onChange,
}: Pick<Props, 'side'> & {index: number; onChange: (at: number) => void}) => {
  const counts = useCounts(side);
  return (
    <Tabs
      isEven
      tabs={invoiceTabs.map(({title}) => title)}
      counts={waiting.map(field => counts[field] as string)}
      index={index}
      onChange={onChange}
    />
  );
};
const CountedParts = ({
  side,
  tab,
  state,
  onChange,
}: Pick<Props, 'side'> & {tab: InvoiceTab; state: string; onChange: (state: string) => void}) => {
  const counts = useCounts(side);
  const chips = [
    {title: '全部', state: InvoiceRecordStatus.complain_all},
    ...(parts[tab] ?? []).map(([state, count]) => ({
      title: disputeTexts[side][state],
      state,
      count: counts[count] as string,
    })),
  ];
  return <OrderSubStateChips chips={chips} state={state} onChange={onChange} />;
};

/** The requests of one side by their state, with search and filter; a filter goes on to the next tab. */
export class InvoiceTabPages extends Living<Props, State> {
  state: State = {index: 0, filter: {}, dispute: '', judged: ''};
  private drawer = createRef<InvoiceFilterDrawer>();
  private lists: (InvoiceList | null)[] = [];
  private keep = invoiceTabs.map((_, at) => (list: InvoiceList | null) => {
    this.lists[at] = list;
  });
  /** What each list was last asked for; only the one in front follows a change. */
  private queries: InvoiceQuery[] = invoiceTabs.map(() => ({filter: {}, state: ''}));

  componentDidMount() {
    // The first list does the counting, for it knows whether requests are grouped by member.
    this.keepFresh(() => this.lists[0]?.count());
  }

  private get isShop() {
    return this.props.side === 'shop';
  }
  /** Only a releaser narrows issued invoices by the days of issue. */
  private get areIssued() {
    return !this.isShop && invoiceTabs[this.state.index]!.type === had_invoice;
  }
  /** The list in front is read again. */
  refresh = (): void => void this.lists[this.state.index]?.reload();
  toTab = (index: number): void => {
    if (index === this.state.index || !invoiceTabs[index]) return;
    const before = this.queries[index];
    // With another filter the list loads by itself.
    this.setState({index}, () => isEqual(before, this.queries[index]) && this.refresh());
    if (this.isShop) emit(Event_ReceiveInvoiceState, invoiceTabs[index].type);
  };

  private stateOf(tab: InvoiceTab) {
    const {dispute, judged} = this.state;
    if (tab === had_invoice) return judged;
    return parts[tab]?.some(([state]) => state === dispute) ? dispute : '';
  }
  private renderPage = (at: number) => {
    const tab = invoiceTabs[at]!.type;
    const [before, filter, state] = [this.queries[at]!, this.state.filter, this.stateOf(tab)];
    if (at === this.state.index && (before.filter !== filter || before.state !== state))
      this.queries[at] = {filter, state};
    return this.props.renderList(tab, this.queries[at]!, this.keep[at]!);
  };

  private renderBar() {
    const {side, notice, noticeCallback} = this.props;
    const {index, filter, judged} = this.state;
    const tab = invoiceTabs[index]!.type;
    const search = () =>
      PushToPage('SearchInvoiceHistoryPage', {isReceive: this.isShop ? '1' : '0', callback: this.refresh});
    return (
      <View style={s.bgc_w}>
        {!!notice && <InvoiceHomeTip text={notice} callback={noticeCallback} />}
        <CountedTabs side={side} index={index} onChange={this.toTab} />
        <View style={[s.flexRow, s.aCenter, s.ph_12, s.gap_12, {height: 44}]}>
          <Touch onPress={search} style={[s.flexRow, s.aCenter, s.flex1, styles.search]}>
            <Search size={15} color={s.color9} />
            <Text numberOfLines={1} style={[s.flex1, s.fs_12, s.c_9]}>
              {this.isShop ? '请输入抬头/税号/下单方/发票编号' : '请输入接单方/发票编号/订单编号'}
            </Text>
            <View style={[s.center, styles.button]}>
              <Text style={[s.fs_12, s.c_w]}>搜索</Text>
            </View>
          </Touch>
          <FilterLink isOn={limits(filter, this.areIssued)} onPress={() => this.drawer.current?._show()} />
        </View>
        {parts[tab] && (
          <CountedParts
            side={side}
            tab={tab}
            state={this.stateOf(tab)}
            onChange={dispute => this.setState({dispute})}
          />
        )}
        {tab === had_invoice && !this.isShop && (
          <OrderSubStateChips chips={judgements} state={judged} onChange={judged => this.setState({judged})} />
        )}
      </View>
    );
  }

  render() {
    const {index, filter} = this.state;
    return (
      <>
        <TabPages
          titles={invoiceTabs.map(({title}) => title)}
          index={index}
          onChange={this.toTab}
          bar={this.renderBar()}
          isFixed={!s.isIOS()}
          renderPage={this.renderPage}
          turn={this.state}
        />
        <InvoiceFilterDrawer
          ref={this.drawer}
          value={filter}
          callback={filter => this.setState({filter})}
          isShowInvoiceTitle={!this.isShop}
          isShowInvoiceOpenType={this.isShop}
          isShowOpenInvoiceTime={this.areIssued}
        />
      </>
    );
  }
}

/** A running notice. */
export const InvoiceHomeTip = ({text, callback}: {text: string; callback?: () => void}) => (
  <Touch label={text} onPress={callback} style={[s.flexRow, s.aCenter, s.gap_8, styles.notice]}>
    <Megaphone size={14} color={s.colorWarn} />
    <MarqueeText data={Array(10).fill({value: `${text}    `})} textStyle={[s.fs_12, s.c_3]} />
  </Touch>
);

const styles = StyleSheet.create({
  search: {gap: 6, height: 32, paddingLeft: 12, paddingRight: 2, borderRadius: 16, backgroundColor: '#F3F3F5'},
  button: {height: 28, paddingHorizontal: 12, borderRadius: 14, backgroundColor: s.colorTheme},
  notice: {backgroundColor: '#FFF2E9', paddingHorizontal: 15, paddingVertical: 6, minHeight: 32},
});
