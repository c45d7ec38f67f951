/*
 * Makes the text that invites others to sell a group-buy, and shows it in a sheet with a button to
 * copy it. The sheet draws and copies the result of the same function, so what is read and what is
 * pasted agree.
 */
import {Text} from 'react-native';
import {Button} from '../../../../Component/Button';
import {SheetModal} from '../../../../Component/SheetModal';
import type {Answers} from '../../../../Component/screen/Opened';
import {toast} from '../../../../host/toast';
import {clipText} from '../../../../services/phone';
import * as s from '../../../../style';
import {linkValue} from '../../../../util';
import {type HcsGroupPurchase, isFree} from '../records';

/** What others read who are to sell a group-buy; the link in it opens it in the app. */
export function invitation(group: HcsGroupPurchase & {id?: string | number}): string {
  const {title = '', commission_amount, group_purchase_id, id = ''} = group;
  // With free pricing no amount can be named, as it depends on the seller's own price. Otherwise a
  // `commission_amount` of '3.5' reads 3.5元, and an absent or empty one 0元.
  const earning = isFree(group) ? '自由定价' : `${commission_amount || '0'}元`;
  // An empty or zero `group_purchase_id` falls back to `id` as well, because of `||`.
  const link = linkValue(`zinquo://?act=7000&id=${group_purchase_id || id}`);
  return `${title}，复制链接打开ZinquoAPP，一键参与帮卖！每单佣金${earning}，上不封顶，赶紧参与吧！【口令】${link}`;
}

/** An invitation to copy and to pass on. */
export const HcSHelpSaleInviteModal = ({group, answer}: {group: HcsGroupPurchase} & Answers) => {
  const copy = () => {
    answer();
    clipText(invitation(group));
    toast('已复制到粘贴板');
  };
  return (
    <SheetModal title="复制链接，邀请好友帮卖花材！">
      <Text
        selectable
        style={[
          s.fs_14,
          s.c_6,
          s.mh_12,
          s.p_12,
          s.radius,
          {lineHeight: 22, backgroundColor: '#F7F7F7', overflow: 'hidden'},
        ]}
      >
        {invitation(group)}
      </Text>
      <Button text="复制链接" onPress={copy} style={[s.mh_12, s.mt_16]} />
    </SheetModal>
  );
};
