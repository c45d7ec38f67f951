import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../../api/ask';
import {BottomActionBar} from '../../../../Component/BottomActionBar';
import {NavBar} from '../../../../Component/NavBar';
import Page from '../../../../Component/Page';
import {PagedList} from '../../../../Component/PagedList';
import {PushToPage} from '../../../../navigation';
import * as s from '../../../../style';
import {RowButton} from '../../goods/spec/RowButton';
import type {HcsCourier} from '../records';
import type {SettingsRoutes} from '../routes';

/** Those who bring a same-city supplier's goods. */
export default class HcSDeliveryPeoplePage extends Page<SettingsRoutes['HcSDeliveryPeoplePage']> {
  private list = createRef<PagedList<HcsCourier>>();
  private rows: readonly HcsCourier[] = [];

  componentDidMount() {
    this.atEnd(() => this.call('callback'));
  }
  private load = (page: number, size: number) => ask('hcs_city_getDeliveryPeople', {page, size});
  private reload = () => this.list.current?.reload();

  private edit = (item?: HcsCourier) =>
    PushToPage('HcSDeliveryPeopleEditPage', {...(item && {item}), callback: () => void this.reload()});
  private remove = ({id = '', courier_name}: HcsCourier) =>
    void this.write({
      path: 'hcs_city_delDeliveryPeople',
      params: {id},
      question: `确认删除配送员${courier_name}吗？`,
      says: () => '已删除',
      fails: '删除失败',
      reload: this.reload,
      made: () => !this.rows.some(courier => courier.id === id),
    });

  private drawRow = (courier: HcsCourier) => (
    <View style={styles.row}>
      <View style={[s.flex1, s.gap_4]}>
        <Text style={[s.fs_15, s.fw_m, s.c_3]}>{courier.courier_name}</Text>
        <Text style={[s.fs_13, s.c_6]}>{courier.courier_mobile}</Text>
      </View>
      <RowButton text="删除" label={`删除${courier.courier_name}`} muted onPress={() => this.remove(courier)} />
      <RowButton text="修改" label={`修改${courier.courier_name}`} onPress={() => this.edit(courier)} />
    </View>
  );

  render() {
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="配送员管理" />
        <PagedList
          ref={this.list}
          load={this.load}
          keyOf={({id}) => id}
          renderRow={this.drawRow}
          onAnswer={({rows}) => {
            this.rows = rows;
          }}
          emptyText="暂无配送员"
          noMoreTitle="我是有底线的~"
        />
        <BottomActionBar data={[{name: '添加配送员', callback: () => this.edit()}]} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  row: {...s.flexRow, ...s.aCenter, ...s.bgc_w, ...s.radius, gap: 8, marginHorizontal: 12, marginTop: 12, padding: 12},
});
