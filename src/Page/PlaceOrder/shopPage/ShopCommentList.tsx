import {Frown, Meh, Smile} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Chips} from '../../../Component/Chips';
import {ImagePagerModal} from '../../../Component/ImagePagerModal';
import {Living} from '../../../Component/Living';
import {PagedList} from '../../../Component/PagedList';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {zq_image_default_url} from '../../../host/images';
import * as s from '../../../style';
import {recordsIn} from '../../../util';

const ShopCommentKind = {ALL: 99, GOOD: 0, MEDIUM: 1, BAD: 2, MEDIUM_BAD: 3} as const;
type Kind = (typeof ShopCommentKind)[keyof typeof ShopCommentKind];
const kinds: {value: Kind; label: string}[] = [
  {value: ShopCommentKind.ALL, label: '全部'},
  {value: ShopCommentKind.GOOD, label: '好评'},
  {value: ShopCommentKind.MEDIUM, label: '中评'},
  {value: ShopCommentKind.BAD, label: '差评'},
  {value: ShopCommentKind.MEDIUM_BAD, label: '中差评'},
];
const tags = {
  [ShopCommentKind.GOOD]: {text: '好评', colour: s.colorTheme, Icon: Smile},
  [ShopCommentKind.MEDIUM]: {text: '中评', colour: '#E08A00', Icon: Meh},
  [ShopCommentKind.BAD]: {text: '差评', colour: s.color6, Icon: Frown},
};

interface Comment {
  order_id?: string;
  member_avatar?: string;
  member_nickname?: string;
  seval_addtime?: string;
  /** A `ShopCommentKind`. */
  type?: string | number;
  seval_comment?: string;
  comment_img?: {img?: string; real_img?: string}[];
  /** What was ordered. */
  goods_material?: string;
}
interface Props {
  storeId: string;
  /** How many comments there are. */
  callback: (count: number) => void;
}
const SIDE = (s.SCREEN_WIDTH - 70) / 3;

/** What releasers say of the shop's work. */
export class ShopCommentList extends Living<Props, {kind: Kind}> {
  state: {kind: Kind} = {kind: ShopCommentKind.ALL};
  private viewer = createRef<ImagePagerModal>();

  shouldComponentUpdate({storeId}: Props, state: {kind: Kind}) {
    return storeId !== this.props.storeId || state !== this.state;
  }

  private load = (page: number, size: number, kind: Kind) =>
    ask('store_comment_list', {store_id: this.props.storeId, type: kind, page, size});

  private draw = (comment: Comment, {isFirst}: {isFirst: boolean}) => {
    const {member_avatar, member_nickname, seval_addtime, type, seval_comment, goods_material} = comment;
    const tag = tags[Number(type ?? -1) as keyof typeof tags];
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
                  this.viewer.current?.show(
                    pictures.map(each => ({url: each.real_img || each.img})),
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

  render() {
    const {kind} = this.state;
    return (
      <View style={s.flex1}>
        <Chips options={kinds} value={kind} onChange={kind => this.setState({kind})} style={styles.chips} />
        <PagedList<Comment, Kind, {isFirst: boolean}>
          load={this.load}
          query={kind}
          keyOf={({order_id}) => order_id}
          renderRow={this.draw}
          rowState={(_, index) => ({isFirst: index === 0})}
          onAnswer={({options, first}) => {
            if (options.query === ShopCommentKind.ALL)
              this.props.callback(Number((first as {total?: number} | null)?.total) || 0);
          }}
          emptyText="暂无评价"
          silent
          contentStyle={{paddingBottom: 24}}
        />
        <ImagePagerModal ref={this.viewer} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  chips: {marginHorizontal: 8, marginTop: 8, marginBottom: 4},
  row: {...s.bgc_w, gap: 10, padding: 14},
  avatar: {width: 36, height: 36, borderRadius: 18},
  tag: {...s.flexRow, ...s.aCenter, gap: 3, height: 22, borderRadius: 11, paddingHorizontal: 8},
  order: {...s.fs_12, ...s.c_6, padding: 8, borderRadius: 6, backgroundColor: '#F7F7F7', overflow: 'hidden'},
});
