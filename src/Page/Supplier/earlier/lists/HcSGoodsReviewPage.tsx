import type {RefObject} from 'react';
import {HcSReviewStatus} from './buttons';
import {EarlierListPage} from './EarlierListPage';
import {HcSCheckGoodsList} from './HcSCheckGoodsList';

/** Goods that are not on sale yet: under review and refused. */
export default class HcSGoodsReviewPage extends EarlierListPage {
  protected title = '待审核商品';
  protected tabs = [
    {title: '审核中', status: HcSReviewStatus.IsChecking},
    {title: '不通过', status: HcSReviewStatus.NoPass},
  ];
  protected endsByHand = true;
  protected readsAgain = true;
  protected drawList = (status: string, ref: RefObject<unknown>) => (
    <HcSCheckGoodsList ref={ref as RefObject<HcSCheckGoodsList>} status={status} />
  );
}
