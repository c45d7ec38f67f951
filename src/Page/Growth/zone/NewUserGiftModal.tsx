/*
 * Shows which gift was just claimed. The parent calls _show through a ref with the task's type;
 * the matching task goes into state and the inner ModalCard opens. The button to the orders passes
 * toReceiveOrder to hide instead of calling it itself.
 */
import {createRef} from 'react';
import {Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {Living} from '../../../Component/Living';
import {ModalCard} from '../../../Component/ModalCard';
import * as s from '../../../style';
import {GiftItems} from './GiftItems';
import {type NewUserTaskType, type Task, tasks} from './records';

/** A gift was claimed: what it is, and the way to the orders. */
export class NewUserGiftModal extends Living<{toReceiveOrder: () => void}, {task?: Task}> {
  /**
   * Empty until the first _show; render then leaves out the gift's text and items.
   */
  state: {task?: Task} = {};
  private frame = createRef<ModalCard>();

  _show = (type: NewUserTaskType): void => {
    // Looks the task up by type, so callers need only the code they claimed with.
    this.setState({task: tasks.find(task => task.type === type)});
    this.frame.current?.show();
  };

  render() {
    const {task} = this.state;
    return (
      <ModalCard ref={this.frame} dim={0.5} closesOutside>
        <View style={[s.p_16, s.gap_12]}>
          <Text accessibilityRole="header" style={[s.fs_18, s.fw_b, s.c_t, s.ta_c]}>
            领取成功
          </Text>
          <Text style={[s.fs_14, s.c_6, s.ta_c]}>{task?.gift}</Text>
          {task && <GiftItems items={task.items} style={s.jCenter} />}
          <View style={[s.flexRow, s.gap_12, s.mt_8]}>
            <Button look="grey" text="知道了" onPress={() => this.frame.current?.hide()} style={s.flex1} />
            <Button text="去接单" onPress={() => this.frame.current?.hide(this.props.toReceiveOrder)} style={s.flex1} />
          </View>
        </View>
      </ModalCard>
    );
  }
}
