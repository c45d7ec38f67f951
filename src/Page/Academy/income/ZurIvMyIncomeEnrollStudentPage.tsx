/*
 * Lists the classes that have earned, on the frame of `IncomeListPage`.
 */
import {ask} from '../../../api/ask';
import type {HyRecruitItem} from '../../../model/enrolment';
import {IncomeListPage} from './IncomeListPage';
import {ZurIvIncomeStudentItem} from './incomeRows';

export default class ZurIvMyIncomeEnrollStudentPage extends IncomeListPage<HyRecruitItem> {
  protected title = '收益招生';
  protected keyOf = ({recruit_id}: HyRecruitItem) => String(recruit_id);
  /**
   * Unlike the other two income lists, this request takes no `org_id`, only the page and its size.
   */
  protected load = (page: number, size: number) => ask('hy_teacher_income_recruit', {page, size});
  protected renderRow = (row: HyRecruitItem, {index}: {index: number}) => (
    <ZurIvIncomeStudentItem data={row} index={index} />
  );
}
