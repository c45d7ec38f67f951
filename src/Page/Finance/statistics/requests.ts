import {type Answer, ask} from '../../../api/ask';
import type {TrendPoint} from '../../../Component/figures/LineChart';
import type {Days} from '../../../services/days';

/** The period as the servers want it. */
export const between = ({start, end}: Days) => ({start_time: start, end_time: end});

/** How a figure went, by its field's name. */
export const trend = (type: string, range: Days): Promise<Answer<TrendPoint[]>> =>
  ask('member_caiwu_count_get_trend_data', {type, ...between(range)});
