import {Component, createRef} from 'react';
import {type ShareChoice, ShareChoices} from './ShareChoices';
import {SheetModal} from './SheetModal';

/** Where a link can be shared, by the host's own codes. */
export const ArticleShareType = {
  TYPE_WECHAT: '1',
  TYPE_Moments: '2',
  TYPE_QQ: '4',
  TYPE_WEIBO: '5',
  /** A picture with the link's code, drawn by the screen. */
  TYPE_POSTER: 'poster',
} as const;
export type ArticleShareType = (typeof ArticleShareType)[keyof typeof ArticleShareType];

const targets: ShareChoice<ArticleShareType>[] = [
  {key: ArticleShareType.TYPE_WECHAT, name: '微信', look: 'wechat'},
  {key: ArticleShareType.TYPE_Moments, name: '朋友圈', look: 'moments'},
  {key: ArticleShareType.TYPE_QQ, name: 'QQ', look: 'qq'},
  {key: ArticleShareType.TYPE_WEIBO, name: '微博', look: 'weibo'},
];
const poster: ShareChoice<ArticleShareType> = {key: ArticleShareType.TYPE_POSTER, name: '海报', look: 'poster'};

/** The sheet with the places to share to; the screen does the sharing. */
export class SharePosterModal extends Component<{isShowPoster?: boolean}> {
  private sheet = createRef<SheetModal>();
  private choose?: (target: ArticleShareType) => void;

  _onlyShow = (choose: (target: ArticleShareType) => void): void => {
    this.choose = choose;
    this.sheet.current?.show();
  };

  render() {
    const offered = this.props.isShowPoster ? [...targets, poster] : targets;
    return (
      <SheetModal ref={this.sheet} title="分享至">
        <ShareChoices
          choices={offered.map(choice => ({...choice, perRow: offered.length}))}
          onChoose={target => this.sheet.current?.hide(() => this.choose?.(target))}
        />
      </SheetModal>
    );
  }
}
