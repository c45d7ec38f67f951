// A thousand orders that a shop has to make: on its workbench, and in a bare list of the same rows.
import '../../standin/host/install';
import './servers';
import {createRef} from 'react';
import {createRoot} from 'react-dom/client';
import {FlatList} from 'react-native';
import {readLoginAtStart} from '../../src/AppRoot/login';
import {ask} from '../../src/api/ask';
import OrderListMainPage from '../../src/Page/ReceivedOrders/list/OrderListMainPage';
import {ReceivedOrderRow} from '../../src/Page/ReceivedOrders/list/ReceivedOrderRow';
import {host} from '../../standin/host';
import {inTurn} from '../../standin/host/inTurn';
import {platform} from '../../standin/platform';
import {Frame} from '../Frame';

// The kept world has come.
await inTurn(() => {});
const COUNT = 1000;
/**
 * Four chosen orders, in this sequence. Each must exist in the world: the `!` only quiets the type
 * checker, and a missing one would give rows with an order_id and no other field.
 */
const patterns = ['721', '722', '727', '735'].map(id => platform.world.orders.find(({order_id}) => order_id === id)!);
// Emptied along with the change of orders, so that no earlier entries remain beside the thousand
// new ones.
platform.world.edits = [];
platform.world.couriers = [];
// Row 5 takes the pattern at 5 % 4 = 1, which is order 722, and becomes 100005.
platform.world.orders = Array.from({length: COUNT}, (_, at) => ({
  ...patterns[at % patterns.length]!,
  order_id: String(100000 + at),
}));

host.logIn('10001');
await readLoginAtStart();

const nothing = () => {};
/**
 * Fills the row's `tools` prop; it is attached to nothing here, so its current stays null.
 */
const none = createRef<null>();
const {data} = await ask('seller_new_index', {group: '4', page: 1, pagesize: COUNT});

/**
 * Made once, outside the component, so each render of the workbench gets the same object.
 */
const route = {key: 'received', name: 'OrderListMainPage', params: {page: 2}};
const Workbench = () => <OrderListMainPage route={route} />;
const Bare = () => (
  <FlatList
    data={data?.order_list}
    renderItem={({item}) => (
      <ReceivedOrderRow
        order={item}
        isChoosing={false}
        isSelect={false}
        tools={none}
        refresh={nothing}
        onAction={nothing}
        toggle={nothing}
      />
    )}
    keyExtractor={({order_id}) => order_id}
    windowSize={9}
    initialNumToRender={8}
  />
);
/**
 * `?own` shows the workbench, its absence the bare list; the data above is prepared for both.
 */
const own = new URLSearchParams(location.search).has('own');
createRoot(document.getElementById('root')!).render(<Frame first={own ? Workbench : Bare} />);
