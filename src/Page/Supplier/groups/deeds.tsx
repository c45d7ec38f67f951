import type {Acting} from '../../../Component/Acting';
import {ShareModal} from '../../../Component/ShareModal';
import {hc_web_url} from '../../../host/settings';
import {toast} from '../../../host/toast';
import {PushToPage} from '../../../navigation';
import {linkValue, recordsIn} from '../../../util';
import {hc_pagesCentralGoodsIndex} from '../../../webProjects/paths';
import {HcSHelpSaleInviteModal} from './helpSale/HcSHelpSaleInviteModal';
import {GroupListType, type HcsGroupPurchase, hasHelpSale} from './records';
import {TakeDownNotice} from './TakeDownNotice';

type Screen = Pick<Acting, 'write' | 'tell' | 'dialog'>;
type Id = string | number;

/** What can be done with a group-buy. */
export type GroupDeed = 'remove' | 'takeDown' | 'edit' | 'republish' | 'share' | 'invite' | 'helpSale' | 'audit';
/** `look`: grey for the way out, a line for what is looked at, filled for what comes next. */
export const deeds: Record<GroupDeed, {text: string; look: 'grey' | 'line' | 'fill'}> = {
  remove: {text: '删除', look: 'grey'},
  takeDown: {text: '下架', look: 'grey'},
  helpSale: {text: '帮卖明细', look: 'line'},
  invite: {text: '邀请帮卖', look: 'line'},
  audit: {text: '审核详情', look: 'line'},
  edit: {text: '编辑', look: 'fill'},
  share: {text: '分享', look: 'fill'},
  republish: {text: '重新发布', look: 'fill'},
};

/** What is offered by the list that a group-buy stands in; null leaves a place empty. */
export function deedsOf(type: GroupListType, group: HcsGroupPurchase): (GroupDeed | null)[] {
  const isSold = hasHelpSale(group);
  if (type === GroupListType.NotStart) return ['remove', 'helpSale', 'edit'];
  if (type === GroupListType.UnderWay)
    return ['takeDown', ...(isSold ? (['helpSale', 'invite'] as const) : []), 'share'];
  if (type === GroupListType.AuditFail) return ['republish'];
  return ['remove', isSold ? 'helpSale' : null, 'republish'];
}

/** Shares its page at the mall; goes on when the sheet has closed. */
export const shareGroup = (screen: Screen, {group_purchase_id = '', title, remark, banners}: HcsGroupPurchase) =>
  screen.dialog(ShareModal, {
    shared: {
      title,
      content: remark,
      imgUrl: recordsIn(banners)[0]?.thumbnail,
      linkUrl: `${hc_web_url}/#/${hc_pagesCentralGoodsIndex}?group_purchase_id=${linkValue(group_purchase_id)}`,
    },
  });

interface After {
  /** Reads the group-buy again after it was changed or published once more. */
  saved: () => unknown;
  /** Runs when the group-buy was deleted or taken down. */
  ended?: () => void;
}
/** Does it, for the list and for the group-buy's own page. */
export function doDeed(screen: Screen, deed: GroupDeed, group: HcsGroupPurchase, after: After): void {
  const id: Id = group.group_purchase_id ?? '';
  const about = {group_purchase_id: id};
  const ifSold = (act: () => unknown) => (hasHelpSale(group) ? act() : toast('该团购未开启帮卖'));
  const does: Record<GroupDeed, () => unknown> = {
    remove: () =>
      screen.write({
        path: 'hcs_group_purchase_purchaseDelete',
        params: about,
        question: '是否确认删除该项团购活动？',
        says: () => '已删除',
        fails: '删除失败',
        reload: after.saved,
        done: after.ended,
      }),
    takeDown: () =>
      screen.write({
        path: 'hcs_group_purchase_purchaseDelist',
        params: about,
        question: '是否确认下架该项团购活动？',
        says: () => '已下架',
        fails: '下架失败',
        reload: after.saved,
        done: after.ended,
      }),
    edit: () => PushToPage('HcSCreatGroupPage', {id, callback: after.saved}),
    republish: () => PushToPage('HcSCreatGroupPage', {id, isRePublish: true, callback: after.saved}),
    share: () => shareGroup(screen, group),
    invite: () => ifSold(() => screen.dialog(HcSHelpSaleInviteModal, {group})),
    helpSale: () => ifSold(() => PushToPage('HcSHelpSaleDetailPage', {group_purchase_id: id, data: group})),
    audit: () => screen.tell({title: '审核详情', more: <TakeDownNotice group={group} />}),
  };
  void does[deed]();
}
