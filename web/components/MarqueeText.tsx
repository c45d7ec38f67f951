/*
 * Scrolls a notice; fill puts the same object in all four places, so the items are identical.
 */
import {MarqueeText} from '../../src/Component/MarqueeText';
import * as s from '../../src/style';

export default [
  {
    title: '滚动公告',
    element: (
      <MarqueeText
        data={Array(4).fill({value: '电子税务局系统升级维护，发票开具助手暂停服务。'})}
        textStyle={[s.fs_13, s.c_3]}
      />
    ),
  },
];
