import {newId, now, world} from '../world';
import type {AcademyNotice} from './floristRecords';

/** Tells a member something in the academy; with `for_org` the organisation that the member runs. */
export function tellAcademy(member_id: string, own: Partial<AcademyNotice> & Pick<AcademyNotice, 'kind' | 'title'>) {
  world.academy_notices.push({
    notice_id: newId(),
    member_id,
    for_org: false,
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
