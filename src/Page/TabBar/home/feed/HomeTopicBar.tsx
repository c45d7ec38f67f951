/*
 * Draws a row of topics that scrolls sideways over a background picture, each leading to the list
 * of its posts. It keeps no state: the caller passes the records, and an empty list leaves the
 * bare background.
 */
import {Image, ScrollView, StyleSheet, Text, View} from 'react-native';
import {PlaceholderImage} from '../../../../Component/PlaceholderImage';
import {Touch} from '../../../../Component/Touch';
import {imageUrl} from '../../../../host/images';
import {PushToPage} from '../../../../navigation';
import * as s from '../../../../style';

export interface TopicRecord {
  thclass_id?: string;
  thclass_name?: string;
  thclass_image?: string;
  /** How many have taken part, by either name. */
  partake_people_nums?: number | string;
  hs_theme_count?: number | string;
}

/**
 * The defaults build on each other, so hs_theme_count has to be taken out before
 * partake_people_nums. With only hs_theme_count 30 the line says 30, with neither it says 0, and a
 * partake_people_nums of 0 stays 0.
 */
const Topic = ({
  topic: {thclass_id, thclass_name = '', thclass_image, hs_theme_count = 0, partake_people_nums = hs_theme_count},
}: {
  topic: TopicRecord;
}) => (
  <Touch
    onPress={() => PushToPage('NewTopiclist', {thclass_id, thclass_name})}
    style={[s.flexRow, s.aCenter, s.gap_8, styles.topic]}
  >
    <PlaceholderImage url={thclass_image} style={styles.picture} />
    <View style={s.flex1}>
      <Text numberOfLines={1} style={[s.fs_13, s.fw_m, s.c_3]}>
        #{thclass_name}
      </Text>
      <Text numberOfLines={1} style={[s.fs_11, s.c_9, {marginTop: 2}]}>
        {partake_people_nums}人参与了此话题
      </Text>
    </View>
  </Touch>
);

/** What the florists talk about at the moment. */
export const HomeTopicBar = ({data}: {data: TopicRecord[]}) => (
  <View style={styles.bar}>
    <Image source={{uri: imageUrl('zq_home/home_hsq_topic_bg.png')}} resizeMode="cover" style={s.fill} />
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={[s.aCenter, {paddingLeft: 12, paddingRight: 10}]}
    >
      {data.map((topic, index) => (
        <Topic key={index} topic={topic} />
      ))}
    </ScrollView>
  </View>
);

/**
 * Content of a sideways scroller has no width limit of its own; the fixed width of a topic is what
 * cuts long names to one line.
 */
const styles = StyleSheet.create({
  bar: {height: s.px2dp(55), overflow: 'hidden'},
  topic: {width: s.px2dp(172), height: '100%', paddingRight: 6},
  picture: {width: s.px2dp(40), height: s.px2dp(40), borderRadius: 6, backgroundColor: '#EEEEEE'},
});
