/*
 * Shows the member's remitting accounts in a sheet that the owner opens through a ref with
 * `_show`. The list is read on mount and again at each opening, and both reads end in `cardList`,
 * from which the cards, the loading view and the empty picture are drawn. Choosing and adding
 * first hide the sheet and go on in the callback of `hide`. Removing happens within the sheet and
 * reads the list again.
 */
import {createRef} from 'react';
import {Image, ScrollView, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Acting} from '../../../Component/Acting';
import {Button} from '../../../Component/Button';
import {LoadStateView} from '../../../Component/LoadStateView';
import {SheetModal} from '../../../Component/SheetModal';
import {imageUrl} from '../../../host/images';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import {BankCardView} from '../withdraw/BankCardView';
import type {RemitAccount} from './remit';

interface Props {
  /** Is given the account that was chosen or added. */
  callback: (account: RemitAccount) => void;
  /**
   * Lets the owner drop an account that it still holds as its choice.
   */
  deleteCallback?: (account: RemitAccount) => void;
}

interface State {
  /** Undefined until they have come. */
  cardList?: RemitAccount[];
  isLoading: boolean;
}

/** The accounts from which the member remits: to choose, add and remove. */
export class OfflineChargeCardModal extends Acting<Props, State> {
  state: State = {isLoading: true};
  private sheet = createRef<SheetModal>();

  componentDidMount() {
    this.readAlways(this._getData);
  }
  _show = () => {
    // The cards may not have come, or one may have been added whose number nobody could tell.
    void this._getData();
    // The sheet does not wait for the answer: cards from an earlier read are shown meanwhile.
    this.sheet.current?.show();
  };

  _getData = async () => {
    this.setState({isLoading: true});
    const {ok, data} = await this.latest('accounts', ask('newfinance_offline_account_list'));
    // A failed read leaves `cardList` alone. Cards that had come stay, and if none ever came it
    // remains undefined, so the view with the retry is drawn and not the picture that says there
    // are no cards.
    this.setState({isLoading: false, ...(ok && {cardList: recordsIn(data)})});
    return ok;
  };

  /**
   * The owner gets the account from the callback of `hide`, not at the tap itself.
   */
  private choose = (account: RemitAccount) => this.sheet.current?.hide(() => this.props.callback(account));
  private add = () =>
    this.sheet.current?.hide(() =>
      PushToPage('OfflineChargeBankAddPage', {
        // Called by the page that adds an account, before it closes. The account is appended only
        // to a list that has come; otherwise this one card would pass for the whole list.
        callBack: account => {
          // It is there when the sheet opens again, before the list was read.
          this.setState(({cardList}) => ({cardList: cardList && [...cardList, account]}));
          // Replaces the appended list by the platform's own; if this read fails, the appended
          // card stays.
          void this._getData();
          this.props.callback(account);
        },
      }),
    );
  /**
   * Asks first, then deletes by `id`. The card is not taken out of `cardList` by hand: it goes
   * when `reload` has read the list.
   */
  _deleteBankCard = (account: RemitAccount) =>
    this.write({
      path: 'newfinance_offline_account_del',
      params: {id: account.id},
      question: '确认移除该银行卡？',
      cover: true,
      says: () => '删除成功',
      fails: '删除失败',
      reload: this._getData,
      done: () => this.props.deleteCallback?.(account),
    });

  render() {
    const {cardList, isLoading} = this.state;
    return (
      <SheetModal ref={this.sheet} title="选择银行卡" style={{height: s.SCREEN_HEIGHT * 0.7}}>
        <ScrollView contentContainerStyle={[s.ph_16, s.gap_12]}>
          {cardList?.map(account => (
            <BankCardView key={account.id} account={account} onPress={this.choose} remove={this._deleteBankCard} />
          ))}
          {!cardList && (
            <LoadStateView
              hideImage
              isLoading={isLoading}
              callback={this._getData}
              refresh={this._getData}
              style={{height: 200}}
            />
          )}
          {cardList?.length === 0 && (
            <View style={[s.aCenter, s.gap_8, {paddingVertical: 32}]}>
              <Image source={{uri: imageUrl('zq_bankCard/nocard.png')}} style={{width: 140, height: 110}} />
              <Text style={[s.fs_14, s.c_9]}>暂无银行卡</Text>
            </View>
          )}
        </ScrollView>
        <Button text="添加打款账户" onPress={this.add} style={[s.ph_16, s.mt_12]} />
      </SheetModal>
    );
  }
}
