/*
 * Keeps training organisations from application to public page. An application is stored under
 * review, and settle decides it, called either by the clock or by decideOrganisation; it also
 * links the member to the organisation and sends the notice. The public list and the short look
 * serve passed organisations, with counts worked out afresh from members, enrolments,
 * registrations and courses. The member that runs an organisation also sees its legal data and
 * review state, and may edit its page.
 */
import type {organisationApi} from '../../../src/Page/Academy/organisation/api';
import {type Call, done, type HandlersOf, need} from '../answers';
import type {Member} from '../members/records';
import {standing, verifiedName} from '../members/standing';
import {pictureNames, pictureUrl} from '../pictures';
import type {Decision} from '../subject';
import {findMember, flag, newId, now, world} from '../world';
import {type AnyCourse, academyPage, courseRow, coursesOf, newest} from './courses';
import {areaNames, enrolmentRow, enrolmentStage, isOffered, reviewCodes, teacherId} from './enrolments';
import {tellAcademy} from './notices';
import {academyPerson, isFollowing, organisationOf} from './profiles';
import type {Organisation} from './records';
import {ownOrganisation} from './recruiting';

const photo = (name: string) => ({big: pictureUrl(name), thumb: pictureUrl(name), file_name: name});
/**
 * An empty id or one that isn't a number becomes 0, never NaN.
 */
const number = (id: string) => Number(id) || 0;

/** What everybody sees of an organisation, and what only its own people do. */
function organisationView(org: Organisation, viewer?: Member) {
  const {member_id, province_id, city_id, area_id, env_imgs, class_imgs, work_imgs, licence} = org;
  // Built for every viewer but spread into the answer only when the viewer runs the organisation,
  // so legal data and the reason for a refusal stay out of other answers.
  const own = {
    legal_person: org.legal_person,
    phone: org.phone,
    audit_status: reviewCodes[org.review],
    refuse_reason: org.review === 'review' ? '资料审核中，1个工作日内完成，请耐心等待' : org.refusal,
    business_license: licence,
    business_license_thumb: pictureUrl(licence),
    business_license_big: pictureUrl(licence),
  };
  return {
    org_id: Number(org.org_id),
    member_id,
    org_name: org.org_name,
    org_cover_thumb: pictureUrl(org.org_cover),
    org_imgs_thumb: [...env_imgs, ...class_imgs, ...work_imgs].map(pictureUrl),
    is_follow: flag(isFollowing(viewer?.member_id, member_id)),
    org_desc: org.org_desc,
    org_honor: org.honours,
    env_imgs: env_imgs.map(photo),
    class_imgs: class_imgs.map(photo),
    work_imgs: work_imgs.map(photo),
    province_id: number(province_id),
    city_id: number(city_id),
    area_id: number(area_id),
    area_info: areaNames(province_id, city_id, area_id),
    address: org.address,
    lat: org.lat,
    lng: org.lng,
    ...(viewer?.member_id === member_id && own),
  };
}

/** Sends an organisation in for its review; a refused one again. */
function apply({me, text}: Call) {
  // A missing real name (2) and a differing legal person (3) come back as ordinary answers with an
  // is_auth code, while the other refusals go through need.
  if (!standing(me).realName) return done({is_auth: 2}, '请先完成实名认证，再认证培训机构');
  // A member has one organisation at most through this path: only somebody without one, or with a
  // refused one, gets past the next two checks.
  const before = world.organisations.find(({member_id}) => member_id === me.member_id);
  need(before?.review !== 'passed', '您的机构已通过认证');
  need(before?.review !== 'review', '资料审核中，请耐心等待');
  need(text('org_name') && text('legal_person') && text('business_license'), '请填写完整的机构资料');
  if (text('legal_person') !== verifiedName(me))
    return done({is_auth: 3}, '法定代表人必须和当前账户的实名认证姓名保持一致');
  const form = {
    org_name: text('org_name'),
    legal_person: text('legal_person'),
    phone: text('phone'),
    province_id: text('province_id'),
    city_id: text('city_id'),
    area_id: text('area_id'),
    address: text('address'),
    licence: text('business_license'),
    review: 'review' as const,
    refusal: '',
    sent_at: now(),
  };
  // A refused organisation is overwritten in place, so it keeps its org_id, cover, description and
  // pictures. A new one starts with the member's avatar as its cover.
  if (before) Object.assign(before, form);
  else
    world.organisations.push({
      ...form,
      org_id: newId(),
      member_id: me.member_id,
      org_cover: me.avatar,
      org_desc: '',
      lat: '',
      lng: '',
      honours: [],
      env_imgs: [],
      class_imgs: [],
      work_imgs: [],
    });
  return done({is_auth: 1}, '提交成功，请等待审核');
}

const teachersOf = (orgId: string) => world.members.filter(({joined_org_id}) => joined_org_id === orgId);
/**
 * Closed classes stay in; callers that need open ones filter further.
 */
const classesOf = (orgId: string) =>
  world.enrolments.filter(({org_id, review}) => org_id === orgId && review === 'passed');
/** Whoever has learned there counts once. */
export const studentsOf = (orgId: string): number => {
  // The first set holds the passed classes, the second the members registered in them. Somebody
  // registered in two classes of the organisation adds 1, not 2.
  const classes = new Set(classesOf(orgId).map(({recruit_id}) => recruit_id));
  return new Set(world.registrations.filter(({recruit_id}) => classes.has(recruit_id)).map(({member_id}) => member_id))
    .size;
};

/** In the short look into an organisation, where all lessons are its own and name no author. */
function lessonTile(course: AnyCourse) {
  // The fields named here are taken out so that the rest can go out as the tile.
  const {member_id, org_id, is_identity, teacher_name, teacher_img, type, ...tile} = courseRow(course);
  return tile;
}

/** Organisations as the academy knows them. */
export const organisationHandlers: HandlersOf<typeof organisationApi> = {
  hy_org_org_info({member, text}) {
    // With an org_id, others find the organisation only once it has passed, while its owner finds
    // it in any state. Without one, the asker gets the organisation it runs, or an empty object
    // that says there is none.
    const id = text('org_id');
    if (id) {
      const org = organisationOf(id);
      need(org?.review === 'passed' || (org && org.member_id === member?.member_id), '机构未找到');
      return done(organisationView(org, member));
    }
    const own = world.organisations.find(({member_id}) => member_id === member?.member_id);
    return done(own ? organisationView(own, member) : {});
  },
  hy_org_org_list(call) {
    // An empty keyword is part of every name, so it lists all passed organisations.
    const found = world.organisations.filter(
      ({review, org_name}) => review === 'passed' && org_name.includes(call.text('keyword')),
    );
    return done(
      academyPage(call, found, ({org_id, org_name, org_cover, org_desc}) => ({
        org_id: Number(org_id),
        org_name,
        org_cover: pictureUrl(org_cover),
        org_desc,
        is_recruit: Number(classesOf(org_id).some(one => one.open && enrolmentStage(one) === '2')),
        teacher_count: teachersOf(org_id).length,
        student_count: studentsOf(org_id),
        lession_count: coursesOf(org_id).length,
      })),
    );
  },
  hy_org_org_common_data({text, member}) {
    // Here the owner has no exception: before the review is passed, this look is refused to
    // everybody.
    const org = organisationOf(text('org_id'));
    need(org?.review === 'passed', '机构信息查询失败');
    return done({
      org: {org_desc: org.org_desc},
      teacher: teachersOf(org.org_id).map(({member_id}) => {
        const {name, avatar} = academyPerson(member_id);
        return {member_id, teacher_id: teacherId(member_id), member_avatar: avatar, teacher_name: name};
      }),
      recruit: classesOf(org.org_id)
        .filter(isOffered)
        .sort((a, b) => a.starts - b.starts)
        .map(one => enrolmentRow(one, member)),
      lession: coursesOf(org.org_id).sort(newest).map(lessonTile),
    });
  },

  /** The licence of the member's own shop. */
  zq_get_licence_img({me}) {
    if (!standing(me).licence) return done({});
    // The picture's name goes out beside its address, since an application stores the licence by
    // name and makes the address from it later.
    const name = 'documents/business_license';
    return done({licence_img: pictureUrl(name), idcard_name: verifiedName(me), yyzz_image_url: name});
  },
  hy_org_add_org: apply,
  hy_org_submit_org_audit: apply,
  hy_org_recruit_edit_org_info(call) {
    const org = ownOrganisation(call);
    const {text, params} = call;
    // The id sent must be that of the asker's own organisation, so a form opened for another one
    // changes nothing.
    need(text('org_id') === org.org_id, '机构未找到');
    for (const name of ['province_id', 'city_id', 'area_id', 'address', 'lat', 'lng', 'org_desc'] as const)
      if (name in params) org[name] = text(name);
    // A list that isn't sent stays as it is; the fields above follow the same rule, and there an
    // empty text clears the field.
    for (const name of ['env_imgs', 'class_imgs', 'work_imgs'] as const)
      if (name in params) org[name] = pictureNames(text(name), org[name]);
    // Unlike those fields, an empty cover is ignored, so a cover can be replaced but not removed.
    if (text('org_cover')) org.org_cover = text('org_cover');
    if (Array.isArray(params.org_honor)) org.honours = params.org_honor.map(String);
    return done(undefined, '修改成功');
  },
};

/**
 * The review is recorded before the member is looked up, so an organisation whose member can't be
 * found is still decided, but nobody is told.
 */
function settle(org: Organisation, outcome: 'pass' | 'refuse', text = ''): void {
  const passes = outcome === 'pass';
  org.review = passes ? 'passed' : 'refused';
  org.refusal = passes ? '' : text || '营业执照不清晰，请重新上传';
  const member = findMember(org.member_id);
  if (!member) return;
  // actsFor and shownAs find the organisation through this field, so the member can act for it
  // only after a pass, and a later refusal takes that away.
  member.org_id = passes ? org.org_id : '';
  // Without for_org the notice reaches the member in person, also after a pass.
  tellAcademy(member.member_id, {
    kind: 'system',
    title: `机构认证${passes ? '已通过' : '未通过'}`,
    text: passes ? `恭喜「${org.org_name}」成为培训机构。` : org.refusal,
    screen: passes ? `ZurIvOrganizationMainPage?org_id=${org.org_id}` : 'ZurIvRegisterOrgPage',
  });
}
/** An organisation is looked at within a minute; one that holds "驳回" is turned down. */
export function organisationClock(): void {
  // Only those under review are taken, so none is settled twice by the clock. One sent in at 1000
  // is due from 1060 on. Name and address are joined by a comma, so the word must stand whole in
  // one of them.
  for (const org of world.organisations)
    if (org.review === 'review' && org.sent_at + 60 <= now())
      settle(org, [org.org_name, org.address].join().includes('驳回') ? 'refuse' : 'pass');
}
/**
 * The id may be that of the organisation or of its member, tried in this order. The present state
 * isn't checked, so a decision can also turn an earlier one round; an unknown id does nothing.
 */
export const decideOrganisation: Decision = (id, outcome, text) => {
  const org = organisationOf(id) ?? world.organisations.find(({member_id}) => member_id === id);
  if (org) settle(org, outcome, text);
};
