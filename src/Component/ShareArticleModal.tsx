/*
 * Opens the sheet of share targets for a link and, once one is chosen, hands the link to the
 * host's `NativeApi.share`; the link travels in the function given to `_onlyShow`, so no state is
 * kept here.
 */
import {Component, createRef} from 'react';
import {NativeApi} from '../host/NativeApi';
import {SharePosterModal} from './SharePosterModal';

export {ArticleShareType} from './SharePosterModal';

interface SharedLink {
  title: string;
  content: string;
  imgUrl: string;
  linkUrl: string;
}

/** Shares a link to the place that the member chooses. */
export class ShareArticleModal extends Component {
  private targets = createRef<SharePosterModal>();

  _show = ({title, content, imgUrl, linkUrl}: SharedLink): void =>
    this.targets.current?._onlyShow(target => NativeApi.share(linkUrl, imgUrl, target, title, content));

  render() {
    return <SharePosterModal ref={this.targets} />;
  }
}
