/*
 * Lists the rulings against a shop as a three-column table that starts folded and can be opened
 * and folded again. The heading and the rows are drawn by the same method, which keeps their
 * columns aligned. Rows appear in the order they are given; neither sorting nor the three-month
 * limit is applied here.
 */
import {ChevronDown, ChevronUp} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {Living} from '../../../Component/Living';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';
import type {ShopViolation} from '../api';

/**
 * With 3 rows there is no button; with 5, three show and the button brings out the other two.
 */
const FOLDED = 3;
/**
 * Flex shares by column index: the middle column gets 1.5 of 3.5 parts.
 */
const widths = [1, 1.5, 1];

/** What the platform has ruled against the shop in three months; nothing without any. */
export class ShopViolationRecordList extends Living<{rows: ShopViolation[]}, {isOpen: boolean}> {
  state = {isOpen: false};

  /**
   * An absent or empty text becomes '-', so a gap in a record is visible.
   */
  private line = (texts: (string | undefined)[], key: number, style = s.c_6) => (
    <View key={key} style={[s.flexRow, s.aCenter, styles.line]}>
      {texts.map((text, at) => (
        <Text key={at} numberOfLines={2} style={[s.fs_12, s.ta_c, style, {flex: widths[at], lineHeight: 17}]}>
          {text || '-'}
        </Text>
      ))}
    </View>
  );

  render() {
    const {rows} = this.props;
    const {isOpen} = this.state;
    if (!rows.length) return null;
    const Arrow = isOpen ? ChevronUp : ChevronDown;
    return (
      <View style={s.card}>
        <Text style={[s.fs_15, s.fw_m, s.c_3]}>违规记录</Text>
        <Text style={[s.fs_11, s.c_9, s.mt_4, s.mb_8]}>*该记录统计了花店近三个月内的所有违规信息。</Text>
        {this.line(['违规行为', '处理结果', '处理时间'], -1, s.c_3)}
        {rows
          .slice(0, isOpen ? rows.length : FOLDED)
          .map((row, at) => this.line([row.complain_subject_content, row.complain_need, row.judgment_time], at))}
        {rows.length > FOLDED && (
          <Touch quick onPress={() => this.setState({isOpen: !isOpen})} style={[s.flexRow, s.center, s.minH, s.gap_4]}>
            <Text style={[s.fs_13, s.c_6]}>{isOpen ? '收起' : '查看更多'}</Text>
            <Arrow size={14} color={s.color6} />
          </Touch>
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({line: {...s.br_t, minHeight: 36, paddingVertical: 6, gap: 6}});
