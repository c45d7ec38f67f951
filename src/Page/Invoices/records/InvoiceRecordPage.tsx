/*
 * Shows the member's invoice requests, with a switch between those made to shops and those to the
 * platform. `type` picks which of the two views is mounted, so switching unmounts the other. In
 * the shop view, `InvoiceTabPages` gets its lists from `renderList`; a list's tip comes back
 * through `setTip` and goes to the tab pages as `notice`.
 */
import {createRef} from 'react';
import {StyleSheet, View} from 'react-native';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import type {InvoiceTab} from '../../../model/invoice';
import {store} from '../../../store';
import {getReleaseInvoiceCount, getUserCenterData} from '../../../store/zqData';
import * as s from '../../../style';
import {InvoiceKindSwitch} from '../service/InvoiceKindSwitch';
import {InvoiceRecordList} from '../service/InvoiceRecordList';
import {type InvoiceList, type InvoiceQuery, InvoiceTabPages} from '../shared/InvoiceTabPages';
import {BuyerInvoiceRequestList} from './BuyerInvoiceRequestList';

interface State {
  /** 0 invoices of shops, 1 those of the platform itself. */
  type: number;
  /**
   * Kept on the page and not in the tabs, so it is still there when the member switches to the
   * other kind and back.
   */
  tip: string;
}

/** All that the member has asked invoices for. */
export default class InvoiceRecordPage extends Page<object, State> {
  state: State = {type: 0, tip: ''};
  private tabs = createRef<InvoiceTabPages>();

  componentDidMount() {
    this.readAlways(() => store.dispatch(getReleaseInvoiceCount()));
  }

  private setTip = (tip: string) => this.setState({tip});
  private renderList = (type: InvoiceTab, query: InvoiceQuery, ref: (list: InvoiceList | null) => void) => (
    <BuyerInvoiceRequestList
      ref={ref}
      type={type}
      query={query}
      setTip={this.setTip}
      getUserCenterData={() => void store.dispatch(getUserCenterData())}
    />
  );

  render() {
    const {type, tip} = this.state;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar lineColor={s.colorClear} />
        <View style={styles.bar}>
          <InvoiceKindSwitch type={type} callback={type => this.setState({type})} />
        </View>
        {type === 0 ? (
          <InvoiceTabPages ref={this.tabs} side="releaser" renderList={this.renderList} notice={tip} />
        ) : (
          <InvoiceRecordList />
        )}
      </View>
    );
  }
}

/**
 * The bar lies over the `NavBar`, just below the status bar. With `box-none` it takes no touches
 * itself, so those beside the switch reach what lies beneath.
 */
const styles = StyleSheet.create({
  bar: {position: 'absolute', left: 0, right: 0, top: s.StatusBarHeight, height: 44, pointerEvents: 'box-none'},
});
