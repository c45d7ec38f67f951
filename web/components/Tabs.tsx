/*
 * Shows tabs that share the width, and a longer row that scrolls.
 */
import {useState} from 'react';
import {Tabs} from '../../src/Component/Tabs';
import * as s from '../../src/style';

/**
 * Without counts, as in the longer row, the tabs get undefined. The index is state of each
 * Example, so the two rows move separately.
 */
const Example = ({tabs, counts}: {tabs: string[]; counts?: number[]}) => {
  const [index, setIndex] = useState(0);
  return <Tabs tabs={tabs} counts={counts} index={index} onChange={setIndex} style={s.bgc_w} />;
};

export default [
  {title: '平分宽度', element: <Example tabs={['待接单', '配送中', '已完成']} counts={[3, 0, 120]} />},
  {
    title: '超出时滚动，选中的移到中间',
    element: (
      <Example tabs={['推荐', '花束制作', '花篮', '婚礼花艺', '商务用花', '绿植养护', '包装技巧', '开店经营']} />
    ),
  },
];
