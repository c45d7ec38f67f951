/*
 * Shows the modal frame in two forms: one easy to dismiss and one that needs an answer. Both are
 * opened and closed through refs.
 */
import {createRef} from 'react';
import {Text} from 'react-native';
import {Button} from '../../src/Component/Button';
import {BottomClose} from '../../src/Component/CommonAlertModal';
import {ModalCard} from '../../src/Component/ModalCard';
import {toast} from '../../src/host/toast';
import * as s from '../../src/style';
import {opens} from '../opens';

/**
 * Closes from outside, the back button or the button below, and onClosed reports any of these.
 */
const card = createRef<ModalCard>();
/**
 * Ignores the back button and does not set closesOutside, so the agree button is the way out. The
 * toast is passed to hide so that it appears after closing.
 */
const kept = createRef<ModalCard>();

export default [
  {
    title: '对话框的框架：先关闭，再报告',
    element: (
      <>
        {opens({打开: () => card.current?.show(), 必须回答: () => kept.current?.show()})}
        <ModalCard
          ref={card}
          closesOutside
          style={s.p_24}
          below={<BottomClose onPress={() => card.current?.hide()} />}
          onClosed={() => toast('已关闭')}
        >
          <Text style={[s.fs_15, s.c_3, s.ta_c]}>点旁边、返回键或下面的按钮都会关闭。</Text>
        </ModalCard>
        <ModalCard ref={kept} keepsOnBack style={s.p_24}>
          <Text style={[s.fs_15, s.c_3, s.ta_c, s.mb_16]}>返回键在这里没有作用。</Text>
          <Button text="同意" onPress={() => kept.current?.hide(() => toast('已同意'))} />
        </ModalCard>
      </>
    ),
  },
];
