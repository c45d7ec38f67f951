// A thousand open orders: in the pool as a shop sees it, and in a bare list of the same rows.
import '../../standin/host/install';
import './servers';
import {createRoot} from 'react-dom/client';
import {FlatList} from 'react-native';
import {readLoginAtStart} from '../../src/AppRoot/login';
import {ask} from '../../src/api/ask';
import {LocalStorage} from '../../src/host/LocalStorage';
import {WaitReceiveOrderRule_CacheKey} from '../../src/host/storageKeys';
import {OrderPoolTabs} from '../../src/Page/OrderPool/pool/OrderPoolTabs';
import type {PoolOrder} from '../../src/Page/OrderPool/records';
import {PoolOrderItem} from '../../src/Page/OrderPool/row/PoolOrderItem';
import {host} from '../../standin/host';
import {inTurn} from '../../standin/host/inTurn';
import {platform} from '../../standin/platform';
import {Frame} from '../Frame';

// The kept world has come.
await inTurn(() => {});
const COUNT = 1000;
/**
 * Keeps the orders with the same state and city as the first one. The third argument of the
 * callback is the whole array, so `first` is its first order, and `at` pairs the values: 0
 * compares the states, 1 the cities.
 */
const patterns = platform.world.orders.filter(({order_state, city_id}, _, [first]) =>
  [order_state, city_id].every((value, at) => value === [first!.order_state, first!.city_id][at]),
);
// The ids run from 100000 to 100999. Both fields stand after the spread, so they win over what the
// pattern holds.
platform.world.orders = Array.from({length: COUNT}, (_, at) => ({
  ...patterns[at % patterns.length]!,
  order_id: String(100000 + at),
  is_baoyue: false,
}));

host.logIn('10001');
await readLoginAtStart();
// Awaited before the first render, so the value is already stored when the pool appears.
await LocalStorage.save(WaitReceiveOrderRule_CacheKey, true);

const keyOf = ({order_id}: PoolOrder) => order_id;
const nothing = () => {};
/**
 * The numbers go as strings here; a page size equal to COUNT asks for all the orders in one
 * answer.
 */
const all = {type: '1', curpage: '1', pagesize: String(COUNT)};
const {data} = await ask('ordlist_list', {...all, o: '', x_axis: '', y_axis: ''});

const Pool = () => <OrderPoolTabs isChildPage />;
/**
 * Without data in the answer this list is simply empty, since both reads of it are optional.
 */
const Bare = () => (
  <FlatList
    data={data?.order_list}
    renderItem={({item}) => <PoolOrderItem item={item} store={data?.store} toNavi={nothing} />}
    keyExtractor={keyOf}
    windowSize={9}
    initialNumToRender={8}
  />
);
/**
 * The presence of `own` in the address chooses the pool, whatever its value.
 */
const own = new URLSearchParams(location.search).has('own');
createRoot(document.getElementById('root')!).render(<Frame first={own ? Pool : Bare} />);
