/*
 * Asks for two ticks in a `ModalCard` and gives them back as one code. `show` turns `store_type`
 * into ticks in the state, the two choices flip them, and `confirm` makes a code of them again for
 * the `callback` in the options. Words and callback come with `show`, the look of the box with the
 * props.
 */
import {createRef} from 'react';
import {Text, View} from 'react-native';
import * as s from '../style';
import {Button} from './Button';
import {Choice} from './Choice';
import {Living} from './Living';
import {ModalCard} from './ModalCard';

interface Options {
  title?: string;
  desc?: string;
  cancelText?: string;
  confirmText?: string;
  /** Gets the code of what was ticked. */
  callback?: (scope: string) => void;
  /** What is ticked at first: '0' flowers, '1' cakes, '9' both. */
  store_type?: string | number;
}
interface State {
  options: Options;
  isFlowerSelected: boolean;
  isCakeSelected: boolean;
}
interface Props {
  hide?: () => void;
  /**
   * Absent or 0 leaves the height to the content.
   */
  modalBoxHeight?: number;
  modalBoxBg?: string;
  /** A tap beside the box closes it. */
  transparentIsClick?: boolean;
}

/** What a shop sells: flowers, cakes or both. */
export class BusinessScopeModal extends Living<Props, State> {
  state: State = {options: {}, isFlowerSelected: false, isCakeSelected: false};
  private frame = createRef<ModalCard>();

  show = (options: Options = {}): void => {
    // The number 0 and '0' count alike; null or undefined gives '', which ticks nothing.
    const scope = String(options.store_type ?? '');
    // Merged into what is there: options not given again keep their last value, and ticks already
    // set stay. After '0', a show with '1' has both ticked.
    this.setState(before => ({
      options: {...before.options, ...options},
      isFlowerSelected: before.isFlowerSelected || scope === '0' || scope === '9',
      isCakeSelected: before.isCakeSelected || scope === '1' || scope === '9',
    }));
    this.frame.current?.show();
  };
  hide = (): void => this.frame.current?.hide();
  /**
   * For the cancel button: `props.hide` is called first, then the box closes. Plain `hide` doesn't
   * call `props.hide`.
   */
  defaultHide = (): void => {
    this.props.hide?.();
    this.hide();
  };

  private confirm = () => {
    const {isFlowerSelected, isCakeSelected, options} = this.state;
    // Both ticked give '9', cakes alone '1'. '0' is also what is left when nothing is ticked, but
    // the confirm button is disabled then.
    const scope = isFlowerSelected && isCakeSelected ? '9' : isCakeSelected ? '1' : '0';
    this.frame.current?.hide(() => options.callback?.(scope));
  };

  render() {
    const {options, isFlowerSelected, isCakeSelected} = this.state;
    // These defaults stand in for undefined only; an empty title stays empty.
    const {title = '温馨提示', desc, cancelText = '取消', confirmText = '确认'} = options;
    const {modalBoxHeight, modalBoxBg = s.colorW, transparentIsClick = true} = this.props;
    return (
      <ModalCard
        ref={this.frame}
        dim={0.6}
        closesOutside={transparentIsClick}
        style={[{padding: 20, backgroundColor: modalBoxBg}, !!modalBoxHeight && {height: modalBoxHeight}]}
      >
        <Text accessibilityRole="header" style={[s.fs_17, s.fw_m, s.c_3, s.ta_c]}>
          {title}
        </Text>
        {!!desc && <Text style={[s.fs_14, s.c_6, s.ta_c, s.mt_8]}>{desc}</Text>}
        <View style={[s.flexRow, s.flexWrap, s.around, s.mt_16]}>
          <Choice
            text="鲜花"
            on={isFlowerSelected}
            onPress={() => this.setState({isFlowerSelected: !isFlowerSelected})}
          />
          <Choice text="蛋糕" on={isCakeSelected} onPress={() => this.setState({isCakeSelected: !isCakeSelected})} />
        </View>
        <View style={[s.flexRow, s.gap_12, s.mt_16]}>
          <Button text={cancelText} look="grey" onPress={this.defaultHide} style={s.flex1} />
          <Button
            text={confirmText}
            disabled={!isFlowerSelected && !isCakeSelected}
            onPress={this.confirm}
            style={s.flex1}
          />
        </View>
      </ModalCard>
    );
  }
}
