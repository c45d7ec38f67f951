/*
 * Bars with one, two and three buttons; between them the entries leave out the name, the callback
 * or the colors, since each is optional.
 */
import {BottomActionBar} from '../../src/Component/BottomActionBar';
import {toast} from '../../src/host/toast';

export default [
  {title: '一个按钮', element: <BottomActionBar data={[{callback: () => toast('确定')}]} />},
  {
    title: '两个和三个按钮',
    element: (
      <>
        <BottomActionBar data={[{callback: () => toast('取消')}, {name: '确认提交', callback: () => toast('提交')}]} />
        <BottomActionBar data={[{name: '转移'}, {name: '修改'}, {name: '发布', colors: ['#00B28B', '#29A770']}]} />
      </>
    ),
  },
];
