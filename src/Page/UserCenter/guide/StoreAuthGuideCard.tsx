/*
 * Lays the qualification steps of a shop over the dimmed page, names the first one still missing
 * and leads to it. `steps` and `next` are worked out from `data` at each use, so the card keeps no
 * state and follows the record it is given. A tap on the button goes through `_toAuth`, which
 * checks the login, closes the frame and then starts the step, with the parent's `callback` passed
 * along.
 */
import {createRef} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {Living} from '../../../Component/Living';
import {ModalCard} from '../../../Component/ModalCard';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin} from '../../../globals';
import {imageUrl} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import {AuthType, authSteps, firstDeposit, isNewToDeposit} from '../../../model/qualification';
import {toStep} from '../../../services/qualification';
import * as s from '../../../style';
import type {Row} from '../../../util';
import {StepRow} from '../qualification/StepRow';
import {PulsingGoButton} from './PulsingGoButton';

interface Props {
  /** The member's record. */
  data: Row | null;
  callback?: () => void;
}
/**
 * The deposit has no entry here: a type that is missing from this table gets the sentence about
 * the deposit in `render`.
 */
const calls: Record<number, string> = {
  [AuthType.Store]: '去完善店铺资料，解锁更多交易功能',
  [AuthType.IDCard]: '去实名认证，解锁更多交易功能',
  [AuthType.License]: '去营业执照认证，解锁接单功能',
};

/** Leads a new shop over everything to the step that it misses next. */
export class StoreAuthGuideCard extends Living<Props> {
  private frame = createRef<ModalCard>();
  _show = (): void => this.frame.current?.show();
  _hide = (): void => this.frame.current?.hide();

  private get steps() {
    // A record that has not come yet counts as an empty one.
    return authSteps('RECEIVE', this.props.data ?? {}, {});
  }
  private get next() {
    // The lowest type among the open steps comes first: of open types 3 and 1 this yields 1.
    // `filter` makes a new array, so sorting it leaves the order of `steps` alone. With no open
    // step the result is undefined, which the callers have to bear.
    return this.steps.filter(({isAuth}) => !isAuth).sort((a, b) => a.type - b.type)[0];
  }
  /**
   * `next` is read before the frame closes, so the step is the one that was open at the tap even
   * if a newer record comes meanwhile. The parent's `callback` is looked up only when it is
   * called, so the latest one runs.
   */
  _toAuth = (): unknown => {
    if (!AppIsLogin) return NativeApi.getLoginfo();
    const {next} = this;
    this.frame.current?.hide(() => next && toStep(next.type, () => this.props.callback?.()));
  };

  render() {
    const {steps, next} = this;
    // The hint below the card needs at least one finished step and one open step. With 1 done it
    // speaks of step 2, and with 3 done of the last step, which fits the four steps in the title.
    const done = steps.filter(({isAuth}) => isAuth).length;
    const isDeposit = next?.type === AuthType.Honest;
    // The licence gives the legal reason in place of its own description.
    const desc = next?.type === AuthType.License ? '根据国家相关政策规定须进行认证' : next?.desc;
    return (
      <ModalCard ref={this.frame} dim={0.7} style={styles.frame}>
        <Touch style={styles.skip} onPress={this._hide}>
          <Text style={[s.fs_14, s.c_w]}>跳 过</Text>
        </Touch>
        <View style={styles.card}>
          <Image source={{uri: imageUrl('zq_userCenter/person_saas_tool_bg.png')}} style={s.fill} />
          <Text accessibilityRole="header" style={[s.fs_15, s.fw_m, s.c_3]}>
            仅需4步，就可使用花店端全部功能
          </Text>
          <StepRow steps={steps} />
          <View style={[s.flexRow, s.aCenter, s.between, s.mt_12]}>
            <Text numberOfLines={1} style={[s.flex1, s.fs_12, s.c_6]}>
              {desc}
            </Text>
            <PulsingGoButton text={next?.touchText} onPress={this._toAuth} />
          </View>
        </View>
        {done > 0 && next && (
          <View style={styles.hint}>
            <Image source={{uri: imageUrl('StoreAuthGuide_icon_Guide.png')}} style={styles.pointer} />
            <View style={styles.bubble}>
              <Text style={[s.fs_14, s.fw_m, s.c_t, s.ta_c]}>
                {done === 3 ? '最后一步，' : `第${done + 1}步，`}
                {calls[next.type] ?? '缴纳保证金，开始承接订单'}
              </Text>
              {isDeposit && isNewToDeposit(this.props.data ?? {}) && (
                <Text style={[s.fs_12, s.c_6, s.ta_c, s.mt_4]}>
                  新用户只用缴纳{firstDeposit(this.props.data ?? {})}元保证金，保证金随时可退
                </Text>
              )}
            </View>
          </View>
        )}
      </ModalCard>
    );
  }
}

/**
 * The skip button ends 80 below the navigation bar (52 + 28), and the card's margin of 110 leaves
 * 30 between them.
 */
const styles = StyleSheet.create({
  frame: {width: s.SCREEN_WIDTH, height: s.SCREEN_HEIGHT, backgroundColor: s.colorClear, borderRadius: 0},
  skip: {
    ...s.center,
    position: 'absolute',
    right: 16,
    top: s.NavBarHeight + 52,
    width: 64,
    height: 28,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: s.colorW,
  },
  card: {
    ...s.bgc_w,
    ...s.radius,
    marginTop: s.NavBarHeight + 110,
    marginHorizontal: 15,
    padding: 12,
    overflow: 'hidden',
  },
  hint: {...s.aEnd, marginHorizontal: 15},
  pointer: {width: 40, height: 40, marginRight: 30},
  bubble: {...s.bgc_w, ...s.radius, width: '100%', padding: 14},
});
