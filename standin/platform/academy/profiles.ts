import type {Call} from '../answers';
import type {Member} from '../members/records';
import {pictureUrl} from '../pictures';
import {findMember, world} from '../world';
import type {AcademyProfile} from './floristRecords';

const blank = (member_id: string): AcademyProfile => ({
  member_id,
  name: '',
  avatar: '',
  sex: '',
  about: '',
  home_img: '',
  cate_ids: [],
  auto_video: false,
});
/** How the academy knows a member. */
export const profileOf = (member_id: string): AcademyProfile =>
  world.academy_profiles.find(profile => profile.member_id === member_id) ?? blank(member_id);
export function editProfile(member_id: string, change: Partial<AcademyProfile>): void {
  const profile = profileOf(member_id);
  if (!world.academy_profiles.includes(profile)) world.academy_profiles.push(profile);
  Object.assign(profile, change);
}

export const floristOf = (member_id: string) => world.florists.find(florist => florist.member_id === member_id);
/** Only certified florists teach. */
export const isFlorist = (member_id: string) => floristOf(member_id)?.review === 'passed';
export const organisationOf = (orgId: string) => world.organisations.find(({org_id}) => org_id === orgId);
/** As which organisation others see a member; undefined for a florist. */
export const shownAs = (member: Member) => (member.works_as_org ? organisationOf(member.org_id) : undefined);
/** For which organisation somebody asks. Each request says so: an employee may work in another role than the owner. */
export const actsFor = ({me, number}: Pick<Call, 'me' | 'number'>) =>
  number('is_org') === 1 ? organisationOf(me.org_id) : undefined;

/** Name and picture of a member in the academy. */
export function academyPerson(member_id: string) {
  const member = findMember(member_id);
  const {name, avatar} = profileOf(member_id);
  return {member_id, name: name || member?.member_name || '', avatar: pictureUrl(avatar || member?.avatar || '')};
}
export const categoryName = (id: string) =>
  world.lesson_categories.find(({category_id}) => category_id === id)?.name ?? '';
export const skillsOf = (member_id: string) =>
  profileOf(member_id).cate_ids.map(category_id => ({category_id, name: categoryName(category_id)}));

export const followersOf = (member_id: string) =>
  world.academy_follows.filter(({other_id}) => other_id === member_id).length;
export const isFollowing = (member_id: string | undefined, other_id: string) =>
  world.academy_follows.some(follow => follow.member_id === member_id && follow.other_id === other_id);
