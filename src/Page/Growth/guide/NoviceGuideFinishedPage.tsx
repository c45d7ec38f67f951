/*
 * Congratulates a member who has finished the guide and offers to go back or to watch it again.
 * The sentence depends on the steps still open in the member's record: only a list known to be
 * empty says that orders can be taken now. An undefined list counts like open steps, so nothing is
 * promised too early.
 */
import {PartyPopper} from 'lucide-react-native';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {NavBar} from '../../../Component/NavBar';
import {ZqUserCenterData} from '../../../globals';
import {openSteps} from '../../../model/qualification';
import {GoBack, ReplaceToPage} from '../../../navigation';
import * as s from '../../../style';

/** The guide has been watched to its end. */
const NoviceGuideFinishedPage = () => (
  <View style={[s.flex1, s.bgc_w]}>
    <NavBar lineColor={s.colorClear} />
    <ScrollView contentContainerStyle={styles.content}>
      <PartyPopper size={72} color={s.colorTheme} strokeWidth={1.4} style={{alignSelf: 'center'}} />
      <Text accessibilityRole="header" style={[s.fw_b, s.c_3, s.ta_c, {fontSize: 24, lineHeight: 34}]}>
        恭喜您，已学会如何接单！
      </Text>
      <Text style={[s.fs_14, s.c_6, s.ta_c, styles.text]}>
        {openSteps(ZqUserCenterData)?.length === 0 ? '现在' : '完成认证和保证金后，'}就可以去抢第一笔订单了。
      </Text>
      <Button text="完成" onPress={() => GoBack()} />
      <Button look="line" text="再看一遍" onPress={() => ReplaceToPage('NoviceGuideProgressPage')} />
    </ScrollView>
  </View>
);
/**
 * The record is read while drawing, without a subscription, so a later change shows only at the
 * next drawing.
 */
export default NoviceGuideFinishedPage;

/**
 * The text's margin adds to the gap: 16 + 40 = 56 above the first button.
 */
const styles = StyleSheet.create({
  content: {paddingHorizontal: 30, paddingTop: 80, paddingBottom: 40, gap: 16},
  text: {lineHeight: 22, marginBottom: 40},
});
