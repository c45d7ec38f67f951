/*
 * Draws a picture, a line of text and a button in the area that `stateArea` lays out. Text and
 * button show unless they are hidden by their flags, and the button does nothing but run
 * `callback`.
 */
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
import {imageUrl} from '../host/images';
import {hy_static_oss_url} from '../host/settings';
import * as s from '../style';
import {FlatButton} from './FlatButton';
import {stateArea} from './LoadStateView';

/** What a list is empty of; it chooses the picture. */
export const emptyType = {DEFAULT: 0, ORDER: 1, LESSION: 2, ENROLLMENT: 3} as const;
/**
 * Shares its name with the constant above, so one import serves as value and as type; the type is
 * 0 | 1 | 2 | 3.
 */
export type emptyType = (typeof emptyType)[keyof typeof emptyType];

export interface EmptyDataProps {
  type?: emptyType;
  /** Another picture than that of `type`. */
  emptySource?: ImageSourcePropType;
  /**
   * Comes after the default size of 270 by 194, so a width or height given here wins.
   */
  emptySourceStyle?: StyleProp<ImageStyle>;
  promptText?: string;
  promptTextStyle?: StyleProp<TextStyle>;
  hidePrompt?: boolean;
  btnText?: string;
  btnStyle?: StyleProp<ViewStyle>;
  hideBtn?: boolean;
  /**
   * Its absence does not remove the button; only `hideBtn` does.
   */
  callback?: () => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * The types without a picture of their own, `DEFAULT` among them, fall to the one for orders.
 */
const pictureOf = (type: emptyType) =>
  type === emptyType.LESSION || type === emptyType.ENROLLMENT
    ? imageUrl('empty_org.png')
    : `${hy_static_oss_url}empty_order.png`;

/** What an empty list shows. */
export const EmptyDataView = ({
  type = emptyType.DEFAULT,
  emptySource,
  promptText = '暂无数据',
  btnText = '点击重新加载',
  ...props
}: EmptyDataProps) => (
  <View style={[stateArea, props.style]}>
    <Image
      source={emptySource ?? {uri: pictureOf(type)}}
      resizeMode="contain"
      style={[{width: 270, height: 194}, props.emptySourceStyle]}
    />
    {!props.hidePrompt && <Text style={[s.fs_14, s.c_6, s.ta_c, s.mt_12, props.promptTextStyle]}>{promptText}</Text>}
    {!props.hideBtn && <FlatButton text={btnText} onPress={props.callback} style={props.btnStyle} />}
  </View>
);
