/*
 * Lists the single income records, on the frame of `IncomeListPage`; they carry no id, so `keyOf`
 * stays as inherited.
 */
import {ask} from '../../../api/ask';
import {actingOrgId} from '../../../services/academy';
import type {IncomeRecord} from './api';
import {IncomeListPage} from './IncomeListPage';
import {ZurIvIncomeDetailItem} from './incomeRows';

export default class ZurIvMyIncomeDetailPage extends IncomeListPage<IncomeRecord> {
  protected title = '收益明细';
  /**
   * The organisation is read at each call, so a reload follows a changed role.
   */
  protected load = (page: number, size: number) => ask('hy_teacher_income_record', {page, size, org_id: actingOrgId()});
  protected renderRow = (row: IncomeRecord, {index}: {index: number}) => (
    <ZurIvIncomeDetailItem data={row} index={index} />
  );
}
