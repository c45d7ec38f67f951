import {Component, createRef} from 'react';
import {HyUserCenterData} from '../../globals';
import {zq_image_default_url} from '../../host/images';
import {NativeApi} from '../../host/NativeApi';
import {HyH5Url, HyOrginalId, zq_web_url} from '../../host/settings';
import {toast} from '../../host/toast';
import {checkImageAvailability} from '../../services/media';
import {HY_Mini_Program_OrgHome, TeacherCenter} from '../../webProjects/paths';
import {ArticleShareType, SharePosterModal} from '../SharePosterModal';

interface SharedPage {
  /** Below the academy's web address, and in its mini program alike. */
  path: string;
  picture: string;
  title: string;
  text: string;
  /** Where a text is all that others see, it is the title with the link. */
  isShort?: boolean;
  /** Nothing is shared when the picture cannot be loaded. */
  needsPicture?: boolean;
}
/** Shares a page of the academy. */
async function shareAcademyPage(target: ArticleShareType, page: SharedPage): Promise<void> {
  const {path, picture, title, text, isShort, needsPicture} = page;
  if (needsPicture && !(await checkImageAvailability(picture))) return toast('分享图片加载失败');
  const link = HyH5Url + path;
  if (target === ArticleShareType.TYPE_WECHAT)
    NativeApi.shareMiniProgram(HyOrginalId, path, picture, link, title, text);
  else {
    const isText = isShort && target === ArticleShareType.TYPE_WEIBO;
    NativeApi.shareLinkWithUrl(link, picture, target, title, isText ? `${title}\n${link}` : text);
  }
}

interface SharedFlorist {
  member_id?: string | number;
  name?: string;
  about?: string;
  picture?: string;
}
/** A florist's home page. */
export const floristPage = ({member_id = '', name = '', about, picture}: SharedFlorist): SharedPage => ({
  path: TeacherCenter(member_id),
  picture: picture || `${zq_web_url}/h5/wap/hy_img/hys_bg.png`,
  title: `「${name}」的花艺师主页`,
  text: about || '快来看看TA的主页吧～',
});
/** That of the member itself. */
export function ownFloristPage(): SharedPage {
  const {teacher_info, member} = HyUserCenterData ?? {};
  const {member_id, desc_text, teacher_img} = member ?? {};
  const picture = teacher_img || teacher_info?.teacher_img;
  return {...floristPage({member_id, name: teacher_info?.teacher_name, about: desc_text, picture}), needsPicture: true};
}

/** The home page of the organisation that the member runs. */
export function ownOrganisationPage(): SharedPage {
  const {org_name, org_id = '', org_avatar} = HyUserCenterData?.org_info ?? {};
  return {
    path: HY_Mini_Program_OrgHome(org_id),
    picture: org_avatar || zq_image_default_url,
    title: `「${org_name || 'Zinquo学院'}」的机构主页`,
    text: '',
    isShort: true,
    needsPicture: true,
  };
}

/** The sheet with the places to share a page of the academy to. */
export class AcademyShare extends Component {
  private targets = createRef<SharePosterModal>();
  show = (page: SharedPage): void => this.targets.current?._onlyShow(target => void shareAcademyPage(target, page));
  render = () => <SharePosterModal ref={this.targets} />;
}
