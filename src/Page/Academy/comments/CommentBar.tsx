import {type LucideIcon, MessageCircleMore, Pencil} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../Component/Touch';
import type {Code} from '../../../model/academy';
import * as s from '../../../style';
import {getNumberToTenThousand, isOn} from '../../../util';
import {MarkButton} from '../MarkButton';

interface Props {
  comments?: Code;
  /** Opens the box for a comment. */
  comment: () => void;
  /** What else can be done with what is read: like it, or keep it. */
  mark: {Icon: LucideIcon; name: string; on?: Code; count?: Code; press: () => void};
}
const counted = (word: string, count?: Code) => (Number(count) > 0 ? getNumberToTenThousand(Number(count)) : word);

/** Stays below an article or a post. */
export const CommentBar = ({comments, comment, mark: {Icon, name, on, count, press}}: Props) => (
  <View style={styles.bar}>
    <Touch onPress={comment} style={styles.field}>
      <Pencil size={14} color={s.color9} />
      <Text style={[s.fs_14, s.c_9]}>说点什么...</Text>
    </Touch>
    <MarkButton Icon={MessageCircleMore} label="评论" text={counted('评论', comments)} onPress={comment} />
    <MarkButton Icon={Icon} label={name} text={counted(name, count)} on={isOn(on)} onPress={press} />
  </View>
);

const styles = StyleSheet.create({
  bar: {
    ...s.bgc_w,
    ...s.br_t,
    ...s.flexRow,
    ...s.aCenter,
    gap: 10,
    paddingHorizontal: 12,
    paddingBottom: s.BottomInset,
  },
  field: {
    ...s.flex1,
    ...s.flexRow,
    ...s.aCenter,
    ...s.bgc_bg,
    gap: 6,
    height: 38,
    borderRadius: 19,
    paddingHorizontal: 14,
  },
});
