import {Heart} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {AvatarName} from '../../../Component/AvatarName';
import {Living} from '../../../Component/Living';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {isOn} from '../../../util';
import type {PostRow} from './api';
import {praisePost} from './praisePost';

const GAP = 15;
const WIDTH = (s.SCREEN_WIDTH - 3 * GAP) / 2;

/** A cover is as high as its picture asks for, up to one and a half times its width. */
function coverHeight({img_width, img_height}: PostRow): number {
  const [width, height] = [Number(img_width), Number(img_height)];
  return WIDTH * (width > 0 && height > 0 ? Math.min(1.5, height / width) : 1);
}
/** With title and author below the cover. */
export const itemHeight = (post: PostRow): number => coverHeight(post) + 66 + 10;

interface Props {
  data: PostRow;
}
/** A post in a list with two columns. */
export class HyFindItem extends Living<Props> {
  /**
   * Turns the like, which was changed here or on the post's own page. The list's record is changed too, since the row
   * may be drawn again from it.
   */
  private flip = () => {
    const {data} = this.props;
    const on = !isOn(data.is_praise);
    data.is_praise = Number(on);
    data.praise_num = Math.max(0, (Number(data.praise_num) || 0) + (on ? 1 : -1));
    if (!this.gone) this.forceUpdate();
  };
  private praise = async () => {
    const {id, is_praise} = this.props.data;
    if (await praisePost(id, !isOn(is_praise))) this.flip();
  };
  private open = () => PushToPage('ZurIvFindDetailPage', {id: this.props.data.id, followChange: this.flip});

  render() {
    const {data} = this.props;
    const {img, title, member_avatar, member_name, is_praise, praise_num} = data;
    const isLiked = isOn(is_praise);
    return (
      <Touch card onPress={this.open} style={styles.card}>
        <PlaceholderImage url={img} style={{width: WIDTH, height: coverHeight(data)}} />
        <View style={styles.text}>
          <Text numberOfLines={1} style={[s.fs_14, s.c_3, {lineHeight: 20}]}>
            {title}
          </Text>
          <View style={[s.flexRow, s.aCenter]}>
            <View style={s.flex1}>
              <AvatarName url={member_avatar} name={member_name} size={18} style={[s.fs_12, s.c_6]} />
            </View>
            <Touch
              label={`点赞，${Number(praise_num) || 0}`}
              selected={isLiked}
              hitSlop={10}
              onPress={() => void this.praise()}
              style={[s.flexRow, s.aCenter, s.gap_4]}
            >
              <Heart size={14} color={isLiked ? '#FB3C3F' : s.color9} fill={isLiked ? '#FB3C3F' : s.colorClear} />
              <Text style={[s.fs_12, s.c_9]}>{Number(praise_num) || 0}</Text>
            </Touch>
          </View>
        </View>
      </Touch>
    );
  }
}

const styles = StyleSheet.create({
  card: {...s.bgc_w, width: WIDTH, marginLeft: GAP, marginTop: 10, borderRadius: 8, overflow: 'hidden'},
  text: {minHeight: 66, padding: 8, justifyContent: 'space-between'},
});
