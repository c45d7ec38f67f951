/*
 * Loads the latest winners when it mounts, and again whenever its owner calls _getData through a
 * ref, and runs their titles upright through a swiper that moves by itself and cannot be dragged.
 */
import {Megaphone} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {BannerSwiper} from '../../../Component/BannerSwiper';
import {Living} from '../../../Component/Living';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import type {RebateWinner} from '../api';

/** Who has just claimed a red packet, one after the other; nothing while nobody has. */
export class RebateWinnersTicker extends Living<object, {list: RebateWinner[]}> {
  /**
   * Empty both before the first answer and when there are no winners; either way no row is drawn.
   */
  state: {list: RebateWinner[]} = {list: []};

  componentDidMount() {
    void this._getData();
  }
  _getData = async () => {
    const {ok, data} = await this.latest('winners', ask('new_rebate_get_top_red_list'));
    // A failed load keeps the earlier list and shows no message.
    if (ok) this.setState({list: recordsIn(data?.list)});
  };

  render() {
    const {list} = this.state;
    if (!list.length) return null;
    return (
      <View style={[s.flexRow, s.aCenter, s.gap_8, styles.row]}>
        <Megaphone size={17} color={s.colorTheme} />
        <BannerSwiper
          horizontal={false}
          autoplay
          scrollEnabled={false}
          showsPagination={false}
          containerStyle={[s.flex1, styles.lines]}
        >
          {list.map(({title}, at) => (
            <View key={at} style={[s.jCenter, styles.lines]}>
              <Text numberOfLines={1} style={[s.fs_13, s.c_3]}>
                {title}
              </Text>
            </View>
          ))}
        </BannerSwiper>
      </View>
    );
  }
}

/**
 * The swiper and each of its slides share the height in lines, so exactly one title fills the
 * window; given separate heights, a neighbour could show. In the row of 40 this leaves 5 above and
 * below.
 */
const styles = StyleSheet.create({
  row: {backgroundColor: s.colorW, borderRadius: 10, height: 40, paddingHorizontal: 12},
  lines: {height: 30},
});
