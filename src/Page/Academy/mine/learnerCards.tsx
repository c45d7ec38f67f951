/*
 * Shows members their lesson and class counts, and offers the VIP card to those without a running
 * membership. The cards draw on one member record in the store: the two count cards through a hook
 * that also requests the record while it is empty, the VIP card through connect, which only reads
 * it. The VIP card fetches its price offer separately, so it can appear with general wording
 * before the offer arrives. Presses lead to other pages, and the VIP page is handed a callback
 * that reads the record again.
 */
import {ChevronRight, Crown} from 'lucide-react-native';
import {useEffect} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {connect} from 'react-redux';
import {ask} from '../../../api/ask';
import type {CameFrom} from '../../../api/contract';
import {Gradient} from '../../../Component/Gradient';
import {Living} from '../../../Component/Living';
import {TitledCard} from '../../../Component/TileGrid';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin, type HyUserCenter} from '../../../globals';
import {haveLimit, PushToPage} from '../../../navigation';
import {type RootState, store, useStore} from '../../../store';
import {getHyUserInfo} from '../../../store/hyUser';
import * as s from '../../../style';
import {isOn, keyValueNotNull} from '../../../util';
import {type Count, CountRow} from './CountRow';

/**
 * The promise is dropped on purpose: the result reaches the cards through the store, not through
 * this call.
 */
const readOwn = () => void store.dispatch(getHyUserInfo());
/** What the academy knows of the member, read when nothing is known yet. */
export const useAcademyMember = (): HyUserCenter => {
  const own = useStore(({hyUser}) => hyUser.memberInfo);
  // AppIsLogin is a plain import and not part of the store, so a login is noticed here only at the
  // next render.
  const isMissing = AppIsLogin && !keyValueNotNull(own);
  // Depends on the flag rather than the record, so a record that stays empty after a read does not
  // cause a loop of requests. Another read starts only when the flag turns true again or the card
  // mounts anew.
  useEffect(() => {
    if (isMissing) readOwn();
  }, [isMissing]);
  return own;
};

/**
 * Returns a handler, so the count lists can be built during render without navigating. The index
 * picks the list: 0 taught, 1 studied, 2 bought, 3 collected.
 */
const toLessons = (index: number) => () => PushToPage('ZurIvMyLessonManager', {isChild: 1, index});
const learned = ({study_count, buy_count, collect_count}: HyUserCenter): Count[] => [
  {label: '我学习过', value: study_count, open: toLessons(1)},
  {label: '我的购买', value: buy_count, open: toLessons(2)},
  {label: '我的收藏', value: collect_count, open: toLessons(3)},
];
const toRegistrations = () => PushToPage('ZurIvMyRegistrationPage');

/** A shop's or a buyer's academy: its lessons and classes, and the way in. */
export const HyUserCenterCard = () => {
  // The hook has to run before the permission check: React needs the same hooks in each render,
  // and the limit may change between two of them.
  const own = useAcademyMember();
  if (!haveLimit('store_hy_data')) return null;
  // The count may be a string or absent, hence the Number below: '2' marks the registrations as
  // news, while undefined becomes NaN, which is not above 0, and leaves them unmarked.
  const {release_count, apply_count} = own;
  return (
    <TitledCard
      title="Zinquo学院"
      right={
        <Touch hitSlop={8} onPress={() => PushToPage('ZurIvPage')} style={[s.flexRow, s.aCenter]}>
          <Text style={[s.fs_12, {color: s.hyStyleColor}]}>前往Zinquo学院学花艺</Text>
          <ChevronRight size={13} color={s.hyStyleColor} />
        </Touch>
      }
    >
      <CountRow
        record={own}
        counts={[
          {label: '我的授课', value: release_count, open: toLessons(0)},
          ...learned(own),
          {label: '我的报名', value: apply_count, open: toRegistrations, isNews: Number(apply_count) > 0},
        ]}
      />
    </TitledCard>
  );
};

/** What a florist has learned itself. */
export const HyLearningCard = () => {
  const own = useAcademyMember();
  // This check decides on the card as a whole; below, each count carries its own limit in `shows`.
  // Without 'hy_lession_manage' the three learned counts get false, while the registrations depend
  // on 'zuriv_train_apply' alone.
  if (!haveLimit(['hy_lession_manage', 'zuriv_train_apply'])) return null;
  return (
    <TitledCard title="我的学习">
      <CountRow
        record={own}
        counts={[
          ...learned(own).map(count => ({...count, shows: haveLimit('hy_lession_manage')})),
          {label: '培训报名', value: own.apply_count, open: toRegistrations, shows: haveLimit('zuriv_train_apply')},
        ]}
      />
    </TitledCard>
  );
};

const fromStore = ({hyUser}: RootState) => ({own: hyUser.memberInfo});
interface State {
  config?: CameFrom<'hy_vip_v2config'>;
}
class VipCard extends Living<ReturnType<typeof fromStore>, State> {
  state: State = {};

  componentDidMount() {
    void this._getData();
  }
  /** Reads the offer, once. */
  _getData = async (): Promise<void> => {
    // A stored offer is never fetched again, and without a login nothing is asked. A failed read
    // leaves the offer unset, so a later call may try once more.
    if (this.state.config || !AppIsLogin) return;
    const {ok, data} = await this.latest('config', ask('hy_vip_v2config', {}));
    if (ok) this.setState({config: data});
  };

  /**
   * An expired membership comes first, even when a first-month price is known. Otherwise, with
   * first_month 30 and act_first_month 10, the button names 10 while the activity is on and 30
   * when it is off. Without an offer the general wording remains.
   */
  private texts(isOver: boolean): [subtitle: string, button: string] {
    const {first_month, act_first_month, is_activity} = this.state.config ?? {};
    if (isOver) return ['您的VIP已过期', '立即续费'];
    if (first_month) return ['立享首月特惠', `首月仅${isOn(is_activity) ? act_first_month : first_month}元开通`];
    return ['点击开通VIP', '立即开通'];
  }

  render() {
    const {is_vip, limit_day} = (this.props.own.vip ?? {}) as {is_vip?: number; limit_day?: number};
    // An undefined limit_day means that nothing is known yet, so no offer flashes up while the
    // record loads. Days left hide the card too; with 0 it shows.
    if (!AppIsLogin || limit_day === undefined || limit_day > 0) return null;
    // Only members without days left get this far, so a set is_vip means a membership that has run
    // out: is_vip on with limit_day 0 asks for a renewal, is_vip off for a first purchase.
    const [subtitle, button] = this.texts(isOn(is_vip));
    const open = () => PushToPage('ZurIvVipOpenPage', {callback: readOwn});
    return (
      <Touch onPress={open}>
        <Gradient colors={['#F3DAAC', '#E6C285']} angle={180} style={styles.vip}>
          <Crown size={30} color="#7A4A12" strokeWidth={1.6} />
          <View style={[s.flex1, {gap: 2}]}>
            <Text numberOfLines={1} adjustsFontSizeToFit style={[s.fs_14, s.fw_m, styles.brown]}>
              会员免费看海量专享课程
            </Text>
            <Text style={[s.fs_12, styles.brown]}>{subtitle}</Text>
          </View>
          <Text style={styles.pill}>{button}</Text>
        </Gradient>
      </Touch>
    );
  }
}
/** Offers the academy's VIP card to members without one. */
export const HyVipCard = connect(fromStore, null, null, {forwardRef: true})(VipCard);
/**
 * The connected component forwards its ref to the VipCard instance; the type of the same name lets
 * a parent type that ref.
 */
export type HyVipCard = VipCard;

const styles = StyleSheet.create({
  vip: {...s.flexRow, ...s.aCenter, gap: 10, marginTop: 10, padding: 12, borderRadius: 10},
  brown: {color: '#6B4012'},
  pill: {
    ...s.fs_12,
    ...s.fw_m,
    color: '#F9E3BB',
    lineHeight: 26,
    paddingHorizontal: 10,
    borderRadius: 13,
    overflow: 'hidden',
    backgroundColor: '#6B4012',
  },
});
