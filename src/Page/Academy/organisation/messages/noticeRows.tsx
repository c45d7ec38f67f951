/*
 * Draws one notice as a row: its words and time, and for an order either a way to the students of
 * the class or the income earned.
 */
import type {ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../../Component/Touch';
import {managerType} from '../../../../model/academy';
import {PushToPage} from '../../../../navigation';
import * as s from '../../../../style';
import {formatTimeLine} from '../../../../util';
import type {OrgNotice} from '../api';

/**
 * Title, content and `children` share one outer Text, so whatever a row adds runs on in the same
 * sentence.
 */
const Words = ({of: {title = '', content = '', add_time}, children}: {of: OrgNotice; children?: ReactNode}) => (
  <>
    <Text style={[s.fs_14, s.c_3, {lineHeight: 21}]}>
      {title}
      {content}
      {children}
    </Text>
    <Text style={[s.fs_12, s.c_6]}>{formatTimeLine(add_time)}</Text>
  </>
);

/** The platform has told the organisation something. */
export const HyOrgSystemNotice = (notice: OrgNotice) => (
  <View style={styles.row}>
    <Words of={notice} />
  </View>
);

/** Somebody has registered for a class of the organisation, or its income has come. */
export const HyOrgOrderNotice = (notice: OrgNotice) => {
  const {recruit_id = 0, income_amount = 0} = notice;
  // A class takes precedence over income: a notice with `recruit_id` '12' and `income_amount` 20
  // gets the link and no amount.
  if (Number(recruit_id) > 0)
    return (
      <Touch
        onPress={() => PushToPage('ZurIvStudentManagerPage', {recruit_id, type: managerType.SIGN})}
        style={styles.row}
      >
        <Words of={notice}>
          <Text>
            ，点击<Text style={{color: s.hyStyleColor}}>前往查看详情</Text>
          </Text>
        </Words>
      </Touch>
    );
  // The comparison turns '0.00' into false, which React draws as nothing; a bare 0 would appear as
  // text.
  return (
    <View style={styles.row}>
      <Words of={notice}>
        {Number(income_amount) > 0 && (
          <Text>
            ，收益<Text style={s.c_t}>+{income_amount}元</Text>
          </Text>
        )}
      </Words>
    </View>
  );
};

const styles = StyleSheet.create({row: {...s.border_b, padding: 16, gap: 6}});
