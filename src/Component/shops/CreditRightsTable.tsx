import {CircleHelp} from 'lucide-react-native';
import {type LayoutChangeEvent, StyleSheet, Text, View} from 'react-native';
import {type CreditRights, creditBands} from '../../model/creditRights';
import * as s from '../../style';
import {Acting} from '../Acting';
import {Touch} from '../Touch';
import {Themed} from '../theme';

const unlimited = (count: number, unit: string) => (count < 0 ? '不限' : `${count}${unit}`);
const may = (allowed: boolean) => (allowed ? '能' : '不能');

interface Right {
  name: string;
  value: (rights: CreditRights) => string;
  about?: string;
  align?: 'left';
}
const rights: Right[] = [
  {name: '能否抢单', value: ({mayGrab}) => may(mayGrab), about: '花店能否在抢单池接单。'},
  {name: '能否接指定单', value: ({mayTakeAssigned}) => may(mayTakeAssigned), about: '花店能否接收指定单。'},
  {name: '可报价订单数', value: ({offers}) => unlimited(offers, '单/天'), about: '花店每天可以报价的订单数量。'},
  {
    name: '订单推送优先级',
    value: ({pushes}) => pushes,
    about: '订单推送优先级仅对未开通优先抢单的花店生效。',
    align: 'left',
  },
  {
    name: '设置订单通知区\n域个数',
    value: ({noticeAreas}) => unlimited(noticeAreas, '个'),
    about: '未开通优先抢单的花店可以设置订单通知区域的个数，未设置的将无法收到来自该区域的订单推送。',
    align: 'left',
  },
  {name: '提现处理时效', value: ({withdrawal}) => withdrawal, about: '花店提现后，平台处理提现所需的时间。'},
  {
    name: '保证金额度',
    value: ({deposit}) => `最低缴纳\n${deposit}元`,
    about: '担保10000元订单所需缴纳的最低保证金，未缴纳足额保证金将直接影响花店接单。',
    align: 'left',
  },
  {name: '找花店列表信用分\n排序', value: ({listed}) => listed},
  {name: '停业情况', value: ({isOpen}) => (isOpen ? '正常营业' : '暂停营业')},
];

class Rights extends Acting<object, {corner: number}> {
  state = {corner: 0};
  private explain = ({name, about, align}: Right) =>
    void this.tell({title: name.replace('\n', ''), text: about, align});
  private measure = ({nativeEvent: {layout}}: LayoutChangeEvent) => this.setState({corner: layout.width});

  render() {
    const {corner} = this.state;
    return (
      <View style={styles.table}>
        <View style={s.flexRow}>
          <View style={[styles.name, styles.corner]} onLayout={this.measure}>
            <View
              style={[
                styles.line,
                {
                  width: Math.hypot(corner, CORNER),
                  left: (corner - Math.hypot(corner, CORNER)) / 2,
                  transform: [{rotate: `${Math.atan2(CORNER, corner)}rad`}],
                },
              ]}
            />
            <Text style={[styles.small, styles.above]}>信用分</Text>
            <Text style={[styles.small, styles.below]}>权限</Text>
          </View>
          {creditBands.map(({band}, at) => (
            <View key={band} style={[styles.cell, at === 0 && styles.narrow]}>
              <Text style={[styles.small, s.fw_m]}>{band}</Text>
            </View>
          ))}
        </View>
        {rights.map(right => (
          <View key={right.name} style={[s.flexRow, s.br_t]}>
            <Touch style={styles.name} onPress={right.about ? () => this.explain(right) : undefined}>
              <Text style={[styles.small, s.fw_m]}>
                {right.name} {!!right.about && <CircleHelp size={10} color={s.color9} />}
              </Text>
            </Touch>
            {creditBands.map((band, at) => (
              <View key={band.band} style={[styles.cell, at === 0 && styles.narrow]}>
                <Text style={styles.small}>{right.value(band)}</Text>
              </View>
            ))}
          </View>
        ))}
      </View>
    );
  }
}

const CORNER = 44;
/** What each band of the credit score allows a shop; a tap on a right explains it. */
export const CreditRightsTable = () => (
  <Themed as="blue">
    <Rights />
  </Themed>
);

const styles = StyleSheet.create({
  table: {borderWidth: 0.5, borderColor: s.colorLine, borderRadius: 6, overflow: 'hidden', backgroundColor: s.colorW},
  name: {...s.center, width: 86, paddingHorizontal: 3, paddingVertical: 10, backgroundColor: '#F7F9FC'},
  cell: {...s.center, flex: 1, paddingVertical: 8, borderLeftWidth: 0.5, borderLeftColor: s.colorLine},
  narrow: {flex: 0.8},
  small: {...s.c_3, ...s.ta_c, fontSize: 9.5, lineHeight: 14},
  corner: {height: CORNER, overflow: 'hidden'},
  line: {position: 'absolute', top: CORNER / 2, height: 0.5, backgroundColor: '#CCCCCC'},
  above: {position: 'absolute', right: 6, top: 4},
  below: {position: 'absolute', left: 6, bottom: 4},
});
