/*
 * Shows one of two things in a full-screen modal: a guide that turns picture by picture, or a list
 * of roles to tick and save. `_show` prepares the state and opens the frame; `isShowStep` then
 * decides which of the two is drawn. The guide ends after its last picture and the choice after
 * saving, both through `_hide`, which shrinks the content before it closes the frame. Closing ends
 * in `closed`, which clears `isShowStep` and runs the owner's callback.
 */
import {CircleCheck} from 'lucide-react-native';
import {createRef} from 'react';
import {Animated, Image, StyleSheet, Text, View} from 'react-native';
import {Acting} from '../../../Component/Acting';
import {Button} from '../../../Component/Button';
import {ModalCard} from '../../../Component/ModalCard';
import {Touch} from '../../../Component/Touch';
import {ZqUserType} from '../../../globals';
import {EventName_LoginStatusListener} from '../../../host/events';
import {imageUrl} from '../../../host/images';
import {toast} from '../../../host/toast';
import type {IdentityItem} from '../../../model/member';
import {NewUserType} from '../../../model/newUserType';
import {workAs} from '../../../services/member';
import * as s from '../../../style';
import {isOn} from '../../../util';
import {type GuideStep, guideOf} from './guideSteps';

interface Props {
  /** Runs when the choice was saved, or the modal closed without one. */
  callback?: () => void;
  /** '1': no word on the settings, and a closing mark under the panel. */
  isHideGuide?: string;
  /** Whose guide comes up when `_show` names none; without one it is the choice of roles. */
  type?: NewUserType;
}
interface State {
  isShowStep: boolean;
  stepList: GuideStep[];
  stepIndex: number;
  data: IdentityItem[];
}
const MILLISECONDS = 200;
/**
 * The panel is pulled up by this much over the coloured top. The top adds the same amount to its
 * lower padding, 50 + 12 = 62, so its text ends 12 above the panel.
 */
const OVERLAP = 50;

/** A short tour in pictures, or the choice of the roles whose services a new member wants to see. */
export class RoleChoiceModal extends Acting<Props, State> {
  state: State = {isShowStep: false, stepList: [], stepIndex: 0, data: []};
  private frame = createRef<ModalCard>();
  private scaleAnim = new Animated.Value(1);
  private positionAnim = new Animated.ValueXY({x: 0, y: 0});
  /**
   * The role whose guide was opened last; `renderGuide` needs it to place the closing area.
   */
  private type?: NewUserType;

  /**
   * A login event closes the frame directly, without the shrinking that `_hide` does.
   */
  componentDidMount() {
    // The choice is one member's own.
    this.listen(EventName_LoginStatusListener, () => this.frame.current?.hide());
  }

  /**
   * Calling with `undefined` falls back to the `type` prop, so a modal with that prop opens its
   * guide even when `_show` names no role.
   */
  initShowType(type = this.props.type) {
    this.type = type;
    // Without a type `isShowStep` is left as it is. The choice of roles comes up then because
    // `closed` has set it to false after the guide before.
    if (type) {
      const stepList = guideOf(type, ZqUserType);
      // A guide without pictures isn't shown; the choice of roles is drawn instead. This also
      // keeps `renderGuide` from reading a picture out of an empty list.
      this.setState({isShowStep: !!stepList.length, stepList, stepIndex: 0});
    }
    // `_hide` leaves both values at their end, small and in the corner. Without this reset the
    // next opening would show the content at a twentieth of its size.
    this.scaleAnim.setValue(1);
    this.positionAnim.setValue({x: 0, y: 0});
  }

  /** Opens the guide for `type`; without one the choice among `data`. */
  _show = (type?: NewUserType, data: IdentityItem[] = []) => {
    this.initShowType(type);
    this.setState({data});
    this.frame.current?.show();
  };
  /** Draws back into the corner where the newcomers' button floats. */
  _hide = () => {
    const to = {duration: MILLISECONDS, useNativeDriver: s.isIOS()};
    // Scale and position run together, and the frame closes only in the callback after both. On a
    // screen of 375 by 812 the content moves 147.5 to the right and 81.2 down from the middle.
    Animated.parallel([
      Animated.timing(this.scaleAnim, {toValue: 0.05, ...to}),
      Animated.timing(this.positionAnim, {toValue: {x: s.SCREEN_WIDTH / 2 - 40, y: s.SCREEN_HEIGHT / 10}, ...to}),
    ]).start(() => this.frame.current?.hide());
  };

  private next = () => {
    const {stepIndex, stepList} = this.state;
    // With two pictures, index 0 leads to 1 because 1 < 2; at index 1 the test 2 < 2 fails and the
    // guide closes.
    if (stepIndex + 1 < stepList.length) return this.setState({stepIndex: stepIndex + 1});
    this._hide();
  };
  /**
   * Replaces only the tapped role by a copy with its tick turned, so the objects that the caller
   * passed to `_show` stay unchanged. The row is found by object identity, which is why `role`
   * must be the very object that was drawn.
   */
  private choose = (role: IdentityItem) =>
    this.setState(({data}) => ({
      data: data.map(one => (one === role ? {...one, is_check: isOn(one.is_check) ? '0' : '1'} : one)),
    }));
  private submit = async () => {
    const chosen = this.state.data.filter(({is_check}) => isOn(is_check));
    // First in the order of the list, not in the order of tapping. With nothing ticked it is
    // undefined, and the modal stays open with a hint.
    const [first] = chosen;
    if (!first) return toast('请选择角色');
    // The ids go out as one text: roles with the ids 3 and 7 are sent as `3,7`.
    await this.write({
      path: 'member_set_identity_list',
      params: {ids: chosen.map(({id}) => id).join(',')},
      done: () => {
        // Opens the home of the first chosen role, unless the present home is that of a chosen role or the earlier
        // home, which serves all roles.
        const isAtHome = ZqUserType === 'OLDER' || chosen.some(({identity}) => identity === ZqUserType);
        // Whoever works as RECEIVE and ticks RELEASE and RECEIVE stays at his home; ticking
        // RELEASE alone moves him there. A first role without an `identity` names no home, so
        // nothing changes.
        if (!isAtHome && first.identity) workAs(first.identity, first.title ?? '');
        this._hide();
      },
    });
  };

  private renderGuide() {
    const {stepList, stepIndex} = this.state;
    // The picture is there as long as two rules hold: `isShowStep` is true only for a list with
    // pictures, and `next` doesn't step past its end.
    const {url, top, left} = stepList[stepIndex]!;
    // In the guide for HyOrg the closing area lies at the left side, in the others at the right.
    // Both touch areas are invisible and lie over what the picture shows.
    const isOrg = this.type === NewUserType.HyOrg;
    return (
      <>
        <Image
          source={{uri: url}}
          resizeMode="stretch"
          style={[s.fill, {width: s.SCREEN_WIDTH, height: s.SCREEN_HEIGHT}]}
        />
        <Touch label="下一步" quick onPress={this.next} style={[styles.next, {top: top - 20, left}]} />
        <Touch label="关闭" onPress={this._hide} style={[styles.skip, {left: s._rem(isOrg ? 10 : 317)}]} />
      </>
    );
  }

  private drawRole = (role: IdentityItem, index: number) => {
    const isChosen = isOn(role.is_check);
    return (
      <Touch
        key={index}
        role="checkbox"
        selected={isChosen}
        quick
        onPress={() => this.choose(role)}
        style={[s.flexRow, s.aCenter, s.between, styles.role, isChosen && styles.chosen]}
      >
        <Text style={[s.fs_15, s.fw_m, s.c_3]}>{role.title}</Text>
        <CircleCheck size={22} color={isChosen ? s.colorTheme : s.colorLine} />
      </Touch>
    );
  };

  private renderChoice() {
    const isHideGuide = this.props.isHideGuide === '1';
    return (
      <View style={[s.fill, s.center]}>
        <View style={styles.top}>
          <Image source={{uri: imageUrl('newcomer_bg.png')}} resizeMode="cover" style={s.fill} />
          <Text accessibilityRole="header" style={[s.fw_b, s.c_w, {fontSize: 22}]}>
            您是哪种角色？
          </Text>
          <Text style={[s.fs_13, s.c_w, {marginTop: 6}]}>可以选择多个</Text>
        </View>
        <View style={styles.panel}>
          {this.state.data.map(this.drawRole)}
          <Text style={[s.fs_12, s.c_9, s.ta_c, {marginTop: 6}]}>选择角色后，我们将给您推送适合您的服务！</Text>
          {!isHideGuide && (
            <Text style={[s.fs_12, s.c_9, s.ta_c, {marginTop: 4}]}>
              后续如需修改，请到【设置-角色选择设置】进行修改
            </Text>
          )}
          <Button text="提交" colors={['#F9343B', '#FD5F53']} onPress={this.submit} style={{marginTop: 14}} />
        </View>
        {isHideGuide && (
          <Touch label="关闭" onPress={this._hide} style={[s.center, styles.closing]}>
            <Image source={{uri: imageUrl('newcomer_close.png')}} style={{width: 27, height: 27}} />
          </Touch>
        )}
      </View>
    );
  }

  /**
   * Runs after saving as well as after closing without a choice, so the callback isn't told which
   * of the two it was.
   */
  private closed = () => {
    this.setState({isShowStep: false});
    this.props.callback?.();
  };

  /**
   * The translation stands before the scale in the list, so the distances set in `_hide` count in
   * full and aren't shrunk along with the content.
   */
  render() {
    return (
      <ModalCard ref={this.frame} dim={0.5} onClosed={this.closed} style={styles.screen}>
        <Animated.View
          style={[s.fill, {transform: [...this.positionAnim.getTranslateTransform(), {scale: this.scaleAnim}]}]}
        >
          {this.state.isShowStep ? this.renderGuide() : this.renderChoice()}
        </Animated.View>
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({
  screen: {width: s.SCREEN_WIDTH, height: s.SCREEN_HEIGHT, borderRadius: 0, backgroundColor: 'transparent'},
  next: {position: 'absolute', width: 120, height: 100},
  skip: {position: 'absolute', top: s._rem(22), width: 48, height: 67},
  top: {
    width: s._rem(321.5),
    minHeight: s._rem(150),
    paddingTop: s._rem(28),
    // The panel covers the lowest part.
    paddingBottom: OVERLAP + 12,
    paddingHorizontal: 20,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    overflow: 'hidden',
  },
  panel: {width: s._rem(321.5), marginTop: -OVERLAP, padding: 16, backgroundColor: '#FFFFFF', borderRadius: 16},
  role: {height: 46, paddingHorizontal: 14, marginBottom: 8, borderRadius: 10, backgroundColor: '#F7F7F7'},
  chosen: {backgroundColor: '#FFF0EF'},
  closing: {width: 48, height: 48, marginTop: 12},
});
