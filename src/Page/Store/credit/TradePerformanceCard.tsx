/*
 * Draws the fulfilment part of the credit score as a table of metrics, each with a bar, its points
 * and an explanation on press. The metrics table names the fields to read: points from
 * credit_info, their maxima from its total_point_data. render turns the entries into rows by
 * _renderContentItem, and a press leads to explain, which picks the dialog text.
 */
import isEqual from 'fast-deep-equal';
import type {ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Acting} from '../../../Component/Acting';
import {Touch} from '../../../Component/Touch';
import {tallyo_download_url} from '../../../host/settings';
import type {DialogText} from '../../../services/appDialog';
import {toPage} from '../../../services/toPage';
import * as s from '../../../style';
import type {Flag} from '../../../util';
import {type CreditCardProps, cardStyle, points, reports, Score, ScoreTitle, type StorePointData} from './creditData';
import {Question} from './Question';

export const TradePerformanceKey = {
  CancelOrder: 'CancelOrder',
  DeliveryTimeOut: 'DeliveryTimeOut',
  ThirdDelivery: 'ThirdDelivery',
  DeliverySelf: 'DeliverySelf',
  PriceSuccess: 'PriceSuccess',
  SendPicture: 'SendPicture',
  PictureQuality: 'PictureQuality',
  OnlineTime: 'OnlineTime',
  ImReply: 'ImReply',
} as const;
type TradePerformanceKey = (typeof TradePerformanceKey)[keyof typeof TradePerformanceKey];

/**
 * score names a field of credit_info and full one of total_point_data, so the two must not be
 * swapped. An entry without about depends on explain for its text: third-party delivery gets
 * outside, and whatever else lacks one gets the text on picture quality.
 */
const metrics: [key: TradePerformanceKey, label: string, score: string, full: string, about?: string][] = [
  [
    TradePerformanceKey.CancelOrder,
    '接单方撤单率',
    'cancel_order_point',
    'cancel_total_point',
    '近1月接单后主动撤单的订单量占总接单量的比例，比例越低得分越高。',
  ],
  [
    TradePerformanceKey.DeliveryTimeOut,
    '配送超时率',
    'delivery_timeout_point',
    'delivery_timeout_total_point',
    '近1月晚于约定时间送达的订单量占总完成订单量的比例，比例越低得分越高。',
  ],
  [TradePerformanceKey.ThirdDelivery, '第三方配送占比', 'three_delivery_point', 'three_delivery_total_point'],
  [
    TradePerformanceKey.DeliverySelf,
    '自配送合规率',
    'self_delivery_point',
    'self_delivery_total_point',
    '近1月自配送订单中，按要求开启定位并上传送达照片的订单所占的比例。',
  ],
  [
    TradePerformanceKey.PriceSuccess,
    '报价中标率',
    'price_succ_point',
    'price_total_point',
    '近1月被鲜花经销商选中的报价占总报价的比例，合理报价可提升中标率。',
  ],
  [
    TradePerformanceKey.SendPicture,
    '完工实拍图占比',
    'send_img_point',
    'send_img_total_point',
    '近1月上传了完工实拍图的订单量占总完成订单量的比例。',
  ],
  [TradePerformanceKey.PictureQuality, '完工实拍图质量', 'send_img_quality_point', 'send_img_quality_total_point'],
  [
    TradePerformanceKey.OnlineTime,
    '每天在线时长',
    'online_point',
    'online_total_point',
    '近1月平均每天打开Zinquo的时长。',
  ],
  [
    TradePerformanceKey.ImReply,
    '平均回复时长',
    'im_reply_point',
    'im_reply_total_point',
    '近1月收到鲜花经销商的消息后，平均多久回复，越快得分越高。',
  ],
];

/**
 * A function and not a plain text, because the link has to close the dialog; opening the page is
 * handed to close instead of being done beside it.
 */
const outside: DialogText = close => (
  <Text>
    近1月使用
    <Text
      accessibilityRole="link"
      style={styles.link}
      onPress={() => close(() => void toPage({ikey: '9030', url: tallyo_download_url}))}
    >
      Tallyo
    </Text>
    或三方配送的订单量占总完成订单量的比例。
  </Text>
);

interface Props extends CreditCardProps {
  pointData: StorePointData;
  /** The opener speaks of the quotes that win: their mark stands out. */
  showQuotationBold: boolean;
}

/** How a shop fulfils its orders, metric by metric. */
export class TradePerformanceCard extends Acting<Props> {
  /**
   * Compares by content, since a refresh brings new objects that may hold equal values. Other
   * props, such as showQuotationBold or offsetY, cause no redraw when they change alone. For
   * offsetY, a new function on each render of the page, that does no harm, as the old one writes
   * the same slot of tops.
   */
  shouldComponentUpdate({data, pointData}: Props) {
    return !isEqual(data, this.props.data) || !isEqual(pointData, this.props.pointData);
  }

  private explain(key: TradePerformanceKey, title: string, about?: string) {
    // Has to come before the choice of text: this metric has no about and would otherwise get the
    // words on picture quality.
    if (key === TradePerformanceKey.ThirdDelivery) return void this.tell({title, text: outside, ok: '我知道了'});
    const text: ReactNode = about ?? (
      <Text>
        平台会对您近30天订单的完工实拍图质量（<Text style={s.c_t}>是否清晰、是否有多角度图片等</Text>
        ）进行综合评判，完工实拍图质量越高，可获得信用分越多！
      </Text>
    );
    void this.tell({title, text, align: 'left', ok: '我知道了'});
  }

  private _renderQuestion = (key: TradePerformanceKey) => (
    <Question
      color={key === TradePerformanceKey.PriceSuccess && this.props.showQuotationBold ? s.colorTheme : undefined}
    />
  );
  private _renderContentItem = (key: TradePerformanceKey, label: string, full?: Flag, score?: Flag, about?: string) => {
    // With 8 of 10 points the bar is 80% wide. A maximum of 0 gives 0% in place of a division by
    // zero, and points beyond the maximum stop at 100%.
    const [has, most] = [points(score), points(full)];
    return (
      <Touch key={key} style={[s.flexRow, s.aCenter, styles.row]} onPress={() => this.explain(key, label, about)}>
        <Text style={[s.fs_13, s.c_3, s.mr_8]}>{label}</Text>
        {this._renderQuestion(key)}
        <View style={s.flex1} />
        <View style={styles.track}>
          <View style={[styles.fill, {width: `${most ? Math.min(100, (has * 100) / most) : 0}%`}]} />
        </View>
        <View style={styles.score}>
          <Score score={score} full={full} />
        </View>
      </Touch>
    );
  };

  /**
   * DeliverySelf gets a row when its maximum is above 0; the other metrics keep theirs even at 0.
   * The empty objects let the card be drawn when credit_info or its maxima are missing.
   */
  render() {
    const info = this.props.data.credit_info ?? {};
    const full = info.total_point_data ?? {};
    return (
      <View style={cardStyle} onLayout={reports(this.props.offsetY)}>
        <ScoreTitle
          name="交易履约"
          score={info.deal_point}
          full={full.deal_total_point}
          level={info.deal_point_level}
        />
        <View style={[s.border, s.radius, s.mt_12, {paddingVertical: 4}]}>
          {metrics
            .filter(([key, , , most]) => key !== TradePerformanceKey.DeliverySelf || points(full[most]) > 0)
            .map(([key, label, score, most, about]) =>
              this._renderContentItem(key, label, full[most], info[score], about),
            )}
        </View>
        <Text style={[s.fs_12, s.c_9, s.mt_8]}>* 交易履约信用分每天凌晨更新</Text>
      </View>
    );
  }
}

/**
 * The fixed widths of track and score keep the bars in line from row to row, whatever the length
 * of the label.
 */
const styles = StyleSheet.create({
  row: {minHeight: 40, paddingHorizontal: 10},
  track: {width: 60, height: 5, borderRadius: 3, backgroundColor: '#EDF1FB', overflow: 'hidden'},
  fill: {height: 5, borderRadius: 3, backgroundColor: s.colorLink},
  score: {...s.aEnd, width: 58},
  link: {color: s.colorLink, textDecorationLine: 'underline'},
});
