/*
 * Splits the remaining seconds into days, hours, minutes and seconds and draws them as boxes with
 * separators between. The end is fixed on the first render, and `Countdown` supplies the seconds
 * left until then.
 */
import {useState} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Countdown} from '../../../../Component/Countdown';
import * as s from '../../../../style';
import {twoDigits} from '../../../../util';

/** The time left to take an order, each number in a box of its own: 2天00:00:00. A later `expiredTime` does not restart it. */
export const OrderExpiryCountdown = ({expiredTime}: {expiredTime: number}) => {
  // The initialiser runs once per mounting. Seconds become a moment in milliseconds: 61 gives now
  // plus 61000. Negative or unreadable values count as 0.
  const [until] = useState(() => Date.now() + Math.max(0, Number(expiredTime) || 0) * 1000);
  return (
    <Countdown until={until}>
      {left => {
        // 93784 seconds give 1, 02, 03 and 04. Numbers must keep the even places, since the
        // drawing below tells boxes from separators by index.
        const parts = [
          String(Math.floor(left / 86400)),
          '天',
          twoDigits(Math.floor((left % 86400) / 3600)),
          ':',
          twoDigits(Math.floor((left % 3600) / 60)),
          ':',
          twoDigits(left % 60),
        ];
        return (
          <View style={[s.flexRow, s.aCenter, s.gap_4]} accessible accessibilityLabel={parts.join('')}>
            {parts.map((part, at) =>
              at % 2 ? (
                <Text key={at} style={[s.fs_13, s.c_t]}>
                  {part}
                </Text>
              ) : (
                <View key={at} style={[s.center, styles.box]}>
                  <Text style={[s.fs_13, s.c_w]}>{part}</Text>
                </View>
              ),
            )}
          </View>
        );
      }}
    </Countdown>
  );
};

const styles = StyleSheet.create({
  box: {minWidth: 18, height: 18, borderRadius: 3, paddingHorizontal: 1, backgroundColor: s.colorTheme},
});
