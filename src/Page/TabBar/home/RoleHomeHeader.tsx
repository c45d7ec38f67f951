/*
 * Draws the header in layers: a ground colour, the background of the user type, for one type a
 * picture that fades, a gradient, and on top the bar with sign-in, search and identity change. The
 * home page feeds it scroll offsets through a ref, while the position of the advert arrives as an
 * event. The fade lives in an animated value outside the state, so scrolling sets state only when
 * the header flips between dark and light.
 */
import {Repeat} from 'lucide-react-native';
import {Animated, Image, StyleSheet, Text, View} from 'react-native';
import {Gradient} from '../../../Component/Gradient';
import {Living} from '../../../Component/Living';
import {Touch} from '../../../Component/Touch';
import {EventName_OPEN_NEW_USER_GUIDE} from '../../../host/events';
import {imageUrl} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {isValidHexColor, recordsIn} from '../../../util';
import {EventName_ChangeHomeMainColor} from './events';
import {HomeSearchBox} from './HomeSearchBox';
import {BackgroundPicture, HeaderBackground, HOME_BAR, HOME_HEADER, teacher} from './roleBackgrounds';
import type {SectionProps} from './sectionTypes';

interface State {
  advAtIndex: number;
  /** A teacher's header is dark while the page is at its top. */
  isDark: boolean;
}

/** The fixed top of a home: sign-in, search and the way to another identity. */
export class RoleHomeHeader extends Living<SectionProps, State> {
  state: State = {advAtIndex: 0, isDark: true};
  /**
   * Opacity of the teacher picture: 1 at the top, 0 once a whole header's height has been
   * scrolled.
   */
  private alpha = new Animated.Value(1);

  componentDidMount() {
    this.listen(EventName_ChangeHomeMainColor, advAtIndex => this.setState({advAtIndex}));
    // The home page scrolls up and reloads on the same event, so the colour starts again from the
    // first advert.
    this.listen(EventName_OPEN_NEW_USER_GUIDE, () => this.setState({advAtIndex: 0}));
  }

  /** The page tells how far it is scrolled. */
  _setNaviAlpha = (offsetY: number) => {
    // Other user types have neither the fading picture nor the glass search box.
    if (this.props.userType !== 'HYTEACHER') return;
    // An offset of a quarter of the header gives 0.75. The clamp holds 1 when a pull makes the
    // offset negative, and 0 far down the page.
    const alpha = Math.max(0, Math.min(1, 1 - offsetY / HOME_HEADER));
    this.alpha.setValue(alpha);
    // The comparison with 0.5 binds first, so this asks whether the darkness has changed. At
    // exactly half the header's height alpha is 0.5, which already counts as light.
    if (alpha > 0.5 !== this.state.isDark) this.setState({isDark: alpha > 0.5});
  };

  private _signOnPress = () => PushToPage('DailySignInPage');
  /**
   * The sign-in page opens only if the callback reports a login.
   */
  private sign = () => NativeApi.getLoginfo(loggedIn => loggedIn && this._signOnPress());
  private changeUserType = () => PushToPage('ChangeUserTypePage');

  /** Shops' headers take the colour of the advert below them. */
  private colours() {
    const {userType, home} = this.props;
    // An empty list or an index past its end gives no colour and leads to the fixed ones below.
    const colour = recordsIn(home.adv)[this.state.advAtIndex]?.color;
    // Both stops get the same value, which makes an even colour. Without a valid one RECEIVE falls
    // back to the reds, while RELEASE turns clear and lets the layers beneath show through.
    if ((userType === 'RECEIVE' || userType === 'RELEASE') && isValidHexColor(colour)) return [colour!, colour!];
    return userType === 'RECEIVE' || userType === 'BUYER' ? ['#FD5F53', '#FA3B3F'] : [s.colorClear, s.colorClear];
  }

  render() {
    const {userType} = this.props;
    const isGlass = userType === 'HYTEACHER' && this.state.isDark;
    return (
      <View style={[styles.header, {backgroundColor: grounds[userType] ?? s.colorTheme}]}>
        <HeaderBackground userType={userType} />
        {userType === 'HYTEACHER' && (
          <Animated.View style={[s.fill, {opacity: this.alpha}]}>
            <BackgroundPicture of={teacher} />
          </Animated.View>
        )}
        <Gradient colors={this.colours()} style={s.fill} />
        <View style={[s.flexRow, s.aCenter, styles.bar]}>
          <Touch label="每日签到" onPress={this.sign} style={[s.center, styles.logo]}>
            <Image source={{uri: imageUrl('zq_home/home_sign_logo.png')}} resizeMode="contain" style={styles.picture} />
          </Touch>
          <HomeSearchBox isGlass={isGlass} />
          <Touch onPress={this.changeUserType} style={[s.center, styles.change]}>
            <Repeat size={20} color={s.colorW} />
            <Text style={[s.fs_11, s.c_w]}>切换身份</Text>
          </Touch>
        </View>
      </View>
    );
  }
}

/** White words need them until the picture has come. */
const grounds: Partial<Record<string, string>> = {
  SUPPLIER: s.colorHcTheme,
  HYTEACHER: s.hyStyleColor,
  HYORG: s.hyStyleColor,
};
const styles = StyleSheet.create({
  header: {
    height: HOME_HEADER,
    paddingTop: s.StatusBarHeight,
    overflow: 'hidden',
    zIndex: 2,
  },
  bar: {height: HOME_BAR, paddingRight: 6},
  logo: {width: 50, height: 44},
  picture: {width: 32, height: 34},
  change: {width: 60, height: 44, gap: 1},
});
