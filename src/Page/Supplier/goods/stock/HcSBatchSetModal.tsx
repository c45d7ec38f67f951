/*
 * Asks in a sheet for one change of price or stock and hands it to `callback` as a BatchResult.
 * The component's state is that result, so each chip and the number box write straight into it.
 * The owner opens the sheet through `_show`, which starts from `first` again. Nothing is
 * calculated here: the receiver works out what the codes mean for its values.
 */
import {createRef} from 'react';
import {StyleSheet, View} from 'react-native';
import {Button} from '../../../../Component/Button';
import {Chips} from '../../../../Component/Chips';
import {NumberBox} from '../../../../Component/forms';
import {Living} from '../../../../Component/Living';
import {SheetModal} from '../../../../Component/SheetModal';
import * as s from '../../../../style';
import {SetType} from './setType';

/** Codes: `type` 1 the first of the two values, 2 that of groups; `set` 1 set outright or by per cent; `add` 1 more. */
export interface BatchResult {
  type: number;
  set: number;
  add: number;
  /**
   * The text as typed, which may still be '' when the sheet is confirmed.
   */
  count: string;
}
const first: BatchResult = {type: 1, set: 1, add: 1, count: ''};
/**
 * The order of `values` and `ways` is part of the contract: the label at index 0 yields code 1,
 * the next one code 2. Swapping two labels would swap what the receiver does.
 */
const words = {
  [SetType.Stock]: {title: '批量设置库存', values: ['当前库存', '团购库存'], ways: ['设为', '增减']},
  [SetType.Price]: {title: '批量设置价格', values: ['零售价', '团购价'], ways: ['按百分比', '按金额']},
};

/** One change of price or stock for all ticked specs. */
export class HcSBatchSetModal extends Living<{type: SetType; callback: (result: BatchResult) => void}, BatchResult> {
  state = first;
  private sheet = createRef<SheetModal>();

  /**
   * The component outlives its sheet, so without this reset the choices of the last batch would
   * still be there.
   */
  _show = (): void => {
    this.setState(first);
    this.sheet.current?.show();
  };
  /**
   * The callback is passed to `hide` rather than called here, and reads the state when it runs.
   */
  private confirm = () => this.sheet.current?.hide(() => this.props.callback(this.state));

  private choice = (field: 'type' | 'set' | 'add', labels: readonly string[]) => (
    <Chips
      options={labels.map((label, at) => ({value: at + 1, label}))}
      value={this.state[field]}
      // The typed number is removed when the way of setting changes, for it would mean something else.
      onChange={value => this.setState({...this.state, [field]: value, ...(field === 'set' && {count: ''})})}
    />
  );

  render() {
    const isStock = this.props.type === SetType.Stock;
    const {title, values, ways} = words[this.props.type];
    const {set, count} = this.state;
    // A stock set outright has no direction, so the choice of more or less is left out; `add`
    // keeps its value all the same.
    const isOutright = isStock && set === 1;
    // Only a price changed by an amount takes decimals. Pieces (件) and per cent (%) are typed as
    // whole numbers.
    const isWhole = isStock || set === 1;
    return (
      <SheetModal ref={this.sheet} title={title}>
        <View style={styles.content}>
          {this.choice('type', values)}
          {this.choice('set', ways)}
          {!isOutright && this.choice('add', isStock ? ['增加', '减少'] : ['加价', '减价'])}
          <NumberBox
            label="调整值"
            maxLength={6}
            kind={isWhole ? 'number' : 'price'}
            unit={isStock ? '件' : set === 1 ? '%' : '元'}
            value={count}
            onChange={count => this.setState({count})}
          />
          <Button text="确定" onPress={this.confirm} />
        </View>
      </SheetModal>
    );
  }
}

const styles = StyleSheet.create({
  content: {...s.ph_16, gap: 16, paddingTop: 4},
});
