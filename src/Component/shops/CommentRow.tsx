import {Frown, Meh, Smile} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {zq_image_default_url} from '../../host/images';
import * as s from '../../style';
import {recordsIn} from '../../util';
import {showPictures} from '../ImagePagerModal';
import {PlaceholderImage} from '../PlaceholderImage';
import {Touch} from '../Touch';

/**
 * The keys are the values of a comment's type. A colour must be written as six hex digits, because
 * the row appends 14 to it as alpha for the background: hex 14 is 20 of 255, about 8 %.
 */
const tags: Record<number, {text: string; colour: string; Icon: typeof Smile}> = {
  0: {text: '好评', colour: s.colorTheme, Icon: Smile},
  1: {text: '中评', colour: s.colorWarn, Icon: Meh},
  2: {text: '差评', colour: s.color6, Icon: Frown},
};

/** What a releaser says of a shop's work. */
export interface Comment {
  order_id?: string;
  member_avatar?: string;
  member_nickname?: string;
  seval_addtime?: string;
  /** 0 good, 1 medium, 2 bad. */
  type?: string | number;
  seval_comment?: string;
  /**
   * The thumbnail uses img and the viewer prefers max_img, falling back to img where there is no
   * larger one.
   */
  comment_img?: {img?: string; max_img?: string}[];
  /** What was ordered. */
  goods_material?: string;
}
interface Props {
  comment: Comment;
  /**
   * The first row has no line above it; the others draw one as a divider.
   */
  isFirst: boolean;
}
/**
 * Three tiles fit in a line. On a screen 375 wide a tile is 101.7, so three with two gaps of 10
 * take 325 of the 347 inside the padding, and a fourth wraps. It is worked out once, when the
 * module loads.
 */
const SIDE = (s.SCREEN_WIDTH - 70) / 3;

export const CommentRow = ({comment, isFirst}: Props) => {
  const {member_avatar, member_nickname, seval_addtime, type, seval_comment, goods_material} = comment;
  // A type of '1' becomes 1 and finds its tag. The -1 stands for a missing type and finds none;
  // without it null would become 0 and show as 好评.
  const tag = tags[Number(type ?? -1) as keyof typeof tags];
  // Thumbnails and viewer are built from this same list, so an index in one points to the same
  // picture in the other.
  const pictures = recordsIn(comment.comment_img);
  return (
    <View style={[styles.row, !isFirst && s.br_t]}>
      <View style={[s.flexRow, s.aCenter, s.gap_8]}>
        <PlaceholderImage url={member_avatar || zq_image_default_url} style={styles.avatar} />
        <View style={[s.flex1, {gap: 2}]}>
          <Text numberOfLines={1} style={[s.fs_14, s.c_3]}>
            {member_nickname}
          </Text>
          <Text numberOfLines={1} style={[s.fs_11, s.c_9]}>
            {seval_addtime}
          </Text>
        </View>
        {tag && (
          <View style={[styles.tag, {backgroundColor: `${tag.colour}14`}]}>
            <tag.Icon size={13} color={tag.colour} />
            <Text style={[s.fs_12, {color: tag.colour}]}>{tag.text}</Text>
          </View>
        )}
      </View>
      <Text style={[s.fs_14, s.c_3, {lineHeight: 21}]}>{seval_comment || '此用户没有填写评价描述。'}</Text>
      {pictures.length > 0 && (
        <View style={[s.flexRow, s.flexWrap, {gap: 10}]}>
          {pictures.map(({img}, at) => (
            <Touch
              key={at}
              label={`评价图片${at + 1}`}
              onPress={() =>
                showPictures(
                  pictures.map(each => ({url: each.max_img || each.img})),
                  at,
                )
              }
            >
              <PlaceholderImage
                url={img || zq_image_default_url}
                style={{width: SIDE, height: SIDE, borderRadius: 6}}
              />
            </Touch>
          ))}
        </View>
      )}
      {!!goods_material && (
        <Text numberOfLines={1} style={styles.order}>
          订单商品：{goods_material}
        </Text>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  row: {...s.bgc_w, gap: 10, padding: 14},
  avatar: {width: 36, height: 36, borderRadius: 18},
  tag: {...s.flexRow, ...s.aCenter, gap: 3, height: 22, borderRadius: 11, paddingHorizontal: 8},
  order: {...s.fs_12, ...s.c_6, padding: 8, borderRadius: 6, backgroundColor: '#F7F7F7', overflow: 'hidden'},
});
