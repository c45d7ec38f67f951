import {ScrollView} from 'react-native';
import {ask} from '../../../api/ask';
import {HtmlArticle} from '../../../Component/HtmlArticle';
import {NavBar} from '../../../Component/NavBar';
import {RecordPage} from '../../../Component/RecordPage';
import * as s from '../../../style';
import type {DepositRules} from '../api';
/** Makes the sizes in the platform's text fit a phone. Only tags are changed, never numbers in the text itself. */
export const forPhone = (html = '') =>
  html.replace(/<[^>]*>/g, tag => tag.replaceAll('26', '15').replaceAll('48', '24').replaceAll('h1', 'h3'));

/** Why shops pay a deposit and how it comes back, in the platform's words. */
export default class DepositWhyRulePage extends RecordPage<object, DepositRules> {
  protected title = '为什么要缴纳保证金&提取规则';
  protected contentStyle = s.bgc_w;
  protected scrolls = false;

  protected load = () => ask('finance_new/deposit_pre', {platfrom: s.isIOS() ? 'ios' : 'android'});
  protected head = (rules: DepositRules | null) => <NavBar title={rules?.title || this.title} titleSize={14} />;
  protected draw = ({content}: DepositRules) => (
    <ScrollView contentContainerStyle={{padding: 10, paddingBottom: s.BottomInset + 24}}>
      <HtmlArticle html={forPhone(content)} />
    </ScrollView>
  );
}
