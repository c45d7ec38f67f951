/*
 * Builds the grid of further services on a member's page, with a choice of tiles that depends on
 * the user type. `services` describes each tile once: label, picture, who sees it and what a tap
 * does. `layouts` and `others` only list names, in the order they appear. The grid looks up the
 * names for the current type, passes its props to the `shows` and `open` functions, and sends
 * visitors to the login unless the tile is open to them.
 */
import {TileGrid, TitledCard} from '../../../Component/TileGrid';
import {AppIsLogin} from '../../../globals';
import {NativeApi} from '../../../host/NativeApi';
import {app_deal_protocol_url, hc_after_rule_url, hc_supplier_protocol_url} from '../../../host/settings';
import {ArticleType, managerType, type OrganisationRecord} from '../../../model/academy';
import type {UserType} from '../../../model/userType';
import {WebViewType} from '../../../model/webPage';
import {haveLimit, mayOpen, PushToPage} from '../../../navigation';
import {isRunning} from '../../../services/academy';
import {toPage} from '../../../services/toPage';
import {isOn, type Row} from '../../../util';
import {PushToWebPage} from '../../../webProjects';

/**
 * Within this code only the keys count: `Name` is taken from them, and `services` must have an
 * entry for each, so a new key without its description doesn't compile. The numbers play no part
 * in the order of the tiles.
 */
export const MoreServiceItem = {
  FAQ: 1,
  FEEDBACK: 2,
  COUPONS: 4,
  APPCHECK: 5,
  NEWS: 6,
  ABOUTME: 8,
  SUPPLIER_PROTOCOL: 11,
  SUPPLIER_RULE: 12,
  DEALRULE: 13,
  VIOLATIONPENALTY: 14,
  BLACK_LIST: 16,
  OPEN_VIP: 18,
  PLAY_SET: 19,
  TEACHER_HELPER: 21,
  TEACHER_ABOUT_US: 22,
  VIP_AGREE: 23,
  Wechat: 24,
  IDENTITY_SETTINGS: 26,
  COMPLAINT_REPORT: 27,
  SET_SUBACCOUNT: 28,
} as const;
type Name = keyof typeof MoreServiceItem;

interface Props {
  type: UserType;
  /** The member's record. */
  data: Row;
  hyOrgData?: OrganisationRecord;
  /** Runs when an organisation that isn't approved taps what only approved ones may use. */
  toAuth?: () => void;
}
interface Service {
  label: string;
  picture: string;
  /** Visitors may open it too. */
  isOpen?: boolean;
  /**
   * Worked out at each render. A service without it passes `undefined` to the grid, not `false`.
   */
  shows?: (props: Props) => boolean;
  /**
   * Gets the grid's props at the tap, so one entry can act differently by user type or
   * organisation. The result is ignored.
   */
  open: (props: Props) => unknown;
}

/**
 * Returns a handler for the given address. The address is fixed when `article` is called, which
 * for entries that call it directly is when the module loads.
 */
const article = (url: string) => () => PushToWebPage({url, type: WebViewType.Type_ShowStatusBar});
/**
 * The platform number for a complaint; user types not listed here fall back to 1 where it is used.
 * An organisation and a teacher share 3.
 */
const platforms: Partial<Record<UserType, number>> = {SUPPLIER: 2, HYORG: 3, HYTEACHER: 3};

const services: Record<Name, Service> = {
  FEEDBACK: {
    label: '帮助与反馈',
    picture: 'person_service_tool_fankui.png',
    open: () => PushToPage('CommonQuestion', {}),
  },
  FAQ: {
    label: '常见问题',
    picture: 'person_service_tool_wenti.png',
    isOpen: true,
    // Organisations have their own question page; the other types share `HelpPage`.
    open: ({type}) => PushToPage(type === 'HYORG' ? 'ZurIvConnRequestPage' : 'HelpPage'),
  },
  TEACHER_HELPER: {
    label: '常见问题',
    picture: 'person_service_tool_wenti.png',
    isOpen: true,
    open: () => PushToPage('ZurIvHelpPage'),
  },
  COMPLAINT_REPORT: {
    label: '举报中心',
    picture: 'person_service_tool_complaint_report.png',
    // A supplier reports with 2, for example, and a type missing from `platforms` with 1.
    open: ({type}) => PushToPage('ComplaintReportPage', {platformType: platforms[type] ?? 1}),
  },
  SUPPLIER_PROTOCOL: {
    label: '批发商协议',
    picture: 'pifa_icon.png',
    isOpen: true,
    open: article(hc_supplier_protocol_url),
  },
  SUPPLIER_RULE: {
    label: '售后规则',
    picture: 'menu_o_refund_rule.png',
    isOpen: true,
    // Builds the handler and runs it at once, so the address is read at the tap and not at module
    // load, as it is for the supplier protocol above.
    open: () => article(hc_after_rule_url())(),
  },
  IDENTITY_SETTINGS: {
    label: '身份设置',
    picture: 'Identity_settings_icon.png',
    // The tile depends on the same page it opens, so members who may not enter it don't see it.
    shows: () => mayOpen('UserTypeSetPage'),
    open: () => PushToPage('UserTypeSetPage'),
  },
  ABOUTME: {
    label: '关于我们',
    picture: 'person_service_tool_guanyu.png',
    isOpen: true,
    open: ({type}) => PushToPage(type === 'HYORG' ? 'ZurIvAboutUsPage' : 'AboutZinquo'),
  },
  TEACHER_ABOUT_US: {
    label: '关于Zinquo学院',
    picture: 'person_service_tool_guanyu.png',
    isOpen: true,
    open: () => PushToPage('ZurIvAboutUsPage'),
  },
  SET_SUBACCOUNT: {
    label: '子账号设置',
    picture: 'userCenter_org_set_subAccount.png',
    shows: () => haveLimit('sub_account'),
    open: () => PushToPage('SubAccountSetPage'),
  },
  OPEN_VIP: {
    label: '开通VIP',
    picture: 'person_service_tool_open_vip_hy.png',
    open: () => PushToPage('ZurIvVipOpenPage'),
  },
  PLAY_SET: {
    label: '播放设置',
    picture: 'person_service_tool_play_set_hy.png',
    open: () => PushToPage('ZurIvVideoSetPage'),
  },
  VIP_AGREE: {
    label: '会员服务协议',
    picture: 'person_service_tool_vip_agree_hy.png',
    isOpen: true,
    open: () => PushToPage('ZurIvArticlePage', {type: ArticleType.VIP_POL, title: '会员服务协议'}),
  },
  BLACK_LIST: {
    label: '黑名单管理',
    picture: 'zq_icon_hy_hmdgl.png',
    // Two separate conditions: the right to manage the list decides whether the tile shows, and
    // the state of the organisation decides what the tap does.
    shows: () => haveLimit('org_member_black'),
    // Without organisation data or with one that isn't running, the tap goes to `toAuth`; if the
    // parent gave none, nothing happens.
    open: ({hyOrgData, toAuth}) =>
      isRunning(hyOrgData?.org) ? PushToPage('ZurIvStudentManagerPage', {type: managerType.BLACK}) : toAuth?.(),
  },
  COUPONS: {label: '卡券包', picture: 'person_service_tool_quan.png', open: () => PushToPage('CardsPage')},
  APPCHECK: {
    label: 'APP诊断',
    picture: 'person_service_tool_zhenduan.png',
    open: () => PushToPage('AppPermissionManagementPage'),
  },
  NEWS: {
    label: 'Zinquo资讯',
    picture: 'person_service_tool_news.png',
    isOpen: true,
    open: () => PushToPage('NewsPage'),
  },
  DEALRULE: {
    label: '交易规则',
    picture: 'person_service_tool_dealRule.png',
    isOpen: true,
    open: article(app_deal_protocol_url),
  },
  VIOLATIONPENALTY: {
    label: '违规公示',
    picture: 'person_service_tool_violationPenalty.png',
    isOpen: true,
    open: () => PushToPage('NewsPage', {data: '35'}),
  },
  Wechat: {
    label: '运营微信',
    picture: 'icon_mine_wechat.png',
    // Shown only while the member's record has the contact switched on.
    shows: ({data}) => isOn(contact(data).status),
    open({data}) {
      // A mini program id takes precedence, and `link` then goes along with it. Without an id the
      // link is opened as a page, and with neither the tap does nothing.
      const {app_org_id = '', link = ''} = contact(data);
      if (app_org_id) NativeApi.toWeChatMiniProgram(app_org_id, link);
      else if (link) void toPage({url: link});
    },
  },
};
/**
 * Gives an empty object when the record has no contact, so that `status`, `app_org_id` and `link`
 * can be read without a check.
 */
const contact = ({wx_work_kf}: Row) => (wx_work_kf ?? {}) as {status?: string; app_org_id?: string; link?: string};

/**
 * The order here is the order on screen. A name may be listed and still be hidden by its `shows`,
 * as `SET_SUBACCOUNT` is without the `sub_account` right.
 */
const layouts: Partial<Record<UserType, Name[]>> = {
  SUPPLIER: [
    'FEEDBACK',
    'FAQ',
    'COMPLAINT_REPORT',
    'SUPPLIER_PROTOCOL',
    'SUPPLIER_RULE',
    'IDENTITY_SETTINGS',
    'ABOUTME',
    'SET_SUBACCOUNT',
  ],
  HYTEACHER: [
    'FEEDBACK',
    'TEACHER_HELPER',
    'COMPLAINT_REPORT',
    'OPEN_VIP',
    'PLAY_SET',
    'VIP_AGREE',
    'IDENTITY_SETTINGS',
    'TEACHER_ABOUT_US',
    'SET_SUBACCOUNT',
  ],
  HYORG: ['FEEDBACK', 'FAQ', 'COMPLAINT_REPORT', 'BLACK_LIST', 'IDENTITY_SETTINGS', 'ABOUTME', 'SET_SUBACCOUNT'],
};
/**
 * For user types without a layout of their own. `SET_SUBACCOUNT` isn't among them, so these types
 * don't get that tile whatever their rights.
 */
const others: Name[] = [
  'FEEDBACK',
  'FAQ',
  'COMPLAINT_REPORT',
  'COUPONS',
  'APPCHECK',
  'NEWS',
  'DEALRULE',
  'VIOLATIONPENALTY',
  'Wechat',
  'IDENTITY_SETTINGS',
  'ABOUTME',
];

/** Help, rules, settings: what the member's own page offers besides its work. */
export const MoreServiceGrid = (props: Props) => (
  <TitledCard title="更多服务">
    <TileGrid
      size={36}
      tiles={(layouts[props.type] ?? others).map(name => {
        // The entry is shared by all types; the one label that differs, `ABOUTME` for
        // organisations, is swapped below rather than in the entry.
        const {label, picture, isOpen, shows, open} = services[name];
        return {
          label: name === 'ABOUTME' && props.type === 'HYORG' ? '关于Zinquo学院' : label,
          picture: `zq_userCenter/${picture}`,
          shows: shows?.(props),
          // `AppIsLogin` is read at the tap, so a login since the last render already counts.
          onPress: () => (isOpen || AppIsLogin ? open(props) : NativeApi.getLoginfo()),
        };
      })}
    />
  </TitledCard>
);
