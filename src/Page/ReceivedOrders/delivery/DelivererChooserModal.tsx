import {Bike, X} from 'lucide-react-native';
import {createRef} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Acting} from '../../../Component/Acting';
import {Button} from '../../../Component/Button';
import {RadioMark} from '../../../Component/Choice';
import {ModalCard} from '../../../Component/ModalCard';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {AppLoginInfo} from '../../../globals';
import {zq_image_default_avatar_url} from '../../../host/images';
import {toast} from '../../../host/toast';
import * as s from '../../../style';
import {isOn, recordsIn} from '../../../util';

/** Somebody who brings the shop's orders. */
export interface StoreDeliverer {
  deliver_id: string;
  deliver_user?: string;
  deliver_mobile?: string;
  deliver_avatar?: string;
  icon?: string;
}
interface Props {
  /** Undefined: somebody who is not on the list. */
  callback: (deliverer?: StoreDeliverer) => void;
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
  private isLoad = false;

  _show = (shown = true): void => {
    this.edit(false);
    if (shown) this.frame.current?.show();
    else this.frame.current?.hide();
    if (!this.isLoad) void this._loadData();
  };
  private edit = (isEdit: boolean) => this.setState({isEdit, checked: []});

  private _loadData = async () => {
    const {ok, data} = await this.latest('deliverers', ask<StoreDeliverer[]>('seller_get_store_deliver'));
    if (!ok) return;
    this.isLoad = true;
    const rows = recordsIn(data);
    this.setState(({isEdit}) => ({data: rows, checked: [], isEdit: isEdit && rows.length > 0}));
  };

  private choose = (deliverer?: StoreDeliverer) => this.frame.current?.hide(() => this.props.callback(deliverer));
  private check = ({deliver_id}: StoreDeliverer) =>
    this.setState(({checked}) => ({
      checked: checked.includes(deliver_id) ? checked.filter(id => id !== deliver_id) : [...checked, deliver_id],
    }));

  private _delete = () => {
    const {data, checked} = this.state;
    const ids = data.map(({deliver_id}) => deliver_id).filter(id => checked.includes(id));
    if (!ids.length) return toast('请选择配送员');
    const isCourier = isOn(AppLoginInfo?.is_kuaisong);
    void this.write({
      path: isCourier ? 'distributor/del' : 'seller/store_deliver_delete',
      params: {[isCourier ? 'id' : 'deliver_id']: ids.join(',')},
      question: {text: '删除后不可恢复，确定删除已选配送员？', cancel: '暂不'},
      says: () => '删除成功',
      fails: '删除失败',
      reload: this._loadData,
      done: () => this.props.deleted(ids),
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
        {isEdit && (
          <View style={[s.br_t, s.p_12, s.gap_8, {paddingBottom: 12 + s.BottomInset}]}>
            <Text style={[s.fs_12, s.c_9, s.ta_c]}>注意：删除配送员后信息不可恢复</Text>
            <Button text="删除配送员" onPress={this._delete} />
          </View>
        )}
      </ModalCard>
    );
  }

  private renderRow = (row: StoreDeliverer) => {
    const {isEdit, checked} = this.state;
    const {deliver_id, deliver_user, deliver_mobile, deliver_avatar, icon} = row;
    const isChecked = checked.includes(deliver_id);
    return (
      <Touch
        key={deliver_id}
        quick={isEdit}
        role={isEdit ? 'checkbox' : 'button'}
        selected={isEdit ? isChecked : undefined}
        onPress={() => (isEdit ? this.check(row) : this.choose(row))}
        style={styles.row}
      >
        {isEdit && <RadioMark on={isChecked} size={22} />}
        {deliver_avatar ? (
          <PlaceholderImage url={icon || zq_image_default_avatar_url} style={styles.face} />
        ) : (
          <View style={[s.center, styles.face]}>
            <Bike size={22} color={s.colorTheme} />
          </View>
        )}
        <View style={s.flex1}>
          <Text numberOfLines={1} style={[s.fs_16, s.c_3]}>
            {deliver_user}
          </Text>
          <Text numberOfLines={1} style={[s.fs_13, s.c_9]}>
            {deliver_mobile}
          </Text>
        </View>
      </Touch>
    );
  };
}

const styles = StyleSheet.create({
  side: {width: 64, height: 52},
  row: {...s.flexRow, ...s.aCenter, ...s.border_b, gap: 12, minHeight: 64, paddingHorizontal: 16},
  face: {width: 44, height: 44, borderRadius: 22, backgroundColor: '#FFECEC'},
});
