/*
 * Shows the shop's balance and income on a card, above a list of movements that can be narrowed to
 * one kind. The figures on the card come from a request of the page itself, while the list loads
 * its own pages and hands each to `listed`, which takes the kind's sum from it. Choosing a kind
 * replaces the whole list through its `key`. `isFresh` links the two sources: when the list starts
 * again from its beginning, the card is read again as well, except on the first load, when both
 * are already being read.
 */
import {CircleHelp, Search} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Button} from '../../../Component/Button';
import {Gradient} from '../../../Component/Gradient';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {RetryLink} from '../../../Component/RetryLink';
import {Touch} from '../../../Component/Touch';
import {EventName_ReceivePush} from '../../../host/events';
import {toast} from '../../../host/toast';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {changeTwoDecimal_f, figureIn} from '../../../util';
import {toReceiveOrder} from '../../../webProjects';
import type {FinanceRoutes} from '../routes';
import {CARD_HEIGHT} from './DealKindMenu';
import {type DealRecordPage, FinanceDetailList} from './FinanceDetailList';
import {KindRow} from './KindRow';

/**
 * Amounts arrive as text. A missing or empty one is shown as 0.00.
 */
interface FinanceInfo {
  available_predeposit?: string;
  yesterday_income?: string;
  revenue?: string;
}
/**
 * `info` has three states: undefined before the first answer, `null` after a failure with nothing
 * to show, and otherwise the last figures read.
 */
interface State {
  /** Code of the chosen kind; `turn` counts the choices. */
  kind: string;
  turn: number;
  /** `null`: it could not be read. */
  info?: FinanceInfo | null;
  /** Sum of the chosen kind, which comes with the list. */
  total?: string;
}

/** Kinds whose sum stands above the list. */
const totalTitles: Record<string, string> = {12: '累计已获得补贴：', 13: '累计领取红包：'};
const TOTAL_INCOME =
  '总收入是指账户内所有收入明细的合计金额，涵盖了您各项收入来源，包括接单收入、充值赠送红包、充值保证金或余额、下单未成功退回的金额、投诉成功收到的赔付金额，以及提现失败退回到Zinquo余额的资金等。';

/** What the shop has, and every movement that brought it there. */
export default class DealDetailPage extends Page<FinanceRoutes['DealDetailPage'], State> {
  /**
   * Only 10 and 11 are taken from the route, as number or text; with another value, such as 12,
   * the page opens with all kinds.
   */
  state: State = {
    kind: ['10', '11'].includes(String(this.params.type)) ? String(this.params.type) : '',
    turn: 0,
  };

  componentDidMount() {
    this.readAsMember(this.getInfo);
    // A push message may mean a movement of money, so the totals are read again; the list reads itself.
    this.listen(EventName_ReceivePush, () => void this.getInfo());
  }

  /** Whether the figures above the list are as new as the list. */
  private isFresh = true;
  /**
   * A failure keeps figures that were read before: the default `null` applies only while `info` is
   * undefined. So the retry link appears only when there is nothing to show.
   */
  private getInfo = async () => {
    const {ok, data, msg} = await this.latest('info', ask('newfinance/get_info'));
    if (ok) this.setState({info: data ?? {}});
    else {
      // If this fails before the list's first page arrives, that page finds the flag down and asks
      // for the figures once more.
      this.isFresh = false;
      this.setState(({info = null}) => ({info}));
      toast(msg || '数据获取失败', 2);
    }
  };
  /**
   * Runs for every page of the list, but only a first page can renew the card. On opening,
   * `isFresh` is true, so the first page just lowers it. Nothing raises it again, so each later
   * first page, after a choice of kind or a reload, calls `getInfo`.
   */
  private listed = ({total_money}: DealRecordPage, isFirst: boolean) => {
    this.setState({total: total_money || '0.00'});
    if (!isFirst) return;
    if (!this.isFresh) void this.getInfo();
    this.isFresh = false;
  };

  /**
   * The count rises even when the same kind is chosen, so the key changes, say from "12 1" to "12
   * 2", and a new list loads without the old one's month. The sum is cleared so that the former
   * kind's amount does not stand under the new title.
   */
  private choose = (kind: string) => this.setState(({turn}) => ({kind, turn: turn + 1, total: undefined}));
  private explain = () => this.tell({title: '总收入计算方法', text: TOTAL_INCOME, align: 'left'});

  render() {
    const {kind, turn, info, total} = this.state;
    // `||` rather than `??`, so that an empty text also becomes 0.00.
    const amount = (name: keyof FinanceInfo) => figureIn(info, read => read[name] || '0.00');
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <Gradient angle={180} colors={['#FFE3DF', s.colorBg]} style={styles.ground} />
        <NavBar
          title="交易明细"
          backgroundColor={s.colorClear}
          lineColor={s.colorClear}
          rightContent={() => (
            <Touch
              label="搜索"
              onPress={() => PushToPage('DealSearchPage')}
              style={[s.center, {width: 44, height: 44}]}
            >
              <Search size={20} color={s.color3} />
            </Touch>
          )}
        />
        <Gradient colors={s.themeColors} style={styles.card}>
          <View style={s.gap_4}>
            <View style={[s.flexRow, s.between]}>
              <Text style={[s.fs_12, styles.soft]}>可用余额（元）</Text>
              {info === null && <RetryLink color={s.colorW} retry={this.getInfo} />}
            </View>
            <Text style={styles.balance}>¥ {amount('available_predeposit')}</Text>
          </View>
          <View style={[s.flexRow, s.aCenter]}>
            <View style={[s.flex1, s.gap_4]}>
              <Text style={[s.fs_12, styles.soft]}>昨日收入（元）</Text>
              <Text style={styles.figure}>¥ {amount('yesterday_income')}</Text>
            </View>
            <View style={styles.line} />
            <Touch onPress={this.explain} style={[s.flex1, s.gap_4]}>
              <View style={[s.flexRow, s.aCenter, s.gap_4]}>
                <Text style={[s.fs_12, styles.soft]}>总收入（元）</Text>
                <CircleHelp size={13} color={s.colorW} />
              </View>
              <Text style={styles.figure}>¥ {amount('revenue')}</Text>
            </Touch>
          </View>
        </Gradient>
        <KindRow kind={kind} onChoose={this.choose} />
        {kind in totalTitles && (
          <View style={[s.flexRow, s.aCenter, s.between, s.bgc_w, styles.total]}>
            <Text style={[s.fs_14, s.c_3]}>
              {totalTitles[kind]}
              <Text style={[s.fw_m, s.c_t]}>¥ {figureIn(total, changeTwoDecimal_f)}</Text>
            </Text>
            <Button small text="去接单" onPress={toReceiveOrder} />
          </View>
        )}
        <FinanceDetailList key={`${kind} ${turn}`} type={kind} onData={this.listed} />
      </View>
    );
  }
}

/**
 * `CARD_HEIGHT` also places the kind menu below the card, so a change to the card's height or top
 * margin must be matched in `DealKindMenu`. The card may grow beyond it with its content, but the
 * coloured ground does not follow.
 */
const styles = StyleSheet.create({
  ground: {position: 'absolute', left: 0, right: 0, top: 0, height: s.NavBarHeight + CARD_HEIGHT},
  card: {
    justifyContent: 'space-between',
    gap: 8,
    minHeight: CARD_HEIGHT,
    marginHorizontal: 15,
    marginTop: 12,
    marginBottom: 12,
    paddingHorizontal: 18,
    paddingVertical: 16,
    borderRadius: 14,
  },
  soft: {color: s.colorW},
  balance: {color: s.colorW, fontSize: 26, fontWeight: '700'},
  figure: {color: s.colorW, fontSize: 16, fontWeight: '500'},
  line: {width: 0.5, height: 28, marginRight: 16, backgroundColor: '#FFFFFF80'},
  total: {height: 48, paddingHorizontal: 15},
});
