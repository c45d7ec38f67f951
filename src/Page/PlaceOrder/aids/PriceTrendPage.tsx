/*
 * Draws a price card from the constants in sample: name, current price, change and three averages.
 * It takes no parameters and sends no request, so the page looks the same whichever row of the
 * ranking opened it. The type in the sample settles the colour and the arrow of the change
 * together.
 */
import {ArrowDown, ArrowUp} from 'lucide-react-native';
import {Text, View} from 'react-native';
import {NavBar} from '../../../Component/NavBar';
import {OrderTag} from '../../../Component/orders/OrderTags';
import * as s from '../../../style';

/** A sample: the platform has no such figures yet. */
const sample = {
  name: '11枝卡罗拉搭配红豆、四色满天星、尤加利叶、黄色色满天星、尤加利色满天星、尤加利',
  price: '123.32',
  change: '31.23',
  /** 1 risen, 2 fallen. */
  type: 1,
  columns: [
    ['上小时均价', '165.50'],
    ['昨日均价', '159.66'],
    ['今日均价', '160.93'],
  ],
};

/** How the price of a style has moved. */
const PriceTrendPage = () => {
  const {name, price, change, type, columns} = sample;
  // The number 1 gives the theme colour and the upward arrow; any other value counts as fallen.
  // HotStyleRankPage differs in that it draws no arrow for a type besides 1 and 2.
  const colour = type === 1 ? s.colorTheme : s.colorHcTheme;
  const Arrow = type === 1 ? ArrowUp : ArrowDown;
  return (
    <View style={[s.flex1, s.bgc_bg]}>
      <NavBar title="价格趋势图" />
      <View style={[s.card, s.gap_12, {margin: 12}]}>
        <Text style={[s.fs_15, s.fw_m, s.c_3, {lineHeight: 23}]}>{name}</Text>
        <View style={[s.bgc_bg, s.radius, s.p_12, s.gap_12]}>
          <View style={s.gap_4}>
            <View style={[s.flexRow, s.aCenter, s.between]}>
              <Text style={[s.fs_12, s.c_6]}>实时均价</Text>
              <OrderTag text="示例" />
            </View>
            <View style={[s.flexRow, s.gap_8, {alignItems: 'baseline'}]}>
              <Text style={[s.fw_b, s.c_3, {fontSize: 28}]}>{price}</Text>
              <View style={[s.flexRow, s.aCenter]}>
                <Text style={[s.fs_14, {color: colour}]}>{change}</Text>
                <Arrow size={14} color={colour} />
              </View>
            </View>
          </View>
          <View style={[s.flexRow, s.between]}>
            {columns.map(([title, value]) => (
              <View key={title} style={s.gap_4}>
                <Text style={[s.fs_12, s.c_6]}>{title}</Text>
                <Text style={[s.fs_15, s.fw_m, s.c_3]}>{value}</Text>
              </View>
            ))}
          </View>
        </View>
      </View>
    </View>
  );
};
export default PriceTrendPage;
