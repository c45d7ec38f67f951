import {EventName_UserInfoEditListener, emit} from '../host/events';
import type {UploadedImage} from '../host/HostApi';
import {thumbnail} from '../host/images';
import {NativeApi} from '../host/NativeApi';
import type {WriteTo} from './screen/Writer';

/** The member picks a picture of itself, which the host uploads; nothing when it picks none. */
export const pickAvatar = (): Promise<UploadedImage | undefined> =>
  new Promise(resolve => NativeApi.selectAndUploadImages(1, images => resolve(images?.[0])));

/** Makes the picture the member's avatar, here and on every screen that shows it. */
export const avatarChange = (
  {name, url: picture}: UploadedImage,
  done?: (url: string) => void,
): WriteTo<'store/store_edit'> => ({
  path: 'store/store_edit',
  params: {member_avatar: name},
  cover: true,
  says: () => '修改成功',
  fails: '修改失败',
  done() {
    const url = thumbnail(picture, 120);
    NativeApi.updateAvatar(url);
    emit(EventName_UserInfoEditListener, {avatar: url});
    done?.(url);
  },
});
