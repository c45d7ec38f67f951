import {Text} from 'react-native';
import {useDialogs} from '../../../Component/Acting';
import {Touch} from '../../../Component/Touch';
import {toast} from '../../../host/toast';
import {getLivingBody} from '../../../services/phone';
import * as s from '../../../style';

/** For members who no longer have their old phone: a face check takes the place of the SMS code. */
export const LostPhoneStrip = ({onFace}: {onFace: (faceBase64: string) => void}) => {
  const {oneOf} = useDialogs();
  const check = async () => {
    if (!(await oneOf('', ['人脸识别认证']))) return;
    const {status, data, msg} = await getLivingBody();
    if (status && typeof data === 'string' && data) onFace(data);
    else toast(msg || '人脸识别认证失败');
  };
  return (
    <Touch onPress={check} style={[s.flexRow, s.center, s.minH]}>
      <Text style={[s.fs_13, s.ta_c, s.c_6]}>
        原手机号丢失，收不到验证码？<Text style={{color: s.colorLink}}>点此处理</Text>
      </Text>
    </Touch>
  );
};
