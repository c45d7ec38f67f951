/*
 * Holds a receiving shop's header, the row of figures it contains, and a notice bar. The row can
 * be used alone and draws its cells from the figures table, by the kinds it is given. The header
 * reads the shop's credit record at mount and again whenever a new data object arrives, and
 * combines the answer with the open qualification steps to say whether orders come in. That state
 * stays undefined while it cannot be told, and the layout then keeps a gap where the label will
 * stand.
 */
import {ChevronRight, CircleHelp} from 'lucide-react-native';
import {Image, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Acting} from '../../../Component/Acting';
import {Touch} from '../../../Component/Touch';
import {AppLoginInfo, hasShop} from '../../../globals';
import {imageUrl} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import {openSteps, shopSteps} from '../../../model/qualification';
import type {UserType} from '../../../model/userType';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {type Flag, isOff, isOn, type Row} from '../../../util';
import {MemberLine, type MemberLineProps} from './MemberLine';

/**
 * value picks the raw number from the member's record, and the row formats it. title heads the
 * explanation and falls back to label; about is its text.
 */
interface Figure {
  label: string;
  value: (data: Row) => unknown;
  title?: string;
  about?: string;
}
/**
 * RANK and BAD are both the visible label and what press compares to choose a page, so the table
 * and press must share these constants.
 */
const RANK = '排行榜';
const BAD = '差评数';
/**
 * The keys are the names allowed in the kinds prop.
 */
const figures: Record<string, Figure> = {
  order_cancel: {
    label: '撤单量',
    value: ({member_cancel_count}) => member_cancel_count,
    about: '花店接单后主动取消订单的数量。',
  },
  receive_order: {label: '接单量', value: ({receive_order_count}) => receive_order_count, about: '花店接单的数量。'},
  be_black: {
    label: '被拉黑',
    title: '被拉黑数',
    value: ({be_black_count}) => be_black_count,
    about: '被鲜花经销商主动拉黑的次数。',
  },
  violation: {
    label: '违规处罚',
    title: '违规处罚数',
    value: ({violation_count}) => violation_count,
    about: 'Zinquo依据交易规则判定为违规的订单数量。',
  },
  // 0 means that the member has no place in the ranking yet.
  order_rank: {label: RANK, value: ({member_order_rank}) => Number(member_order_rank) || '--'},
  comment_bad: {
    label: BAD,
    // buyer_count_data may be absent; the result is then undefined and the row shows '--'.
    value: ({buyer_count_data}) => (buyer_count_data as {bad_comment?: Flag} | undefined)?.bad_comment,
  },
};

interface Props extends MemberLineProps {
  /**
   * Chooses which ranking opens: 'Release' for RELEASE, 'Receive' for the other types.
   */
  userType: UserType;
  /** Figures of the shop, or of who places orders. */
  kinds?: string[];
  /** A mark beside each figure says that a tap tells more. */
  hasNotes?: boolean;
}

/** The member's numbers in a row; each explains itself or leads to what it counts. */
export class UserCenterStatsRow extends Acting<Props> {
  private press = (figure: Figure) => {
    if (!this.props.isLogin) return void NativeApi.getLoginfo();
    // The two figures with a page of their own are caught first, as they carry no about text to
    // show in a dialog.
    if (figure.label === RANK)
      PushToPage('RankMainPage', {rankType: this.props.userType === 'RELEASE' ? 'Release' : 'Receive'});
    else if (figure.label === BAD) PushToPage('UserCommentsPage', {commentType: '3'});
    else void this.tell({title: figure.title ?? figure.label, text: figure.about});
  };

  render() {
    const {data, isWhite, hasNotes, kinds = ['order_cancel', 'order_rank', 'comment_bad']} = this.props;
    const color = isWhite ? s.colorW : s.color3;
    return (
      <View style={[s.flexRow, s.mt_16]}>
        {kinds.map(kind => {
          // The ! relies on each kind having an entry in figures; an unknown name would fail as
          // soon as its label is read.
          const figure = figures[kind]!;
          // A count of 0 becomes '0' and is shown, because the text is tested and not the number.
          // Null, undefined, an empty string or missing data end as '--'.
          return (
            <Touch key={kind} style={[s.flex1, s.aCenter, s.gap_4]} onPress={() => this.press(figure)}>
              <Text style={[s.fs_17, s.fw_b, {color}]}>{String((data && figure.value(data)) ?? '') || '--'}</Text>
              <View style={[s.flexRow, s.aCenter, {gap: 2}]}>
                <Text style={[hasNotes ? s.fs_11 : s.fs_12, {color}]}>{figure.label}</Text>
                {hasNotes && <CircleHelp size={11} color={color} />}
              </View>
            </Touch>
          );
        })}
      </View>
    );
  }
}

/** A receiving shop: who it is, how it stands, what it has done. */
export class UserCenterHeader extends Acting<Props, {isClosed?: boolean}> {
  state: {isClosed?: boolean} = {};

  componentDidMount() {
    void this.readStanding();
  }
  /**
   * Compares by reference, so each reload of the record reads the standing again. The state set by
   * that read leaves data unchanged and therefore starts no further round.
   */
  componentDidUpdate({data}: Props) {
    if (data !== this.props.data) void this.readStanding();
  }
  /** The credit record tells whether the platform has stopped giving the shop orders. */
  private async readStanding() {
    // Without a record or a shop the old answer is cleared, so one member's standing does not
    // remain for the next.
    if (!this.props.data || !hasShop()) return this.setState({isClosed: undefined});
    const {data} = await this.latest('standing', ask('new_credit_get_store_new_credit_data', {}));
    const {business_status} = data?.credit_info ?? {};
    // An answer without a status changes nothing: the last known standing stays.
    if (business_status !== undefined) this.setState({isClosed: isOff(business_status)});
  }
  /** Unknown until the platform has told, and while the shop still lacks what taking orders needs. */
  protected get isClosed(): boolean | undefined {
    const {isClosed} = this.state;
    // A closed shop is reported at once, an open one only when no step is left. With two steps
    // open, a stored true stays true but a stored false becomes undefined. If openSteps gives no
    // list, false becomes undefined as well.
    return isClosed || openSteps(this.props.data)?.length === 0 ? isClosed : undefined;
  }

  /**
   * The ! on AppLoginInfo rests on hasShop() having been tested just before, so the order of the
   * branches matters.
   */
  _storeInfoOnPress = () => {
    if (!this.props.isLogin) NativeApi.getLoginfo();
    else if (hasShop()) PushToPage('ShopDetailPage', {store_id: AppLoginInfo!.store_id});
    else PushToPage('OpenShopPage', {type: 1});
  };
  /** Whether the shop gets orders, and if not, why. */
  _storeReceiveStatusOnPress = async () => {
    const {isClosed} = this;
    const text = isClosed
      ? '您的接单功能已关闭。信用分过低或存在违规时，平台将暂停派单。'
      : '您的店铺正常接单中，请及时处理新订单。';
    // An unknown standing skips the dialog and goes straight to the credit page, since neither
    // text would fit.
    if (isClosed === undefined || (await this.confirm({title: '接单状态', text, ok: '查看信用分', cancel: '知道了'})))
      PushToPage('CreditPointsPage');
  };

  render() {
    const {isLogin, data} = this.props;
    const open = openSteps(data);
    // One open step of four gives 3, drawn as 75% and '3/4'. If the open steps are unknown, all
    // count as done and the progress bar is left out. The 25 per step and the '/4' below are fixed
    // and presuppose four entries in shopSteps.
    const steps = shopSteps.length - (open?.length ?? 0);
    const {isClosed} = this;
    return (
      <View>
        <MemberLine {...this.props} isWhite>
          <Touch style={[s.flexRow, s.aCenter, s.gap_4]} hitSlop={6} onPress={this._storeInfoOnPress}>
            <Text numberOfLines={1} style={[s.fs_12, s.c_w, {flexShrink: 1}]}>
              {!isLogin
                ? '登录后查看店铺'
                : String(data?.store_name || (hasShop() ? '我的店铺' : '您还没有店铺，去开店'))}
            </Text>
            <ChevronRight size={13} color={s.colorW} />
          </Touch>
          {isLogin && steps < shopSteps.length && (
            <View style={[s.flexRow, s.aCenter, s.gap_8]}>
              <View style={styles.track}>
                <View style={[styles.done, {width: `${steps * 25}%`}]} />
              </View>
              <Text style={[s.fs_11, s.c_w]}>资质{steps}/4</Text>
            </View>
          )}
        </MemberLine>
        <UserCenterStatsRow
          {...this.props}
          isWhite
          kinds={['order_cancel', 'receive_order', 'be_black', 'violation', 'order_rank']}
        />
        {isLogin && isClosed !== undefined && (
          <Touch style={[s.flexRow, s.aCenter, s.gap_4, styles.state]} onPress={this._storeReceiveStatusOnPress}>
            <View style={[styles.dot, {backgroundColor: isClosed ? s.colorWarn : s.colorHcTheme}]} />
            <Text style={[s.fs_12, s.fw_m, s.c_3]}>{isClosed ? '接单已关闭' : '正常接单'}</Text>
            <ChevronRight size={12} color={s.color6} />
          </Touch>
        )}
        {/* Its place is kept: the buttons for the balance stand below. */}
        {isLogin && isClosed === undefined && hasShop() && !open?.length && <View style={styles.coming} />}
      </View>
    );
  }
}

/** A word of the platform to this member, sometimes with something to do. */
export const UserCenterNoticeBar = ({data, open}: {data: Row | null; open: (jump: object) => void}) => {
  // button may come as an empty string instead of an object, which is why the type allows '' and
  // action below uses || and not ??.
  const {is_show, msg, button} = (data?.notice_info ?? {}) as {
    is_show?: Flag;
    msg?: string;
    button?: {is_display?: Flag; iname?: string} | '';
  };
  // Both are needed: a notice that is switched on but has no text draws nothing.
  if (!isOn(is_show) || !msg) return null;
  const action = button || {};
  return (
    <View style={[s.flexRow, s.aCenter, s.gap_4, styles.notice]}>
      <Image source={{uri: imageUrl('zq_userCenter/person_notice_message.gif')}} style={{width: 30, height: 23}} />
      <Text style={[s.flex1, s.fs_11, s.c_6]}>{msg}</Text>
      {isOn(action.is_display) && !!action.iname && (
        <Touch hitSlop={8} onPress={() => open(action)}>
          <Text style={styles.action}>{action.iname}</Text>
        </Touch>
      )}
    </View>
  );
};

/**
 * coming must stay as tall as the label it stands in for: the margin of 12 plus the minimum height
 * of 26 in state make 38. Otherwise the content below would jump when the standing arrives.
 */
const styles = StyleSheet.create({
  track: {width: 55, height: 4, borderRadius: 2, backgroundColor: '#FFFFFF55'},
  done: {height: 4, borderRadius: 2, backgroundColor: s.colorW},
  state: {
    alignSelf: 'flex-start',
    marginTop: 12,
    paddingHorizontal: 10,
    minHeight: 26,
    borderRadius: 13,
    backgroundColor: s.colorW,
  },
  coming: {height: 38},
  dot: {width: 7, height: 7, borderRadius: 4},
  notice: {
    minHeight: 30,
    marginTop: 10,
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 5,
    borderWidth: 0.5,
    borderColor: '#FFB67E',
    backgroundColor: '#FFF0E5',
  },
  action: {
    ...s.fs_11,
    ...s.c_w,
    backgroundColor: '#FD8223',
    borderRadius: 10,
    overflow: 'hidden',
    paddingHorizontal: 8,
    paddingVertical: 3,
  },
});
