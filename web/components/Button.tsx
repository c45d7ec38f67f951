/*
 * Shows the looks, sizes and colors of the button. In the first row flex1 gives the three equal
 * widths; the small ones keep their own width and wrap. Colors come as a list, with two entries
 * for the filled button and one for the outlined.
 */
import {View} from 'react-native';
import {Button} from '../../src/Component/Button';
import {FlatButton} from '../../src/Component/FlatButton';
import {toast} from '../../src/host/toast';
import * as s from '../../src/style';

/**
 * Shared by all of them, the disabled one included, so a toast tells that a tap has come through.
 */
const tap = () => toast('点了按钮');

export default [
  {
    title: '主要、次要、灰色',
    element: (
      <View style={[s.flexRow, s.gap_12, s.ph_16]}>
        <Button text="立即抢单" onPress={tap} style={s.flex1} />
        <Button text="报价" look="line" onPress={tap} style={s.flex1} />
        <Button text="取消" look="grey" onPress={tap} style={s.flex1} />
      </View>
    ),
  },
  {
    title: '小按钮、不可点、其他颜色',
    element: (
      <View style={[s.flexRow, s.flexWrap, s.aCenter, s.gap_12, s.ph_16]}>
        <Button small text="联系买家" onPress={tap} />
        <Button small look="line" text="查看" onPress={tap} />
        <Button small disabled text="已截止" onPress={tap} />
        <Button small colors={[s.hyColor, s.hyStyleColor]} text="去学习" onPress={tap} />
        <Button small look="line" colors={[s.colorHcTheme]} text="去采购" onPress={tap} />
      </View>
    ),
  },
  {
    title: '空页面里的纯色按钮（FlatButton）',
    element: <FlatButton text="去逛逛" onPress={tap} style={{alignSelf: 'center'}} />,
  },
];
