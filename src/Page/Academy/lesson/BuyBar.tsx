/*
 * Draws a bar that names what has to be bought and its price, all taken from the offer; a press on
 * it runs `onPress`.
 */
import {StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';
import type {LessonOffer} from './lessonAccess';

/**
 * Membership has no entry here, so the pill must test for 'vip' before it looks up a word.
 */
const words = {collection: '购买全套课程', lesson: '购买课程'};

/** What it costs to watch all of it. */
export const BuyBar = ({offer, onPress}: {offer: LessonOffer; onPress: () => void}) => {
  // With a member price of 80 and a `before` of 100, the pill reads VIP折扣价￥80 and then a
  // struck-out ¥100. A missing or zero `before` leaves out the second part.
  const {buys, price, isVipPrice, before} = offer;
  return (
    <Touch onPress={onPress} style={styles.bar}>
      <Text style={[s.flex1, s.fs_13, styles.text]}>{buys === 'vip' ? '成为会员' : '购买'}后即可观看完整课程</Text>
      <View style={styles.pill}>
        <Text numberOfLines={1} style={[s.fs_14, s.fw_m, {color: '#FFE9C7'}]}>
          {buys === 'vip' ? '成为会员' : isVipPrice ? `VIP折扣价￥${price} ` : `￥${price} ${words[buys]}`}
          {isVipPrice && Number(before) > 0 && <Text style={styles.before}>¥{before}</Text>}
        </Text>
      </View>
    </Touch>
  );
};

const styles = StyleSheet.create({
  bar: {
    ...s.flexRow,
    ...s.aCenter,
    gap: 8,
    paddingHorizontal: 12,
    paddingTop: 8,
    paddingBottom: 8 + s.BottomInset,
    backgroundColor: '#F6DDAF',
  },
  text: {color: '#6B4314'},
  pill: {...s.center, minHeight: 40, paddingHorizontal: 16, borderRadius: 20, backgroundColor: '#6B4314'},
  before: {...s.fs_11, ...s.fw_n, textDecorationLine: 'line-through'},
});
