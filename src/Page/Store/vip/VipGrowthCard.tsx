/*
 * Shows a member's first few growth records in a box, with a link to the full page when there are
 * enough of them. The records are asked for once, after mounting, and drawn with the `GrowthLine`
 * that the detail page uses as well. The heading is exported, so that other VIP sections carry the
 * same one.
 */
import {Image, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Living} from '../../../Component/Living';
import {Touch} from '../../../Component/Touch';
import {ossImageUrl} from '../../../host/images';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import {GOLD, GrowthLine, type VipGrowthRecord} from './growth';

/** The latest growth of a member's VIP; nothing until there is some. */
export class VipGrowthCard extends Living<object, {list: VipGrowthRecord[]}> {
  /**
   * Empty means both not yet loaded and none found; in either case the heading stays away too.
   */
  state = {list: [] as VipGrowthRecord[]};

  /**
   * Six records are asked for because the link appears only above five: 5 records stand alone, 6
   * are all drawn with the link below. `type` '0' is the value of `GrowthTimeType.All`.
   */
  async componentDidMount() {
    const params = {curpage: 1, pagesize: 6, type: '0'};
    const {data} = await this.latest('log', ask('member_vip_get_member_vip_log', params));
    this.setState({list: recordsIn(data?.list)});
  }

  /**
   * The index will do as key, since the list is set once and not reordered.
   */
  render() {
    const {list} = this.state;
    if (!list.length) return null;
    return (
      <View style={s.mt_24}>
        <VipTitle text="我的成长分明细" />
        <View style={styles.box}>
          {list.map((record, at) => (
            <View key={at} style={at > 0 && styles.line}>
              <GrowthLine record={record} />
            </View>
          ))}
          {list.length > 5 && (
            <Touch style={[s.center, styles.line, {height: 44}]} onPress={() => PushToPage('ZqVipDetailPage')}>
              <Text style={[s.fs_13, {color: GOLD}]}>查看更多</Text>
            </Touch>
          )}
        </View>
      </View>
    );
  }
}

/** A heading between its two ornaments. */
export const VipTitle = ({text}: {text: string}) => (
  <View style={[s.flexRow, s.center, s.gap_8, s.mb_12]}>
    <Image source={{uri: ossImageUrl('vip_title_icon_left.png')}} style={styles.ornament} />
    <Text style={[s.fs_16, s.fw_m, {color: GOLD}]}>{text}</Text>
    <Image source={{uri: ossImageUrl('vip_title_icon_right.png')}} style={styles.ornament} />
  </View>
);

const styles = StyleSheet.create({
  box: {marginHorizontal: 15, borderRadius: 10, backgroundColor: '#FFFFFF14'},
  line: {borderTopWidth: 0.5, borderTopColor: '#FFFFFF26'},
  ornament: {width: 36, height: 14},
});
