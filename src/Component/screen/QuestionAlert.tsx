/*
 * Maps the fields of a question onto `CommonAlertModal` and passes `answer` through to it.
 */
import {useRef} from 'react';
import type {Question} from '../../services/appDialog';
import {CommonAlertModal} from '../CommonAlertModal';
import type {Answers} from './Opened';

/** What `confirm` and `tell` show. */
export const QuestionAlert = ({
  title,
  text,
  more,
  ok,
  cancel,
  align,
  closesOutside,
  answer,
}: Question & Answers<boolean>) => {
  // Lets a `text` function close the alert from its own content; the ref is read only when that
  // closer is called, since it is still null during the first render.
  const alert = useRef<CommonAlertModal>(null);
  return (
    <CommonAlertModal
      ref={alert}
      title={title}
      contentText={typeof text === 'function' ? text(then => alert.current?._hide(then)) : text}
      contentTextAlign={align}
      okText={ok}
      cancelText={cancel ?? undefined}
      hideCancel={cancel === null}
      isClickEmptyHide={closesOutside}
      answer={answer}
    >
      {more}
    </CommonAlertModal>
  );
};
