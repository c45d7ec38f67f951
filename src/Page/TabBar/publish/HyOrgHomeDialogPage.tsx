/*
 * Offers one of two lists in the publishing dialog, depending on whether the store's user type is
 * an organisation. Entries whose right is missing are left out, and a press checks the login where
 * needed before it opens the page.
 */
import {haveLimit, needLogin, PushToPage} from '../../../navigation';
import {useStore} from '../../../store';
import * as s from '../../../style';
import {type DialogProps, PublishDialog} from './PublishDialog';
import {RoleEntries, type RoleEntry} from './RoleEntries';

const picture = (name: string) => `HyOrgHomeDialogPage_${name}.png`;
/**
 * Stands in both lists, as feed does, so a change here reaches organisations and florists alike.
 */
const lesson: RoleEntry = {
  name: '上传课程',
  title: '发布教程，赚收益',
  img: picture('Course'),
  page: 'ZurIvLessonUpLoadPage',
  limit: 'hy_lession_manage',
};
const feed: RoleEntry = {
  name: '发布花商圈',
  title: '分享商品售卖信息到花商圈，吸引更多客户',
  img: picture('Dynamics'),
  page: 'NewPublishDynamicPage',
  limit: 'hs_circle',
};
const ofOrganisation: RoleEntry[] = [
  lesson,
  {name: '发布招生', title: '发布花艺专业培训', img: picture('Enrollment'), page: 'ZurIvPublishEnrollmentPage'},
  {name: '邀请花艺师', title: '邀请其他花艺师加入我的培训机构', img: picture('Teacher'), page: 'HuaYInviteTeacherPage'},
  feed,
];
const ofFlorist: RoleEntry[] = [
  lesson,
  {
    name: '采购花材',
    title: '昆明基地直发，品质有保障',
    img: picture('Cart'),
    page: 'HcTabBarPage',
    noLoginLimit: true,
  },
  {
    name: '接鲜花订单',
    title: 'Zinquo接单池海量订单等您来接',
    img: picture('Receive_Order'),
    page: 'WaitReceiveOrdersTabPage',
    param: {isChildPage: true},
    noLoginLimit: true,
  },
  feed,
];

/**
 * Entries marked noLoginLimit open at once, without needLogin being called.
 */
const open = ({page, param, noLoginLimit}: RoleEntry) => {
  if (noLoginLimit || needLogin()) PushToPage(page, param);
};
const Entries = () => {
  // Any type other than HYORG gets the florists' list.
  const isOrganisation = useStore(({zqData}) => zqData.userType === 'HYORG');
  const entries = isOrganisation ? ofOrganisation : ofFlorist;
  // Without either right, two entries remain in each list, since only lesson and feed carry a
  // limit.
  return <RoleEntries entries={entries.filter(({limit}) => !limit || haveLimit(limit))} open={open} />;
};

/** What florists and organisations publish, behind the middle button of the tabs. */
export const HyOrgHomeDialogPage = ({ref}: DialogProps) => (
  <PublishDialog ref={ref} colour={s.hyStyleColor}>
    <Entries />
  </PublishDialog>
);
