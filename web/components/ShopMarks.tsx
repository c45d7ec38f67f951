/*
 * Shows the marks of a shop with everything set, then with an empty shop object, and the notice
 * that explains the guarantees.
 */
import {createRef} from 'react';
import {GuaranteeNoticeModal} from '../../src/Component/shops/GuaranteeNoticeModal';
import {ShopMarks} from '../../src/Component/shops/ShopMarks';
import {opens} from '../opens';

const notice = createRef<GuaranteeNoticeModal>();
/**
 * The yes-or-no fields are the string '1', while levels and rate are numbers; a new field should
 * keep that difference.
 */
const all = {
  is_store_good: '1',
  security_deposit_level: 2,
  vip_level: 3,
  is_security_deposit: '1',
  name_auth: '1',
  on_time_rate: 98,
};

export default [
  {title: '全部标识，点一下有说明', element: <ShopMarks shop={all} style={{paddingHorizontal: 16}} />},
  {title: '未缴保证金的花店', element: <ShopMarks shop={{}} style={{paddingHorizontal: 16}} />},
  {
    title: '服务保障说明',
    element: (
      <>
        {opens({服务保障: () => notice.current?.show()})}
        <GuaranteeNoticeModal ref={notice} />
      </>
    ),
  },
];
