/*
 * Asks the outside platforms for prices, shows them as cells and reports the chosen ones through
 * `callback`. `about` stands for everything the prices depend on: when it changes, the choice is
 * dropped, and the quotes are dimmed, revived or asked for anew. `_refresh` fills the list,
 * `press` decides what a tap means, and `choose` is the one place that changes the choice and
 * tells the parent. Choices are positions in `quotes`, so they must be cleared before another list
 * comes in.
 */
import {Check} from 'lucide-react-native';
import {Keyboard, StyleSheet, Text, View} from 'react-native';
import type {Answer} from '../../../api/ask';
import {behindHud} from '../../../api/waiting';
import {Acting} from '../../../Component/Acting';
import {Touch} from '../../../Component/Touch';
import {toast} from '../../../host/toast';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {isOn, recordsIn} from '../../../util';
import type {DeliveryPlatformQuote} from '../records';

interface Props {
  /** What the prices depend on: with a change nothing is chosen any more and new ones are asked for. '' asks for none. */
  about: string;
  /** What is said in place of the platforms while nothing could be asked. */
  waits?: string;
  ask: () => Promise<Answer<DeliveryPlatformQuote[]>>;
  callback: (selected: DeliveryPlatformQuote[]) => void;
  /** No platform has answered at all. */
  onNone?: () => void;
  /** The way to the authorisation shows at all times, not only beside accounts. */
  isOwn?: boolean;
}
interface State {
  quotes: DeliveryPlatformQuote[];
  /** Places in the list. */
  chosen: number[];
  /** Several platforms may be called at once. */
  isSeveral: boolean;
  /** The kind of account shows, with the way to the authorisation. */
  hasAccounts: boolean;
  /** The prices on show belong to `about`. */
  isFresh: boolean;
  isAsking: boolean;
}
/**
 * For this platform the badge depends on `platform_ico`, and a discount is not shown.
 */
const ONLY = '闪送';

/** The outside platforms with their prices for this way, to call one or several. */
export class DeliveryPlatformChooser extends Acting<Props, State> {
  state: State = {quotes: [], chosen: [], isSeveral: false, hasAccounts: false, isFresh: false, isAsking: false};
  /**
   * The `about` that the quotes in the state were asked for; '' before the first answer, during a
   * request and after a failed one.
   */
  private asked = '';

  componentDidMount() {
    void this._refresh();
  }
  componentDidUpdate({about}: Props) {
    if (about === this.props.about) return;
    this.choose([]);
    // With prices for 'A' on show, a change to '' only dims them, and a return to 'A' revives them
    // without a request; a change to 'B' asks anew.
    if (!this.props.about) this.setState({isFresh: false});
    else if (this.props.about === this.asked) this.setState({isFresh: true});
    else void this._refresh();
  }

  /** Asks for the prices anew. */
  _refresh = async (): Promise<void> => {
    const {about, ask, onNone} = this.props;
    this.choose([]);
    // Cleared before asking, so that after a failure no `about` can pass for one that has its
    // prices.
    this.asked = '';
    this.setState({isFresh: false, isAsking: !!about});
    if (!about) return;
    const {ok, data, msg} = await this.latest('quotes', behindHud(ask()));
    // Set before the result is looked at, so a failure also ends the '正在询价...' text and makes room
    // for the line that asks again.
    this.setState({isAsking: false});
    if (!ok) return toast(msg);
    // The platforms may come as a list or as an object keyed in some way; both become a list, and
    // missing data becomes an empty one.
    const quotes = recordsIn<DeliveryPlatformQuote>(Array.isArray(data) ? data : Object.values(data ?? {}));
    // The flags for the whole list are read from its last record. An empty answer has none, and
    // the earlier flags stay.
    const last = quotes.at(-1);
    this.asked = about;
    // `about` is the value the request began with. If the props have moved on since, the quotes
    // are kept but not marked as fresh, so they cannot be chosen.
    this.setState(({isSeveral, hasAccounts}) => ({
      quotes,
      isFresh: about === this.props.about,
      isSeveral: last ? isOn(last.is_all) : isSeveral,
      hasAccounts: last ? isOn(last.isOpenDelivery) : hasAccounts,
    }));
    // Reached only by a successful answer without platforms; a failure has returned above with its
    // message.
    if (!last) onNone?.();
  };

  private choose(chosen: number[]) {
    // Going from nothing to nothing is not reported, which spares the parent a `callback` at each
    // change of `about`.
    if (!chosen.length && !this.state.chosen.length) return;
    this.setState({chosen});
    // The parent gets the quotes in list order, not in the order of the taps: `chosen` [2, 0]
    // yields the first quote and then the third.
    this.props.callback(this.state.quotes.filter((_, at) => chosen.includes(at)));
  }
  private press = (quote: DeliveryPlatformQuote, at: number) => {
    const {chosen, isSeveral, isFresh} = this.state;
    // A price for another way, weight or tip is none. What is still being typed ends with the keyboard.
    if (!this.props.about) return Keyboard.dismiss();
    // A tap on outdated prices fetches new ones and chooses nothing; the member has to tap again
    // once they are there.
    if (!isFresh) return void this._refresh();
    // A platform that is not open is never chosen; a tap tells its `msg`, if it has one.
    if (!isOn(quote.status)) return void (quote.msg && this.tell({title: quote.name, text: quote.msg, ok: '知道了'}));
    // A single choice replaces the one before, and tapping the chosen cell again does not clear
    // it.
    if (!isSeveral) return this.choose([at]);
    // From [0, 2], a tap on 2 leaves [0], and a tap on 1 gives [0, 2, 1].
    this.choose(chosen.includes(at) ? chosen.filter(other => other !== at) : [...chosen, at]);
  };

  /**
   * The prices are asked for again when that page closes, since the platforms or accounts may have
   * changed there.
   */
  private authorise = () => PushToPage('AuthorizationPlatformPage', {callback: () => void this._refresh()});

  render() {
    const {quotes, hasAccounts, isFresh, isAsking} = this.state;
    return (
      <View style={s.card}>
        <View style={[s.flexRow, s.aCenter, s.between, s.minH]}>
          <Text style={[s.fs_15, s.fw_m, s.c_3]}>配送平台</Text>
          {(hasAccounts || this.props.isOwn) && (
            <Touch onPress={this.authorise} hitSlop={8}>
              <Text style={[s.fs_13, {color: s.colorLink}]}>授权配送平台&gt;</Text>
            </Touch>
          )}
        </View>
        {quotes.length ? (
          <View style={[s.flexRow, s.flexWrap, styles.cells, !isFresh && {opacity: 0.5}]}>
            {quotes.map(this.drawCell)}
          </View>
        ) : (
          <Text style={[s.fs_14, s.c_9, s.ta_c, s.pv_24]}>
            {isAsking ? '正在询价...' : this.props.waits || '当前配送地址暂无可配送平台'}
          </Text>
        )}
        {!isFresh && !isAsking && !!this.props.about && (
          <Touch onPress={() => void this._refresh()} style={[s.center, s.minH]}>
            <Text style={[s.fs_13, s.c_t]}>{quotes.length > 0 && '价格已变化，'}点击重新询价</Text>
          </Touch>
        )}
        <Text style={[s.fs_12, s.c_9, s.mt_12]}>* 价格由各配送平台官方提供，Zinquo未收取任何附加费用</Text>
      </View>
    );
  }

  private drawCell = (quote: DeliveryPlatformQuote, at: number) => {
    const {chosen, isSeveral, hasAccounts} = this.state;
    const {name, fee, discount, platform_ico, is_juhe} = quote;
    const on = chosen.includes(at);
    const isOpen = isOn(quote.status);
    const price = isOpen ? `¥${fee}` : '--';
    // False without accounts on show, so it drops out of both the spoken label and the cell.
    const account = hasAccounts && `(${isOn(is_juhe) ? '聚合账号' : '个人账号'})`;
    // A missing `discount` counts as 10, which means no badge; '8.5' on an open platform gives
    // '8.5折'.
    const badge =
      name === ONLY ? isOn(platform_ico) && '一对一急送' : isOpen && Number(discount ?? 10) < 10 && `${discount}折`;
    return (
      <View key={at} style={styles.place}>
        <Touch
          quick
          role={isSeveral ? 'checkbox' : 'radio'}
          selected={on}
          label={[name, price, account].filter(Boolean).join(' ')}
          onPress={() => this.press(quote, at)}
          style={[styles.cell, on && styles.on]}
        >
          <Text numberOfLines={1} style={[s.fs_14, s.fw_m, on ? s.c_t : isOpen ? s.c_3 : s.c_9]}>
            {name}
          </Text>
          <Text style={[s.fs_16, s.fw_b, isOpen ? s.c_t : s.c_9]}>{price}</Text>
          {account && <Text style={[s.fs_11, s.c_9]}>{account}</Text>}
          {on && (
            <View style={styles.mark}>
              <Check size={12} color={s.colorW} strokeWidth={3} />
            </View>
          )}
        </Touch>
        {!!badge && (
          <Text maxFontSizeMultiplier={1} style={[s.fs_10, s.c_w, styles.badge]}>
            {badge}
          </Text>
        )}
      </View>
    );
  };
}

/**
 * Three cells of 33.33% come to 99.99%, just inside one row. The margin of -4 cancels the padding
 * of `place` at the sides, so the outer cells line up with the rest of the card.
 */
const styles = StyleSheet.create({
  cells: {margin: -4, marginTop: 4},
  place: {width: '33.33%', padding: 4},
  cell: {
    ...s.center,
    gap: 4,
    minHeight: 84,
    paddingVertical: 10,
    paddingHorizontal: 4,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: '#E6E6E6',
    overflow: 'hidden',
  },
  on: {borderColor: s.colorTheme, backgroundColor: '#FFF5F4'},
  mark: {
    ...s.center,
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: 20,
    height: 18,
    borderTopLeftRadius: 8,
    backgroundColor: s.colorTheme,
  },
  badge: {
    position: 'absolute',
    right: 4,
    top: 0,
    lineHeight: 16,
    paddingHorizontal: 5,
    borderRadius: 8,
    borderBottomLeftRadius: 0,
    overflow: 'hidden',
    backgroundColor: '#FF8A3D',
  },
});
