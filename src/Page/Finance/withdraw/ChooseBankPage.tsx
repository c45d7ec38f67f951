/*
 * Lists the bank cards that the opener passed as the data parameter, and hands the tapped one to
 * the opener's callback parameter before closing. It asks the server for nothing itself.
 */
import {FlatList, Image, StyleSheet, Text, View} from 'react-native';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import type {FinanceRoutes} from '../routes';
import {bankSign, maskedCard, type WithdrawAccount} from './accounts';

/** Hands one of the given cards back to its opener. */
export default class ChooseBankPage extends Page<FinanceRoutes['ChooseBankPage']> {
  private choose = (account: WithdrawAccount) => {
    // Without a function to receive the card the tap does nothing, and the page stays open.
    if (typeof this.params.callback !== 'function') return;
    // The opener gets the card first, and the page closes after that.
    this.call('callback', account);
    this.close();
  };

  /**
   * An arrow property, so that this stays bound when FlatList calls it, and the same function is
   * passed at each render.
   */
  renderCell = ({item}: {item: WithdrawAccount}) => (
    <Touch onPress={() => this.choose(item)} style={[s.card, s.flexRow, s.aCenter, s.gap_12, styles.row]}>
      <Image source={bankSign(item.bank_name)} style={{width: 36, height: 36}} />
      <View style={s.gap_4}>
        <Text style={[s.fs_15, s.fw_b, s.c_3]}>{item.bank_name}</Text>
        <Text style={[s.fs_14, s.c_6]}>{maskedCard(item.bank_no)}</Text>
      </View>
    </Touch>
  );

  render() {
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="选择银行卡" />
        <FlatList
          data={recordsIn(this.given('data'))}
          keyExtractor={({id}) => String(id)}
          renderItem={this.renderCell}
          contentContainerStyle={s.p_12}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({row: {minHeight: 72, marginBottom: 8}});
