/*
 * Lists the couriers of a supplier, with buttons to delete or change each one. The frame, the
 * paging and the deletion come from `KeptListPage`; this class adds the call, the look of a row
 * and the way to the edit page. That page gets `reload` as its callback, so that a change can show
 * up in the list.
 */
import {Text, View} from 'react-native';
import {ask} from '../../../../api/ask';
import {PushToPage} from '../../../../navigation';
import * as s from '../../../../style';
import {RowButton} from '../../goods/spec/RowButton';
import {KeptListPage, keptCard} from '../KeptListPage';
import type {HcsCourier} from '../records';
import type {SettingsRoutes} from '../routes';

/** Those who bring a same-city supplier's goods. */
export default class HcSDeliveryPeoplePage extends KeptListPage<HcsCourier, SettingsRoutes['HcSDeliveryPeoplePage']> {
  protected title = '配送员管理';
  protected emptyText = '暂无配送员';
  protected addText = '添加配送员';

  componentDidMount() {
    // Handed to `atEnd` and not called on mount, so the opener is not told before anything could
    // have changed.
    this.atEnd(() => this.call('callback'));
  }
  protected load = (page: number, size: number) => ask('hcs_city_getDeliveryPeople', {page, size});
  protected idOf = ({id}: HcsCourier) => id;

  /**
   * Serves both buttons: the one below passes nothing, and the spread then leaves `item` out
   * altogether, while 修改 passes its row.
   */
  protected add = (item?: HcsCourier) =>
    PushToPage('HcSDeliveryPeopleEditPage', {...(item && {item}), callback: () => void this.reload()});

  protected drawRow = (courier: HcsCourier) => {
    // The default gives the deletion an `id` of the type it requires even where a row has none.
    const {id = '', courier_name, courier_mobile} = courier;
    const remove = () =>
      this.remove(`确认删除配送员${courier_name}吗？`, {path: 'hcs_city_delDeliveryPeople', params: {id}});
    return (
      <View style={[keptCard, s.flexRow, s.aCenter]}>
        <View style={[s.flex1, s.gap_4]}>
          <Text style={[s.fs_15, s.fw_m, s.c_3]}>{courier_name}</Text>
          <Text style={[s.fs_13, s.c_6]}>{courier_mobile}</Text>
        </View>
        <RowButton text="删除" label={`删除${courier_name}`} muted onPress={remove} />
        <RowButton text="修改" label={`修改${courier_name}`} onPress={() => this.add(courier)} />
      </View>
    );
  };
}
