/*
 * Draws the member's VIP card and supplies the word for the buttons that lead to buying it. Both
 * VipHeader and useVipWord read hyUser.memberInfo from the store through useMember and request
 * nothing themselves, so a screen that shows them has to load the member. Login is checked on top
 * of the stored record, and two separate questions are answered from it: whether the member has
 * had the card, and whether it still counts.
 */
import {Crown} from 'lucide-react-native';
import {Image, StyleSheet, Text, View} from 'react-native';
import {Gradient} from '../../../Component/Gradient';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin, HyIsSH} from '../../../globals';
import {zq_image_default_avatar_url} from '../../../host/images';
import {hy_static_oss_url} from '../../../host/settings';
import {needLogin} from '../../../navigation';
import {useStore} from '../../../store';
import * as s from '../../../style';
import {getHyVipType, HyDateYMD, isOn} from '../../../util';

/** The member's VIP card as the academy's record of the member has it. */
interface HyVip {
  /**
   * Comes as a number or a string, so it is read through isOn, and the two amounts below through
   * Number, rather than compared directly.
   */
  is_vip?: number | string;
  vip_type?: string;
  /** Unix seconds. */
  end_time?: number | string;
  /** Days that are left. */
  limit_day?: number | string;
}
const GOLD = '#F2D6A2';

/**
 * The cast only names the fields used here; nothing checks them at run time. Both parts are
 * optional, because the store may not hold a member yet.
 */
const useMember = () =>
  useStore(({hyUser}) => hyUser.memberInfo) as {
    member?: {member_name?: string; member_mobile?: string; member_avatar?: string};
    vip?: HyVip;
  };
/** The word on the way to the VIP card. */
export const useVipWord = () => {
  // Looks at is_vip alone, not at the days left: a member whose card has run out is still asked to
  // renew, not to open one.
  const {vip} = useMember();
  return AppIsLogin && isOn(vip?.is_vip) ? '立即续费' : '立即开通';
};

/** Who the member is to the academy, and how long the VIP card counts. */
export const VipHeader = () => {
  const {member = {}, vip = {}} = useMember();
  // With is_vip on and limit_day 0, isVip is true and isValid false: the kind and the end date
  // stay, while the badge, the gold border and the privilege icons give way to the offer. A
  // limit_day that is absent counts as 1, so the card is then valid.
  const isVip = AppIsLogin && isOn(vip.is_vip);
  /** It still counts: whoever once had the card stays known as a VIP member. */
  const isValid = isVip && Number(vip.limit_day ?? 1) > 0;
  // An empty member_name falls through to the mobile number. Logged out, the text is the request
  // to log in, or nothing where HyIsSH is set.
  const name = AppIsLogin ? member.member_name || member.member_mobile : HyIsSH ? '' : '请登录';
  const kind = isVip ? getHyVipType(vip.vip_type) : '';
  return (
    <Gradient colors={['#3A3A42', '#1F1F25']} style={styles.header}>
      <Touch card onPress={AppIsLogin ? undefined : needLogin} style={[s.flexRow, s.aCenter, s.gap_12]}>
        <View>
          <PlaceholderImage
            url={(AppIsLogin && member.member_avatar) || zq_image_default_avatar_url}
            style={[styles.avatar, isValid && {borderColor: GOLD}]}
          />
          {isValid && (
            <View style={styles.badge}>
              <Crown size={10} color="#5B3A0C" fill="#5B3A0C" />
              <Text style={[s.fs_10, s.fw_b, {color: '#5B3A0C'}]}>VIP</Text>
            </View>
          )}
        </View>
        <View style={[s.flex1, {gap: 6}]}>
          <View style={[s.flexRow, s.aCenter, s.gap_8]}>
            <Touch onPress={AppIsLogin ? undefined : needLogin} style={{flexShrink: 1}}>
              <Text numberOfLines={1} style={[s.fs_17, s.fw_m, s.c_w]}>
                {name}
              </Text>
            </Touch>
            {!!kind && <Text style={styles.kind}>{kind}</Text>}
          </View>
          {isVip && Number(vip.end_time) > 0 && (
            <Text style={[s.fs_12, {color: GOLD}]}>{HyDateYMD(Number(vip.end_time))}到期</Text>
          )}
          {isValid ? (
            <View style={[s.flexRow, s.aCenter, s.gap_4]}>
              {[1, 2, 3, 4].map(at => (
                <Image key={at} source={{uri: `${hy_static_oss_url}vip_privilege_${at}.png`}} style={styles.mark} />
              ))}
              <Text style={[s.fs_12, {color: GOLD}]}>4项会员特权</Text>
            </View>
          ) : (
            <Text style={[s.fs_12, {color: GOLD}]}>购买会员·VIP课程免费看</Text>
          )}
        </View>
      </Touch>
    </Gradient>
  );
};

/**
 * The badge is laid over the avatar's lower edge: 60 wide less 10 on either side leaves 40, and of
 * its height of 16, 6 hang below the avatar.
 */
const styles = StyleSheet.create({
  header: {paddingHorizontal: 16, paddingVertical: 20},
  avatar: {width: 60, height: 60, borderRadius: 30, borderWidth: 2, borderColor: s.colorW},
  badge: {
    ...s.flexRow,
    ...s.center,
    position: 'absolute',
    left: 10,
    right: 10,
    bottom: -6,
    gap: 2,
    height: 16,
    borderRadius: 8,
    backgroundColor: GOLD,
  },
  kind: {
    flexShrink: 0,
    ...s.fs_11,
    color: '#5B3A0C',
    backgroundColor: GOLD,
    borderRadius: 4,
    overflow: 'hidden',
    paddingHorizontal: 5,
  },
  mark: {width: 18, height: 18},
});
