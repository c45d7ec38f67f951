import {createRef, type ReactNode} from 'react';
import {AppPMType} from '../../host/HostApi';
import {NativeApi} from '../../host/NativeApi';
import {hasPermission, requestPermission} from '../../services/permissions';
import * as s from '../../style';
import {Acting} from '../Acting';
import {CommonAlertModal} from '../CommonAlertModal';
import {type Picture, PictureGrid} from '../PictureGrid';

interface Props {
  photos: readonly Picture[];
  /** Without it the photos are only shown. */
  onChange?: (photos: Picture[]) => void;
  /** So many of the first photos came with the order and stay. */
  fixed?: number;
  limit?: number;
  columns?: number;
  /** The camera alone counts. */
  onlyTakePhoto?: boolean;
  /** Says first, once, what the photos are for, also when only the camera counts. */
  showPrompt?: boolean;
  /** The album counts too. */
  allowsAlbum?: boolean;
  /** Another way to take a photo; '' for none. */
  camera?: () => Promise<string>;
  /** The member has gone back from the camera without a photo. */
  onNone?: () => void;
  side?: number;
  addText?: string;
  addTile?: ReactNode;
  caption?: string;
}

const PROOF =
  '完工实拍图是处理订单纠纷的重要凭证，建议选择“拍照上传”真实照片，若完工实拍图与产品不符，将由接单方承担损失。';
const NEED = {
  camera: 'Zinquo需要访问您的相机权限，开启后即可使用拍照功能。',
  album: 'Zinquo需要访问您的相册权限，开启后即可使用拍照功能上传图片。',
};
const hostCamera = () =>
  new Promise<string>(resolve => NativeApi.takePhotoAndVideo('0', taken => resolve(taken?.url ?? '')));

/** Photos that prove what the finished flowers look like. */
export class FinishedPhotoRow extends Acting<Props> {
  private grid = createRef<PictureGrid>();
  private isTold = false;

  /** What a form says instead of sending itself; '' when all photos are there. */
  unsent = (): string => this.grid.current?.unsent() ?? '';

  private add = async () => {
    const {onlyTakePhoto, showPrompt, allowsAlbum} = this.props;
    const takes =
      (onlyTakePhoto && (!showPrompt || this.isTold)) ||
      (await this.dialog(CommonAlertModal, {
        contentText: PROOF,
        contentTextAlign: 'left',
        hideCancel: onlyTakePhoto || !allowsAlbum,
        cancelText: '上传相册图',
        okText: '拍照上传',
        showBottomClose: true,
      }));
    this.isTold = true;
    if (takes) await this.takePhoto();
    else if (takes === false) this.grid.current?.fromHost();
  };

  takePhoto = async (): Promise<void> => {
    const missing = await this.latest('permission', this.missing());
    if (missing === 'nothing') {
      const url = await this.latest('photo', (this.props.camera ?? hostCamera)());
      if (url) this.grid.current?.take([{url}]);
      else this.props.onNone?.();
      return;
    }
    if (missing === 'camera' && s.isIOS()) return;
    const goes = await this.confirm({
      title: '温馨提示',
      text: NEED[missing],
      cancel: '暂不使用',
      ok: '我已了解并前往',
    });
    if (goes) NativeApi.gotoSystemSetting();
  };
  private async missing(): Promise<'nothing' | 'camera' | 'album'> {
    if (await hasPermission(AppPMType.CAMERA)) return (await hasPermission(AppPMType.ALBUM)) ? 'nothing' : 'album';
    return (await requestPermission(AppPMType.CAMERA)) ? 'nothing' : 'camera';
  }

  render() {
    const {photos, onChange, fixed, limit = 3, columns, side, addText = '添加实拍图', addTile, caption} = this.props;
    return (
      <PictureGrid
        ref={this.grid}
        pictures={photos}
        max={limit}
        onAdd={this.add}
        {...{onChange, fixed, columns, side, addText, addTile, caption}}
      />
    );
  }
}
