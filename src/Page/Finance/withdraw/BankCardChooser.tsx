/*
 * Lets the member pick one of several bank cards in a sheet, or go on to add a new one. The owner
 * opens it through a ref with _show, passing the cards and the one now in use. A tap closes the
 * sheet and hands the card to callback, or calls add; the owner keeps the choice.
 */
import {CirclePlus} from 'lucide-react-native';
import {createRef} from 'react';
import {Image, ScrollView, Text, View} from 'react-native';
import {RadioMark} from '../../../Component/Choice';
import {Living} from '../../../Component/Living';
import {SheetModal} from '../../../Component/SheetModal';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';
import {bankSign, type WithdrawAccount} from './accounts';
import {BankTitle} from './BankTitle';

interface State {
  cards: WithdrawAccount[];
  /**
   * Null marks no card: chosen?.id is then undefined, which equals no card's id.
   */
  chosen: WithdrawAccount | null;
}

interface Props {
  callback: (card: WithdrawAccount) => void;
  /** None of them: a new one. */
  add: () => void;
}

/** Another bank card for the money. */
export class BankCardChooser extends Living<Props, State> {
  state: State = {cards: [], chosen: null};
  private sheet = createRef<SheetModal>();

  /**
   * The list comes with each opening instead of through props, so the owner can read it afresh
   * just before. A tap does not change chosen here; the mark moves when the owner passes the new
   * card at the next opening.
   */
  _show = (cards: WithdrawAccount[], chosen: WithdrawAccount | null) => {
    this.setState({cards, chosen});
    this.sheet.current?.show();
  };

  render() {
    const {cards, chosen} = this.state;
    return (
      <SheetModal ref={this.sheet} title="选择银行卡">
        <ScrollView style={{maxHeight: s.SCREEN_HEIGHT / 2}} contentContainerStyle={s.ph_16}>
          {cards.map(card => (
            <Touch
              key={card.id}
              role="radio"
              selected={card.id === chosen?.id}
              onPress={() => this.sheet.current?.hide(() => this.props.callback(card))}
              style={[s.flexRow, s.aCenter, s.gap_12, s.border_b, {height: 60}]}
            >
              <Image source={bankSign(card.bank_name)} style={{width: 30, height: 30}} />
              <View style={s.flex1}>
                <BankTitle card={card} style={[s.fs_15, s.c_3]} />
              </View>
              <RadioMark on={card.id === chosen?.id} size={20} />
            </Touch>
          ))}
          <Touch
            onPress={() => this.sheet.current?.hide(this.props.add)}
            style={[s.flexRow, s.aCenter, s.gap_12, {height: 60}]}
          >
            <View style={[s.center, {width: 30}]}>
              <CirclePlus size={24} color={s.color9} />
            </View>
            <Text style={[s.fs_15, s.c_3]}>添加银行卡</Text>
          </Touch>
        </ScrollView>
      </SheetModal>
    );
  }
}
