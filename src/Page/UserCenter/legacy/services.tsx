/*
 * Gathers cards and buttons of the user centre that depend on the login: paid services, the
 * writing off of coupons, unread messages and the academy's counters. Taps that need a member go
 * through `member`, which sends a guest to the login instead. `WriteOffHelperEntry` adds checks of
 * its own and owns the `DyHelperModal` that invites a shop to join. `FloatingMessageButtons` reads
 * its counts from a global and redraws on an event, while `TeacherFansCounter` follows the store.
 */
import {createRef} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {Acting} from '../../../Component/Acting';
import {Living} from '../../../Component/Living';
import {ModalCard} from '../../../Component/ModalCard';
import {TileGrid, TitledCard} from '../../../Component/TileGrid';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin, ZqMessageCountData} from '../../../globals';
import {Event_ToMainPage, EventName_MessageCountChanged, emit} from '../../../host/events';
import {imageUrl} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import type {LoginInfo} from '../../../model/login';
import type {UserType} from '../../../model/userType';
import {PushToPage} from '../../../navigation';
import {AdvType} from '../../../services/adverts';
import {useStore} from '../../../store';
import * as s from '../../../style';
import {figureIn, isOff, isOn, keyValueNotNull, type Row} from '../../../util';
import {toNewRankTop} from '../../../webProjects';

/**
 * Returns a handler and looks at the login only when it is tapped, so a handler made before the
 * login still works after it.
 */
const member = (act: () => unknown) => () => (AppIsLogin ? act() : NativeApi.getLoginfo());

/** The paid services of a receiving shop. */
export const ValueAddedServicesCard = () => (
  <TitledCard title="增值服务">
    <TileGrid
      tiles={[
        {
          label: '优先抢单',
          picture: 'zq_userCenter/person_tool_receive_jisutui.png',
          onPress: member(() => PushToPage('FastPushMainPage', {advType: AdvType.user_center})),
        },
        {
          label: '竞价霸榜',
          picture: 'zq_userCenter/person_tool_receive_tuiguang.png',
          onPress: member(toNewRankTop),
        },
      ]}
    />
  </TitledCard>
);

/** Invites a shop into the union of partner shops. */
export class DyHelperModal extends Living<{callback: () => void}> {
  /**
   * The join button hands the parent's `callback` to `hide`, whereas the close button hides the
   * card without one.
   */
  private card = createRef<ModalCard>();
  _show = (): void => this.card.current?.show();
  _hide = (): void => this.card.current?.hide();

  render() {
    return (
      <ModalCard
        ref={this.card}
        style={styles.invitation}
        below={
          <Touch label="关闭" hitSlop={12} style={s.mt_16} onPress={this._hide}>
            <Image source={{uri: imageUrl('area_push_exit.png')}} style={{width: 30, height: 30}} />
          </Touch>
        }
      >
        <Image source={{uri: imageUrl('zq_userCenter/dyhelper_modal_bg.png')}} style={s.fill} />
        <Image source={{uri: imageUrl('zq_userCenter/dyhelper_modal_icon.png')}} style={[styles.petals, {left: -12}]} />
        <Image
          source={{uri: imageUrl('zq_userCenter/dyhelper_modal_icon.png')}}
          style={[styles.petals, {right: -12}]}
        />
        <View style={[s.flexRow, s.aCenter, s.gap_8]}>
          <View style={[s.flex1, s.gap_4]}>
            <Text style={[s.fs_16, s.fw_b, s.c_3]}>成为Corvane合作店</Text>
            <Text style={[s.fs_12, s.c_6]}>5月双节向合作店指派40万笔</Text>
          </View>
          <Touch onPress={() => this.card.current?.hide(this.props.callback)}>
            <Text style={styles.join}>立即加入</Text>
          </Touch>
        </View>
      </ModalCard>
    );
  }
}

interface WriteOffProps {
  user: Partial<LoginInfo> | null;
  data: Row | null;
}
/** Group-buy coupons of the short-video platform, written off by their code. */
export class WriteOffHelperEntry extends Acting<WriteOffProps> {
  private invitation = createRef<DyHelperModal>();
  /**
   * An arrow property, so that the modal can call it without losing `this`. The invitation and the
   * question in `open` both end here.
   */
  private join = () => PushToPage('TopicCorvaneUnionPage');

  /**
   * Makes the handler for one tile: `true` scans a code, `false` opens the page
   * `WriteCodeMainPage`. The checks run from the general to the special, and the first that
   * applies ends the tap.
   */
  private open = (isScan: boolean) =>
    member(async () => {
      // Read at the tap and not while rendering, so the checks see the latest user and record.
      const {user, data} = this.props;
      // Stands before the split by tile, so a shop that has not joined gets the invitation from
      // both of them.
      if (isOff(data?.is_join_cv)) return this.invitation.current?._show();
      if (!isScan) return PushToPage('WriteCodeMainPage');
      // iOS and the web scan on a page of the app, and Android opens its native scanner.
      if (isOn(user?.is_verification))
        return s.isIOS() || s.isWeb() ? PushToPage('SweepQRCodePage') : NativeApi.toAndroidQRScan();
      // Reached only for a scan by a user whose `is_verification` is not on. A refusal ends the
      // tap with nothing done.
      if (await this.confirm({text: '加入抖音即刻开启线下扫码核销功能', ok: '立即加入', cancel: '暂不'})) this.join();
    });

  render() {
    return (
      <TitledCard title="花店核销助手">
        <TileGrid
          tiles={[
            {label: '券码核销', picture: 'zq_userCenter/dyHelper_verification.png', onPress: this.open(true)},
            {label: '核销记录', picture: 'zq_userCenter/dyHelper_history.png', onPress: this.open(false)},
          ]}
        />
        <DyHelperModal ref={this.invitation} callback={this.join} />
      </TitledCard>
    );
  }
}

/** What others want of the member and it has not seen, floating above its page. */
export class FloatingMessageButtons extends Living<{userType?: UserType}> {
  /**
   * The counts live in a global that React does not watch, so without this event the bubble would
   * keep old numbers until its parent redraws.
   */
  componentDidMount() {
    this.listen(EventName_MessageCountChanged, () => this.forceUpdate());
  }

  /**
   * The types OLDER and RECEIVE, and a type not known yet, get the message list as a page of its
   * own. For the others the main page switches to index 3.
   */
  private toMessages = () => {
    const {userType} = this.props;
    if (userType && userType !== 'OLDER' && userType !== 'RECEIVE') emit(Event_ToMainPage, {index: 3});
    else PushToPage('TIMMessageListPage');
  };

  render() {
    // Turns a count of unknown type into a whole number: '12' gives 12, '3.7' gives 3, and null or
    // a text without leading digits gives 0.
    const whole = (value: unknown) => Number.parseInt(String(value ?? 0), 10) || 0;
    const {imMsg_unread_count, suggest_num} = ZqMessageCountData ?? {};
    const [messages, answers] = [whole(imMsg_unread_count), whole(suggest_num)];
    // One kind of message is enough to show the bubble; a guest, or a member with neither, gets
    // nothing at all.
    if (!AppIsLogin || messages + answers <= 0) return null;
    // A count of 99 is still written out, and 100 becomes 99+.
    const button = (text: string, count: number, picture: string, open: () => void) => (
      <Touch style={[s.aCenter, s.ph_8]} onPress={open}>
        <Image source={{uri: imageUrl(picture)}} style={{width: 20, height: 20}} />
        <Text style={[s.fs_10, s.c_w]}>{`${text}(${count > 99 ? '99+' : count})`}</Text>
      </Touch>
    );
    // Each part appears only with a count above 0, and the divider only between two parts.
    return (
      <View style={styles.float}>
        <View style={[s.flexRow, s.aCenter, styles.bubble]}>
          {messages > 0 && button('新消息', messages, 'UserCenterPage_pop_message.png', this.toMessages)}
          {messages > 0 && answers > 0 && <View style={styles.divider} />}
          {answers > 0 && button('反馈', answers, 'UserCenterPage_pop_suggest.png', () => PushToPage('MyFeedbackPage'))}
        </View>
        <View style={styles.tip} />
      </View>
    );
  }
}

/** A certified florist's numbers at the academy, or the way to becoming one. */
export const TeacherFansCounter = ({toAuthHyTeacher}: {toAuthHyTeacher: (kind: string) => void}) => {
  // Selecting from the store also subscribes to it, so the counters redraw when `memberInfo` is
  // replaced.
  const record = useStore(({hyUser}) => hyUser.memberInfo) as Row;
  // Either the record or a falsy value. The invitation to certify depends on it, so it does not
  // appear before there is a record to judge by.
  const info = keyValueNotNull(record) && record;
  // The `kind` decides the tap as well as the key: `fan` opens the list with type 1, `follow` with
  // type 0, and `good` has no page to open.
  const counters: [kind: string, label: string, field: string][] = [
    ['follow', '关注', 'follow_count'],
    ['fan', '粉丝', 'fans_count'],
    ['good', '获赞', 'praised_count'],
  ];
  return (
    <TitledCard title="花艺师">
      <View style={[s.flexRow, s.pv_8]}>
        {counters.map(([kind, label, field]) => (
          <Touch
            key={kind}
            style={[s.flex1, s.aCenter, s.gap_4]}
            onPress={
              kind === 'good'
                ? undefined
                : member(() => PushToPage('ZurIvMyFollowPage', {type: kind === 'fan' ? 1 : 0}))
            }
          >
            <Text style={[s.fs_17, s.fw_b, s.c_3]}>{figureIn(info, all => String(all[field] || 0))}</Text>
            <Text style={[s.fs_12, s.c_6]}>{label}</Text>
          </Touch>
        ))}
      </View>
      {info && !isOn(info.is_teacher) && (
        <Touch style={[s.flexRow, s.aCenter, s.between, s.br_t, styles.certify]} onPress={() => toAuthHyTeacher('')}>
          <Text style={[s.fs_13, s.c_6]}>认证花艺师，上传课程获得收益</Text>
          <Text style={[s.fs_13, {color: s.hyColor}]}>去认证 ›</Text>
        </Touch>
      )}
    </TitledCard>
  );
};

/**
 * The tip is a view without content whose borders make a triangle: only the top one has a colour,
 * which leaves a point 12 wide and 6 high facing down. The petals lie partly outside the
 * invitation and need its visible overflow, while `join` hides its own so that the background
 * follows the round corners on iOS.
 */
const styles = StyleSheet.create({
  invitation: {width: 300, padding: 20, paddingVertical: 30, overflow: 'visible'},
  petals: {position: 'absolute', top: -20, width: 44, height: 44},
  join: {
    ...s.fs_12,
    ...s.c_w,
    backgroundColor: s.colorTheme,
    borderRadius: 14,
    overflow: 'hidden',
    paddingHorizontal: 12,
    paddingVertical: 7,
  },
  float: {...s.aCenter, position: 'absolute', right: 12, bottom: 12},
  bubble: {backgroundColor: s.colorTheme, borderRadius: 10, paddingVertical: 6},
  divider: {width: 0.5, height: 24, backgroundColor: '#FFFFFF80'},
  tip: {
    borderLeftWidth: 6,
    borderRightWidth: 6,
    borderTopWidth: 6,
    borderLeftColor: s.colorClear,
    borderRightColor: s.colorClear,
    borderTopColor: s.colorTheme,
  },
  certify: {paddingHorizontal: 12, height: 42},
});
