/*
 * Shows the shop's sending addresses in a list whose rows do different things by mode. Normally a
 * tap hands the row to the opener and closes the list, and the pencil opens the row for editing;
 * while choosing, a tap marks the row for deletion. The mode and the marks live in `toDelete`,
 * which the list, the bar below and the title bar all read. Adding, editing and deleting each end
 * in `reload`, so the rows shown come from the server and are not patched here.
 */
import {MapPin, SquarePen} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {RadioMark} from '../../../Component/Choice';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {PagedList} from '../../../Component/PagedList';
import {type Mark, Selection, SelectionBar} from '../../../Component/Selection';
import {Touch} from '../../../Component/Touch';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {isOn} from '../../../util';
import type {SenderAddress} from '../records';

export interface StoreListParams {
  callback?: (address: SenderAddress) => void;
}
/**
 * Both coordinates must be there: a row with `send_lat` '30.1' and an empty `send_lng` is not
 * whole. Such a row shows a hint in the list and opens the edit form with `isFull` 0.
 */
const isWhole = ({send_lat, send_lng}: SenderAddress) => !!send_lat && !!send_lng;

/** The addresses that a shop sends from, to choose one or to keep them. */
export default class StoreListPage extends Page<StoreListParams, {isEmpty: boolean}> {
  /**
   * True until the first answer, so that the delete button is not offered before there are rows.
   */
  state = {isEmpty: true};
  private list = createRef<PagedList<SenderAddress>>();
  /**
   * The selection keeps its marks outside React's state, so without `forceUpdate` a tap would
   * change them but not the screen.
   */
  private toDelete = new Selection<SenderAddress>({idOf: ({id}) => id, onChange: () => this.forceUpdate()});

  /**
   * Takes no page number: the list comes in one answer, and `endsWith` below says so for whatever
   * arrives.
   */
  private load = () => ask('userarea/index');
  private reload = () => this.list.current?.reload();

  private add = () => PushToPage('SenderAddressEditPage', {callback: this.reload});
  /**
   * Translates a row into the names of the form. `send_area_info` goes in twice: as `area`, which
   * is shown and checked, and as `addressInfo.name`, which is what gets saved. Without the second,
   * saving an untouched place would drop its name.
   */
  private edit = (row: SenderAddress) =>
    PushToPage('SenderAddressEditPage', {
      id: row.id,
      name: row.send_name,
      tel: row.send_phone,
      area: row.send_area_info,
      address: row.send_address,
      isDefault: isOn(row.is_default),
      isFull: isWhole(row) ? 1 : 0,
      addressInfo: {
        province_id: row.send_province_id,
        province: row.send_province_name,
        city_id: row.send_city_id,
        city: row.send_city_name,
        area_id: row.send_area_id,
        area: row.send_area_name,
        latitude: row.send_lat,
        longitude: row.send_lng,
        name: row.send_area_info,
      },
      callback: this.reload,
    });
  /**
   * All marked rows go in one request, their ids joined by commas: rows 3 and 8 are sent as '3,8'.
   * Once it is done, `toDelete.end` leaves the choosing mode.
   */
  private remove = (rows: SenderAddress[]) =>
    this.write({
      path: 'userarea/del',
      params: {id: rows.map(({id}) => id).join(',')},
      question: '确定删除所选的发货地址吗？',
      cover: true,
      says: () => '删除成功',
      fails: '删除失败',
      reload: this.reload,
      done: this.toDelete.end,
    });

  /**
   * The same tap means two things, so the mode is asked at the moment of the press.
   */
  private press = (row: SenderAddress) =>
    this.toDelete.isChoosing ? this.toDelete.toggle(row) : this.finish({give: [row]});
  /**
   * The pencil is left out while choosing; otherwise a tap meant to mark the row could open the
   * form instead.
   */
  private renderRow = (row: SenderAddress, {isChoosing, isSelect}: Mark) => (
    <Touch
      card
      quick={isChoosing}
      onPress={() => this.press(row)}
      style={[s.card, s.flexRow, s.aCenter, s.gap_12, styles.row]}
    >
      {isChoosing ? <RadioMark on={isSelect} size={22} /> : <MapPin size={20} color={s.colorTheme} />}
      <View style={[s.flex1, s.gap_4]}>
        <View style={[s.flexRow, s.aCenter, s.gap_8]}>
          <Text style={[s.fs_15, s.fw_m, s.c_3]}>{row.send_name}</Text>
          <Text style={[s.fs_13, s.c_6]}>{row.send_phone}</Text>
          {isOn(row.is_default) && <Text style={[s.fs_11, s.c_t, styles.tag]}>默认</Text>}
        </View>
        <Text style={[s.fs_14, s.c_6, {lineHeight: 20}]}>
          {[row.send_area_info, row.send_address].filter(Boolean).join('  ')}
        </Text>
        {!isWhole(row) && <Text style={[s.fs_12, s.c_t]}>地址不完整，请重新选择所在地区</Text>}
      </View>
      {!isChoosing && (
        <Touch label={`编辑${row.send_name}`} onPress={() => this.edit(row)} style={[s.center, styles.edit]}>
          <SquarePen size={18} color={s.color9} />
        </Touch>
      )}
    </Touch>
  );

  render() {
    const {isChoosing, start, end} = this.toDelete;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar
          title="发货地址"
          showRightTouch={!this.state.isEmpty}
          rightText={isChoosing ? '完成' : '删除'}
          rightColor={s.colorTheme}
          rightAction={isChoosing ? end : start}
        />
        <PagedList
          ref={this.list}
          load={this.load}
          endsWith={() => true}
          keyOf={({id}) => id}
          selection={this.toDelete}
          renderRow={this.renderRow}
          onAnswer={({rows}) => {
            // An empty list hides the button at the right of the title bar, which is also the way
            // out of choosing. So the mode is ended here too, or the user would be left in it with
            // no rows.
            this.setState({isEmpty: !rows.length});
            if (!rows.length) end();
          }}
          emptyText="暂无地址记录"
          renderEnd={() => null}
        />
        {isChoosing ? (
          <SelectionBar selection={this.toDelete} action="删除" onAction={this.remove} none="请选择地址" />
        ) : (
          <BottomActionBar data={[{name: '新增发货地址', callback: this.add}]} />
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  row: {marginHorizontal: 12, marginTop: 12},
  tag: {paddingHorizontal: 5, lineHeight: 16, borderRadius: 3, backgroundColor: '#FFECEC'},
  edit: {width: 40, height: 40, marginRight: -8},
});
