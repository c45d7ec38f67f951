/*
 * Shows a menu of time ranges. On opening it gets the current choice, a handler for the new one
 * and a top position of 160.
 */
import {createRef} from 'react';
import {TimeScreenSelector} from '../../src/Component/TimeScreenSelector';
import {toast} from '../../src/host/toast';
import {opens} from '../opens';

const menu = createRef<TimeScreenSelector>();

export default [
  {
    title: '时间范围菜单',
    element: (
      <>
        {opens({时间范围: () => menu.current?._show({type: 'THREE_DAYS'}, ({title}) => toast(title), {top: 160})})}
        <TimeScreenSelector ref={menu} closeCallback={() => toast('没有选择')} />
      </>
    ),
  },
];
