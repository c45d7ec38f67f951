/*
 * Adds the verdict of a review to the list card. A post with `close_info` gets a round badge over
 * its pictures and a line with the reason below its text; one without it goes through with its
 * props unchanged.
 */
import {StyleSheet, Text, View} from 'react-native';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import {CirclePostListCell, type PostCellProps} from './CirclePostListCell';

/** The same card; it says when a post has failed its review, and why. */
export const CirclePostCell = (props: PostCellProps) => {
  const {close_info, theme_images} = props.listItem;
  if (!close_info) return <CirclePostListCell {...props} />;
  // The badge needs pictures to lie on. Without them the note has to name the failure itself, and
  // gets a second line for it.
  const hasPictures = recordsIn(theme_images).length > 0;
  return (
    <CirclePostListCell
      {...props}
      mark={
        <View style={[s.fill, s.center]}>
          <View style={styles.badge}>
            <Text style={[s.fs_12, s.c_w, s.ta_c]}>{'审核\n失败'}</Text>
          </View>
        </View>
      }
      note={
        <Text numberOfLines={hasPictures ? 1 : 2} style={[s.fs_12, s.c_t]}>
          {!hasPictures && '审核失败 '}失败原因：{close_info}
        </Text>
      }
    />
  );
};

const styles = StyleSheet.create({
  badge: {...s.center, width: 44, height: 44, borderRadius: 22, backgroundColor: 'rgba(0,0,0,0.6)'},
});
