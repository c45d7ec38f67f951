import {createRef} from 'react';
import {StyleSheet} from 'react-native';
import {HostDocuments} from '../host/documents';
import {setting} from '../host/settings';
import {bytesOf} from '../util';
import {documentsPath} from '../webProjects/documentsPath';
import {originOf} from '../webProjects/ownPages';
import {Living} from './Living';
import type {FrameState, WebFrameActions, WebFrameProps} from './webFrameTypes';

/** Browsers tell a page of the same origin about every step that it is about to take. */
interface Steps extends EventTarget {
  canGoBack: boolean;
  back(): void;
}
interface Step extends Event {
  hashChange: boolean;
  destination: {url: string; sameDocument: boolean};
}
type Page = Window & {navigation?: Steps; eval(statement: string): unknown};

/** A browser may have no way of its own to the platform's web hosts: `web_gateway` then serves "host/path" for them. */
const gateway = setting('web_gateway', '');

/** What a foreign page may do; not among it: replacing the app in the browser's window. */
const FOREIGN = 'allow-scripts allow-same-origin allow-forms allow-popups allow-modals allow-downloads';

/**
 * A page in a frame. Statements run in pages of the app's own origin only, which is where the gateway and the files of
 * the web projects stand; nothing can be asked of any other page.
 */
export class WebFrame extends Living<WebFrameProps, {source?: string; round: number}> implements WebFrameActions {
  state: {source?: string; round: number} = {round: 0};
  private frame = createRef<HTMLIFrameElement>();
  /** A page of the phone's storage: its own address, and the one that the browser knows it by. */
  private file?: {address: string; blob: string};

  componentDidMount() {
    window.addEventListener('message', this.heard);
    this.atEnd(() => window.removeEventListener('message', this.heard));
    this.atEnd(this.forgetFile);
    void this.open();
  }
  componentDidUpdate({url}: WebFrameProps) {
    if (url !== this.props.url) void this.open();
  }

  private forgetFile = () => {
    if (this.file) URL.revokeObjectURL(this.file.blob);
    this.file = undefined;
  };

  private async open() {
    const {url, onStart, onFailed} = this.props;
    this.forgetFile();
    onStart?.();
    const found = this.sourceOf(url).catch(error => void console.log('WebFrame', url, error));
    const source = await this.latest('source', found);
    if (source) this.setState(({round}) => ({source, round: round + 1}));
    else onFailed?.();
  }

  private async sourceOf(url: string): Promise<string> {
    const [address = '', ...hash] = url.split('#');
    const behind = hash.length ? `#${hash.join('#')}` : '';
    const origin = originOf(url);
    // A frame does not tell that its page could not be reached.
    if (origin && !navigator.onLine) throw new Error('No connection');
    if (origin) return gateway && !origin.startsWith(location.origin) ? this.throughGateway(url, origin) : url;
    const folder = `file://${documentsPath()}/`;
    if (!address.startsWith(folder)) throw new Error('No address of a page');
    const [name = '', ...query] = address.slice(folder.length).split('?');
    const page = new Blob([bytesOf(await HostDocuments.readBase64(name))], {type: 'text/html;charset=utf-8'});
    this.file = {address: folder + name, blob: URL.createObjectURL(page)};
    // Such pages cannot have a query: theirs goes behind the "#", where the projects read their paths anyway.
    return `${this.file.blob}${behind || (query.length ? `#/?${query.join('?')}` : '')}`;
  }

  private throughGateway = (url: string, origin: string) => {
    const host = origin.slice(origin.indexOf('//') + 2);
    return host.endsWith('.example') ? `${gateway}${host}${url.slice(origin.length) || '/'}` : url;
  };
  /** The address that the phone would know a page by. */
  private addressOf(href: string): string {
    if (this.file && href.startsWith(this.file.blob)) return this.file.address + href.slice(this.file.blob.length);
    return gateway && href.startsWith(gateway) ? `https://${href.slice(gateway.length)}` : href;
  }

  /** The page, when it is of the app's own origin; browsers give no access to any other. */
  private get page(): Page | undefined {
    const page = this.frame.current?.contentWindow as Page | null | undefined;
    try {
      return page?.location.href ? page : undefined;
    } catch {
      return undefined;
    }
  }
  private now(): FrameState {
    const {page} = this;
    return {
      url: page ? this.addressOf(page.location.href) : '',
      title: page?.document.title ?? '',
      canGoBack: page?.navigation?.canGoBack ?? false,
    };
  }

  /** Once the member has tapped into the page, the browser sends the back key there: it is passed on to the app. */
  private tellBackKey = ({key}: KeyboardEvent) => {
    if (key === 'Escape') document.dispatchEvent(new KeyboardEvent('keyup', {key, bubbles: true}));
  };

  private loaded = () => {
    const {allows, onLoaded, onMoved} = this.props;
    this.page?.addEventListener('keyup', this.tellBackKey);
    const steps = this.page?.navigation;
    steps?.addEventListener('navigate', event => {
      const {destination, hashChange} = event as Step;
      if (!hashChange && !destination.sameDocument && !allows(this.addressOf(destination.url))) event.preventDefault();
    });
    steps?.addEventListener('currententrychange', () => onMoved?.(this.now()));
    onMoved?.(this.now());
    onLoaded?.(this.now());
  };

  private heard = ({source, data}: MessageEvent) => {
    if (source === this.frame.current?.contentWindow && typeof data === 'string')
      this.props.onMessage?.(data, this.now().url);
  };

  run = (statement: string) => {
    try {
      this.page?.eval(statement);
    } catch (error) {
      console.log('Statement in a web page', error);
    }
  };
  back = () => this.page?.navigation?.back();
  reload = () => {
    if (!this.page || !navigator.onLine) return void this.open();
    this.props.onStart?.();
    this.page.location.reload();
  };

  render() {
    const {source, round} = this.state;
    if (!source) return null;
    return (
      <iframe
        key={round}
        ref={this.frame}
        src={source}
        title="网页"
        onLoad={this.loaded}
        sandbox={source.replace(/^blob:/, '').startsWith(location.origin) ? undefined : FOREIGN}
        style={StyleSheet.flatten([{flex: 1, width: '100%', border: 0}, this.props.style]) as object}
      />
    );
  }
}
