import {reads} from '../../../api/contract';
import type {AcademyPage, Code} from '../../../model/academy';
import type {HyRecruitItem} from '../../../model/enrolment';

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

/** All that came in so far, as texts with two decimals. */
export interface TopIncome {
  /** What the balance holds for a withdrawal. */
  cashable_income?: string;
  yestoday_income?: string;
  historical_return?: string;
  seven_days_data?: DayIncome[];
}
export interface DayIncome {
  /** "yyyy-MM-dd". */
  date_str?: string;
  all_amount?: string;
}
/** What one lesson or collection has earned. */
export interface LessonIncome {
  lession_id?: Code;
  is_collection?: Code;
  lession_name?: string;
  type_text?: string;
  /** In words. */
  lession_type?: string;
  lession_img?: string;
  show_learn_nums?: Code;
  duration?: string;
  income_amount?: string;
}
/** What one buyer has brought. */
export interface IncomeRecord {
  buy_txt?: string;
  add_time?: string;
  divede_txt?: string;
  income_amount?: string;
}

const info = {server: 'academy', right: 'hy_teacher'} as const;
interface Whose {
  org_id: Code;
}
interface Page {
  page: number;
  size: number;
}

export const incomeApi = {
  hy_teacher_top_income: reads<Whose, TopIncome>(info),
  hy_teacher_income_count: reads<Whose & {start_time: string; end_time: string}, IncomeSum>(info),
  hy_teacher_income_lession: reads<Whose & Page, AcademyPage<LessonIncome>>(info),
  hy_teacher_income_record: reads<Whose & Page, AcademyPage<IncomeRecord>>(info),
  hy_teacher_income_recruit: reads<Page, AcademyPage<HyRecruitItem>>(info),
};
