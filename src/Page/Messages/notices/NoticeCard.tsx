/*
 * Draws one notice as a card that can be tapped, with an unread dot and, where the notice leads
 * somewhere, an arrow. The words and the read state are worked out from the record and its kind,
 * so the card holds no state of its own. It is memoised: a list must replace a changed record with
 * a new object and pass the same onPress each time.
 */
import {ChevronRight} from 'lucide-react-native';
import {memo} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../Component/Touch';
import type {NoticeRecord} from '../../../model/notice';
import * as s from '../../../style';
import {isNoticeRead, type NoticeKind, noticeTexts} from './notice';

interface Props {
  notice: NoticeRecord;
  kind: NoticeKind;
  onPress: (notice: NoticeRecord) => void;
}

/** One notice: from whom, what and when. */
export const NoticeCard = memo(({notice, kind, onPress}: Props) => {
  // The kind matters here: an "only_show" notice gets no arrow in the new centre but does in the
  // older categories.
  const {sender, icon, title, body, time, leads} = noticeTexts(notice, kind);
  return (
    <Touch onPress={() => onPress(notice)} style={styles.card}>
      <View style={[s.flexRow, s.aCenter, s.gap_8]}>
        <Image source={{uri: icon}} style={{width: 34, height: 34}} />
        <Text style={[s.fs_14, s.fw_b, s.c_3]}>{sender}</Text>
        {!isNoticeRead(notice, kind) && <View accessibilityLabel="未读" style={styles.dot} />}
        <View style={s.flex1} />
        {leads && <ChevronRight size={16} color={s.color9} />}
      </View>
      <View style={[s.flexRow, s.aCenter, s.gap_8]}>
        <Text numberOfLines={1} style={[s.flex1, s.fs_15, s.fw_m, s.c_3]}>
          {title}
        </Text>
        <Text style={[s.fs_12, s.c_6]}>{time}</Text>
      </View>
      <Text style={[s.fs_13, s.c_6, {lineHeight: 20}]}>{body}</Text>
    </Touch>
  );
});

const styles = StyleSheet.create({
  card: {...s.bgc_w, ...s.radius, gap: 8, padding: 12, marginHorizontal: 12, marginTop: 10},
  dot: {width: 10, height: 10, borderRadius: 5, backgroundColor: '#EF2228'},
});
