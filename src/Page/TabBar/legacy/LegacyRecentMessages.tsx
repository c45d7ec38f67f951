/*
 * Fits the shared message list to the legacy home by cutting the notices, adding a badge and
 * giving it a card's look.
 */
import {StyleSheet} from 'react-native';
import {BadgeView} from '../../../Component/BadgeView';
import {useUnreadNotices} from '../../../Component/useUnreadMessages';
import type {HomeNotice} from '../../../model/home';
import {recordsIn} from '../../../util';
import {RecentMessages} from '../home/HomeRecentMessages';

/**
 * Limits the rows and not the badge, whose number comes from its own hook.
 */
const SHOWN_NOTICES = 2;

/** The legacy home shows two notices, and how many are unread. */
export const LegacyRecentMessages = ({system_info}: {system_info?: HomeNotice[]}) => (
  <RecentMessages
    notices={recordsIn(system_info).slice(0, SHOWN_NOTICES)}
    mark={BadgeView(useUnreadNotices())}
    style={styles.card}
  />
);

/**
 * The shadow values serve iOS, elevation serves Android.
 */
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
