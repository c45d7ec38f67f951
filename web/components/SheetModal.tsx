import {createRef} from 'react';
import {Text} from 'react-native';
import {SheetModal} from '../../src/Component/SheetModal';
import {Touch} from '../../src/Component/Touch';
import {toast} from '../../src/host/toast';
import {br_t, c_3, center, fs_15} from '../../src/style';
import {opens} from '../opens';

const sheet = createRef<SheetModal>();

export default [
  {
    title: '从下方升起，带标题和关闭按钮',
    element: (
      <>
        {opens({打开: () => sheet.current?.show()})}
        <SheetModal ref={sheet} title="配送方式">
          {['商家自配送', '第三方配送', '到店自提'].map(way => (
            <Touch key={way} onPress={() => sheet.current?.hide(() => toast(way))} style={[center, br_t, {height: 52}]}>
              <Text style={[fs_15, c_3]}>{way}</Text>
            </Touch>
          ))}
        </SheetModal>
      </>
    ),
  },
];
