/*
 * Shows one of three lists of learners, chosen by the type that the route gives: the learners
 * themselves, the sign-ups, or the blacklist. The page hands its type, the class id and the
 * searched keyword to a paged list, which draws each learner through LearnerRow. A row holds no
 * state and passes its learner back to the page's sign or bar, which writes the change to the
 * server. Both then have that one row read again and call the callback of whoever opened the page.
 * The key of a row depends on the type, so drawing and rereading must both go through keyOf.
 */
import {Phone} from 'lucide-react-native';
import {createRef} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../../Component/Button';
import {EmptyDataView, emptyType} from '../../../../Component/EmptyDataView';
import {NavBar} from '../../../../Component/NavBar';
import Page from '../../../../Component/Page';
import type {PagedList} from '../../../../Component/PagedList';
import {SearchBar} from '../../../../Component/SearchBar';
import {Touch} from '../../../../Component/Touch';
import {zq_image_default_avatar_url} from '../../../../host/images';
import {managerType} from '../../../../model/academy';
import {haveLimit} from '../../../../navigation';
import {callMobile} from '../../../../services/phone';
import * as s from '../../../../style';
import {isOn} from '../../../../util';
import {SwipeRefreshList} from '../../SwipeRefreshList';
import type {Learner} from '../api';
import type {EnrolmentRoutes} from '../routes';

const {STUDENT, SIGN, BLACK} = managerType;
/**
 * Besides the texts, this table decides which types the page accepts: a number without an entry
 * here falls back to STUDENT.
 */
const words: Record<number, [title: string, none: string]> = {
  [STUDENT]: ['学员管理', '当前暂无学员'],
  [SIGN]: ['报名名单', '当前暂无学员报名'],
  [BLACK]: ['黑名单管理', '当前黑名单为空'],
};

interface RowProps {
  data: Learner;
  type: number;
  sign: (learner: Learner) => void;
  bar: (learner: Learner) => void;
}
/**
 * The sign-up list offers sign-in, and the other two offer barring. The limit org_member_black
 * hides just the barring button; sign-in doesn't depend on it.
 */
const LearnerRow = ({data, type, sign, bar}: RowProps) => {
  const {member_name = '', member_avatar, member_mobile, recruit_title, add_time, is_sign, is_black} = data;
  // Barred learners can turn up outside the blacklist too, so this flag, not the list's type,
  // picks the button's words and the mark beside the name.
  const isBarred = isOn(is_black);
  const mayBar = haveLimit('org_member_black');
  return (
    <View style={[s.bgc_w, s.flexRow, s.aCenter, s.gap_12, styles.row]}>
      <Image source={{uri: member_avatar || zq_image_default_avatar_url}} style={styles.avatar} />
      <View style={[s.flex1, {gap: 3}]}>
        <Text numberOfLines={1} style={[s.fs_15, s.c_3]}>
          {member_name}
          {isBarred && type !== BLACK && <Text style={[s.fs_12, s.c_t]}> 已拉黑</Text>}
        </Text>
        {!!recruit_title && type !== SIGN && (
          <Text numberOfLines={1} style={[s.fs_12, s.c_6]}>
            {recruit_title}
          </Text>
        )}
        <Text numberOfLines={2} style={[s.fs_12, s.c_6]}>
          {[add_time, type === BLACK ? '拉黑' : '报名'].join(' ')}
        </Text>
      </View>
      {!!member_mobile && (
        <Touch label={`联系${member_name}`} onPress={() => void callMobile(member_mobile)} style={styles.call}>
          <Phone size={18} color={s.color6} />
        </Touch>
      )}
      {type === SIGN ? (
        isOn(is_sign) ? (
          <Text style={[s.fs_13, s.c_9]}>已签到</Text>
        ) : (
          <Button small text="签到" onPress={() => sign(data)} />
        )
      ) : (
        mayBar && <Button small look="line" text={isBarred ? '移出黑名单' : '拉黑'} onPress={() => bar(data)} />
      )}
    </View>
  );
};

/** Who learns with the organisation: all of them, those of one class with their sign-in, or those whom it bars. */
export default class ZurIvStudentManagerPage extends Page<
  EnrolmentRoutes['ZurIvStudentManagerPage'],
  {keyword: string}
> {
  state = {keyword: ''};
  private list = createRef<PagedList<Learner>>();
  /**
   * Number() lets the route give the type as text. A missing type becomes NaN, which has no entry
   * in words, so the page shows STUDENT. This keeps the lookup in render from being undefined.
   */
  private type = words[Number(this.params.type)] ? Number(this.params.type) : STUDENT;

  private find = (keyword: string) => this.setState({keyword});
  /**
   * Sign-ups are told apart by apply_id, since the application is what gets signed in, and the
   * other lists by member_id. The list gets this same function, so read finds the row under the
   * key it was drawn with.
   */
  private keyOf = ({apply_id, member_id}: Learner) => (this.type === SIGN ? apply_id : member_id);
  /**
   * Gives false when the list isn't mounted or readRow yields nothing, so the caller learns
   * whether the row was really refreshed.
   */
  private read = async (learner: Learner) => !!(await this.list.current?.readRow(String(this.keyOf(learner))));

  private sign = (learner: Learner) =>
    void this.write({
      path: 'hy_org_student_sign',
      about: learner.member_name,
      params: {apply_id: learner.apply_id ?? ''},
      says: '签到成功',
      fails: '签到失败',
      reload: () => this.read(learner),
      done: () => void this.call('callback'),
    });
  private bar = (learner: Learner) => {
    // The button is a toggle: the new value is the opposite of what the row holds now. A learner
    // with is_black on sends 0 and gets the question about removal; any other sends 1 and gets the
    // warning.
    const bars = !isOn(learner.is_black);
    void this.write({
      path: 'hy_org_student_black',
      about: learner.member_name,
      params: {member_id: learner.member_id ?? '', is_black: bars ? 1 : 0},
      question: bars ? '拉黑后该学员不能再报名您的招生，确认拉黑？' : '确认移出黑名单？',
      says: bars ? '已加入黑名单' : '已移出黑名单',
      reload: () => this.read(learner),
      done: () => void this.call('callback'),
    });
  };
  private draw = (data: Learner) => <LearnerRow data={data} type={this.type} sign={this.sign} bar={this.bar} />;

  render() {
    // The assertion holds because type was matched against words when the page was created.
    const [title, none] = words[this.type]!;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title={title} />
        <View style={s.bgc_w}>
          <SearchBar placeholder="请搜索学员昵称或手机号" onFind={this.find} />
        </View>
        <SwipeRefreshList
          isLive
          ref={this.list}
          url="hy_org_student_list"
          params={{type: this.type, recruit_id: this.params.recruit_id, keyword: this.state.keyword}}
          keyOf={this.keyOf}
          renderRow={this.draw}
          empty={<EmptyDataView type={emptyType.ENROLLMENT} promptText={none} hideBtn />}
          contentStyle={{paddingBottom: 24}}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  row: {...s.border_b, minHeight: 68, paddingHorizontal: 14, paddingVertical: 10},
  avatar: {width: 42, height: 42, borderRadius: 21, backgroundColor: s.colorBg},
  call: {...s.center, width: 40, height: 40, marginRight: -8},
});
