/*
 * Shows what the member can still get an invoice for and sends the request for it. Opening the
 * page starts two independent loads: the available sum, without which neither form nor button
 * appears, and the details to fill in, from storage and, for a company, from the business licence.
 * The member then picks the kind of title, and send checks the fields that belong to it. After a
 * success the sum is read again and the email is kept for the next visit.
 */
import {ChevronRight} from 'lucide-react-native';
import {Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {Fact, Section} from '../../../Component/Fact';
import {FormCard, FormPage, FormRow, TextRow} from '../../../Component/forms';
import {LoadStateView} from '../../../Component/LoadStateView';
import {NavBar} from '../../../Component/NavBar';
import {NoticeStrip} from '../../../Component/NoticeStrip';
import {Touch} from '../../../Component/Touch';
import {hasShop, loginKey} from '../../../globals';
import {LocalStorage, recall} from '../../../host/LocalStorage';
import {toast} from '../../../host/toast';
import {PushToPage} from '../../../navigation';
import {added} from '../../../services/proof';
import * as s from '../../../style';
import {cents, isOn, recordIn, recordsIn, testEmail, withoutBlanks} from '../../../util';
import {TitleKindRow} from '../titles/TitleFields';
import {idOf, type ServiceInvoiceRecord} from './serviceInvoice';

/** Whose name stands on the invoice: one that is typed, or that of the member's business licence. */
const ServiceInvoiceTitleType = {Person: '1', Company: '2'} as const;
type TitleType = (typeof ServiceInvoiceTitleType)[keyof typeof ServiceInvoiceTitleType];
const {Person, Company} = ServiceInvoiceTitleType;
/**
 * Personal and company titles have separate fields, so switching between the kinds does not
 * overwrite either.
 */
interface State {
  type: TitleType;
  title_person: string;
  title_company: string;
  invoice_duty: string;
  invoice_email: string;
  /** The business licence was read, so fields that are still empty are missing there. */
  hasLicence: boolean;
  /** What an invoice can be had for, once it is known. */
  available?: Pick<ServiceInvoiceRecord, 'invoice_amount' | 'detail'>;
}

/** Asks the platform for an invoice over what the member has paid to it. */
export default class InvoicePage extends FormPage<{callback?: () => void}, State> {
  /**
   * A member with a shop starts with the company title, others with a personal one. Available
   * stays undefined until the sum was read.
   */
  state: State = {
    type: hasShop() ? Company : Person,
    title_person: '',
    title_company: '',
    invoice_duty: '',
    invoice_email: '',
    hasLicence: false,
  };
  protected button = '提交申请';
  /**
   * The login is part of both keys, so accounts on the same device do not fill in each other's
   * details.
   */
  private titleKey = `service_invoice_title_${loginKey()}`;
  private emailKey = `service_invoice_email_${loginKey()}`;

  componentDidMount() {
    // Neither load waits for the other, so slow storage or a slow licence does not hold back the
    // form.
    void this.loadAvailable();
    void this.fillIn();
  }

  private loadAvailable = async () => {
    const {ok, data, msg} = await this.latest('available', ask('invoice_get_available_invoice_detail'));
    if (ok) this.setState({available: recordIn(data)});
    else {
      // Without the sum there is no form to show, so the page gives the reason and closes.
      toast(msg || '获取数据失败，请稍后再试');
      this.close(1);
    }
    return ok;
  };
  /** What the member gave last time, and for a company what its licence says. */
  private async fillIn() {
    const [email, title] = await this.latest(
      'stored',
      Promise.all([recall<string>(this.emailKey), recall<Partial<State>>(this.titleKey)]),
    );
    // An email typed while storage was being read wins over the stored one, which is why the
    // current state is looked at here.
    this.setState(({invoice_email}) => ({invoice_email: invoice_email || email || ''}));
    // The rest concerns the company title alone, as a personal one is typed in.
    if (this.state.type !== Company) return;
    if (title) this.setState({title_company: title.title_company ?? '', invoice_duty: title.invoice_duty ?? ''});
    const {data} = await this.latest('member', ask('user/center'));
    const {is_card, is_business} = recordIn(data);
    // Looked at after the waits, when the stored title is already in state. One empty field of the
    // two is enough to go on to the licence.
    const isMissing = !this.state.title_company || !this.state.invoice_duty;
    // The kind is tested again because the member may have switched to a personal title meanwhile.
    // The licence is read just for a member with both flags on and a field still empty.
    if (this.state.type !== Company || !isOn(is_card) || !isOn(is_business) || !isMissing) return;
    const licence = await this.latest('licence', ask('invoice_get_license_info'));
    if (!licence.ok) return;
    const {invoice_company = '', invoice_duty = ''} = recordIn(licence.data);
    // Sets hasLicence together with the values, so a field that is empty from here on is shown as
    // incomplete and not as still unknown.
    this.setState({title_company: invoice_company, invoice_duty, hasLicence: true});
    // With both fields stored, the next visit fills them in at once and does not ask for the
    // licence again.
    void LocalStorage.keep(this.titleKey, {title_company: invoice_company, invoice_duty});
  }

  protected head() {
    return (
      <>
        <NavBar
          title="服务开票"
          showRightTouch
          rightText="开票历史"
          rightAction={() => PushToPage('ServiceInvoiceHistoryPage')}
        />
        {this.hasNothing && <NoticeStrip text="暂无可开票金额，产生平台服务费后即可申请" />}
      </>
    );
  }
  /** Only when the platform says so: the request itself needs no sum. */
  private get hasNothing() {
    // An unknown sum does not count as nothing: the notice and the disabled button need an amount
    // that was given and comes to 0 cents or less.
    const {invoice_amount} = this.state.available ?? {};
    return invoice_amount !== undefined && cents(invoice_amount) <= 0;
  }
  protected foot() {
    const send = {name: this.button, callback: () => this.send(), isOff: this.hasNothing};
    // There is no button before the sum is known, in step with the loading view in fields.
    return this.state.available && <BottomActionBar data={[send]} />;
  }

  protected fields() {
    const {type, title_person, title_company, invoice_duty, invoice_email, available} = this.state;
    if (!available) return <LoadStateView isLoading />;
    return (
      <>
        <Section title="可开票金额">
          <Text style={[s.fw_b, s.c_t, {fontSize: 26}]}>¥{available.invoice_amount ?? '--'}</Text>
          {recordsIn(available.detail).map(({title = '', amount = '0.00'}, at) => (
            <Fact key={at} name={`${title}：`} value={`${amount} 元`} />
          ))}
        </Section>
        <FormCard>
          <TitleKindRow
            isCompany={type === Company}
            onKind={isCompany => this.setState({type: isCompany ? Company : Person})}
          />
          {type === Person && (
            <TextRow
              label="抬头名称"
              required
              field="title"
              maxLength={20}
              value={title_person}
              onChange={this.set('title_person')}
              onBlur={() => this.setState({title_person: withoutBlanks(title_person)})}
            />
          )}
          {type === Company && this.licenceRow('公司抬头', title_company)}
          {type === Company && this.licenceRow('公司税号', invoice_duty)}
          <TextRow
            label="电子邮箱："
            placeholder="请输入电子邮箱"
            required
            field="email"
            kind="noChinese"
            maxLength={30}
            keyboardType="email-address"
            autoCapitalize="none"
            value={invoice_email}
            onChange={this.set('invoice_email')}
          />
        </FormCard>
      </>
    );
  }
  /**
   * An empty value has two meanings. Before the licence was read the row stays blank; afterwards
   * it says that the entry is incomplete and links to the feedback page, since the member cannot
   * type here.
   */
  private licenceRow(name: string, value: string) {
    return (
      <FormRow label={`${name}：`} required field={name}>
        {value || !this.state.hasLicence ? (
          <Text style={[s.fs_15, s.c_3, {lineHeight: 21}]}>{value}</Text>
        ) : (
          <View style={[s.flexRow, s.aCenter, s.flexWrap]}>
            <Text style={[s.fs_13, s.c_9]}>{name}不完整，</Text>
            <Touch
              onPress={() => PushToPage('AddFeedbackPage', {isMyFreeBack: true})}
              hitSlop={10}
              style={[s.flexRow, s.aCenter]}
            >
              <Text style={[s.fs_13, {color: s.colorLink}]}>立即反馈</Text>
              <ChevronRight size={13} color={s.colorLink} />
            </Touch>
          </View>
        )}
      </FormRow>
    );
  }

  protected send() {
    const {type, title_company, invoice_duty, invoice_email} = this.state;
    // Blanks are removed here as well as on blur, so the request does not depend on the field
    // having lost focus first.
    const title_person = withoutBlanks(this.state.title_person);
    const isCompany = type === Company;
    // A check passes when its first entry is truthy, so the tests for the other kind of title pass
    // by themselves. With Person chosen, !isCompany is true and an incomplete licence does not
    // stand in the way. The last entry names the field concerned, matching the field given to its
    // row.
    const fine = this.checks([
      [!isCompany || title_company, '公司抬头信息不完整，请联系客服处理', '公司抬头'],
      [!isCompany || invoice_duty, '公司税号信息不完整，请联系客服处理', '公司税号'],
      [isCompany || title_person, '请输入抬头名称', 'title'],
      [invoice_email, '请输入电子邮箱', 'email'],
      [testEmail(invoice_email), '电子邮箱格式错误，请重新输入', 'email'],
    ]);
    if (!fine) return;
    // A personal title travels in invoice_company too, with an empty tax number, so company
    // details left in state are not sent along.
    const params = {
      invoice_company: isCompany ? title_company : title_person,
      invoice_duty: isCompany ? invoice_duty : '',
      invoice_email,
    };
    void this.write({
      path: 'invoice_open_invoice',
      ...added(params, {
        // Gives added the history to look through for this request: the first page, with up to 20
        // entries.
        list: () => ask('invoice_invoice_history_list', {page: 1, size: 20}),
        rows: list => list,
        id: idOf,
        // Compares with the title that was sent, which is in this field for both kinds.
        is: row => row.invoice_company === params.invoice_company,
      }),
      busy: '',
      says: () => '提交成功',
      fails: '提交失败',
      // Runs after a success. The sum is read again because the request may have used it up, which
      // then disables the button; the form itself stays open.
      done: () => {
        void this.loadAvailable();
        this.forgetWork();
        void LocalStorage.keep(this.emailKey, invoice_email);
        this.call('callback');
      },
    });
  }
}
