/*
 * Shows statistic figures with a comparison value and an explanation on request.
 */
import {View} from 'react-native';
import {FigureGrid, type StatisticFigure} from '../../src/Component/figures/FigureGrid';
import {toast} from '../../src/host/toast';
import * as s from '../../src/style';

/**
 * The comparison values cover a rise, a fall and zero. The last figure has no desc, which is why
 * explain falls back to ''.
 */
const figures: StatisticFigure[] = [
  {title: '下单量', unit: '单', value: '44', otherValue: '12.50', desc: '成功发布的订单总数'},
  {title: '下单金额', unit: '元', value: '7512.00', otherValue: '-3.20', desc: '支付金额总和'},
  {title: '退款率', unit: '%', value: '0', otherValue: '0'},
];

export default [
  {
    title: '数值、环比和说明',
    element: (
      <View style={s.bgc_w}>
        <FigureGrid figures={figures} explain={({desc}) => toast(desc ?? '')} />
      </View>
    ),
  },
];
