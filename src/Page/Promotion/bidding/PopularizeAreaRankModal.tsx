/*
 * A sheet that lists the shops with places in an area, their dates and their price per day. The
 * owner holds a ref and calls `show` with a ranking it has already fetched; nothing is requested
 * here. The ranking lives in state, so the sheet keeps the last one until the next call replaces
 * it.
 */
import {createRef} from 'react';
import {Image, ScrollView, StyleSheet, Text, View} from 'react-native';
import {Living} from '../../../Component/Living';
import {SheetModal} from '../../../Component/SheetModal';
import {zq_image_default_url} from '../../../host/images';
import * as s from '../../../style';
import {isOff, isOn, recordsIn} from '../../../util';
import {PlaceMark} from './PlaceMark';
import type {AreaRanking} from './records';

/** Who has the places of an area, at what price. */
export class PopularizeAreaRankModal extends Living<object, {data: AreaRanking}> {
  /**
   * Empty until the first `show`, although the cast says otherwise, so `render` must cope with
   * missing fields; the list goes through `recordsIn` for that reason.
   */
  state = {data: {} as AreaRanking};
  private sheet = createRef<SheetModal>();

  /**
   * The data is set before the sheet opens, so that it does not open on the area shown last. The
   * whole ranking is replaced and nothing is merged from the one before.
   */
  show = (data: AreaRanking) => {
    this.setState({data});
    this.sheet.current?.show();
  };

  render() {
    // `sem_index` here is the place of the member's own shop, used in the notice. Each listed shop
    // has a field of the same name, which is why the loop below reads it as `row.sem_index`
    // instead of unpacking it and hiding this one.
    const {area_name, is_sem, sem_index, store_list} = this.state.data;
    return (
      <SheetModal ref={this.sheet} title={`${area_name}-竞价排名花店`} style={{minHeight: 400}}>
        {isOff(is_sem) && (
          <Text style={styles.notice}>
            您暂未开通竞价霸榜！花店当前在{area_name}排名第{sem_index}位
          </Text>
        )}
        <ScrollView style={s.ph_16}>
          {recordsIn(store_list).map(
            ({store_label, store_name, is_mine, sem_day_money, start_time, end_time, ...row}, at) => (
              <View key={at} style={[s.flexRow, s.aCenter, s.border_b, styles.row]}>
                <View>
                  <Image source={{uri: store_label || zq_image_default_url}} style={styles.picture} />
                  <View style={styles.mark}>
                    <PlaceMark place={row.sem_index} size={18} />
                  </View>
                </View>
                <View style={[s.flex1, s.gap_4]}>
                  <View style={[s.flexRow, s.aCenter, s.gap_4]}>
                    <Text numberOfLines={1} style={[s.fs_14, s.c_3, {flexShrink: 1}]}>
                      {store_name}
                    </Text>
                    {isOn(is_mine) && <Text style={styles.mine}>我的花店</Text>}
                  </View>
                  <Text style={[s.fs_11, s.c_6]}>
                    {start_time}至{end_time}
                  </Text>
                </View>
                <Text style={[s.fs_14, s.c_t]}>{sem_day_money}元/天</Text>
              </View>
            ),
          )}
        </ScrollView>
      </SheetModal>
    );
  }
}

/**
 * The medal hangs 8 beyond the picture's right edge; with the row's gap of 14, 6 remain before the
 * text. A smaller gap would bring the two together.
 */
const styles = StyleSheet.create({
  notice: {...s.fs_12, color: '#D53535', backgroundColor: '#FFF0F0', paddingHorizontal: 16, paddingVertical: 8},
  row: {minHeight: 68, gap: 14},
  picture: {width: 44, height: 44, borderRadius: 22},
  mark: {position: 'absolute', right: -8, top: 0},
  mine: {
    ...s.c_w,
    fontSize: 10,
    lineHeight: 15,
    paddingHorizontal: 5,
    borderRadius: 3,
    overflow: 'hidden',
    backgroundColor: '#FF8A2B',
  },
});
