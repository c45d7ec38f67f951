import {DAY, now, world} from '../world';

/** The member's subscription to the lessons for VIP members. `is_vip` stays 1 once there was one. */
export function vipOf(memberId: string) {
  const vip = world.academy_vips.find(({member_id}) => member_id === memberId);
  return {
    is_vip: Number(!!vip),
    vip_type: vip?.plan ?? '',
    end_time: vip?.until ?? 0,
    limit_day: vip ? Math.max(0, Math.ceil((vip.until - now()) / DAY)) : 0,
    is_auto: Number(!!vip?.auto),
  };
}
export const isVip = (memberId: string) => vipOf(memberId).limit_day > 0;
