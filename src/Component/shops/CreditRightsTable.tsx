/*
 * Shows as a table what each band of the credit score allows a shop. One list of rights feeds both
 * halves: the names at the left, which stay in place, and the values beside them, which scroll
 * sideways with one column for each band. The halves are separate trees, so each row reports its
 * height on layout and both sides take the greater one as their minimum. A tap on a right that has
 * an explanation opens it in a dialog.
 */
import {CircleHelp} from 'lucide-react-native';
import {type LayoutChangeEvent, ScrollView, StyleSheet, Text, View} from 'react-native';
import {type CreditRights, creditBands} from '../../model/creditRights';
import * as s from '../../style';
import {Acting} from '../Acting';
import {Touch} from '../Touch';
import {Themed} from '../theme';

/**
 * A negative count means no limit, so -1 gives 不限, while 0 is a real limit and gives 0单/天.
 */
const unlimited = (count: number, unit: string) => (count < 0 ? '不限' : `${count}${unit}`);
const may = (allowed: boolean) => (allowed ? '能' : '不能');

/**
 * value is called once for each band. The name also serves as React key in both halves, so no two
 * rights may share one. Without about the row has no question mark and does not react to a tap.
 */
interface Right {
  name: string;
  value: (rights: CreditRights) => string;
  about?: string;
  align?: 'left';
}
/**
 * Both halves walk this list in the same order and share heights by index, so a right is added or
 * moved here alone.
 */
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

/** The rights stay at the left while their values by band scroll beside them. */
class Rights extends Acting {
  /**
   * The greatest height seen so far for each row, by its index in rights. An entry is missing
   * until the first layout and only grows after that.
   */
  private heights: number[] = [];
  /** Once for all rows that were measured in the same moment. */
  private drawAgain = this.gathered(() => this.forceUpdate());
  /**
   * The line break in a name is meant for the narrow column, so the title drops it. replace with a
   * string removes only the first one; a name has one at most.
   */
  private explain = ({name, about, align}: Right) =>
    void this.tell({title: name.replace('\n', ''), text: about, align});

  /** Both halves of a row are as high as the higher one. */
  private row(at: number) {
    return {
      style: {minHeight: this.heights[at]},
      onLayout: ({nativeEvent: {layout}}: LayoutChangeEvent) => {
        // This ends the cycle of measuring and drawing. If the name is 50 high and the values 67,
        // 67 is kept and drawn; the name's side then reports 67, which is not above 67.5, and
        // nothing more happens. The half point keeps rounding differences from starting another
        // round.
        if (layout.height <= (this.heights[at] ?? 0) + 0.5) return;
        // Written before the redraw is asked for, so the other half's report in the same moment is
        // already compared with the new height.
        this.heights[at] = layout.height;
        this.drawAgain();
      },
    };
  }

  render() {
    return (
      <View style={[s.flexRow, styles.table]}>
        <View style={styles.names}>
          <View style={styles.corner}>
            <View style={styles.line} />
            <Text maxFontSizeMultiplier={1} style={[styles.text, styles.above]}>
              信用分
            </Text>
            <Text maxFontSizeMultiplier={1} style={[styles.text, styles.below]}>
              权限
            </Text>
          </View>
          {rights.map((right, at) => (
            <View key={right.name} {...this.row(at)}>
              <Touch style={[s.br_t, styles.name]} onPress={right.about ? () => this.explain(right) : undefined}>
                <Text style={[styles.text, s.fw_m]}>
                  {right.name} {!!right.about && <CircleHelp size={12} color={s.color9} />}
                </Text>
              </Touch>
            </View>
          ))}
        </View>
        <ScrollView horizontal style={s.flex1}>
          <View>
            <View style={[s.flexRow, {height: CORNER}]}>
              {creditBands.map(({band}) => (
                <View key={band} style={styles.cell}>
                  <Text style={[styles.text, s.fw_m]}>{band}</Text>
                </View>
              ))}
            </View>
            {rights.map((right, at) => {
              // Taken apart because this row has styles of its own: spreading the whole object
              // would let one style replace the other.
              const {style, onLayout} = this.row(at);
              return (
                <View key={right.name} onLayout={onLayout} style={[s.flexRow, s.br_t, style]}>
                  {creditBands.map(band => (
                    <View key={band.band} style={styles.cell}>
                      <Text style={styles.text}>{right.value(band)}</Text>
                    </View>
                  ))}
                </View>
              );
            })}
          </View>
        </ScrollView>
      </View>
    );
  }
}

/**
 * The class above reads this only when it renders, after the module has loaded. The style sheet
 * below reads these sizes at once, so they must stay above it.
 */
const CORNER = 44;
const NAMES = 104;
/** The corner's diagonal. */
const LINE = Math.hypot(NAMES, CORNER);
/** What each band of the credit score allows a shop; a tap on a right explains it. */
export const CreditRightsTable = () => (
  <Themed as="blue">
    <Rights />
  </Themed>
);

/**
 * The diagonal is a flat line turned about its middle. With 104 by 44 it is about 112.9 long, so
 * left is about -4.5 and top 22, which puts its middle in the middle of the corner; turned by
 * about 22.9 degrees, it runs from the upper left to the lower right.
 */
const styles = StyleSheet.create({
  table: {borderWidth: 0.5, borderColor: s.colorLine, borderRadius: 6, overflow: 'hidden', backgroundColor: s.colorW},
  names: {width: NAMES, backgroundColor: '#F7F9FC'},
  name: {...s.center, flexGrow: 1, paddingHorizontal: 4, paddingVertical: 8},
  cell: {
    ...s.center,
    // So wide that a usual phone cuts off the fourth band, which shows that the table can be scrolled.
    width: 74,
    paddingHorizontal: 4,
    paddingVertical: 8,
    borderLeftWidth: 0.5,
    borderLeftColor: s.colorLine,
  },
  text: {...s.c_3, ...s.ta_c, ...s.fs_12, lineHeight: 17},
  corner: {height: CORNER, overflow: 'hidden'},
  line: {
    position: 'absolute',
    top: CORNER / 2,
    left: (NAMES - LINE) / 2,
    width: LINE,
    height: 0.5,
    backgroundColor: '#CCCCCC',
    transform: [{rotate: `${Math.atan2(CORNER, NAMES)}rad`}],
  },
  above: {position: 'absolute', right: 8, top: 4},
  below: {position: 'absolute', left: 8, bottom: 4},
});
