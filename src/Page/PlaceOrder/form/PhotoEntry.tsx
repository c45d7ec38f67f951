/*
 * Offers a camera entry in the bar of the form and turns the photo of an order into changes to its
 * fields. The key is loaded on mounting and again when the login changes, and nothing is drawn
 * until it says that the entry is open. A tap leads through the camera permission to the photo
 * page, whose picture goes with the key and the current fields to `readOrderPhoto`; the result
 * reaches the form through `found`.
 */
import {Camera, CircleQuestionMark} from 'lucide-react-native';
import {View} from 'react-native';
import {ask} from '../../../api/ask';
import {whileAsking} from '../../../api/waiting';
import {Acting} from '../../../Component/Acting';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin} from '../../../globals';
import {EventName_LoginStatusListener} from '../../../host/events';
import {AppPMType} from '../../../host/HostApi';
import {loadingToast, WaitToDo} from '../../../host/toast';
import {CameraPageType} from '../../../model/cameraPage';
import {PushToPage} from '../../../navigation';
import {ensurePermission, hasPermission} from '../../../services/permissions';
import * as s from '../../../style';
import {isOn} from '../../../util';
import {Entry} from './Entry';
import type {PlaceFields} from './fields';
import {type AiKey, readOrderPhoto} from './readOrderPhoto';

interface Props {
  /** The form as it stands. */
  fields: () => PlaceFields;
  /** The photo is taken as soon as the platform has given its key. */
  begins: boolean;
  found: (changes: Partial<PlaceFields>) => void;
}

const NEEDS_CAMERA = 'Zinquo需要访问您的相机权限，开启后即可使用拍照功能。';
const FAILED = '智能识别失败';

/** Fills the form from a photo of an order, where the platform offers that. */
export class PhotoEntry extends Acting<Props, {aiKeyData: AiKey}> {
  state = {aiKeyData: {} as AiKey};

  componentDidMount() {
    this.listen(EventName_LoginStatusListener, this.load);
    void this.load();
  }

  private load = async () => {
    // Without a login the key is dropped, which also hides the entry.
    if (!AppIsLogin) return this.setState({aiKeyData: {}});
    const {ok, data} = await this.latest('key', ask('buyer_new_get_ai_key', {is_new: 1}, {waits: true}));
    // A failed request leaves the former key in use.
    if (!ok) return;
    this.setState({aiKeyData: data ?? {}});
    // Also reached after a login on this screen, since the listener runs the same load.
    if (this.props.begins) void this.open(0.5);
  };

  /** Opens the camera; a form that begins with it waits until it stands. */
  private open = async (wait = 0): Promise<void> => {
    // The wait applies only if permission is there already; after the question has been answered
    // the camera opens at once.
    if (await hasPermission(AppPMType.CAMERA)) return void this.after(wait, this.takePhoto);
    if (await ensurePermission(AppPMType.CAMERA, NEEDS_CAMERA)) this.takePhoto();
  };
  private takePhoto = () =>
    PushToPage('TakePhotoPage', {
      type: CameraPageType.AI_ORDER,
      base64: true,
      quality: 0.6,
      // Coming back without a photo changes nothing.
      callback: (photo?: string) => photo && void this.read(photo),
    });

  private read = async (photo: string) => {
    // The fields are fetched only now, so they include what was typed before the photo. A thrown
    // error becomes undefined and ends in the same message as an unread photo.
    const changes = await whileAsking(
      () => readOrderPhoto(this.state.aiKeyData, photo, this.props.fields()).catch(() => undefined),
      loadingToast('智能识别中'),
    );
    // The screen may have closed during the reading; then neither changes nor a message should
    // follow.
    if (this.gone) return;
    if (changes) this.props.found(changes);
    else WaitToDo(FAILED);
  };

  render() {
    if (!isOn(this.state.aiKeyData.is_open)) return null;
    return (
      <View style={[s.flexRow, s.aCenter]}>
        <Entry
          icon={<Camera size={18} color={s.colorTheme} />}
          text={'快速\n拍照下单'}
          onPress={() => void this.open()}
        />
        <Touch
          label="拍照下单说明"
          onPress={() => PushToPage('AIPlaceOrderDescPage')}
          style={[s.center, {width: 24, height: 44}]}
        >
          <CircleQuestionMark size={13} color={s.color9} />
        </Touch>
      </View>
    );
  }
}
