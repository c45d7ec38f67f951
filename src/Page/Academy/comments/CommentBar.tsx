import {type LucideIcon, MessageCircleMore} from 'lucide-react-native';
import {StyleSheet, View} from 'react-native';
import type {Code} from '../../../model/academy';
import * as s from '../../../style';
import {getNumberToTenThousand, isOn} from '../../../util';
import {MarkButton} from '../MarkButton';
import {SpeakField} from './SpeakField';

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
    <SpeakField onPress={comment} style={s.flex1} />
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
});
