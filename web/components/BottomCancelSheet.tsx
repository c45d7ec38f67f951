/*
 * The action is handed over when the sheet is opened, while its text is a fixed prop.
 */
import {createRef} from 'react';
import {BottomCancelSheet} from '../../src/Component/BottomCancelSheet';
import {toast} from '../../src/host/toast';
import {opens} from '../opens';

const sheet = createRef<BottomCancelSheet>();

export default [
  {
    title: '一个操作',
    element: (
      <>
        {opens({删除动态: () => sheet.current?._show(() => toast('已删除'))})}
        <BottomCancelSheet ref={sheet} text="删除这条动态" />
      </>
    ),
  },
];
