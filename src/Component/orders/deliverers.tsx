/*
 * Shows a shop's deliverers as rows and describes the request that deletes the ticked ones.
 * `DelivererRow` is a plain button or a checkbox, depending on whether `ticked` is given, and
 * keeps no selection itself. The screen around it holds the ticks, shows the bar below the list
 * and passes the chosen deliverers to `deleteDeliverers`, which sends nothing and only returns a
 * description for a writer.
 */
import {Bike, TriangleAlert} from 'lucide-react-native';
import type {ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {AppLoginInfo} from '../../globals';
import {zq_image_default_avatar_url} from '../../host/images';
import * as s from '../../style';
import {type Flag, isOn} from '../../util';
import {Button} from '../Button';
import {RadioMark} from '../Choice';
import {PlaceholderImage} from '../PlaceholderImage';
import type {WriteTo} from '../screen/Writer';
import {Touch} from '../Touch';
import {useTheme} from '../theme';

/** Somebody who brings the shop's orders. */
export interface StoreDeliverer {
  /**
   * Ids are joined with commas for deletion, so an id must not contain one.
   */
  deliver_id: string;
  deliver_user?: string;
  deliver_mobile?: string;
  deliver_avatar?: string;
  icon?: string;
  is_default?: Flag;
}

export function deleteDeliverers(
  deliverers: readonly StoreDeliverer[],
): WriteTo<'distributor/del' | 'seller/store_deliver_delete'> {
  // Several deliverers go in one request: ids 3 and 7 become '3,7'. An empty list gives '', so the
  // caller should have at least one ticked.
  const ids = deliverers.map(({deliver_id}) => deliver_id).join(',');
  const isCourier = isOn(AppLoginInfo?.is_kuaisong);
  // Path and parameter name belong together: the courier path takes the ids as `id`, the seller
  // path as `deliver_id`. Both are chosen by the same login flag, so change them as a pair.
  return {
    path: isCourier ? 'distributor/del' : 'seller/store_deliver_delete',
    params: isCourier ? {id: ids} : {deliver_id: ids},
    question: {text: '删除后不可恢复，确定删除已选配送员？', align: 'left', cancel: '暂不'},
    says: () => '删除成功',
    fails: '删除失败',
  };
}

interface Props {
  deliverer: StoreDeliverer;
  /** Given while rows are being ticked. */
  ticked?: boolean;
  onPress?: () => void;
  /** At the right end. */
  children?: ReactNode;
}
export function DelivererRow({deliverer, ticked, onPress, children}: Props) {
  const {deliver_user, deliver_mobile, deliver_avatar, icon} = deliverer;
  // The theme colour must be six-digit hex, as `1A` is appended below for the ground behind the
  // bicycle: 26 of 255, about 10% opaque.
  const {color} = useTheme();
  // False still means ticking: the row then shows an empty mark and acts as a checkbox. Only a
  // missing `ticked` makes it a plain button.
  const isTicking = ticked !== undefined;
  return (
    <Touch
      quick={isTicking}
      role={isTicking ? 'checkbox' : 'button'}
      selected={ticked}
      onPress={onPress}
      style={[s.flexRow, s.aCenter, s.border_b, styles.row]}
    >
      {isTicking && <RadioMark on={ticked} size={22} />}
      {deliver_avatar ? (
        <PlaceholderImage url={icon || zq_image_default_avatar_url} style={styles.face} />
      ) : (
        <View style={[s.center, styles.face, {backgroundColor: `${color}1A`}]}>
          <Bike size={22} color={color} />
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
      {children}
    </Touch>
  );
}

/** Below the list while deliverers are ticked. */
export const DeleteDeliverersBar = ({onPress}: {onPress: () => void}) => (
  <View style={[s.br_t, s.bgc_w, s.p_12, s.gap_8, {paddingBottom: 12 + s.BottomInset}]}>
    <View style={[s.center, s.flexRow, s.gap_4]}>
      <TriangleAlert size={14} color={s.colorTheme} />
      <Text style={[s.fs_12, s.c_9]}>注意：删除配送员后信息不可恢复</Text>
    </View>
    <Button text="删除配送员" onPress={onPress} />
  </View>
);

const styles = StyleSheet.create({
  row: {gap: 12, minHeight: 64, paddingHorizontal: 16},
  face: {width: 44, height: 44, borderRadius: 22},
});
