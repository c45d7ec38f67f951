/*
 * Shows a shop's invoice requests for one tab as a paged list and, where requests still wait, lets
 * the shop hand them to the assistant singly, as a selection or all at once. The query prop and
 * the chosen sort feed load, and each answer decides through onAnswer whether the sort pill and
 * the one-click bar appear. A hand-over of rows passes a gate from the props, then a question,
 * then handOver, which checks the tax login before it submits. Open waiting lists share the
 * module's owed stack, so that the counts in the store follow the sort of the foremost one.
 */
import {ChevronDown, ChevronUp} from 'lucide-react-native';
import {createRef} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Acting} from '../../../Component/Acting';
import {PagedList} from '../../../Component/PagedList';
import {type Mark, Selection} from '../../../Component/Selection';
import {Touch} from '../../../Component/Touch';
import {zq_teach_invoice} from '../../../host/settings';
import {toast} from '../../../host/toast';
import {
  AutoInvoiceStatus,
  InvoiceRecordStatus,
  type InvoiceRequestRecord,
  InvoiceSort,
  type InvoiceTab,
  invoiceSorts,
  requestOf,
  SystemInvoiceStatus,
} from '../../../model/invoice';
import {WebViewType} from '../../../model/webPage';
import {PushToPage} from '../../../navigation';
import {store} from '../../../store';
import {getReceiveInvoiceCount} from '../../../store/zqData';
import * as s from '../../../style';
import {isOn} from '../../../util';
import type {TaxLogin} from '../assistant/AssistantGate';
import {NoQuotaModal} from '../assistant/NoQuotaModal';
import {limits} from '../shared/InvoiceFilterDrawer';
import type {InvoiceQuery} from '../shared/InvoiceTabPages';
import {listRequests} from '../shared/listRequests';
import {drawMonth, monthOf} from '../shared/months';
import {RequestRow} from '../shared/RequestRow';
import {BatchAllInvoiceModal} from './BatchAllInvoiceModal';
import {InvoiceListNotice} from './InvoiceListNotice';
import {InvoicingTotalModal} from './InvoicingTotalModal';
import {OneClickBar} from './OneClickBar';
import {rowActions} from './rowActions';
import {WaitTip} from './totals';

interface Props {
  /** '' for all of them. */
  type: InvoiceTab | '';
  query: InvoiceQuery;
  /**
   * Checks whether the assistant can serve, and then runs `go`. Without this, requests can't be handed to the
   * assistant.
   */
  oneClick?: (go: () => void) => void;
  /**
   * The gate for a single row's 智能开票. Without it render passes assists as false to the rows, so
   * they don't offer that action.
   */
  canOpenInvoice?: (go: () => void) => void;
  /** Runs when the shop has to log in at the tax office again. */
  authInvalid?: (login: TaxLogin) => void;
}
interface State {
  /** The assistant works for the shop, or would after a new login. */
  assists: boolean;
  sort: InvoiceSort;
  isSorting: boolean;
  /**
   * Set together with isSelectable from the rows of an answer; the sort pill needs this one, the
   * one-click bar the other.
   */
  hasRows: boolean;
  /** Whether any row can be handed to the assistant. */
  isSelectable: boolean;
}

const {invoice, ask_again, complain} = InvoiceRecordStatus;
/**
 * A merged row goes by its group, so the selection treats the requests in it as one choice.
 */
const idOf = ({group_id, invoice_id}: InvoiceRequestRecord) => group_id || invoice_id;
const keyOf = (row: InvoiceRequestRecord) => idOf(row) ?? '';
/** Whether the assistant has not had the request yet, or has failed with it. */
const canClick = ({three_invoice_status}: InvoiceRequestRecord) =>
  [SystemInvoiceStatus.none, SystemInvoiceStatus.failed].some(status => status === String(three_invoice_status));
const {AuthSuccess, AuthInvalid, LoginInvalid} = AutoInvoiceStatus;
/**
 * The two invalid states count as well: the action stays on offer, and the login check in handOver
 * then leads to authInvalid.
 */
const isAtHand = () =>
  [AuthSuccess, AuthInvalid, LoginInvalid].some(status => status === store.getState().zqData.autoInvoiceStatus);
/**
 * Drops empty and undefined ids first, so ['7', '', undefined, '9'] becomes '7,9' without stray
 * commas.
 */
const joined = (ids: (string | undefined)[]) => ids.filter(Boolean).join(',');

/** The open lists of owed invoices, the foremost last: a reminder opens a second one above the first. */
const owed: SellerInvoiceList[] = [];
/** Requests that the foremost list shows as one count as one. */
const grouping = () => owed.at(-1)?.state.sort ?? InvoiceSort.TIME;

/** A shop's requests in one state; those that wait can be handed to the assistant. */
export class SellerInvoiceList extends Acting<Props, State> {
  state: State = {assists: isAtHand(), sort: InvoiceSort.TIME, isSorting: false, hasRows: false, isSelectable: false};
  private list = createRef<PagedList<InvoiceRequestRecord>>();
  private all = createRef<BatchAllInvoiceModal>();
  /**
   * One object shared by the list, the one-click bar and open. It lives outside the state, so
   * onChange has to force the redraw, and must not do so once the view is gone.
   */
  private selection = new Selection<InvoiceRequestRecord>({
    idOf,
    allows: canClick,
    onChange: () => this.gone || this.forceUpdate(),
  });

  componentDidMount() {
    this.atEnd(
      store.subscribe(() => {
        const assists = isAtHand();
        // The subscriber runs after every dispatch to the store; comparing first keeps unrelated
        // changes from redrawing the list.
        if (assists !== this.state.assists) this.setState({assists});
      }),
    );
    if (!this.waits) return;
    // Pushed before regroup, which reads the sort of the last entry. At the end the entry is
    // likewise removed first, so that the counts go back to the list beneath, or to TIME when none
    // is left.
    owed.push(this);
    this.regroup();
    this.atEnd(() => {
      // Found by identity rather than popped, because lists that close together need not do so
      // from the top down.
      owed.splice(owed.indexOf(this), 1);
      this.regroup();
    });
  }
  /**
   * Counts again just when the store holds another grouping than the foremost list wants, so
   * opening or closing a list with the same sort asks for nothing.
   */
  private regroup() {
    if (grouping() !== store.getState().zqData.invoiceGrouping) this.count();
  }

  private get waits() {
    return this.props.type === invoice;
  }
  private get isByMember() {
    return this.waits && this.state.sort === InvoiceSort.RELEASE;
  }

  /** Rows and counts anew. */
  reload = () => {
    // Not awaited: the returned promise covers the rows alone, and is undefined while the list
    // isn't mounted.
    this.count();
    return this.list.current?.readAgain();
  };
  /**
   * Takes the foremost list's grouping, not this one's, so a reload in a covered list doesn't
   * spoil the counts of the list above it.
   */
  count = () => void store.dispatch(getReceiveInvoiceCount({is_group: grouping()}));

  /**
   * The sort arrives with the query, because render merges it in, so a change of sort is a change
   * of query for the list. The fields after the filter's override any of the same name. On the two
   * dispute tabs invoice_status carries the chosen part and is_complain tells the tabs apart, '3'
   * for complain and '2' for ask_again; elsewhere the tab itself is the status.
   */
  private load = (page: number, size: number, {filter, state, sort}: InvoiceQuery & {sort: InvoiceSort}) => {
    const {type} = this.props;
    const isDispute = type === complain || type === ask_again;
    return listRequests('seller_invoice_invoice_list', {
      page,
      size,
      ...filter,
      invoice_status: isDispute ? state : type,
      is_group: this.waits ? sort : InvoiceSort.RELEASE,
      ...(isDispute && {is_complain: type === complain ? '3' : '2'}),
    });
  };

  private open = (row: InvoiceRequestRecord) => {
    // A waiting request leads straight to the upload, unless the assistant has it already or rows
    // are being chosen; then its details open.
    const uploads = String(row.invoice_status) === invoice && !this.selection.isChoosing && canClick(row);
    PushToPage(uploads ? 'UploadInvoicePage' : 'ReceiveInvoiceDetailPage', {
      ...requestOf(row),
      callback: this.reload,
    });
  };
  /**
   * While choosing, rows lose their actions, and a tick box appears just on those that canClick
   * allows, the same rule the selection applies.
   */
  private drawRow = (row: InvoiceRequestRecord, {isChoosing, isSelect, assists}: Mark & Pick<State, 'assists'>) => (
    <RequestRow
      record={row}
      side="shop"
      onPress={() => this.open(row)}
      onEnd={this.reload}
      tick={isChoosing && canClick(row) ? {on: isSelect, toggle: () => this.selection.toggle(row)} : undefined}
      actions={
        isChoosing ? [] : rowActions(row, {assists, issue: this.issueOne, reload: this.reload, write: this.write})
      }
    />
  );

  // By the assistant

  private issueOne = (row: InvoiceRequestRecord) =>
    this.props.canOpenInvoice?.(async () => {
      const text = (
        <Text>
          确定要申请开票？{'\n'}
          <WaitTip />
        </Text>
      );
      // A refused question ends it here; handOver gets a list of one, so single and chosen rows
      // are submitted the same way.
      if (await this.confirm({text})) void this.handOver([row]);
    });
  /**
   * The gate decides whether choosing starts at all; sumUp later takes what was chosen.
   */
  private chooseSome = () => this.props.oneClick?.(this.selection.start);
  private chooseAll = () =>
    this.props.oneClick?.(async () => {
      const {ok, data, msg} = await this.latest('total', ask('seller_invoice_get_oneclick_total'));
      // The modal gets the totals only after a good answer, and does the submitting itself; its
      // callback reloads this list.
      if (ok) this.all.current?._show(data ?? {});
      else toast(msg || '操作失败');
    });
  private sumUp = async () => {
    const rows = this.selection.chosen;
    if (!rows.length) return toast('请至少选择一个发票');
    // The totals are shown for the very rows that are then handed over, as rows was read once
    // before the dialog opened.
    if (await this.dialog(InvoicingTotalModal, {rows})) await this.handOver(rows);
  };
  private sayNoQuota = async () => {
    if (await this.dialog(NoQuotaModal, {}))
      PushToPage('WebViewPage', {url: zq_teach_invoice, type: WebViewType.Type_ShowStatusBar});
  };

  /**
   * Used for one row and for many. The selection ends in done alone, so after a refusal the choice
   * is still there for another try.
   */
  private handOver = (rows: readonly InvoiceRequestRecord[]) =>
    this.write({
      path: 'seller_invoice_apply_invoice_service',
      cover: true,
      // Asks for the login state right before submitting and yields fields only if both login and
      // face check are on; otherwise it shows a message or calls authInvalid. A merged row is sent
      // by its group alone: rows {group_id: '7', invoice_id: '1'} and {invoice_id: '2'} give
      // group_ids '7' and invoice_ids '2', so nothing is named twice.
      params: async () => {
        const {ok, data, msg} = await ask('seller_invoice_get_login_status');
        if (!ok) toast(msg || '操作失败');
        else if (!isOn(data?.is_login) || !isOn(data?.is_face)) this.props.authInvalid?.(data ?? {});
        else
          return {
            group_ids: joined(rows.map(({group_id}) => group_id)),
            invoice_ids: joined(rows.map(({group_id, invoice_id}) => (group_id ? '' : invoice_id))),
            is_check_quota: '1',
          };
        return undefined;
      },
      fails: '操作失败',
      reload: this.reload,
      refused: ({data}) => {
        // When is_invoice_quota is on in a refusal, it is read as the quota being missing, not as
        // being there.
        const lacksQuota = isOn(data?.is_invoice_quota);
        if (lacksQuota) void this.sayNoQuota();
        // Some of the requests may have changed, so the list is read again.
        else void this.reload();
        return lacksQuota;
      },
      done: () => {
        toast('申请成功');
        this.selection.end();
      },
    });

  // Order of the rows

  private sortBy = (sort: InvoiceSort) => {
    this.setState({isSorting: false});
    // Choosing the current sort just closes the menu; the invisible area behind the menu relies on
    // this.
    if (sort === this.state.sort) return;
    // The other sort may merge requests into one row or split them, so earlier choices would no
    // longer match what is shown.
    this.selection.end();
    // Counting has to wait for the new state, since grouping reads the sort from there; called
    // directly, it could still send the old one.
    this.setState({sort}, this.count);
  };
  /**
   * Must agree with drawGroup: by member the group is an id, drawn as a mere gap, and otherwise a
   * month, drawn as a heading.
   */
  private groupOf = (row: InvoiceRequestRecord) =>
    this.isByMember ? (row.member_id ?? '') : monthOf(row.add_timestamp);
  private drawGroup = (group: string) => (this.isByMember ? <View style={styles.gap} /> : drawMonth(group));

  private renderSort() {
    const {sort, isSorting} = this.state;
    const name = invoiceSorts.find(({type}) => type === sort)?.title;
    const Arrow = isSorting ? ChevronUp : ChevronDown;
    return (
      <>
        {isSorting && <Pressable accessibilityLabel="关闭" onPress={() => this.sortBy(sort)} style={s.fill} />}
        <Touch
          quick
          label={`排序：${name}`}
          onPress={() => this.setState({isSorting: !isSorting})}
          style={[styles.sort, styles.pill]}
        >
          <Text style={[s.fs_12, s.c_3]}>{name}</Text>
          <Arrow size={13} color={s.color6} />
        </Touch>
        {isSorting && (
          <View style={[styles.sort, styles.panel]}>
            {invoiceSorts.map(({type, title}) => (
              <Touch quick key={title} onPress={() => this.sortBy(type)} style={[s.center, s.ph_16, s.minH]}>
                <Text style={[s.fs_13, type === sort ? s.c_t : s.c_3]}>{title}</Text>
              </Touch>
            ))}
          </View>
        )}
      </>
    );
  }

  render() {
    const {type, query} = this.props;
    const {sort, hasRows, isSelectable} = this.state;
    // Only the unnarrowed list in its first order may be stored, because the key holds nothing but
    // the tab; a filtered answer would otherwise come back later as the whole list.
    const isWhole = !limits(query.filter) && !query.filter.keyword && !query.state && !sort;
    return (
      <View style={s.flex1}>
        {!!type && <InvoiceListNotice tab={type} />}
        <View style={s.flex1}>
          <PagedList
            ref={this.list}
            load={this.load}
            query={{...query, sort}}
            keyOf={keyOf}
            renderRow={this.drawRow}
            selection={this.selection}
            rowState={() => ({assists: this.state.assists && !!this.props.canOpenInvoice})}
            groupOf={this.groupOf}
            renderGroup={this.drawGroup}
            stored={isWhole ? `seller_invoices_${type}` : undefined}
            silent
            isLive
            onPull={this.count}
            isStill={this.selection.isChoosing}
            onAnswer={({rows}) => this.setState({hasRows: rows.length > 0, isSelectable: rows.some(canClick)})}
            contentStyle={[styles.rows, this.isByMember && styles.lower]}
            emptyText="暂无发票"
          />
          {this.waits && hasRows && this.renderSort()}
        </View>
        {this.waits && isSelectable && (
          <OneClickBar
            selection={this.selection}
            onSome={this.chooseSome}
            onAll={this.chooseAll}
            onConfirm={this.sumUp}
          />
        )}
        <BatchAllInvoiceModal ref={this.all} callback={this.reload} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  gap: {height: 10},
  // The last rows can be drawn up past the floating button.
  rows: {paddingBottom: 80},
  lower: {paddingTop: 28},
  sort: {...s.bgc_w, ...s.shadow, position: 'absolute', right: 12},
  pill: {...s.flexRow, ...s.center, gap: 3, top: 4, height: 30, paddingHorizontal: 12, borderRadius: 15},
  panel: {top: 38, borderRadius: 8},
});
