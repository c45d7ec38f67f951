/*
 * Collects the title that an invoice is made out to, sends one application for all the orders
 * handed in, and then turns into a confirmation on the same screen. The state's `data` starts from
 * the page's parameters and takes in what is typed or picked from the saved titles; `send` checks
 * it and builds the request from it. Once that succeeds, `isComplete` switches head, fields and
 * foot together. A caller that has already applied opens the page with `isComplete` set and sees
 * only the confirmation.
 */
import {ChevronRight, CircleCheck, Info} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {Fact, Section} from '../../../Component/Fact';
import {FormPage} from '../../../Component/forms';
import {Gradient} from '../../../Component/Gradient';
import {InvoiceTitleModal} from '../../../Component/invoices/InvoiceTitleModal';
import {NavBar} from '../../../Component/NavBar';
import {Touch} from '../../../Component/Touch';
import {zq_invoice_Introduction} from '../../../host/settings';
import type {InvoiceTitle} from '../../../model/invoice';
import {WebViewType} from '../../../model/webPage';
import {PushToPage} from '../../../navigation';
import type {DialogText} from '../../../services/appDialog';
import * as s from '../../../style';
import {isOn, recordsIn} from '../../../util';
import {InvoiceAmountLabel} from '../shared/InvoiceAmountLabel';
import {TitleFields} from '../titles/TitleFields';
import {type InvoiceApplyData, wasAskedFor} from './invoiceable';

/**
 * ChooseOrderInvoicePage opens the page in two ways: with `data` and `callback` for the form, or
 * with `isComplete` alone after a one-click application, which it has already dealt with itself.
 */
export interface ApplyInvoiceParams {
  /**
   * Only `orders` and the title fields go into the request. The count, amount and status are
   * merely displayed, so the caller has to keep them in line with the orders.
   */
  data?: InvoiceApplyData;
  /** Runs when the application was sent. */
  callback?: () => void;
  /** The application was sent already: the screen only says so. */
  isComplete?: boolean;
}
interface State {
  data: InvoiceApplyData;
  /**
   * Decides three things in `send`: whether a tax number is required, which invoice_type goes out,
   * and whether the company details are included.
   */
  isCompany: boolean;
  isComplete: boolean;
}

/**
 * Ends in a comma because the link text in `notice` completes the sentence.
 */
const NOTICE =
  '根据相关法律法规，发票应由实际销售商品或提供服务的单位开具。如果您购买的商品或服务是由平台上的第三方商家提供，那么发票将由第三方商家为您开具。根据现行税收政策，部分公司会提供电子发票（数电票），';

/**
 * The push is handed to `close` as a callback instead of being called beside it, which leaves the
 * moment of opening the web page to the dialog.
 */
const notice: DialogText = close => (
  <Text>
    {NOTICE}
    <Text
      accessibilityRole="link"
      onPress={() =>
        close(() => PushToPage('WebViewPage', {url: zq_invoice_Introduction, type: WebViewType.Type_ShowStatusBar}))
      }
      style={{color: s.colorLink}}
    >
      点击查看详情&gt;&gt;
    </Text>
  </Text>
);

/** Asks the shops for an invoice over chosen orders. */
export default class ApplyInvoicePage extends FormPage<ApplyInvoiceParams, State> {
  /**
   * The spread makes a copy, so typing in the form does not write into the caller's object, and it
   * yields an empty object when no data was given.
   */
  state: State = {data: {...this.given('data')}, isCompany: true, isComplete: !!this.params.isComplete};
  protected button = '提交开票';
  /**
   * Filled only while the form is drawn, since the confirmation has no title modal; hence the
   * optional call on the select button.
   */
  private titles = createRef<InvoiceTitleModal>();

  /**
   * Takes single edits from the fields as well as a whole title from `choose`. `orders` lives in
   * the same object and has to outlast both, because `send` reads it from there.
   */
  private change = this.setIn('data');
  /**
   * A sent application is no longer unsaved work, although the typed data is still in the state.
   */
  protected holdsWork(): boolean {
    return !this.state.isComplete && super.holdsWork();
  }
  /**
   * A saved title carries its kind only through its tax number: one without `invoice_duty`
   * switches the form to non-company, and is then sent with invoice_type 1.
   */
  private choose = (title: InvoiceTitle) => {
    this.change(title);
    this.setState({isCompany: !!title.invoice_duty});
  };

  protected head() {
    if (this.state.isComplete) return <NavBar title="提交完成" />;
    return (
      <>
        <NavBar
          title="申请开票"
          rightContent={() => (
            <Touch
              onPress={() => void this.tell({title: '开票须知', text: notice, align: 'left'})}
              style={[s.flexRow, s.aCenter, s.gap_4, s.minH, {paddingRight: 12}]}
            >
              <Info size={14} color={s.color6} />
              <Text style={[s.fs_13, s.c_6]}>开票须知</Text>
            </Touch>
          )}
        />
        <View style={[s.flexRow, s.gap_8, s.ph_12, s.pv_8, {backgroundColor: '#FFF1F0'}]}>
          <Info size={14} color={s.colorTheme} style={{marginTop: 2}} />
          <Text style={[s.flex1, s.fs_12, s.c_t, {lineHeight: 18}]}>
            订单发票由接单方开具。您申请开票后，Zinquo平台会将相关信息转交给接单方。如有疑问，请直接联系接单方。
          </Text>
        </View>
      </>
    );
  }

  /**
   * Switching the kind changes `isCompany` alone. A tax number or bank account already entered
   * stays in `data`, is left out by `send`, and is there again after switching back.
   */
  protected fields() {
    const {data, isCompany, isComplete} = this.state;
    if (isComplete) return this.renderDone();
    return (
      <>
        <Section>
          <View style={[s.flexRow, s.aCenter, {minHeight: 30}]}>
            <InvoiceAmountLabel />
            <Text numberOfLines={1} adjustsFontSizeToFit style={[s.flex1, s.fs_18, s.fw_b, s.c_t]}>
              ¥ {data.invoice_amount || '0.00'}
            </Text>
            <Gradient colors={['#FFA63D', '#FD7A23']} style={[s.center, styles.badge]}>
              <Text style={[s.fs_11, s.c_w]}>接单方开票</Text>
            </Gradient>
          </View>
          <Fact name="开票订单：" value={`${data.order_count || '0'}个`} />
          <Fact name="开票状态：" value={isOn(data.invoice_status) ? '待开票' : '已开票'} />
        </Section>
        <TitleFields
          title={data}
          isCompany={isCompany}
          onKind={isCompany => this.setState({isCompany})}
          onChange={this.change}
          right={<Button small text="选择" look="line" onPress={() => this.titles.current?._show()} />}
        />
        <Touch
          onPress={() => PushToPage('DigitalInvoiceIntroPage')}
          style={[s.flexRow, s.center, s.minH, {alignSelf: 'center'}]}
        >
          <Text style={[s.fs_13, {color: s.colorLink}]}>什么是数电票</Text>
          <ChevronRight size={14} color={s.colorLink} />
        </Touch>
        <InvoiceTitleModal ref={this.titles} callback={this.choose} />
      </>
    );
  }
  private renderDone() {
    return (
      <View style={[s.card, s.aCenter, s.gap_12, styles.done]}>
        <CircleCheck size={64} color="#12A205" strokeWidth={1.5} />
        <Text style={[s.fs_18, s.fw_b, s.c_3]}>开票申请已提交</Text>
        <Text style={[s.fs_14, s.c_9, s.ta_c, {lineHeight: 22}]}>
          平台将提醒接单方尽快处理，具体开票事宜{'\n'}请与接单方沟通
        </Text>
        <Button text="查看开票记录" onPress={() => this.closeTo('InvoiceRecordPage')} style={s.mt_12} />
      </View>
    );
  }

  /**
   * The foot belongs to the form, so it goes away together with the fields once the application
   * was sent.
   */
  protected foot() {
    return this.state.isComplete ? null : super.foot();
  }

  protected send() {
    const {data, isCompany} = this.state;
    // Each row holds a condition, the message for when it fails, and the field concerned. For a
    // non-company `!isCompany` is already true, so the second row passes without a tax number.
    const fine = this.checks([
      [data.invoice_company, isCompany ? '请输入公司抬头' : '请输入抬头名称', 'invoice_company'],
      [!isCompany || data.invoice_duty, '请输入公司税号', 'invoice_duty'],
    ]);
    if (!fine) return;
    // Rely on nothing but order_id here: when everything is applied for at once, the records
    // consist of that id only.
    const order_ids = recordsIn(data.orders).map(({order_id}) => order_id);
    // For a non-company the spread gets `false`, which adds no keys. `made` is built from the
    // first order id alone, which stands for the whole application.
    void this.write({
      path: 'buyer_invoice_apply_invoice',
      params: {
        order_ids: order_ids.join(','),
        invoice_type: isCompany ? 2 : 1,
        invoice_title: data.invoice_company,
        ...(isCompany && {
          invoice_code: data.invoice_duty ?? '',
          invoice_addr: data.address ?? '',
          invoice_phone: data.invoice_mobile ?? '',
          invoice_bank_name: data.bank_name ?? '',
          invoice_bank_account: data.bank_account ?? '',
        }),
      },
      busy: '数据提交中',
      fails: '提交失败',
      made: wasAskedFor(order_ids[0]),
      // The caller hears of the success right away, not when the member leaves, so its list can be
      // read again beneath the confirmation.
      done: () => {
        this.call('callback');
        this.setState({isComplete: true});
      },
    });
  }
}

const styles = StyleSheet.create({
  badge: {height: 22, borderRadius: 11, paddingHorizontal: 8},
  done: {paddingVertical: 40, marginTop: 24},
});
