/*
 * Closes a conversation with a card that either asks for a rating or gives thanks for one,
 * depending on `score`. The title is separate because the rating modal shows it as well.
 */
import {StyleSheet, Text, View} from 'react-native';
import * as s from '../../../style';
import {CommentLevelBar} from './CommentLevelBar';
import {levelOf, thanks} from './evaluate';

export const ServiceEndTitle = () => (
  <View style={[s.flexRow, s.center, s.gap_8]}>
    <View style={styles.line} />
    <Text style={[s.fs_15, s.fw_b, s.c_3]}>本次服务已结束</Text>
    <View style={styles.line} />
  </View>
);

interface Props {
  score?: number;
  toComment: (level: number) => void;
}
/** The end of a conversation: an invitation to rate it, or the thanks for that. */
export const ServiceEndCard = ({score, toComment}: Props) => {
  // A missing score or 0 becomes level 0, which is falsy and leads to the invitation. A score of
  // 4.7 is cut to 4 and picks the thanks for 4. The invitation does not store a rating; it just
  // passes the chosen level to `toComment`.
  const level = levelOf(score);
  return (
    <View style={styles.card}>
      <ServiceEndTitle />
      {level ? (
        <Text style={[s.fs_14, s.c_6, s.ta_c]}>{thanks[level]}</Text>
      ) : (
        <>
          <Text style={[s.fs_13, s.c_6, s.ta_c]}>求评价！您的感受对我们超重要！</Text>
          <CommentLevelBar level={0} width={256} callback={chosen => toComment(Number(chosen))} />
        </>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  line: {width: 20, height: 2, borderRadius: 1, backgroundColor: s.colorTheme},
  card: {
    ...s.bgc_w,
    ...s.radius,
    ...s.aCenter,
    alignSelf: 'center',
    minWidth: s.SCREEN_WIDTH - 128,
    padding: 16,
    gap: 12,
    marginVertical: 12,
  },
});
