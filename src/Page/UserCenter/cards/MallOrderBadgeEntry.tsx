/*
 * Lists the member's mall orders by state as four tiles, each with a badge for its count. The
 * counts come from `hcMineData` in the store, and a tap opens the order page at the matching tab.
 */
import {TileGrid, TitledCard} from '../../../Component/TileGrid';
import {AppIsLogin} from '../../../globals';
import {NativeApi} from '../../../host/NativeApi';
import {PushToPage} from '../../../navigation';
import {useStore} from '../../../store';

/**
 * `index` is passed to `HcOrderManagePage`, and `count` is the key looked up in `hcMineData`, so
 * both must keep to what the page and the server's record use.
 */
const entries: [name: string, index: number, picture: string, count: string][] = [
  ['待付款', 1, 'person_tool_receive_buy_01', 'wait_pay'],
  ['待发货', 2, 'person_tool_receive_buy_02', 'wait_send'],
  ['待收货', 3, 'person_tool_receive_buy_03', 'wait_receive'],
  ['售后', 4, 'person_tool_receive_buy_05', 'refund_nums'],
];

/** What the member has ordered at the flower-material mall. */
export const MallOrderBadgeEntry = () => {
  const mine = useStore(({hcData}) => hcData.hcMineData);
  return (
    <TitledCard title="花材订单">
      <TileGrid
        tiles={entries.map(([name, index, picture, count]) => ({
          label: name,
          picture: `zq_userCenter/${picture}.png`,
          badge: mine[count] as number,
          // The login is looked up inside the handler, at the tap; visitors are sent to the login
          // instead.
          onPress: () => (AppIsLogin ? PushToPage('HcOrderManagePage', {index}) : NativeApi.getLoginfo()),
        }))}
      />
    </TitledCard>
  );
};
