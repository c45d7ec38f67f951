/*
 * Draws the head of the credit page: a dial with the score, the move against the day before, and a
 * row of four part scores that lead to their sections. The scores arrive through the data prop,
 * while the breakdown of the latest change is fetched by the card itself, only when isSelf holds,
 * and kept in its state. That state decides whether the detail link shows, and pressing the link
 * hands it on to ChangeDetail. The dial is drawn from the options gauge builds, and both sides
 * rely on SIZE so that the dot lands on the ring.
 */
import {ChevronRight} from 'lucide-react-native';
import {Image, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Acting} from '../../../Component/Acting';
import {type ChartOption, ChartView} from '../../../Component/ChartView';
import {Gradient} from '../../../Component/Gradient';
import {Touch} from '../../../Component/Touch';
import {ossImageUrl} from '../../../host/images';
import {ReplaceToPage} from '../../../navigation';
import * as s from '../../../style';
import {dateYMD, figureIn, isOn} from '../../../util';
import type {CreditChanges} from '../api';
import {LevelIcon, points, type StoreCreditData} from './creditData';

/**
 * Each field is a key into the fetched changes, and ChangeDetail walks the table in order, so the
 * order here is the order on screen. A change whose field is not listed does not appear, except
 * deduct_diff, which ChangeDetail adds by itself at the end.
 */
const groups: [heading: string, items: [field: string, label: string][]][] = [
  [
    '基础分值：',
    [
      ['store_data_point', '完善店铺资料'],
      ['name_auth_point', '实名认证'],
      ['store_auth_point', '营业执照认证'],
      ['security_deposit_point', '保证金'],
    ],
  ],
  [
    '交易履约：',
    [
      ['cancel_order_point', '接单方撤单率'],
      ['delivery_timeout_point', '配送超时率'],
      ['three_delivery_point', '第三方配送率占比'],
      ['self_delivery_point', '自配送合规率'],
      ['price_succ_point', '报价中标率'],
      ['send_img_point', '完工实拍图占比'],
      ['send_img_quality_point', '完工实拍图质量'],
      ['online_point', '每天在线时长'],
      ['im_reply_point', '平均回复时长'],
    ],
  ],
  [
    '售后纠纷',
    [
      ['complain_point', '售后率'],
      ['complain_timeout_point', '售后超时率'],
      ['bad_point', '差评率'],
    ],
  ],
];

/** Degrees from the right-hand side, against the clock: the arc runs from lower left over the top. */
const [START, LENGTH] = [220, 260];
/**
 * Shared by both rings so that they cover the same sweep; endAngle works out as 220 - 260 = -40,
 * the lower right. Animation is off because the dot is put at its final spot at once, and a
 * growing arc would trail behind it.
 */
const arc = {
  type: 'gauge' as const,
  min: 0,
  max: 100,
  startAngle: START,
  endAngle: START - LENGTH,
  splitLine: {show: false},
  axisTick: {show: false},
  axisLabel: {show: false},
  pointer: {show: false},
  detail: {show: false},
  animation: false,
};
/**
 * Builds a thin outer ring without data, a thicker inner ring filled up to the score, and a dot at
 * the end of the filled part. The score is expected within 0 to 100, the range of the arc, as it
 * is not clamped here.
 */
export function gauge(score: number): ChartOption {
  // A score of 0 gives 220 degrees, 50 gives 220 - 130 = 90, the very top, and 100 gives -40.
  const at = START - (LENGTH * score) / 100;
  // A share of the whole side of the square, not of its half, because the result is multiplied by
  // SIZE below.
  const radius = 0.375;
  // Math.cos and Math.sin take radians, hence the conversion. Here y points upwards while screen
  // coordinates grow downwards, so y is subtracted from 0.5 below. For a score of 50, x is 0 and y
  // is 0.375, which puts the dot at half the width and 0.125 of the height.
  const [x, y] = [Math.cos((at * Math.PI) / 180), Math.sin((at * Math.PI) / 180)].map(part => part * radius);
  return {
    series: [
      {...arc, radius: '100%', axisLine: {lineStyle: {width: 3, color: [[1, 'rgba(255,255,255,0.35)']]}}, data: []},
      {
        ...arc,
        radius: '85%',
        axisLine: {roundCap: true, lineStyle: {width: 10, color: [[1, 'rgba(255,255,255,0.2)']]}},
        progress: {
          show: true,
          width: 10,
          roundCap: true,
          itemStyle: {
            color: {
              type: 'linear',
              x: 0,
              y: 0,
              x2: 1,
              y2: 0,
              colorStops: [
                {offset: 0, color: '#FFFFFF'},
                {offset: 1, color: '#3DF2F2'},
              ],
            },
          },
        },
        data: [{value: score}],
      },
    ],
    graphic: [
      {
        type: 'circle',
        z: 100,
        x: SIZE * (0.5 + x!),
        y: SIZE * (0.5 - y!),
        shape: {r: 5},
        style: {fill: '#3DF2F2', stroke: '#FFFFFF', lineWidth: 2},
      },
    ],
  };
}
/**
 * Side of the square chart. The dot is placed in absolute units, so the ChartView must be given
 * this same size or the dot leaves the ring.
 */
const SIZE = s._rem(160);

/**
 * The position in this list plus one is the section number handed to toSection, so reordering the
 * rows changes where they scroll. An empty level marks the deductions: they get no badge and are
 * shown as a negative figure.
 */
const parts: [label: string, score: string, level: string][] = [
  ['基础分值', 'store_info_point', 'store_data_point_level'],
  ['交易履约', 'deal_point', 'deal_point_level'],
  ['售后纠纷', 'refund_point', 'refund_point_level'],
  ['违规情况', 'deduct_point', ''],
];

interface Props {
  /** Absent while nothing is known. */
  data?: StoreCreditData | null;
  /**
   * When false, the changes are not requested at all, and the link to the details stays hidden.
   */
  isSelf: boolean;
  /** Scrolls to the card of a part, 1 to 4. */
  toSection: (section: number) => void;
}

/** The score on its dial, how it moved since yesterday, and the parts it is made of. */
export class CreditChangeCard extends Acting<Props, {changes: CreditChanges}> {
  /**
   * An empty object means there is nothing to detail; render looks for keys in it before offering
   * the link.
   */
  state = {changes: {} as CreditChanges};

  componentDidMount() {
    if (!this.props.isSelf) return;
    void this._getData();
    this.keepFresh(this._getData);
  }
  _getData = async () => {
    const {data} = await this.latest('changes', ask('new_credit_get_change_info', {}, {waits: true}));
    // Stores the answer only if at least one figure is non-zero. An answer without data, or one
    // with zeros throughout, leaves the earlier changes in place, so the link does not open an
    // empty list.
    if (Object.values(data ?? {}).some(points)) this.setState({changes: data!});
  };

  private showChanges = () =>
    void this.tell({title: '较前一日信用分变动明细', more: <ChangeDetail changes={this.state.changes} />});

  /**
   * Words the move of the score: "3" becomes 上涨3分, "-3" is printed as it stands with its own minus
   * sign, and a figure that points reads as 0 becomes 持平.
   */
  private change(): string {
    const {before_credit_point} = this.props.data?.credit_info ?? {};
    const change = points(before_credit_point);
    return change > 0 ? `上涨${before_credit_point}分` : change ? String(before_credit_point) : '持平';
  }

  /**
   * Works without data too, since info falls back to an empty object, but then leaves out the
   * badges and the sentence on the change. For deductions a figure of 5 is shown as -5 and a
   * negative one as 0; the trailing "|| 0" there turns the -0 that comes from negating zero into a
   * plain 0.
   */
  render() {
    const {data, toSection} = this.props;
    const info = data?.credit_info ?? {};
    const score = points(info.credit_point);
    const {day_time} = info;
    const hasDetail = Object.keys(this.state.changes).length > 0;
    return (
      <View>
        <View style={[s.aCenter, styles.ground]}>
          <Image source={{uri: ossImageUrl('CreditPointsPage_header_bg.png')}} style={styles.picture} />
          <View>
            <ChartView option={gauge(score)} width={SIZE} height={SIZE} enabled={false} />
            <View style={[s.fill, s.center]}>
              {data && <LevelIcon level={info.credit_point_level} />}
              <Text style={styles.score}>
                {figureIn(data, () => score)}
                <Text style={s.fs_13}>分</Text>
              </Text>
            </View>
          </View>
          <Text style={[s.fs_13, s.ta_c, s.c_w]}>
            {data ? `较前一日${this.change()}，高于${info.new_credit_point_pair || '0%'}的同城花店` : ''}
          </Text>
          <View style={[s.flexRow, s.flexWrap, s.center, s.mt_8]}>
            <Text style={styles.small}>更新时间：{day_time ? dateYMD(Number(day_time)) : '-'}（每日7:00更新）</Text>
            {hasDetail && (
              <Touch hitSlop={12} style={[s.flexRow, s.aCenter]} onPress={this.showChanges}>
                <Text style={[styles.small, {textDecorationLine: 'underline'}]}>查看变动明细</Text>
                <ChevronRight size={12} color={s.colorW} />
              </Touch>
            )}
          </View>
          <Gradient colors={['#FFFFFF00', '#FFFFFF33', '#FFFFFF00']} style={styles.band}>
            <Text numberOfLines={1} style={[styles.small, s.ta_c]}>
              信用分仅适用于评估花店身份的信用值，请及时关注变动！
            </Text>
          </Gradient>
        </View>
        {isOn(info.is_can_back) && (
          <Touch style={styles.older} onPress={() => ReplaceToPage('CreditPointsMainPage')}>
            <Text style={styles.small}>切换至旧版</Text>
          </Touch>
        )}
        <View style={[s.card, s.flexRow, s.aCenter, styles.parts]}>
          {parts.flatMap(([label, field, level], at) => [
            at > 0 && (
              <Text key={field} style={[s.fs_14, s.c_9]}>
                +
              </Text>
            ),
            <Touch key={label} style={[s.flex1, s.aCenter, s.gap_4]} onPress={() => toSection(at + 1)}>
              <View style={[s.flexRow, s.aCenter]}>
                {level ? (
                  <PartScore score={figureIn(data, () => points(info[field]))} colour={s.color3} />
                ) : (
                  <PartScore
                    score={figureIn(data, () => -Math.max(0, points(info[field])) || 0)}
                    colour={points(info[field]) > 0 ? s.colorTheme : data ? s.colorHcTheme : s.color3}
                  />
                )}
                {!!level && data && <LevelIcon level={info[level]} />}
              </View>
              <Text maxFontSizeMultiplier={1} style={[s.fs_12, s.c_6]}>
                {label}
              </Text>
            </Touch>,
          ])}
        </View>
      </View>
    );
  }
}

const PartScore = ({score, colour}: {score: number | string; colour: string}) => (
  <Text style={[s.fs_18, s.fw_b, {color: colour}]}>
    {score}
    <Text style={[s.fs_10, s.fw_n]}>分</Text>
  </Text>
);

/**
 * Adds the plus sign itself, while a negative figure brings its own minus: 2 reads +2分 and -2
 * reads -2分.
 */
const Change = ({label, change}: {label: string; change?: string | number}) => (
  <Text numberOfLines={1} style={[s.fs_13, s.c_6, styles.line]}>
    {label}：
    <Text style={{color: points(change) > 0 ? s.colorHcTheme : s.colorTheme}}>
      {points(change) > 0 ? '+' : ''}
      {change}分
    </Text>
  </Text>
);
/**
 * Lists what moved, group by group; a group with no change loses its heading as well.
 */
const ChangeDetail = ({changes}: {changes: CreditChanges}) => (
  <View>
    {groups.map(([heading, items]) => {
      const changed = items.filter(([field]) => points(changes[field]));
      return (
        changed.length > 0 && (
          <View key={heading} style={s.mb_8}>
            <Text style={[s.fs_14, s.fw_m, s.c_3, styles.line]}>{heading}</Text>
            {changed.map(([field, label]) => (
              <Change key={field} label={`${label}得分`} change={changes[field]} />
            ))}
          </View>
        )
      );
    })}
    {!!points(changes.deduct_diff) && <Change label="违规扣分" change={changes.deduct_diff} />}
  </View>
);

/**
 * The ground has a minimum height of 21/25 of the screen width and can grow with larger text. The
 * card of parts is pulled up over it by 18, which the bottom padding of 26 absorbs, leaving 8
 * below the band of text.
 */
const styles = StyleSheet.create({
  ground: {minHeight: (s.SCREEN_WIDTH * 21) / 25, paddingTop: s.NavBarHeight, paddingBottom: 26},
  picture: {...s.absolute, left: 0, top: 0, width: s.SCREEN_WIDTH, height: '100%'},
  score: {...s.c_w, ...s.fw_b, fontSize: 40, lineHeight: 50},
  small: {...s.c_w, fontSize: 11, lineHeight: 16},
  band: {alignSelf: 'stretch', marginTop: 'auto', paddingVertical: 4},
  older: {
    position: 'absolute',
    left: 0,
    top: s.NavBarHeight + 8,
    paddingVertical: 5,
    paddingLeft: 8,
    paddingRight: 10,
    borderTopRightRadius: 14,
    borderBottomRightRadius: 14,
    backgroundColor: '#FFFFFF40',
  },
  parts: {marginHorizontal: 10, marginTop: -18},
  line: {lineHeight: 22},
});
