/*
 * Shows a sheet that rises from below with a title and three ways of delivery to pick from. A
 * button opens it and a pick closes it, both through the same ref.
 */
import {createRef} from 'react';
import {Text} from 'react-native';
import {SheetModal} from '../../src/Component/SheetModal';
import {Touch} from '../../src/Component/Touch';
import {toast} from '../../src/host/toast';
import * as s from '../../src/style';
import {opens} from '../opens';

/**
 * Made at module level, since the example is a plain element outside any component, where useRef
 * can't be called.
 */
const sheet = createRef<SheetModal>();

export default [
  {
    title: '从下方升起，带标题和关闭按钮',
    element: (
      <>
        {opens({打开: () => sheet.current?.show()})}
        <SheetModal ref={sheet} title="配送方式">
          {['商家自配送', '第三方配送', '到店自提'].map(way => (
            <Touch
              key={way}
              onPress={() => sheet.current?.hide(() => toast(way))}
              style={[s.center, s.br_t, {height: 52}]}
            >
              <Text style={[s.fs_15, s.c_3]}>{way}</Text>
            </Touch>
          ))}
        </SheetModal>
      </>
    ),
  },
];
