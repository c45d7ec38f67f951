import {CircleQuestionMark} from 'lucide-react-native';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {Touch} from '../../../Component/Touch';
import {WaitToDo} from '../../../host/toast';
import * as s from '../../../style';
import type {FinanceRoutes} from '../routes';
import {askDeposit} from './DepositBalance';

const bands = ['X<20', '20≤X<40', '40≤X<60', '60≤X<80', '80≤X≤100'];

interface Right {
  name: string;
  /** In the order of `bands`. */
  values: string[];
  about?: string;
  align?: 'left';
}
const right = (name: string, values: string, about?: string, align?: 'left'): Right => ({
  name,
  values: values.split(' '),
  about,
  align,
});
const rights = [
  right('能否抢单', '不能 不能 能 能 能', '花店能否在抢单池接单。'),
  right('能否接指定单', '不能 能 能 能 能', '花店能否接收指定单。'),
  right('可报价订单数', '0单/天 10单/天 50单/天 100单/天 不限', '花店每天可以报价的订单数量。'),
  right(
    '订单推送优先级',
    '不推送 最后推送 正常推送 优先推送 最先推送',
    '订单推送优先级仅对未开通优先抢单的花店生效。',
    'left',
  ),
  right(
    '设置订单通知区\n域个数',
    '1个 2个 4个 不限 不限',
    '未开通优先抢单的花店可以设置订单通知区域的个数，未设置的将无法收到来自该区域的订单推送。',
    'left',
  ),
  right('提现处理时效', '3天内 2天内 1天内 12小时内 2小时内', '花店提现后，平台处理提现所需的时间。'),
  right(
    '保证金额度',
    [4000, 3000, 2000, 1000, 1000].map(yuan => `最低缴纳\n${yuan}元`).join(' '),
    '担保10000元订单所需缴纳的最低保证金，未缴纳足额保证金将直接影响花店接单。',
    'left',
  ),
  right('找花店列表信用分\n排序', '不展示 不展示 靠后展示 优先展示 最先展示'),
  right('停业情况', '暂停营业 正常营业 正常营业 正常营业 正常营业'),
];

/** What a shop may do with its credit score, and the deposit that goes with it. */
export default class BzjRulePage extends Page<FinanceRoutes['BzjRulePage'], {lines: string[]}> {
  state = {lines: [] as string[]};

  componentDidMount() {
    void this._getData();
  }
  private _getData = async () => {
    const {ok, data, msg} = await this.latest('rules', askDeposit());
    const lines = data?.festival_max_date_txt;
    if (!ok) WaitToDo(msg || '数据获取失败');
    else if (Array.isArray(lines)) this.setState({lines: lines.map(line => (typeof line === 'string' ? line : ''))});
  };

  render() {
    const {lines} = this.state;
    return (
      <View style={[s.flex1, s.bgc_w]}>
        <NavBar title="保证金规则说明" lineColor={s.colorClear} />
        <ScrollView contentContainerStyle={[s.p_12, {paddingBottom: 50}]}>
          <Heading text="信用分(X)对花店权限的影响" />
          <View style={styles.table}>
            <View style={s.flexRow}>
              <View style={[styles.cell, styles.name, styles.head]}>
                <View style={styles.diagonal} />
                <Text style={[s.fs_10, s.c_6, {position: 'absolute', right: 4, top: 6}]}>信用分</Text>
                <Text style={[s.fs_10, s.c_6, {position: 'absolute', left: 4, bottom: 6}]}>权限</Text>
              </View>
              {bands.map((band, at) => (
                <Cell key={band} text={band} at={at} isHead />
              ))}
            </View>
            {rights.map(row => (
              <View key={row.name} style={s.flexRow}>
                {this.renderName(row)}
                {row.values.map((value, at) => (
                  <Cell key={at} text={value} at={at} />
                ))}
              </View>
            ))}
          </View>
          {lines.length > 0 && (
            <View style={s.mt_16}>
              <Heading text="保证金补充规则：" />
              {lines.slice(1).map((line, at) => (
                <Text key={at} style={[s.fs_13, s.c_6, {lineHeight: 22}]}>
                  {line}
                </Text>
              ))}
            </View>
          )}
        </ScrollView>
      </View>
    );
  }

  private renderName({name, about, align}: Right) {
    const explain = () => void this.tell({title: name.replace('\n', ''), text: about, align, look: 'blue'});
    return (
      <Touch label={name.replace('\n', '')} onPress={about ? explain : undefined} style={[styles.cell, styles.name]}>
        <Text style={[s.fs_11, s.c_3, {lineHeight: 16}]}>
          {name} {!!about && <CircleQuestionMark size={11} color={s.color9} />}
        </Text>
      </Touch>
    );
  }
}

const Heading = ({text}: {text: string}) => (
  <View style={[s.flexRow, s.aCenter, s.gap_8, s.mb_12]}>
    <View style={{width: 3, height: 14, borderRadius: 2, backgroundColor: s.colorTheme}} />
    <Text accessibilityRole="header" style={[s.fs_15, s.fw_m, s.c_3]}>
      {text}
    </Text>
  </View>
);
const Cell = ({text, at, isHead}: {text: string; at: number; isHead?: boolean}) => (
  <View style={[styles.cell, isHead && styles.head, {flex: at ? 1 : 0.85}]}>
    <Text style={[s.ta_c, s.c_3, isHead && s.fw_m, {fontSize: 10, lineHeight: 15}]}>{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  table: {borderTopWidth: 0.5, borderLeftWidth: 0.5, borderColor: '#E3E3E3'},
  cell: {
    ...s.jCenter,
    minHeight: 44,
    paddingHorizontal: 1,
    borderRightWidth: 0.5,
    borderBottomWidth: 0.5,
    borderColor: '#E3E3E3',
    overflow: 'hidden',
  },
  name: {width: 96, paddingLeft: 4},
  head: {backgroundColor: '#FFF5F4'},
  // From the top left corner to the bottom right one of a 96 by 44 cell.
  diagonal: {
    position: 'absolute',
    left: -5,
    top: 21.5,
    width: 106,
    height: 0.7,
    backgroundColor: '#DDDDDD',
    transform: [{rotate: '24.6deg'}],
  },
});
