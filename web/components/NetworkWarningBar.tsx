/*
 * Shows two offline notices, a bar in the page and a tip placed over the content, inside one box
 * of fixed height. The buttons switch the host's connection off and on, so both can be watched
 * reacting.
 */
import {View} from 'react-native';
import {NetworkWarningBar} from '../../src/Component/NetworkWarningBar';
import {NetworkWarningTip} from '../../src/Component/NetworkWarningTip';
import {toast} from '../../src/host/toast';
import {host} from '../../standin/host';
import {opens} from '../opens';

export default [
  {
    title: '断网时出现：页面里的一行，和浮在内容上的提示（NetworkWarningTip）',
    element: (
      <>
        {opens({断开网络: () => host.setOnline(false), 恢复网络: () => host.setOnline(true)})}
        <View style={{height: 120, marginTop: 8}}>
          <NetworkWarningBar netWorkChange={() => toast('网络已恢复')} />
          <NetworkWarningTip style={{top: 56}} />
        </View>
      </>
    ),
  },
];
