import {done, type Handlers, page} from '../answers';
import {world} from '../world';
import {academyPage, courseRow, newest} from './courses';

/** What members teach. */
export const lessonHandlers: Handlers = {
  hy_lession_getUserLession: call =>
    done(page(call, world.lessons.filter(({member_id}) => member_id === call.me.member_id).sort(newest), courseRow)),
  hy_org_recruit_org_lession_collection: call =>
    done(
      academyPage(
        call,
        world.lessons.filter(({org_id}) => !!org_id && org_id === call.me.org_id).sort(newest),
        courseRow,
      ),
    ),
};
