import {UsersRound} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {Tabs} from '../../../Component/Tabs';
import type {Code} from '../../../model/academy';
import * as s from '../../../style';

interface Props {
  index: number;
  onChange: (index: number) => void;
  /** How many comments there are, and how many have learned with it. */
  comments: number;
  learners?: Code;
}

/** The lesson in words or what is said about it, beside how many have learned with it. */
export const HyLessonDetailTabBar = ({index, onChange, comments, learners}: Props) => (
  <View style={[s.bgc_w, s.border_b, s.flexRow, s.aCenter]}>
    <Tabs
      tabs={['详情', '讨论']}
      counts={[undefined, comments]}
      index={index}
      onChange={onChange}
      style={styles.tabs}
    />
    <View style={[s.flex1, s.flexRow, s.aCenter, s.jEnd, styles.learners]}>
      <UsersRound size={14} color={s.color9} />
      <Text numberOfLines={1} style={[s.fs_12, s.c_9]}>
        {learners || '0'}人参与学习
      </Text>
    </View>
  </View>
);

const styles = StyleSheet.create({tabs: {width: 168}, learners: {gap: 4, paddingRight: 12}});
