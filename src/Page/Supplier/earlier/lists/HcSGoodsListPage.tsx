import type {RefObject} from 'react';
import {HcSSaleStatus} from './buttons';
import {EarlierListPage} from './EarlierListPage';
import {HcSAllGoodsList} from './HcSAllGoodsList';

/** Goods that have passed the review: on sale and off. */
export default class HcSGoodsListPage extends EarlierListPage {
  protected title = '商品列表';
  protected tabs = [
    {title: '已上架', status: HcSSaleStatus.IsSaling},
    {title: '已下架', status: HcSSaleStatus.NoSaling},
  ];
  protected drawList = (status: string, ref: RefObject<unknown>) => (
    <HcSAllGoodsList ref={ref as RefObject<HcSAllGoodsList>} status={status} moved={() => this.readOther(status)} />
  );
}
