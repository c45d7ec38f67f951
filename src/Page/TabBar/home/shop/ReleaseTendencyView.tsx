/*
 * Asks the platform for the most traded styles and draws the first five as a ranking on the home.
 * The answer goes into the component's own state, not into the store, and render turns it into
 * rows. A row leads to the same ranking page as the section's "more", whichever style was tapped.
 */
import {Image, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../../api/ask';
import {Living} from '../../../../Component/Living';
import {Touch} from '../../../../Component/Touch';
import {zq_image_default_url} from '../../../../host/images';
import {PushToPage} from '../../../../navigation';
import * as s from '../../../../style';
import {recordsIn} from '../../../../util';
import {HomeSection} from '../HomeSection';
import type {HotStyle} from './DeliveryDifficultyNotice';

const SHOWN = 5;
/**
 * Colours for the first three places. The fourth and fifth find no entry here and fall back to
 * color9.
 */
const placeColours = ['#F3A91F', '#6E84A3', '#D99762'];
const toRanking = () => PushToPage('HotStyleRankPage');

/** What the whole country orders most, with its price today. */
export class ReleaseTendencyView extends Living<object, {list: HotStyle[]}> {
  state = {list: [] as HotStyle[]};

  _getData = async () => {
    const {ok, data} = await this.latest('list', ask('index_new_get_hot_transaction', {area_id: ''}));
    // A failed answer leaves the list as it was, so rows already on show stay. The cut is made
    // before the state is set: seven records leave five, and draw needs no limit of its own.
    if (ok) this.setState({list: recordsIn(data?.hot_list).slice(0, SHOWN)});
  };

  private draw = ({name, price, count, goods_image}: HotStyle, index: number) => (
    <Touch key={index} onPress={toRanking} style={[s.flexRow, s.aCenter, s.gap_8, styles.row]}>
      <Text style={[s.fs_14, s.fw_b, styles.place, {color: placeColours[index] ?? s.color9}]}>{index + 1}</Text>
      <Image source={{uri: goods_image || zq_image_default_url}} style={styles.picture} />
      <View style={s.flex1}>
        <Text numberOfLines={1} style={[s.fs_14, s.c_3]}>
          {name}
        </Text>
        <Text style={[s.fs_12, s.c_9, {marginTop: 2}]}>近30天成交{count}单</Text>
      </View>
      <Text style={[s.fs_14, s.fw_m, s.c_t]}>¥{price}</Text>
    </Touch>
  );

  render() {
    const {list} = this.state;
    return (
      <HomeSection title="热门花束行情" onMore={toRanking} isEmpty={!list.length}>
        {list.map(this.draw)}
      </HomeSection>
    );
  }
}

const styles = StyleSheet.create({
  row: {height: 52},
  place: {width: 18, textAlign: 'center'},
  picture: {width: 40, height: 40, borderRadius: 6},
});
