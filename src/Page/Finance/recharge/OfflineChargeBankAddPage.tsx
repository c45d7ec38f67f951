/*
 * Registers a bank card or an Alipay account from which the member remits, and hands the stored
 * account back to whoever opened the page. What is typed lives in the state, from which `fields`
 * draws the rows and `send` checks and writes them. The account is recognised by its number alone,
 * first to tell whether the write took effect and then to find the full record for `callBack`.
 */
import {ask} from '../../../api/ask';
import {behindHud} from '../../../api/waiting';
import {Chips} from '../../../Component/Chips';
import {FormCard, FormPage, FormRow, TextRow} from '../../../Component/forms';
import {among, shows} from '../../../services/proof';
import {recordsIn, testEmail, testMobile} from '../../../util';
import type {FinanceRoutes} from '../routes';
import {ALIPAY} from '../withdraw/accounts';
import {BankRow} from '../withdraw/BankRow';
import {type RemitAccount, RemitAccountType} from './remit';

interface State {
  type: RemitAccountType;
  bank_name: string;
  bank_no: string;
  bank_user: string;
}
const types = [
  {value: RemitAccountType.bank, label: '银行卡'},
  {value: RemitAccountType.alipay, label: '支付宝'},
];

/** A new account from which the member remits. */
export default class OfflineChargeBankAddPage extends FormPage<FinanceRoutes['OfflineChargeBankAddPage'], State> {
  /**
   * A bank card is preset, so the form opens with the row for the bank. Switching the type empties
   * `bank_no`, because a card number and an Alipay account follow different rules; the name stays.
   */
  state: State = {type: RemitAccountType.bank, bank_name: '', bank_no: '', bank_user: ''};
  protected title = '添加打款账户';
  protected button = '保存';

  protected fields() {
    const {type, bank_name, bank_no, bank_user} = this.state;
    const isBank = type === RemitAccountType.bank;
    return (
      <FormCard>
        <FormRow label="账户类型">
          <Chips options={types} value={type} onChange={type => this.setState({type, bank_no: ''})} />
        </FormRow>
        <TextRow
          label="账户姓名"
          required
          field="bank_user"
          maxLength={30}
          value={bank_user}
          onChange={this.set('bank_user')}
        />
        {isBank && <BankRow value={bank_name} onChange={this.set('bank_name')} />}
        <TextRow
          label={isBank ? '银行卡号' : '支付宝号'}
          required
          field="bank_no"
          kind={isBank ? 'number' : undefined}
          maxLength={30}
          value={bank_no}
          onChange={this.set('bank_no')}
        />
      </FormCard>
    );
  }

  protected send() {
    const {type, bank_name, bank_no, bank_user} = this.state;
    const isBank = type === RemitAccountType.bank;
    // A card needs 12 to 19 digits and nothing else: 6225880000001234 has 16 and passes, while a
    // space inside makes it fail. The bank is asked for only with a card, since an Alipay account
    // has no such row to fill in.
    const fine = this.checks([
      [bank_user.trim(), '请输入账户姓名', 'bank_user'],
      [!isBank || bank_name.trim(), '请输入开户银行', 'bank_name'],
      isBank
        ? [/^\d{12,19}$/.test(bank_no), '请输入正确的银行卡号', 'bank_no']
        : [testEmail(bank_no) || testMobile(bank_no), '请输入正确的支付宝账号', 'bank_no'],
    ]);
    if (!fine) return;
    // Compares with the very `bank_no` that is sent below, so the number must not be reformatted
    // in one place only.
    const isNew = (account: RemitAccount) => account.bank_no === bank_no;
    void this.write({
      path: 'newfinance_offline_account_add',
      params: {account_type: type, bank_name: isBank ? bank_name.trim() : ALIPAY, bank_no, bank_user: bank_user.trim()},
      cover: true,
      says: '添加成功',
      fails: '添加失败',
      made: shows('newfinance_offline_account_list', {}, accounts => among(accounts, isNew)),
      // The answer does not hold the new account's id, so it is looked up in the list.
      done: async () => {
        const {data} = await this.latest('accounts', behindHud(ask('newfinance_offline_account_list')));
        const account = recordsIn(data).find(isNew);
        // If the list does not show the number, the opener hears nothing, yet the page closes all
        // the same.
        if (account) this.call('callBack', account);
        this.close(1);
      },
    });
  }
}
