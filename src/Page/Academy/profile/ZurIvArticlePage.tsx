/*
 * Shows one of three fixed texts, chosen by the type the page was opened with. The introduction
 * has its own layout with contacts that can be tapped, while the other two share ArticleText. For
 * the VIP agreement the page also asks whether the membership renews itself, and only then offers
 * a button to end that.
 */
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {Touch} from '../../../Component/Touch';
import {toast} from '../../../host/toast';
import {ArticleType} from '../../../model/academy';
import {callMobile, clipText} from '../../../services/phone';
import {academy_phone, academy_social, ZURIV_WX} from '../../../services/settings';
import * as s from '../../../style';
import type {TeacherRoutes} from '../teacherRoutes';
import {ArticleText} from './ArticleText';
import {introduction, reviewRules, vipAgreement} from './articles';
import {endRenewal, renewsItself} from './renewal';

/**
 * React Native's Text has no indent for a first line, so the spaces are put before the text
 * itself.
 */
const INDENT = ' '.repeat(8);
/**
 * Returns the handler instead of copying at once, so that it can stand in the table of contacts.
 */
const copy = (text: string) => () => {
  clipText(text);
  toast('复制成功');
};
/**
 * Each contact brings its own action: the phone number is called, the other two are copied.
 */
const contacts: [label: string, value: string, press: () => void][] = [
  ['微信号： ', ZURIV_WX, copy(ZURIV_WX)],
  ['电话号码：', academy_phone, () => void callMobile(academy_phone)],
  ['小红书： ', academy_social, copy(academy_social)],
];
const line = [s.fs_14, s.c_6, {lineHeight: 24}];

const Introduction = () => (
  <View style={s.gap_8}>
    {introduction.map(paragraph => (
      <Text key={paragraph} style={line}>
        {INDENT + paragraph}
      </Text>
    ))}
    <Text style={[line, s.fw_b, s.c_3, s.mt_8]}>{INDENT}联系我们/联系合作：</Text>
    {contacts.map(([label, value, press]) => (
      <Touch key={label} onPress={press} style={[s.jCenter, {minHeight: 40}]}>
        <Text style={line}>
          {INDENT + label}
          <Text style={styles.value}>{value}</Text>
        </Text>
      </Touch>
    ))}
  </View>
);

/** One of the academy's fixed texts. With the VIP agreement stands the way out of the monthly renewal. */
export default class ZurIvArticlePage extends Page<TeacherRoutes['ZurIvArticlePage'], {isAuto: boolean}> {
  /**
   * False until the answer has come, so the button never shows before the renewal is known.
   */
  state = {isAuto: false};
  /**
   * A type that is missing, 0 or not a number falls back to AUDIT_ART. Any type other than the
   * introduction and the VIP agreement shows the review rules.
   */
  private type = Number(this.params.type) || ArticleType.AUDIT_ART;

  /**
   * Only the agreement needs this question; the other texts ask nothing. The text is drawn
   * meanwhile, and the button joins it later.
   */
  async componentDidMount() {
    if (this.type === ArticleType.VIP_POL) this.setState({isAuto: !!(await this.latest('auto', renewsItself()))});
  }
  /**
   * The callback given to endRenewal clears the flag, which takes the button away.
   */
  private cancel = () => void this.write(endRenewal(() => this.setState({isAuto: false})));

  render() {
    const {type} = this;
    return (
      <View style={[s.flex1, s.bgc_w]}>
        <NavBar title={String(this.params.title ?? '')} />
        <ScrollView contentContainerStyle={styles.text}>
          {type === ArticleType.INTRODUCTION ? (
            <Introduction />
          ) : (
            <ArticleText article={type === ArticleType.VIP_POL ? vipAgreement : reviewRules} />
          )}
          {this.state.isAuto && <Button look="line" text="取消连续包月" onPress={this.cancel} style={s.mt_24} />}
        </ScrollView>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  text: {padding: 16, paddingBottom: 32 + s.BottomInset},
  value: {textDecorationLine: 'underline', color: s.colorLink},
});
