import {PushToPage} from '../../../../navigation';
import {type HcGoodsSku, HcGoodsStatus} from '../../goods/records';
import {deletion} from '../../goods/spec/operations';
import {CheckingButs, HcSReviewStatus, NoPassButs, type ReviewOperation} from './buttons';
import {GoodsRows} from './GoodsRows';

/** Goods that the platform looks at, or has refused. */
export class HcSCheckGoodsList extends GoodsRows<ReviewOperation> {
  protected stateOf = (status: string) =>
    status === HcSReviewStatus.NoPass ? HcGoodsStatus.TurnDown : HcGoodsStatus.Examine;
  protected buttons = (status: string) => (status === HcSReviewStatus.NoPass ? NoPassButs : CheckingButs);

  _gotoDetial = ({goods_common_id}: HcGoodsSku) => PushToPage('HcSGoodsDetailPage', {id: goods_common_id});
  _showDelTips = ({goods_id = ''}: HcGoodsSku) =>
    void this.write({
      ...deletion([goods_id]),
      question: '确认删除该商品吗？',
      reload: this.reload,
    });
  _gotoEdit = ({goods_common_id, cate_id, goods_type}: HcGoodsSku) =>
    PushToPage('HcSPublishGoodsFormPage', {
      ...{goods_common_id, cate_id, type: goods_type},
      callback: () => void this.reload(),
    });
  _showReason = async (sku: HcGoodsSku) => {
    const question = {title: '审核详情', text: sku.audit_content || '暂无审核说明', ok: '立即修改', cancel: '知道了'};
    if (await this.confirm(question)) this._gotoEdit(sku);
  };
  protected operations = {
    _gotoDetial: this._gotoDetial,
    _showDelTips: this._showDelTips,
    _gotoEdit: this._gotoEdit,
    _showReason: this._showReason,
  };
}
