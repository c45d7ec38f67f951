/*
 * Shows one set of entries, newest first, as three timelines: plain, numbered and dashed. Just the
 * second entry carries a text.
 */
import {Timeline} from '../../src/Component/Timeline';

const entries = [
  {title: '订单已送达', time: '2027-01-02 15:20'},
  {title: '花店开始配送', time: '2027-01-02 14:05', text: '配送员：陈阿杰'},
  {title: '花店已接单', time: '2027-01-01 09:30'},
];

export default [
  {title: '订单跟踪', element: <Timeline entries={entries} />},
  {title: '带序号', element: <Timeline entries={entries} numbered />},
  {title: '包裹的路程', element: <Timeline entries={entries} dashed />},
];
