import {ChevronRight} from 'lucide-react-native';
import {memo} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {connect} from 'react-redux';
import {Touch} from '../../../Component/Touch';
import {AppLoginInfoRawData, memberId} from '../../../globals';
import {PushToPage} from '../../../navigation';
import type {RootState} from '../../../store';
import {
  aCenter,
  between,
  bgc_w,
  c_3,
  c_9,
  color9,
  colorTheme,
  flex1,
  flexRow,
  fs_12,
  fs_13,
  fs_14,
  fs_16,
  fw_b,
  fw_m,
  gap_4,
  gap_8,
  radius,
} from '../../../style';
import {dateTimeFormatter, isOn} from '../../../util';
import {type HomeNotice, listOf, type SectionProps} from './records';

export interface ConsultationItem {
  title?: string;
  /** Date and time as text. */
  time?: string;
}
const fromStore = ({zqData, user}: RootState) => ({
  consultation: zqData.homeOtherData.consultation as ConsultationItem[] | undefined,
  loginState: user.loginState,
});

interface Row {
  kind: string;
  text: string;
  time: string;
  isNew?: boolean;
}
export const newsRow = ({title = '', time = ''}: ConsultationItem): Row => ({
  kind: '资讯',
  text: title,
  time: time.length >= 10 ? time.slice(0, 10) : time,
});
export const noticeRow = ({message_title, content, time, is_read}: HomeNotice): Row => ({
  kind: '通知',
  text: message_title || content || '',
  time: Number(time) ? dateTimeFormatter(Number(time)) : String(time ?? ''),
  isNew: String(is_read) === '0',
});

export const openMessages = (hasNews: boolean) => {
  if (hasNews) PushToPage('NewsPage');
  else if (isOn(AppLoginInfoRawData?.is_new_message)) PushToPage('SysMessagePage');
  else PushToPage('SystemMessagePage', {type: '3'});
};

export const MessageRow = ({kind, text, time, isNew}: Row) => (
  <View style={[flexRow, aCenter, gap_8, styles.row]}>
    <View>
      <Text style={[fs_12, fw_m, styles.kind, kind === '资讯' ? styles.news : styles.notice]}>{kind}</Text>
      {isNew && <View style={styles.dot} />}
    </View>
    <Text numberOfLines={1} style={[fs_14, c_3, flex1]}>
      {text}
    </Text>
    <Text style={[fs_12, c_9]}>{time}</Text>
  </View>
);

/** The newest article and the newest notice of the platform. */
const RecentMessages = ({home, consultation, loginState}: SectionProps & ReturnType<typeof fromStore>) => {
  const [news] = listOf(consultation).map(newsRow);
  const isOwn = loginState && home.member === memberId();
  const [notice] = isOwn ? listOf(home.system_info).map(noticeRow) : [];
  if (!news && !notice) return null;
  return (
    <Touch label="最近消息" onPress={() => openMessages(!!news)} style={styles.card}>
      <View style={[flexRow, aCenter, between, {height: 28}]}>
        <Text style={[fs_16, fw_b, c_3]}>最近消息</Text>
        <View style={[flexRow, aCenter, gap_4]}>
          <Text style={[fs_13, c_9]}>更多</Text>
          <ChevronRight size={14} color={color9} />
        </View>
      </View>
      {news && <MessageRow {...news} />}
      {notice && <MessageRow {...notice} />}
      {isOwn && home.awaitsNotice && <View style={styles.row} />}
    </Touch>
  );
};
export const HomeRecentMessages = connect(fromStore)(memo(RecentMessages));

const styles = StyleSheet.create({
  card: {...bgc_w, ...radius, marginTop: 10, marginHorizontal: 10, padding: 12, paddingBottom: 8},
  row: {height: 32},
  kind: {borderRadius: 4, paddingHorizontal: 6, lineHeight: 20, overflow: 'hidden'},
  news: {backgroundColor: '#EAF2FF', color: '#3E7BFA'},
  notice: {backgroundColor: '#FFF0EF', color: colorTheme},
  dot: {position: 'absolute', right: -3, top: -3, width: 7, height: 7, borderRadius: 4, backgroundColor: '#EF2228'},
});
