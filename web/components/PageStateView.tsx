import {PageStateView} from '../../src/Component/PageStateView';
import {toast} from '../../src/host/toast';
import {bgc_w} from '../../src/style';

export default [
  {title: '加载失败', element: <PageStateView callback={() => toast('重新加载')} style={[{height: 360}, bgc_w]} />},
  {title: '加载中', element: <PageStateView isLoading style={[{height: 160}, bgc_w]} />},
];
