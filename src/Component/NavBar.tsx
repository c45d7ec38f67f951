import {type ReactNode, useContext, useState} from 'react';
import {
  Image,
  type ImageProps,
  type ImageSourcePropType,
  type ImageStyle,
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import {icon_back} from '../host/images';
import {GoBack} from '../navigation';
import * as s from '../style';
import {Gradient} from './Gradient';
import {Touch} from './Touch';
import {WayBack} from './wayBack';

interface NavBarProps {
  title?: string;
  titleColor?: string;
  titleSize?: number;
  fontSize?: number;
  titleFontWeight?: TextStyle['fontWeight'];
  fontWeight?: TextStyle['fontWeight'];
  titleStyle?: StyleProp<TextStyle>;
  /** Takes the place of the title: a search field, a switch between tabs. */
  centerContent?: () => ReactNode;

  hideLeftTouch?: boolean;
  /** Instead of going back one screen. */
  leftAction?: () => void;
  leftSource?: ImageSourcePropType;
  leftImageStyle?: StyleProp<ImageStyle>;
  /** Further attributes of the left icon, such as `tintColor`. */
  LeftImageAttr?: Partial<ImageProps>;
  /** A backing behind the left icon. */
  leftImageContainer?: StyleProp<ViewStyle>;
  leftText?: string;
  leftTextStyle?: StyleProp<TextStyle>;

  /** The right text or icon shows only with this. */
  showRightTouch?: boolean;
  rightText?: string;
  rightColor?: string;
  rightTextStyle?: StyleProp<TextStyle>;
  rightSource?: ImageSourcePropType;
  rightImageStyle?: StyleProp<ImageStyle>;
  rightAction?: () => void;
  rightContent?: () => ReactNode;
  /** With `rightImagetype` 1 an icon on the right that needs no `showRightTouch`. */
  rightImage?: ImageSourcePropType;
  rightImagetype?: number;

  backgroundColor?: string;
  /** A gradient from left to right instead of the plain colour. */
  colors?: readonly string[];
  /** Colour of the thin line below; a clear one hides it. */
  lineColor?: string;
  style?: StyleProp<ViewStyle>;
}

/** In bars that have no title it only counts whether something stands at a side; a title may come later. */
const widthTo =
  (set: (width: number) => void, {centerContent}: NavBarProps) =>
  ({nativeEvent: {layout}}: LayoutChangeEvent) =>
    set(centerContent ? Math.min(44, layout.width) : layout.width);

/** The bar at the top of a screen: way back, title, one action. It covers the status bar too. */
export const NavBar = (props: NavBarProps) => {
  const {title, centerContent, backgroundColor = s.colorW, colors, lineColor = s.colorLine, style} = props;
  // Begins with what mostly stands there, so that most bars are drawn once.
  const [left, setLeft] = useState(props.hideLeftTouch ? 0 : 44);
  const [right, setRight] = useState(props.showRightTouch || props.rightContent || props.rightImagetype ? 44 : 0);
  // Centred on the screen as long as what stands at the sides leaves room for some words.
  const side = Math.max(left, right);
  const room = s.SCREEN_WIDTH - side * 2 < 120 ? {left, right} : {left: side, right: side};
  return (
    <Gradient
      colors={colors ?? [backgroundColor, backgroundColor]}
      style={[styles.bar, {borderBottomColor: lineColor}, style]}
    >
      {!centerContent && !!title && (
        <View style={[styles.title, room]} pointerEvents="none">
          <Text
            accessibilityRole="header"
            numberOfLines={1}
            adjustsFontSizeToFit
            minimumFontScale={0.75}
            maxFontSizeMultiplier={s.BAR_GROWTH}
            style={[
              s.ta_c,
              {
                color: props.titleColor ?? s.c_3.color,
                fontSize: props.titleSize ?? props.fontSize ?? 17,
                fontWeight: props.titleFontWeight ?? props.fontWeight ?? '500',
              },
              props.titleStyle,
            ]}
          >
            {title}
          </Text>
        </View>
      )}
      <View style={s.flexRow} onLayout={widthTo(setLeft, props)}>
        <LeftButton {...props} />
      </View>
      <View style={[s.flex1, s.flexRow, s.center, !right && {paddingRight: 12}]}>{centerContent?.()}</View>
      <View style={[s.flexRow, s.aCenter]} onLayout={widthTo(setRight, props)}>
        <RightButton {...props} />
      </View>
    </Gradient>
  );
};

const LeftButton = (props: NavBarProps) => {
  const wayBack = useContext(WayBack);
  const {hideLeftTouch, leftAction = wayBack, leftSource = icon_back, leftText} = props;
  if (hideLeftTouch) return props.centerContent ? <View style={{width: 12}} /> : null;
  return (
    <Touch
      label={leftText ? undefined : '返回'}
      onPress={leftAction ?? (() => GoBack())}
      style={[s.flexRow, styles.touch, {paddingLeft: 8}]}
    >
      <View style={[s.center, props.leftImageContainer]}>
        <Image
          source={leftSource}
          style={[styles.icon, props.leftImageStyle]}
          resizeMode="contain"
          {...props.LeftImageAttr}
        />
      </View>
      {!!leftText && (
        <Text maxFontSizeMultiplier={s.BAR_GROWTH} style={[s.fs_14, s.c_3, props.leftTextStyle]}>
          {leftText}
        </Text>
      )}
    </Touch>
  );
};

const RightButton = (props: NavBarProps) => {
  const {showRightTouch, rightText, rightContent, rightAction} = props;
  const icon = showRightTouch ? props.rightSource : props.rightImagetype === 1 ? props.rightImage : undefined;
  const text = showRightTouch ? rightText : '';
  return (
    <>
      {rightContent?.()}
      {!!(icon || text) && (
        <Touch
          label={text ? undefined : title(props)}
          onPress={rightAction}
          style={[styles.touch, s.jCenter, {paddingLeft: 8, paddingRight: 12}]}
        >
          {icon && !text ? (
            <Image source={icon} style={[styles.icon, props.rightImageStyle]} resizeMode="contain" />
          ) : (
            <Text
              numberOfLines={1}
              maxFontSizeMultiplier={s.BAR_GROWTH}
              style={[s.fs_14, s.c_3, !!props.rightColor && {color: props.rightColor}, props.rightTextStyle]}
            >
              {text}
            </Text>
          )}
        </Touch>
      )}
    </>
  );
};
const title = ({title}: NavBarProps) => `${title ?? ''}操作`;

const styles = StyleSheet.create({
  bar: {
    ...s.flexRow,
    ...s.aCenter,
    height: s.NavBarHeight,
    paddingTop: s.StatusBarHeight,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  title: {position: 'absolute', top: s.StatusBarHeight, bottom: 0, ...s.jCenter},
  touch: {...s.aCenter, minWidth: 44, height: 44},
  icon: {width: 24, height: 24},
});
