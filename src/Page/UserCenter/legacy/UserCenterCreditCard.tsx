/*
 * Puts a credit card below the inherited header. The score passes through `getUserCreditScore`,
 * whose grade, word and colour fill the left half, while two links lead to the receiving state and
 * the shop's details. The state and its handler come from `UserCenterHeader`, so a change there
 * shows here too.
 */
import {ChevronRight} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../Component/Touch';
import {NativeApi} from '../../../host/NativeApi';
import {PushToPage, withLimit} from '../../../navigation';
import * as s from '../../../style';
import {UserCenterHeader} from '../cards/UserCenterHeader';

/** What a credit score is called. */
export function getUserCreditScore(score: unknown): {grade: string; word: string; color: string} {
  // Only a missing score is left ungraded. A text that is no number counts as 0 and gets the
  // lowest grade.
  if (score === undefined) return {grade: '--', word: '', color: s.color9};
  const points = Number(score) || 0;
  // Both limits belong to the better grade: 80 is 优, 79 and 60 are 良, and 59 is 差.
  if (points >= 80) return {grade: '优', word: '优秀', color: s.colorHcTheme};
  return points >= 60
    ? {grade: '良', word: '良好', color: s.colorWarn}
    : {grade: '差', word: '较差', color: s.colorTheme};
}

/** A receiving shop on the earlier page: how it stands, its score and what it has done. */
export class UserCenterCreditCard extends UserCenterHeader {
  /**
   * Goes by the `isLogin` of the props, the same flag that hides the score from a guest.
   */
  private member = (act: () => void) => () => (this.props.isLogin ? act() : NativeApi.getLoginfo());

  render() {
    const {data, isLogin} = this.props;
    // Without a record the score is undefined, so the circle shows two dashes in grey.
    const {grade, word, color} = getUserCreditScore(data?.store_credit_points);
    return (
      <View>
        {super.render()}
        <View style={[s.flexRow, s.flexWrap, s.aCenter, s.gap_8, styles.card]}>
          <Touch
            style={[s.flexRow, s.aCenter, s.gap_8, {flexGrow: 1}]}
            onPress={this.member(() => PushToPage('CreditPointsPage'))}
          >
            <View style={[s.center, styles.grade, {borderColor: color}]}>
              <Text style={[s.fs_14, s.fw_b, {color}]}>{grade}</Text>
            </View>
            <View>
              <Text style={[s.fs_13, s.c_3]}>信用分 {isLogin ? String(data?.store_credit_points ?? '--') : '--'}</Text>
              <Text style={[s.fs_11, {color}]}>{word}</Text>
            </View>
          </Touch>
          <Link text={this.isClosed ? '接单已关闭' : '接单状态'} onPress={this._storeReceiveStatusOnPress} />
          <Link
            text="店铺资料"
            onPress={this.member(() => withLimit('store_setting', () => PushToPage('OpenShopPage', {type: 1})))}
          />
        </View>
      </View>
    );
  }
}
/**
 * Declared after the class that draws it, which works because `render` runs only once the whole
 * module has been loaded.
 */
const Link = ({text, onPress}: {text: string; onPress: () => void}) => (
  <Touch style={[s.flexRow, s.aCenter]} hitSlop={8} onPress={onPress}>
    <Text style={[s.fs_12, s.c_6]}>{text}</Text>
    <ChevronRight size={12} color={s.color9} />
  </Touch>
);

/**
 * The circle has a border width but no colour here, since `render` adds the colour of the grade.
 */
const styles = StyleSheet.create({
  card: {...s.bgc_w, ...s.radius, marginTop: 12, padding: 12},
  grade: {width: 34, height: 34, borderRadius: 17, borderWidth: 2},
});
