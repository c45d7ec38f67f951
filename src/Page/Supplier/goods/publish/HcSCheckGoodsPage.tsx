/*
 * Confirms that new goods were submitted and leads back to the goods list: to the open one if
 * there is one, else to a newly opened one.
 */
import {CircleCheck} from 'lucide-react-native';
import {Text, View} from 'react-native';
import {Button} from '../../../../Component/Button';
import {NavBar} from '../../../../Component/NavBar';
import Page from '../../../../Component/Page';
import {GoBack, getRouteIndex, getRoutesLength, RemovePageByName} from '../../../../navigation';
import * as s from '../../../../style';
import {HcGoodsStatus} from '../records';

/** New goods are on their way to the platform's review. */
export default class HcSCheckGoodsPage extends Page {
  private toGoods = () => {
    const at = getRouteIndex('HcSGoodsManagePage');
    // The difference is the number of screens above the list: with 4 routes and the list at 1, 4 -
    // 1 - 1 = 2 steps lead back to it.
    if (at >= 0) GoBack(getRoutesLength() - 1 - at);
    else {
      // The screen for choosing a category is not needed any more.
      RemovePageByName('HcSSelectGoodsPage');
      // The list opens at status 3, where goods under review stand, so the supplier finds the new
      // ones at once.
      this.closeTo('HcSGoodsManagePage', {atIndex: HcGoodsStatus.Examine});
    }
  };

  render() {
    return (
      <View style={[s.flex1, s.bgc_w]}>
        <NavBar title="提交成功" />
        <View style={[s.aCenter, s.gap_12, {paddingTop: 80, paddingHorizontal: 32}]}>
          <CircleCheck size={64} color={this.theme.color} strokeWidth={1.5} />
          <Text style={[s.fs_18, s.fw_m, s.c_3]}>已提交审核</Text>
          <Text style={[s.fs_14, s.c_9, s.ta_c, {lineHeight: 21}]}>审核通过后，您可以在商品管理中上架销售。</Text>
          <Button text="返回商品列表" onPress={this.toGoods} style={[s.mt_24, {alignSelf: 'stretch'}]} />
        </View>
      </View>
    );
  }
}
