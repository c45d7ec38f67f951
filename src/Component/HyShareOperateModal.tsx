import {createRef} from 'react';
import {AppIsLogin, hy_org_id, isHyOrg, memberId} from '../globals';
import {zq_image_default_url} from '../host/images';
import {NativeApi} from '../host/NativeApi';
import {HyH5Url, HyOrginalId} from '../host/settings';
import {haveLimit} from '../navigation';
import {keyValueNotNull} from '../util';
import {collectDetailPath} from '../webProjects/paths';
import {Living} from './Living';
import {type ShareChoice, ShareChoices} from './ShareChoices';
import {ShareType} from './ShareModal';
import {SheetModal} from './SheetModal';

export const ShareModalType = {
  /** Places to share to, and what the viewer may do with the lesson. */
  showAll: 'showAll',
  OnlyShowEdit: 'OnlyShowEdit',
  OnlyShowShare: 'OnlyShowShare',
} as const;
export type ShareModalType = (typeof ShareModalType)[keyof typeof ShareModalType];

/** What the sheet reads of a lesson or a collection. */
interface SharedLesson {
  title?: string;
  desc_txt?: string;
  img?: string;
  /** 1: pinned. */
  is_top?: number | string;
  /** 1: on the shelf. */
  is_sale?: number | string;
  /** Above 0: it belongs to an organisation. */
  org_id?: number | string;
  /** Its author. */
  member_id?: number | string;
}
/** `org` is the organisation that the author belongs to, empty when there is none. */
interface LessonAuthorData {
  org?: unknown;
}
interface Props {
  /** 'LessonDetail': the screen does what was chosen, sharing too. */
  type?: string;
  isClickBack?: boolean;
  /** The collection that the sheet shares by itself. */
  collection_id?: string | number;
  callback?: (type: ShareType) => void;
}
interface State {
  lessonData: SharedLesson;
  showType?: string;
  data?: LessonAuthorData;
}

const targets: ShareChoice<ShareType>[] = [
  {key: ShareType.TYPE_WECHAT, name: '微信', look: 'wechat'},
  {key: ShareType.TYPE_Moments, name: '朋友圈', look: 'moments'},
  {key: ShareType.TYPE_WEIBO, name: '微博', look: 'weibo'},
  {key: ShareType.TYPE_QQ, name: 'QQ好友', look: 'qq'},
];
const {TYPE_EDIT, TYPE_TOP, TYPE_SHELF, TYPE_CHANGE, TYPE_DELETE} = ShareType;

/** What the viewer may do with a lesson, in the order of the sheet. */
function operationsFor({lessonData, showType, data}: State): ShareType[] {
  const ofOrg = Number(lessonData.org_id) > 0;
  const isOwner = isHyOrg && String(lessonData.org_id) === String(hy_org_id);
  const isAuthor = AppIsLogin && String(lessonData.member_id) === memberId();
  if (isAuthor && !haveLimit('hy_lession_manage')) return [];
  const all = isAuthor && showType !== ShareModalType.OnlyShowShare;
  const canPass = isOwner ? !isAuthor && ofOrg : keyValueNotNull(data?.org) && !ofOrg;
  const may: [ShareType, boolean][] = [
    [TYPE_EDIT, all],
    [TYPE_TOP, all],
    [TYPE_SHELF, all || isOwner],
    [TYPE_CHANGE, (all || isOwner) && canPass],
    [TYPE_DELETE, all],
  ];
  return may.filter(([, allowed]) => allowed).map(([type]) => type);
}

/** The academy's sheet for a lesson or a collection: where to share it and, for who runs it, what to do with it. */
export class HyShareOperateModal extends Living<Props, State> {
  state: State = {lessonData: {}, showType: this.props.type};
  private sheet = createRef<SheetModal>();
  private chosen?: (type: ShareType) => void;

  _show = (
    lessonData: SharedLesson = {},
    showType: ShareModalType = ShareModalType.showAll,
    data?: LessonAuthorData,
  ): void => {
    this.setState({lessonData, showType, data});
    this.sheet.current?.show();
  };
  /** Opens the sheet with the lesson of the last `_show`. Where the screen acts on the choice itself, `callback` gets it too. */
  show = (callback?: (type: ShareType) => void): void => {
    this.chosen = callback;
    this.sheet.current?.show();
  };
  _hide = (): void => this.sheet.current?.hide();

  private choose = (type: ShareType) => {
    const {type: place, isClickBack, callback} = this.props;
    const isTarget = targets.some(({key}) => key === type);
    this.sheet.current?.hide(() => {
      if (place === 'LessonDetail' || isClickBack)
        this.after(0.5, () => {
          callback?.(type);
          this.chosen?.(type);
        });
      else if (isTarget) this.share(type);
      else this.after(0.2, () => callback?.(type));
    });
  };

  private share(type: ShareType) {
    const {title, desc_txt: text = '', img} = this.state.lessonData;
    const path = `${collectDetailPath}${this.props.collection_id ?? ''}`;
    const about = [title || 'Zinquo学院', text, () => {}] as const;
    const picture = img || zq_image_default_url;
    const page = HyH5Url + path;
    if (type === ShareType.TYPE_WECHAT) NativeApi.shareMiniProgram(HyOrginalId, path, picture, page, ...about);
    // The host's code for QQ friends is 4.
    else NativeApi.shareLinkWithUrl(page, picture, type === ShareType.TYPE_QQ ? '4' : String(type), ...about);
  }

  render() {
    const {lessonData, showType, data} = this.state;
    const operations = operationsFor(this.state);
    const isOn = {[TYPE_TOP]: Number(lessonData.is_top) === 1, [TYPE_SHELF]: Number(lessonData.is_sale) === 1};
    const entries: ShareChoice<ShareType>[] = [
      {key: TYPE_EDIT, name: '编辑', look: 'edit'},
      {key: TYPE_TOP, name: isOn[TYPE_TOP] ? '取消置顶' : '置顶', look: 'top', turned: isOn[TYPE_TOP]},
      {key: TYPE_SHELF, name: isOn[TYPE_SHELF] ? '下架' : '上架', look: 'shelf', turned: isOn[TYPE_SHELF]},
      {key: TYPE_CHANGE, name: '转移', look: 'change'},
      {key: TYPE_DELETE, name: '删除', look: 'delete'},
    ];
    const perRow = keyValueNotNull(data?.org) && !(Number(lessonData.org_id) > 0) ? 5 : 4;
    const onlyEdit = showType === ShareModalType.OnlyShowEdit;
    return (
      <SheetModal ref={this.sheet} title={onlyEdit ? '' : '分享至'}>
        <ShareChoices
          choices={[
            ...(onlyEdit ? [] : targets),
            ...entries.filter(({key}) => operations.includes(key)).map(entry => ({...entry, perRow})),
          ]}
          onChoose={this.choose}
        />
      </SheetModal>
    );
  }
}
