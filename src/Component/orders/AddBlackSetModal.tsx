/*
 * Lets a member block another one: `blockMember` checks the right to do so, fetches the reasons
 * and the present settings, and opens the dialog with them. The dialog keeps its own copy of the
 * settings until 保存 writes them. `offered` decides which two settings apply, and loading, drawing
 * and saving all go through it, so they agree. `unblock` only describes the opposite write and
 * leaves carrying it out to its caller.
 */
import {ChevronDown, ChevronUp, TriangleAlert} from 'lucide-react-native';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../api/ask';
import {behindHud} from '../../api/waiting';
import {toast} from '../../host/toast';
import {blockingLimit} from '../../model/limits';
import {haveLimit, showNoLimitModal} from '../../navigation';
import * as s from '../../style';
import {isOn, recordsIn} from '../../util';
import {Acting} from '../Acting';
import {Button} from '../Button';
import {CountedText, SwitchRow} from '../forms';
import {SheetModal} from '../SheetModal';
import type {Answers} from '../screen/Opened';
import type {WriteTo} from '../screen/Writer';
import {Touch} from '../Touch';

/** What a block keeps the other member from. */
const settings = {
  is_limit_im: '不接收对方的消息',
  /** A shop that takes orders. */
  is_limit_seller_appoint: '不接收对方的指定单',
  /** A member who releases orders. */
  is_limit_accept: '对方不能接我发布的订单',
};
/**
 * The names serve as fields of the server's answer and as parameters of the write, so renaming one
 * changes what is sent.
 */
export type BlockSetting = keyof typeof settings;
export interface BlockReason {
  id: string;
  name: string;
}
/**
 * A missing setting counts as off, both in the switches and when saving.
 */
type Limits = Partial<Record<BlockSetting, boolean>>;
/**
 * `reason` is absent until one is picked. An earlier reason is not filled in, so it has to be
 * picked again even to change a switch.
 */
interface State {
  reason?: BlockReason;
  black_reason: string;
  limits: Limits;
  show_list: boolean;
}
interface Options {
  /** The member blocks as one who releases orders; the receiving side passes false. */
  isReceive?: boolean;
  /** Reads again what shows the block. */
  reload: () => unknown;
}
interface Props extends Answers, Options {
  member_id: string;
  reasons: BlockReason[];
  /** What was set before. */
  limits: Limits;
}
/**
 * Only an explicit false means the receiving side; left out, `isReceive` counts as the side that
 * releases orders. Messages can be blocked from both.
 */
const offered = ({isReceive}: Options): BlockSetting[] => [
  'is_limit_im',
  isReceive === false ? 'is_limit_seller_appoint' : 'is_limit_accept',
];

/** Blocks another member: why, and what from. */
export async function blockMember(screen: Acting, member_id = '', options: Options): Promise<void> {
  // Checked before anything is requested: without the right, the member sees the notice and no
  // dialog opens.
  if (!haveLimit(blockingLimit)) return showNoLimitModal();
  const {ok, data, msg} = await screen.latest('block', behindHud(ask('member_black_black_info', {member_id})));
  if (!ok) return toast(msg || '数据获取失败');
  // Only the offered settings are taken from the answer, each turned into a plain boolean for its
  // switch.
  const limits = Object.fromEntries(offered(options).map(name => [name, isOn(data?.[name])]));
  // `options` comes first, so the values worked out here win over fields of the same name.
  // `answer` is not passed, as the dialog's opener has to supply it.
  await screen.dialog(AddBlackSetModal, {...options, member_id, reasons: recordsIn(data?.reasons), limits});
}

class AddBlackSetModal extends Acting<Props, State> {
  /**
   * The limits are taken from the props once; later changes live in the state alone, and
   * cancelling drops them.
   */
  state: State = {black_reason: '', limits: this.props.limits, show_list: false};

  private _save = () => {
    const {reason, black_reason, limits} = this.state;
    const {member_id, answer, reload} = this.props;
    // The reason is required, while the explanation in words may stay empty.
    if (!reason) return toast('请选择拉黑原因');
    // A setting that is off is sent as '0' instead of being left out, so an earlier block can be
    // taken back. With `isReceive` false and only messages blocked, this gives is_limit_im '1' and
    // is_limit_seller_appoint '0'; is_limit_accept is not sent at all.
    const set = Object.fromEntries(offered(this.props).map(name => [name, limits[name] ? '1' : '0']));
    void this.write({
      path: 'member_black_black_add',
      params: {member_id, black_type: reason.id, black_reason, ...set},
      cover: true,
      says: '已拉黑',
      fails: '拉黑失败',
      // Answers the dialog first, as 取消 does, and then lets the caller's screen read again. The
      // result is returned so that whoever calls this can wait for the reading.
      reload: () => {
        answer();
        return reload();
      },
    });
  };

  render() {
    // A switch builds the new limits from the object read here, so the other setting keeps its
    // value.
    const {reason, black_reason, limits, show_list} = this.state;
    const {reasons, isReceive, answer} = this.props;
    // The capital letter matters: JSX would take a lower-case name for a built-in tag.
    const Arrow = show_list ? ChevronUp : ChevronDown;
    // Only typed text makes the sheet ask before it closes; a picked reason or a turned switch
    // does not.
    return (
      <SheetModal title="拉黑设置" asksFirst={!!black_reason}>
        <ScrollView style={{flexGrow: 0}} contentContainerStyle={s.ph_16} keyboardShouldPersistTaps="handled">
          {isReceive === false && (
            <View style={[s.flexRow, s.gap_8, styles.notice]}>
              <TriangleAlert size={16} color={s.colorTheme} />
              <Text style={[s.flex1, s.fs_12, s.c_6, {lineHeight: 18}]}>
                拉黑花店时，若近三月与对方无订单交易，拉黑仅为个人行为，不会计入该花店对外展示的被拉黑数量。
              </Text>
            </View>
          )}
          <View style={[s.flexRow, s.aCenter, s.gap_8]}>
            <Text style={[s.fs_14, s.c_3]}>
              <Text style={s.c_t}>* </Text>拉黑原因：
            </Text>
            <Touch
              quick
              label={`拉黑原因：${reason?.name ?? '请选择'}`}
              onPress={() => this.setState({show_list: !show_list})}
              style={[s.flexRow, s.aCenter, s.flex1, styles.picker]}
            >
              <Text style={[s.flex1, s.fs_14, reason ? s.c_3 : s.c_9]}>{reason?.name ?? '请选择'}</Text>
              <Arrow size={16} color={s.color9} />
            </Touch>
          </View>
          {show_list && (
            <ScrollView nestedScrollEnabled style={[styles.list, {height: Math.min(reasons.length, 5) * 40}]}>
              {reasons.map(each => (
                <Touch
                  key={each.id}
                  quick
                  role="radio"
                  selected={each.id === reason?.id}
                  onPress={() => this.setState({reason: each, show_list: false})}
                  style={[s.jCenter, s.ph_12, {height: 40}]}
                >
                  <Text style={[s.fs_14, each.id === reason?.id ? this.theme.c_t : s.c_3]}>{each.name}</Text>
                </Touch>
              ))}
            </ScrollView>
          )}
          <CountedText
            value={black_reason}
            onChange={text => this.setState({black_reason: text})}
            max={60}
            height={60}
            placeholder="详细说明拉黑对方的原因..."
          />
          {offered(this.props).map(name => (
            <SwitchRow
              key={name}
              label={settings[name]}
              on={!!limits[name]}
              onChange={on => this.setState({limits: {...limits, [name]: on}})}
            />
          ))}
          <View style={[s.flexRow, s.gap_12, s.mt_12]}>
            <Button text="取消" look="grey" onPress={() => answer()} style={s.flex1} />
            <Button text="保存" onPress={this._save} style={s.flex1} />
          </View>
        </ScrollView>
      </SheetModal>
    );
  }
}

/** Lifts a block, after a question. */
export const unblock = (member_id = '', name = ''): WriteTo<'member_black_black_cancel'> => ({
  path: 'member_black_black_cancel',
  params: {black_ids: member_id},
  question: {
    title: '确认取消拉黑？',
    text: (
      <Text>
        取消后，您与“<Text style={{color: s.colorLink}}>{name}</Text>”的所有限制权限将会重新恢复，确认是否操作？
      </Text>
    ),
  },
  cover: true,
  says: () => '已取消拉黑',
  fails: '取消拉黑失败',
});

/**
 * `list` gets its height while drawing, 40 for a reason and five at most: three reasons make 120,
 * eight make 200 and scroll.
 */
const styles = StyleSheet.create({
  notice: {backgroundColor: '#FFF0F0', borderRadius: 8, padding: 10, marginBottom: 12},
  picker: {height: 42, borderRadius: 8, borderWidth: 1, borderColor: s.colorLine, paddingHorizontal: 12},
  list: {borderRadius: 8, borderWidth: 1, borderColor: s.colorLine, marginTop: 4, flexGrow: 0},
});
