import {ask} from '../../../api/ask';
import {whileAsking} from '../../../api/waiting';
import {Acting} from '../../../Component/Acting';
import {AppIsLogin} from '../../../globals';
import {EventName_LoginStatusListener} from '../../../host/events';
import {AppPMType} from '../../../host/HostApi';
import {loadingToast, WaitToDo} from '../../../host/toast';
import {CameraPageType} from '../../../model/cameraPage';
import {PushToPage} from '../../../navigation';
import {ensurePermission, hasPermission} from '../../../services/permissions';
import {isOn} from '../../../util';
import type {PlaceFields} from './fields';
import {type AiKey, readOrderPhoto} from './readOrderPhoto';

interface Props {
  /** The form as it stands. */
  fields: () => PlaceFields;
  /** The photo is taken as soon as the platform has given its key. */
  begins: boolean;
  /** The platform offers the entry, or no longer does. */
  offered: (open: boolean) => void;
  found: (changes: Partial<PlaceFields>) => void;
}

const NEEDS_CAMERA = 'Zinquo需要访问您的相机权限，开启后即可使用拍照功能。';
const FAILED = '智能识别失败';

/** Fills the form from a photo of an order. */
export class PhotoEntry extends Acting<Props> {
  private aiKeyData: AiKey = {};

  componentDidMount() {
    this.listen(EventName_LoginStatusListener, this.load);
    void this.load();
  }

  private load = async () => {
    if (!AppIsLogin) return this.take({});
    const {ok, data} = await this.latest('key', ask('buyer_new_get_ai_key', {is_new: 1}));
    if (!ok) return;
    this.take(data ?? {});
    if (this.props.begins) void this.open(0.5);
  };
  private take(key: AiKey) {
    this.aiKeyData = key;
    this.props.offered(isOn(key.is_open));
  }

  /** Opens the camera; a form that begins with it waits until it stands. */
  open = async (wait = 0): Promise<void> => {
    if (await hasPermission(AppPMType.CAMERA)) return void this.after(wait, this.takePhoto);
    if (await ensurePermission(AppPMType.CAMERA, NEEDS_CAMERA)) this.takePhoto();
  };
  private takePhoto = () =>
    PushToPage('TakePhotoPage', {
      type: CameraPageType.AI_ORDER,
      base64: true,
      quality: 0.6,
      callback: (photo?: string) => photo && void this.read(photo),
    });

  private read = async (photo: string) => {
    const changes = await whileAsking(
      () => readOrderPhoto(this.aiKeyData, photo, this.props.fields()).catch(() => undefined),
      loadingToast('智能识别中'),
    );
    if (this.gone) return;
    if (changes) this.props.found(changes);
    else WaitToDo(FAILED);
  };

  render() {
    return null;
  }
}
