/*
 * Renders a fixed card of text around the table of credit rights, without state or requests of its
 * own. The caller can only adjust the outer container through containerStyle.
 */
import {type StyleProp, StyleSheet, Text, View, type ViewStyle} from 'react-native';
import {CreditRightsTable} from '../../../Component/shops/CreditRightsTable';
import * as s from '../../../style';
import {CardTitle} from './creditData';

/** What the credit score is, whom it concerns and what it allows; it stands at the end of both tabs. */
export const CreditExplainModal = ({containerStyle}: {containerStyle?: StyleProp<ViewStyle>}) => (
  <View style={[styles.section, containerStyle]}>
    <CardTitle title="信用分说明" />
    <Text style={[s.fs_13, s.c_6, s.mt_8, {lineHeight: 21}]}>
      信用分是体现花店在Zinquo平台交易质量，反映花店健康状况的通用分数，系统通过对花店的
      <Text style={s.c_3}>交易履约、售后纠纷、活跃度等</Text>各项关键数据进行综合统计。信用分仅适用于评估
      <Text style={s.c_3}>接单方</Text>
      的信用值，对<Text style={s.c_3}>鲜花经销商</Text>无影响。
    </Text>
    <Text style={[s.fs_14, s.fw_m, s.c_3, s.mt_12, s.mb_8]}>信用分(X)对花店权限的影响</Text>
    <CreditRightsTable />
    <Text style={[s.fs_12, s.c_9, s.mt_12]}>* Zinquo平台对此拥有最终解释权</Text>
  </View>
);

/**
 * The wide bottom margin leaves room at the end of the scrolled page. containerStyle is applied
 * after this style, so its values win.
 */
const styles = StyleSheet.create({section: {...s.card, marginHorizontal: 10, marginTop: 10, marginBottom: 40}});
