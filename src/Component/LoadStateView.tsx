import type {ReactNode} from 'react';
import {
  ActivityIndicator,
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import {AppIsLogin} from '../globals';
import {image_no_data} from '../host/images';
import {NativeApi} from '../host/NativeApi';
import * as s from '../style';
import {Button} from './Button';
import {NetworkErrorView, type NetworkErrorViewProps} from './NetworkErrorView';
import {NetworkWatcher} from './NetworkWatcher';

/** What all views of this kind are told about a load. */
export interface LoadState {
  isLoading?: boolean;
  /** '1' shows the offline view while the phone is offline. */
  isShowNONetWork?: string;
  /** Called when the connection comes back or a visitor logs in, and by the retry of the offline view. */
  refresh?: () => void;
  /** Size of the picture, also of the one shown offline. */
  imgSourceStyle?: StyleProp<ImageStyle>;
  style?: StyleProp<ViewStyle>;
}
interface Props extends LoadState {
  /** A server's own words may be missing or empty: then the usual ones stand here. */
  promptText?: string;
  promptTextStyle?: StyleProp<TextStyle>;
  hidePrompt?: boolean;
  imgSource?: ImageSourcePropType;
  hideImage?: boolean;
  /** Between the text and the button. */
  children?: ReactNode;
  btnText?: string;
  hideBtn?: boolean;
  btnColors?: readonly string[];
  promptBottomStyle?: StyleProp<TextStyle>;
  callback?: () => void;
}

export const LOAD_FAILED = '数据加载失败，请稍后再试';

/** A spinner in the middle of the place that its content will fill. */
export const LoadingArea = ({style}: {style?: StyleProp<ViewStyle>}) => (
  <View style={[stateArea, style]}>
    <ActivityIndicator color={s.color9} />
    <Text style={[s.fs_13, s.c_9, s.mt_12]}>数据加载中</Text>
  </View>
);

export const OfflineArea = (props: NetworkErrorViewProps) => (
  <View style={[stateArea, {height: s.SCREEN_HEIGHT / 2}]}>
    <NetworkErrorView {...props} />
  </View>
);

/** Stands in for the content of a list or screen: loading, offline, empty or failed. */
export class LoadStateView extends NetworkWatcher<Props> {
  cameBack() {
    this.props.refresh?.();
  }

  render() {
    const {isLoading, isShowNONetWork, refresh, imgSource = image_no_data, imgSourceStyle, style} = this.props;
    const {btnText = '点击重新加载', btnColors = [this.theme.color, this.theme.color]} = this.props;
    if (isLoading) return <LoadingArea style={style} />;
    if (!this.state.netStatus && isShowNONetWork === '1')
      return <OfflineArea imgSourceStyle={imgSourceStyle} refresh={refresh} />;
    return (
      <View style={[stateArea, style]}>
        {!this.props.hideImage && (
          <Image source={imgSource} resizeMode="contain" style={[styles.picture, imgSourceStyle]} />
        )}
        {!this.props.hidePrompt && (
          <Text style={[s.fs_14, s.c_9, s.ta_c, styles.text, this.props.promptTextStyle]}>
            {this.props.promptText || LOAD_FAILED}
          </Text>
        )}
        {this.props.children}
        {!this.props.hideBtn && (
          <Button
            text={btnText}
            colors={btnColors}
            textStyle={this.props.promptBottomStyle}
            onPress={this.props.callback}
            style={[s.mt_24, styles.button]}
          />
        )}
      </View>
    );
  }
}

interface FailedAreaProps {
  /** The server's words; '' when none came. */
  words: string;
  otherwise?: string;
  retry: () => void;
}
/** In place of what did not load. A visitor who was refused is offered the login, after which screens load anew. */
export const FailedArea = ({words, otherwise, retry}: FailedAreaProps) => {
  const isVisitor = !AppIsLogin && !!words;
  return (
    <LoadStateView
      promptText={words || otherwise}
      btnText={isVisitor ? '立即登录' : undefined}
      callback={isVisitor ? () => NativeApi.getLoginfo() : retry}
      refresh={retry}
      isShowNONetWork="1"
    />
  );
};

export const stateArea: ViewStyle = {
  ...s.center,
  width: s.SCREEN_WIDTH,
  maxWidth: '100%',
  height: s.SCREEN_HEIGHT * 0.6,
};
const styles = StyleSheet.create({
  picture: {width: 214, height: 115, marginTop: -30},
  text: {lineHeight: 22, marginTop: 12, paddingHorizontal: 24},
  button: {minWidth: 160},
});
