import {Image, ScrollView, StyleSheet, Text, View} from 'react-native';
import {PlaceholderImage} from '../../../../Component/PlaceholderImage';
import {Touch} from '../../../../Component/Touch';
import {imageUrl} from '../../../../host/images';
import {PushToPage} from '../../../../navigation';
import {aCenter, c_3, c_9, fill, flex1, flexRow, fs_11, fs_13, fw_m, gap_8, px2dp} from '../../../../style';

export interface TopicRecord {
  thclass_id?: string;
  thclass_name?: string;
  thclass_image?: string;
  partake_people_nums?: number | string;
}

const Topic = ({topic: {thclass_id, thclass_name = '', thclass_image, partake_people_nums}}: {topic: TopicRecord}) => (
  <Touch
    label={`#${thclass_name}`}
    onPress={() => PushToPage('NewTopiclist', {thclass_id, thclass_name})}
    style={[flexRow, aCenter, gap_8, styles.topic]}
  >
    <PlaceholderImage url={thclass_image} style={styles.picture} />
    <View style={flex1}>
      <Text numberOfLines={1} style={[fs_13, fw_m, c_3]}>
        #{thclass_name}
      </Text>
      <Text numberOfLines={1} style={[fs_11, c_9, {marginTop: 2}]}>
        {partake_people_nums ?? 0}人参与了此话题
      </Text>
    </View>
  </Touch>
);

/** What the florists talk about at the moment. */
export const HomeTopicBar = ({data}: {data: TopicRecord[]}) => (
  <View style={styles.bar}>
    <Image source={{uri: imageUrl('zq_home/home_hsq_topic_bg.png')}} resizeMode="cover" style={fill} />
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={[aCenter, {paddingLeft: 12, paddingRight: 10}]}
    >
      {data.map((topic, index) => (
        <Topic key={index} topic={topic} />
      ))}
    </ScrollView>
  </View>
);

const styles = StyleSheet.create({
  bar: {height: px2dp(55), overflow: 'hidden'},
  topic: {width: px2dp(172), height: '100%', paddingRight: 6},
  picture: {width: px2dp(40), height: px2dp(40), borderRadius: 6, backgroundColor: '#EEEEEE'},
});
