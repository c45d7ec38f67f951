import {createRef} from 'react';
import {View} from 'react-native';
import {SmsCodeButton} from '../../src/Component/SmsCodeButton';
import {toast} from '../../src/host/toast';
import {aCenter, bgc_w, flexRow, gap_12, p_12} from '../../src/style';
import {opens} from '../opens';

const code = createRef<SmsCodeButton>();

export default [
  {
    title: '发送后等一分钟',
    element: (
      <View style={[flexRow, aCenter, gap_12, bgc_w, p_12]}>
        <SmsCodeButton
          ref={code}
          onPress={start => {
            toast('验证码已发送');
            start();
          }}
        />
        <SmsCodeButton enabled={false} onPress={() => {}} />
        {opens({停止: () => code.current?.stop()})}
      </View>
    ),
  },
];
