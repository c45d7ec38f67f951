/*
 * A sheet at the bottom of the screen with the shop's deliverers, used either to pick one or to
 * delete several. `_show` opens it and loads the rows, which later openings reuse. While picking,
 * a tap hides the sheet and reports the deliverer through `callback`. In edit mode a tap ticks a
 * row, and `_delete` removes the ticked ones, loads the list again and reports their ids through
 * `deleted`.
 */
import {X} from 'lucide-react-native';
import {createRef} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Acting} from '../../../Component/Acting';
import {ModalCard} from '../../../Component/ModalCard';
import {
  DeleteDeliverersBar,
  DelivererRow,
  deleteDeliverers,
  type StoreDeliverer,
} from '../../../Component/orders/deliverers';
import {Touch} from '../../../Component/Touch';
import {toast} from '../../../host/toast';
import * as s from '../../../style';
import {recordsIn} from '../../../util';

interface Props {
  /** Undefined: somebody who is not on the list. */
  callback: (deliverer?: StoreDeliverer) => void;
  /**
   * Gets the ids so that the owner can let go of a deliverer it had picked earlier.
   */
  deleted: (ids: string[]) => void;
}
interface State {
  data: StoreDeliverer[];
  isEdit: boolean;
  /** Ids to delete. */
  checked: string[];
}

/** The shop's saved deliverers, to pick one or to clear them out. */
export class DelivererChooserModal extends Acting<Props, State> {
  state: State = {data: [], isEdit: false, checked: []};
  private frame = createRef<ModalCard>();
  /**
   * Set only after a load that worked, so a failed one is tried again at the next `_show`. Nothing
   * drawn depends on it, hence a field and not state.
   */
  private isLoad = false;

  /**
   * Edit mode and ticks are reset on every call, so the sheet does not open with a selection left
   * from last time.
   */
  _show = (shown = true): void => {
    this.edit(false);
    if (shown) this.frame.current?.show();
    else this.frame.current?.hide();
    if (!this.isLoad) void this._loadData();
  };
  private edit = (isEdit: boolean) => this.setState({isEdit, checked: []});

  private _loadData = async () => {
    const {ok, data} = await this.latest('deliverers', ask('seller_get_store_deliver'));
    if (!ok) return;
    this.isLoad = true;
    const rows = recordsIn(data);
    // The updater reads `isEdit` as it is after the wait. Ticks are dropped because their rows may
    // be gone. An empty list also ends edit mode: after the last deliverer is deleted, the delete
    // bar goes and the '自定义' row is back.
    this.setState(({isEdit}) => ({data: rows, checked: [], isEdit: isEdit && rows.length > 0}));
  };

  /**
   * The callback is handed to `hide` instead of being called beside it, which leaves its moment to
   * the sheet. The '自定义' row calls this without a deliverer, and the owner then gets undefined.
   */
  private choose = (deliverer?: StoreDeliverer) => this.frame.current?.hide(() => this.props.callback(deliverer));
  /**
   * Toggles one id in a new array: with ['a', 'b'] ticked, 'b' gives ['a'] and 'c' gives ['a',
   * 'b', 'c'].
   */
  private check = ({deliver_id}: StoreDeliverer) =>
    this.setState(({checked}) => ({
      checked: checked.includes(deliver_id) ? checked.filter(id => id !== deliver_id) : [...checked, deliver_id],
    }));

  private _delete = () => {
    // Turns the ticked ids back into whole records, which `deleteDeliverers` takes. With none
    // ticked only a toast appears and nothing is written.
    const chosen = this.state.data.filter(({deliver_id}) => this.state.checked.includes(deliver_id));
    if (!chosen.length) return toast('请选择配送员');
    // The spread comes first, so `reload` and `done` given here win over entries of the same name.
    // `done` takes the ids from `chosen`, which stays as it was even when the reload clears
    // `checked`.
    void this.write({
      ...deleteDeliverers(chosen),
      reload: this._loadData,
      done: () => this.props.deleted(chosen.map(({deliver_id}) => deliver_id)),
    });
  };

  render() {
    const {data, isEdit} = this.state;
    return (
      <ModalCard ref={this.frame} place="bottom" style={{height: s.SCREEN_HEIGHT * 0.75}}>
        <View style={[s.flexRow, s.aCenter, s.border_b, {height: 52}]}>
          <Touch quick onPress={() => this.edit(!isEdit)} style={[s.center, styles.side]}>
            <Text style={[s.fs_14, {color: s.colorLink}]}>{data.length ? (isEdit ? '完成' : '管理') : ''}</Text>
          </Touch>
          <Text accessibilityRole="header" style={[s.flex1, s.ta_c, s.fs_16, s.fw_m, s.c_3]}>
            配送员选择
          </Text>
          <Touch label="关闭" onPress={() => this._show(false)} style={[s.center, styles.side]}>
            <X size={20} color={s.color9} />
          </Touch>
        </View>
        <ScrollView style={s.flex1}>
          {!isEdit && (
            <Touch onPress={() => this.choose()} style={styles.row}>
              <Text style={[s.fs_16, {color: s.colorLink}]}>自定义</Text>
            </Touch>
          )}
          {data.map(this.renderRow)}
        </ScrollView>
        {isEdit && <DeleteDeliverersBar onPress={this._delete} />}
      </ModalCard>
    );
  }

  /**
   * `ticked` is undefined while picking, not false, which keeps that mode apart from an unticked
   * row in edit mode.
   */
  private renderRow = (row: StoreDeliverer) => {
    const {isEdit, checked} = this.state;
    return (
      <DelivererRow
        key={row.deliver_id}
        deliverer={row}
        ticked={isEdit ? checked.includes(row.deliver_id) : undefined}
        onPress={() => (isEdit ? this.check(row) : this.choose(row))}
      />
    );
  };
}

const styles = StyleSheet.create({
  side: {width: 64, height: 52},
  row: {...s.flexRow, ...s.aCenter, ...s.border_b, gap: 12, minHeight: 64, paddingHorizontal: 16},
});
