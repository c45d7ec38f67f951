import {createRef} from 'react';
import {type StyleProp, StyleSheet, Text, type ViewStyle} from 'react-native';
import {ask} from '../../../api/ask';
import {Acting} from '../../../Component/Acting';
import {FollowPrompt} from '../../../Component/FollowPrompt';
import {Touch} from '../../../Component/Touch';
import {memberId as ownId} from '../../../globals';
import {EventName_AcademyFollow, emit} from '../../../host/events';
import {toast} from '../../../host/toast';
import {needLogin} from '../../../navigation';
import {shows} from '../../../services/proof';
import {toggleMark} from '../../../services/toggleMark';
import {store} from '../../../store';
import {getHyUserInfo} from '../../../store/hyUser';
import * as s from '../../../style';
import {type Flag, isOn} from '../../../util';

interface Props {
  /** The florist, or the member that runs an organisation. */
  memberId?: string | number;
  isFollowed: Flag;
  /** Runs when the viewer has begun or ceased to follow, by this button or by one on another screen. */
  onChange: (isFollowed: boolean) => void;
  /** Runs only after a change that was made with this button. */
  onDone?: (isFollowed: boolean) => void;
  /** Asks before it follows no more: about a teacher, or with words of one's own. */
  asksFirst?: boolean | Parameters<Acting['confirm']>[0];
  /** Offers the phone's notifications after a follow. */
  offersNotices?: boolean;
  /** On the button, before a follow. */
  invites?: string;
  /** Said after a follow. */
  says?: string;
  style?: StyleProp<ViewStyle>;
}

/** Follows a florist or an organisation of the academy. Nobody follows itself: there the button is missing. */
export class FollowButton extends Acting<Props> {
  private prompt = createRef<FollowPrompt>();

  componentDidMount() {
    this.listen(EventName_AcademyFollow, (id, on) => {
      if (id === this.id && on !== isOn(this.props.isFollowed)) this.props.onChange(on);
    });
  }
  private get id() {
    return String(this.props.memberId ?? '');
  }

  press = async (): Promise<void> => {
    const {id} = this;
    const on = !isOn(this.props.isFollowed);
    const {asksFirst} = this.props;
    if (!on && asksFirst && !(await this.confirm(asksFirst === true ? '确认取消关注该老师？' : asksFirst))) return;
    if (!needLogin()) return;
    const answer = await toggleMark(
      `academy_follow_${id}`,
      () => ask('hy_follow_addOrCancelFollow', {follow_id: id, follow_type: on ? 1 : 2}),
      shows('hy_user_getUserInfo', {member_id: id}, ({is_follow}) => isOn(is_follow) === on),
    );
    if (!answer) return toast('数据请求中，请稍后');
    if (!answer.ok) return toast(answer.msg || '操作失败，请稍后再试');
    emit(EventName_AcademyFollow, id, on);
    void store.dispatch(getHyUserInfo());
    if (this.gone) return;
    toast(on ? (this.props.says ?? '关注成功') : '已取消关注');
    this.after(1, () => {
      this.props.onDone?.(on);
      if (on) void this.prompt.current?.offer();
    });
  };

  render() {
    const {isFollowed, offersNotices, invites = '关注', style} = this.props;
    if (!this.id || this.id === ownId()) return null;
    const on = isOn(isFollowed);
    return (
      <>
        <Touch
          label={on ? '已关注' : '关注'}
          selected={on}
          hitSlop={8}
          onPress={() => void this.press()}
          style={[styles.button, on && styles.on, style]}
        >
          <Text numberOfLines={1} style={[s.fs_13, on ? s.c_6 : {color: s.hyStyleColor}]}>
            {on ? '已关注' : invites}
          </Text>
        </Touch>
        {offersNotices && <FollowPrompt ref={this.prompt} text={'开启通知\n获得花艺灵感与最新行业动态。'} />}
      </>
    );
  }
}

const styles = StyleSheet.create({
  button: {
    ...s.center,
    minWidth: 62,
    height: 28,
    paddingHorizontal: 10,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: s.hyStyleColor,
    backgroundColor: s.colorW,
  },
  on: {borderColor: s.colorLine, backgroundColor: '#F1F1F1'},
});
