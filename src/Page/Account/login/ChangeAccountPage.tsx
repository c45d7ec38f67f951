/*
 * Shows the accounts remembered on this phone and lets the member leave the current one or forget
 * another. The list comes from storage under `UserAccountKey` and is copied into state for
 * drawing. Pressing a row does not log in to that account: it ends the present login and opens the
 * login screen, just as the bottom button does. Clearing a row changes storage first, then the
 * screen, then the host's secrets.
 */
import {ScrollView, Text, View} from 'react-native';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {Button} from '../../../Component/Button';
import {LoadStateView} from '../../../Component/LoadStateView';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {memberId} from '../../../globals';
import {HostSecrets} from '../../../host/HostModules';
import {LocalStorage, recall} from '../../../host/LocalStorage';
import {NativeApi} from '../../../host/NativeApi';
import {UserAccountKey} from '../../../host/storageKeys';
import type {RecentAccount} from '../../../model/login';
import * as s from '../../../style';
import {maskMobile, recordsIn} from '../../../util';

const readAccounts = async () => recordsIn(await recall<RecentAccount[]>(UserAccountKey));
/**
 * The old login has to end before a new one is asked for. Which row was pressed is not passed on,
 * so the member picks the account again at the login.
 */
const changeLogin = () => {
  NativeApi.exitLogin();
  NativeApi.getLoginfo();
};

/** The accounts that logged in on this phone, to go on with another one. */
export default class ChangeAccountPage extends Page<object, {accounts?: RecentAccount[]}> {
  /**
   * Undefined means that storage has not been read yet, an empty array that it holds no accounts.
   * The notice about missing records waits for the second, so it does not flash up during loading.
   */
  state: {accounts?: RecentAccount[]} = {};

  componentDidMount() {
    void this.latest('accounts', readAccounts()).then(accounts => this.setState({accounts}));
  }

  /**
   * Without a name the quoted part drops out and the question is simply 确定要清除登录记录吗？
   */
  private clear = async ({member_id, member_name}: RecentAccount) => {
    const text = (
      <Text>
        确定要清除
        {!!member_name && (
          <Text>
            “<Text style={s.c_t}>{member_name}</Text>”的
          </Text>
        )}
        登录记录吗？
      </Text>
    );
    if (!(await this.confirm({text}))) return;
    // The list is read again after the question instead of taken from state, so that accounts
    // stored since the page opened are not overwritten. Whatever has the same `member_id` goes.
    const accounts = (await readAccounts()).filter(other => other.member_id !== member_id);
    await LocalStorage.keep(UserAccountKey, accounts);
    // Once confirmed, the clearing goes through even if the page is left; just the redraw is
    // skipped then.
    if (!this.gone) this.setState({accounts});
    // The secret goes last, and a failure is merely logged: the account is already off the list,
    // and the member has nothing to repeat.
    await HostSecrets.remove(member_id).catch(error => console.log('Token not removed', error));
  };

  render() {
    const {accounts} = this.state;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="切换账号" />
        <ScrollView contentContainerStyle={{padding: 12, gap: 12}}>
          {accounts?.map(account => {
            const {member_id, member_name, member_mobile, member_avatar} = account;
            // The account in use can be neither pressed nor cleared, so `clear` does not take away
            // the secret of the running login.
            const isCurrent = member_id === memberId();
            return (
              <Touch
                key={member_id}
                card
                onPress={isCurrent ? undefined : changeLogin}
                style={[s.card, s.flexRow, s.aCenter, s.gap_12]}
              >
                <PlaceholderImage url={member_avatar} style={{width: 44, height: 44, borderRadius: 22}} />
                <View style={[s.flex1, s.gap_4]}>
                  <Text numberOfLines={1} style={[s.fs_16, s.fw_m, s.c_3]}>
                    {member_name}
                  </Text>
                  <Text style={[s.fs_13, s.c_9]}>{maskMobile(member_mobile)}</Text>
                </View>
                {isCurrent ? (
                  <Text style={[s.fs_13, s.c_t]}>当前账号</Text>
                ) : (
                  <Button small look="grey" text="清除" onPress={() => this.clear(account)} />
                )}
              </Touch>
            );
          })}
          {accounts?.length === 0 && <LoadStateView promptText="暂无登录记录" hideBtn />}
        </ScrollView>
        <BottomActionBar data={[{name: '使用其他账号登录', callback: changeLogin}]} />
      </View>
    );
  }
}
