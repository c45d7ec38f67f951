import {Image, StyleSheet, Text, View} from 'react-native';
import {AppLoginInfo} from '../../../../globals';
import {imageUrl, zq_image_default_url} from '../../../../host/images';
import {NativeApi} from '../../../../host/NativeApi';
import {MINI_PROGRAM_NAME_FLOWER_SUPPLIER} from '../../../../host/settings';
import {useStore} from '../../../../store';
import {aCenter, c_3, c_9, c_t, flex1, flexRow, fs_12, fs_14, fs_16, fw_b, gap_4, gap_8} from '../../../../style';
import {linkValue, recordsIn} from '../../../../util';
import {hc_mini_receiveorder_path} from '../../../../webProjects';
import {HomeSection} from '../HomeSection';

const SHOWN = 4;

const toMiniProgram = () => {
  const path = `${hc_mini_receiveorder_path}?token=${linkValue(AppLoginInfo?.hc_token ?? '')}`;
  NativeApi.toWeChatMiniProgram(MINI_PROGRAM_NAME_FLOWER_SUPPLIER, path);
};

/** What flower shops are looking for right now. */
export const SupplierPurchaseRequests = () => {
  const {new_order_nums, new_order_list} = useStore(({zqData}) => zqData.supplierHomeData);
  const requests = recordsIn(new_order_list);
  const title = (
    <View style={[flexRow, aCenter, gap_4]}>
      <Image source={{uri: imageUrl('zq_home/home_supplier_hot_icon.png')}} style={{width: 18, height: 18}} />
      <Text style={[fs_16, fw_b, c_3]}>
        <Text style={c_t}>{new_order_nums || '0'}</Text>个花店正在求购花材
      </Text>
    </View>
  );
  return (
    <HomeSection mark={title} more="前往小程序查看" onMore={toMiniProgram} isEmpty={!requests.length}>
      {requests.slice(0, SHOWN).map(({member_avatar, member_name, goods_name, payment_time}, index) => (
        <View key={index} style={[flexRow, aCenter, gap_8, {height: 46}]}>
          <Image source={{uri: member_avatar || zq_image_default_url}} style={styles.avatar} />
          <Text numberOfLines={1} style={[fs_14, c_3, {maxWidth: 120}]}>
            {member_name}
          </Text>
          <Text numberOfLines={1} style={[fs_14, c_t, flex1]}>
            正在求购{goods_name}
          </Text>
          <Text style={[fs_12, c_9]}>{payment_time}</Text>
        </View>
      ))}
    </HomeSection>
  );
};

const styles = StyleSheet.create({avatar: {width: 33, height: 33, borderRadius: 17}});
