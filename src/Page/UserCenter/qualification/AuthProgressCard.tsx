/*
 * Draws one card that depends on the member's identity and progress: the steps with a button for
 * the next one, a prompt for real-name verification, a link to guides once everything is done, or
 * the state of an organisation. `render` picks the card from the store's records and the smaller
 * methods draw it. Taps lead to another page or open the shop name form, and the callbacks from
 * the owner let it read the records again afterwards.
 */
import {ChevronRight} from 'lucide-react-native';
import {createRef} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {connect} from 'react-redux';
import {Button} from '../../../Component/Button';
import {Gradient} from '../../../Component/Gradient';
import {Living} from '../../../Component/Living';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin} from '../../../globals';
import {imageUrl} from '../../../host/images';
import {toast} from '../../../host/toast';
import type {OrganisationRecord} from '../../../model/academy';
import {NewUserType} from '../../../model/newUserType';
import {type AuthStep, AuthType, authSteps} from '../../../model/qualification';
import type {UserType} from '../../../model/userType';
import {PushToPage} from '../../../navigation';
import {isRunning} from '../../../services/academy';
import {toRealName, toStep} from '../../../services/qualification';
import type {RootState} from '../../../store';
import * as s from '../../../style';
import {isOn, keyValueNotNull} from '../../../util';
import {SetSupplierNameModal} from './SetSupplierNameModal';
import {StepRow} from './StepRow';

interface OwnProps {
  type: UserType;
  /**
   * May be missing while it loads; the organisation card then shows without a tag.
   */
  hyOrgData?: OrganisationRecord;
  /** Reads the member's record again. */
  callback: (isBack?: boolean) => void;
  /**
   * Runs after the shop name form has succeeded, and is what a supplier's guide page gets as its
   * callback.
   */
  updateSupplierInfo: () => void;
  /** Leads an organisation that isn't verified yet to its verification. */
  toAuth: () => void;
  isNewUI?: boolean;
}
type Props = OwnProps & ReturnType<typeof fromStore>;
const fromStore = ({zqData}: RootState) => ({
  centre: zqData.userCenterData,
  supplier: zqData.supplierInfo,
  hasSupplier: zqData.loadSupplierEnd,
});

/**
 * Seven days in milliseconds: 7 × 24 × 3600 × 1000.
 */
const WEEK = 604_800_000;
const RED = ['#FF6B70', '#EF2228'];
const GREEN = ['#138F40', '#35AE5E'];
/**
 * Keyed by the audit status as text. A status without an entry here, or none at all, falls back to
 * the unverified look in `organisation`.
 */
const orgStates: Record<string, [tag: string, picture: string, action: string]> = {
  0: ['审核中', 'zq_icon_hy_auth_wait.png', '去查看'],
  2: ['未通过', 'zq_icon_hy_auth_err.png', '去查看'],
};

/** How far the member has come with its qualifications, and the way to the next step. */
class AuthProgressCardView extends Living<Props> {
  /**
   * The form is mounted inside the steps card, so this ref is empty while another card or none is
   * drawn.
   */
  private supplierName = createRef<SetSupplierNameModal>();

  /**
   * Passes true, unlike the guide and organisation pages, whose callbacks pass nothing.
   */
  private back = () => this.props.callback(true);
  /**
   * The shop name has no page of its own: its step opens the form on this card, while the other
   * steps go through `toStep`.
   */
  private go = ({type, isAuth}: AuthStep) => {
    if (type !== AuthType.SupplierName) return toStep(type, this.back, this.isSupplier ? '1' : '0');
    if (isAuth) toast('您已成为批发商，请刷新数据!');
    else this.supplierName.current?._show();
  };
  private get isSupplier() {
    return this.props.type === 'SUPPLIER';
  }

  render() {
    const {type, centre, supplier, hasSupplier} = this.props;
    if (!AppIsLogin || !keyValueNotNull(centre)) return null;
    if (type === 'HYORG') return this.organisation();
    const steps = authSteps(type, centre, supplier);
    // The first unfinished step is the one the button leads to, even if a later one is done
    // already. No match means that all steps are finished.
    const next = steps.find(({isAuth}) => !isAuth);
    if (type === 'RELEASE') {
      if (next) return this.releaser();
      // When the flag is off this gives false, which React draws as nothing.
      return isOn(centre.is_release_auth_seven) && this.done('前往查看更多鲜花经销商攻略！', NewUserType.Releaser);
    }
    if (type === 'RECEIVE') {
      if (next) return this.steps(steps, next);
      const text = '恭喜你完成店铺资质认证，可前往查看更多接单方攻略！';
      return isOn(centre.is_receive_auth_seven) && this.done(text, NewUserType.Receiver);
    }
    // Suppliers wait until their own record has loaded, so the steps aren't judged by a record
    // that hasn't come.
    if (type !== 'SUPPLIER' || !hasSupplier) return null;
    if (next) return this.steps(steps, next);
    // The later of the two times counts, turned from seconds into milliseconds. With 1,700,000,000
    // and 1,700,086,400 the second wins, and the card shows up to 1,700,691,200, one week on. If
    // both are missing the maximum is 0, which is far more than a week ago, so no card appears; a
    // time in the future gives a negative age and hides it too.
    const times = [centre.security_confirmed_time, supplier.supplier_info?.first_set_name_time];
    const ago = Date.now() - Math.max(...times.map(time => Number(time) || 0)) * 1000;
    return ago >= 0 && ago <= WEEK && this.done('恭喜你成为花材批发商，可前往查看更多攻略哦！', NewUserType.Supplier);
  }

  /**
   * The green suffix is added to whichever name is passed, so for suppliers a picture needs a
   * `_green` twin.
   */
  private ground(name = 'person_saas_tool_bg') {
    const picture = `zq_userCenter/${name}${this.isSupplier ? '_green' : ''}.png`;
    return <Image source={{uri: imageUrl(picture)}} style={s.fill} />;
  }

  /**
   * `next` must be an unfinished member of `steps`; it supplies the line of text and the button,
   * while the row draws them all.
   */
  private steps(steps: AuthStep[], next: AuthStep) {
    const {isSupplier} = this;
    return (
      <View style={styles.card}>
        {this.ground()}
        <Text style={[s.fs_15, s.fw_m, s.c_3]}>
          {isSupplier ? '仅需3步，即可成为花材批发商销售花材' : '仅需4步，就可使用花店端全部功能'}
        </Text>
        <StepRow steps={steps} isGreen={isSupplier} />
        <View style={[s.flexRow, s.aCenter, s.between, s.mt_12]}>
          <Text numberOfLines={1} style={[s.flex1, s.fs_12, s.c_6]}>
            {isSupplier ? next.supplierDesc : next.desc}
          </Text>
          <Button small colors={isSupplier ? GREEN : RED} text={next.touchText} onPress={() => this.go(next)} />
        </View>
        <SetSupplierNameModal ref={this.supplierName} callback={this.props.updateSupplierInfo} />
      </View>
    );
  }

  /**
   * The guide page receives a callback that refreshes the supplier's record for suppliers and the
   * member's record for the others.
   */
  private done(text: string, type: NewUserType) {
    const callback = () => (this.isSupplier ? this.props.updateSupplierInfo() : this.props.callback());
    return (
      <Touch
        style={[s.flexRow, s.aCenter, s.gap_8, styles.card]}
        onPress={() => PushToPage('NewUserZoneStrategyPage', {type, callback})}
      >
        {this.ground()}
        <Image source={{uri: imageUrl('zq_userCenter/UserCenterPage_CompleteAuth.png')}} style={styles.medal} />
        <Text style={[s.flex1, s.fs_13, s.c_3]}>{text}</Text>
        <ChevronRight size={16} color={this.isSupplier ? s.color9 : '#F74C54'} />
      </Touch>
    );
  }

  /**
   * The card and its button share one action, so a tap on either starts the real-name
   * verification.
   */
  private releaser() {
    const open = () => toRealName(this.back);
    return (
      <Touch card style={styles.bar} onPress={open}>
        <Gradient colors={['#FFF0F0', '#FFFFFF']} angle={180} style={[s.flexRow, s.aCenter, s.p_12]}>
          <Text style={[s.flex1, s.fs_13, s.c_3]}>完成实名认证，解锁更多交易功能</Text>
          <Button small colors={RED} text="去认证" onPress={open} />
        </Gradient>
      </Touch>
    );
  }

  private organisation() {
    const {hyOrgData, isNewUI, centre, toAuth, callback} = this.props;
    // An organisation that is already running has nothing left to verify, so it gets no card.
    if (isRunning(hyOrgData?.org)) return null;
    // Until its record has come nobody knows how far it is; the form shows it.
    const [tag, picture, action] = !keyValueNotNull(hyOrgData)
      ? ['', '', '去查看']
      : (orgStates[String(hyOrgData.org?.audit_status)] ?? ['未认证', 'zq_icon_hy_warm.png', '去认证']);
    const [frame, text, tint, button] = isNewUI
      ? [s.hyStyleColor, s.hyStyleColor, s.hyStyleColor, s.hyStyleColor]
      : ['#FF9598', '#EF2228', s.colorTheme, '#FB584E'];
    // `is_card` decides the way, whatever the tag says: with it on, the registration form opens;
    // otherwise the owner's `toAuth` takes over.
    const open = () =>
      isOn(centre.is_card) ? PushToPage('ZurIvRegisterOrgPage', {callback: () => callback()}) : toAuth();
    return (
      <View style={[s.flexRow, s.aCenter, styles.card]}>
        {this.ground(isNewUI ? 'UserCenter_Org_Auth_Bg' : undefined)}
        <View style={s.flex1}>
          <View style={[s.flexRow, s.aCenter, s.gap_8]}>
            <Text style={[s.fs_15, s.fw_m, s.c_3]}>机构认证</Text>
            {!!tag && (
              <View style={[s.flexRow, s.aCenter, styles.tag, {borderColor: frame}]}>
                <Image
                  source={{uri: imageUrl(`zq_userCenter/${picture}`)}}
                  style={{width: 11, height: 11, tintColor: tint}}
                />
                <Text style={[s.fs_10, {color: text}]}>{tag}</Text>
              </View>
            )}
          </View>
          <Text style={[s.fs_12, s.c_6, s.mt_8]}>认证后即可培训招生和邀请花艺师入驻</Text>
        </View>
        <Button small colors={[button, button]} text={action} onPress={open} />
      </View>
    );
  }
}
export const AuthProgressCard = connect(fromStore)(AuthProgressCardView);

const styles = StyleSheet.create({
  card: {...s.radius, ...s.bgc_w, marginTop: 10, padding: 12, overflow: 'hidden'},
  medal: {width: 32, height: 32},
  bar: {...s.radius, marginTop: 10, overflow: 'hidden'},
  tag: {gap: 2, borderWidth: 0.5, borderRadius: 3, paddingHorizontal: 4, paddingVertical: 1},
});
