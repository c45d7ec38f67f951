/*
 * Shows the chip row in four setups: one choice, several choices in columns, a scrolling row, and
 * options with counts. Each wrapper component owns its selection and passes it back as value, so a
 * tap shows up only once onChange has stored it. A string value goes with a single choice and an
 * array with several.
 */
import {useState} from 'react';
import {Chips} from '../../src/Component/Chips';
import * as s from '../../src/style';

const Period = () => {
  const [value, setValue] = useState('today');
  return (
    <Chips
      style={[s.bgc_w, s.p_12]}
      value={value}
      onChange={setValue}
      options={[
        {value: 'today', label: '今日'},
        {value: 'week', label: '近7天'},
        {value: 'month', label: '近30天'},
        {value: 'own', label: '自定义'},
      ]}
    />
  );
};
/**
 * Eight options at columns={4} fill two rows.
 */
const Flowers = () => {
  const [values, setValues] = useState<string[]>(['玫瑰']);
  return (
    <Chips
      style={[s.bgc_w, s.p_12]}
      columns={4}
      value={values}
      onChange={setValues}
      options={['玫瑰', '百合', '康乃馨', '绣球', '向日葵', '洋桔梗', '满天星', '尤加利叶']}
    />
  );
};

const Kinds = () => {
  // The start value is the fourth of nine options, so the row opens with its choice away from the
  // left end.
  const [value, setValue] = useState('充值');
  return (
    <Chips
      scrolls
      style={s.bgc_w}
      value={value}
      onChange={setValue}
      options={['全部', '保证金', '收款', '充值', '提现', '订单收入', '订单支出', '邀请返现', '接单补贴']}
    />
  );
};

const Cases = () => {
  // '' matches none of the option values, so no chip starts chosen.
  const [value, setValue] = useState('');
  return (
    <Chips
      scrolls
      style={s.bgc_w}
      value={value}
      onChange={setValue}
      options={[
        {value: '1', label: '待处理', count: 3},
        {value: '2', label: '待确认', count: 120},
        {value: '3', label: '已退款'},
      ]}
    />
  );
};

export default [
  {title: '选一个', element: <Period />},
  {title: '选多个，四列等宽', element: <Flowers />},
  {title: '一行，可左右滑动，选中的居中', element: <Kinds />},
  {title: '带数量', element: <Cases />},
];
