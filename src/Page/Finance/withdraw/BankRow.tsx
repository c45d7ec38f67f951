/*
 * A form row for the bank's name, where typing and choosing from a list end in the same onChange,
 * so the owner sees no difference between them.
 */
import {Text} from 'react-native';
import {useDialogs} from '../../../Component/Acting';
import {TextRow} from '../../../Component/forms';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';
import {bankNames} from './accounts';

/** The name of a bank: one of the large ones to choose, any other to type. */
export const BankRow = ({value, onChange}: {value: string; onChange: (bank: string) => void}) => {
  const {oneOfMany} = useDialogs();
  const choose = async () => {
    // The present value is passed along, though it may be a typed name that the list lacks.
    const bank = await oneOfMany('选择银行', bankNames, {present: value});
    // An empty answer leaves the typed name as it was.
    if (bank) onChange(bank);
  };
  return (
    <TextRow
      label="开户银行"
      required
      field="bank_name"
      maxLength={30}
      value={value}
      onChange={onChange}
      right={
        <Touch label="选择银行" onPress={choose} hitSlop={8}>
          <Text style={[s.fs_14, {color: s.colorLink}]}>选择</Text>
        </Touch>
      }
    />
  );
};
