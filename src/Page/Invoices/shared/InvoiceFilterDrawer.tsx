/*
 * Lets the user narrow a list by days, amounts, state and titles, in a drawer that the owner opens
 * through `_show`. The owner keeps the filter in force and passes it as `value`; edits inside go
 * through `change`, and `callback` hears of them on confirming. Flags in the props decide which
 * extra sections appear. The titles on offer come from storage first and then from the server.
 * `limits` and `FilterLink` let a screen show whether a filter is set.
 */
import {ListFilter} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Chips} from '../../../Component/Chips';
import {DayRange} from '../../../Component/DayRange';
import {FilterDrawer, FilterSection} from '../../../Component/FilterDrawer';
import {Living} from '../../../Component/Living';
import {MoneyInput} from '../../../Component/MoneyInput';
import {Touch} from '../../../Component/Touch';
import {loginKey} from '../../../globals';
import {LocalStorage, recall} from '../../../host/LocalStorage';
import {type InvoiceFilter, SystemInvoiceStatus} from '../../../model/invoice';
import * as s from '../../../style';
import {recordsIn} from '../../../util';

interface Props {
  /** The filter in force. */
  value: InvoiceFilter;
  /**
   * Gets the filter when the drawer is confirmed; loading the list again is up to the owner.
   */
  callback: (filter: InvoiceFilter) => void;
  /** '1': it narrows orders, which have no application yet. */
  isOrder?: string;
  /** Offers the titles that invoices were made out to. */
  isShowInvoiceTitle?: boolean;
  /** Offers what the assistant made of a request. */
  isShowInvoiceOpenType?: boolean;
  /** Offers the days on which invoices were issued. */
  isShowOpenInvoiceTime?: boolean;
}

/**
 * Serves as the reset value and also lies under `value`, so that fields missing there are filled
 * in. `limits` tests for length, so '', an empty list and undefined all count as not set, while an
 * amount of '0' has length 1 and does count.
 */
const none: InvoiceFilter = {
  start_date: '',
  end_date: '',
  min_amount: '',
  max_amount: '',
  three_invoice_status: '',
  invoice_title: [],
  inv_start_date: undefined,
  inv_end_date: undefined,
};
/**
 * Whether the filter leaves anything out. The search word does not count, and the days of issue count only among issued
 * invoices.
 */
export const limits = ({keyword, inv_start_date, inv_end_date, ...filter}: InvoiceFilter, areIssued = false): boolean =>
  Object.values({...filter, ...(areIssued && {inv_start_date, inv_end_date})}).some(value => !!value?.length);

/** Opens the filter, and says whether one is set. */
export const FilterLink = ({isOn, onPress}: {isOn: boolean; onPress: () => void}) => {
  const color = isOn ? s.colorTheme : s.color3;
  return (
    <Touch onPress={onPress} style={[s.flexRow, s.aCenter, s.gap_4, {height: 44}]}>
      <Text style={[s.fs_13, {color}]}>筛选</Text>
      <ListFilter size={14} color={color} />
    </Touch>
  );
};

/**
 * The empty value is the one `none` holds, so choosing 全部 is the same as setting no limit.
 */
const openTypes = [
  {value: '', label: '全部'},
  {value: SystemInvoiceStatus.issuing, label: '开票中'},
  {value: SystemInvoiceStatus.issued, label: '系统开票'},
  {value: SystemInvoiceStatus.failed, label: '开票失败'},
];
/**
 * Names the request and also begins the key under which its titles are stored.
 */
const TITLES = 'buyer_invoice_get_invoice_address_list';

/** Narrows a list of invoices, or of orders that can have one. */
export class InvoiceFilterDrawer extends Living<Props, {titles: string[]}> {
  /**
   * Empty at first, which keeps the section of titles hidden until some are known.
   */
  state = {titles: [] as string[]};
  private drawer = createRef<FilterDrawer<InvoiceFilter>>();

  /**
   * The drawer opens without waiting for the titles; they are loaded anew at every opening, so a
   * title added since then can appear.
   */
  _show = (): void => {
    this.drawer.current?.show();
    if (this.props.isShowInvoiceTitle) void this.loadTitles();
  };
  _hide = (): void => this.drawer.current?.hide();

  private async loadTitles() {
    // The login is part of the key, so the titles of different logins are stored apart.
    const key = `${TITLES}_${loginKey()}`;
    // Stored titles are set before the server is even asked, so within one call they cannot
    // replace the fresher ones.
    const stored = await this.latest('stored', recall<string[]>(key));
    if (stored) this.setState({titles: stored});
    const {ok, data} = await this.latest('titles', ask(TITLES));
    // On failure the stored titles stay on screen and in storage.
    if (!ok) return;
    // The empty list makes records without a title vanish in `flatMap`, and the set drops repeats
    // in order of first appearance: A, '', B, A gives A, B.
    const titles = [...new Set(recordsIn(data).flatMap(({invoice_title}) => invoice_title || []))];
    // Not awaited: the titles can be shown before they are stored.
    void LocalStorage.keep(key, titles);
    this.setState({titles});
  }

  render() {
    const {value, callback, isOrder, isShowInvoiceTitle, isShowInvoiceOpenType, isShowOpenInvoiceTime} = this.props;
    const {titles} = this.state;
    return (
      <FilterDrawer ref={this.drawer} value={{...none, ...value}} none={none} onConfirm={callback} okText="确定">
        {(filter, change) => {
          // These defaults stand in for undefined, which `none` uses for the days of issue.
          const {start_date = '', end_date = '', inv_start_date = '', inv_end_date = ''} = filter;
          // Builds one of the two amount fields; `other` names its counterpart, against which it
          // is checked on leaving.
          const amount = (field: 'min_amount' | 'max_amount', other: 'min_amount' | 'max_amount', hint: string) => (
            <MoneyInput
              sign=""
              maxLength={6}
              placeholder={hint}
              value={filter[field]}
              onChangeText={text => change({[field]: text})}
              onBlur={() => {
                // Checked on leaving the field and not while typing: on the way to 150, the 1 and
                // the 15 would already be below a minimum of 100. An empty side sets no bound and
                // is skipped.
                const [low, high] = [filter.min_amount, filter.max_amount];
                // The field just left gives way: with a minimum of 100, a maximum of 80 becomes
                // 100. `Number` is needed because as text '80' would be greater than '100'.
                if (low && high && Number(low) > Number(high)) change({[field]: filter[other]});
              }}
              style={styles.amount}
              textStyle={styles.number}
            />
          );
          // Cleared days are written back just as `none` has them: '' for the first range,
          // undefined for the days of issue.
          return (
            <>
              <FilterSection title={isOrder === '1' ? '完成时间' : '申请时间'}>
                <DayRange
                  value={{start: start_date, end: end_date}}
                  onChange={days => change({start_date: days?.start ?? '', end_date: days?.end ?? ''})}
                />
              </FilterSection>
              {isShowOpenInvoiceTime && (
                <FilterSection title="开票时间">
                  <DayRange
                    value={{start: inv_start_date, end: inv_end_date}}
                    onChange={days => change({inv_start_date: days?.start, inv_end_date: days?.end})}
                  />
                </FilterSection>
              )}
              <FilterSection title="发票金额">
                <View style={[s.flexRow, s.aCenter, s.gap_8]}>
                  {amount('min_amount', 'max_amount', '最低价')}
                  <Text style={s.c_9}>-</Text>
                  {amount('max_amount', 'min_amount', '最高价')}
                </View>
              </FilterSection>
              {isShowInvoiceOpenType && (
                <FilterSection title="系统开票">
                  <Chips
                    columns={2}
                    options={openTypes}
                    value={filter.three_invoice_status}
                    onChange={three_invoice_status => change({three_invoice_status})}
                  />
                </FilterSection>
              )}
              {isShowInvoiceTitle && titles.length > 0 && (
                <FilterSection title="发票抬头">
                  <Chips
                    options={titles}
                    value={filter.invoice_title ?? []}
                    onChange={invoice_title => change({invoice_title})}
                  />
                </FilterSection>
              )}
            </>
          );
        }}
      </FilterDrawer>
    );
  }
}

/**
 * A radius of half the height gives the amount fields fully round ends; change both together.
 */
const styles = StyleSheet.create({
  amount: {...s.flex1, height: 36, borderRadius: 18, paddingHorizontal: 12, backgroundColor: '#F3F3F5'},
  number: {...s.fs_13, ...s.fw_n, ...s.ta_c},
});
