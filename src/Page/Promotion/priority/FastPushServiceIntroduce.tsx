/*
 * Tells shops what the service is in one card and answers common questions in a second one.
 * `isBuyService` decides which questions appear, so that shops with the service read about
 * renewing and the others about the cost. The texts are fixed here and nothing is loaded.
 */
import {StyleSheet, Text, View} from 'react-native';
import * as s from '../../../style';

/**
 * Shown whether or not the shop has the service; only the questions below are filtered. There, a
 * question without `forOwners` takes the value of `isBuyService` as its default and so passes for
 * both kinds of shop. Of the four, a shop with the service sees the first, third and fourth, one
 * without it the first, second and fourth.
 */
const WHAT =
  '“优先抢单”服务通过高配置硬件、独立通道发出订单推送，服务更稳定，效率更高，带宽相比普通推送方式提升了10倍，无网络拥堵，有效避免订单通知遗漏；可让您的接单效率提高10倍以上，接单快人一步。';
/** `forOwners`: for shops that have the service; false for those that do not. */
const introduce: {title: string; content: string; forOwners?: boolean}[] = [
  {
    title: '开通后能优先收到哪些订单？',
    content: '您所购买区域内新发布的订单。区域按收花地址划分，可以同时购买多个。',
  },
  {
    title: '费用怎么计算？',
    content: '按区域数量和时长计算，时长越长越优惠。选择4个以上区域时，只收4个区域的费用。',
    forOwners: false,
  },
  {
    title: '到期前续费，剩余时间会保留吗？',
    content: '会保留。续费的时长会加在该区域原来的到期时间之后。',
    forOwners: true,
  },
  {
    title: '开通后一定能抢到订单吗？',
    content: '您会先于其他花店收到订单，仍需及时抢单。建议保持消息通知开启。',
  },
];

/** What the service is, and what shops ask about it. */
export const FastPushServiceIntroduce = ({isBuyService}: {isBuyService: boolean}) => (
  <View style={s.gap_12}>
    <View style={styles.card}>
      <Text style={styles.title}>什么是优先抢单服务</Text>
      <Text style={styles.text}>{WHAT}</Text>
    </View>
    <View style={styles.card}>
      <Text style={styles.title}>常见问题</Text>
      {introduce
        .filter(({forOwners = isBuyService}) => forOwners === isBuyService)
        .map(({title, content}, at) => (
          <View key={title} style={[s.pv_12, at > 0 && styles.line]}>
            <Text style={[s.fs_14, s.fw_m, {color: GOLD}]}>{title}</Text>
            <Text style={styles.text}>{content}</Text>
          </View>
        ))}
    </View>
  </View>
);

/**
 * Declared below the component, which works because it is read only when the component renders,
 * after the module has run to its end.
 */
const GOLD = '#F5D9A8';
const styles = StyleSheet.create({
  card: {...s.radius, padding: 12, backgroundColor: '#FFFFFF12'},
  title: {...s.fs_16, ...s.fw_m, ...s.c_w},
  text: {...s.fs_13, color: '#FFFFFFB3', lineHeight: 21, marginTop: 6},
  line: {borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: '#FFFFFF26'},
});
