import {reads} from '../../../api/contract';

/** What a florist or an organisation earned in a period; amounts are texts with two decimals. */
export interface IncomeSum {
  all_amount?: string;
  /** Of that, by lessons and by classes. */
  lession_income?: string;
  recruit_income?: string;
  /** Learners who paid, and lessons that earned. */
  all_people?: number | string;
  all_lession?: number | string;
}

const info = {server: 'academy', right: 'hy_teacher'} as const;

export const incomeApi = {
  hy_teacher_income_count: reads<{start_time: string; end_time: string; org_id?: number | string}, IncomeSum>(info),
};
