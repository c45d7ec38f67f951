/*
 * Offers a wholesaler four things to publish inside the shared PublishDialog. Each tap ends in
 * `open`: the feed entry goes straight to its page, while the others need a login, a loaded
 * supplier record and a supplier id. A member without an id is asked whether to apply, and goes to
 * the application page only on a yes.
 */
import {useDialogs} from '../../../Component/Acting';
import {NewUserType} from '../../../model/newUserType';
import {needLogin, PushToPage} from '../../../navigation';
import {store} from '../../../store';
import {type DialogProps, PublishDialog} from './PublishDialog';
import {RoleEntries, type RoleEntry} from './RoleEntries';

const FEED = 'NewPublishDynamicPage';
const entries: RoleEntry[] = [
  {name: '发布商品', title: '发布您的商品到Zinquo商城', img: 'zq_img/new_icon1.png', page: 'HcSSelectGoodsPage'},
  {
    name: '发布团购',
    title: '发布您的团购，可邀请他人帮您售卖',
    img: 'zq_img/new_icon2.png',
    page: 'HcSCreatGroupPage',
  },
  {name: '创建优惠券', title: '使用优惠券更能促进客户下单', img: 'zq_img/new_icon3.png', page: 'HcSCouponAddPage'},
  {name: '发布花商圈', title: '分享商品售卖信息到花商圈，吸引更多客户', img: 'zq_img/new_icon4.png', page: FEED},
];

const Entries = () => {
  const {confirm} = useDialogs();
  const open = async ({page}: RoleEntry) => {
    if (page === FEED) return PushToPage(page);
    // Reads the store at the tap, for the record may have come while the dialog was open.
    const {loadSupplierEnd, supplierInfo} = store.getState().zqData;
    // Stops here while the record is still missing. Going on would read the absent id as "no
    // wholesaler" and put the question to a member who may be one.
    if (!needLogin() || !loadSupplierEnd) return;
    // The id is made a string first, so the number 0 and '0' count alike, and a missing record
    // falls under the same test. An id of 10004 passes.
    if (!['', '0'].includes(String(supplierInfo.supplier_info?.supplier_id ?? ''))) PushToPage(page);
    else if (await confirm({text: '请先认证成为批发商', ok: '去认证'}))
      PushToPage('NewUserZoneStrategyPage', {type: NewUserType.Supplier});
  };
  return <RoleEntries entries={entries} open={open} />;
};

/** What a wholesaler publishes, behind the middle button of the tabs. */
export const SupplierHomeDialog = ({ref}: DialogProps) => (
  <PublishDialog ref={ref}>
    <Entries />
  </PublishDialog>
);
