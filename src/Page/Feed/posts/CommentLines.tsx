/*
 * Draws comments as one line each and gives the tapped one back to the caller, which decides what
 * answering and deleting do.
 */
import {StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../Component/Touch';
import {AppLoginInfo} from '../../../globals';
import * as s from '../../../style';
import {type CircleComment, isSame} from './post';

interface Props {
  comments: readonly CircleComment[];
  onAnswer: (comment: CircleComment) => void;
  /** Runs when the member taps his own comment. */
  onRemove: (comment: CircleComment) => void;
}

/** Who said what to whom. A tap answers, or deletes one's own words. */
export const CommentLines = ({comments, onAnswer, onRemove}: Props) => (
  <View style={styles.box}>
    {comments.map((comment, at) => {
      // `isSame` compares ids as strings, so 7 and '7' match, but two empty ids do not. Without a
      // login there is no member id, hence no comment counts as one's own and a tap always
      // answers. A comment that came without an author is treated the same way.
      const isOwn = isSame(comment.member_id, AppLoginInfo?.member_id);
      return (
        <Touch key={comment.reply_id ?? at} onPress={() => (isOwn ? onRemove : onAnswer)(comment)} style={styles.line}>
          <Text style={[s.fs_13, s.c_3, {lineHeight: 20}]}>
            <Text style={styles.name}>{comment.member_name}</Text>
            {!!comment.to_member_name && (
              <>
                {' 回复 '}
                <Text style={styles.name}>{comment.to_member_name}</Text>
              </>
            )}
            ：{comment.reply_content}
          </Text>
        </Touch>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  box: {...s.bgc_bg, borderRadius: 6, paddingHorizontal: 10, paddingVertical: 4},
  line: {...s.jCenter, minHeight: 32, paddingVertical: 4},
  name: {color: '#4A6A9B'},
});
