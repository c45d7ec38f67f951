/*
 * Puts a releaser's invoice work on one scrolling page: the automatic requests, the entries for
 * new ones, the latest records and the titles. The two lists load themselves on mounting; the page
 * reaches them through refs to load them again after a pull, a login or a return of the network.
 * The configuration in the store decides whether the figures and the entry for orders are offered.
 */
import {createRef} from 'react';
import {View} from 'react-native';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {PullScroll} from '../../../Component/PullScroll';
import {TileGrid} from '../../../Component/TileGrid';
import {EventName_LoginStatusListener} from '../../../host/events';
import {whenBackOnline} from '../../../host/network';
import {PushToPage} from '../../../navigation';
import {store, useStore} from '../../../store';
import {getReleaseInvoiceConfig} from '../../../store/zqData';
import * as s from '../../../style';
import {isOn} from '../../../util';
import {AutoApplyInvoiceCard} from './AutoApplyInvoiceCard';
import {InvoiceRecordSection} from './InvoiceRecordSection';
import {InvoiceTitleSection} from './InvoiceTitleSection';
import {showReleaseFigures} from './pages';
import {SectionHead} from './SectionHead';

/** All that a releaser has to do with invoices. */
export default class ReleaseInvoiceManagePage extends Page<object, {refreshing: boolean; hasRecords: boolean}> {
  /**
   * hasRecords turns true with the first answer of the records and is not set back, so a later
   * refresh does not hide the titles again.
   */
  state = {refreshing: false, hasRecords: false};
  private records = createRef<InvoiceRecordSection>();
  private titles = createRef<InvoiceTitleSection>();

  componentDidMount() {
    // Acts on a login and not on a logout. The sections build their storage keys anew on each
    // load, so the rows of the new login land under its own key.
    this.listen(EventName_LoginStatusListener, isLogin => isLogin && this.refresh());
    this.atEnd(whenBackOnline(this.refresh));
    void store.dispatch(getReleaseInvoiceConfig());
  }

  private refresh = () => {
    this.setState({refreshing: true});
    void store.dispatch(getReleaseInvoiceConfig());
    void this.records.current?._getData();
    void this.titles.current?._getData();
    // None of the loads above is awaited, so this ends the refreshing state independently of their
    // answers.
    this.after(1, () => this.setState({refreshing: false}));
  };
  /**
   * Given to both entry pages as their callback. It reloads the records and leaves the titles
   * alone.
   */
  private applied = () => void this.records.current?._getData();

  render() {
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <Bar />
        <PullScroll refreshing={this.state.refreshing} onRefresh={this.refresh} contentContainerStyle={s.ph_12}>
          <View style={s.mt_12}>
            <AutoApplyInvoiceCard isCard />
          </View>
          <SectionHead title="开发票" />
          <Entries callback={this.applied} />
          <InvoiceRecordSection ref={this.records} onAnswer={() => this.setState({hasRecords: true})} />
          {/* The records would push it down. */}
          <View style={!this.state.hasRecords && {display: 'none'}}>
            <InvoiceTitleSection ref={this.titles} />
          </View>
          <View style={{height: 30}} />
        </PullScroll>
      </View>
    );
  }
}

/**
 * A hook despite its use inside props and a tile array, so the calls in Bar and Entries must stay
 * unconditional.
 */
const useConfig = (flag: 'is_open' | 'is_invoice_statis') =>
  useStore(({zqData}) => isOn(zqData.releaseInvoiceConfig[flag]));
const Bar = () => (
  <NavBar
    title="发票管理"
    showRightTouch={useConfig('is_invoice_statis')}
    rightText="发票统计"
    rightAction={showReleaseFigures}
  />
);
const Entries = ({callback}: {callback: () => void}) => (
  <TileGrid
    columns={2}
    size={40}
    style={[s.bgc_w, s.radius]}
    tiles={[
      {
        label: '订单开票',
        picture: 'ReleaseInvoice_Order.png',
        shows: useConfig('is_open'),
        onPress: () => PushToPage('ChooseOrderInvoicePage', {callback}),
      },
      {label: '服务开票', picture: 'ReleaseInvoice_Service.png', onPress: () => PushToPage('InvoicePage', {callback})},
    ]}
  />
);
