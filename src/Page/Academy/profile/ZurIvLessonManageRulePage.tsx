/*
 * Shows the article `lessonRules` as a scrolling page under a title bar, with room below the text
 * for the screen's bottom inset.
 */
import {ScrollView, View} from 'react-native';
import {NavBar} from '../../../Component/NavBar';
import * as s from '../../../style';
import {ArticleText} from './ArticleText';
import {lessonRules} from './articles';

/** What florists agree to before they teach. */
export default function ZurIvLessonManageRulePage() {
  return (
    <View style={[s.flex1, s.bgc_w]}>
      <NavBar title="花艺课程管理规则" />
      <ScrollView contentContainerStyle={{padding: 16, paddingBottom: 32 + s.BottomInset}}>
        <ArticleText article={lessonRules} />
      </ScrollView>
    </View>
  );
}
