import {ChevronRight} from 'lucide-react-native';
import {Text, View} from 'react-native';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';

/** The title of a part of the hub, with the way to all that belongs to it. */
export const SectionHead = ({title, onMore}: {title: string; onMore?: () => void}) => (
  <View style={[s.flexRow, s.aCenter, s.between, {minHeight: 40}]}>
    <Text accessibilityRole="header" style={[s.fs_16, s.fw_m, s.c_3]}>
      {title}
    </Text>
    {onMore && (
      <Touch label={`查看更多${title}`} onPress={onMore} style={[s.flexRow, s.aCenter, s.minH]}>
        <Text style={[s.fs_13, s.c_9]}>查看更多</Text>
        <ChevronRight size={15} color={s.color9} />
      </Touch>
    )}
  </View>
);
