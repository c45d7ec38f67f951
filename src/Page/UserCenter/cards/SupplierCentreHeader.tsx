/*
 * Draws the wholesaler's header: the member line with a link to the shop, and below it the open or
 * resting state, the hours, sharing and the mini program. The buttons under the line appear only
 * for a logged-in member whom isWholesaler confirms. Shop data comes from the store's supplier
 * record, except for hours handed in through _setTime, which cover the record's own until a newer
 * record arrives. Changing the state passes the sub-account check and supplierGate before anything
 * is written.
 */
import {ChevronRight, Clock} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {connect} from 'react-redux';
import {Acting} from '../../../Component/Acting';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin, AppLoginInfo} from '../../../globals';
import {NativeApi} from '../../../host/NativeApi';
import {MINI_PROGRAM_NAME_FLOWER, MINI_PROGRAM_NAME_FLOWER_SUPPLIER, zq_web_url} from '../../../host/settings';
import {isWholesaler} from '../../../model/qualification';
import {PushToPage, showNoLimitModal, withLimit} from '../../../navigation';
import type {RootState} from '../../../store';
import * as s from '../../../style';
import {isOn, linkValue, twoDigits} from '../../../util';
import {hc_mini_mine_path} from '../../../webProjects';
import {MemberLine, type MemberLineProps} from './MemberLine';
import {supplierGate} from './SupplierCentreCard';

interface OwnProps extends MemberLineProps {
  /** Runs when the shop was opened or closed. */
  changeStatusCallback: () => void;
  /** Counts a tap on a wholesaler's button. */
  reportCallback: (kind: number) => void;
  /**
   * Reached from supplierGate when the state is switched, and from the mini program button on the
   * legacy page.
   */
  toAuth: () => void;
  changeIdentity: () => void;
  changeTime: () => void;
  /** The earlier page asks only before closing the shop, and tells members who can't sell yet why. */
  isLegacy?: boolean;
}
type Props = OwnProps & ReturnType<typeof fromStore>;
const fromStore = ({zqData}: RootState) => ({
  supplierInfo: zqData.supplierInfo,
  centre: zqData.userCenterData,
  isSubAccount: zqData.isSubAccount,
});

/** A wholesaler's shop: open or resting, its hours, and the ways to it. */
class SupplierCentreHeaderView extends Acting<Props, {hours: string}> {
  /**
   * An empty string means nothing was set here, so render falls back to the hours in the record.
   */
  state = {hours: ''};
  /**
   * The empty object lets callers read fields without checking for a record; each field is then
   * undefined.
   */
  private get shop() {
    return this.props.supplierInfo.supplier_info ?? {};
  }

  /**
   * Records are compared by reference, so a reload with equal content clears the hours too. The
   * second test saves a redraw when there is nothing to clear.
   */
  componentDidUpdate({supplierInfo}: Props) {
    // The hours set here count only until a newer record comes, which may be another member's.
    if (supplierInfo !== this.props.supplierInfo && this.state.hours) this.setState({hours: ''});
  }

  /**
   * Changes the display only and sends nothing. The texts are used as given: '08' and '22' become
   * '08点至22点'.
   */
  _setTime = (start: string, end: string): void => this.setState({hours: `${start}点至${end}点`});

  _toSupplierMiniStore = () => {
    const {centre, supplierInfo, reportCallback, isLegacy, toAuth} = this.props;
    if (!AppIsLogin) return void NativeApi.getLoginfo();
    // Compared with false on purpose: undefined, when the data cannot tell yet, goes on to the
    // permission check instead of being treated as a refusal.
    if (isWholesaler(centre, supplierInfo) === false)
      return isLegacy ? toAuth() : PushToPage('NewUserZoneStrategyPage', {type: 'Supplier'});
    // The mini program holds the wholesaler's orders and purchase requests.
    withLimit('supplier_order', () => {
      // Built inside the callback, so the token is read when the permission check lets the action
      // run. The tap is reported only on this path, not when the member was sent elsewhere.
      const path = `${hc_mini_mine_path}?token=${linkValue(AppLoginInfo?.hc_token)}`;
      NativeApi.toWeChatMiniProgram(MINI_PROGRAM_NAME_FLOWER_SUPPLIER, path);
      reportCallback(1);
    });
  };
  /**
   * A sub-account is turned away first, before the gate could send it to toAuth. current is the
   * state before the change: '1' sends '0' and asks about '休息中', anything else sends '1'. On the
   * legacy page opening passes no question.
   */
  _storeStatusSwitch = (current: string) => {
    const {isSubAccount, centre, supplierInfo, toAuth, changeStatusCallback, isLegacy} = this.props;
    if (isSubAccount) return showNoLimitModal();
    if (!supplierGate(centre, supplierInfo, toAuth)) return;
    void this.write({
      path: 'hc_mine_editBusinessStatus',
      params: {business_status: current === '1' ? '0' : '1'},
      question:
        isLegacy && current !== '1' ? undefined : `请确认是否修改营业状态为“${current === '1' ? '休息中' : '营业中'}”?`,
      cover: true,
      says: '修改成功',
      fails: '操作失败，请稍后再试',
      reload: changeStatusCallback,
    });
  };
  gotoMyShop = () => PushToPage('HcStorePage', {supplier_id: this.shop.supplier_id});
  doShare = () => {
    // The defaults stand in for undefined fields, so the picture and the title are passed as empty
    // strings when the record lacks them.
    const {supplier_id, supplier_avatar = '', supplier_name = ''} = this.shop;
    NativeApi.shareMiniProgram(
      MINI_PROGRAM_NAME_FLOWER,
      `/pagesCentral/store/index?supplier_id=${linkValue(supplier_id)}`,
      supplier_avatar,
      zq_web_url,
      supplier_name,
      'Zinquo商城优质花店，买花材更新鲜更便宜',
    );
  };

  render() {
    const {isLogin, changeTime, supplierInfo, centre} = this.props;
    // A record without a status counts as open.
    const {business_status = '1', business_open_time: time, supplier_name} = this.shop;
    const isOpen = isOn(business_status);
    // Hours set here win over the record. A missing open counts as 0 and a missing close as 23; ??
    // keeps a real 0, midnight, as it is. Without any time the button invites the member to set
    // one.
    const hours = this.state.hours || (time && `${twoDigits(time.open ?? 0)}点至${twoDigits(time.close ?? 23)}点`);
    // May be undefined as well as false; in both cases the buttons are left out and the link goes
    // through _toSupplierMiniStore.
    const hasShop = isLogin && isWholesaler(centre, supplierInfo);
    return (
      <View>
        <MemberLine {...this.props} isWhite supplier={this.shop}>
          <Touch
            style={[s.flexRow, s.aCenter]}
            hitSlop={6}
            onPress={hasShop ? this.gotoMyShop : this._toSupplierMiniStore}
          >
            <Text numberOfLines={1} style={[s.fs_12, s.c_w, {flexShrink: 1}]}>
              {supplier_name || (Number(AppLoginInfo?.hc_supplier_id) > 0 ? '我的批发商店铺' : '开通批发商店铺')}
            </Text>
            <ChevronRight size={13} color={s.colorW} />
          </Touch>
        </MemberLine>
        {hasShop && (
          <View style={[s.flexRow, s.flexWrap, s.aCenter, s.gap_4, s.mt_12]}>
            <Pill
              text={isOpen ? '营业中' : '休息中'}
              onPress={() => this._storeStatusSwitch(String(business_status))}
            />
            <Touch style={[s.flexRow, s.aCenter, s.gap_4, styles.pill]} onPress={changeTime}>
              <Clock size={12} color={s.colorW} />
              <Text style={[s.fs_12, s.c_w]}>{hours || '设置营业时间'}</Text>
            </Touch>
            <View style={s.flex1} />
            <Pill text="分享店铺" onPress={this.doShare} />
            <Pill text="小程序" onPress={this._toSupplierMiniStore} />
          </View>
        )}
      </View>
    );
  }
}
/**
 * The forwarded ref reaches the inner component, so the page can call _setTime after the hours
 * were changed.
 */
export const SupplierCentreHeader = connect(fromStore, null, null, {forwardRef: true})(SupplierCentreHeaderView);
export type SupplierHeader = SupplierCentreHeaderView;

const Pill = ({text, onPress}: {text: string; onPress: () => void}) => (
  <Touch style={styles.pill} onPress={onPress}>
    <Text style={[s.fs_12, s.c_w]}>{text}</Text>
  </Touch>
);
/**
 * Shared by Pill and the hours button. The radius is half of the minimum height, 26 / 2 = 13,
 * which rounds the ends fully.
 */
const styles = StyleSheet.create({
  pill: {...s.center, minHeight: 26, borderRadius: 13, paddingHorizontal: 10, backgroundColor: '#FFFFFF2E'},
});
