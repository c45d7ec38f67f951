/*
 * Draws one chat of the message list as a touchable row: the face with its unread badge on the
 * left, and on the right the name, the official mark and the time above a one-line preview.
 * Everything shown comes from the `data` prop, and a tap hands the sender and the shown name to
 * chatWithData. The row holds no state; being pure, it draws again when it gets another `data` or
 * `style` reference, so a record changed in place would not show.
 */
import {PureComponent} from 'react';
import {Image, type StyleProp, StyleSheet, Text, View, type ViewStyle} from 'react-native';
import {BadgeView} from '../../../Component/BadgeView';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import type {ImConversation} from '../../../host/HostApi';
import {imageUrl, zq_image_default_avatar_url} from '../../../host/images';
import {chatWithData} from '../../../navigation/chat';
import {isOfficialImAccount} from '../../../services/member';
import * as s from '../../../style';
import {chatTime} from './chatTime';

/** One conversation: who, the last words, and how many are new. */
export class ConversationRow extends PureComponent<{data: ImConversation; style?: StyleProp<ViewStyle>}> {
  render() {
    const {data, style} = this.props;
    // `timestamp` counts seconds, while chatTime works in milliseconds, hence the factor 1000
    // below.
    const {sender, showName, faceUrl, unreadCount, timestamp, displayString} = data;
    return (
      <Touch onPress={() => chatWithData(sender, showName)} style={[styles.row, style]}>
        <View>
          <PlaceholderImage url={faceUrl || zq_image_default_avatar_url} style={styles.face} />
          {BadgeView(unreadCount, styles.badge)}
        </View>
        <View style={[s.flex1, s.gap_4, {minWidth: 0}]}>
          <View style={[s.flexRow, s.aCenter, s.gap_4]}>
            <Text numberOfLines={1} style={styles.name}>
              {showName}
            </Text>
            {isOfficialImAccount(sender || '') && (
              <Image source={{uri: imageUrl('im_official_icon.png')}} style={{width: 28, height: 14}} />
            )}
            <Text numberOfLines={1} style={[s.flex1, s.fs_12, s.c_9, s.ta_r, {minWidth: 80}]}>
              {chatTime(timestamp * 1000)}
            </Text>
          </View>
          <Text numberOfLines={1} style={[s.fs_13, s.c_9]}>
            {displayString}
          </Text>
        </View>
      </Touch>
    );
  }
}

/**
 * The 176 is what the name must leave free: 30 padding, 50 face, 12 gap, 4 gap and at least 80 for
 * the time.
 */
const styles = StyleSheet.create({
  row: {...s.flexRow, ...s.aCenter, ...s.bgc_w, ...s.border_b, gap: 12, paddingHorizontal: 15, height: 74},
  face: {width: 50, height: 50, borderRadius: 25},
  badge: {position: 'absolute', right: -4, top: -2},
  name: {...s.fs_15, ...s.fw_m, ...s.c_3, maxWidth: s.SCREEN_WIDTH - 176, flexShrink: 1},
});
