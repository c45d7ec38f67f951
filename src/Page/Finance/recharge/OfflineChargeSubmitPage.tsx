/*
 * Collects account, amount, time, vouchers and a remark, and reports them as one remittance. The
 * account comes from the card sheet, the time from two dialogs in a row, and the pictures from a
 * grid that is asked at sending whether some are still missing on the platform. `send` checks
 * everything, writes, and leads to the list of recharges. The recharge log serves as proof that
 * the report arrived.
 */
import {createRef} from 'react';
import {View} from 'react-native';
import {ask} from '../../../api/ask';
import {DateTimePickerModal} from '../../../Component/DateTimePickerModal';
import {ChoiceRow, CountedText, FormCard, FormPage, TextRow} from '../../../Component/forms';
import {type Picture, PictureGrid} from '../../../Component/PictureGrid';
import {added} from '../../../services/proof';
import * as s from '../../../style';
import {cents, dateFtt, dateWithString} from '../../../util';
import type {FinanceRoutes} from '../routes';
import {ALIPAY, lastDigits, maskedAlipay} from '../withdraw/accounts';
import {OfflineChargeCardModal} from './OfflineChargeCardModal';
import {RemitTimePickerModal} from './RemitTimePickerModal';
import type {RemitAccount} from './remit';

interface State {
  /**
   * Null until one is chosen, and again when the chosen one is deleted in the sheet.
   */
  account: RemitAccount | null;
  amount: string;
  /** "yyyy-MM-dd HH:mm" */
  time: string;
  remark: string;
  images: Picture[];
}
/**
 * 183 days in milliseconds, 15,811,200,000: the earliest day offered lies that far back.
 */
const HALF_A_YEAR = 183 * 24 * 3600 * 1000;

/** Reports a remittance, so that the platform looks for it and puts it onto the balance. */
export default class OfflineChargeSubmitPage extends FormPage<FinanceRoutes['OfflineChargeSubmitPage'], State> {
  state: State = {account: null, amount: '', time: '', remark: '', images: []};
  protected title = '提交打款记录';
  private cards = createRef<OfflineChargeCardModal>();
  private pictures = createRef<PictureGrid>();

  /** The day first, then the time, from which a way leads back to the day. */
  private chooseTime = async (): Promise<void> => {
    const date = await this.dialog(DateTimePickerModal, {
      mode: 'date',
      title: '请选择汇款日期',
      minDate: new Date(Date.now() - HALF_A_YEAR),
      maxDate: new Date(),
    });
    // Without a day the second dialog is not opened and `time` takes over the empty answer.
    const time = date && (await this.dialog(RemitTimePickerModal, {date}));
    // Only null leads back to the day. It must stay distinct from undefined, which ends the choice
    // and keeps the time set before.
    if (time === null) return this.chooseTime();
    if (time) this.setState({time: `${dateFtt('yyyy-MM-dd', date)} ${time}`});
  };

  protected fields() {
    const {account, amount, time, remark, images} = this.state;
    // Reads, for instance, 招商银行 尾号1234. An Alipay account is told by its `bank_name`, which the
    // adding page fills with `ALIPAY`; its number is shown masked.
    const from =
      account &&
      `${account.bank_name} ${account.bank_name === ALIPAY ? maskedAlipay(account.bank_no) : `尾号${lastDigits(account.bank_no)}`}`;
    return (
      <>
        <FormCard>
          <ChoiceRow
            label="打款账户"
            required
            field="account"
            value={from}
            onPress={() => this.cards.current?._show()}
          />
          <TextRow
            label="打款金额"
            required
            field="amount"
            kind="price"
            maxLength={11}
            right="元"
            value={amount}
            onChange={this.set('amount')}
          />
          <ChoiceRow label="汇款时间" required field="time" value={time} onPress={this.chooseTime} />
        </FormCard>
        <FormCard title="打款凭证">
          <View style={s.pv_12}>
            <PictureGrid
              ref={this.pictures}
              pictures={images}
              max={3}
              onChange={this.set('images')}
              addText="上传凭证"
            />
          </View>
        </FormCard>
        <FormCard title="备注">
          <CountedText max={100} value={remark} onChange={this.set('remark')} placeholder="选填，如汇款附言" />
        </FormCard>
        <OfflineChargeCardModal
          ref={this.cards}
          callback={this.set('account')}
          deleteCallback={({id}) => id === account?.id && this.setState({account: null})}
        />
      </>
    );
  }

  protected send() {
    const {account, amount, time, remark, images} = this.state;
    // Holds a message while pictures are not ready, else an empty string. The last check uses it
    // both as condition and as text.
    const unsent = this.pictures.current?.unsent() ?? '';
    // The picker stops at today, but a later hour of today can still be chosen, hence the
    // comparison with the clock. The array is built before any check runs, so `dateWithString` is
    // also called while `time` is empty.
    const fine = this.checks([
      [account, '请选择打款账户', 'account'],
      [Number(amount) > 0, '请输入正确的金额', 'amount'],
      [time, '请选择汇款时间', 'time'],
      [dateWithString(time).getTime() <= Date.now(), '汇款时间不能晚于当前时间', 'time'],
      [!unsent, unsent],
    ]);
    if (!fine) return;
    // The account cannot be null here, as the first check has asked for it. Pictures go by name,
    // joined with commas: two of them become 'a,b'.
    const params = {
      account_id: account!.id,
      amount,
      remit_time: time,
      remark,
      images: images.map(({name}) => name).join(','),
    };
    void this.write({
      path: 'newfinance_offline_recharge_add',
      ...added(params, {
        // How the new entry is recognised: the first 20 rows of the log are read, told apart by
        // `pdr_sn`, and matched by amount.
        list: () => ask('newfinance_recharge_log', {page: 1, pagesize: 20}),
        rows: ({list}) => list,
        id: ({pdr_sn}) => pdr_sn,
        // Compared in cents because the spelling differs: '3000' typed and '3000.00' listed are
        // both 300000.
        is: ({pdr_amount}) => cents(pdr_amount) === cents(amount),
      }),
      cover: true,
      says: '提交成功',
      fails: '提交失败',
      done: () => this.closeTo('OfflineChargeListPage', {}, 1),
    });
  }
}
