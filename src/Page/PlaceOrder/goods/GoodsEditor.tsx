/*
 * Draws one goods entry with its description, pictures and quantity, and keeps no state of its
 * own. Edits go up through onChange and come back as a new entry, so the owner must apply them for
 * the fields to change. A number of 0 is falsy and therefore leaves both the title and the delete
 * label without a number.
 */
import {Trash2} from 'lucide-react-native';
import type {Ref} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {CountedText} from '../../../Component/forms';
import {PictureGrid} from '../../../Component/PictureGrid';
import {Stepper} from '../../../Component/Stepper';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';
import {type GoodsEntry, withPictures} from './entries';

interface Props {
  entry: GoodsEntry;
  /** Its place among the entries, from 1; 0 when it is the only one. */
  number: number;
  /**
   * Carries just the changed fields, such as {quantity: 3}, for the owner to merge into the entry.
   */
  onChange: (patch: Partial<GoodsEntry>) => void;
  /**
   * Reports the tap and removes nothing, which leaves the owner free to ask first.
   */
  onDelete: () => void;
  onExample: () => void;
  /**
   * Hands the grid itself to the owner, which needs it to learn of pictures not yet sent.
   */
  pictures: Ref<PictureGrid>;
}

/** One of the goods of an order: what it is, what it looks like and how many. */
export const GoodsEditor = ({entry, number, onChange, onDelete, onExample, pictures}: Props) => (
  <View style={s.card}>
    <View style={[s.flexRow, s.aCenter, s.between, {minHeight: 32}]}>
      <Text style={[s.fs_15, s.fw_m, s.c_3]}>商品描述{number || ''}</Text>
      <Touch label={`删除商品${number || ''}`} onPress={onDelete} style={styles.delete}>
        <Trash2 size={17} color={s.color9} />
      </Touch>
    </View>
    <CountedText
      value={entry.goods_material}
      onChange={goods_material => onChange({goods_material})}
      max={200}
      height={66}
      placeholder="花材、数量、颜色和包装，如：红玫瑰11枝，配尤加利叶"
    />
    <View style={[s.flexRow, s.aCenter, s.between, s.mb_8]}>
      <Text style={[s.fs_14, s.c_3]}>商品图片</Text>
      <Touch onPress={onExample} hitSlop={10}>
        <Text style={[s.fs_13, {color: s.colorLink}]}>查看示例</Text>
      </Touch>
    </View>
    <PictureGrid
      ref={pictures}
      pictures={entry.goods_image.map(url => ({url, name: ''}))}
      onChange={images => onChange(withPictures(entry, images))}
      max={9}
      columns={4}
    />
    <View style={[s.flexRow, s.aCenter, s.between, s.mt_8]}>
      <Text style={[s.fs_14, s.c_3]}>数量</Text>
      <Stepper value={Number(entry.quantity)} onChange={quantity => onChange({quantity})} label="商品数量" />
    </View>
  </View>
);

/**
 * The 17-point icon in a 40-point box leaves 11.5 on each side; the negative margin takes back 10,
 * so the icon sits near the edge without a smaller touch area.
 */
const styles = StyleSheet.create({delete: {...s.center, width: 40, height: 40, marginRight: -10}});
