/*
 * Lets a newcomer rehearse a quote in a sheet that checks the input but sends no request. The
 * owner calls `show` with the dealer's price; typing goes into the state as text, and `confirm`
 * checks it, closes the sheet and then runs the callback.
 */
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../../Component/Button';
import {Living} from '../../../../Component/Living';
import {MoneyInput} from '../../../../Component/MoneyInput';
import {SheetModal} from '../../../../Component/SheetModal';
import {TextInput} from '../../../../Component/TextInput';
import {toast} from '../../../../host/toast';
import * as s from '../../../../style';
import {cents, NUMBER_RULE} from '../../../../util';

interface State {
  originPrice: string;
  price: string;
  hours: string;
  min: string;
}
/**
 * Spread into the first state and again on each `show`, so what was typed in an earlier round does
 * not come back.
 */
const opened = {price: '', hours: '12', min: ''};

/** Where a newcomer practises to name a price and how long it holds; nothing is sent. */
export class QuoteTimeSheet extends Living<{callback?: () => void}, State> {
  state: State = {originPrice: '', ...opened};
  private sheet = createRef<SheetModal>();

  show = (originPrice: string | number = '') => {
    this.setState({originPrice: String(originPrice), ...opened});
    this.sheet.current?.show();
  };

  /**
   * The checks run from top to bottom and stop at the first that fails, so one toast appears at a
   * time and the sheet stays open with its input.
   */
  private confirm = () => {
    const {originPrice, price, hours, min} = this.state;
    if (!price) return toast('请输入您的报价');
    // Compared in cents, so '100' and '100.00' are equal, and an equal price is refused: the quote
    // has to be higher.
    if (cents(price) <= cents(originPrice)) return toast('报价金额必须大于经销商出价价格');
    // An empty field counts as 0. The opening values give 12 * 60 + 0 = 720 minutes and pass; two
    // empty fields give 0 and are refused. Minutes may exceed 59: 0 hours and 90 minutes are
    // accepted.
    if (Number(hours) * 60 + Number(min) <= 0) return toast('请输入有效的报价时效');
    this.sheet.current?.hide(() => this.props.callback?.());
  };

  render() {
    const {originPrice, price} = this.state;
    // A plain function that returns elements, not a component: a component type created anew on
    // each render would remount the input and lose the focus after every key.
    const time = (name: 'hours' | 'min', unit: string) => (
      <>
        <TextInput
          value={this.state[name]}
          onChangeText={text => this.setState({[name]: NUMBER_RULE(text)} as Pick<State, typeof name>)}
          keyboardType="number-pad"
          maxLength={3}
          accessibilityLabel={unit}
          style={styles.time}
        />
        <Text style={[s.fs_14, s.c_6]}>{unit}</Text>
      </>
    );
    return (
      <SheetModal ref={this.sheet} title="我要报价">
        <View style={[s.ph_16, {gap: 18, paddingBottom: 8}]}>
          <Text style={[s.fs_14, s.c_6]}>
            订单金额：<Text style={[s.fw_m, s.c_t]}>¥{originPrice || '0.00'}</Text>
          </Text>
          <View style={[s.flexRow, s.aCenter, s.gap_8]}>
            <Text style={[s.fs_15, s.c_3]}>我的报价</Text>
            <View style={styles.price}>
              <MoneyInput
                value={price}
                onChangeText={text => this.setState({price: text})}
                placeholder="请输入您的报价"
                maxLength={8}
              />
            </View>
          </View>
          <View style={[s.flexRow, s.aCenter, s.gap_8]}>
            <Text style={[s.fs_15, s.c_3]}>报价时效</Text>
            {time('hours', '小时')}
            {time('min', '分钟')}
          </View>
          <Button text="确认报价" onPress={this.confirm} />
        </View>
      </SheetModal>
    );
  }
}

const styles = StyleSheet.create({
  price: {
    width: 200,
    height: 40,
    borderRadius: 8,
    backgroundColor: '#F5F5F5',
    paddingHorizontal: 10,
    justifyContent: 'center',
  },
  time: {
    width: 54,
    height: 40,
    borderRadius: 8,
    backgroundColor: '#F5F5F5',
    textAlign: 'center',
    fontSize: 15,
    color: '#333333',
    padding: 0,
  },
});
