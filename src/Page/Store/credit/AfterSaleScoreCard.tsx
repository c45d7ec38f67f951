/*
 * Draws the card with a shop's scores for after-sales and reviews. One table holds the three rates
 * with their texts and the names of the fields to read, and `render` looks those names up in two
 * sources: the credit data for the scores, and the point data for what is still to be gained.
 * Tapping a label explains the rate; the hint on gaining points shows just to the shop itself.
 */
import isEqual from 'fast-deep-equal';
import {StyleSheet, Text, View} from 'react-native';
import {Acting} from '../../../Component/Acting';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';
import {
  type CreditCardProps,
  cardStyle,
  Gain,
  points,
  reports,
  Score,
  ScoreTitle,
  type StorePointData,
} from './creditData';
import {Question} from './Question';

/**
 * `score` names a field of `credit_info`, `full` one of its `total_point_data`, and `count` and
 * `gain` name fields of the point data. They are plain strings, so a misspelt name is not caught
 * here by the compiler.
 */
interface Rate {
  label: string;
  score: string;
  full: string;
  about: string;
  /** So many more orders would bring so many points. */
  count: string;
  gain: string;
  hint: (count: unknown) => string;
}
const rates: Rate[] = [
  {
    label: '售后率',
    score: 'complain_point',
    full: 'refund_total_point',
    about: '近1月花店方面原因而产生售后的订单量占总完成订单量的比例。',
    count: 'need_refund_rate_num',
    gain: 'refund_rate_diff_point',
    // With a count of 5 this reads '再完成5单无售后', and the card adds the points to gain on the next
    // line.
    hint: count => `再完成${count}单无售后`,
  },
  {
    label: '售后超时率',
    score: 'complain_timeout_point',
    full: 'refund_timeout_total_point',
    about: '近1月未及时处理的售后订单量占总售后订单量的比例。',
    count: 'need_refund_timeout_rate_num',
    gain: 'refund_timeout_rate_diff_point',
    hint: count => `再处理${count}单售后不超时`,
  },
  {
    label: '差评率',
    score: 'bad_point',
    full: 'bad_eval_total_point',
    about: '近1月差评订单量占总完成订单量的比例。',
    count: 'need_bad_rate_num',
    gain: 'bad_rate_diff_point',
    hint: count => `再完成${count}单无差评`,
  },
];

interface Props extends CreditCardProps {
  pointData: StorePointData;
}

/** After-sales, late answers to them and bad reviews. */
export class AfterSaleScoreCard extends Acting<Props> {
  /**
   * Compares by content, so data read again without a change does not redraw the card. A change of
   * `isSelf` or `offsetY` alone does not redraw it either.
   */
  shouldComponentUpdate({data, pointData}: Props) {
    return !isEqual(data, this.props.data) || !isEqual(pointData, this.props.pointData);
  }

  render() {
    const {data, pointData, isSelf, offsetY} = this.props;
    // Until the credit data has come, empty objects stand in, so the lookups below give undefined
    // and do not throw.
    const info = data.credit_info ?? {};
    const full = info.total_point_data ?? {};
    return (
      <View style={cardStyle} onLayout={reports(offsetY)}>
        <ScoreTitle
          name="售后纠纷"
          score={info.refund_point}
          full={full.complain_total_point}
          level={info.refund_point_level}
        />
        <View style={[s.flexRow, s.radius, s.mt_12, styles.box]}>
          {rates.map(({label, score, full: most, about, count, gain, hint}) => (
            <View key={label} style={[s.flex1, s.aCenter, s.gap_4]}>
              <Score bold score={info[score]} full={full[most]} />
              <Touch
                hitSlop={8}
                style={[s.flexRow, s.aCenter, s.gap_4]}
                onPress={() => void this.tell({title: label, text: about, align: 'left', ok: '我知道了'})}
              >
                <Text style={[s.fs_12, s.c_6]}>{label}</Text>
                <Question />
              </Touch>
              {isSelf && points(pointData[count]) > 0 && (
                <Text style={[s.fs_11, s.c_6, s.ta_c, {lineHeight: 15}]}>
                  {`${hint(pointData[count])}\n可`}
                  <Gain gain={pointData[gain]} />分
                </Text>
              )}
            </View>
          ))}
        </View>
        <Text style={[s.fs_12, s.c_9, s.mt_8]}>* 售后纠纷信用分每天凌晨更新</Text>
      </View>
    );
  }
}

const styles = StyleSheet.create({box: {backgroundColor: '#F4F7FF', paddingVertical: 14}});
