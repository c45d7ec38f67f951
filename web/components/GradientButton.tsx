/*
 * Shows the gradient button with default looks and with its own width and colours.
 */
import {GradientButton} from '../../src/Component/GradientButton';
import {toast} from '../../src/host/toast';

export default [
  {title: '默认', element: <GradientButton text="保存地址" onPress={() => toast('保存')} />},
  {title: '自定宽度和颜色', element: <GradientButton text="删除" width={120} colors={['#BBBBBB', '#999999']} />},
];
