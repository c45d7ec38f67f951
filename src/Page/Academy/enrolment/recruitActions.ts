import type {Acting} from '../../../Component/Acting';
import {zq_image_default_url} from '../../../host/images';
import {AuditStatus, type RecruitDetail} from '../../../model/enrolment';
import {PushToPage} from '../../../navigation';
import {isOn} from '../../../util';
import {recruitDetailPath} from '../../../webProjects/paths';

/** What an organisation does with a class of its own, in the order in which it is offered. */
export const moreType = {EDIT: 1, RECRUIT: 2, SHARE: 3, DEL: 4} as const;
export type moreType = (typeof moreType)[keyof typeof moreType];

/** Whoever follows the link to a class finds it once a review has passed. */
export const canShare = ({audit_status = AuditStatus.SUCCESS}: RecruitDetail) =>
  Number(audit_status) === AuditStatus.SUCCESS;

/** A row of a list doesn't say whether the class takes registrations. */
export const moreActions = (recruit: RecruitDetail): [type: moreType, name: string][] => [
  [moreType.EDIT, '编辑'],
  [moreType.RECRUIT, recruit.status === undefined ? '报名开关' : isOn(recruit.status) ? '暂停报名' : '继续报名'],
  ...(canShare(recruit) ? [[moreType.SHARE, '分享'] as [moreType, string]] : []),
  [moreType.DEL, '删除'],
];

/** A class as it is shared. */
export const sharedRecruit = ({recruit_id = '', recruit_title, recruit_img, org_name}: RecruitDetail) => ({
  path: recruitDetailPath + recruit_id,
  picture: recruit_img || zq_image_default_url,
  title: recruit_title || 'Zinquo学院',
  text: `${org_name || 'Zinquo学院'}正在招生，快来看看吧～`,
});

interface Screen {
  /** Reads the class again, wherever it shows. */
  reload: () => unknown;
  share: (recruit: RecruitDetail) => void;
  /** Runs when the class no longer exists. */
  gone: () => void;
}

/** Does one of these things with a class as its own page reads it. */
export function runMoreAction(
  {write, tell}: Pick<Acting, 'write' | 'tell'>,
  type: moreType,
  recruit: RecruitDetail,
  {reload, share, gone}: Screen,
): void {
  const {recruit_id = '', status} = recruit;
  const next = isOn(status) ? 0 : 1;
  const actions: Record<moreType, () => unknown> = {
    [moreType.EDIT]: () =>
      PushToPage('ZurIvPublishEnrollmentPage', {recruit_id, isBackIdentity: true, callback: reload}),
    [moreType.RECRUIT]: () =>
      write({
        path: 'hy_org_recruit_set_status',
        params: {recruit_id, status: next},
        question: next ? '确认继续报名？' : '暂停后学员将不能报名，确认暂停？',
        says: next ? '已继续报名' : '已暂停报名',
        reload,
      }),
    [moreType.SHARE]: () => (canShare(recruit) ? share(recruit) : tell('审核通过后才能分享')),
    [moreType.DEL]: () =>
      write({
        path: 'hy_org_recruit_del',
        params: {recruit_id},
        question: '删除后不可恢复，确认删除该招生？',
        says: '删除成功',
        done: gone,
        // The class has registrations, which the member has to read, or was deleted already.
        refused: ({msg}) => {
          void tell(msg || '删除失败');
          void reload();
          return true;
        },
      }),
  };
  void actions[type]();
}
