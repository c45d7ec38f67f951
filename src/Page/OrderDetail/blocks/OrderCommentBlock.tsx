/*
 * Draws the rating card of an order: who rated it and when, a coloured verdict, the words, and a
 * row of pictures. Thumbnails and full pictures are both mapped from one list, so position 2 in
 * the row is position 2 in the viewer. The memo comparison goes by the content of `data`, so a
 * reload that brings an equal record does not draw the card again.
 */
import {memo} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {FactLink, Section} from '../../../Component/Fact';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {imageUrl, zq_image_default_url} from '../../../host/images';
import * as s from '../../../style';
import {keyValueNotNull, recordsIn} from '../../../util';
import type {OrderEvalData} from '../records';
import {PictureRow} from './PictureRow';

/**
 * Looked up by the text of `type`. A key that is not here yields undefined at run time, although
 * the Record type does not say so; the verdict is therefore tested before it is drawn.
 */
const levels: Record<string, {text: string; colour: string; picture: string}> = {
  0: {text: '好评', colour: s.colorTheme, picture: 'OrderComment_comment_good.png'},
  1: {text: '中评', colour: s.colorWarn, picture: 'OrderComment_comment_medium.png'},
  2: {text: '差评', colour: s.color6, picture: 'OrderComment_comment_bad.png'},
};

/** What the releaser said about the shop; nothing before that. */
export const OrderCommentBlock = memo(
  ({data, onMore}: {data?: OrderEvalData | null; onMore?: () => void}) => {
    if (!data || !keyValueNotNull(data)) return null;
    // `??` keeps a numeric 0, which becomes the key '0' and reads 好评; `||` would lose it. A
    // missing type gives '' and so no verdict, while the rest of the card stays.
    const level = levels[String(data.type ?? '')];
    const pictures = recordsIn(data.comment_img);
    return (
      <Section title="订单评价" right={onMore && <FactLink text="双方评价" onPress={onMore} />}>
        <View style={[s.flexRow, s.aCenter, s.gap_8]}>
          <PlaceholderImage url={data.member_avatar || zq_image_default_url} style={styles.avatar} />
          <View style={s.flex1}>
            <Text numberOfLines={1} style={[s.fs_14, s.c_3]}>
              {data.seval_membername}
            </Text>
            <Text numberOfLines={1} style={[s.fs_12, s.c_9]}>
              {data.seval_addtime}
            </Text>
          </View>
          {level && (
            <View style={[s.flexRow, s.aCenter, s.gap_4]}>
              <Text style={[s.fs_13, {color: level.colour}]}>{level.text}</Text>
              <Image source={{uri: imageUrl(level.picture)}} style={styles.level} />
            </View>
          )}
        </View>
        <Text style={[s.fs_14, s.c_3, styles.text]}>{data.seval_comment || '此用户没有填写评价描述。'}</Text>
        <PictureRow
          urls={pictures.map(({img}) => img ?? '')}
          full={pictures.map(({real_img}) => real_img ?? '')}
          columns={3}
          name="评价图片"
        />
      </Section>
    );
  },
  (before, now) => JSON.stringify(before.data) === JSON.stringify(now.data),
);

/**
 * The radius is half of 36, which makes the avatar a circle.
 */
const styles = StyleSheet.create({
  avatar: {width: 36, height: 36, borderRadius: 18},
  level: {width: 12, height: 12},
  text: {lineHeight: 21, marginVertical: 8},
});
