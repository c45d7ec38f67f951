/*
 * Shows a card with the rewards of a finished day and two ways to go on. A parent opens it by
 * reference through `_show`, giving the day and a callback for each button. The day goes into the
 * state because it is drawn; the callbacks are plain fields, as no drawing depends on them. Either
 * button closes the card and passes its callback along to `_hide`.
 */
import {Component, createRef} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {ModalCard} from '../../../Component/ModalCard';
import {imageUrl} from '../../../host/images';
import * as s from '../../../style';
import {rewardsOf} from './rewards';

const RED = '#F1382C';

/** A day of study is complete: what it has brought, and how to go on. */
export class HyCheckInModal extends Component<object, {day: number}> {
  state = {day: 1};
  private frame = createRef<ModalCard>();
  /**
   * Both start as empty functions, so they can be called even before `_show` has set them.
   */
  private onContinue = () => {};
  private onReport = () => {};

  _show = (day: number, onContinue: () => void, onReport: () => void): void => {
    // The callbacks are replaced before the check below, so a second call on an open card changes
    // what the buttons do but not the day shown: a card open for day 3 still reads 3 after
    // `_show(4, …)`.
    Object.assign(this, {onContinue, onReport});
    if (this.frame.current?.isShown) return;
    // A day of 0 or NaN becomes 1, so the title and `rewardsOf` do not get an empty day.
    this.setState({day: day || 1});
    this.frame.current?.show();
  };
  /**
   * `then` is left to the card to run; with no card mounted the whole call is skipped, `then`
   * included.
   */
  _hide = (then?: () => void): void => this.frame.current?.hide(then);

  /**
   * The buttons reach `onContinue` and `onReport` through arrow functions that read the fields
   * late. `_show` can replace those fields without a redraw, so handing them over directly could
   * leave a button with an older callback.
   */
  render() {
    const {day} = this.state;
    return (
      <ModalCard ref={this.frame} dim={0.5}>
        <View style={styles.body}>
          <Text style={styles.title}>已完成第{day}日打卡任务</Text>
          <View style={styles.pool}>
            <Text style={[s.fs_13, s.c_6, s.ta_c]}>以下奖励已进入奖励池</Text>
            <View style={[s.flexRow, s.flexWrap]}>
              {rewardsOf(day).map(({img, title, desc}) => (
                <View key={img} style={styles.reward}>
                  <Image source={{uri: imageUrl(img)}} style={{width: 44, height: 44}} />
                  <Text style={[s.fs_12, s.c_3, s.ta_c, {lineHeight: 17}]}>{title}</Text>
                  <Text style={[s.fs_12, {color: RED}]}>{desc}</Text>
                </View>
              ))}
            </View>
          </View>
          <View style={[s.flexRow, s.gap_12]}>
            <Button
              look="line"
              colors={[RED]}
              text="继续学习"
              onPress={() => this._hide(() => this.onContinue())}
              style={s.flex1}
            />
            <Button
              colors={[RED, RED]}
              text="生成日报"
              onPress={() => this._hide(() => this.onReport())}
              style={s.flex1}
            />
          </View>
        </View>
      </ModalCard>
    );
  }
}

/**
 * A reward takes half the width, so the wrapping row sets two side by side and three rewards fill
 * two lines.
 */
const styles = StyleSheet.create({
  body: {gap: 14, padding: 16, paddingTop: 20},
  title: {...s.fs_18, ...s.fw_b, ...s.ta_c, color: RED},
  pool: {gap: 6, paddingVertical: 12, borderRadius: 10, borderWidth: 1, borderColor: '#F9B9B4'},
  reward: {...s.aCenter, width: '50%', gap: 4, paddingHorizontal: 8, paddingVertical: 8},
});
