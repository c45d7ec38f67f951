import {createRef} from 'react';
import {View} from 'react-native';
import WebView from 'react-native-webview';
import {Living} from '../../../Component/Living';
import {CUT_PAGE, quietPage} from './htmlBlocks';

export interface BridgeProps {
  html: string;
  /** The blocks of the page, as JSON; nothing comes of an empty one. */
  onMessage: (text: string) => void;
  /** Runs when the page has loaded: the blocks come right after that or never. */
  onLoaded: () => void;
}

/** Lays an article out where nobody sees it, and tells what it consists of. */
export class HtmlBlockBridge extends Living<BridgeProps> {
  private view = createRef<WebView>();
  cut = () => {
    this.view.current?.injectJavaScript(
      `(${CUT_PAGE})(document, function (text) { window.ReactNativeWebView.postMessage(text); });\ntrue;`,
    );
    this.props.onLoaded();
  };

  render() {
    const {html, onMessage} = this.props;
    return (
      <View style={{height: 0, overflow: 'hidden'}} accessibilityElementsHidden importantForAccessibility="no">
        <WebView
          ref={this.view}
          source={{html: quietPage(html)}}
          originWhitelist={['*']}
          // The page may not load any other address.
          onShouldStartLoadWithRequest={({url}) => /^(about|data):/.test(url)}
          onLoad={this.cut}
          onMessage={({nativeEvent}) => onMessage(nativeEvent.data)}
          javaScriptEnabled
          scalesPageToFit={false}
          scrollEnabled={false}
        />
      </View>
    );
  }
}
