/*
 * Shows the upload picker and reads its files by ref at the time of submitting.
 */
import {createRef} from 'react';
import {View} from 'react-native';
import {FileUploadPicker} from '../../src/Component/FileUploadPicker';
import {toast} from '../../src/host/toast';
import * as s from '../../src/style';
import {opens} from '../opens';

const picker = createRef<FileUploadPicker>();
/**
 * Gives undefined before the picker is mounted and '' without files.
 */
const names = () =>
  picker.current
    ?._getFileData()
    .map(({file_name}) => file_name)
    .join('、');

/**
 * Running uploads are checked first; then an undefined or empty list falls through || to 没有文件.
 */
export default [
  {
    title: '附上音频或视频，马上上传',
    element: (
      <>
        <View style={[s.bgc_w, s.p_16, s.mb_8]}>
          <FileUploadPicker ref={picker} />
        </View>
        {opens({提交: () => toast(picker.current?._isUploading() ? '上传文件中' : names() || '没有文件')})}
      </>
    ),
  },
];
