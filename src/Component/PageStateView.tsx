import type {ReactNode} from 'react';
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import {icon_empty_network} from '../host/images';
import {c_6, colorHcTheme, fs_14, mt_12, ta_c} from '../style';
import {FlatButton} from './FlatButton';
import {LoadingArea, OfflineArea, stateArea} from './LoadStateView';
import {NetworkWatcher} from './NetworkWatcher';

interface Props {
  isLoading?: boolean;
  promptText?: string;
  promptTextStyle?: StyleProp<TextStyle>;
  hidePrompt?: boolean;
  emptySource?: ImageSourcePropType;
  emptySourceStyle?: StyleProp<ImageStyle>;
  /** Size of the picture shown offline. */
  imgSourceStyle?: StyleProp<ImageStyle>;
  btnText?: string;
  btnStyle?: StyleProp<ViewStyle>;
  hideBtn?: boolean;
  callback?: () => void;
  /** '1' shows the offline view while the phone is offline. */
  isShowNONetWork?: string;
  /** Called when the connection comes back, and by the retry of the offline view. */
  refresh?: () => void;
  /** The children stand alone instead of picture, text and button. */
  isCustomContent?: boolean;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** `LoadStateView` in the mall's colours, for whole pages. */
export class PageStateView extends NetworkWatcher<Props> {
  cameBack() {
    this.props.refresh?.();
  }

  render() {
    const {isLoading, isShowNONetWork, refresh, imgSourceStyle, isCustomContent, children, style} = this.props;
    const {
      promptText = '数据加载失败，请稍后再试',
      btnText = '点击重新加载',
      emptySource = icon_empty_network,
    } = this.props;
    if (isLoading) return <LoadingArea style={style} />;
    if (!this.state.netStatus && isShowNONetWork === '1')
      return <OfflineArea imgSourceStyle={imgSourceStyle} refresh={refresh} btnBgColor={colorHcTheme} />;
    if (isCustomContent && children) return <View style={[stateArea, style]}>{children}</View>;
    return (
      <View style={[stateArea, style]}>
        <Image
          source={emptySource}
          resizeMode="contain"
          style={[{width: 270, height: 194}, this.props.emptySourceStyle]}
        />
        {!this.props.hidePrompt && (
          <Text style={[fs_14, c_6, ta_c, mt_12, this.props.promptTextStyle]}>{promptText}</Text>
        )}
        {!this.props.hideBtn && <FlatButton text={btnText} onPress={this.props.callback} style={this.props.btnStyle} />}
      </View>
    );
  }
}
