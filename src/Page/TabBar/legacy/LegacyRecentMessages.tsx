import {StyleSheet} from 'react-native';
import {BadgeView} from '../../../Component/BadgeView';
import type {HomeNotice} from '../../../model/home';
import {isOff, recordsIn} from '../../../util';
import {RecentMessages} from '../home/HomeRecentMessages';

const SHOWN_NOTICES = 2;

/** The legacy home shows two notices, and how many are unread. */
export const LegacyRecentMessages = ({system_info}: {system_info?: HomeNotice[]}) => {
  const notices = recordsIn(system_info);
  return (
    <RecentMessages
      notices={notices.slice(0, SHOWN_NOTICES)}
      mark={BadgeView(notices.filter(({is_read}) => isOff(is_read)).length)}
      style={styles.card}
    />
  );
};

const styles = StyleSheet.create({
  card: {
    paddingTop: 5,
    paddingBottom: 5,
    shadowColor: '#D5D5E3',
    shadowOpacity: 0.5,
    shadowRadius: 6,
    shadowOffset: {width: 0, height: 2},
    elevation: 2,
  },
});
