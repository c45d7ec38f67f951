/*
 * Shows a title input that grows with its text, inside a padded white box.
 */
import {View} from 'react-native';
import {HyTitleInput} from '../../src/Component/HyTitleInput';
import * as s from '../../src/style';

export default [
  {
    title: '随文字增高，最多100字',
    element: (
      <View style={[s.bgc_w, s.p_12]}>
        <HyTitleInput callback={() => {}} />
      </View>
    ),
  },
];
