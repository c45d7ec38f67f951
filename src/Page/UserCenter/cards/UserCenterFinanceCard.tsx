/*
 * Draws the member's finance card: the balance, masked until tapped, and tiles for charging,
 * withdrawing, deposit, bank cards, transactions and data. Permissions decide whether the card
 * appears at all and, together with the user type, which tiles it shows. Each tile ends in
 * _itemOnPress, which checks login, then the name where money needs it, and then picks the page.
 * Several of those pages get a callback that has the member's record read again.
 */
import {Image, StyleSheet, Text} from 'react-native';
import {connect} from 'react-redux';
import {Acting} from '../../../Component/Acting';
import {type Tile, TileGrid, TitledCard} from '../../../Component/TileGrid';
import {Touch} from '../../../Component/Touch';
import {hasShop} from '../../../globals';
import {EventName_LoginStatusListener} from '../../../host/events';
import {imageUrl} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import type {UserType} from '../../../model/userType';
import {haveLimit, PushToPage} from '../../../navigation';
import {PushToDeposit} from '../../../services/payment';
import {toRealName} from '../../../services/qualification';
import type {RootState} from '../../../store';
import * as s from '../../../style';
import {changeTwoDecimal_f, isOff, isOn} from '../../../util';
import {hasName} from '../gates';

/**
 * The literal types kept by as const make Kind the union of 1 to 6, so a tile with another number
 * does not compile.
 */
const kinds = {RECHARGE: 1, DEPOSIT: 2, BANKCARD: 3, WITHDRAW: 4, TRADING: 5, DATA: 6} as const;
type Kind = (typeof kinds)[keyof typeof kinds];
const {RECHARGE, DEPOSIT, BANKCARD, WITHDRAW, TRADING, DATA} = kinds;

interface OwnProps {
  isLogin: boolean;
  type: UserType;
  /** Reads the member's record again. */
  callback: (isBack: boolean) => void;
}
type Props = OwnProps & ReturnType<typeof fromStore>;
const fromStore = ({zqData}: RootState) => ({userType: zqData.userType, data: zqData.userCenterData});

/**
 * These types get the bank card tile in place of the deposit tile.
 */
const withoutDeposit: UserType[] = ['RELEASE', 'HYORG', 'HYTEACHER'];

/** The member's money: its balance, out of sight until asked for, and the ways to all of it. */
class UserCenterFinanceCardView extends Acting<Props, {isShow: boolean}> {
  state = {isShow: false};

  componentDidMount() {
    // Hides the amounts again at every login change.
    this.listen(EventName_LoginStatusListener, () => this.setState({isShow: false}));
  }

  /**
   * Either source is enough: the page's type or the store's userType. When the two differ, two
   * types can match at once, so the order of such checks matters.
   */
  private is = (type: UserType) => this.props.type === type || this.props.userType === type;
  /**
   * Passes true whatever arguments the called page hands back.
   */
  private _refreshCallback = () => this.props.callback(true);

  /**
   * Stays false even when the member agrees to open a shop, so the interrupted action does not go
   * on behind the new page.
   */
  private _isOpenStore = async (): Promise<boolean> => {
    if (hasShop()) return true;
    if (await this.confirm({text: '您还不是花店，请先完善店铺资料', ok: '去完善', cancel: '关闭'}))
      PushToPage('OpenShopPage');
    return false;
  };
  /**
   * A member with a store_id is led to the guide for all certificates, one without it straight to
   * the real-name step. The wording in what has to match that choice.
   */
  private verify = async () => {
    const {store_id} = this.props.data;
    const what = store_id ? '相关认证。' : '实名认证。';
    const text = `尊敬的用户，为保障您的资金安全及合法权益，使用该功能需完成${what}`;
    if (!(await this.confirm({text, ok: '去认证', cancel: '关闭'}))) return;
    if (store_id) PushToPage('AuthGuidePage', {callback: this._refreshCallback});
    else toRealName(this._refreshCallback);
  };
  private _handlerRecharge = () => {
    const {is_cash, store_credit_points} = this.props.data;
    // The closed account is tested before the score, so a member with both obstacles hears of this
    // one.
    if (isOff(is_cash))
      return void this.tell(
        '尊敬的用户，您好，经系统检测您的账号存在资金异常风险，为保障您的资金安全，您的充值功能已被关闭。',
      );
    // String() makes 0 and '0' equal here, while a missing score becomes 'undefined' and does not
    // block.
    if (String(store_credit_points) === '0') return void this.tell('你当前交易分为0无法进行充值');
    PushToPage('FinancialChargePage', {callback: this._refreshCallback});
  };

  /**
   * Login comes before the name check, and only deposit and withdrawal need the name. After verify
   * the action ends; the member taps again once certified.
   */
  _itemOnPress = async (kind: Kind): Promise<void> => {
    const {isLogin, data} = this.props;
    if (!isLogin) return NativeApi.getLoginfo();
    if ((kind === DEPOSIT || kind === WITHDRAW) && !hasName()) return this.verify();
    // The second argument tells suppliers, '1', from the others, '0'.
    if (kind === DEPOSIT) PushToDeposit(this._refreshCallback, this.is('SUPPLIER') ? '1' : '0');
    else if (kind === BANKCARD) PushToPage('NewCardList');
    else if (kind === WITHDRAW) PushToPage('FinacialWithdrawPage', {callback: this._refreshCallback});
    else if (kind === RECHARGE) this._handlerRecharge();
    else if (kind === TRADING) PushToPage('DealDetailPage');
    else if (!this.is('RECEIVE')) {
      // Reached by those for whom neither type is RECEIVE. Someone matching both RECEIVE and
      // RELEASE takes the shop branch below, which first asks for a shop.
      if (isOn(data.show_caiwu_bill)) PushToPage('ReleaseDataStatisticPage');
      else PushToPage('DataStatisticTabPage', {type: 'RELEASE'});
    } else if (await this._isOpenStore()) PushToPage('DataStatisticTabPage');
  };

  private toggle = () => {
    // Only revealing reads the record again, so the balance is refreshed when it is about to be
    // seen; hiding asks nothing.
    if (!this.state.isShow) this.props.callback(true);
    this.setState(({isShow}) => ({isShow: !isShow}));
  };

  render() {
    const {isLogin, type, userType, data} = this.props;
    const {isShow} = this.state;
    // The tests add up: the extra ones bind just their own user type, and the last one in the
    // condition below applies to everybody.
    const mayReceive =
      userType !== 'RECEIVE' || haveLimit(['predeposit', 'withdrawal', 'finance', 'store_analysis', 'bond']);
    const mayRelease = userType !== 'RELEASE' || haveLimit(['predeposit', 'withdrawal', 'finance', 'channel_analysis']);
    if (!mayReceive || !mayRelease || !haveLimit(['predeposit', 'withdrawal', 'bond', 'finance'])) return null;

    const tile = (kind: Kind, label: string, picture: string, shows: boolean): Tile => ({
      label,
      picture: `zq_userCenter/${picture}`,
      shows,
      onPress: () => void this._itemOnPress(kind),
    });
    // Looks at the page's type alone, unlike is(), which also accepts the type from the store.
    const hasCards = withoutDeposit.includes(type);
    const hasData =
      (haveLimit('store_analysis') && this.is('RECEIVE')) || (haveLimit('channel_analysis') && this.is('RELEASE'));
    const tiles = [
      tile(RECHARGE, '充值', 'person_tool_financial_detail.png', haveLimit('predeposit')),
      tile(WITHDRAW, '提现', 'person_tool_financial_manage.png', haveLimit('withdrawal')),
      tile(DEPOSIT, '保证金', 'person_tool_financial_margin.png', haveLimit('bond') && !hasCards),
      tile(BANKCARD, '银行卡', 'new_yhk_icon.png', hasCards),
      tile(TRADING, '交易明细', 'supplier_jymx_icon.png', haveLimit('finance')),
      tile(DATA, '经营数据', 'person_tool_financial_data.png', hasData),
    ];
    const {available_predeposit} = (data.finace ?? {}) as {available_predeposit?: string};
    // Compared with undefined so that a balance of 0 counts as known and is shown.
    const known = isLogin && available_predeposit !== undefined;
    // Masking is decided first: a logged-in member sees '****' even before the balance has
    // arrived. After revealing, a missing balance gives '--', as it does for a visitor.
    const balance = isLogin && !isShow ? '****' : known ? changeTwoDecimal_f(available_predeposit) : '--';
    // The label uses the same balance string as the visible text, so it does not give the amount
    // away while it is masked. Visitors get no toggle and no eye.
    return (
      <TitledCard
        title="财务中心"
        style={{minHeight: 132}}
        right={
          <Touch
            label={`${isShow ? '隐藏余额' : '显示余额'}，Zinquo余额：${balance}`}
            hitSlop={10}
            style={[s.flexRow, s.aCenter]}
            onPress={isLogin ? this.toggle : undefined}
          >
            <Text style={[s.fs_13, s.c_9]}>Zinquo余额：</Text>
            <Text style={[s.fs_15, s.fw_m, {color: '#EF2228'}]}>{balance}</Text>
            {isLogin && (
              <Image
                source={{uri: imageUrl(`zq_userCenter/person_tool_eye_${isShow ? 'open' : 'close'}.png`)}}
                style={styles.eye}
              />
            )}
          </Touch>
        }
      >
        <TileGrid size={40} columns={this.is('RELEASE') || this.is('RECEIVE') ? 5 : 4} tiles={tiles} />
      </TitledCard>
    );
  }
}
export const UserCenterFinanceCard = connect(fromStore)(UserCenterFinanceCardView);

const styles = StyleSheet.create({eye: {width: 18, height: 18, marginLeft: 6}});
