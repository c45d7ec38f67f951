import {rewardsOf} from '../../../src/Page/Academy/checkIn/rewards';
import {type Besides, done, need, opensTo} from '../answers';
import type {Member} from '../members/records';
import {standing} from '../members/standing';
import {pictureUrl} from '../pictures';
import {startOfDay, world} from '../world';
import {type AnyCourse, findCollection, findLesson, isPublic} from './courses';
import {findEnrolment} from './enrolments';
import {join, whyNot} from './membership';
import {academyPerson, floristOf, isFlorist, organisationOf} from './profiles';
import type {Organisation} from './records';

interface SharedPage {
  title: string;
  text: string;
  image: string;
  /** The screen of the app that shows all of it. */
  url: string;
  /** What the reader has to do before anything else, and where. */
  lacks?: {text: string; way: string; url: string};
}
const course = (found: AnyCourse | undefined, url: string): SharedPage | undefined =>
  found && isPublic(found) ? {title: found.title, text: found.desc, image: pictureUrl(found.img), url} : undefined;
const organisation = (org: Organisation | undefined): SharedPage | undefined =>
  org && {
    title: org.org_name,
    text: org.org_desc,
    image: pictureUrl(org.org_cover),
    url: `ZurIvOrganizationOtherPage?org_id=${org.org_id}`,
  };

/** Only certified florists teach for an organisation, one at a time; for that they have proved who they are. */
function lacksToJoin(org: Organisation, member?: Member): SharedPage['lacks'] {
  const text = member && whyNot(member, org, '您');
  // The menu there lets her leave it.
  if (text) return {text, way: '去我的学院', url: 'zinquo://ZurIvPage?index=3'};
  if (!member || isFlorist(member.member_id)) return undefined;
  return standing(member).realName
    ? {text: '认证花艺师后即可接受邀请', way: '去认证花艺师', url: 'zinquo://ZurIvAuthPage'}
    : {
        text: '实名认证并认证花艺师后即可接受邀请',
        way: '去实名认证',
        url: 'zinquo://V1AuthenticationPage?status_type=0',
      };
}

/** What members share, by the page's place on the academy's web site. */
const pages: Record<string, (text: (name: string) => string, reader?: Member) => SharedPage | undefined> = {
  'lesson/detail'(text) {
    const [id, collection] = [text('id'), text('collection_id')];
    return course(findLesson(id), `ZurIvLessonDetailPage?id=${id}${collection && `&collection_id=${collection}`}`);
  },
  'collect/detail': text =>
    course(findCollection(text('id')), `ZurIvCollectLessonDetailPage?collection_id=${text('id')}`),
  'recruit/detail'(text) {
    const found = findEnrolment(text('recruit_id'));
    const url = `ZurIvEnrollmentIntroductionPage?recruit_id=${text('recruit_id')}`;
    return found?.review === 'passed'
      ? {title: found.title, text: found.desc, image: pictureUrl(found.img), url}
      : undefined;
  },
  'teacher/home'(text) {
    const id = text('member_id');
    if (!floristOf(id)) return undefined;
    const {name, avatar} = academyPerson(id);
    return {title: name, text: '花艺师', image: avatar, url: `ZurIvTeacherPage?memberId=${id}`};
  },
  'org/home': text => organisation(organisationOf(text('org_id'))),
  'org/invite'(text, reader) {
    const org = organisationOf(text('org_id'));
    const question = '邀请您成为机构的花艺师。接受后您会出现在机构的花艺师名单中，可随时退出。';
    return org && {...organisation(org)!, text: question, lacks: lacksToJoin(org, reader)};
  },
};

/** The academy's web pages: those that members share, as whoever gets the link sees them, and the days of study. */
export const sharedPageHandlers: Besides<'standin_academy_page' | 'standin_academy_join' | 'standin_check_in'> = {
  standin_academy_page: opensTo('everybody', ({text, member}) => {
    const place = text('place');
    const page = Object.hasOwn(pages, place) ? pages[place]!(text, member) : undefined;
    need(page, '内容不存在或已下架');
    return done({...page, url: `zinquo://${page.url}`});
  }),
  /** A florist follows the invitation of an organisation. */
  standin_academy_join: opensTo('owner', ({me, text}) => {
    const org = organisationOf(text('org_id'));
    need(org, '该机构不存在');
    join(me, org);
    return done(undefined, `您已加入「${org.org_name}」`);
  }),
  standin_check_in: opensTo('everybody', ({member}) => {
    const days = world.study_days.filter(({member_id}) => member_id === member?.member_id);
    const pool = days.length ? rewardsOf(days.length).map(({title}) => title) : [];
    return done({days: days.length, isToday: days.some(({time}) => time >= startOfDay()), pool});
  }),
};
