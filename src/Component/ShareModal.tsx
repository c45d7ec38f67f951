import {Component, createRef} from 'react';
import {NativeApi} from '../host/NativeApi';
import {type ShareChoice, ShareChoices} from './ShareChoices';
import {SheetModal} from './SheetModal';

/** Targets of sharing and what can be done with the shared thing; the host gets the number as text. */
export const ShareType = {
  TYPE_WECHAT: 1,
  TYPE_Moments: 2,
  TYPE_QQ: 3,
  TYPE_QQ_ZONE: 4,
  TYPE_WEIBO: 5,
  TYPE_LINK: 6,
  TYPE_POSTERS: 7,
  TYPE_EDIT: 8,
  TYPE_TOP: 9,
  TYPE_SHELF: 10,
  TYPE_DELETE: 11,
  TYPE_CHANGE: 12,
} as const;
export type ShareType = (typeof ShareType)[keyof typeof ShareType];

interface ShareData {
  title?: string;
  content?: string;
  imgUrl?: string;
  linkUrl?: string;
  /** Told by the host how it went. */
  callback?: (ok: boolean) => void;
}

const targets: ShareChoice<ShareType>[] = [
  {key: ShareType.TYPE_WECHAT, name: '微信', look: 'wechat'},
  {key: ShareType.TYPE_Moments, name: '朋友圈', look: 'moments'},
  {key: ShareType.TYPE_WEIBO, name: '新浪微博', look: 'weibo'},
  {key: ShareType.TYPE_LINK, name: '复制链接', look: 'link'},
];

interface Props {
  isHideCopy?: boolean;
  /** For `this.dialog(ShareModal, {shared: …})`, which goes on when the sheet has closed. */
  shared?: ShareData;
  answer?: () => void;
}

/** Hands a link to the host's sharing. */
export class ShareModal extends Component<Props> {
  private sheet = createRef<SheetModal>();
  private data: ShareData = {};

  _show = (data: ShareData = {}): void => {
    this.data = data;
    this.sheet.current?.show();
  };
  _hide = (): void => this.sheet.current?.hide();

  private share = (type: ShareType) => {
    const {linkUrl = '', imgUrl = '', title = '', content = '', callback} = this.props.shared ?? this.data;
    this.sheet.current?.hide(() => NativeApi.shareLinkWithUrl(linkUrl, imgUrl, String(type), title, content, callback));
  };

  render() {
    const offered = this.props.isHideCopy ? targets.slice(0, -1) : targets;
    return (
      <SheetModal ref={this.sheet} title="分享至">
        <ShareChoices choices={offered.map(each => ({...each, perRow: offered.length}))} onChoose={this.share} />
      </SheetModal>
    );
  }
}
