import {StyleSheet, Text, View} from 'react-native';
import {gradeWithSize} from '../../../model/flowerGrade';
import * as s from '../../../style';
import {LabelText, LabelTextType} from './LabelText';

interface Flowers {
  flower_head?: string;
  maturity?: string;
  specifications?: string;
  goods_description?: string;
}
/** How many heads a stem has, and how far they are open. */
export const FlowerTags = ({goods: {flower_head, maturity}}: {goods: Flowers}) =>
  flower_head || maturity ? (
    <View style={[s.flexRow, s.flexWrap, {gap: 6}]}>
      <LabelText data={flower_head} type={LabelTextType.BLUE_TEXT} />
      <LabelText data={maturity} type={LabelTextType.BLUE_TEXT} />
    </View>
  ) : null;

/** What is told of flowers that somebody looks for: tags, grade, and what a bunch holds. */
export const FlowerFacts = ({goods, unit}: {goods: Flowers; unit: string}) => {
  const grade = gradeWithSize(goods);
  return (
    <>
      <FlowerTags goods={goods} />
      {!!(grade || unit) && (
        <View style={[s.flexRow, s.aCenter, {gap: 6}]}>
          {!!grade && <Text style={[s.fs_12, s.c_6, {flexShrink: 1}]}>{grade}</Text>}
          {!!grade && !!unit && <View style={styles.bar} />}
          {!!unit && <Text style={[s.fs_12, s.c_6, {flexShrink: 0}]}>{unit}</Text>}
        </View>
      )}
    </>
  );
};

const styles = StyleSheet.create({bar: {width: 1, height: 10, backgroundColor: '#CCCCCC'}});
