/*
 * Draws a shop's credit archive: a certificate that opens large, scores as bars, figures as text
 * and the explanations that came with the record. Two tables of rows drive the middle part, each
 * row holding its label, a function that reads the value from the shop, and the text shown when
 * the label is tapped. The render methods call that function with the current data, so a new score
 * or figure needs only a new row. Everything comes from the one data prop; nothing is loaded here.
 */
import {CircleHelp} from 'lucide-react-native';
import {createRef} from 'react';
import {ImageBackground, StyleSheet, Text, View} from 'react-native';
import {Acting} from '../../../Component/Acting';
import {ModalCard} from '../../../Component/ModalCard';
import {NavBar} from '../../../Component/NavBar';
import {Touch} from '../../../Component/Touch';
import {icon_back_white} from '../../../host/images';
import {zq_static_oss_url} from '../../../host/settings';
import {durationParts, replyRules} from '../../../model/shop';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import {Panel} from './Panel';
import type {ShopDetail} from './records';

const CERTIFICATE = `${zq_static_oss_url}ShopDetailPage_certificate.jpg?v=20240913`;
/**
 * Width of the small certificate. Its height follows as 109 * 60 / 43, about 152, and its text
 * scales along: the name at 109 / 12, about 9, the points at 109 / 4.4, about 25.
 */
const WIDTH = 109;

/**
 * The value is unknown because it may be a number, a string, a list of pairs or missing; each
 * render method brings it into the form it needs. The label doubles as React key, so it must be
 * unique within its table.
 */
type Row = [label: string, value: (shop: ShopDetail) => unknown, explanation: string];
/**
 * These go to renderScore, which expects something that reads as a number from 0 to 100. The last
 * row takes its value from the shop itself, the others from store_credit_score, which may be
 * missing.
 */
const scores: Row[] = [
  ['基本信息', shop => shop.store_credit_score?.basic_score, '根据花店基本信息、认证情况、活跃度等综合测算得出。'],
  [
    '交易履约',
    shop => shop.store_credit_score?.fulfill_score,
    '根据花店撤单、配送超时、三方配送等履约情况综合测算得出。',
  ],
  ['售后服务', shop => shop.store_credit_score?.after_sale_score, '根据花店售后率、售后超时处理等情况综合测算得出。'],
  ['客户评价', shop => shop.store_credit_score?.bad_comment_score, '根据花店的差评情况综合测算得出。'],
  [
    '违规情况',
    shop => shop.violation_point,
    '根据在花店与鲜花经销商产生交易纠纷的订单中，Zinquo平台裁定为花店责任的情况测算得出。',
  ],
];
/**
 * A missing or empty rate shows as '-', a missing count as 0. The durations can be pairs of number
 * and unit, which renderIndicator sets in two sizes.
 */
const indicators: Row[] = [
  [
    '售后超时率',
    shop => shop.store_point_data?.refund_timeout_rate || '-',
    '近1月产生售后超时的订单量占总售后订单量的比例。',
  ],
  ['差评数', shop => shop.store_point_data?.bad_eval_num || 0, '花店开通店铺以来所有的差评数量。'],
  [
    '报价中标率',
    shop => shop.store_point_data?.price_succ_rate || '-',
    '近1月被鲜花经销商选中的报价订单量占总报价订单量的比例。',
  ],
  ['平均回复时长', shop => durationParts(shop.store_point_data?.im_reply_avg_time), replyRules],
  [
    '完工实拍图占比',
    shop => shop.store_point_data?.send_img_rate || '-',
    '近1月上传完工实拍图的订单量占总完成订单量的比例。',
  ],
  [
    '每天在线时长',
    shop => durationParts(shop.store_point_data?.online_avg_time),
    '近1月花店平均每天打开ZinquoAPP的使用时长。',
  ],
];

/** The certificate with the shop's name and score, in any size. */
const Certificate = ({shop, width, height}: {shop: ShopDetail; width: number; height: number}) => (
  <ImageBackground source={{uri: CERTIFICATE}} resizeMode="stretch" style={[styles.certificate, {width, height}]}>
    <Text
      numberOfLines={2}
      maxFontSizeMultiplier={1}
      style={[s.fw_m, s.ta_c, {color: '#8A5A1B', fontSize: width / 12}]}
    >
      {shop.store_name}
    </Text>
    <Text maxFontSizeMultiplier={1} style={[s.fw_b, {color: '#C8382C', fontSize: width / 4.4}]}>
      {shop.store_credit_points ?? '--'}
    </Text>
  </ImageBackground>
);

/** How far the shop can be trusted, in scores and in figures. */
export class ShopCreditArchivePanel extends Acting<{data: ShopDetail}> {
  private large = createRef<ModalCard>();

  /**
   * Compares by content, for the parent may hand over a fresh but equal object, such as the {} it
   * passes while there is no shop. The price is turning both records into text at each render of
   * the parent.
   */
  shouldComponentUpdate({data}: {data: ShopDetail}) {
    return JSON.stringify(data) !== JSON.stringify(this.props.data);
  }

  /**
   * Skips the middle element, the function that reads the value: the label becomes the title and
   * the explanation the text.
   */
  private explain = ([title, , text]: Row) => void this.tell({title, text, align: 'left'});
  private closeLarge = () => this.large.current?.hide();

  private renderScore = (row: Row) => {
    // Keeps the bar within its track whatever arrives: '86' gives 86, 120 gives 100, -5 gives 0,
    // and a missing or unreadable score gives 0. The same number serves as width in percent and as
    // the text beside it.
    const score = Math.min(100, Math.max(0, Number(row[1](this.props.data)) || 0));
    return (
      <View key={row[0]} style={[s.flexRow, s.aCenter, {height: 30}]}>
        <Label row={row} mark=":" onPress={this.explain} />
        <View style={styles.track}>
          <View style={[styles.fill, {width: `${score}%`}]} />
        </View>
        <Text maxFontSizeMultiplier={s.BAR_GROWTH} style={[s.fs_12, s.c_3, styles.score]}>
          {score}分
        </Text>
      </View>
    );
  };
  /**
   * A list is drawn pair by pair with the unit smaller than its number; the unit is the key, so it
   * may occur only once in a list. Any other value is shown as text.
   */
  private renderIndicator = (row: Row) => {
    const value = row[1](this.props.data);
    return (
      <View key={row[0]} style={styles.indicator}>
        <Label row={row} mark="：" onPress={this.explain} />
        <Text maxFontSizeMultiplier={s.BAR_GROWTH} style={[s.fs_12, s.fw_m, s.c_3, {flexShrink: 1}]}>
          {Array.isArray(value)
            ? (value as [string, string][]).map(([number, unit]) => (
                <Text key={unit}>
                  {number}
                  <Text style={[s.fs_10, s.fw_n]}>{unit}</Text>
                </Text>
              ))
            : String(value)}
        </Text>
      </View>
    );
  };

  /**
   * The large certificate keeps nearly the proportions of the small one, 1004 / 720 against 60 /
   * 43, both about 1.39. It closes by the arrow in its bar or by a tap on the area around and on
   * it. The texts from copywriting carry no id, so their position is the key, and each leaves out
   * a missing title or content.
   */
  render() {
    const {data} = this.props;
    return (
      <Panel>
        <View style={s.card}>
          <View style={[s.flexRow, s.gap_12]}>
            <Touch onPress={() => this.large.current?.show()}>
              <Certificate shop={data} width={WIDTH} height={(WIDTH * 60) / 43} />
            </Touch>
            <View style={s.flex1}>{scores.map(this.renderScore)}</View>
          </View>
          <Text style={[s.fs_14, s.fw_m, s.c_3, s.mt_16, s.mb_8]}>店铺指标：</Text>
          <View style={[s.flexRow, s.flexWrap]}>{indicators.map(this.renderIndicator)}</View>
          {recordsIn(data.store_credit_score?.copywriting).map(({title, content}, at) => (
            <View key={at} style={[s.mt_12, s.gap_4]}>
              {!!title && <Text style={[s.fs_13, s.fw_m, s.c_3]}>{title}</Text>}
              {!!content && <Text style={[s.fs_12, s.c_6, {lineHeight: 19}]}>{content}</Text>}
            </View>
          ))}
        </View>
        <ModalCard ref={this.large} dim={1} style={styles.screen}>
          <NavBar
            backgroundColor="transparent"
            lineColor="transparent"
            leftSource={icon_back_white}
            leftAction={this.closeLarge}
          />
          <Touch onPress={this.closeLarge} style={[s.flex1, s.center]}>
            <Certificate shop={data} width={s.SCREEN_WIDTH - 30} height={((s.SCREEN_WIDTH - 30) * 1004) / 720} />
          </Touch>
        </ModalCard>
      </Panel>
    );
  }
}

/**
 * Hands the whole row back on a tap, so that one explain handler serves both tables. The mark is a
 * prop because the scores use a narrow colon and the figures a wide one.
 */
const Label = ({row, mark, onPress}: {row: Row; mark: string; onPress: (row: Row) => void}) => (
  <Touch onPress={() => onPress(row)} hitSlop={8} style={[s.flexRow, s.aCenter, {gap: 2}]}>
    <Text maxFontSizeMultiplier={s.BAR_GROWTH} style={[s.fs_12, s.c_6]}>
      {row[0]}
    </Text>
    <CircleHelp size={11} color={s.color9} />
    <Text style={[s.fs_12, s.c_6]}>{mark}</Text>
  </Touch>
);

const styles = StyleSheet.create({
  certificate: {...s.center, paddingHorizontal: '14%', gap: 2, overflow: 'hidden', borderRadius: 4},
  track: {
    ...s.flex1,
    maxWidth: 55,
    height: 6,
    borderRadius: 3,
    marginHorizontal: 6,
    backgroundColor: s.colorLine,
    overflow: 'hidden',
  },
  // The tracks are of one length beside "9分" and "100分".
  score: {flexShrink: 0, minWidth: 34},
  fill: {height: 6, borderRadius: 3, backgroundColor: '#F5A623'},
  // Without room beside its label a figure goes below it.
  indicator: {...s.flexRow, ...s.flexWrap, ...s.aCenter, width: '50%', minHeight: 30, paddingRight: 4},
  screen: {width: s.SCREEN_WIDTH, height: '100%', borderRadius: 0, backgroundColor: 'transparent'},
});
