/*
 * Shows the upload overlay while papers are being sent, and after a refusal with its reason.
 */
import {View} from 'react-native';
import {TYPE_AUDIT_FAIL, TYPE_UPLOAD, UploadStatusOverlay} from '../../src/Component/UploadStatusOverlay';
import {toast} from '../../src/host/toast';

/**
 * Each overlay sits in a box of fixed height, which keeps the two examples apart.
 */
const overlay = (type: typeof TYPE_UPLOAD | typeof TYPE_AUDIT_FAIL, content = '') => (
  <View style={{height: 340}}>
    <UploadStatusOverlay isOpen type={type} content={content} callback={() => toast('关闭')} />
  </View>
);

export default [
  {title: '证件上传中', element: overlay(TYPE_UPLOAD)},
  {title: '审核未通过，带平台的说明', element: overlay(TYPE_AUDIT_FAIL, '执照照片反光，文字无法辨认')},
];
