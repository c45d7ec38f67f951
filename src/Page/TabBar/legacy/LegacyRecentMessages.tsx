import {ChevronRight} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {BadgeView} from '../../../Component/BadgeView';
import {Touch} from '../../../Component/Touch';
import {useStore} from '../../../store';
import {aCenter, between, bgc_w, c_3, c_9, color9, flexRow, fs_13, fs_16, fw_b, gap_4} from '../../../style';
import {type ConsultationItem, MessageRow, newsRow, noticeRow, openMessages} from '../home/HomeRecentMessages';
import {type HomeNotice, listOf} from '../home/records';

const SHOWN_NOTICES = 2;

/** The newest article and the newest notices; notices are the member's own and go with the login. */
export const LegacyRecentMessages = ({system_info}: {system_info?: HomeNotice[]}) => {
  const isLogin = useStore(({user}) => user.loginState);
  const consultation = useStore(({zqData}) => zqData.homeOtherData.consultation as ConsultationItem[] | undefined);
  const [news] = listOf(consultation);
  const notices = isLogin ? listOf(system_info) : [];
  const unread = notices.filter(({is_read}) => String(is_read) === '0').length;
  if (!news && !notices.length) return null;
  return (
    <Touch label="最近消息" onPress={() => openMessages(!!news)} style={styles.card}>
      <View style={[flexRow, aCenter, between, {height: 30}]}>
        <Text style={[fs_16, fw_b, c_3]}>最近消息</Text>
        <View style={[flexRow, aCenter, gap_4]}>
          {BadgeView(unread)}
          <Text style={[fs_13, c_9]}>更多</Text>
          <ChevronRight size={14} color={color9} />
        </View>
      </View>
      {news && <MessageRow {...newsRow(news)} />}
      {notices.slice(0, SHOWN_NOTICES).map((notice, index) => (
        <MessageRow key={index} {...noticeRow(notice)} />
      ))}
    </Touch>
  );
};

const styles = StyleSheet.create({
  card: {
    ...bgc_w,
    marginTop: 10,
    marginHorizontal: 10,
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: 10,
    shadowColor: '#D5D5E3',
    shadowOpacity: 0.5,
    shadowRadius: 6,
    shadowOffset: {width: 0, height: 2},
    elevation: 2,
  },
});
