/*
 * Shows a single strip of text, picked in a fixed order: the reason for a closed shop, then the
 * notice's content, then its title.
 */
import {ChevronRight, Megaphone} from 'lucide-react-native';
import {StyleSheet, Text} from 'react-native';
import {Touch} from '../../../Component/Touch';
import {toPage} from '../../../services/toPage';
import * as s from '../../../style';
import {isOn} from '../../../util';
import type {PoolNotice, PoolStoreInfo} from '../records';

/** What the platform has to tell the shop above its orders; nothing most of the time. */
export const PoolNoticeHeader = ({data, store}: {data?: PoolNotice; store?: PoolStoreInfo | null}) => {
  // Holds the reason itself, not a flag. A closed shop without a reason falls through to the
  // notice.
  const closed = isOn(store?.close_order) && store?.no_accept_txt;
  const text = closed || data?.content || data?.title;
  if (!text) return null;
  // The reason for closing hides the notice, so the strip must not open the notice's page then,
  // even if it has one.
  const leads = !closed && !!(data?.url || data?.ikey);
  return (
    <Touch onPress={leads ? () => void toPage(data!) : undefined} style={[s.flexRow, s.aCenter, s.gap_8, styles.strip]}>
      <Megaphone size={15} color={s.colorWarn} />
      <Text style={[s.fs_12, s.flex1, {color: s.colorWarn, lineHeight: 18}]}>{text}</Text>
      {leads && <ChevronRight size={14} color={s.colorWarn} />}
    </Touch>
  );
};

const styles = StyleSheet.create({
  strip: {backgroundColor: '#FFF8EC', paddingHorizontal: 12, paddingVertical: 8},
});
