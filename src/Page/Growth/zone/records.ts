import {AuthType, type ShopStep} from '../../../model/qualification';
import {type Flag, isOff, isOn} from '../../../util';
import type {ArticleTile} from '../tiles';

/** What brings a new shop its gifts; the number is also the code with which a gift is claimed. */
export const NewUserTaskType = {
  Receive_Info: AuthType.Store,
  Real_Name: AuthType.IDCard,
  License: AuthType.License,
  Deposit: AuthType.Honest,
} as const;
export type NewUserTaskType = ShopStep;

type ClaimedFlag = 'is_receive_info' | 'is_receive_real_name' | 'is_receive_license' | 'is_receive_deposit';
/** What the platform says about a member's first steps. */
export interface NewUserZoneData extends Partial<Record<ClaimedFlag, string>> {
  /** '0': a new shop with its gifts. */
  identity?: Flag;
  /** Seconds left to claim them. */
  novice_time?: number;
  /** Orders of the programme, and those that the gifts have unlocked. */
  total_order?: number;
  unlock_order?: number;
  info_percent?: string;
  name_auth?: Flag;
  store_auth?: Flag;
  honest?: Flag;
  explosive_list?: ArticleTile[];
}

export interface Task {
  type: NewUserTaskType;
  /** What its button says until it is done. */
  action: string;
  claimed: ClaimedFlag;
  gift: string;
  items: [caption: string, picture: string][];
  /** In the list for everybody else. */
  name: string;
  about: string;
}
const order = (count: number): [string, string] => [`新手订单\n扶持${count}单`, 'order'];
/** The four tasks with their gifts. */
export const tasks: Task[] = [
  {
    type: NewUserTaskType.Receive_Info,
    action: '去完善',
    claimed: 'is_receive_info',
    gift: '新手一重礼：完善店铺资料',
    items: [order(1), ['解锁\n花商圈', 'circle']],
    name: '完善店铺资料',
    about: '真实完整的花店资料能让客户更加信任',
  },
  {
    type: NewUserTaskType.Real_Name,
    action: '去认证',
    claimed: 'is_receive_real_name',
    gift: '新手二重礼：完成实名认证',
    items: [order(2), ['免费店铺\n经营分析', 'userData']],
    name: '实名认证',
    about: '根据国家政策要求需要进行实名认证',
  },
  {
    type: NewUserTaskType.License,
    action: '去认证',
    claimed: 'is_receive_license',
    gift: '新手三重礼：完成营业执照认证',
    items: [order(3), ['保证金\n减半', 'deposit'], ['提升花店\n排名', 'rank']],
    name: '营业执照认证',
    about: '根据国家政策要求需要进行营业执照认证',
  },
  {
    type: NewUserTaskType.Deposit,
    action: '去缴纳',
    claimed: 'is_receive_deposit',
    gift: '新手四重礼：缴纳保证金',
    items: [order(4), ['免费解锁\n全城订单', 'noLock'], ['提现免\n手续费2次', 'free']],
    name: '诚信保证金',
    about: '为了保障双方权益需要缴纳金，保证金随时可退',
  },
];

/** The shop is still new and has not claimed all its gifts. */
export const hasGiftsLeft = (zone: NewUserZoneData): boolean =>
  isOff(zone.identity) && tasks.some(({claimed}) => !isOn(zone[claimed]));
