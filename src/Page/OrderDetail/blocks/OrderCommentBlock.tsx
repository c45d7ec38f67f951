import {memo, useRef} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {ImagePagerModal} from '../../../Component/ImagePagerModal';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {imageUrl, zq_image_default_url} from '../../../host/images';
import * as s from '../../../style';
import {keyValueNotNull, recordsIn} from '../../../util';
import type {OrderEvalData} from '../records';
import {Section} from './Fact';

const levels: Record<string, {text: string; colour: string; picture: string}> = {
  0: {text: '好评', colour: s.colorTheme, picture: 'OrderComment_comment_good.png'},
  1: {text: '中评', colour: '#F0781E', picture: 'OrderComment_comment_medium.png'},
  2: {text: '差评', colour: s.color6, picture: 'OrderComment_comment_bad.png'},
};

/** What the releaser said about the shop; nothing before that. */
export const OrderCommentBlock = memo(
  ({data}: {data?: OrderEvalData | null}) => {
    const viewer = useRef<ImagePagerModal>(null);
    if (!data || !keyValueNotNull(data)) return null;
    const level = levels[String(data.type ?? '')];
    const pictures = recordsIn(data.comment_img);
    const view = (index: number) =>
      viewer.current?.show(
        pictures.map(({real_img}) => ({url: real_img ?? ''})),
        index,
      );
    return (
      <Section title="订单评价">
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
        {pictures.length > 0 && (
          <View style={[s.flexRow, s.flexWrap, s.gap_8]}>
            {pictures.map(({img}, at) => (
              <Touch key={at} role="imagebutton" label={`查看第${at + 1}张评价图片`} onPress={() => view(at)}>
                <PlaceholderImage url={img || zq_image_default_url} style={styles.picture} />
              </Touch>
            ))}
          </View>
        )}
        <ImagePagerModal ref={viewer} />
      </Section>
    );
  },
  (before, now) => JSON.stringify(before.data) === JSON.stringify(now.data),
);

const PICTURE = (s.SCREEN_WIDTH - 74) / 3;
const styles = StyleSheet.create({
  avatar: {width: 36, height: 36, borderRadius: 18},
  level: {width: 12, height: 12},
  text: {lineHeight: 21, marginVertical: 8},
  picture: {width: PICTURE, height: PICTURE, borderRadius: 6},
});
