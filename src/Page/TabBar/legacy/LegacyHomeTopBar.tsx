/*
 * Lays out the search box and two buttons in the header of the legacy home. It takes no props: the
 * review flag comes from the store and the unread count from a hook, so it redraws by itself when
 * either changes.
 */
import {MessageSquareText, Repeat} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {BadgeView} from '../../../Component/BadgeView';
import {Touch} from '../../../Component/Touch';
import {useUnreadMessages} from '../../../Component/useUnreadMessages';
import {PushToPage} from '../../../navigation';
import {useStore} from '../../../store';
import * as s from '../../../style';
import {HomeSearchBox} from '../home/HomeSearchBox';

/** Search, identity and messages at the top of the legacy home. */
export const LegacyHomeTopBar = () => {
  // During a review the search box is told to hide its scanner.
  const isReview = useStore(({zqData}) => zqData.isReview);
  // Used twice, for the badge and for the spoken label; at zero the label leaves out the number.
  const count = useUnreadMessages();
  return (
    <View style={[s.flexRow, s.aCenter, styles.row]}>
      <HomeSearchBox hideScan={isReview} />
      <Touch label="切换身份" onPress={() => PushToPage('ChangeUserTypePage')} style={[s.center, styles.button]}>
        <Repeat size={20} color={s.colorW} />
        <Text style={[s.fs_11, s.c_w]}>身份</Text>
      </Touch>
      <Touch
        label={count ? `消息，${count}条未读` : '消息'}
        onPress={() => PushToPage('TIMMessageListPage', {isMustLogin: '1'})}
        style={[s.center, styles.button]}
      >
        <MessageSquareText size={20} color={s.colorW} />
        <Text style={[s.fs_11, s.c_w]}>消息</Text>
        {BadgeView(count, styles.badge)}
      </Touch>
    </View>
  );
};

/**
 * The badge is positioned absolutely, so a growing count does not push the icon or the text aside.
 */
const styles = StyleSheet.create({
  row: {paddingTop: 10, paddingLeft: 12, paddingRight: 4, paddingBottom: 6},
  button: {width: 46, height: 44, gap: 2},
  badge: {position: 'absolute', top: 0, left: 24, borderWidth: 0.5, borderColor: s.colorW},
});
