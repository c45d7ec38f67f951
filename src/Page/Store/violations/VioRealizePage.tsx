import {View} from 'react-native';
import {ask} from '../../../api/ask';
import {HtmlArticle} from '../../../Component/HtmlArticle';
import {RecordPage} from '../../../Component/RecordPage';
import * as s from '../../../style';

/** The rules article as a record, for the server sends a bare text. */
export const askRules = async () => {
  const answer = await ask('violation/violation_article');
  return answer.ok ? {...answer, data: {html: answer.data ?? ''}} : answer;
};

/** What the platform holds against shops, and what that costs. */
export default class VioRealizePage extends RecordPage<object, {html: string}> {
  protected title = '了解更多';
  protected load = askRules;
  protected draw({html}: {html: string}) {
    return (
      <View style={[s.card, {marginHorizontal: 3, marginVertical: 8}]}>
        <HtmlArticle html={html} width={s.SCREEN_WIDTH - 54} />
      </View>
    );
  }
}
