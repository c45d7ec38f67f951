/*
 * Answers web addresses under .example with pages or zipped projects, built at the moment of the
 * request. respond splits an address into host and path and picks out project addresses. For the
 * rest, pageOf chooses a Page record by host, then by path, and frame writes that record as JSON
 * into one HTML frame beside its CSS and script. The archive of a project holds the same HTML as
 * its page. The page files are read anew for each page, so a change to them shows with the next
 * answer.
 */
import {readFileSync} from 'node:fs';
import {join} from 'node:path';
import {strToU8, zipSync} from 'fflate';
import {projects} from './projects';
import {textOf} from './texts';

// The platform's web site in small. One frame serves all pages; what it shows stands in the page itself.

const file = (name: string) => readFileSync(join(__dirname, 'pages', name), 'utf8');
type Page = {kind: string; title?: string; [field: string]: unknown};

function frame(page: Page): string {
  const json = JSON.stringify(page).replace(/</g, '\\u003c');
  const parts: Record<string, string> = {'/*css*/': file('frame.css'), '{/*page*/}': json, '/*js*/': file('frame.js')};
  // The new text comes from a function because replace would give signs such as $& in a plain
  // string a meaning of their own, and CSS or scripts may hold them. Only the first match of each
  // mark is filled.
  return Object.entries(parts).reduce((html, [place, text]) => html.replace(place, () => text), file('frame.html'));
}

const projectPage = (project: string) => frame({kind: 'project', project});
/** A web project as the platform hands it out. */
const projectArchive = (project: string): Uint8Array => zipSync({'index.html': strToU8(projectPage(project))});

const contract = (kind: string, title: string, ...text: string[]): Page => ({
  kind: 'contract',
  contract: kind,
  title,
  text: [...text, '点击“同意并签署”即表示您已阅读并接受以上内容。'],
});
const pages: Record<string, Page> = {
  '/agreement/app_cv_sign_protocol_url.html': contract(
    'union',
    '鲜花联盟合作协议',
    '加入联盟的花店承接直播间卖出的鲜花订单，由平台按区域分派。',
    '花店应在派单后两小时内确认，并按订单图片制作。',
  ),
  '/h5/wap/zq_douyin_sign/index.html': contract(
    'short_video',
    '短视频项目合作协议',
    '花店授权平台在短视频中展示店铺和花束，由此产生的订单优先派给签约花店。',
  ),
  '/h5/wap/cvzm_wap/contract.html': contract(
    'direct_sale',
    '直卖合作协议',
    '花店以约定的价格供应指定花束，平台负责推广和结算。',
  ),
  '/h5/contract/quality.html': contract(
    'quality',
    '甄选花店签约',
    '甄选花店可以承接更多高价订单，不收取任何费用。',
    '签约花店应保持良好的履约和服务，信用分低于标准时资格会被暂停。',
  ),
  '/h5/wap/hy_clockIn/index.html': {
    kind: 'checkIn',
    title: '学花艺打卡',
    text: [
      '每天学习一节花艺课，并在课程下评论，即可完成当天的打卡。',
      '连续打卡的天数越多，奖励越高，最高可得750元红包。',
    ],
  },
  '/live/live-room.html': {kind: 'live', title: '花艺直播间'},
  '/help/join-academy.html': {
    kind: 'ways',
    title: '认证入驻',
    text: [
      '在学院开课、招生之前，需要先通过认证。',
      '# 花艺师',
      '上传作品和职业头像，审核通过后即可上传课程，售出的课程收益直接计入余额。',
      '# 培训机构',
      '提交营业执照，审核通过后可以发布招生、邀请花艺师授课。法定代表人须与账号的实名认证一致。',
    ],
    ways: {认证花艺师: 'ZurIvAuthPage', 认证培训机构: 'ZurIvRegisterOrgPage'},
  },
  '/h5/system-fee.html': {
    kind: 'systemFee',
    title: '店铺系统费用',
    text: ['店铺系统按月收费，从Zinquo余额支付。支付后即可继续接单。'],
  },
  '/h5/order-import.html': {
    kind: 'importOrder',
    title: '外部订单导入',
    text: ['把其他平台的鲜花订单导入 Zinquo，补全信息后即可发布给同行。'],
  },
};

/**
 * The order decides: a mall. host gives its project even for a path listed in pages, and only what
 * no rule claims becomes an article.
 */
function pageOf(host: string, path: string): Page {
  if (host.startsWith('im.') || path.includes('/zq_nk_im/')) return {kind: 'chat', title: '消息'};
  if (host.startsWith('mall.')) return {kind: 'project', project: 'hcsc'};
  const place = /^\/h5\/pages\/(.+)$/.exec(path)?.[1];
  if (host.startsWith('academy.') && place) return {kind: 'academy', title: 'Zinquo学院', place};
  if (pages[path]) return pages[path];
  const shop = /^\/s\/(\d+)$/.exec(path)?.[1];
  if (shop) return {kind: 'project', project: 'nkstore_customer', shop};
  const name =
    path
      .replace(/(\/index)?\.html$|\/$/g, '')
      .split('/')
      .at(-1) ?? '';
  return {kind: 'article', ...textOf(name.replace(/^article-/, ''))};
}

interface SiteAnswer {
  type: string;
  body: string | Uint8Array;
}
/** Answers for every host of the platform; an address that nobody made is an article about its name. */
export function respond(address: string): SiteAnswer | undefined {
  const [, host = '', path = '/'] = /^https?:\/\/([^/?#]+)([^?#]*)/.exec(address) ?? [];
  if (!host.endsWith('.example')) return undefined;
  const [, project = '', rest = ''] = /^\/projects\/(\w+?)(_\d+\.zip|\/.*)$/.exec(path) ?? [];
  if (rest.endsWith('.zip'))
    return project in projects ? {type: 'application/zip', body: projectArchive(project)} : undefined;
  const html = project ? projectPage(project) : frame(pageOf(host, path));
  return {type: 'text/html; charset=utf-8', body: html};
}
