/*
 * Reuses one mounted modal for different questions by passing its whole content to _show.
 */
import {createRef} from 'react';
import {ConfirmModal} from '../../src/Component/ConfirmModal';
import {toast} from '../../src/host/toast';
import {opens} from '../opens';

const modal = createRef<ConfirmModal>();

/**
 * The second call leaves out title, button texts and callback, so it also shows what the modal
 * does without them after a fuller call.
 */
export default [
  {
    title: '每次打开时给出全部内容',
    element: (
      <>
        {opens({
          询问: () =>
            modal.current?._show({
              title: '退出报名',
              desc: '退出后名额会让给其他花艺师。',
              okText: '退出',
              cancelText: '再想想',
              callback: () => toast('已退出'),
            }),
          提示: () => modal.current?._show({desc: '报名已截止。', isHideCancel: true}),
        })}
        <ConfirmModal ref={modal} />
      </>
    ),
  },
];
