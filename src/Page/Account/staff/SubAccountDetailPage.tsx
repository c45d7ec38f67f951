/*
 * Shows one sub-account with its data, a way to change its password, a switch for its status, and
 * buttons to edit or delete it. The class fills in the steps of RecordPage: load reads the account
 * by the id in the params, and draw and foot build the screen from that record. After a new
 * password, a switch or an edit, changed tells the opener and reads the record again. Deleting
 * takes another way, since no record is left to read.
 */
import {createRef} from 'react';
import {Text, View} from 'react-native';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {ChoiceRow, FormCard, FormRow, SwitchRow} from '../../../Component/forms';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {RecordPage} from '../../../Component/RecordPage';
import {placeHolderAvatarImage} from '../../../host/images';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {type Flag, isOn} from '../../../util';
import type {AccountRoutes} from '../routes';
import {accountActions, readAccount} from './actions';
import type {SubAccountRecord} from './records';
import {SubAccountPasswordModal} from './SubAccountPasswordModal';

export interface SubAccountDetailParams {
  account_id?: Flag;
  /** Runs when the employee's login was changed. */
  callback?: () => void;
  /** Runs when the screen has closed. */
  willUnmount?: () => void;
}

/** One employee: what he may do, where he works and whether he may log in. */
export default class SubAccountDetailPage extends RecordPage<AccountRoutes['SubAccountDetailPage'], SubAccountRecord> {
  protected title = '子账号详情';
  private password = createRef<SubAccountPasswordModal>();

  protected load = () => readAccount(this.params.account_id);

  componentDidMount() {
    // Registered on mounting, to run when the screen ends. GroupAccountsModal relies on this to
    // bring its sheet back.
    this.atEnd(() => this.call('willUnmount'));
  }

  /**
   * The opener is told first, so its list is refreshed even if reading this record again fails.
   * The promise of the reload goes back to the caller.
   */
  private changed = () => {
    this.call('callback');
    return this.reload();
  };
  /**
   * Takes the shared delete action but blanks its success text, because finish carries the
   * message. Otherwise the same success could be told twice.
   */
  private remove = (account: SubAccountRecord) =>
    this.write({...accountActions.remove(account), says: undefined, done: () => this.finish({message: '删除成功'})});

  protected draw(account: SubAccountRecord) {
    const {account_avatar_url, real_name, account_name, account_phone, group_name, team_name, status} = account;
    // Rows without a value are filtered out below, so an account without a phone number has no
    // such row. The permission group has a text to fall back on and is shown in any case.
    const facts = [
      ['登录账号', account_name],
      ['手机号码', account_phone],
      ['权限组', group_name || '未设置'],
      ['区域划分', team_name],
    ];
    // The password sheet gets the whole account together with changed. The switch takes its
    // position from the status in the record, so it is the reload after a successful write that
    // brings the new one.
    return (
      <>
        <View style={[s.card, s.flexRow, s.aCenter, s.gap_12]}>
          <PlaceholderImage
            url={account_avatar_url}
            image={placeHolderAvatarImage}
            style={{width: 56, height: 56, borderRadius: 28}}
          />
          <Text numberOfLines={1} style={[s.flex1, s.fs_18, s.fw_m, s.c_3]}>
            {real_name}
          </Text>
        </View>
        <FormCard>
          {facts
            .filter(([, fact]) => fact)
            .map(([label, fact]) => (
              <FormRow key={label} label={label}>
                <Text style={[s.fs_15, s.c_3]}>{fact}</Text>
              </FormRow>
            ))}
        </FormCard>
        <FormCard>
          <ChoiceRow
            label="登录密码"
            placeholder="修改"
            onPress={() => this.password.current?._show(account, this.changed)}
          />
          <SwitchRow
            label="是否启用"
            on={isOn(status)}
            onChange={() => void this.write({...accountActions.turn(account), reload: this.changed})}
          />
        </FormCard>
        <SubAccountPasswordModal ref={this.password} />
      </>
    );
  }

  /**
   * The edit page gets only the id, not the record drawn here. Its callback is changed, so an edit
   * reaches both this screen and the one that opened it.
   */
  protected foot(account: SubAccountRecord) {
    const {account_id} = account;
    return (
      <BottomActionBar
        data={[
          {name: '删除', callback: () => void this.remove(account)},
          {name: '编辑', callback: () => PushToPage('SubAccountEditPage', {account_id, callback: this.changed})},
        ]}
      />
    );
  }
}
