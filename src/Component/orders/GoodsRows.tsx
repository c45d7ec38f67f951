import {ChevronDown, ChevronUp} from 'lucide-react-native';
import {type ReactNode, useState} from 'react';
import {Text, View} from 'react-native';
import {zq_image_default_url} from '../../host/images';
import type {OrderGoods} from '../../model/order';
import * as s from '../../style';
import {recordsIn, textsIn} from '../../util';
import {showPictures} from '../ImagePagerModal';
import {Touch} from '../Touch';
import {GoodsRow} from './GoodsRow';

interface Props {
  goods?: OrderGoods[];
  source?: string;
  /** A tap on a picture shows it over the whole screen. */
  opensPictures?: boolean;
  /** Tags under one of the rows. */
  tags?: (row: {at: number; isFirst: boolean; isLast: boolean}) => ReactNode;
  /** Tags of the whole order, beside the toggle. */
  labels?: ReactNode;
  /** All goods show from the start. */
  isOpen?: boolean;
  /** For a list that remembers it. */
  onOpen?: (isOpen: boolean) => void;
}

/** The goods of an order: the first one, and the others when asked for. */
export const GoodsRows = ({goods, source, opensPictures, tags, labels, isOpen = false, onOpen}: Props) => {
  const [open, setOpen] = useState(isOpen);
  const all = recordsIn(goods);
  const shown = open ? all : all.slice(0, 1);
  const toggle = () => {
    setOpen(!open);
    onOpen?.(!open);
  };
  return (
    <View style={s.gap_8}>
      {shown.map((each, at) => {
        const pictures = textsIn(each.goods_image_picture).map(url => ({url: url || zq_image_default_url}));
        return (
          <GoodsRow
            key={at}
            goods={each}
            source={source}
            size={60}
            onPicture={opensPictures && pictures.length ? () => showPictures(pictures) : undefined}
          >
            {tags?.({at, isFirst: at === 0, isLast: at === shown.length - 1})}
          </GoodsRow>
        );
      })}
      {(all.length > 1 || !!labels) && (
        <View style={[s.flexRow, s.aCenter, s.between, s.gap_8]}>
          <View style={s.flex1}>{labels}</View>
          {all.length > 1 && (
            <Touch quick onPress={toggle} hitSlop={8} style={[s.flexRow, s.aCenter, s.gap_4, {minHeight: 24}]}>
              <Text style={[s.fs_12, s.c_6]}>{open ? '收起' : `还有${all.length - 1}件商品`}</Text>
              {open ? <ChevronUp size={13} color={s.color6} /> : <ChevronDown size={13} color={s.color6} />}
            </Touch>
          )}
        </View>
      )}
    </View>
  );
};
