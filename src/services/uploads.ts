import {HyHttpClient} from '../api/HyHttpClient';
import {HostFiles} from '../host/files';
import {loadingToast, toast} from '../host/toast';
import {type PickedPicture, withPictureFile} from './media';

/** The academy's answer to an uploaded picture. */
interface UploadedPicture {
  code: number;
  data: {img?: {url?: string; dir_path?: string}};
  msg: string;
}
const UPLOAD = 'hy_upload_upload';

/** Sends one picture file to the academy; rejects `{msg}`. */
export const uploadFile = async (path: string): Promise<UploadedPicture> => ({
  code: 1,
  ...(await HyHttpClient.uploadFile<UploadedPicture['data']>(UPLOAD, {}, [path])),
});

/** Sends one picked picture, as a file or as text. */
export const upLoadImgByBase64OrFile = (picture: PickedPicture, asBase64 = false): Promise<UploadedPicture> =>
  withPictureFile(picture, async path => {
    if (!asBase64) return uploadFile(path);
    const img = `data:image/png;base64,${await HostFiles.readBase64(path)}`;
    return {code: 1, ...(await HyHttpClient.post<UploadedPicture['data']>(UPLOAD, {img}))};
  });

/** Sends pictures one after another; the stored paths of those that arrived. A shorter list means that some did not. */
export async function getImageUrl(pictures?: PickedPicture[] | null, showLoading = true): Promise<string[]> {
  const paths: string[] = [];
  const all = pictures ?? [];
  for (const [at, picture] of all.entries()) {
    const hide = showLoading ? loadingToast(`上传中${at + 1}/${all.length}`, Infinity) : () => {};
    try {
      const {data} = await upLoadImgByBase64OrFile(picture);
      if (data?.img?.dir_path) paths.push(data.img.dir_path);
    } catch (error) {
      toast((error as {msg?: string})?.msg || '上传失败');
    } finally {
      hide();
    }
  }
  return paths;
}
