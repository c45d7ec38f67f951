/*
 * Turns the seconds that EndTimeCountdown counts into hours, minutes and seconds, each in its own
 * box. With 3725 seconds left the parts are 1, 2 and 5; with 90000 they are 25, 0 and 0, as no
 * days are split off.
 */
import {StyleSheet, Text, View} from 'react-native';
import {EndTimeCountdown} from '../../../../Component/EndTimeCountdown';
import * as s from '../../../../style';
import {twoDigits} from '../../../../util';

interface Props {
  /** The end, in seconds or milliseconds since the epoch. */
  data: number | string;
  /**
   * Goes straight on to EndTimeCountdown. The night sale reloads the home data with it, the flash
   * sale clears its goods.
   */
  callback?: () => void;
}

/** What is left of a sale, in three small boxes; hours run on above 24. */
export const SecondsKillCountdown = ({data, callback}: Props) => (
  <EndTimeCountdown data={data} callback={callback}>
    {seconds => (
      <View style={[s.flexRow, s.aCenter]} accessibilityLabel="距结束">
        {[Math.floor(seconds / 3600), Math.floor((seconds % 3600) / 60), seconds % 60].map((part, index) => (
          <View key={index} style={[s.flexRow, s.aCenter]}>
            {index > 0 && <Text style={[s.fs_12, s.fw_m, s.c_t]}> : </Text>}
            <Text style={[s.fs_11, s.c_w, styles.box]}>{twoDigits(part)}</Text>
          </View>
        ))}
      </View>
    )}
  </EndTimeCountdown>
);

const styles = StyleSheet.create({
  box: {
    minWidth: 18,
    lineHeight: 18,
    paddingHorizontal: 2,
    borderRadius: 3,
    textAlign: 'center',
    overflow: 'hidden',
    backgroundColor: s.colorTheme,
    fontVariant: ['tabular-nums'],
  },
});
