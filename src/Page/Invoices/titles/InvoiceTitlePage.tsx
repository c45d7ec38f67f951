/*
 * The member's invoice titles are listed page by page, below the auto-fill switch and above a
 * button that adds one. If the opener passed a `callback`, tapping a row hands over its title;
 * otherwise the tap opens the edit page. Edits come back through `reload`, which reads the list
 * again, whereas a turned switch comes back through `change`, which replaces one row in place.
 */
import {createRef} from 'react';
import {View} from 'react-native';
import {ask} from '../../../api/ask';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {PagedList} from '../../../Component/PagedList';
import type {InvoiceTitle} from '../../../model/invoice';
import {store} from '../../../store';
import {getReleaseInvoiceConfig} from '../../../store/zqData';
import * as s from '../../../style';
import {PushToInvoiceTitle} from '../../../webProjects';
import {AutoFillTitleSwitch} from './AutoFillTitleSwitch';
import {InvoiceTitleRow} from './InvoiceTitleRow';

export interface InvoiceTitlesParams {
  /** Is given the title that the member chooses; without it there is none to choose. */
  callback?: (title: InvoiceTitle) => void;
  /** Runs when a title was changed, added or deleted. */
  refresh?: () => void;
}

const keyOf = ({id}: InvoiceTitle) => id;
const load = (page: number, limit: number) => ask('invoice_invoice_address_list', {page, limit});

/** The member's titles. */
export default class InvoiceTitlePage extends Page<InvoiceTitlesParams> {
  private list = createRef<PagedList<InvoiceTitle>>();

  /**
   * The auto-fill switch in the header draws its position from the store, so the setting has to be
   * fetched into it here.
   */
  componentDidMount() {
    this.readAlways(() => store.dispatch(getReleaseInvoiceConfig()));
  }

  private reload = () => {
    void this.list.current?.readAgain();
    this.call('refresh');
  };
  /**
   * The row hands over the title with its new `is_open`, so no reading is needed. Rows with other
   * ids are returned as they are.
   */
  private change = (title: InvoiceTitle) => {
    this.list.current?.update(row => (row.id === title.id ? title : row));
    this.call('refresh');
  };
  /**
   * Stays undefined without a function to call, and that is how `InvoiceTitleRow` knows to open
   * the editor instead.
   */
  private choose =
    typeof this.params.callback === 'function' ? (title: InvoiceTitle) => this.call('callback', title) : undefined;
  private drawRow = (title: InvoiceTitle) => (
    <InvoiceTitleRow data={title} callback={this.choose} refresh={this.reload} change={this.change} />
  );

  render() {
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="发票抬头管理" />
        <PagedList
          ref={this.list}
          load={load}
          keyOf={keyOf}
          renderRow={this.drawRow}
          silent
          emptyText="暂无发票抬头"
          contentStyle={s.p_12}
          header={
            <View style={s.mb_12}>
              <AutoFillTitleSwitch explains />
            </View>
          }
        />
        <BottomActionBar data={[{name: '新增发票抬头', callback: () => PushToInvoiceTitle(null, this.reload)}]} />
      </View>
    );
  }
}
