/*
 * Shows the page state view twice: failed, with a callback for loading again, and loading, picked
 * by isLoading.
 */
import {PageStateView} from '../../src/Component/PageStateView';
import {toast} from '../../src/host/toast';
import * as s from '../../src/style';

export default [
  {title: '加载失败', element: <PageStateView callback={() => toast('重新加载')} style={[{height: 360}, s.bgc_w]} />},
  {title: '加载中', element: <PageStateView isLoading style={[{height: 160}, s.bgc_w]} />},
];
