import {CameraOff} from 'lucide-react-native';
import type {ReactNode} from 'react';
import {Text, View} from 'react-native';
import {EventName_OnResumeListener} from '../../host/events';
import {type CapturedPhoto, HostMedia} from '../../host/files';
import {AppPMType} from '../../host/HostApi';
import {toast} from '../../host/toast';
import {allow, hasPermission} from '../../services/permissions';
import * as s from '../../style';
import {Button} from '../Button';
import {Living} from '../Living';
import {CameraPreview} from './CameraPreview';

interface Props {
  /** Of the photos: width in points, and JPEG quality from 0 to 1. */
  width: number;
  quality: number;
  /** Drawn over the picture. */
  children?: ReactNode;
}

/** The live picture of the camera, or the way to allow it. Reach it by reference to take photos. */
export class LiveCamera extends Living<Props, {isHavePermission: boolean}> {
  state = {isHavePermission: true};
  private taking = false;

  componentDidMount() {
    this.listen(EventName_OnResumeListener, () => {
      // Back from the phone's settings.
      if (!this.state.isHavePermission) void this.check();
    });
    void this.check();
  }
  private check = async () =>
    this.setState({isHavePermission: await this.latest('permission', hasPermission(AppPMType.CAMERA))});

  private allow = async () =>
    this.setState({isHavePermission: await this.latest('permission', allow(AppPMType.CAMERA))});

  /** One photo; nothing while another is being taken, and when there is none. */
  take = async (): Promise<CapturedPhoto | undefined> => {
    if (!this.state.isHavePermission) return void toast('请先开启相机权限');
    if (this.taking) return undefined;
    this.taking = true;
    const {width, quality} = this.props;
    const photo = await HostMedia.capture({width, quality}).catch(() => undefined);
    this.taking = false;
    return photo?.base64 && !this.gone ? photo : undefined;
  };

  render() {
    return (
      <View style={[s.flex1, {backgroundColor: '#1E1E1E'}]}>
        {this.state.isHavePermission ? (
          <>
            <CameraPreview />
            {this.props.children}
          </>
        ) : (
          <View style={[s.flex1, s.center, {gap: 16}]}>
            <CameraOff size={40} color="#FFFFFF99" strokeWidth={1.4} />
            <Text style={[s.fs_14, s.c_w]}>暂无相机权限，无法使用拍照功能</Text>
            <Button small text="去开启权限" onPress={() => void this.allow()} />
          </View>
        )}
      </View>
    );
  }
}
