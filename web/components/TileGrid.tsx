/*
 * Shows a card of four tiles. Between them they cover a small badge, a badge of 120, a text mark
 * and a tile with neither.
 */
import {TileGrid, TitledCard} from '../../src/Component/TileGrid';
import * as s from '../../src/style';

const tiles = [
  {label: '待接单', picture: 'tab_receiveOrder.png', badge: 3},
  {label: '订单管理', picture: 'tab_manage.png'},
  {label: '消息', picture: 'tab_message.png', badge: 120},
  {label: '我的', picture: 'tab_mine.png', mark: '新'},
];

export default [
  {
    title: '卡片里的工具',
    element: (
      <TitledCard title="常用工具" style={s.mh_12}>
        <TileGrid tiles={tiles} />
      </TitledCard>
    ),
  },
];
