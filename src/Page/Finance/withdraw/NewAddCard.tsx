/*
 * Collects a bank account and sends it to be added as a withdrawal target. The account type steers
 * both the form and the sending: a personal card bears the member's verified name, which can't be
 * edited here, while a company account bears a typed name. Camera, list of known cards and
 * keyboard all write to the same bank_name and bank_no in the state, so whichever comes last wins.
 * Nothing is judged until send, which checks the state as a whole and then writes it.
 */
import {ScanLine} from 'lucide-react-native';
import {createRef} from 'react';
import {Text} from 'react-native';
import {ask} from '../../../api/ask';
import {Chips} from '../../../Component/Chips';
import {CityAreaChooser} from '../../../Component/CityAreaChooser';
import {ChoiceRow, FormCard, FormPage, FormRow, TextRow} from '../../../Component/forms';
import {Touch} from '../../../Component/Touch';
import {toast} from '../../../host/toast';
import {PushToPage} from '../../../navigation';
import {prepareReader, readDocument, UserAuthOCRType} from '../../../services/ocr';
import {among, shows} from '../../../services/proof';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import type {FinanceRoutes} from '../routes';
import {askVerifiedName, BankType, bankNames, cardsOf, NAME_UNKNOWN, type WithdrawAccount} from './accounts';
import {BankRow} from './BankRow';

interface State {
  /**
   * Changing the type changes this value alone: a company name or number already entered stays,
   * and send picks what fits the type.
   */
  type: BankType;
  /** The member's verified name, which a card of his own must bear; undefined while it isn't known. */
  realname?: string;
  company: string;
  bank_name: string;
  bank_no: string;
  area: {id: string; name: string};
  known: WithdrawAccount[];
}
const types = [
  {value: BankType.Person, label: '个人账户'},
  {value: BankType.Company, label: '对公账户'},
];

/** A bank card that money can be withdrawn to: read by the camera, or typed. */
export default class NewAddCard extends FormPage<FinanceRoutes['NewAddCard'], State> {
  state: State = {
    type: BankType.Person,
    company: '',
    bank_name: '',
    bank_no: '',
    area: {id: '', name: ''},
    known: [],
  };
  protected title = '添加银行卡';
  private areas = createRef<CityAreaChooser>();

  componentDidMount() {
    prepareReader(this);
    // Neither read waits for the other, so a slow list of known cards doesn't hold up the name.
    this.readAsMember(() => {
      void this.loadKnown();
      void this.loadName();
    });
  }
  /**
   * Also called by send when the name is still missing, so an undefined result here is not final.
   */
  private loadName = async () => this.setState({realname: await this.latest('name', askVerifiedName())});

  private scan = () =>
    void readDocument(UserAuthOCRType.bankCard, ({error = 0, bankCardNumber = '', bankName = ''}) => {
      // The reader answers later, when the member may have left; nothing may be shown or stored
      // for him then.
      if (this.gone) return;
      // A missing error counts as 0 and a missing number as '', so a reading without a number
      // fails even if no error came with it. The fields keep what they held.
      if (error < 0 || !bankCardNumber) return toast('银行卡识别失败，请手动输入');
      const read = String(bankName);
      // Spaces and dashes go, since send accepts digits only: "6222 0000 1111 0001" becomes
      // 6222000011110001. A read "招商" turns into 招商银行, the first known name containing it; an
      // unknown bank stays as read. The test for an empty name is needed because every string
      // includes '', which would otherwise pick the first bank.
      this.setState({
        bank_no: String(bankCardNumber).replace(/\D/g, ''),
        // The reader knows banks by their short names.
        bank_name: bankNames.find(name => read && name.includes(read)) ?? read,
      });
    });
  private chooseArea = () =>
    this.areas.current?.show({
      callback: (province, city, area) => {
        // The narrowest level with an id is the one sent: the area, else the city, else the
        // province. Without any id the state gets '', which send refuses.
        const last = [area, city, province].find(({area_id}) => area_id);
        const names = [province, city, area].map(({area_name}) => area_name).filter(Boolean);
        // The Set drops repeated names, as where province and city are called the same: 北京市, 北京市,
        // 海淀区 is shown as "北京市 海淀区".
        this.setState({area: {id: String(last?.area_id ?? ''), name: [...new Set(names)].join(' ')}});
      },
    });

  /** Offers the cards from which the member has remitted money. */
  private loadKnown = async () => {
    const {data} = await this.latest('known', ask('newfinance_offline_account_list', {}, {waits: true}));
    // Alipay accounts are taken out, as this form is for banks. An empty list hides the row that
    // offers the cards.
    this.setState({known: cardsOf(recordsIn(data))});
  };
  private chooseKnown = () =>
    PushToPage('ChooseBankPage', {
      data: this.state.known,
      // Only bank and number are taken over; the account type, company and area stay as they were.
      callback: ({bank_name, bank_no}) => this.setState({bank_name, bank_no}),
    });

  protected fields() {
    const {type, realname, company, bank_name, bank_no, area, known} = this.state;
    const isPerson = type === BankType.Person;
    return (
      <>
        <FormCard>
          <FormRow label="账户类型">
            <Chips options={types} value={type} onChange={this.set('type')} />
          </FormRow>
          {isPerson ? (
            <FormRow label="持卡人" field="name">
              <Text style={[s.fs_15, s.fw_m, s.c_3]}>{realname}</Text>
            </FormRow>
          ) : (
            <TextRow
              label="公司名称"
              required
              field="name"
              maxLength={50}
              value={company}
              onChange={this.set('company')}
            />
          )}
          {known.length > 0 && (
            <ChoiceRow label="已有卡片" placeholder="选择汇款用过的银行卡" onPress={this.chooseKnown} />
          )}
          <TextRow
            label="银行卡号"
            required
            field="bank_no"
            kind="number"
            maxLength={isPerson ? 19 : 30}
            value={bank_no}
            onChange={this.set('bank_no')}
            right={
              <Touch label="识别银行卡" onPress={this.scan} hitSlop={10}>
                <ScanLine size={20} color={s.colorTheme} />
              </Touch>
            }
          />
          <BankRow value={bank_name} onChange={this.set('bank_name')} />
          <ChoiceRow label="开户地区" required field="area" value={area.name} onPress={this.chooseArea} />
        </FormCard>
        <Text style={[s.fs_12, s.c_9, s.ph_4, {lineHeight: 18}]}>
          请填写本人实名认证名下的银行卡，信息有误会导致提现失败
        </Text>
        <CityAreaChooser ref={this.areas} isShowAll="0" />
      </>
    );
  }

  protected send() {
    const {type, realname, company, bank_name, bank_no, area} = this.state;
    const isPerson = type === BankType.Person;
    // An undefined name means that it couldn't be read, so it is asked for again and the member
    // has to press once more. An empty name is a real answer, that he isn't verified, and goes on
    // to the checks, which tell him so.
    if (isPerson && realname === undefined) {
      void this.loadName();
      return toast(NAME_UNKNOWN);
    }
    const bank_user = (isPerson ? realname : company.trim()) ?? '';
    // A falsy first entry refuses the form with the words beside it. Both kinds of holder share
    // the field "name", as only one of the two rows is on screen. The lengths depend on the type:
    // 15 digits pass for a company (8 to 30) but not for a person (16 to 19). This also catches a
    // long number typed before the type was changed.
    const fine = this.checks([
      [bank_user, isPerson ? '请先完成实名认证' : '请输入公司名称', 'name'],
      [isPerson ? /^\d{16,19}$/.test(bank_no) : /^\d{8,30}$/.test(bank_no), '请输入正确的银行卡号', 'bank_no'],
      [bank_name.trim(), '请输入开户银行', 'bank_name'],
      [area.id, '请选择开户地区', 'area'],
    ]);
    if (!fine) return;
    // The new card's id isn't known here, so the condition in "made" recognises it in bank/index
    // by the number just sent.
    void this.write({
      path: 'bank/add_new',
      params: {type, bank_name: bank_name.trim(), bank_no, bank_user, area_id: area.id},
      cover: true,
      fails: '添加失败',
      made: shows('bank/index', {}, cards => among(cards, card => card.bank_no === bank_no)),
      // An empty msg falls back to the fixed words too, because of || rather than ??.
      done: ({msg}) => this.finish({message: msg || '添加成功'}),
    });
  }
}
