import {Text, View} from 'react-native';
import * as s from '../../../style';
import type {Article} from './articles';

/** One of the academy's fixed texts. */
export const ArticleText = ({article}: {article: Article}) => (
  <View style={{gap: 18}}>
    {article.map(([heading, ...paragraphs]) => (
      <View key={heading} style={s.gap_8}>
        <Text accessibilityRole="header" style={[s.fs_16, s.fw_m, s.c_3]}>
          {heading}
        </Text>
        {paragraphs.map(paragraph => (
          <Text key={paragraph} style={[s.fs_14, s.c_6, {lineHeight: 23}]}>
            {paragraph}
          </Text>
        ))}
      </View>
    ))}
  </View>
);
