/*
 * Draws the privileges of the table as a grid and puts the number of free withdrawals into one
 * title. The grid appears at once with a count of 0, and the title changes when the answer
 * arrives. A button's words come from the table and also select its action here.
 */
import {Image, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Living} from '../../../Component/Living';
import {Touch} from '../../../Component/Touch';
import {ossImageUrl} from '../../../host/images';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {GOLD} from './growth';
import {VipPrivilegeTable} from './VipPrivilegeTable';

/**
 * The keys must equal the `touch` texts of the table letter for letter. The type accepts any
 * string, so a changed word compiles but leaves its button without an action.
 */
const uses: Record<string, () => void> = {
  去看看: () => PushToPage('HcTabBarPage'),
  去学习: () => PushToPage('ZurIvPage'),
  去使用: () => PushToPage('FinacialWithdrawPage'),
};

/** What a VIP has more than others, with the free withdrawals that are left. */
export class Privileges extends Living<object, {cards: number}> {
  state = {cards: 0};

  componentDidMount() {
    this.readAlways(this.readCards);
  }
  /**
   * "3" becomes 3; a missing or unreadable number becomes 0.
   */
  private readCards = async () => {
    const {data} = await this.latest('cards', ask('bank/fetch_amount_info'));
    this.setState({cards: Number(data?.member_vip_free_withdrawal_num) || 0});
  };

  /**
   * With 3 cards "提现免费卡xx张" reads "提现免费卡3张", with 0 just "提现免费卡". Titles without "xx张" pass
   * unchanged.
   */
  render() {
    const {cards} = this.state;
    return (
      <View style={[s.flexRow, s.flexWrap, styles.grid]}>
        {VipPrivilegeTable.data.map(({image, title, subTitle, touch}) => (
          <View key={image} style={[s.aCenter, styles.cell]}>
            <Image source={{uri: ossImageUrl(image)}} style={{width: 44, height: 44}} />
            <Text style={[s.fs_13, s.ta_c, s.c_w, s.mt_8]}>{title.replace('xx张', cards ? `${cards}张` : '')}</Text>
            <Text style={[s.fs_11, s.ta_c, styles.small]}>{subTitle}</Text>
            {!!touch && (
              <Touch style={styles.use} hitSlop={8} onPress={uses[touch]}>
                <Text style={[s.fs_11, {color: GOLD}]}>{touch}</Text>
              </Touch>
            )}
          </View>
        ))}
      </View>
    );
  }
}

/**
 * A third of the width puts three cells in a row.
 */
const styles = StyleSheet.create({
  grid: {marginHorizontal: 15, paddingVertical: 8, borderRadius: 10, backgroundColor: '#FFFFFF14'},
  cell: {width: '33.33%', paddingHorizontal: 4, paddingVertical: 10, minHeight: 128},
  small: {color: '#BBBBBB', marginTop: 2},
  use: {marginTop: 6, borderWidth: 0.5, borderColor: GOLD, borderRadius: 10, paddingHorizontal: 10, paddingVertical: 3},
});
