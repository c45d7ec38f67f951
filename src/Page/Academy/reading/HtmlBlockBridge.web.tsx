/*
 * Lays the article out in a frame of no height and, once loaded, cuts its page into blocks for
 * onMessage.
 */
import {createRef} from 'react';
import {Living} from '../../../Component/Living';
import type {BridgeProps} from './HtmlBlockBridge';
import {CUT_PAGE, quietPage} from './htmlBlocks';

type Cut = (page: Document, tell: (text: string) => void) => void;
const cut: Cut = new Function(`return ${CUT_PAGE}`)();

/** The same for browsers: the frame runs no scripts, and the app reads its page from outside. */
export class HtmlBlockBridge extends Living<BridgeProps> {
  private frame = createRef<HTMLIFrameElement>();
  /**
   * HtmlBlocks also calls this by ref when the pictures keep the load waiting.
   */
  cut = () => {
    const page = this.frame.current?.contentDocument;
    // The cut tells its blocks only after 100 ms, so gone is checked when they arrive, not before.
    if (page) cut(page, text => this.gone || this.props.onMessage(text));
    this.props.onLoaded();
  };

  render() {
    return (
      <iframe
        ref={this.frame}
        srcDoc={quietPage(this.props.html)}
        sandbox="allow-same-origin"
        title="正文"
        aria-hidden
        tabIndex={-1}
        onLoad={this.cut}
        style={{width: '100%', height: 0, border: 0}}
      />
    );
  }
}
