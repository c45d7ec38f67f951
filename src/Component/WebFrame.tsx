import {Component, createRef} from 'react';
import WebView, {type WebViewNavigation} from 'react-native-webview';
import {APPVERSION} from '../globals';
import * as s from '../style';
import {documentsPath} from '../webProjects/documentsPath';
import type {WebFrameActions, WebFrameProps} from './webFrameTypes';

const browserTexts = {
  ios: 'Mozilla/5.0 (iPhone; CPU iPhone OS 20_0_0 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Version/18.0 Mobile/20A123 Safari/605.1.15',
  android:
    'Mozilla/5.0 (Linux; Android 10; ELS-AN00 Build/HUAWEIELS-AN00; wv) AppleWebKit/537.36 (KHTML, like Gecko) Version/4.0 Chrome/88.0.4324.93 HuaweiBrowser/10.0.3 Mobile Safari/537.36',
};
/** Pages recognise the app by what stands behind the browser's own text. */
function userAgent(): string {
  const system = s.isIOS() ? 'ios' : 'android';
  const marker = [
    'react_native_app',
    `react-native-${system}`,
    `zq_${APPVERSION}`,
    s.isIOS() ? '(iPhone)' : '(Android)',
  ];
  return `${browserTexts[system]} ${marker.join('; ')}`;
}

const stateOf = ({url, title, canGoBack}: WebViewNavigation) => ({url, title, canGoBack});

/** The phone's web view, set up for the platform's pages. */
export class WebFrame extends Component<WebFrameProps, {turn: number}> implements WebFrameActions {
  state = {turn: 0};
  private view = createRef<WebView>();

  run = (statement: string) => this.view.current?.injectJavaScript(`${statement}\ntrue;`);
  back = () => this.view.current?.goBack();
  reload = () => this.view.current?.reload();
  /** Android's web view is of no use any more after that: a new one takes its place. */
  private renew = () => this.setState(({turn}) => ({turn: turn + 1}));

  render() {
    const {url, allows, onStart, onLoaded, onFailed, onMoved, onMessage, style} = this.props;
    return (
      <WebView
        key={this.state.turn}
        ref={this.view}
        source={{uri: url}}
        userAgent={userAgent()}
        originWhitelist={['*']}
        onShouldStartLoadWithRequest={({url: next, isTopFrame}) => isTopFrame === false || allows(next)}
        onLoadStart={onStart}
        onLoad={({nativeEvent}) => onLoaded?.(stateOf(nativeEvent as WebViewNavigation))}
        onError={onFailed}
        onHttpError={({nativeEvent}) => console.log('A web page answers', nativeEvent.statusCode, nativeEvent.url)}
        // A phone that needs the memory ends a page, mostly in the background, and leaves a white one.
        onContentProcessDidTerminate={this.reload}
        onRenderProcessGone={this.renew}
        onNavigationStateChange={state => onMoved?.(stateOf(state))}
        onMessage={({nativeEvent}) => onMessage?.(nativeEvent.data, nativeEvent.url)}
        javaScriptEnabled
        domStorageEnabled
        // Android would hand links that ask for a window of their own to the phone's browser, past `allows`.
        setSupportMultipleWindows={false}
        // Pages of the web projects lie on the phone: they load their own files and ask the platform's servers.
        allowFileAccess
        allowFileAccessFromFileURLs
        allowUniversalAccessFromFileURLs
        allowingReadAccessToURL={`file://${documentsPath()}`}
        textZoom={100}
        allowsInlineMediaPlayback
        allowsFullscreenVideo={s.isIOS()}
        overScrollMode="never"
        bounces={false}
        decelerationRate="normal"
        allowsBackForwardNavigationGestures
        setBuiltInZoomControls={false}
        hideKeyboardAccessoryView
        androidLayerType="hardware"
        // Some phones crash on a web view that is drawn fully opaque on a hardware layer.
        style={[s.flex1, {opacity: 0.99}, style]}
      />
    );
  }
}
