/*
 * Shows a filter drawer that edits several fields together and applies them on confirmation. The
 * example owns the applied filter and hands it to the drawer as value; the fields inside read the
 * values given to the render function and send partial updates through change. setFilter runs from
 * onConfirm, so the printed JSON shows the applied filter and not edits in progress.
 */
import {createRef, useState} from 'react';
import {Text} from 'react-native';
import {Chips} from '../../src/Component/Chips';
import {DayRange} from '../../src/Component/DayRange';
import {FilterDrawer, FilterSection} from '../../src/Component/FilterDrawer';
import {MoneyInput} from '../../src/Component/MoneyInput';
import type {Days} from '../../src/services/days';
import * as s from '../../src/style';
import {opens} from '../opens';

interface Filter {
  state: string;
  days: Days | null;
  /**
   * Kept as the typed text; '' means no minimum.
   */
  least: string;
}
/**
 * Serves as both the starting filter and the drawer's none value, so the two cannot drift apart.
 */
const NONE: Filter = {state: '全部', days: null, least: ''};
/**
 * The type argument makes the drawer's fields and change calls check against Filter.
 */
const drawer = createRef<FilterDrawer<Filter>>();

const Example = () => {
  const [filter, setFilter] = useState(NONE);
  return (
    <>
      {opens({筛选: () => drawer.current?.show()})}
      <Text style={[s.fs_13, s.c_6, s.p_16]}>{JSON.stringify(filter)}</Text>
      <FilterDrawer ref={drawer} value={filter} none={NONE} onConfirm={setFilter}>
        {({state, days, least}, change) => (
          <>
            <FilterSection title="订单状态">
              <Chips
                columns={3}
                options={['全部', '待接单', '配送中', '已完成']}
                value={state}
                onChange={state => change({state})}
              />
            </FilterSection>
            <FilterSection title="下单时间">
              <DayRange value={days} placeholder="自定义时段" onChange={days => change({days})} />
            </FilterSection>
            <FilterSection title="最低金额">
              <MoneyInput value={least} onChangeText={least => change({least})} placeholder="自定最低价" />
            </FilterSection>
          </>
        )}
      </FilterDrawer>
    </>
  );
};

export default [{title: '从右侧滑入，确认后才生效', element: <Example />}];
