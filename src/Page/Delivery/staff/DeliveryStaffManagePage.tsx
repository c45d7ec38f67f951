/*
 * Lists the shop's deliverers and lets the user add some or delete several at once. Both ways of
 * changing the list set `needFinishCall`, and each answer of the list is kept in `rows`. When the
 * page closes after a change, the default deliverer found in those rows goes to `callBack`. The
 * bar at the bottom follows `toDelete`: deletion while choosing, otherwise the button that opens
 * the sheet.
 */
import {createRef} from 'react';
import {Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {NavBar} from '../../../Component/NavBar';
import {
  DeleteDeliverersBar,
  DelivererRow,
  deleteDeliverers,
  type StoreDeliverer,
} from '../../../Component/orders/deliverers';
import Page from '../../../Component/Page';
import {PagedList} from '../../../Component/PagedList';
import {type Mark, Selection} from '../../../Component/Selection';
import {AppIsLogin} from '../../../globals';
import {EventName_LoginStatusListener} from '../../../host/events';
import {NativeApi} from '../../../host/NativeApi';
import {WaitToDo} from '../../../host/toast';
import * as s from '../../../style';
import {isOn} from '../../../util';
import {AddDelivererModal} from './AddDelivererModal';

export interface DeliveryStaffManageParams {
  /** Hears of the default one when the page closes, if the list was changed. */
  callBack?: (deliverer: StoreDeliverer) => void;
}

/** Those who bring the shop's orders. */
export default class DeliveryStaffManagePage extends Page<DeliveryStaffManageParams, {isEmpty: boolean}> {
  state = {isEmpty: true};
  private list = createRef<PagedList<StoreDeliverer>>();
  private addition = createRef<AddDelivererModal>();
  /**
   * The selection keeps its own state outside React, so each change has to ask for a new drawing.
   */
  private toDelete = new Selection<StoreDeliverer>({
    idOf: ({deliver_id}) => deliver_id,
    onChange: () => this.forceUpdate(),
  });
  private needFinishCall = false;
  /**
   * No part of the state, because nothing drawn depends on it; it is read when the page closes.
   */
  private rows: readonly StoreDeliverer[] = [];

  componentDidMount() {
    if (!AppIsLogin) NativeApi.getLoginfo();
    // `AppIsLogin` is a live import, so the listener sees its value at the time of the event and
    // reloads only after a login, not after a logout.
    this.listen(EventName_LoginStatusListener, () => AppIsLogin && this.reload());
    // Without a change the opener hears nothing. After one, the rows are those of the last answer,
    // so a default deliverer who was deleted is not reported once the list has reloaded.
    this.atEnd(() => {
      if (!this.needFinishCall) return;
      for (const row of this.rows) if (isOn(row.is_default)) this.call('callBack', row);
    });
  }
  private load = () => ask('seller_get_store_deliver');
  private reload = () => this.list.current?.reload();
  /**
   * An arrow function, as it is handed to the sheet and called there without the page.
   */
  private changed = () => {
    this.needFinishCall = true;
  };

  private _delete = () => {
    const {chosen, end} = this.toDelete;
    // Nothing chosen ends here with a hint, so no empty deletion is sent.
    if (!chosen.length) return WaitToDo('请选择配送员');
    void this.write({
      ...deleteDeliverers(chosen),
      reload: this.reload,
      // Marks the change before choosing ends; a failed deletion should neither end the choice nor
      // cause a call to the opener.
      done: () => {
        this.changed();
        end();
      },
    });
  };

  private renderRow = (row: StoreDeliverer, {isChoosing, isSelect}: Mark) => (
    <View style={s.bgc_w}>
      <DelivererRow
        deliverer={row}
        ticked={isChoosing ? isSelect : undefined}
        onPress={isChoosing ? () => this.toDelete.toggle(row) : undefined}
      >
        {isOn(row.is_default) && <Text style={[s.fs_12, s.c_t]}>默认</Text>}
      </DelivererRow>
    </View>
  );

  render() {
    const {isChoosing, start, end} = this.toDelete;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar
          title="配送员管理"
          showRightTouch={!this.state.isEmpty}
          rightText={isChoosing ? '完成' : '管理'}
          rightColor={s.colorLink}
          rightAction={isChoosing ? end : start}
        />
        <PagedList
          ref={this.list}
          load={this.load}
          waits={!AppIsLogin}
          endsWith={() => true}
          keyOf={({deliver_id}) => deliver_id}
          selection={this.toDelete}
          renderRow={this.renderRow}
          onAnswer={({rows}) => {
            this.rows = rows;
            this.setState({isEmpty: !rows.length});
            // With no rows the right button of the bar is hidden, and with it the way to finish
            // choosing. Ending it here brings back the button for adding.
            if (!rows.length) end();
          }}
          emptyText="暂无配送员"
          renderEnd={() => null}
        />
        {isChoosing ? (
          <DeleteDeliverersBar onPress={this._delete} />
        ) : (
          <BottomActionBar data={[{name: '添加配送员', callback: () => this.addition.current?._show()}]} />
        )}
        <AddDelivererModal ref={this.addition} reload={this.reload} added={this.changed} />
      </View>
    );
  }
}
