/*
 * Shows the confirm modal in two forms, a permission request and a plain confirmation. Each has
 * its own ref.
 */
import {createRef} from 'react';
import {PromptConfirmModal} from '../../src/Component/PromptConfirmModal';
import {toast} from '../../src/host/toast';
import {opens} from '../opens';

const notice = createRef<PromptConfirmModal>();
const receipt = createRef<PromptConfirmModal>();

export default [
  {
    title: '请求权限、确认',
    element: (
      <>
        {opens({
          // The text and the confirm action are passed on opening, while the look comes from the
          // props below, so one mounted modal can ask different questions.
          通知权限: () => notice.current?._show('开启通知后，新订单会第一时间提醒你。', () => toast('去设置')),
          确认收货: () => receipt.current?._show('确认收货后，货款将付给供应商。', () => toast('已收货')),
        })}
        <PromptConfirmModal ref={notice} isShowTopIcon isShowBottomClose isHideCancelBottom okText="去设置" />
        <PromptConfirmModal ref={receipt} title="确认收货" />
      </>
    ),
  },
];
