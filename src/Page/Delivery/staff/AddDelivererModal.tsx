/*
 * Asks for the name and phone of a new deliverer in a sheet and saves them. The owner opens it
 * with `_show`; `save` checks the fields, writes, and on success has the owner's list reloaded
 * before the sheet closes and `added` is called.
 */
import {createRef} from 'react';
import {View} from 'react-native';
import {ask} from '../../../api/ask';
import {Acting} from '../../../Component/Acting';
import {Button} from '../../../Component/Button';
import {checks, TextRow} from '../../../Component/forms';
import {SheetModal} from '../../../Component/SheetModal';
import {added} from '../../../services/proof';
import * as s from '../../../style';

interface Props {
  reload: () => unknown;
  added: () => void;
}

/** Name and phone of somebody who brings the shop's orders. */
export class AddDelivererModal extends Acting<Props, {deliver_user: string; deliver_mobile: string}> {
  state = {deliver_user: '', deliver_mobile: ''};
  private sheet = createRef<SheetModal>();

  /**
   * Clears what an earlier opening left, since the component stays mounted between openings.
   */
  _show = (): void => {
    this.setState({deliver_user: '', deliver_mobile: ''});
    this.sheet.current?.show();
  };

  private save = () => {
    const {deliver_user, deliver_mobile} = this.state;
    // The name is checked without its blanks, so spaces alone count as empty. The phone field
    // takes 11 characters at most, so with this lower bound exactly 11 pass.
    const fine = checks([
      [deliver_user.trim(), '请输入配送姓名'],
      [deliver_mobile, '请输入配送员电话'],
      [deliver_mobile.length >= 11, '请输入正确的配送员电话号码'],
    ]);
    if (!fine) return;
    void this.write({
      path: 'seller_store_deliver_add',
      about: `配送员${deliver_user.trim()}`,
      ...added(
        {deliver_user: deliver_user.trim(), deliver_mobile},
        {
          list: () => ask('seller_get_store_deliver'),
          rows: deliverers => deliverers,
          id: ({deliver_id}) => deliver_id,
          // The phone tells whether a listed row is the one sent. Both sides become strings, as a
          // number and a string with the same digits would not be equal.
          is: (row, sent) => String(row.deliver_mobile) === String(sent.deliver_mobile),
        },
      ),
      cover: true,
      says: '添加成功',
      fails: '添加失败',
      // The reload is not waited for; `added` goes to `hide` and not straight to the owner.
      done: () => {
        void this.props.reload();
        this.sheet.current?.hide(this.props.added);
      },
    });
  };

  render() {
    const {deliver_user, deliver_mobile} = this.state;
    return (
      <SheetModal ref={this.sheet} title="添加配送员" asksFirst={!!(deliver_user || deliver_mobile)}>
        <View style={s.ph_16}>
          <TextRow
            label="配送员姓名"
            value={deliver_user}
            onChange={text => this.setState({deliver_user: text})}
            maxLength={20}
          />
          <TextRow
            label="配送员电话"
            kind="phone"
            value={deliver_mobile}
            onChange={text => this.setState({deliver_mobile: text.trim()})}
            maxLength={11}
          />
          <Button text="保存" onPress={this.save} style={s.mt_16} />
        </View>
      </SheetModal>
    );
  }
}
