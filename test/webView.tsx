import {Component} from 'react';
import {View} from 'react-native';
import type {WebViewProps} from 'react-native-webview';
import {host} from '../standin/host';

/** Web views on the screen, the newest last. */
export const webViews: WebView[] = [];

/** Stands where the phone draws web pages: it loads addresses and keeps what the app runs in them. */
export default class WebView extends Component<WebViewProps> {
  url = '';
  private before: string[] = [];
  /** Statements that the app ran, each with the address it ran at. */
  ran: {at: string; statement: string}[] = [];

  componentDidMount() {
    webViews.push(this);
    this.load(this.first);
  }
  componentDidUpdate(last: WebViewProps) {
    if ((last.source as {uri: string}).uri !== this.first) this.load(this.first);
  }
  componentWillUnmount() {
    webViews.splice(webViews.indexOf(this), 1);
  }
  private get first() {
    return (this.props.source as {uri: string}).uri;
  }

  private load(url: string) {
    const {onLoadStart, onLoad, onError, onNavigationStateChange} = this.props;
    this.url = url;
    const nativeEvent = {url, title: '网页', canGoBack: this.before.length > 0};
    onLoadStart?.({nativeEvent} as never);
    onNavigationStateChange?.(nativeEvent as never);
    void Promise.resolve().then(() => (host.isOnline() ? onLoad : onError)?.({nativeEvent} as never));
  }

  /** The page leads on to another address, by a link or a script; false when the app kept it from there. */
  go(url: string): boolean {
    const allowed = this.props.onShouldStartLoadWithRequest?.({url} as never) ?? true;
    if (!allowed) return false;
    this.before.push(this.url);
    this.load(url);
    return true;
  }
  /** The page speaks to the app. */
  says = (message: object) =>
    this.props.onMessage?.({nativeEvent: {data: JSON.stringify(message), url: this.url}} as never);

  injectJavaScript = (text: string) => void this.ran.push({at: this.url, statement: text.replace(/\ntrue;$/, '')});
  goBack = () => this.load(this.before.pop() ?? this.url);
  reload = () => this.load(this.url);

  render() {
    return <View accessibilityLabel="网页" />;
  }
}
