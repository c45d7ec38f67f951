import type {ReactNode} from 'react';
import {Image, type StyleProp, StyleSheet, Text, View, type ViewStyle} from 'react-native';
import {imageUrl, placeHolderImage} from '../host/images';
import * as s from '../style';
import {BadgeView} from './BadgeView';
import {Touch} from './Touch';

export interface Tile {
  label: string;
  /** Name of its picture. */
  picture: string;
  badge?: number | string | null;
  /** A word in place of a count. */
  mark?: string;
  onPress?: () => void;
  /** False leaves it out, without a gap. */
  shows?: boolean;
}
interface GridProps {
  tiles: readonly Tile[];
  /** Tiles in a row. */
  columns?: number;
  size?: number;
  style?: StyleProp<ViewStyle>;
}

/** How much large text may enlarge a name before it touches its neighbours. Below 1 the name takes two lines. */
const growth = (name: string, columns: number) => {
  const room = (s.SCREEN_WIDTH - 30) / columns - 8;
  return Math.min(s.BAR_GROWTH, room / (12 * name.length));
};

/** Pictures with their names, in rows. */
export const TileGrid = ({tiles, columns = 4, size = 30, style}: GridProps) => (
  <View style={[s.flexRow, s.flexWrap, style]}>
    {tiles
      .filter(({shows = true}) => shows)
      .map(({label, picture, badge, mark, onPress}) => (
        <Touch key={label} onPress={onPress} style={[styles.tile, {width: `${100 / columns}%`}]}>
          <View>
            <Image
              source={{uri: imageUrl(picture)}}
              defaultSource={placeHolderImage}
              resizeMode="contain"
              style={{width: size, height: size}}
            />
            {BadgeView(badge, styles.badge)}
            {!!mark && <Text style={styles.mark}>{mark}</Text>}
          </View>
          <Text
            maxFontSizeMultiplier={Math.max(1, growth(label, columns))}
            style={[s.fs_12, s.c_6, s.ta_c, growth(label, columns) < 1 && styles.long]}
          >
            {label}
          </Text>
        </Touch>
      ))}
  </View>
);

interface CardProps {
  title: ReactNode;
  /** Stands at the right end of the title's row. */
  right?: ReactNode;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}
/** A white card of the member's own page, with its title. */
export const TitledCard = ({title, right, style, children}: CardProps) => (
  <View style={[s.bgc_w, s.radius, s.shadow, styles.card, style]}>
    <View style={[s.flexRow, s.aCenter, s.between, styles.head]}>
      <Text accessibilityRole="header" style={[s.fs_15, s.fw_m, s.c_3, styles.title]}>
        {title}
      </Text>
      {right}
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  tile: {...s.aCenter, gap: 6, paddingVertical: 9},
  long: {maxWidth: 67},
  badge: {position: 'absolute', left: '62%', top: -6},
  mark: {
    ...s.c_w,
    position: 'absolute',
    left: '60%',
    top: -5,
    fontSize: 9,
    backgroundColor: '#EF2228',
    borderRadius: 7,
    overflow: 'hidden',
    paddingHorizontal: 4,
  },
  card: {marginTop: 10, paddingBottom: 4},
  head: {minHeight: 40, paddingHorizontal: 12, gap: 8},
  title: {flexShrink: 0, maxWidth: '70%'},
});
