import {Heart} from 'lucide-react-native';
import {Text, View} from 'react-native';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import type {Answers} from '../../../Component/screen/Opened';
import * as s from '../../../style';

/** Says how many likes a member has received. */
export const PraiseModal = ({name, count}: {name: string; count: number} & Answers) => (
  <CommonAlertModal
    isHiddenTitle
    top={
      <View style={[s.center, {marginBottom: 12}]}>
        <Heart size={40} color={s.colorTheme} fill={s.colorTheme} />
      </View>
    }
    hideCancel
    okText="知道了"
  >
    <Text style={[s.fs_15, s.c_3, s.ta_c, {lineHeight: 24}]}>
      “{name}”共获得 <Text style={[s.fw_b, s.c_t]}>{count}</Text> 个赞
    </Text>
  </CommonAlertModal>
);
