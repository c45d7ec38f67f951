/*
 * Shows the no-network view, with a refresh handler that raises a toast.
 */
import {NetworkErrorView} from '../../src/Component/NetworkErrorView';
import {toast} from '../../src/host/toast';

export default [{title: '没有网络', element: <NetworkErrorView refresh={() => toast('已重新加载')} />}];
