/*
 * Holds two strips for the top of an order, both drawn by `Notice`, which fixes the layout and
 * leaves text, link words and target to its callers. One takes its count and target from the
 * parent; the other has fixed words and opens the rule page.
 */
import {CircleAlert} from 'lucide-react-native';
import type {ReactNode} from 'react';
import {StyleSheet, Text} from 'react-native';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';
import {toQualityStoreRule} from '../../../webProjects';

/**
 * The link is nested in the sentence's Text so that it wraps along with it. The whole strip takes
 * the tap, not just the coloured words.
 */
const Notice = ({text, link, onPress}: {text: ReactNode; link: string; onPress: () => void}) => (
  <Touch onPress={onPress} style={[s.flexRow, s.gap_8, styles.strip]}>
    <CircleAlert size={16} color={s.colorTheme} style={{marginTop: 2}} />
    <Text style={[s.flex1, s.fs_13, s.c_6, {lineHeight: 20}]}>
      {text}
      <Text style={s.c_t}>{link}</Text>
    </Text>
  </Touch>
);

/** One delivery of several. */
export const SubscriptionNotice = ({count, onPress}: {count: string; onPress: () => void}) => (
  <Notice text={`此订单是订阅鲜花订单，客户共订购${count}笔。`} link="查看全部>" onPress={onPress} />
);
/** Reserved for select shops. */
export const QualityNotice = () => (
  <Notice
    text="此订单为甄选花店专属，需严格按照签约要求制作和配送花束，否则最高会被处以退一赔二的处罚。"
    link="查看规则>"
    onPress={toQualityStoreRule}
  />
);

const styles = StyleSheet.create({strip: {padding: 10, borderRadius: 8, backgroundColor: '#FFECEC'}});
