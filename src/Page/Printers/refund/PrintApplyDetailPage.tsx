/*
 * Shows one printer refund, read from the servers by order number: a coloured band with its state,
 * the facts of the application and, where they apply, the seller's appeal and the platform's
 * ruling. `bandOf` and `actionsOn` derive the words and the buttons from the record alone. So
 * whatever may change the state ends in a new reading: a countdown that runs out, a revoked or
 * refused withdrawal, a parcel that was sent. At the end the opener is called if the state differs
 * from the one it shows.
 */
import {
  BadgeCheck,
  CircleCheck,
  Clock,
  type LucideIcon,
  MessageSquareWarning,
  PackageCheck,
  Undo2,
} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {Countdown} from '../../../Component/Countdown';
import {Fact, Section} from '../../../Component/Fact';
import {Gradient} from '../../../Component/Gradient';
import {NavBar} from '../../../Component/NavBar';
import {PictureGrid} from '../../../Component/PictureGrid';
import {RecordPage} from '../../../Component/RecordPage';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {dateFtt, inMillis, textsIn} from '../../../util';
import {type PrinterRefundInfo, PrinterRefundState} from '../records';
import type {PrintersRoutes} from '../routes';
import {reasonOf, refundWays} from './codes';
import {actionsOn, type Band, bandOf, isRunning, isSentBack, leftText} from './state';

/**
 * Keyed by the marks of `Band`, so a new mark without an icon here does not compile.
 */
const marks: Record<NonNullable<Band['mark']>, LucideIcon> = {
  done: PackageCheck,
  back: Undo2,
  wait: Clock,
  over: CircleCheck,
  appeal: MessageSquareWarning,
};
/**
 * Looked up by `platform_type` as text. Any other value, a missing one included, finds nothing,
 * and the section with the ruling is left out.
 */
const rulings: Record<string, string> = {1: '部分退款', 2: '全部退款', 3: '拒绝用户的退款申请'};
/**
 * Null and undefined leave the bare sign, while a zero is kept: 0 gives `￥0`.
 */
const money = (amount: unknown) => `￥${amount ?? ''}`;
/**
 * Zero, missing and unreadable times give an empty text, since `Number` makes them 0 or NaN.
 */
const moment = (time: unknown) => (Number(time) ? dateFtt('yyyy-MM-dd hh:mm', new Date(inMillis(Number(time)))) : '');
/** Seconds until the refund is read again when a step has ended by this phone's clock, but not yet by the server's. */
const LATER = 5;

/** How far the money for a printer is. The record follows by itself when a step is over. */
export default class PrintApplyDetailPage extends RecordPage<
  PrintersRoutes['PrintApplyDetailPage'],
  PrinterRefundInfo
> {
  /**
   * Lets the band begin right under the bar, whose colours it continues.
   */
  protected contentStyle = {paddingTop: 0};
  private order_sn = String(this.given('order')?.order_sn ?? '');
  /** The state that the opener shows. */
  private before = this.params.status;
  /**
   * Drops the late reading that is pending; does nothing before `loaded` has set one.
   */
  private forget = () => {};

  protected load = () => ask('printer/get_refund_info', {order_id: this.order_sn});
  protected names = () => ({order_sn: this.order_sn});

  /**
   * The comparison waits for the end, so the opener is called at most once, however many states
   * went by meanwhile. Both sides become text because a status comes as a number or as a text.
   */
  componentDidMount() {
    this.atEnd(() => {
      const {refund_status} = this.record.value ?? {};
      if (refund_status && String(refund_status) !== String(this.before)) this.call('callback');
    });
  }
  protected loaded(info: PrinterRefundInfo) {
    // If the opener gave no state, the first one read counts as known, so merely opening the page
    // calls nobody. Later readings leave it alone.
    this.before ??= info.refund_status;
    const {deadline} = bandOf(info);
    this.forget();
    // A deadline may be over here while the servers still report the step as running. If it ended
    // at 12:00:00 and the record is read at 12:00:02, the next reading comes at 12:00:07. The
    // older timer is dropped first, so readings don't pile up.
    if (deadline && inMillis(deadline) <= Date.now()) this.forget = this.after(LATER, () => void this.reload());
  }

  private _cancelRefund = () =>
    this.write({
      path: 'printer/revoke_refund',
      params: {order_id: this.order_sn},
      question: {text: '确定撤销退款申请吗？', ok: '撤销', cancel: '再想想'},
      cover: '加载中...',
      says: '已撤销',
      fails: '请求失败，请稍后再试',
      reload: this.reload,
      // The refund has moved on meanwhile, so it is read again.
      refused: () => void this.reload(),
    });

  /**
   * The bar has no title; the heading for screen readers stands in the band below it.
   */
  protected head() {
    return <NavBar colors={s.themeColors} lineColor={s.colorClear} LeftImageAttr={{tintColor: s.colorW}} />;
  }
  protected draw(info: PrinterRefundInfo) {
    return (
      <>
        {this.band(info)}
        {this.facts(info)}
        {String(info.appeal_status) === '2' && (
          <Section title="商家申诉内容">
            <Fact name="申诉内容：" value={info.appeal_content} />
            <Fact name="申诉退款金额：" value={money(info.appeal_price)} />
            <Fact name="申诉申请时间：" value={moment(info.appeal_time)} />
            <Vouchers title="凭证：" pictures={info.appeal_voucher} />
          </Section>
        )}
        {!!rulings[String(info.platform_type)] && (
          <Section title="平台处理结果">
            <Fact name="处理结果：" value={rulings[String(info.platform_type)]} />
            <Fact name="处理理由：" value={info.platform_content} />
            <Fact name="退款金额：" value={money(info.platform_price)} />
            <Fact name="处理时间：" value={moment(info.platform_time)} />
          </Section>
        )}
      </>
    );
  }

  /**
   * A running clock needs both a deadline and `lineWith`, which puts the remaining time into the
   * sentence; otherwise the fixed `line` is shown. `BadgeCheck` just fills the variable when there
   * is no mark, and then no icon is drawn.
   */
  private band(info: PrinterRefundInfo) {
    const {title, mark, line, deadline, lineWith, hasSeconds} = bandOf(info);
    const Mark = mark ? marks[mark] : BadgeCheck;
    const text = (words: string) => <Text style={[s.fs_13, s.c_w, {lineHeight: 20}]}>{words}</Text>;
    return (
      <Gradient colors={s.themeColors} style={styles.band}>
        <View style={[s.flexRow, s.aCenter, s.gap_8]}>
          {!!mark && <Mark size={24} color={s.colorW} />}
          <Text accessibilityRole="header" style={[s.fs_18, s.fw_m, s.c_w]}>
            {title}
          </Text>
        </View>
        {deadline && lineWith ? (
          <Countdown until={deadline} onEnd={() => void this.reload()}>
            {() => text(lineWith(leftText(deadline, hasSeconds)))}
          </Countdown>
        ) : (
          text(line)
        )}
      </Gradient>
    );
  }

  private facts(info: PrinterRefundInfo) {
    // Codes are compared as text here, so a `refund_type` of 2 and one of '2' both find 退货退款. An
    // unknown code leaves the value of its fact undefined.
    const status = String(info.refund_status);
    const isOnItsWay = isRunning(info) && isSentBack(info);
    // Decides where the vouchers go. In these two states they close the first section; in the
    // others they get a section of their own, which is opened for at least one picture, as its
    // title would otherwise stand over nothing.
    const isWhole = status === PrinterRefundState.paid || status === PrinterRefundState.appealed;
    const {refund_voucher} = info;
    return (
      <>
        <Section>
          <Fact name="退款编号：" value={info.refund_no} copies="退款编号" />
          <Fact name="退款理由：" value={reasonOf[String(info.refund_reason)]} />
          <Fact
            name="退货方式："
            value={refundWays.find(({value}) => String(value) === String(info.refund_type))?.label}
          />
          <Fact name="退款金额：" value={money(info.refund_price)} />
          {isOnItsWay && <Fact name="快递公司：" value={info.refund_express} />}
          {isOnItsWay && <Fact name="退回单号：" value={info.refund_express_no} copies="退回单号" />}
          <Fact name="退款说明：" value={info.refund_content || '无'} />
          <Fact name="退款申请时间：" value={moment(info.create_time)} />
          {isOnItsWay && <Fact name="退回物流提交时间：" value={moment(info.refund_express_time)} />}
          {isWhole && <Vouchers title="凭证：" pictures={refund_voucher} />}
        </Section>
        {!isWhole && textsIn(refund_voucher).length > 0 && (
          <Section title="凭证">
            <Vouchers pictures={refund_voucher} />
          </Section>
        )}
      </>
    );
  }

  protected foot(info: PrinterRefundInfo) {
    const {revokes, sendsBack} = actionsOn(info);
    // The order number is put over the record because the logistics page looks the refund up by it
    // when an answer was lost.
    const sendBack = () =>
      PushToPage('PrinterLogisticsPage', {
        data: {...info, order_sn: this.order_sn},
        callback: () => void this.reload(),
      });
    const buttons = [
      ...(revokes ? [{name: '撤销退款', isLined: true, callback: () => void this._cancelRefund()}] : []),
      ...(sendsBack ? [{name: '填写物流', callback: sendBack}] : []),
    ];
    // Without buttons this is `false`, so no empty bar is drawn.
    return buttons.length > 0 && <BottomActionBar data={buttons} />;
  }
}

/**
 * Draws nothing, not even the title, without pictures. The address doubles as the name that each
 * picture needs.
 */
const Vouchers = ({title, pictures}: {title?: string; pictures?: string[]}) => {
  const urls = textsIn(pictures);
  if (!urls.length) return null;
  return (
    <View style={s.gap_8}>
      {!!title && <Text style={[s.fs_14, s.c_6]}>{title}</Text>}
      <PictureGrid columns={3} pictures={urls.map(url => ({url, name: url}))} />
    </View>
  );
};

const styles = StyleSheet.create({
  // From edge to edge, below the bar with the way back.
  band: {marginHorizontal: -12, paddingHorizontal: 16, paddingTop: 4, paddingBottom: 20, gap: 6},
});
