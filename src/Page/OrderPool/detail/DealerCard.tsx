/*
 * Shows the dealer's picture, name and number of past deals, with a button to chat and one to
 * call. It renders again when the content of `data` changes, not merely its reference.
 */
import {MessageCircle, Phone} from 'lucide-react-native';
import {memo} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {zq_image_default_avatar_url} from '../../../host/images';
import {takingLimit} from '../../../model/limits';
import {OrderState} from '../../../model/order';
import {withLimit} from '../../../navigation';
import {chatWithData} from '../../../navigation/chat';
import {callMobile} from '../../../services/phone';
import * as s from '../../../style';
import type {DetailOrder} from './order';

/** Who released the order, and the ways to ask about it before taking it. */
export const DealerCard = memo(
  ({data}: {data: Partial<DetailOrder>}) => {
    // A missing `buyer_info` becomes an empty object, so the card can still be drawn. The default
    // for the name covers undefined but not null.
    const {member_id, member_name = '', member_avatar, member_mobile, cooperation_num} = data.buyer_info ?? {};
    // An assigned order keeps its card even without a dealer's id. For other orders the id must be
    // above 0; writing it as a negated `>` also catches a missing id, which turns into NaN and
    // would slip past `<= 0`.
    if (String(data.order_state) !== OrderState.toAssigned && !(Number(member_id) > 0)) return null;
    // The call goes through `withLimit` first, the chat doesn't. The chat partner is the dealer's
    // id behind a prefix, so id 57 becomes `zq_57`.
    const ways = [
      {text: '在线聊天', Icon: MessageCircle, go: () => chatWithData(`zq_${member_id ?? ''}`, member_name)},
      {text: '电话联系', Icon: Phone, go: () => withLimit(takingLimit, () => void callMobile(member_mobile ?? ''))},
    ];
    return (
      <View style={[s.bgc_w, s.ph_12]}>
        <Text style={[s.fs_15, s.fw_m, s.c_3, s.pv_12, s.border_b]}>鲜花经销商信息</Text>
        <View style={[s.flexRow, s.aCenter, s.gap_12, s.pv_12]}>
          <PlaceholderImage url={member_avatar || zq_image_default_avatar_url} style={styles.avatar} />
          <View style={[s.flex1, s.gap_4]}>
            <Text numberOfLines={1} style={[s.fs_15, s.fw_m, s.c_3]}>
              {member_name}
            </Text>
            <Text style={[s.fs_13, s.c_9]}>已合作{cooperation_num || 0}次</Text>
          </View>
          {ways.map(({text, Icon, go}) => (
            <Touch key={text} onPress={go} hitSlop={4} style={[s.center, s.gap_4, styles.way]}>
              <Icon size={20} color={s.colorTheme} />
              <Text style={[s.fs_11, s.c_6]}>{text}</Text>
            </Touch>
          ))}
        </View>
      </View>
    );
  },
  (before, now) => JSON.stringify(before.data) === JSON.stringify(now.data),
);

const styles = StyleSheet.create({
  avatar: {width: 50, height: 50, borderRadius: 25},
  way: {minWidth: 52, minHeight: 48},
});
