/*
 * Draws a bar of unlocked orders out of a total, with a mark for each order and the two counts
 * below. The heading opens a dialog that explains the programme. With a total of 0 neither fill
 * nor marks are drawn, which also keeps the width from being divided by zero.
 */
import {CircleQuestionMark} from 'lucide-react-native';
import {Image, StyleSheet, Text, View} from 'react-native';
import {useDialogs} from '../../../Component/Acting';
import {Touch} from '../../../Component/Touch';
import {imageUrl} from '../../../host/images';
import * as s from '../../../style';
import {range} from '../../../util';

/**
 * Heading of the card and title of the dialog alike.
 */
const TITLE = '新店订单扶持';
const ABOUT =
  '新店订单扶持是指花店注册Zinquo完成当前页面所有任务后，Zinquo将优先推送该区域优质订单给新注册花店，在花店接满十单后，扶持权益将自动消失。';
/**
 * The filled part is computed from this width: on a screen 375 wide it is 315, so 4 of 10 orders
 * fill 126. The fill is capped at the total and cannot outgrow the track.
 */
const WIDTH = s.SCREEN_WIDTH - 60;
const MARK = 20;

/** How many of the orders for new shops are unlocked. */
export const SupportProgress = ({total = 0, unlocked = 0}: {total?: number; unlocked?: number}) => {
  const {tell} = useDialogs();
  return (
    <View style={[s.card, s.gap_12]}>
      <Touch
        onPress={() => void tell({title: TITLE, text: ABOUT, align: 'left'})}
        style={[s.flexRow, s.aCenter, s.gap_4]}
      >
        <Text accessibilityRole="header" style={[s.fs_16, s.fw_b, s.c_3]}>
          {TITLE}
        </Text>
        <CircleQuestionMark size={15} color={s.color9} />
      </Touch>
      <View style={styles.track}>
        <View style={styles.line} />
        {total > 0 && <View style={[styles.line, styles.done, {width: (WIDTH / total) * Math.min(unlocked, total)}]} />}
        {total > 0 &&
          range(0, total - 1).map(at => (
            <View key={at} style={[s.center, styles.mark, {left: (WIDTH / 10) * (at + 1) - MARK}]}>
              {at < unlocked ? (
                <Image source={{uri: imageUrl('zq_newUser/newUser_complete.png')}} style={styles.reached} />
              ) : (
                <View style={styles.dot} />
              )}
            </View>
          ))}
      </View>
      <Text style={[s.fs_13, s.c_6, s.ta_c]}>
        已解锁<Text style={s.c_t}>{unlocked}</Text>单，共<Text style={s.c_t}>{total}</Text>单
      </Text>
    </View>
  );
};

/**
 * The line is centred in the track: (20 - 6) / 2 = 7. In done, right is undefined to cancel the 0
 * of line, leaving the inline width to set the length.
 */
const styles = StyleSheet.create({
  track: {width: WIDTH, height: MARK, alignSelf: 'center'},
  line: {position: 'absolute', left: 0, right: 0, top: 7, height: 6, borderRadius: 3, backgroundColor: '#FFE3E0'},
  done: {right: undefined, backgroundColor: s.colorTheme},
  mark: {position: 'absolute', top: 0, width: MARK, height: MARK},
  reached: {width: MARK, height: MARK},
  dot: {width: 8, height: 8, borderRadius: 4, backgroundColor: '#F7B5B0'},
});
