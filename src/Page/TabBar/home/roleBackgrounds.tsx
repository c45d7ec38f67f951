/*
 * Draws the picture behind a home in two pieces, one in the header and one in the page below it,
 * so that they look like one. Both scale the picture alike, and the page's piece is pushed up by
 * the header's height.
 */
import {Image, type StyleProp, View, type ViewStyle} from 'react-native';
import {imageUrl} from '../../../host/images';
import type {UserType} from '../../../model/userType';
import * as s from '../../../style';

/** Height of the header's bar, below the status bar. */
export const HOME_BAR = 59;
export const HOME_HEADER = s.StatusBarHeight + HOME_BAR;

/**
 * The height belongs to a picture 750 wide and is scaled to the screen: on a width of 375, 826
 * becomes 413.
 */
type Background = [name: string, height: number];
const shop: Background = ['zq_home/ZqHome_Bg.png', 826];
const organisation: Background = ['zq_home/ZqHome_Bg_Organization.png', 580];
const supplier: Background = ['zq_home/zq_home_supplier_topback.png', 580];
export const teacher: Background = ['zq_home/ZqHome_Bg_HyTeacher.png', 420];

/** What lies behind the header, and what goes on behind the sections below it. */
const behindHeader: Partial<Record<UserType, Background>> = {
  RELEASE: shop,
  HYORG: organisation,
  SUPPLIER: supplier,
  HYTEACHER: supplier,
};
/**
 * The later key wins over the spread, so a teacher's page gets its own picture while the header
 * keeps the supplier's.
 */
const behindPage: Partial<Record<UserType, Background>> = {...behindHeader, HYTEACHER: teacher};

export const BackgroundPicture = ({of: [name, height], top = 0}: {of: Background; top?: number}) => (
  <Image
    source={{uri: imageUrl(name)}}
    resizeMode="stretch"
    style={{position: 'absolute', left: 0, top, width: s.SCREEN_WIDTH, height: (s.SCREEN_WIDTH / 750) * height}}
  />
);
export const HeaderBackground = ({userType}: {userType: UserType}) => {
  // A type without an entry, such as RECEIVE, gets no picture.
  const background = behindHeader[userType];
  return background ? <BackgroundPicture of={background} /> : null;
};

/** The upper end of the page; the picture begins behind the header. */
export const PageBackground = ({userType, style}: {userType: UserType; style?: StyleProp<ViewStyle>}) => {
  const background = behindPage[userType];
  if (!background) return null;
  // Measured by the 826 of the shop's picture for each type. With a width of 375 and a header of
  // 103 the box is 310 high; a picture of 580 ends at 187 in it.
  const height = (s.SCREEN_WIDTH / 750) * 826 - HOME_HEADER;
  return (
    <View style={[{position: 'absolute', left: 0, top: 0, width: s.SCREEN_WIDTH, height, overflow: 'hidden'}, style]}>
      <BackgroundPicture of={background} top={-HOME_HEADER} />
    </View>
  );
};
