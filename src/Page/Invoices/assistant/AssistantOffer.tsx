import {Text} from 'react-native';
import {lacksAssistant} from '../../../model/invoice';
import {useStore} from '../../../store';
import * as s from '../../../style';
import {orderAssistant} from './pages';

/** Below what a shop does by hand: the assistant could have done it. */
export const AssistantOffer = () => {
  const lacks = useStore(({zqData}) => lacksAssistant(zqData.autoInvoiceStatus));
  if (!lacks) return null;
  return (
    <Text style={[s.fs_12, s.c_6, s.ta_c, {paddingBottom: 12 + s.BottomInset}]}>
      手动开票太麻烦？
      <Text accessibilityRole="link" onPress={() => orderAssistant()} style={s.c_t}>
        使用一键智能开票快速处理&gt;
      </Text>
    </Text>
  );
};
