import type {peopleApi} from '../../../src/Page/ZurIv/teacher/api';
import {done, type HandlersOf, need} from '../answers';
import {findMember, now, world} from '../world';
import {tellAcademy} from './notices';
import {academyPerson, followersOf, isFlorist, isFollowing, profileOf} from './profiles';

/** Who is who in the academy, and who follows whom. */
export const peopleHandlers: HandlersOf<typeof peopleApi> = {
  hy_teacher_isauth: ({me}) =>
    done({auth_status: Number(me.real_name.state === 'passed'), status: Number(isFlorist(me.member_id))}),
  hy_user_getUserInfo({member, text}) {
    const id = text('member_id');
    need(findMember(id), '用户不存在');
    const {name, avatar} = academyPerson(id);
    return done({
      member_id: id,
      member_name: name,
      member_avatar: avatar,
      desc_txt: profileOf(id).about,
      is_follow: Number(isFollowing(member?.member_id, id)),
      fans_count: followersOf(id),
    });
  },
  hy_follow_addOrCancelFollow({me, text}) {
    const other = findMember(text('follow_id'));
    need(other && other !== me, other ? '不能关注自己' : '用户不存在');
    const isOther = (follow: {member_id: string; other_id: string}) =>
      follow.member_id !== me.member_id || follow.other_id !== other.member_id;
    const rest = world.academy_follows.filter(isOther);
    const own = {member_id: me.member_id, other_id: other.member_id, time: now()};
    if (text('follow_type') === '1') {
      // Followed twice it stands as it was.
      if (rest.length === world.academy_follows.length) {
        world.academy_follows.push(own);
        const text = `「${academyPerson(me.member_id).name}」关注了您`;
        tellAcademy(other.member_id, {title: '新的粉丝', text, from_id: me.member_id, for_org: other.works_as_org});
      }
      return done(undefined, '关注成功');
    }
    world.academy_follows = rest;
    return done(undefined, '已取消关注');
  },
};
