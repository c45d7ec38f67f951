/*
 * Shows two rows in a `ModalCard` at the bottom. A parent calls `_show` by reference with an
 * action; it waits in a field until a tap on the first row hands it to the frame's `hide`, while
 * the second row hides without it.
 */
import {Component, createRef} from 'react';
import {StyleSheet, Text} from 'react-native';
import * as s from '../style';
import {ModalCard} from './ModalCard';
import {Touch} from './Touch';

interface Props {
  /** What the action is called. */
  text: string;
  callback?: () => void;
}

/** A sheet with one action and "取消". */
export class BottomCancelSheet extends Component<Props> {
  private frame = createRef<ModalCard>();
  private action?: () => void;

  /** `action` belongs to this showing; ignored while the sheet is up. */
  _show = (action?: () => void): void => {
    if (this.frame.current?.isShown) return;
    // Set before showing, and overwritten even by undefined, so the action of an earlier showing
    // can't run again.
    this.action = action;
    this.frame.current?.show();
  };
  _hide = (): void => this.frame.current?.hide();
  /**
   * Passes on the callback of the props, not the action of this showing.
   */
  _btnOnPress = (): void => this.frame.current?.hide(this.props.callback);

  render() {
    return (
      <ModalCard ref={this.frame} place="bottom" dim={0.5} closesOutside style={{paddingBottom: s.BottomInset}}>
        <Touch onPress={() => this.frame.current?.hide(this.action)} style={[styles.row, s.border_b]}>
          <Text style={[s.fs_16, s.c_3]}>{this.props.text}</Text>
        </Touch>
        <Touch onPress={this._hide} style={styles.row}>
          <Text style={[s.fs_16, s.c_9]}>取消</Text>
        </Touch>
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({row: {...s.center, height: 60}});
