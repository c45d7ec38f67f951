/*
 * Finds the title and paragraphs of an article page by its name. textOf asks the seeded articles
 * first, then the fixed texts here, and at last makes up a notice that carries the name, so a name
 * without an entry still gets a title and a text. In the table the first string of an entry is the
 * title and the rest are its paragraphs.
 */
import {articleText} from '../platform/seed/articles';

/** What the platform's web site has to say, by the page's name; a line that begins with "# " is a heading. */
const texts: Record<string, [title: string, ...text: string[]]> = {
  app_user_protocol_url: [
    '用户协议',
    '欢迎使用 Zinquo。本协议说明您与平台之间的权利和义务，请在注册和使用前仔细阅读。',
    '# 账号',
    '每位会员使用本人的手机号注册。请妥善保管登录密码和支付密码，不要把账号借给他人使用。子账号由主账号开通并负责。',
    '# 交易',
    '花店可以在平台发布、接收和转交鲜花订单。接单后应按订单要求制作并准时送达；因故无法完成时，请尽早与对方协商。',
    '# 资金',
    '订单款项由平台代为保管，确认送达后转入接单花店的余额。保证金用于保障订单履约，符合条件时可以申请提取。',
    '# 争议',
    '双方对订单有异议时，可以在订单中申请售后。平台会依据双方提供的凭证作出处理。',
  ],
  app_privacy_agreement_url: [
    '隐私政策',
    '我们只收集提供服务所必需的信息，并告诉您它们的用途。',
    '# 我们收集什么',
    '手机号和店铺资料用于登录和让同行找到您；位置用于推荐附近的订单；相机和相册仅在您上传花束照片、证件或凭证时使用。',
    '# 我们如何使用',
    '收货人的姓名、电话和地址只提供给承接该订单的花店和配送员，订单完成后会隐去。我们不会出售您的个人信息。',
    '# 您的选择',
    '您可以随时在手机设置中关闭权限，在应用中更正资料或注销账号。注销后，除法律要求保存的交易记录外，我们会删除您的信息。',
  ],
  app_deal_protocol_url: [
    '交易规则',
    '接单花店应在约定时间内送达，并上传完工实拍图。',
    '下单花店应提供准确的收货信息，并在送达后及时确认。',
  ],
  app_service_protocol_url: ['服务协议', '平台为花店提供订单信息、资金保管和售后协调服务。'],
  app_userinfo_gather_url: [
    '个人信息收集清单',
    '手机号：注册和登录。',
    '位置：推荐附近订单和配送导航。',
    '照片：花束实拍图和资质审核。',
  ],
  app_third_share_url: [
    '第三方信息共享清单',
    '配送平台：收货地址和电话，用于上门送花。',
    '支付机构：付款金额和订单号，用于完成支付。',
  ],
  app_third_sdk_url: [
    '第三方服务目录',
    '地图服务：显示位置和规划路线。',
    '支付服务：完成付款。',
    '推送服务：及时送达订单通知。',
  ],
  'index.php': [
    '注销重要提醒',
    '注销前请先结清余额和保证金，完结所有订单和发票。',
    '账号注销需要30个工作日。在此期间登录账号，注销会自动取消。',
    '注销完成后，账号内的资料、订单和权益将无法找回。',
  ],
  hc_supplier_protocol_url: ['批发商入驻协议', '批发商应保证花材品质与描述相符，并按约定时间发货。'],
  'quality-store': [
    '甄选花店规则',
    '甄选花店信誉高、履约强、服务好、售后低。',
    '需要完善店铺资料、完成实名和执照认证，并缴纳保证金。',
    '信用分低于标准时，资格会被暂停。',
  ],
  invoice: ['发票规则', '下单花店可以对已完成的订单申请发票。接单花店应在期限内开具，逾期将扣除部分订单款。'],
  deduction: ['花材抵扣金规则', '接单后可获得花材抵扣金，在花材商城购买花材时直接抵扣，到期未使用的会失效。'],
  'mall-after-sale': ['花材售后规则', '收货后 24 小时内可以申请售后，请保留包装并拍照。'],
};

interface SiteText {
  title: string;
  text: string[];
}
/** A page that nobody wrote yet still says what it is about. */
export function textOf(name: string): SiteText {
  // A seeded article wins over an entry of the same name in texts.
  const article = articleText(name);
  if (article) return article;
  // hasOwn keeps names such as constructor, which plain objects inherit, from being taken for an
  // entry. If 42 is in neither place, its title becomes 第 42 号说明 and one general line follows.
  const [title, ...text] = (Object.hasOwn(texts, name) && texts[name]) || [
    `第 ${name} 号说明`,
    '具体内容以平台最新公告为准。如有疑问，请联系客服。',
  ];
  return {title, text};
}
