import {StyleSheet, Text, View} from 'react-native';
import * as s from '../../../style';

const DEALER = {tag: '鲜花经销商', color: s.colorTheme, ground: '#FEF2F2'};
/** Who speaks, by the words that name him in a title; the first that fits. */
const speakers = [
  {word: '接单方', tag: '接单方', color: '#12A205', ground: '#E6F6E5'},
  {word: '鲜花经销商', ...DEALER},
  {word: '下单方', ...DEALER},
  {word: '处理意见', tag: '平台', color: '#2F85FC', ground: '#EAF3FF', stays: true},
];

/** Who speaks, and what is left of the title without him. */
export function speakerOf(title = '') {
  const speaker = speakers.find(({word}) => title.includes(word));
  const rest = speaker && !speaker.stays ? title.replace(speaker.word, '') : title;
  return {speaker, text: rest || '协商历史'};
}

/** The head of a word in a case: who said it, what it is and when. */
export const WordTitle = ({title, time}: {title?: string; time?: string}) => {
  const {speaker, text} = speakerOf(title);
  return (
    <View style={[s.gap_4, s.mb_4]}>
      <View style={[s.flexRow, s.aCenter, s.gap_8]}>
        {speaker && (
          <Text style={[s.fs_12, styles.tag, {color: speaker.color, backgroundColor: speaker.ground}]}>
            {speaker.tag}
          </Text>
        )}
        <Text accessibilityRole="header" style={[s.flex1, s.fs_16, s.fw_b, s.c_3]}>
          {text}
        </Text>
      </View>
      <Text style={[s.fs_12, s.c_6]}>{time}</Text>
    </View>
  );
};

const styles = StyleSheet.create({tag: {lineHeight: 20, paddingHorizontal: 6, borderRadius: 4, overflow: 'hidden'}});
