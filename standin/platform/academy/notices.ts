import {newId, now, world} from '../world';
import type {AcademyNotice} from './floristRecords';

/** Tells a member something, or with `for_org` the organisation that it runs. Nobody hears of what it did itself. */
export function tellAcademy(member_id: string, own: Partial<AcademyNotice> = {}): void {
  if (!member_id || own.from_id === member_id) return;
  world.academy_notices.push({
    notice_id: newId(),
    member_id,
    for_org: false,
    kind: 'system',
    title: '',
    text: '',
    from_id: '',
    about: '',
    id: '',
    reply_id: '',
    amount: 0,
    time: now(),
    read: false,
    ...own,
  });
}
