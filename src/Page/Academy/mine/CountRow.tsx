import {StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin} from '../../../globals';
import {needLogin} from '../../../navigation';
import * as s from '../../../style';
import {keyValueNotNull} from '../../../util';

export interface Count {
  label: string;
  value: unknown;
  /** Runs for members only; visitors are asked to log in. */
  open: () => void;
  /** Something waits there. */
  isNews?: boolean;
  /** False leaves it out. */
  shows?: boolean;
}

interface Props {
  /** Where the counts stand. Until it has come nobody knows them; then one that it lacks is 0. */
  record: object;
  counts: readonly Count[];
}
/** How much there is of several things, each with the way to it. */
export const CountRow = ({record, counts}: Props) => (
  <View style={[s.flexRow, s.pv_8]}>
    {counts
      .filter(({shows = true}) => shows)
      .map(({label, value, open, isNews}, at) => (
        <Touch
          key={label}
          onPress={() => needLogin() && open()}
          style={[s.flex1, s.aCenter, s.gap_4, at > 0 && styles.next]}
        >
          <Text style={[s.fs_17, s.fw_b, isNews ? s.c_t : s.c_3]}>
            {AppIsLogin && keyValueNotNull(record) ? Number(value) || 0 : '--'}
          </Text>
          <Text maxFontSizeMultiplier={1} style={[s.fs_12, s.c_6]}>
            {label}
          </Text>
        </Touch>
      ))}
  </View>
);

const styles = StyleSheet.create({next: {borderLeftWidth: 0.5, borderLeftColor: s.colorLine}});
