/*
 * Holds a shop's two invoice lists, for orders here and for orders from elsewhere, along with the
 * checks that a list runs before it hands requests over. The page type decides which lists exist,
 * and the state which one is in view. The platform's answer about the assistant stays in a plain
 * field for the checks and the notice, while its status and account go to the store. Reminders
 * arrive as events and turn to the right list. The gate, the lesson and the notice are overlays
 * that the page drives through refs.
 */
import {ChartColumn, CircleHelp, FilePlus2} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {NavBar} from '../../../Component/NavBar';
import {NetworkWarningTip} from '../../../Component/NetworkWarningTip';
import Page from '../../../Component/Page';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin} from '../../../globals';
import {Event_ToPageInvoicingInProgress, EventName_ToInvoiceStatusList} from '../../../host/events';
import {InvoicePageType, type InvoiceTab} from '../../../model/invoice';
import {TEXT_INVOICE_HELPER} from '../../../model/names';
import {PushToPage} from '../../../navigation';
import {store, useStore} from '../../../store';
import {getReceiveInvoiceCount, updateAutoInvoiceAccount, updateAutoInvoiceStatus} from '../../../store/zqData';
import * as s from '../../../style';
import {dateFtt} from '../../../util';
import {PushToNewZinquo, pagesAutomaticInvoicing_InvoiceNow_index} from '../../../webProjects';
import type {AssistantAnswer} from '../api';
import {AssistantGate, type TaxLogin} from '../assistant/AssistantGate';
import {AutoInvoiceTipBar} from '../assistant/AutoInvoiceTipBar';
import {HowToInvoiceModal} from '../assistant/HowToInvoiceModal';
import {showInvoiceFigures} from '../assistant/pages';
import {OfflineInvoiceManageView} from '../offline/OfflineInvoiceManageView';
import {invoiceSources} from '../offline/offline';
import {EdgeTab} from '../shared/EdgeTab';
import {type InvoiceList, type InvoiceQuery, InvoiceTabPages} from '../shared/InvoiceTabPages';
import {InvoiceAdBanner} from './InvoiceAdBanner';
import {InvoiceSystemNoticeModal} from './InvoiceSystemNoticeModal';
import {SellerInvoiceList} from './SellerInvoiceList';

export interface OrderInvoiceManageParams {
  /**
   * Left out, it means both kinds, with the titles in the bar to switch between them.
   */
  pageType?: InvoicePageType;
  /** The tab to begin with among the invoices for orders from elsewhere. */
  atIndex?: number | string;
  /** Runs when the screen has closed. */
  willBack?: () => void;
}
interface State {
  /** 0 invoices of orders here, 1 of orders from elsewhere. */
  at: number;
  /** The page of orders from elsewhere was opened once, so it stays mounted. */
  knowsOffline: boolean;
  /** The notice that runs above the tabs. */
  notice: string;
}

/** Where a shop sees which invoices it owes, and has them issued. */
export default class OrderInvoiceManagePage extends Page<OrderInvoiceManageParams, State> {
  /**
   * Taken from the params once, and declared before the state, whose first values depend on it.
   */
  private type = this.params.pageType ?? InvoicePageType.All;
  state: State = {
    at: this.type === InvoicePageType.Offline ? 1 : 0,
    knowsOffline: this.type === InvoicePageType.Offline,
    notice: '',
  };
  private tabs = createRef<InvoiceTabPages>();
  private offline = createRef<OfflineInvoiceManageView>();
  private gate = createRef<AssistantGate>();
  private lesson = createRef<HowToInvoiceModal>();
  private notice = createRef<InvoiceSystemNoticeModal>();
  /** What the platform last said about the assistant; empty until it has answered. */
  private assistant: AssistantAnswer = {};

  /**
   * True for either kind on a page of type All, otherwise just for the page's own kind.
   */
  private shows = (type: InvoicePageType) => this.type === InvoicePageType.All || this.type === type;

  componentDidMount() {
    this.atEnd(() => this.call('willBack'));
    this.listen(EventName_ToInvoiceStatusList, this.showOwed);
    this.listen(Event_ToPageInvoicingInProgress, this.showOfflineInProgress);
    this.readAlways(() => {
      void store.dispatch(getReceiveInvoiceCount());
      void this.askAssistant();
    });
  }

  private async askAssistant() {
    const {ok, data} = await this.latest('assistant', ask('seller_invoice_get_pbs_status'));
    // A failed or empty answer leaves the last known status, notice and account in force.
    if (!ok || !data) return;
    const {status, username = '', password = '', system_notice} = data;
    // The comparison is strict: the number 1 pauses the assistant, the string '1' does not.
    const pauses = system_notice?.is_notice === 1;
    // The platform's answer is kept as it came, except that a pause without text gets a standard
    // one dated today. The notice window and the running line then have the same words to show.
    this.assistant = {
      ...data,
      ...(pauses &&
        !system_notice.content && {
          system_notice: {
            is_notice: 1,
            content: `您好，因电子税务局系统升级维护，${TEXT_INVOICE_HELPER}暂停服务。由此给您带来不便，敬请谅解！`,
            notice_date: dateFtt('yyyy年MM月dd日', new Date()),
          },
        }),
    };
    // Without a pause the running line is emptied, even if the platform sent some text. Each line
    // break becomes a space, so that the text can run on one line; a break of \r\n leaves two.
    const {content = ''} = (pauses && this.assistant.system_notice) || {};
    this.setState({notice: content.replace(/[\r\n]/g, ' ')});
    // A status sent as text becomes a number, and a missing or unreadable one becomes 0.
    store.dispatch(updateAutoInvoiceStatus(Number(status) || 0));
    store.dispatch(updateAutoInvoiceAccount({username, password}));
  }

  /**
   * knowsOffline only ever goes from false to true: turning from 0 to 1 and back leaves the second
   * list mounted with its state. The optional function runs after the new state has been rendered.
   */
  private turnTo = (at: number, then?: () => void) =>
    this.setState(({knowsOffline}) => ({at, knowsOffline: knowsOffline || at === 1}), then);
  /** Shows the invoices that the shop owes. A reminder may be tapped while the page shows orders from elsewhere. */
  private showOwed = (index: number) => {
    // A page opened just for orders from elsewhere has no list of owed invoices, so another page
    // is opened for them.
    if (!this.shows(InvoicePageType.Order))
      return PushToPage('OrderInvoiceManagePage', {pageType: InvoicePageType.Order});
    this.turnTo(0);
    // No need to wait for the switch: where this kind is shown at all, its tabs are mounted from
    // the start, hidden or not.
    this.tabs.current?.toTab(Number(index));
  };
  private showOfflineInProgress = () => {
    // The list may not be mounted before the first turn to it, and its ref would be null. Hence
    // the call waits until the switch has been rendered. A page for orders here alone ignores the
    // event.
    if (this.shows(InvoicePageType.Offline)) this.turnTo(1, () => this.offline.current?._toInvoiceList());
  };
  private showNotice = () => this.notice.current?._show(this.assistant.system_notice);

  // Checks before a list hands requests to the assistant

  private oneClick = (go: () => void) =>
    this.gate.current?.pass(() => void this.gate.current?.withinYear(this.assistant.year_invoice ?? {}, go));
  /**
   * For opening a single invoice: a pause shows the notice and go does not run. Otherwise just the
   * check on the year's invoices follows, without the pass through the gate that oneClick demands
   * first. Before the platform has answered, the field is empty, so no pause is known and the
   * year's figures are an empty object.
   */
  private canOpenInvoice = (go: () => void) => {
    if (this.assistant.system_notice?.is_notice === 1) return this.showNotice();
    void this.gate.current?.withinYear(this.assistant.year_invoice ?? {}, go);
  };
  /**
   * Called by a list with the login in question; the gate takes it from there.
   */
  private authInvalid = (login: TaxLogin) => this.gate.current?.refuse(login);

  /**
   * Hands the three checks to each list, so the lists need not know the gate or the platform's
   * answer.
   */
  private renderList = (type: InvoiceTab, query: InvoiceQuery, ref: (list: InvoiceList | null) => void) => (
    <SellerInvoiceList
      ref={ref}
      type={type}
      query={query}
      oneClick={this.oneClick}
      canOpenInvoice={this.canOpenInvoice}
      authInvalid={this.authInvalid}
    />
  );

  private writeOffline = () =>
    void PushToNewZinquo({
      goPath: pagesAutomaticInvoicing_InvoiceNow_index,
      isMustLogin: 1,
      // Reloads the list of orders from elsewhere, if it has been mounted; one that has not been
      // opened yet has nothing to reload.
      callback: () => this.offline.current?._refreshList(),
    });

  private renderTools = () => (
    <View style={[s.flexRow, {paddingRight: 4}]}>
      <Touch label="如何开电子发票" onPress={() => this.lesson.current?._show()} style={styles.tool}>
        <CircleHelp size={20} color={s.color3} strokeWidth={1.7} />
      </Touch>
      <Touch label="发票统计" onPress={() => showInvoiceFigures()} style={styles.tool}>
        <ChartColumn size={20} color={s.color3} strokeWidth={1.7} />
      </Touch>
    </View>
  );
  private renderTitles = () => (
    <View accessibilityRole="tablist" style={[s.flexRow, s.gap_8]}>
      {invoiceSources.map((title, at) => {
        // The position in invoiceSources doubles as the value of at, so the order of that array
        // must stay: orders here first, orders from elsewhere second.
        const isChosen = at === this.state.at;
        return (
          <Touch
            quick
            key={title}
            role="tab"
            selected={isChosen}
            onPress={() => this.turnTo(at)}
            style={[s.center, {height: 44, flexShrink: 1}]}
          >
            <Text
              numberOfLines={1}
              adjustsFontSizeToFit
              maxFontSizeMultiplier={1}
              style={isChosen ? [s.fs_14, s.fw_m, s.c_t] : [s.fs_12, s.c_6]}
            >
              {title}
            </Text>
            {isChosen && <View style={styles.line} />}
          </Touch>
        );
      })}
    </View>
  );

  /**
   * The list out of view is hidden and not unmounted, so it keeps its rows and its place, and its
   * ref stays usable for events.
   */
  render() {
    const {at, notice, knowsOffline} = this.state;
    // With a single kind there is nothing to switch, and the bar falls back to its plain title.
    const isBoth = this.type === InvoicePageType.All;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar
          title={invoiceSources[at]}
          centerContent={isBoth ? this.renderTitles : undefined}
          rightContent={this.renderTools}
          lineColor="transparent"
        />
        <AutoInvoiceTipBar />
        <InvoiceAdBanner />
        {this.shows(InvoicePageType.Order) && (
          <View style={[s.flex1, at !== 0 && styles.hidden]}>
            <InvoiceTabPages
              ref={this.tabs}
              side="shop"
              renderList={this.renderList}
              notice={notice}
              noticeCallback={this.showNotice}
            />
          </View>
        )}
        {knowsOffline && (
          <View style={[s.flex1, at !== 1 && styles.hidden]}>
            <OfflineInvoiceManageView ref={this.offline} atIndex={Number(this.params.atIndex)} />
          </View>
        )}
        <NetworkWarningTip callback={() => this.tabs.current?.refresh()} />
        <OfflineInvoiceFloatButton callback={this.writeOffline} />
        <AssistantGate ref={this.gate} />
        <HowToInvoiceModal ref={this.lesson} />
        <InvoiceSystemNoticeModal ref={this.notice} />
      </View>
    );
  }
}

/** Writes an invoice for an order from elsewhere. */
const OfflineInvoiceFloatButton = ({callback}: {callback: () => void}) => {
  // Read ahead of the login check, because a hook must not be skipped on some renders.
  const isReview = useStore(({zqData}) => zqData.isReview);
  if (isReview || !AppIsLogin) return null;
  return <EdgeTab text="线下开票" label="线下订单开票" icon={FilePlus2} bottom={120} lowest={90} onPress={callback} />;
};

const styles = StyleSheet.create({
  tool: {...s.center, width: 40, height: 44},
  line: {position: 'absolute', bottom: 2, width: 34, height: 3, borderRadius: 1.5, backgroundColor: s.colorTheme},
  hidden: {display: 'none'},
});
