/*
 * Asks for a tip, by chip or by typing, and answers with the amount as text. Chips and input share
 * the one `tips` string, so each overwrites the other and the last entry counts. The tip is meant
 * per order: the button shows the total for all of them, but the answer carries the amount for a
 * single one.
 */
import {Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {Chips} from '../../../Component/Chips';
import {Living} from '../../../Component/Living';
import {MoneyInput} from '../../../Component/MoneyInput';
import {SheetModal} from '../../../Component/SheetModal';
import type {Answers} from '../../../Component/screen/Opened';
import {toast} from '../../../host/toast';
import * as s from '../../../style';
import {cents, moneyText} from '../../../util';

/**
 * Texts and not numbers, because they go into the same state as typed amounts. Four values fill
 * the one row of four columns.
 */
const usual = ['2', '5', '10', '20'];

interface Props extends Answers<string> {
  /** For so many orders. */
  count: number;
}

/** How much more the riders get. The balance pays it. */
export class AddFeeModal extends Living<Props, {tips: string}> {
  state = {tips: ''};

  /**
   * An amount that comes to zero cents or less only brings a message, and the sheet stays open for
   * another entry.
   */
  private ok = () => {
    const {tips} = this.state;
    if (cents(tips) <= 0) toast('请输入小费金额');
    else this.props.answer(tips);
  };

  render() {
    const {tips} = this.state;
    // Multiplies the amount for the button after it has become cents, which avoids decimal
    // fractions: 2.5 for 3 orders is 250 * 3 = 750 cents.
    const {count} = this.props;
    return (
      <SheetModal title="加小费">
        <View style={[s.ph_16, s.gap_12]}>
          <Text style={[s.fs_13, s.c_6]}>
            {count > 1 ? `为选中的${count}笔订单各加一份小费，` : ''}小费全部给到骑手，可加快接单
          </Text>
          <Chips
            options={usual.map(value => ({value, label: `${value}元`}))}
            columns={4}
            value={tips}
            onChange={value => this.setState({tips: value})}
          />
          <MoneyInput
            value={tips}
            onChangeText={text => this.setState({tips: text})}
            placeholder="其他金额"
            accessibilityLabel="小费金额"
            maxLength={6}
            style={[s.bgc_bg, s.radius, s.ph_12]}
          />
          <Button text={`余额支付 ￥${moneyText(cents(tips) * count)}`} onPress={this.ok} />
        </View>
      </SheetModal>
    );
  }
}
