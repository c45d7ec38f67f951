import {ask} from '../api/ask';
import {HyUserCenterData, hasOrganisation, hy_org_id, isHyOrg, isVerified} from '../globals';
import {Event_ToMainPage, emit} from '../host/events';
import {toast} from '../host/toast';
import type {OrganisationRecord} from '../model/academy';
import {AuthType, hasDone} from '../model/qualification';
import {needLogin, PushToPage} from '../navigation';
import {store} from '../store';
import {getHyUserInfo} from '../store/hyUser';
import {isOn} from '../util';
import {askMember, type Question} from './appDialog';

/** The organisation that the member works as at the moment; 0 for a florist. */
export const actingOrgId = () => (isHyOrg ? hy_org_id : 0);
/** The member runs a certified organisation, whatever it works as at the moment. */
export const isCertifiedOrg = () => isOn(HyUserCenterData?.is_org_auth) || hasOrganisation();

type OwnOrg = OrganisationRecord['org'];
/** Whether the organisation is certified; until its record has come, the login record decides. */
export const isRunning = (org: OwnOrg) => (org ? isOn(org.audit_status) : hasOrganisation());

/** What an organisation finds of its own on its home and in its user centre. */
export const OrgHomeAction = {
  ORG_HOME: 'org_home',
  TEACHER: 'org_teacher',
  COURSE: 'org_course',
  STUDENT: 'org_student',
} as const;
export type OrgHomeAction = (typeof OrgHomeAction)[keyof typeof OrgHomeAction];
const places: Record<OrgHomeAction, (org: OwnOrg) => void> = {
  org_home: org => PushToPage('ZurIvOrganizationMainPage', {org_id: org?.org_id ?? ''}),
  org_teacher: () => PushToPage('ZurIvTeacherManagerPage'),
  org_student: () => PushToPage('ZurIvStudentManagerPage'),
  org_course: () => emit(Event_ToMainPage, {index: 1}),
};
/**
 * Opens a part of the member's own organisation, else the certification; `toRealName` runs when the name is not
 * verified.
 */
export function openOwnOrganisation(action: OrgHomeAction, org: OwnOrg, toRealName: () => void): void {
  if (!needLogin()) return;
  if (isRunning(org)) places[action](org);
  else if (isVerified()) PushToPage('ZurIvRegisterOrgPage');
  else toRealName();
}

interface Gate {
  /** How the member is asked; screens pass their own `this.confirm`. */
  confirm?: (question: Question) => Promise<boolean>;
  /** A screen that certifies the member has reported back. */
  callback?: () => void;
}

const toRealName = async ({confirm = askMember, callback}: Gate, text: string) => {
  if (await confirm({title: '您尚未完成实名认证', text, ok: '去实名认证'}))
    PushToPage('V1AuthenticationPage', {status_type: '0', callback});
};

/** Whether the member may act as an organisation. Whoever may not learns what is missing, and is led there. */
export async function organisationGate(what: string, gate: Gate = {}): Promise<boolean> {
  if (!needLogin()) return false;
  // The platform may have certified it since the record was read.
  if (!isCertifiedOrg()) await store.dispatch(getHyUserInfo());
  if (isCertifiedOrg()) return true;
  if (!HyUserCenterData) {
    toast('认证信息查询失败');
    return false;
  }
  const {ok, data} = await ask('user/center');
  if (!ok) {
    toast('数据获取失败，请重试');
    return false;
  }
  const {confirm = askMember, callback} = gate;
  if (!hasDone(data, AuthType.IDCard)) await toRealName(gate, `只有通过实名认证与培训机构认证\n后才可以${what}哦`);
  else if (await confirm({title: '未通过机构认证', text: `只有通过培训机构认证后才可以${what}哦`, ok: '去认证'}))
    PushToPage('ZurIvRegisterOrgPage', {callback});
  return false;
}

/** The same for who wants to teach as a florist. */
export async function floristGate(gate: Gate = {}): Promise<boolean> {
  if (!needLogin()) return false;
  const {ok, data, msg} = await ask('hy_teacher_isauth', {is_new_hy: 1});
  if (!ok) toast(msg || '认证信息查询失败');
  else if (!isOn(data.auth_status)) await toRealName(gate, '只有实名认证且花艺师认证通过后才\n可以上传课程哦');
  else if (isOn(data.status)) return true;
  else {
    const {confirm = askMember, callback} = gate;
    const text = '只有认证通过的花艺师才可以上传课程哦';
    if (await confirm({title: '您尚未完成花艺师认证', text, ok: '去认证花艺师'}))
      PushToPage('ZurIvAuthPage', {callback});
  }
  return false;
}
