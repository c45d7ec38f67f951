/*
 * Builds the starting bank accounts, remittance accounts, recharges, pay codes and purses. The
 * paid recharges are derived from the movements passed in, so those have to be seeded first, and
 * the list of recharges then agrees with the balance history. Movements whose text is FOR_DEPOSIT
 * are left out, because that money went straight into a deposit.
 */
import type {Cents} from '../members/records';
import {DAY} from '../world';
import {FOR_DEPOSIT} from './account';
import type {BankAccount, PurseRecords, Recharge} from './purseRecords';
import {MoneyKind, type Movement} from './records';

export function seedPurse(start: number, movements: Movement[]): PurseRecords {
  // The defaults describe a person's Alipay account and `own` is spread last, so the first row
  // passes only its number while cards also replace the bank name.
  const account = (id: number, member_id: string, bank_user: string, own: Partial<BankAccount>): BankAccount => ({
    id: String(id),
    member_id,
    bank_name: '支付宝',
    bank_no: '',
    bank_user,
    type: '1',
    area_id: '',
    is_default: false,
    is_wrong: false,
    ...own,
  });
  // A derived row takes its number from the movement, so lg_id 20001 becomes CZ20001.
  const recharge = (sn: string, member_id: string, amount: Cents, time: number, own: Partial<Recharge> = {}) => ({
    sn: `CZ${sn}`,
    member_id,
    amount,
    payment_name: '支付宝',
    state: 'paid' as const,
    refusal: '',
    time,
    remark: '',
    ...own,
  });
  // Recharge 903 is written by hand because a refused remittance moved no balance and so has no
  // movement. Amounts are in cents: its 50000 is 500 yuan, and the bonus of 100 is 1 yuan.
  return {
    bank_accounts: [
      account(881, '10001', '苏芷遥', {bank_no: 'suzhiyao@mail.example'}),
      account(882, '10001', '苏芷遥', {bank_name: '中国银行', bank_no: '6216610200001234567', is_default: true}),
      account(883, '10001', '苏芷遥', {bank_name: '招商银行', bank_no: '6225880100005678', is_wrong: true}),
      account(884, '10002', '叶闻溪', {bank_name: '中国工商银行', bank_no: '6222021200009876543'}),
    ],
    remit_accounts: [
      {
        id: '891',
        member_id: '10002',
        account_type: '1',
        bank_name: '中国工商银行',
        bank_no: '6222021200009876543',
        bank_user: '叶闻溪',
      },
    ],
    recharges: [
      ...movements
        .filter(({kind, desc}) => kind === MoneyKind.recharge && desc !== FOR_DEPOSIT)
        .map(({lg_id, member_id, amount, time}) => recharge(lg_id, member_id, amount, time)),
      recharge('903', '10002', 50000, start - 8 * DAY, {
        payment_name: '线下汇款',
        state: 'refused',
        refusal: '未查询到该笔汇款',
      }),
    ],
    pay_codes: [
      {code: 'web88', sn: 'PC202600880001', title: '余额充值', amount: 8800, paid_at: 0, payment_name: ''},
      {
        code: 'web66',
        sn: 'PC202600660001',
        title: '优先抢单购买',
        amount: 6600,
        paid_at: start - 2 * DAY,
        payment_name: '支付宝',
      },
    ],
    purses: [{member_id: '10002', bonus: 100, vip_withdrawals: 3, alert: true, alert_amount: '1000'}],
  };
}
