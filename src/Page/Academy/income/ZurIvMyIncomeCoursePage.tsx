/*
 * Lists every lesson and collection that has earned, on the frame of `IncomeListPage`.
 */
import {ask} from '../../../api/ask';
import {actingOrgId} from '../../../services/academy';
import type {LessonIncome} from './api';
import {IncomeListPage} from './IncomeListPage';
import {ZurIvIncomeCourseItem} from './incomeRows';

export default class ZurIvMyIncomeCoursePage extends IncomeListPage<LessonIncome> {
  protected title = '收益课程';
  /**
   * Both kinds share the list, so the key joins kind and id: 1 and 12 give '1 12', apart from '0
   * 12'.
   */
  protected keyOf = ({is_collection, lession_id}: LessonIncome) => `${is_collection} ${lession_id}`;
  protected load = (page: number, size: number) =>
    ask('hy_teacher_income_lession', {page, size, org_id: actingOrgId()});
  protected renderRow = (row: LessonIncome, {index}: {index: number}) => (
    <ZurIvIncomeCourseItem data={row} index={index} />
  );
}
