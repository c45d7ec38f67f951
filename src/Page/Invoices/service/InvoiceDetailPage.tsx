/*
 * Reads one service invoice by the id from the route and draws it as a list of facts, followed by
 * its items. Loading and the reaction to a failed read are left to RecordPage, which is given
 * load, unread and draw.
 */
import {Text} from 'react-native';
import {ask} from '../../../api/ask';
import {Fact, Section} from '../../../Component/Fact';
import {RecordPage} from '../../../Component/RecordPage';
import * as s from '../../../style';
import {isOn, recordsIn} from '../../../util';
import {type ServiceInvoiceRecord, Yuan} from './serviceInvoice';

/** One invoice of the platform itself. */
export default class InvoiceDetailPage extends RecordPage<{id?: string | number}, ServiceInvoiceRecord> {
  protected title = '开票详情';
  protected unread = {says: '获取数据失败', closes: 2};
  /**
   * A missing id is sent as an empty string, so the parameter is present in the request either
   * way.
   */
  protected load = () => ask('invoice_invoice_detail', {inv_id: this.params.id ?? ''});
  protected draw(record: ServiceInvoiceRecord) {
    // The section for the items is left out when there are none. An empty total, in contrast, is
    // shown as 0.00 元.
    const detail = recordsIn(record.detail);
    return (
      <>
        <Section title="发票信息:">
          <Text style={[s.fs_13, s.c_6, s.mb_4]}>{record.add_time}</Text>
          <Fact name="申请序号：" value={record.id} />
          <Fact name="发票抬头：" value={record.invoice_company} />
          <Fact name="发票税号：" value={record.invoice_duty} />
          <Fact name="发票金额：" value={`${record.invoice_amount || '0.00'} 元`} />
          <Fact name="发票类型：" value={isOn(record.invoice_type) ? '增值税电子发票' : '普通发票'} />
          <Fact name="收件邮箱：" value={record.invoice_email} />
        </Section>
        {detail.length > 0 && (
          <Section title="发票明细:">
            {detail.map(({title = '', amount}, at) => (
              <Fact key={at} name={`${title}：`}>
                <Yuan amount={amount} size={14} />
              </Fact>
            ))}
          </Section>
        )}
      </>
    );
  }
}
