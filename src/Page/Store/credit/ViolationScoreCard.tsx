/*
 * Draws a shop's credit deductions as a card, with the total on top and a table below. The rows
 * come from the deduct_list of the shared credit data, and isSelf decides how much of each is
 * shown: with it there are two more columns, the last a link that hands its row to open. That
 * leads either to the violation's own page or to a dialog with a text. Without rows, a picture and
 * a short text take the table's place.
 */
import {Image, StyleSheet, Text, View} from 'react-native';
import {Acting} from '../../../Component/Acting';
import {Touch} from '../../../Component/Touch';
import {imageUrl} from '../../../host/images';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import {CardTitle, type CreditCardProps, type CreditDeduction, cardStyle, points, reports} from './creditData';
import {Question} from './Question';

/**
 * Serves twice: as the second point of RULES, and as the text that open falls back on for a row
 * with neither a violation nor a description.
 */
const IDLE =
  '15天无接单数据的花店，此后如仍未接单则每天将被扣1分，最高累计扣满15分。当有接单数据时，自动恢复此部分信用分。';
const RULES = `• 违规记录： 在Zinquo产生交易纠纷时，平台裁定为花店责任的记录。被扣分后默认恢复周期为7天，被扣分7天内，如未产生新的扣分，则7天之后自动恢复为满分。
• 无接单扣分：${IDLE}`;

/**
 * The value is printed as it came once it counts as more than 0, so '2' gives '-2'. For 0, a
 * missing value or text that is no number, the caller's placeholder stands instead: '0' in the
 * total, '-' in a row.
 */
const minus = (value: unknown, none: string) => (points(value) > 0 ? `-${value}` : none);

/** What violations have cost, and the way to each of them. */
export class ViolationScoreCard extends Acting<CreditCardProps> {
  private open = ({vc_id, txt_desc}: CreditDeduction) => {
    // The string '0' is truthy, so the number is checked as well; such a row gets the dialog.
    if (vc_id && points(vc_id) > 0) return PushToPage('VioDetailPage', {id: vc_id});
    const text = txt_desc || IDLE;
    void this.tell({title: '扣分详情', text, align: text.length > 18 ? 'left' : undefined});
  };

  render() {
    const {data, isSelf, offsetY} = this.props;
    const rows = recordsIn(data.deduct_list);
    const heads = isSelf ? ['被扣分数', '扣分时间', '扣分失效时间', '操作'] : ['被扣分数', '扣分时间'];
    // Shares of the width by column, used by the head and the rows alike so that they line up.
    // Keep them in step with heads; the fourth share belongs to the link.
    const widths = isSelf ? [1, 1.5, 1.5, 1.2] : [1, 2];
    return (
      <View style={[cardStyle, !isSelf && {marginBottom: 30}]} onLayout={reports(offsetY)}>
        <View style={s.flexRow}>
          <View style={s.flex1}>
            <Touch
              style={[s.flexRow, s.aCenter, s.gap_4]}
              onPress={() => void this.tell({title: '违规情况', text: RULES, align: 'left', ok: '我知道了'})}
            >
              <CardTitle title="违规情况" />
              <Question />
            </Touch>
            <Text style={[s.fs_12, s.c_9, s.mt_4]}>如经平台判定为违规，将额外扣除信用分</Text>
          </View>
          <View style={s.aCenter}>
            <Text style={styles.total}>{minus(data.credit_info?.deduct_point, '0')}</Text>
            <Text style={[s.fs_11, s.c_6]}>合计扣分</Text>
          </View>
        </View>
        {rows.length ? (
          <View style={[s.border, s.radius, s.mt_12]}>
            <View style={[s.flexRow, styles.head]}>
              {heads.map((head, at) => (
                <Text key={head} style={[styles.cell, s.c_6, {flex: widths[at]}]}>
                  {head}
                </Text>
              ))}
            </View>
            {rows.map((row, at) => {
              // Stands in the order of heads. Without isSelf the slice below keeps two, which
              // leaves out the expiry time.
              const texts = [minus(row.deduct_point, '-'), row.create_time || '-', row.renew_time || '-'];
              return (
                <View key={at} style={[s.flexRow, s.aCenter, s.br_t, styles.row]}>
                  {texts.slice(0, isSelf ? 3 : 2).map((text, column) => (
                    <Text key={column} numberOfLines={2} style={[styles.cell, s.c_3, {flex: widths[column]}]}>
                      {text}
                    </Text>
                  ))}
                  {isSelf && (
                    <Touch style={{flex: widths[3]}} hitSlop={10} onPress={() => this.open(row)}>
                      <Text style={[styles.cell, {color: s.colorLink}]}>查看详情</Text>
                    </Touch>
                  )}
                </View>
              );
            })}
          </View>
        ) : (
          <View style={[s.aCenter, s.pv_16]}>
            <Image source={{uri: imageUrl('zq_creditPoints/credit_score_no_data.png')}} style={styles.picture} />
            <Text style={[s.fs_13, s.c_9, s.mt_8]}>
              {isSelf ? '太棒了，近7天无任何违规！请持续保持！' : '近7天无任何违规'}
            </Text>
          </View>
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  total: {...s.c_t, ...s.fw_b, fontSize: 20},
  head: {backgroundColor: '#F4F7FF', paddingVertical: 8},
  row: {minHeight: 44},
  cell: {...s.fs_12, ...s.ta_c, paddingHorizontal: 4},
  picture: {width: 110, height: 82},
});
