/*
 * Opens a notice about the earliest upload time, which is handed to show as ready-made text.
 */
import {createRef} from 'react';
import {FlowerAuditModal} from '../../src/Component/orders/FlowerAuditModal';
import {opens} from '../opens';

const notice = createRef<FlowerAuditModal>();

export default [
  {
    title: '花图上传的最早时间',
    element: (
      <>
        {opens({上传花图: () => notice.current?.show('2月14日 08:00')})}
        <FlowerAuditModal ref={notice} />
      </>
    ),
  },
];
