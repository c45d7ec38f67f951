/*
 * A button opens the sheet through its ref, and the chosen item comes back through the callback.
 */
import {createRef} from 'react';
import {ActionSheetModal} from '../../src/Component/ActionSheetModal';
import {toast} from '../../src/host/toast';
import {opens} from '../opens';

const sheet = createRef<ActionSheetModal>();

export default [
  {
    title: '带标题的操作列表',
    element: (
      <>
        {opens({更换头像: () => sheet.current?._show()})}
        <ActionSheetModal
          ref={sheet}
          title="更换店铺头像"
          items={['拍照', '从相册选择', '查看大图']}
          callback={(item, index) => {
            // Closes the sheet from outside, before the toast tells the choice.
            sheet.current?._close();
            toast(`${index} ${item}`);
          }}
        />
      </>
    ),
  },
];
