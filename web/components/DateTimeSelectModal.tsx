/*
 * Picks a day through a ref-driven modal that reports by callback instead of a promise.
 */
import {createRef} from 'react';
import {DateTimeSelectModal} from '../../src/Component/DateTimeSelectModal';
import {toast} from '../../src/host/toast';
import {dateYMD} from '../../src/util';
import {opens} from '../opens';

const day = createRef<DateTimeSelectModal>();
const yearAgo = new Date(Date.now() - 365 * 86400000);

/**
 * The element is built once at module load, so both minDate and maxDate stay at that moment's
 * values.
 */
export default [
  {
    title: '一年以内的一天',
    element: (
      <>
        {opens({选择日期: () => day.current?._show()})}
        <DateTimeSelectModal ref={day} minDate={yearAgo} maxDate={new Date()} callback={date => toast(dateYMD(date))} />
      </>
    ),
  },
];
