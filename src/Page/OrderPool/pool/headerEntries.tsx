/*
 * Draws the small entries of the pool's top bar, which share `HeaderEntry` for icon, name and
 * touch area. The message entry keeps its own copy of the unread count, renewed by an event, and
 * lays a badge over the icon. The notice entry appears only with the matching account right.
 */
import {BellRing, MessageCircleMore} from 'lucide-react-native';
import type {ReactNode} from 'react';
import {type StyleProp, StyleSheet, Text, View, type ViewStyle} from 'react-native';
import {useDialogs} from '../../../Component/Acting';
import {Living} from '../../../Component/Living';
import {Touch} from '../../../Component/Touch';
import {useAccountRights} from '../../../Component/useAccountRights';
import {AppIsLogin, unreadMessages} from '../../../globals';
import {EventName_MessageCountChanged} from '../../../host/events';
import {NativeApi} from '../../../host/NativeApi';
import {PushToPage} from '../../../navigation';
import {openOrderNotices} from '../../../services/orderNotices';
import * as s from '../../../style';

interface EntryProps {
  Icon: typeof BellRing;
  text: string;
  color?: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  /**
   * Drawn after the name and inside the touch area, so an absolutely placed child such as the
   * badge lies on top.
   */
  children?: ReactNode;
}
/** A small icon with its name, for the top bar of the pool. */
export const HeaderEntry = ({Icon, text, color = s.colorW, onPress, style, children}: EntryProps) => (
  <Touch onPress={onPress} style={[s.center, styles.entry, style]}>
    <Icon size={20} color={color} />
    <Text maxFontSizeMultiplier={1} style={[s.fs_11, s.fw_b, {color}]}>
      {text}
    </Text>
    {children}
  </Touch>
);

interface MessageProps {
  themeColor?: string;
  /** Distance from the right edge of what it stands in. */
  toRight?: number;
}

/** The way to the messages, with the number of unread ones. */
export class MessageEntryButton extends Living<MessageProps, {count: number}> {
  state = {count: unreadMessages()};

  componentDidMount() {
    this.listen(EventName_MessageCountChanged, () => {
      // The event brings no number that is used here; the count is read anew, and an equal one
      // causes no redraw.
      if (unreadMessages() !== this.state.count) this.setState({count: unreadMessages()});
    });
  }

  /**
   * The messages open only once the host reports a login; otherwise the tap ends there.
   */
  private open = () => NativeApi.getLoginfo(loggedIn => loggedIn && PushToPage('TIMMessageListPage'));

  render() {
    // A missing `themeColor` is passed on as undefined, so the default white of `HeaderEntry`
    // applies.
    const {themeColor, toRight = 10} = this.props;
    // The badge needs a login as well as a count above 0. It is anchored on the right and grows to
    // the left, so wider numbers sit nearer the edge: 7 stands 5 from it, 12 stands 1 from it, and
    // 120 is written as 99+.
    const {count} = this.state;
    return (
      <HeaderEntry
        Icon={MessageCircleMore}
        text="消息"
        color={themeColor}
        onPress={this.open}
        style={{marginRight: toRight}}
      >
        {AppIsLogin && count > 0 && (
          <View style={[s.center, styles.badge, {right: count < 10 ? 5 : 1}]}>
            <Text maxFontSizeMultiplier={1} style={[s.c_w, s.fw_m, {fontSize: 9, lineHeight: 12}]}>
              {count > 99 ? '99+' : count}
            </Text>
          </View>
        )}
      </HeaderEntry>
    );
  }
}

/** The way to what the shop wants to be told about. */
export const OrderNoticeSetEntry = () => {
  // Both hooks run before the early return, since React needs the same hooks in the same order at
  // each draw.
  const {haveLimit} = useAccountRights();
  const {confirm} = useDialogs();
  // Without the right, a margin of 50 holds the width that the entry would take, so its neighbours
  // keep their places.
  if (!haveLimit('store_custom_order_notify')) return <View style={{marginRight: 50}} />;
  return <HeaderEntry Icon={BellRing} text="通知设置" onPress={() => void openOrderNotices(confirm)} />;
};

const styles = StyleSheet.create({
  entry: {width: 50, height: 44, gap: 2},
  badge: {
    position: 'absolute',
    top: 0,
    minWidth: 14,
    height: 14,
    borderRadius: 7,
    borderWidth: 1,
    borderColor: s.colorW,
    paddingHorizontal: 2,
    backgroundColor: '#EF2228',
  },
});
