import {Text, View} from 'react-native';
import {Touch} from '../../Component/Touch';
import {useTheme} from '../../Component/theme';
import {PushToPage} from '../../navigation';
import * as s from '../../style';

/** The way to a person, above the button of a form that is looked at. */
export const SupportLine = ({text = ''}: {text?: string}) => (
  <View style={[s.flexRow, s.flexWrap, s.bgc_w, s.ph_16, {paddingTop: 8}]}>
    <Text style={[s.fs_12, s.c_9, {lineHeight: 18}]}>{text}如有疑问，</Text>
    <Touch role="link" hitSlop={10} onPress={() => PushToPage('UserCustomerServicePage')}>
      <Text style={[s.fs_12, useTheme().c_t, {lineHeight: 18}]}>请联系我们</Text>
    </Touch>
  </View>
);
