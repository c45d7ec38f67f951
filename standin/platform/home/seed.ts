/*
 * Builds the starting records of the homes: a menu and adverts for each identity, and the
 * suggested search words. Menus are written as text, one entry a line, and parsed by `menu` when
 * the module loads; `advert` makes its records whenever `seedHome` runs. In both, a target of
 * digits alone is a code that the app opens by itself, and anything else is a route that `screen`
 * turns into a link.
 */
import {advertColours} from '../../pictures/colours';
import type {HomeAdvertRecord, HomeMenuItem, HomeRecords} from './records';

const SITE = 'm.zinquo.example';
/** A screen of the app, as the platform's links name it. */
const screen = (route: string) => `zinquo://${SITE}/app/${route}`;

/** "name code-or-Route icon": a code opens its screen by itself, a route by its link; with "!" for members only. */
const menu = (text: string): HomeMenuItem[] =>
  text
    .trim()
    .split('\n')
    .map(line => {
      // Blanks separate the parts, so no name may contain one. A line with three parts has no
      // badge.
      const [iname, target, icon, badge = ''] = line.trim().split(/\s+/);
      const isCode = /^\d+$/.test(target);
      // "OrderInvoiceManagePage!" becomes "OrderInvoiceManagePage?isMustLogin=1". The mark brings
      // its own "?", so a route that already has a query cannot take it as well.
      const url = isCode ? '' : screen(target.replace('!', '?isMustLogin=1'));
      // Entries that open by link all share the code '6001'.
      return {iname, ikey: isCode ? target : '6001', url, icon: `menu/${icon}`, badge};
    });

/**
 * Shared by all adverts and never set back: the first `seedHome` hands out 7001 to 7015, the next
 * one goes on from 7016.
 */
let last = 0;
/** `text` stands in the picture: "title|line|button". */
const advert = (
  place: 'top' | 'wheel',
  colour: keyof typeof advertColours,
  text: string,
  target: string,
): HomeAdvertRecord => {
  const adv_id = String(7001 + last++);
  const isCode = /^\d+$/.test(target);
  // The id is part of the picture's name, and the whole text follows "~"; the title is only what
  // stands before the first "|".
  return {
    adv_id,
    title: text.split('|')[0],
    picture: `adverts/${place}-${colour}-${adv_id}~${text}`,
    color: advertColours[colour],
    ikey: isCode ? target : '',
    url: isCode ? '' : screen(target),
  };
};

const shopMenu = menu(`
  诚信计划 3001 honestplan
  优先抢单 3006 fastpush hot
  排名推广 3007 rank-tuiguang
  交易排行 3008 rank
  采购花材 6002 cart
  金牌花店 3002 crown
  团购外卖 3003 group
  门店直卖 3004 handshake-cooperation
  云打印机 4001 printer
  更多 9000 all
  找花店 4009 search
  下订单 4008 placeorder
  发票管理 OrderInvoiceManagePage! invoice
  经营数据 DataStatisticTabPage! statistics
  花商圈 6003 topic
  爆单宝典 BlastOrderPage blast
  邀请下单 4003 invite
  新手入门 3009 newbie
  帮助中心 4006 question
  我要反馈 4005 feedback
`);
const releaseMenu = menu(`
  查订单 OrderSearchMainPage order-find
  热门款式 HotStyleRankPage hot
  配送难度 RiskAreaPage map
  下单数据 ReleaseDataStatisticPage! statistics
  申请发票 ReleaseInvoiceManagePage! invoice
  采购花材 6002 cart
  不合作花店 NotCooperativeStorePage! handshake-cooperation
  员工账号 SubAccountSetPage! account
  花店排行 3008 rank
  更多 9000 all
  花商圈 6003 topic
  邀请下单 4003 invite
  新手入门 3009 newbie
  帮助中心 4006 question
  官方客服 UserCustomerServicePage kefu
`);
/**
 * The route HcSLogisticsSetPage must keep its name: `ofCity` in requests.ts looks for it to send
 * suppliers of type 2 to another page.
 */
const supplierMenu = menu(`
  商品管理 HcSGoodsManagePage! goods
  优惠券 HcSCouponManagerPage! coupon
  团购管理 HcSGroupListPage! group
  平台活动 HcSActivePage! active
  经营数据 HcSOperationDataPage! statistics
  运费设置 HcSLogisticsSetPage! delivery
  配送员 HcSDeliveryPeoplePage! courier
  店铺公告 HcSNoticePage! advert
  官方客服 UserCustomerServicePage kefu
  更多 9000 all
`);
/**
 * "ZurIvPage?index=2" carries its own query and passes into the link unchanged.
 */
const florist = menu(`
  Zinquo学院 10 academy
  名师堂 ZurIvFamousTeacherPage teacher
  培训机构 ZurIvOrganizationListPage organization
  培训报名 ZurIvPage?index=2 apply
  我的收入 ZurIvMyIncomePage! income
  学院会员 ZurIvVipOpenPage vip
  采购花材 6002 cart
  花商圈 6003 topic
  官方客服 UserCustomerServicePage kefu
  更多 9000 all
`);
const school = menu(`
  花艺师 ZurIvTeacherManagerPage! teacher
  学员 ZurIvStudentManagerPage! customers
  招生管理 ZurIvRecruitManagerPage! enrollment
  课程分成 ZurIvOrgCourseCommissionPage! income
  邀请花艺师 HuaYInviteTeacherPage! invite
  名师堂 ZurIvFamousTeacherPage crown
  采购花材 6002 cart
  花商圈 6003 topic
  官方客服 UserCustomerServicePage kefu
  更多 9000 all
`);

/** The earlier app draws no names below its icons. */
const olderMenu = menu(`
  品牌连锁 TopicCorvaneUnionNewPage store
  门店直卖 3004 handshake-cooperation
  入驻团购 3003 group
  云打印机 4001 printer
  诚信计划 3001 honestplan
  接单排行 3008 rank
  爆单宝典 BlastOrderPage blast
  新手入门 3009 newbie
  帮助中心 4006 question
  更多 9000 all
`).map(item => ({...item, icon: `${item.icon}~${item.iname}`}));

/**
 * The handlers look homes up by these identities, and 'OLDER' is asked for by name. The menus are
 * the same arrays at each call, so a change made to an entry in place would show up in the next
 * seed too; the adverts are new each time.
 */
export const seedHome = (): HomeRecords => ({
  homes: [
    {
      identity: 'RECEIVE',
      menu: shopMenu,
      top: [
        advert('top', 'red', '附近新订单|每一单都有人等花|去接单', '4007'),
        advert('top', 'orange', '接单领红包|补贴订单，笔笔有奖励|看规则', 'ReceiveRebatePage'),
        advert('top', 'green', '昆明花材直发|今晚下单，明早到店|去采购', '6002'),
      ],
      middle: [
        advert('wheel', 'teal', '学一束新花礼|名师视频课，跟着做就会', '10'),
        advert('wheel', 'purple', '优先抢单|好订单先看到', '3006'),
      ],
    },
    {
      identity: 'RELEASE',
      menu: releaseMenu,
      top: [
        advert('top', 'red', '全国配送|50万花店为您送达|下订单', '4008'),
        advert('top', 'pink', '节日订单早安排|提前下单，准时送达|找花店', '4009'),
      ],
      middle: [advert('wheel', 'blue', '邀请花店接单|合作越久，越放心', '4003')],
    },
    {
      identity: 'SUPPLIER',
      menu: supplierMenu,
      top: [],
      middle: [
        advert('wheel', 'green', '周末团购|邀请花店一起买', 'HcSCreatGroupPage'),
        advert('wheel', 'gold', '报名平台活动|新客流量扶持', 'HcSActivePage'),
      ],
    },
    {
      identity: 'HYTEACHER',
      menu: florist,
      top: [],
      middle: [advert('wheel', 'teal', '上传您的课程|让更多花友看到', 'ZurIvLessonUpLoadPage')],
    },
    {
      identity: 'HYORG',
      menu: school,
      top: [],
      middle: [advert('wheel', 'purple', '春季招生季|发布招生，学员主动报名', 'ZurIvPublishEnrollmentPage')],
    },
    {
      identity: 'OLDER',
      menu: olderMenu,
      top: [advert('top', 'pink', '春日花礼节|花材直降，学习不停|去看看', 'HcTabBarPage')],
      middle: [
        advert('wheel', 'green', '周三花材日|昆明直发，满百包邮', 'HcTabBarPage'),
        advert('wheel', 'teal', '名师公开课|零基础也能跟着做', 'ZurIvPage'),
      ],
    },
  ],
  search_words: ['玫瑰花束', '附近花店', '昆明花材', '手打花束课程', '开业花篮'],
});
