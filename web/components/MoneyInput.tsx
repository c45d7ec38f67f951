/*
 * Shows the money input with two decimals and with whole amounts.
 */
import {useState} from 'react';
import {MoneyInput} from '../../src/Component/MoneyInput';
import * as s from '../../src/style';

const Example = ({whole}: {whole?: boolean}) => {
  // The amount stays a string, so unfinished input such as 12. is not lost to number conversion.
  // Each Example has its own amount.
  const [amount, setAmount] = useState('');
  return (
    <MoneyInput
      whole={whole}
      value={amount}
      onChangeText={setAmount}
      placeholder={whole ? '整数金额' : '请输入报价'}
      style={[s.bgc_w, s.ph_16]}
    />
  );
};

export default [
  {title: '两位小数', element: <Example />},
  {title: '整数', element: <Example whole />},
];
