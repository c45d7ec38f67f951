import {HostMedia, type PickerFailure} from '../../../host/files';
import {toast} from '../../../host/toast';

/** The file of a photo from the phone's album; '' when there is none. */
export async function pickPhoto(): Promise<string> {
  try {
    const photo = await HostMedia.openPicker({
      mediaType: 'photo',
      cropping: false,
      compressImageMaxWidth: 1000,
      compressImageMaxHeight: 1000,
      compressImageQuality: 0.8,
    });
    if (!photo?.path) toast(photo ? '图片路径获取失败' : '未选择图片');
    return photo?.path ?? '';
  } catch (error) {
    if ((error as {code?: PickerFailure})?.code !== 'cancelled') toast('选择图片失败');
    return '';
  }
}
