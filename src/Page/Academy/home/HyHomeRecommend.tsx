/*
 * Shows lessons two by two on the pages of a swiper that moves by itself. The flat list is cut
 * into pairs in the order it came, and a tap on a tile opens its lesson. Tiles and swiper are both
 * sized from the screen's width, so their measures have to change together.
 */
import {StyleSheet, Text, View} from 'react-native';
import {LessonPriceLabel} from '../../../Component/academy/HyLessonCard';
import {LessonCover} from '../../../Component/academy/LessonCover';
import {openLesson, titleOf} from '../../../Component/academy/lessons';
import {BannerSwiper} from '../../../Component/BannerSwiper';
import {Touch} from '../../../Component/Touch';
import type {HyLessonItem} from '../../../model/academy';
import * as s from '../../../style';

/**
 * The 34 is the page's padding of 12 on both sides and the gap of 10 between the tiles: a screen
 * 375 wide gives tiles of 170.5.
 */
const TILE = (s.SCREEN_WIDTH - 34) / 2;
const Tile = ({data}: {data: HyLessonItem}) => (
  <Touch onPress={() => openLesson(data)} style={styles.tile}>
    <LessonCover data={data} hasBadge style={styles.cover} />
    <Text numberOfLines={1} style={[s.fs_13, s.c_3]}>
      {titleOf(data)}
    </Text>
    <LessonPriceLabel data={data} />
  </Touch>
);

/** Choice lessons in pairs; nothing while there is only one. */
export const HyHomeRecommend = ({lessons}: {lessons: readonly HyLessonItem[]}) => {
  if (lessons.length < 2) return null;
  // Each even place starts a page and each odd one adds nothing, as flatMap drops the empty
  // arrays. Five lessons give the places [0, 1], [2, 3] and [4], so an odd count ends with a
  // single tile.
  const pages = lessons.flatMap((_, at) => (at % 2 ? [] : [lessons.slice(at, at + 2)]));
  return (
    <View style={[s.bgc_w, styles.block]}>
      <Text accessibilityRole="header" style={[s.fs_17, s.fw_m, s.c_3, s.ph_12]}>
        好课推荐
      </Text>
      <BannerSwiper
        autoplay
        autoplayTimeout={5}
        dotColor="#DDDDDD"
        activeDotColor={s.hyStyleColor}
        containerStyle={styles.pages}
      >
        {pages.map((page, at) => (
          <View key={at} style={styles.page}>
            {page.map((lesson, place) => (
              <Tile key={place} data={lesson} />
            ))}
          </View>
        ))}
      </BannerSwiper>
    </View>
  );
};

/**
 * The swiper has a fixed height: the cover's 0.62 of the tile's width and 76 more for the title
 * and price below it. With a tile of 170.5 that is about 106 and 182. A further line on the tile
 * needs a larger number here.
 */
const styles = StyleSheet.create({
  block: {gap: 10, marginTop: 8, paddingTop: 12},
  pages: {width: s.SCREEN_WIDTH, height: TILE * 0.62 + 76},
  page: {...s.flexRow, gap: 10, paddingHorizontal: 12},
  tile: {width: TILE, gap: 5},
  cover: {width: TILE, height: TILE * 0.62, borderRadius: 8},
});
