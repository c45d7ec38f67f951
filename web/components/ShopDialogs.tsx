/*
 * Shows two shop dialogs, one for the scope of business and one asking for the deposit, each
 * opened through its ref.
 */
import {createRef} from 'react';
import {BusinessScopeModal} from '../../src/Component/BusinessScopeModal';
import {ToDepositModal} from '../../src/Component/ToDepositModal';
import {toast} from '../../src/host/toast';
import {opens} from '../opens';

const scope = createRef<BusinessScopeModal>();
const deposit = createRef<ToDepositModal>();

export default [
  {
    title: '经营范围，开店后缴纳保证金',
    element: (
      <>
        {opens({
          // This dialog gets its callback on each show, while the deposit dialog below takes its
          // handler as a prop.
          经营范围: () => scope.current?.show({title: '经营范围', store_type: '0', callback: toast}),
          缴纳保证金: () => deposit.current?._show(),
        })}
        <BusinessScopeModal ref={scope} />
        <ToDepositModal ref={deposit} toDeposit={() => toast('去缴纳')} />
      </>
    ),
  },
];
