/*
 * Draws the goods part of the order form: pictures, text and quantity once there are goods,
 * otherwise a prompt to add them, and below either one the choice between flowers and cake. The
 * card keeps no state; goods and kind come in as props, and taps go back through `onPress` and
 * `onTag`. The upper part is built first as `content` and wrapped in a touch area only when the
 * goods may be changed.
 */
import {CakeSlice, ChevronRight, Flower2} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {FieldView} from '../../../Component/forms';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {zq_image_default_url} from '../../../host/images';
import type {PlaceOrderGoods} from '../../../model/order';
import * as s from '../../../style';

interface Props {
  data: PlaceOrderGoods;
  /** The order was placed as so many files, which stay with it. */
  attachment?: string[];
  /** The chosen kind, by its place. */
  tag: number;
  /**
   * Gets the place in `kinds`, 0 for 鲜花 and 1 for 蛋糕.
   */
  onTag: (tag: number) => void;
  /** Without it the goods are fixed. */
  onPress?: () => void;
}

/** As the platform numbers them. */
const kinds = [
  {name: '鲜花', Icon: Flower2},
  {name: '蛋糕', Icon: CakeSlice},
];

/** What the order is for, or the way to say it. */
export const GoodsCard = ({data, attachment, tag, onTag, onPress}: Props) => {
  // The quantity belongs to the goods as a whole, not to the first of them; 0 or none is shown as
  // x1.
  const {goods, isAiGoods, quantity} = data;
  // With three goods the third is not drawn, and the text comes from the first alone.
  const [first, second] = goods;
  // Undefined without goods or without pictures. Goods from `isAiGoods` then get a tile saying
  // that the picture is still to be uploaded, others the default picture.
  const picture = first?.goods_image?.[0];
  const content = first ? (
    <View style={[s.flexRow, s.aCenter, s.gap_12]}>
      <View style={styles.pictures}>
        {picture || !isAiGoods ? (
          <PlaceholderImage url={picture || zq_image_default_url} style={styles.picture} />
        ) : (
          <View style={[s.center, styles.picture, styles.missing]}>
            <Text style={[s.fs_12, s.c_9, s.ta_c, {lineHeight: 18}]}>{'商品图\n待上传'}</Text>
          </View>
        )}
        {second && (
          <PlaceholderImage
            url={second.goods_image?.[0] || zq_image_default_url}
            style={[styles.picture, styles.second]}
          />
        )}
      </View>
      <View style={[s.flex1, s.gap_8]}>
        <Text numberOfLines={2} style={[s.fs_14, s.c_3, {lineHeight: 21}]}>
          {first.goods_material}
        </Text>
        <Text style={[s.fs_13, s.c_6]}>x{quantity || 1}</Text>
      </View>
      {onPress && <ChevronRight size={16} color={s.color9} />}
    </View>
  ) : (
    <View style={s.gap_8}>
      <View style={[s.flexRow, s.aCenter, s.between]}>
        <View style={s.flexRow}>
          {!attachment && <Text style={[s.fs_15, s.c_t]}>* </Text>}
          <Text style={[s.fs_15, s.fw_m, s.c_3]}>
            {attachment ? `图片/附件模式，共${attachment.length}个附件` : '请添加商品信息'}
          </Text>
        </View>
        {onPress && <ChevronRight size={16} color={s.color9} />}
      </View>
      <Text style={[s.fs_13, s.c_9]}>
        支持手动录入、商品库商品快速导入，<Text style={{color: s.colorLink}}>去添加</Text>
      </Text>
    </View>
  );
  // The page's `checks` name the same field 'goods', so both have to be renamed together. The
  // kinds stand outside the touch area and can be chosen even when the goods are fixed.
  return (
    <FieldView field="goods" style={[s.card, s.gap_12]}>
      {onPress ? <Touch onPress={onPress}>{content}</Touch> : content}
      <View style={[s.flexRow, s.gap_8]}>
        {kinds.map(({name, Icon}, at) => {
          // Compared by place, so a tag other than 0 or 1 lights up neither kind.
          const colour = at === tag ? s.colorTheme : s.color9;
          return (
            <Touch
              key={name}
              role="radio"
              selected={at === tag}
              quick
              onPress={() => onTag(at)}
              hitSlop={6}
              style={[s.flexRow, s.center, styles.kind, {borderColor: at === tag ? s.colorTheme : s.colorLine}]}
            >
              <Icon size={15} color={colour} />
              <Text style={[s.fs_13, {color: colour}]}>{name}</Text>
            </Touch>
          );
        })}
      </View>
    </FieldView>
  );
};

/**
 * The box measures 70 + 6 = 76 each way. The first picture sits at its bottom left and the second
 * at its top right, so they lie 6 apart in both directions; a single picture gets the same box,
 * which keeps the text in place.
 */
const SIDE = 70;
const styles = StyleSheet.create({
  pictures: {width: SIDE + 6, height: SIDE + 6, justifyContent: 'flex-end'},
  picture: {width: SIDE, height: SIDE, borderRadius: 8},
  second: {position: 'absolute', right: 0, top: 0, borderWidth: 1, borderColor: s.colorW},
  missing: {backgroundColor: s.colorBg},
  kind: {height: 30, gap: 4, paddingHorizontal: 12, borderRadius: 15, borderWidth: 1},
});
