/*
 * Draws the card with the points for a shop's data, its certificates and its deposit. A table
 * describes the rows: which fields hold the score and the full score, and which page earns the
 * points. `render` filters and draws the rows, and `state_` fills their last column: the shop
 * itself gets a mark or a button to that page, a visitor one of two pictures. The button hands
 * `refresh` to the page as its callback, by which the card can get new data.
 */
import isEqual from 'fast-deep-equal';
import {Image, StyleSheet, Text, View} from 'react-native';
import {Acting} from '../../../Component/Acting';
import {Button} from '../../../Component/Button';
import {Touch} from '../../../Component/Touch';
import {imageUrl, ossImageUrl} from '../../../host/images';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {
  type CreditCardProps,
  cardStyle,
  Gain,
  points,
  reports,
  Score,
  ScoreTitle,
  type StorePointData,
} from './creditData';
import {Question} from './Question';

export const BaseScoreKey = {
  StoreData: 'storeData',
  RealName: 'realName',
  BusinessLicense: 'businessLicense',
  Deposit: 'deposit',
} as const;
/**
 * The union of the values above. It may share the object's name because types and values are
 * looked up separately.
 */
type BaseScoreKey = (typeof BaseScoreKey)[keyof typeof BaseScoreKey];

/**
 * `score` is looked up in `credit_info` and `full` in its `total_point_data`. The two can
 * therefore have the same name, as in the row for the business licence, and still give different
 * numbers.
 */
interface Item {
  key: BaseScoreKey;
  label: string;
  score: string;
  full: string;
  /** The line shows only once it has brought points. */
  hides?: boolean;
  action: string;
  open: (callback: () => void) => void;
}
/**
 * The rows show in this order. The deposit has to stay last, since `render` leaves out the line
 * below a row by that key and not by its position.
 */
const items: Item[] = [
  {
    key: BaseScoreKey.StoreData,
    label: '完善店铺资料',
    score: 'store_data_point',
    full: 'store_data_total_point',
    hides: true,
    action: '去完善',
    open: callback => PushToPage('OpenShopPage', {callback}),
  },
  {
    key: BaseScoreKey.RealName,
    label: '实名认证',
    score: 'name_auth_point',
    full: 'name_auth_total_point',
    hides: true,
    action: '去认证',
    open: callback => PushToPage('NewAuthCard', {callback}),
  },
  {
    key: BaseScoreKey.BusinessLicense,
    label: '营业执照认证',
    score: 'store_auth_point',
    full: 'store_auth_point',
    action: '去认证',
    open: callback => PushToPage('V1AuthenticationPage', {callback, status_type: 1}),
  },
  {
    key: BaseScoreKey.Deposit,
    label: '保证金',
    score: 'security_deposit_point',
    full: 'security_total_point',
    action: '去缴纳',
    open: callback => PushToPage('V2DepositRechargePage', {callback}),
  },
];

interface Props extends CreditCardProps {
  pointData: StorePointData;
  /** Reads the credit data again. */
  refresh: () => void;
}

/** What a shop's papers and deposit bring, and the way to what is missing. */
export class CreditBaseScoreCard extends Acting<Props> {
  /**
   * Compares by content. A new `refresh` or `isSelf` alone does not redraw the card, so the
   * buttons keep the `refresh` of the last drawing.
   */
  shouldComponentUpdate({data, pointData}: Props) {
    return !isEqual(data, this.props.data) || !isEqual(pointData, this.props.pointData);
  }

  private get info() {
    return this.props.data.credit_info ?? {};
  }
  private get full() {
    return this.info.total_point_data ?? {};
  }

  /**
   * A row with an entry here gets the question mark and reacts to a tap; the others have neither.
   * The texts are built on the tap, so the deposit's total is the one known then.
   */
  private explain: Partial<Record<BaseScoreKey, () => void>> = {
    // The total comes from the data, but the steps are fixed text: a changed scale has to be
    // written here too. By these steps a deposit of 2500 brings 6 points.
    [BaseScoreKey.Deposit]: () =>
      void this.tell({
        title: '保证金',
        ok: '我知道了',
        text: `保证金总分为${points(this.full.security_total_point)}分，具体规则为:
保证金≥3000元：8分
2000元≤保证金＜3000元：6分
1000元≤保证金＜2000元：4分
99元≤保证金＜1000元：2分
保证金＜99元：0分`,
      }),
    [BaseScoreKey.StoreData]: () =>
      void this.tell({
        title: '完善店铺资料',
        ok: '我知道了',
        text: (
          <Text>
            需要完善的店铺资料包括：
            <Text style={s.c_3}>店铺门头照、店铺名称、店铺地址、店铺简介、店铺环境照</Text>。
          </Text>
        ),
      }),
  };

  private state_({key, score, full, action, open}: Item) {
    const {isSelf, refresh} = this.props;
    const has = points(this.info[score]);
    // Without the first test a full score of 0 would count as reached with 0 points.
    const isDone = points(this.full[full]) > 0 && has >= points(this.full[full]);
    if (isSelf)
      return isDone ? (
        <Image source={{uri: ossImageUrl('CreditPointsPage_base_complete.png')}} style={styles.done} />
      ) : (
        <Button small colors={[s.colorLink, s.colorLink]} text={action} onPress={() => open(refresh)} />
      );
    const [yes, no] =
      key === BaseScoreKey.Deposit
        ? ['NewCreditPoints_PayOver.png', 'NewCreditPoints_NotPayOVer.png']
        : ['NewCreditPoints_Finished.png', 'NewCreditPoints_Unfinished.png'];
    // For a visitor any points make the deposit count as paid: 4 of 8 shows the paid picture,
    // while the shop itself still sees the button, because `isDone` asks for all 8. The other rows
    // need the full score in both views.
    const isFine = key === BaseScoreKey.Deposit ? has > 0 : isDone;
    return <Image source={{uri: imageUrl(isFine ? yes : no)}} style={styles.done} />;
  }

  render() {
    const {isSelf, pointData, offsetY} = this.props;
    const {info, full} = this;
    return (
      <View style={cardStyle} onLayout={reports(offsetY)}>
        <ScoreTitle
          name="基础分值"
          score={info.store_info_point}
          full={full.basic_total_point}
          level={info.store_data_point_level}
        />
        <View style={[s.border, s.radius, s.mt_12]}>
          <View style={[s.flexRow, styles.head]}>
            <Text style={[styles.label, s.fs_12, s.c_6]}>各项指标</Text>
            <Text style={[styles.score, s.fs_12, s.c_6]}>{isSelf ? '我的得分' : '花店得分'}</Text>
            <View style={styles.state} />
          </View>
          {items
            .filter(({hides, score}) => !hides || points(info[score]) > 0)
            .map(item => {
              // `full` is renamed here because that name already holds the object in which it is
              // looked up.
              const {key, label, score, full: most} = item;
              return (
                <View key={key} style={[s.flexRow, s.aCenter, styles.row, key !== BaseScoreKey.Deposit && s.border_b]}>
                  <Touch style={[styles.label, s.flexRow, s.aCenter, s.gap_4]} onPress={this.explain[key]}>
                    <Text maxFontSizeMultiplier={1} style={[s.fs_13, s.c_3]}>
                      {label}
                    </Text>
                    {this.explain[key] && <Question />}
                  </Touch>
                  <View style={styles.score}>
                    <Score score={info[score]} full={full[most]} />
                    {key === BaseScoreKey.Deposit && isSelf && points(pointData.need_security) > 0 && (
                      <Text style={[s.fs_11, s.c_6]}>
                        再缴纳{pointData.need_security}元可
                        <Gain gain={pointData.security_diff_point} />分
                      </Text>
                    )}
                  </View>
                  <View style={styles.state}>{this.state_(item)}</View>
                </View>
              );
            })}
        </View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  head: {backgroundColor: '#F4F7FF', paddingVertical: 8},
  row: {minHeight: 48},
  label: {flex: 1.2, paddingLeft: 10, paddingRight: 6},
  score: {flex: 1.3},
  state: {...s.aEnd, flex: 1, paddingRight: 8},
  done: {width: 48, height: 30, resizeMode: 'contain'},
});
