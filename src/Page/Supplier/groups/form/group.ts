import type {SentTo} from '../../../../api/contract';
import type {Checks} from '../../../../Component/forms';
import {isOn, keyValueNotNull, recordsIn} from '../../../../util';
import {CategoryType} from '../../goods/records';
import {type HcsGroupGoods, type HcsGroupPurchase, hasHelpSale, isFree} from '../records';

export const emptyGroup: HcsGroupPurchase = {
  start_purchase_num: 0,
  is_auto_group: 0,
  auto_group_type: 1,
  banners: [],
  goods_type: CategoryType.Flowers,
  goods_list: [],
};
/** The value of `auto_group_type` that forms only groups with enough members. */
export const BY_MEMBERS = 2;

/** The draft that the phone keeps. It has no times, for they may have passed when it is opened again. */
export const draftOf = (group: HcsGroupPurchase): HcsGroupPurchase => ({...group, start_time: '', end_time: ''});
/** Whether enough was entered to be worth a draft. */
export const isBegun = ({banners, title, goods_list, member_num}: HcsGroupPurchase): boolean =>
  keyValueNotNull(banners) || !!title || keyValueNotNull(goods_list) || Number(member_num) > 0;

export const FEWEST_PICTURES = 3;
export function groupRules(group: HcsGroupPurchase): Checks {
  const isAuto = isOn(group.is_auto_group);
  const pictures = recordsIn(group.banners).length;
  return [
    [pictures, '请上传团购轮播图', 'banners'],
    [pictures >= FEWEST_PICTURES, `至少上传${FEWEST_PICTURES}张团购轮播图`, 'banners'],
    [group.title, '请输入团购标题', 'title'],
    [recordsIn(group.goods_list).length, '请选择团购商品', 'goods'],
    [group.start_time, '请选择开始时间', 'start_time'],
    [group.end_time, '请选择结束时间', 'end_time'],
    [Number(group.member_num) > 0, '请输入成团人数', 'member_num'],
    [
      !isAuto || Number(group.auto_group_type) !== BY_MEMBERS || Number(group.auto_group_min_num) > 0,
      '请输入自动组团参团人数',
      'auto',
    ],
    [!isAuto || Number(group.auto_group_seconds) > 0, '请选择自动组团时间', 'auto'],
  ];
}

type Sent = SentTo<'hcs_group_purchase_saveGroupPurchase'>;
/** What is sent of a group-buy. Without `id` it is a new one, whatever it was made from. */
export function sentGroup(group: HcsGroupPurchase, id?: string | number): Sent {
  const goods = recordsIn(group.goods_list);
  /** One place for each of the goods, empty for those without a value. */
  const each = (field: keyof HcsGroupGoods) => goods.map(one => one[field] ?? '').join();
  return {
    title: group.title ?? '',
    remark: group.remark ?? '',
    start_time: group.start_time ?? '',
    end_time: group.end_time ?? '',
    goods_type: group.goods_type || CategoryType.Flowers,
    is_auto_group: group.is_auto_group ?? 0,
    auto_group_type: group.auto_group_type || 1,
    auto_group_seconds: group.auto_group_seconds ?? 0,
    total_group_num: group.total_group_num ?? 0,
    banners: JSON.stringify(recordsIn(group.banners)),
    member_num: group.member_num || 0,
    start_purchase_num: group.start_purchase_num ?? 0,
    forwarding_set_type: 1,
    group_member_show_type: 1,
    is_distribution: group.is_distribution ?? 0,
    ...(id && {group_purchase_id: id}),
    ...(Number(group.auto_group_type) === BY_MEMBERS && {auto_group_min_num: group.auto_group_min_num || 0}),
    ...(goods.length > 0 && {goods_ids: each('goods_id')}),
    ...(hasHelpSale(group) && {
      distribution_type: group.distribution_type,
      commission_type: group.commission_type,
      is_optional_goods: group.is_optional_goods,
      is_controls_price: group.is_controls_price,
      ...(isFree(group) ? {supply_amounts: each('supply_amount')} : {commission_scales: each('commission_scale')}),
      ...(isFree(group) && isOn(group.is_controls_price) && {min_group_amounts: each('min_group_amount')}),
    }),
  };
}
