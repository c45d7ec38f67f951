import {screen} from '../../../Component/lazy';
import type {OrganizationInfoType} from './page/exhibits';

type Id = number | string;
interface Chosen {
  teacher_id: Id;
  teacher_name: string;
}

/** Where an organisation is. */
export interface OrgAddress {
  lat: Id;
  lng: Id;
  province_id: Id;
  city_id: Id;
  area_id: Id;
  area_info: string;
  address: string;
}

interface OrgPage {
  org_id?: Id;
  /** Shown first: 1 classes, 2 florists, 3 lessons. */
  pageIndex?: Id;
  callback?: () => void;
}

/** Organisations: what they are, who teaches there, and what they show. */
export interface OrganisationRoutes {
  /** `callback` after an application that was accepted, `willUnmount` whenever it closes. */
  ZurIvRegisterOrgPage: {callback?: () => void; willUnmount?: () => void};
  ZurIvEditOrganizationPage: {org_id?: Id; callback?: () => void};
  ZurIvOrganizationAvatarPage: {callback?: () => void};
  ZurIvOrgAddressPage: {data?: Partial<OrgAddress>; is_edit?: boolean; callback?: (address: OrgAddress) => void};

  ZurIvOrgMinePage: object;
  ZurIvOrganizationListPage: object;
  /** The organisation's page; for its own people with all that they can change there. `callback` after a follow or its end. */
  ZurIvOrganizationMainPage: OrgPage;
  ZurIvOrganizationOtherPage: OrgPage;
  /** `callback` after each time that something was added. */
  ZurIvAddOrganizationShowPage: {org_id?: Id; type?: OrganizationInfoType; callback?: () => void};
  ZurIvAddOrganizationLessonPage: {org_id?: Id; callback?: () => void};

  /** `pageType` the tab to begin with, `currentIndex` the one within the third; `callback` when it closes. */
  ZurIvOrganizationMessagePage: {pageType?: Id; currentIndex?: Id; callback?: () => void};

  ZurIvTeacherManagerPage: object;
  /** `selectId` is chosen now; `teacherIds` are all that the opener holds and can't be chosen twice. */
  ZurIvSelectTeacherPage: {selectId?: Id; teacherIds?: Id[]; callback?: (florist: Chosen) => void};
  HuaYInviteTeacherPage: {callback?: () => void};
  ZurIvOrgCourseCommissionPage: object;
}
const florists = 'hy_org_teacher';
const profile = 'org_edit_org_info';
export const organisationRoutes = {
  ZurIvRegisterOrgPage: screen('owner', () => import('./profile/ZurIvRegisterOrgPage')),
  ZurIvEditOrganizationPage: screen(profile, () => import('./profile/ZurIvEditOrganizationPage')),
  ZurIvOrganizationAvatarPage: screen('org_edit_avatar', () => import('./profile/ZurIvOrganizationAvatarPage')),
  ZurIvOrgAddressPage: screen(profile, () => import('./profile/ZurIvOrgAddressPage')),
  ZurIvOrgMinePage: screen('everybody', () => import('./centre/ZurIvOrgMinePage')),
  ZurIvOrganizationListPage: screen('everybody', () => import('./list/ZurIvOrganizationListPage')),
  ZurIvOrganizationMainPage: screen('everybody', () => import('./page/ZurIvOrganizationPage')),
  ZurIvOrganizationOtherPage: screen('everybody', () => import('./page/ZurIvOrganizationPage')),
  ZurIvAddOrganizationShowPage: screen(profile, () => import('./page/ZurIvAddOrganizationShowPage')),
  ZurIvAddOrganizationLessonPage: screen(profile, () => import('./page/ZurIvAddOrganizationLessonPage')),
  ZurIvOrganizationMessagePage: screen('everybody', () => import('./messages/ZurIvOrganizationMessagePage')),
  ZurIvTeacherManagerPage: screen('everybody', () => import('./florists/ZurIvTeacherManagerPage')),
  ZurIvSelectTeacherPage: screen('everybody', () => import('./florists/ZurIvSelectTeacherPage')),
  HuaYInviteTeacherPage: screen(florists, () => import('./florists/HuaYInviteTeacherPage')),
  ZurIvOrgCourseCommissionPage: screen(florists, () => import('./florists/ZurIvOrgCourseCommissionPage')),
};
