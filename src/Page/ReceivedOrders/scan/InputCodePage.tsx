/*
 * Looks up a coupon by a code typed by hand and moves on to the result screen. The text lives in
 * state.code; send checks its length before it asks, and a lookup that fails leaves the form open
 * under the message that came back.
 */
import {Text} from 'react-native';
import {FormCard, FormPage, TextRow} from '../../../Component/forms';
import {toast} from '../../../host/toast';
import * as s from '../../../style';
import {findCoupon} from '../coupons/findCoupon';

/** A coupon's code typed in, where it cannot be scanned. */
export default class InputCodePage extends FormPage<object, {code: string}> {
  state = {code: ''};
  protected title = '输入券码';
  protected button = '查询';

  protected fields() {
    return (
      <>
        <FormCard>
          <TextRow
            label="券码"
            required
            field="code"
            kind="number"
            autoFocus
            maxLength={13}
            placeholder="请输入10位或13位券码"
            value={this.state.code}
            onChange={this.set('code')}
          />
        </FormCard>
        <Text style={[s.fs_13, s.c_9, s.ph_12, s.mt_12]}>短视频平台的团购券请扫描顾客分享的二维码。</Text>
      </>
    );
  }

  protected send() {
    const {code} = this.state;
    // Only the length is tested here: 10245 has 5 characters and stops with the message, while
    // 1024588812 has 10 and is looked up.
    if (!this.checks([[[10, 13].includes(code.length), '请输入10位或13位券码', 'code']])) return;
    return this.submit(async () => {
      const {ok, data, msg} = await this.latest('coupon', findCoupon({code, type: 'mttg'}));
      if (ok) this.closeTo('WriteCodeResultPage', {data: data ?? {}});
      else toast(msg);
    });
  }
}
