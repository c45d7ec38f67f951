/*
 * Sheet that looks up members by the typed phone numbers and answers with those left ticked. The
 * lookup runs on mounting and again on a retry after a failure; it fills the list and ticks
 * everybody in it. Presses then change the choice, and confirming hands it to the caller unless it
 * is empty. A failure is drawn before anything else, then a list with members, and otherwise the
 * loading or nothing-found state.
 */
import {Image, ScrollView, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../../api/ask';
import {Button} from '../../../../Component/Button';
import {RadioMark} from '../../../../Component/Choice';
import {Living} from '../../../../Component/Living';
import {FailedArea, LoadStateView} from '../../../../Component/LoadStateView';
import {SheetModal} from '../../../../Component/SheetModal';
import type {Answers} from '../../../../Component/screen/Opened';
import {Touch} from '../../../../Component/Touch';
import {zq_image_default_avatar_url} from '../../../../host/images';
import {toast} from '../../../../host/toast';
import * as s from '../../../../style';
import {recordsIn} from '../../../../util';
import type {CouponMember} from '../records';

interface Props extends Answers<CouponMember[]> {
  /** Phone numbers, as typed. */
  mobiles: string;
}
interface State {
  /** Undefined until they have come. */
  members?: CouponMember[];
  /**
   * Holds the very objects of `members`, because ticks are tested by reference with `includes`.
   */
  chosen: CouponMember[];
  /**
   * Null means no failure. An empty message still counts as one, as render compares with null.
   */
  failure: string | null;
}

/** The members behind some phone numbers, to choose from. */
export class HcSCouponUserModal extends Living<Props, State> {
  state: State = {chosen: [], failure: null};

  componentDidMount() {
    void this._getData();
  }
  _getData = async (): Promise<void> => {
    // Clearing the old failure takes the failed area away during a retry, so loading shows while
    // `members` is undefined.
    this.setState({failure: null});
    const {ok, data, msg} = await this.latest(
      'members',
      ask('hcs_coupon_getMemberByMobile', {member_mobile: this.props.mobiles}),
    );
    if (!ok) return this.setState({failure: msg});
    const members = recordsIn(data?.list);
    // Both are set together from one array, so the ticks refer to the objects that are drawn.
    this.setState({members, chosen: members});
  };

  /**
   * Filters `members` instead of editing `chosen`, which keeps the answer in the order of the
   * list. The comparison flips the pressed member alone: with A and B ticked, pressing A gives
   * true !== true, so A goes, while B gives true !== false and stays.
   */
  private toggle = (member: CouponMember) =>
    this.setState(({chosen, members = []}) => ({
      chosen: members.filter(each => chosen.includes(each) !== (each === member)),
    }));
  private confirm = () => {
    const {chosen} = this.state;
    // With nobody ticked no answer is given, just a hint.
    if (chosen.length) this.props.answer(chosen);
    else toast('请选择用户');
  };

  private drawMember = (member: CouponMember) => {
    const on = this.state.chosen.includes(member);
    return (
      <Touch
        key={member.member_id}
        role="checkbox"
        selected={on}
        quick
        onPress={() => this.toggle(member)}
        style={styles.row}
      >
        <Image source={{uri: member.member_avatar || zq_image_default_avatar_url}} style={styles.avatar} />
        <View style={s.flex1}>
          <Text numberOfLines={1} style={[s.fs_15, s.c_3]}>
            {member.member_name}
          </Text>
          <Text style={[s.fs_12, s.c_9]}>{member.member_mobile}</Text>
        </View>
        <RadioMark on={on} />
      </Touch>
    );
  };

  render() {
    const {members, failure} = this.state;
    const place = {height: 220};
    return (
      <SheetModal title="选择用户">
        {failure !== null ? (
          <FailedArea words={failure} retry={this._getData} />
        ) : members?.length ? (
          <>
            <ScrollView style={{maxHeight: s.SCREEN_HEIGHT * 0.5}}>{members.map(this.drawMember)}</ScrollView>
            <Button text="确定" onPress={this.confirm} style={[s.mh_12, s.mt_12]} />
          </>
        ) : (
          <LoadStateView isLoading={!members} promptText="未查询到用户，请核对手机号" hideBtn style={place} />
        )}
      </SheetModal>
    );
  }
}

const styles = StyleSheet.create({
  row: {...s.flexRow, ...s.aCenter, ...s.border_b, gap: 12, minHeight: 60, paddingHorizontal: 16},
  avatar: {width: 40, height: 40, borderRadius: 20},
});
