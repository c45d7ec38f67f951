/*
 * Lists the places a shop holds, each with a running countdown and two ways to renew. With no
 * place of its own, the shop sees the present holders instead, or a line saying that nobody bids.
 * The rows keep no data: renewing and reloading go back to the parent through the two callbacks,
 * which are passed on together.
 */
import {StyleSheet, Text, View} from 'react-native';
import {Countdown} from '../../../Component/Countdown';
import {RetryLink} from '../../../Component/RetryLink';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import {isKnown} from './bids';
import {PlaceMark} from './PlaceMark';
import type {OpenPlace, SemInfo} from './records';

/**
 * Turns seconds into days and a clock without leading zeros: 93784 gives 1天2:3:4. Zero and below
 * read as expired.
 */
const restText = (left: number) => {
  // These are totals, not remainders: 93784 seconds are 1 day, 26 hours or 1563 minutes. The
  // remainders are taken below, 26 % 24 = 2 and 1563 % 60 = 3.
  const [days, hours, minutes] = [86400, 3600, 60].map(unit => Math.floor(left / unit));
  return left > 0 ? `${days}天${hours! % 24}:${minutes! % 60}:${left % 60}` : '已过期';
};

interface Props {
  info: SemInfo;
  open: OpenPlace[];
  /** Extends the shop's stay at its place, or with `higher` proposes a better place. */
  onRenew: (row: OpenPlace, higher: boolean) => void;
  /**
   * Offered in a row in place of the two renewing buttons when `isKnown` turns that row down.
   */
  reload: () => void;
}

/** The places that the shop has; before the first one, who has them. */
export const OpenPlaces = ({info, open, ...acts}: Props) => {
  // The shop's own places win: while there is one, the holders in `info` are not looked at.
  if (open.length) return open.map((row, at) => <OpenPlaceRow key={at} row={row} {...acts} />);
  const holders = recordsIn(info.semlist);
  if (!holders.length) return <Text style={[s.fs_13, s.c_9, s.pv_12]}>暂无花店参与竞价</Text>;
  return (
    <View style={s.pv_8}>
      <Text style={[s.fs_14, s.fw_m, s.c_3, s.mb_8]}>{info.area_info}top5</Text>
      <View style={[s.flexRow, s.flexWrap]}>
        {holders.map(({sem_index, store_name}, at) => (
          <View key={at} style={[s.flexRow, s.aCenter, styles.holder]}>
            <PlaceMark place={sem_index} size={18} />
            <Text numberOfLines={2} style={[s.flex1, s.fs_13, s.c_6]}>
              第{sem_index}名：{store_name}
            </Text>
          </View>
        ))}
      </View>
    </View>
  );
};

/**
 * The content is a function because `Countdown` supplies the seconds left; whatever depends on the
 * time has to be worked out inside it.
 */
const OpenPlaceRow = ({row, onRenew, reload}: {row: OpenPlace} & Pick<Props, 'onRenew' | 'reload'>) => (
  <Countdown until={row.until}>
    {left => {
      // The actions change from grey to the link colour when the time is up. They can be pressed
      // in both states.
      const colour = {color: left > 0 ? s.color6 : s.colorLink};
      return (
        <View style={[s.flexRow, s.aCenter, s.gap_8, styles.row]}>
          <PlaceMark place={row.sem_index} />
          <View style={s.flex1}>
            <Text numberOfLines={1} style={[s.fs_14, s.fw_m, s.c_3]}>
              {row.area_name}
            </Text>
            <Text style={[s.fs_12, s.c_9]}>
              倒计时：<Text style={s.c_t}>{restText(left)}</Text>
            </Text>
          </View>
          {isKnown(row) ? (
            ['立即续费', '提升排名'].map((text, at) => (
              <Touch
                key={text}
                label={`${row.area_name}${text}`}
                onPress={() => onRenew(row, at === 1)}
                style={[s.jCenter, s.minH, s.ph_4]}
              >
                <Text style={[s.fs_13, colour]}>{text}</Text>
              </Touch>
            ))
          ) : (
            <RetryLink retry={reload} />
          )}
        </View>
      );
    }}
  </Countdown>
);

const styles = StyleSheet.create({
  holder: {width: '50%', minHeight: 30, gap: 6, paddingRight: 8},
  row: {minHeight: 56},
});
