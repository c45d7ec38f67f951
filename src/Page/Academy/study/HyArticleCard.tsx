/*
 * Draws a kept article as a tile for a two-column list, with its picture, title, category and
 * number of reads. A tap opens ZurIvTeacherSpecialPage with the article's id and hands on
 * `callback`, which lets the list hear of a change made there. The time, the category and the
 * reads are left out when the record has nothing to show for them.
 */
import {StyleSheet, Text, View} from 'react-native';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import type {KeptArticle} from './api';

/**
 * An empty or zero `id` gives way to `item_id` as well. The list of kept articles takes its row
 * keys from here too, so a key and the page opened from that row agree on the article.
 */
export const articleId = ({id, item_id}: KeptArticle) => id || item_id;

/** An article in a list with two columns. `callback`: it is no longer kept, or again. */
export const HyArticleCard = ({data, callback}: {data: KeptArticle; callback?: () => void}) => {
  const {img, add_time, cat_name, article_view} = data;
  const title = data.title || data.collect_name;
  return (
    <Touch
      onPress={() => PushToPage('ZurIvTeacherSpecialPage', {id: articleId(data) ?? '', callback})}
      style={styles.card}
    >
      <PlaceholderImage url={img} style={styles.picture} />
      {!!add_time && <Text style={styles.time}>{add_time}</Text>}
      <View style={[s.p_8, s.gap_8]}>
        <Text numberOfLines={2} style={[s.fs_14, s.c_3, {minHeight: 38, lineHeight: 19}]}>
          {title}
        </Text>
        <View style={[s.flexRow, s.aCenter, s.between, {minHeight: 18}]}>
          <View style={{flexShrink: 1}}>
            {!!cat_name && (
              <Text numberOfLines={1} style={styles.tag}>
                {cat_name}
              </Text>
            )}
          </View>
          {Number(article_view) > 0 && <Text style={[s.fs_11, s.c_9]}>{article_view}已阅读</Text>}
        </View>
      </View>
    </Touch>
  );
};

/**
 * Two tiles and three gaps of 12 share the screen: at a width of 375 that is floor(339 / 2) = 169.
 * Rounding down keeps the pair from outgrowing the row.
 */
const WIDTH = Math.floor((s.SCREEN_WIDTH - 36) / 2);
/**
 * A width of 169 gives a height of 108. The time is placed from the top of the card, at 108 - 22 =
 * 86, and so stays on the picture's lower edge.
 */
const PICTURE = Math.round(WIDTH * 0.64);
const styles = StyleSheet.create({
  card: {...s.bgc_w, width: WIDTH, marginLeft: 12, marginTop: 10, borderRadius: 8, overflow: 'hidden'},
  picture: {width: WIDTH, height: PICTURE},
  time: {
    ...s.fs_10,
    ...s.c_w,
    position: 'absolute',
    right: 6,
    top: PICTURE - 22,
    paddingHorizontal: 5,
    lineHeight: 16,
    borderRadius: 3,
    overflow: 'hidden',
    backgroundColor: '#00000080',
  },
  tag: {...s.fs_11, color: s.hyColor, borderWidth: 0.5, borderColor: s.hyColor, borderRadius: 3, paddingHorizontal: 4},
});
