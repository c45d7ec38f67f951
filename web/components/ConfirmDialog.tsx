/*
 * Shows a confirm dialog with two buttons and with one.
 */
import {createRef} from 'react';
import {ConfirmDialog} from '../../src/Component/ConfirmDialog';
import {toast} from '../../src/host/toast';
import {opens} from '../opens';

const dialog = createRef<ConfirmDialog>();
const single = createRef<ConfirmDialog>();

/**
 * Title and button setup belong to the mounted element, while the message and confirm action come
 * with _show. The one-button dialog passes no action, as it merely informs.
 */
export default [
  {
    title: '两个按钮、一个按钮',
    element: (
      <>
        {opens({
          询问: () => dialog.current?._show('确定删除这条评论吗？', () => toast('已删除')),
          提示: () => single.current?._show('课程已提交审核，请耐心等待。'),
        })}
        <ConfirmDialog ref={dialog} title="删除评论" />
        <ConfirmDialog ref={single} okText="我知道了" isHideCancelBottom />
      </>
    ),
  },
];
