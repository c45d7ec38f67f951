/*
 * Draws a tappable messages icon that keeps no state: the caller supplies the unread count and
 * handles the press.
 */
import {MessageSquareMore} from 'lucide-react-native';
import {StyleSheet, View} from 'react-native';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';

/** The way to the messages, with a dot while some are unread. */
export const MessagesMark = ({unread, onPress}: {unread: number; onPress: () => void}) => (
  <Touch label="消息" onPress={onPress} style={styles.icon}>
    <MessageSquareMore size={20} color={s.colorW} />
    {unread > 0 && <View style={styles.dot} />}
  </Touch>
);

/**
 * The dot is positioned absolutely inside the 44 by 44 touch area, so its coming and going never
 * shifts the icon.
 */
const styles = StyleSheet.create({
  icon: {...s.center, width: 44, height: 44},
  dot: {position: 'absolute', right: 10, top: 10, width: 6, height: 6, borderRadius: 3, backgroundColor: '#EF2228'},
});
