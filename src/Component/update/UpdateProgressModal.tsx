/*
 * Shows the course of a script update in a card that its owner steers by reference. `_show` opens
 * it with the question, `_changeStatus` then moves it through the later states, and `_hide` only
 * closes the card without stopping any work.
 */
import {createRef} from 'react';
import {Text} from 'react-native';
import * as s from '../../style';
import {Button} from '../Button';
import {Living} from '../Living';
import {ModalCard} from '../ModalCard';

/**
 * The keys are also the permitted states, since `ProgressStatus` is derived from them; a new state
 * needs no more than a text here.
 */
const texts = {
  ready: '发现新版本',
  downloading: '正在下载',
  installing: '正在安装',
  installed: '已安装，下次启动时生效',
  error: '更新失败，请稍后再试',
};
export type ProgressStatus = keyof typeof texts;
interface State {
  description: string;
  status: ProgressStatus;
  percent: number;
}

/** Follows an update of the app's scripts that somebody has asked for. */
export class UpdateProgressModal extends Living<object, State> {
  state: State = {description: '', status: 'ready', percent: 0};
  private card = createRef<ModalCard>();
  private onConfirm?: () => void;

  _show = (description: string, onConfirm: () => void): void => {
    // A plain field does not cause a redraw, so it is set before `setState`, whose render hands it
    // to the button.
    this.onConfirm = onConfirm;
    this.setState({description, status: 'ready', percent: 0});
    this.card.current?.show();
  };
  /**
   * Without a percentage the last one is kept, so a change to 'installed' or 'error' needs none.
   */
  _changeStatus = (status: ProgressStatus, percent = this.state.percent): void => this.setState({status, percent});
  _hide = (): void => this.card.current?.hide();

  render() {
    const {description, status, percent} = this.state;
    return (
      <ModalCard ref={this.card} style={[s.p_24, s.gap_12]}>
        <Text style={[s.fs_17, s.fw_m, s.c_3, s.ta_c]}>
          {texts[status]}
          {status === 'downloading' && ` ${percent}%`}
        </Text>
        {!!description && <Text style={[s.fs_14, s.c_6]}>{description}</Text>}
        {status === 'ready' && <Button text="立即更新" onPress={this.onConfirm} />}
        <Button text="关闭" look="grey" onPress={this._hide} />
      </ModalCard>
    );
  }
}
