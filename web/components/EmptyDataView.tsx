/*
 * Shows the empty-state view with its default look, for orders without a button, and for lessons
 * with a custom button text.
 */
import {EmptyDataView, emptyType} from '../../src/Component/EmptyDataView';
import {toast} from '../../src/host/toast';
import * as s from '../../src/style';

const low = [{height: 340}, s.bgc_w];

export default [
  {title: '默认', element: <EmptyDataView callback={() => toast('重新加载')} style={low} />},
  {title: '订单', element: <EmptyDataView type={emptyType.ORDER} promptText="还没有订单" hideBtn style={low} />},
  {
    title: '课程',
    element: <EmptyDataView type={emptyType.LESSION} promptText="还没有课程" btnText="去上传课程" style={low} />,
  },
];
