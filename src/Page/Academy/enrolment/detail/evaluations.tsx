/*
 * Draws what the evaluation list of a class is made of: chips that narrow it by grade, and the row
 * for one evaluation. Neither part keeps state. The chosen grade comes in as `value` and a tap
 * leaves through `callback`, so the parent has to pass the new grade back before the chips show
 * it. The row gets its record and its place in the list, and hands its pictures to the shared
 * pager.
 */
import {Image, StyleSheet, Text, View} from 'react-native';
import {Chips} from '../../../../Component/Chips';
import {showPictures} from '../../../../Component/ImagePagerModal';
import {PlaceholderImage} from '../../../../Component/PlaceholderImage';
import {Touch} from '../../../../Component/Touch';
import {zq_image_default_avatar_url, zq_image_default_url} from '../../../../host/images';
import type {RecruitDetail} from '../../../../model/enrolment';
import * as s from '../../../../style';
import {recordsIn} from '../../../../util';
import type {Evaluation} from '../api';

/** Which evaluations are asked for. */
export const commentType = {ALL: 0, GOOD: 1, BAD: 2} as const;

interface FilterProps {
  data: RecruitDetail;
  value: number;
  callback: (grade: number) => void;
}
export const HyRecruitEvalFilter = ({data, value, callback}: FilterProps) => {
  const filters: [grade: number, name: string, count: unknown][] = [
    [commentType.ALL, '全部', data.eval_all_count],
    [commentType.GOOD, '好评', data.eval_goods_count],
    [commentType.BAD, '中/差评', data.eval_bad_count],
  ];
  // The count is compared as a number but printed as it came, so "12" gives 好评(12), while 0, null
  // or a missing count leaves the bare name.
  const options = filters.map(([grade, name, count]) => ({
    value: grade,
    label: Number(count) > 0 ? `${name}(${count})` : name,
  }));
  return <Chips options={options} value={value} onChange={callback} />;
};

interface ItemProps {
  data: Evaluation;
  /**
   * The last row goes without the line that parts it from the next one.
   */
  isLast: boolean;
}
/** What one learner says. */
export const HyRecruitEvalItem = ({data, isLast}: ItemProps) => {
  const pictures = recordsIn(data.img);
  // Built from the same array, in the same order, as the thumbnails below, so the index of a
  // tapped thumbnail is also its page in the pager. Filtering one list and not the other would
  // open the wrong picture.
  const large = pictures.map(({img}) => ({url: img}));
  // Avatar, text and thumbnail fall back with `||`, so an empty string gets the default as well.
  return (
    <View style={[s.bgc_w, s.flexRow, s.gap_12, styles.row]}>
      <Image source={{uri: data.member_avatar || zq_image_default_avatar_url}} style={styles.avatar} />
      <View style={[s.flex1, s.gap_8, styles.text, !isLast && s.border_b]}>
        <Text style={[s.fs_14, s.c_3]}>{data.member_name ?? ''}</Text>
        <Text style={[s.fs_14, s.c_6, {lineHeight: 21}]}>{data.content || '此用户没有填写评价内容'}</Text>
        {pictures.length > 0 && (
          <View style={[s.flexRow, s.flexWrap, s.gap_8]}>
            {pictures.map(({thumb_img}, at) => (
              <Touch
                key={at}
                role="imagebutton"
                label={`查看第${at + 1}张图片`}
                onPress={() => showPictures(large, at)}
              >
                <PlaceholderImage url={thumb_img || zq_image_default_url} style={styles.picture} />
              </Touch>
            ))}
          </View>
        )}
        <Text style={[s.fs_12, s.c_9]}>{data.add_time ?? ''}</Text>
      </View>
    </View>
  );
};

/**
 * The space below a row belongs to the text column, not to the row, so the dividing line sits at
 * the row's bottom edge and starts beside the avatar.
 */
const styles = StyleSheet.create({
  row: {paddingHorizontal: 16, paddingTop: 14},
  avatar: {width: 36, height: 36, borderRadius: 18, backgroundColor: s.colorBg},
  text: {paddingBottom: 14},
  picture: {width: 78, height: 78, borderRadius: 6, backgroundColor: s.colorBg},
});
