/*
 * Shows four drop-down menus above a list: three status filters and the order. The filter itself
 * belongs to the parent; a choice is merged into `value` and sent back complete through
 * `callback`. Only the chosen order is also remembered here, for the menu to show.
 */
import {type ReactNode, useState} from 'react';
import {DropDownBar} from '../../../../Component/DropDownBar';
import type {RecruitQuery} from '../api';

export type RecruitFilter = Pick<RecruitQuery, 'audit_status' | 'apply_status' | 'recruit_status' | 'filter_tab'>;

const ALL = '0';
/**
 * An option's value is its position, so the second label gets '1'. The order of the labels is
 * therefore part of what is sent: moving or inserting one changes the meaning of those after it.
 */
const optionsOf = (...labels: string[]) => labels.map((label, at) => ({value: String(at), label}));
const filters: [name: keyof RecruitFilter, title: string, options: ReturnType<typeof optionsOf>][] = [
  ['audit_status', '审核状态', optionsOf('不限', '审核中', '审核通过', '审核不通过')],
  ['apply_status', '报名状态', optionsOf('不限', '未开始', '报名中', '已结束')],
  ['recruit_status', '开课状态', optionsOf('不限', '待开课', '开课中', '已结课')],
];
const orders = [
  {value: '', label: '默认排序'},
  {value: '1', label: '最新排序'},
  {value: '2', label: '播放最多'},
];

interface Props {
  value: RecruitFilter;
  /** Hears of all four choices at each change. */
  callback: (filter: RecruitFilter) => void;
  children: ReactNode;
}
/** Which of its classes an organisation looks at. */
export const HyRecruitFilterBar = ({value, callback, children}: Props) => {
  // What was chosen; the servers know the default order by the number of another one.
  const [order, setOrder] = useState('');
  const change = (choice: RecruitFilter) => {
    // The new choice is spread last and wins over the old value.
    const next = {...value, ...choice};
    callback({
      audit_status: next.audit_status ?? ALL,
      apply_status: next.apply_status ?? ALL,
      recruit_status: next.recruit_status ?? ALL,
      filter_tab: next.filter_tab || '1',
    });
  };
  return (
    <DropDownBar
      menus={[
        ...filters.map(([name, title, options]) => ({
          title,
          options,
          none: ALL,
          value: String(value[name] ?? ALL),
          onChange: (choice: string) => change({[name]: choice}),
        })),
        {
          title: '默认排序',
          options: orders,
          value: order,
          // Choosing 默认排序 passes '', which `change` turns into '1', the same as 最新排序. The menu
          // could not tell the two apart from `value`, hence the separate state.
          onChange: filter_tab => {
            setOrder(filter_tab);
            change({filter_tab});
          },
        },
      ]}
    >
      {children}
    </DropDownBar>
  );
};
