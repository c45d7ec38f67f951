/*
 * Shows the button that sends a code and then makes the user wait, beside a disabled one and a
 * button that stops the wait.
 */
import {createRef} from 'react';
import {View} from 'react-native';
import {SmsCodeButton} from '../../src/Component/SmsCodeButton';
import {toast} from '../../src/host/toast';
import * as s from '../../src/style';
import {opens} from '../opens';

const code = createRef<SmsCodeButton>();

export default [
  {
    title: '发送后等一分钟',
    element: (
      <View style={[s.flexRow, s.aCenter, s.gap_12, s.bgc_w, s.p_12]}>
        <SmsCodeButton
          ref={code}
          onPress={start => {
            toast('验证码已发送');
            // The wait begins when the handler calls start, so a page can hold it back until
            // sending has worked.
            start();
          }}
        />
        <SmsCodeButton enabled={false} onPress={() => {}} />
        {opens({停止: () => code.current?.stop()})}
      </View>
    ),
  },
];
