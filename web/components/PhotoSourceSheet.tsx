/*
 * Shows the sheet that asks where a photo comes from. A button opens it through the ref, and the
 * chosen source arrives in the callback.
 */
import {createRef} from 'react';
import PhotoSourceSheet from '../../src/Component/PhotoSourceSheet';
import {toast} from '../../src/host/toast';
import {opens} from '../opens';

const sheet = createRef<PhotoSourceSheet>();

export default [
  {
    title: '拍照还是从相册选择',
    element: (
      <>
        {opens({选择照片来源: () => sheet.current?._show()})}
        <PhotoSourceSheet ref={sheet} callback={source => toast(source)} />
      </>
    ),
  },
];
