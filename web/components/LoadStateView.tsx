/*
 * Shows one view for loading, failure and no data. Which one appears depends on the props: without
 * isLoading the view has finished loading.
 */
import {LoadStateView} from '../../src/Component/LoadStateView';
import {toast} from '../../src/host/toast';
import * as s from '../../src/style';

const low = {height: 280};
const again = () => toast('重新加载');

export default [
  {title: '加载中', element: <LoadStateView isLoading style={[low, s.bgc_w]} />},
  {title: '加载失败', element: <LoadStateView callback={again} style={[low, s.bgc_w]} />},
  {title: '没有数据', element: <LoadStateView promptText={'暂无订单\n换个日期看看'} hideBtn style={[low, s.bgc_w]} />},
];
