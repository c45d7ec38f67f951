import {createRef} from 'react';
import {Text} from 'react-native';
import {Living} from '../../../Component/Living';
import {Touch} from '../../../Component/Touch';
import {toast} from '../../../host/toast';
import * as s from '../../../style';
import {FaceAuthModal} from './FaceAuthModal';

/** For members whose old phone gets no code any more: their face proves them as well. */
export class LostPhoneStrip extends Living<{onFace: (faceBase64: string) => void}> {
  private face = createRef<FaceAuthModal>();

  render() {
    return (
      <>
        <Touch onPress={() => this.face.current?._show()} style={[s.flexRow, s.center, s.minH]}>
          <Text style={[s.fs_13, s.c_6]}>原手机号丢失，收不到验证码？</Text>
          <Text style={[s.fs_13, {color: s.colorLink}]}>点此处理</Text>
        </Touch>
        <FaceAuthModal
          ref={this.face}
          callback={({status, data, msg}) => {
            if (status && typeof data === 'string' && data) this.props.onFace(data);
            else toast(msg || '人脸识别认证失败');
          }}
        />
      </>
    );
  }
}
