/*
 * Lists the first few purchase requests of flower shops on the supplier's home. _getData
 * dispatches the request, the records arrive from the store as props, and the component's own
 * state only tells whether the first load is still running. Until there are records, render keeps
 * a blank space of the list's height; once loading has ended without any, it reports the section
 * as empty.
 */
import {Image, StyleSheet, Text, View} from 'react-native';
import {connect} from 'react-redux';
import {Living} from '../../../../Component/Living';
import {imageUrl, zq_image_default_url} from '../../../../host/images';
import {PushToPage} from '../../../../navigation';
import {type RootState, store} from '../../../../store';
import {getSupplierHomeDate} from '../../../../store/zqData';
import * as s from '../../../../style';
import {recordsIn} from '../../../../util';
import {HomeSection} from '../HomeSection';

const SHOWN = 4;
/**
 * The height of one row, used for the rows and for the blank space alike, so that the page does
 * not jump when the rows come in. With four rows the space is 32 + 4 * 46 = 216 high.
 */
const ROW = 46;

const toMiniProgram = () => PushToPage('HcPurchaseRequirePage');

const fromStore = ({zqData}: RootState) => ({record: zqData.supplierHomeData});
type Props = ReturnType<typeof fromStore>;

/** What flower shops are looking for right now. */
class PurchaseRequests extends Living<Props, {isLoading: boolean}> {
  state = {isLoading: true};

  _getData = async () => {
    await this.latest('list', store.dispatch(getSupplierHomeDate()));
    // Set after the answer whether or not it brought records, as this is what lets an empty
    // section be told from one still loading.
    this.setState({isLoading: false});
  };

  render() {
    const {new_order_nums, new_order_list} = this.props.record;
    const requests = recordsIn(new_order_list);
    // Records already in the store are drawn at once, even while isLoading is true.
    if (!requests.length)
      return (
        <HomeSection isEmpty={!this.state.isLoading}>
          <View style={styles.room} />
        </HomeSection>
      );
    // The number is the record's own total, not the count of rows below: it can say 30 above four
    // rows. A missing total reads 0.
    const title = (
      <View style={[s.flexRow, s.aCenter, s.gap_4, {flexShrink: 1}]}>
        <Image source={{uri: imageUrl('zq_home/home_supplier_hot_icon.png')}} style={{width: 18, height: 18}} />
        <Text style={[s.fs_16, s.fw_b, s.c_3, {flexShrink: 1}]}>
          <Text style={s.c_t}>{new_order_nums || '0'}</Text>个花店正在求购花材
        </Text>
      </View>
    );
    return (
      <HomeSection mark={title} more="前往小程序查看" onMore={toMiniProgram}>
        {requests.slice(0, SHOWN).map(({member_avatar, member_name, goods_name, payment_time}, index) => (
          <View key={index} style={[s.flexRow, s.aCenter, s.gap_8, {height: ROW}]}>
            <Image source={{uri: member_avatar || zq_image_default_url}} style={styles.avatar} />
            <Text numberOfLines={1} style={[s.fs_14, s.c_3, {maxWidth: 120}]}>
              {member_name}
            </Text>
            <Text numberOfLines={1} style={[s.fs_14, s.c_t, s.flex1]}>
              正在求购{goods_name}
            </Text>
            <Text style={[s.fs_12, s.c_6]}>{payment_time}</Text>
          </View>
        ))}
      </HomeSection>
    );
  }
}
/**
 * A ref on the connected component reaches PurchaseRequests itself, so its holder can call
 * _getData.
 */
export const SupplierPurchaseRequests = connect(fromStore, null, null, {forwardRef: true})(PurchaseRequests);

const styles = StyleSheet.create({
  avatar: {width: 33, height: 33, borderRadius: 17},
  /** As high as the title and its rows, which are on their way. */
  room: {height: 32 + SHOWN * ROW},
});
