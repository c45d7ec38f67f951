/*
 * Lets members edit how the academy shows them and apply to become certified florists. Edits go
 * straight into the academy profile through editProfile. An application is kept apart in
 * world.florists with its own avatar, sex and skills, and can be read back with its state. Here it
 * is only stored as under review; the decision isn't taken in these handlers.
 */
import type {profileApi} from '../../../src/Page/Academy/profile/api';
import {type Call, done, type HandlersOf, need} from '../answers';
import {pictureName, pictureNames, pictureUrl} from '../pictures';
import {newId, now, world} from '../world';
import {filmUrl} from './courses';
import {academyPerson, categoryName, editProfile, floristOf, profileOf} from './profiles';

/**
 * A blob address has no file ending to judge by, so it counts as a film.
 */
const isFilm = (name: string) => /\.(mp4|mov|webm)$/i.test(name) || name.startsWith('blob:');
const kept = (name: string) =>
  isFilm(name)
    ? {file_type: 2, video_url: filmUrl(name), img_name: name}
    : {file_type: 1, img_url: pictureUrl(name), big_img_url: pictureUrl(name), img_name: name};
/**
 * categoryName gives an empty text for an unknown id, which fails the check. An empty list passes,
 * so a member may have no skills.
 */
const skills = ({ids}: Call) => {
  const cate_ids = ids('cate_ids');
  need(cate_ids.every(categoryName), '技能不存在');
  return cate_ids;
};
const codes = {none: 0, review: 1, passed: 2, refused: 3};

/** How members show themselves in the academy, and how they become florists. */
export const profileHandlers: HandlersOf<typeof profileApi> = {
  hy_user_userEdit(call) {
    const {me, text, params} = call;
    // Tells a field sent empty from one not sent: an empty desc_txt clears the text, a missing one
    // leaves it. The two pictures go by their content instead, so an empty one changes nothing.
    const sent = (name: string) => name in params;
    const name = text('member_name');
    // A name that is sent must have 1 to 20 characters; 21 are refused.
    need(!sent('member_name') || (name && name.length <= 20), '昵称不能为空');
    // The change is built in full before editProfile runs, so an unknown skill stops the request
    // with nothing saved.
    editProfile(me.member_id, {
      ...(sent('member_name') && {name}),
      ...(sent('sex') && {sex: text('sex')}),
      ...(sent('desc_txt') && {about: text('desc_txt').slice(0, 100)}),
      ...(sent('cate_ids') && {cate_ids: skills(call)}),
      ...(text('member_avatar') && {avatar: pictureName(text('member_avatar'))}),
      ...(text('teacher_img') && {home_img: pictureName(text('teacher_img'))}),
    });
    return done(undefined, '保存成功');
  },
  hy_get_teacher_info({me}) {
    const florist = floristOf(me.member_id);
    if (!florist) return done({status: codes.none});
    const {review, refusal, works, certificates, remark, profile} = florist;
    // The avatar of the application comes first, then that of the academy profile; the member's
    // own is the last resort.
    const avatar = profile.avatar || profileOf(me.member_id).avatar;
    return done({
      status: codes[review],
      verify_txt: refusal,
      img_list: works.map(kept),
      aptitude_img_url: certificates.map(kept),
      member_avatar: avatar ? pictureUrl(avatar) : academyPerson(me.member_id).avatar,
      member_avatar_path: avatar || me.avatar,
      teacher_desc: remark,
      teacher_sex: Number(profile.sex),
      cate: (profile.cate_ids ?? []).map(category_id => ({category_id, name: categoryName(category_id)})),
    });
  },
  hy_teacher_submit_auth(call) {
    const {me, text} = call;
    const before = floristOf(me.member_id);
    need(me.real_name.state === 'passed', '请先完成实名认证');
    // With the next check this leaves newcomers and refused applicants, so a pending application
    // can't be replaced.
    need(before?.review !== 'passed', '您已是认证花艺师');
    need(before?.review !== 'review', '认证审核中，请耐心等待');
    need(['1', '2'].includes(text('sex')), '请选择性别');
    need(text('member_avatar_path'), '请上传个人职业头像');
    const works = pictureNames(text('img_list'));
    need(works.length, '请上传代表作品');
    // At most nine works and nine certificates are kept: of eleven sent, the last two are dropped.
    const application = {
      review: 'review' as const,
      refusal: '',
      sent_at: now(),
      works: works.slice(0, 9),
      certificates: pictureNames(text('aptitude_img_url')).slice(0, 9),
      remark: text('teacher_desc'),
      profile: {avatar: pictureName(text('member_avatar_path')), sex: text('sex'), cate_ids: skills(call)},
    };
    // A refused applicant keeps the teacher_id; only the application's fields are replaced.
    if (before) Object.assign(before, application);
    else world.florists.push({teacher_id: newId(), member_id: me.member_id, ...application});
    return done(undefined, '提交成功，请等待审核');
  },
  hy_lession_category_get_teacher_cate_list: () => done(world.lesson_categories),
  hy_vip_cancelAuto({me}) {
    const vip = world.academy_vips.find(({member_id}) => member_id === me.member_id);
    need(vip?.auto, '您未开通连续包月');
    // Only the renewal is switched off; the membership record stays.
    vip.auto = false;
    return done(undefined, '取消成功');
  },
  hy_user_get_set_auto({me, text}) {
    // One call both reads and writes. The answer is looked up after the write, so it shows the new
    // value.
    if (text('is_set') === '1') editProfile(me.member_id, {auto_video: text('is_auto_video') === '1'});
    return done({is_auto_video: Number(profileOf(me.member_id).auto_video)});
  },
};
