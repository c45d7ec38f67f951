/*
 * Lists the outside delivery platforms and lets the shop authorise each one or switch it on and
 * off. A row's button leads through the choice of mode to the account form or to a join request;
 * its toggle leads to a status request, with a question before switching off. The rows are drawn
 * from the loaded entries alone, so the requests and the account form are given `reload` to bring
 * in the new state.
 */
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Button} from '../../../Component/Button';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {PagedList} from '../../../Component/PagedList';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Toggle} from '../../../Component/Toggle';
import * as s from '../../../style';
import {isOn} from '../../../util';
import {ClosePlatformConfirmModal, isCloseSettled} from './ClosePlatformConfirmModal';
import {PlatformAccountModal} from './PlatformAccountModal';
import {PlatformBindModeModal} from './PlatformBindModeModal';
import {OWN, type PlatformAuthEntry} from './records';

export interface AuthorizationPlatformParams {
  /** Told whenever the page closes. */
  callback?: () => void;
}
/** How the shop uses a platform; '' for not at all. */
const wayOf = ({own_status, juhe_status}: PlatformAuthEntry) =>
  isOn(own_status) ? '已授权自有账号' : isOn(juhe_status) ? '已开通Zinquo聚合配送' : '';

/** The outside platforms: which ones the shop uses, and on whose account. */
export default class AuthorizationPlatformPage extends Page<AuthorizationPlatformParams> {
  private list = createRef<PagedList<PlatformAuthEntry>>();
  private account = createRef<PlatformAccountModal>();

  componentDidMount() {
    this.atEnd(() => this.call('callback'));
  }
  /**
   * Takes no page number: each load asks for the same list, and `endsWith` below treats whatever
   * came as its end.
   */
  private load = () => ask('ps_delivery_platform_list');
  private reload = () => this.list.current?.reload();

  private authorise = async (entry: PlatformAuthEntry) => {
    const index = await this.dialog(PlatformBindModeModal, {entry});
    // Compared with undefined, because a plain truth test would also drop a chosen index of 0.
    if (index === undefined) return;
    // An own account needs the entry's `url`, joint delivery needs `is_juhe`. With OWN chosen and
    // an empty `url`, the method ends here and nothing is sent.
    const isPossible = index === OWN ? !!entry.url : isOn(entry.is_juhe);
    if (!isPossible) return;
    if (index === OWN) return this.account.current?._show(entry);
    await this.write({
      path: 'ps_delivery_platform_join',
      params: {platform: entry.name},
      cover: true,
      says: () => '已开通聚合配送',
      fails: '操作失败',
      reload: this.reload,
    });
  };

  /**
   * The direction comes from the entry and not from the toggle's own value: a platform with no way
   * in use is switched on at once, any other is to be switched off.
   */
  private turn = async (entry: PlatformAuthEntry) => {
    if (!wayOf(entry)) return this.setStatus(entry, '1');
    // The stored wish is read first, so the dialog opens only for a member who has not ticked it
    // away. Without a confirmation no request goes out, and the row keeps its state.
    if ((await this.latest('settled', isCloseSettled())) || (await this.dialog(ClosePlatformConfirmModal, {})))
      await this.setStatus(entry, '0');
  };
  private setStatus = (entry: PlatformAuthEntry, status: string) =>
    this.write({
      path: 'ps_delivery_platform_set',
      params: {platform: entry.name, status},
      cover: true,
      fails: '操作失败',
      reload: this.reload,
    });

  private renderRow = (entry: PlatformAuthEntry) => {
    const {name_cn, logo} = entry;
    // An own account takes precedence: with `own_status` and `juhe_status` both '1', the row reads
    // '已授权自有账号'.
    const way = wayOf(entry);
    return (
      <View style={[s.card, s.flexRow, s.aCenter, s.gap_12, styles.row]}>
        <PlaceholderImage url={logo ?? ''} style={styles.logo} />
        <View style={[s.flex1, s.gap_4]}>
          <Text style={[s.fs_15, s.fw_m, s.c_3]}>{name_cn}</Text>
          <Text style={[s.fs_12, s.c_9]}>{way || '未使用'}</Text>
        </View>
        <Button small look="line" text="授权" onPress={() => this.authorise(entry)} />
        <Toggle label={`使用${name_cn}`} on={!!way} onChange={() => void this.turn(entry)} />
      </View>
    );
  };

  render() {
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="授权配送平台" />
        <PagedList
          ref={this.list}
          load={this.load}
          stored="delivery_platforms"
          endsWith={() => true}
          keyOf={({name}) => name}
          renderRow={this.renderRow}
          emptyText="暂无配送平台"
          contentStyle={{paddingBottom: 100}}
          renderEnd={() => null}
        />
        <PlatformAccountModal ref={this.account} reload={this.reload} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  row: {marginHorizontal: 12, marginTop: 12},
  logo: {width: 40, height: 40, borderRadius: 8},
});
