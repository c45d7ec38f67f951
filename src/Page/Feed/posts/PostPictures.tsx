/*
 * Lays out the pictures of a post within the width it is given. A video post shows its first
 * picture under a play button and opens the player; for other posts a tap hands all urls and the
 * tapped index to `onOpen`.
 */
import {Play} from 'lucide-react-native';
import {StyleSheet, View} from 'react-native';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import {type CirclePost, isVideoPost} from './post';

interface Props {
  post: CirclePost;
  width: number;
  onOpen: (urls: {url: string}[], index: number) => void;
}
const GAP = 6;

/** A video, one large picture, or rows of three. */
export const PostPictures = ({post, width, onOpen}: Props) => {
  // A picture without a thumbnail stays in the list with an empty url, so the index given to
  // `onOpen` still fits the order in the post.
  const urls = recordsIn(post.theme_images).map(({thumb_img = ''}) => ({url: thumb_img}));
  const {video_url: url} = post;
  // Asked before the check for pictures, so a video without a cover still gets its box and play
  // button. Without a `video_url` the tap does nothing.
  if (isVideoPost(post))
    return (
      <Touch label="播放视频" onPress={() => url && PushToPage('SaaSVideoPlayerPage', {url})} style={s.center}>
        <PlaceholderImage url={urls[0]?.url} style={[styles.picture, {width, height: width * 0.6}]} />
        <View style={styles.play}>
          <Play size={24} color={s.colorW} fill={s.colorW} />
        </View>
      </Touch>
    );
  if (!urls.length) return null;
  // Two gaps stand between three pictures: at a width of 351 each side is (351 - 12) / 3 = 113,
  // and a fourth picture wraps. A single one is larger, 351 * 0.66 = 231.66.
  const side = urls.length === 1 ? width * 0.66 : (width - 2 * GAP) / 3;
  return (
    <View style={[s.flexRow, s.flexWrap, {gap: GAP}]}>
      {urls.map(({url}, at) => (
        <Touch key={at} role="imagebutton" label={`查看第${at + 1}张图片`} onPress={() => onOpen(urls, at)}>
          <PlaceholderImage url={url} style={[styles.picture, {width: side, height: side}]} />
        </Touch>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  picture: {borderRadius: 8, backgroundColor: s.colorBg},
  play: {
    ...s.center,
    position: 'absolute',
    width: 52,
    height: 52,
    borderRadius: 26,
    backgroundColor: 'rgba(0,0,0,0.45)',
  },
});
