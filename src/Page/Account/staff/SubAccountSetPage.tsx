/*
 * Holds the employees and the permission groups as two tabs under one navigation bar. The index in
 * state drives both the tab titles and the pages, and both report a turn to the same handler. Each
 * list is given a function that reloads the other one through a ref, because a change in one can
 * alter what the other shows.
 */
import {createRef} from 'react';
import {Text, View} from 'react-native';
import {NavBar} from '../../../Component/NavBar';
import {NetworkWarningTip} from '../../../Component/NetworkWarningTip';
import Page from '../../../Component/Page';
import {TabPages} from '../../../Component/TabPages';
import {Tabs} from '../../../Component/Tabs';
import {Touch} from '../../../Component/Touch';
import {EventName_MemberChangedSomething} from '../../../host/events';
import {haveLimit, PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {PermissionGroupList} from './PermissionGroupList';
import {SubAccountList} from './SubAccountList';

/**
 * The values are positions in the titles below and are compared with the tab index, so both must
 * keep the same order.
 */
export const ListType = {SubAccount: 0, Permission: 1} as const;
const titles = ['子账号管理', '权限管理'];
/** Short, for they stand beside the tabs. */
const links = [
  {text: '区域', route: 'RegionListPage', limit: 'team'},
  {text: '数据', route: 'SubAccountOverviewPage', limit: 'account_statistics'},
] as const;

/** Who works for the shop, and what each may do. */
export default class SubAccountSetPage extends Page<object, {index: number}> {
  /**
   * Widened to number, for otherwise the type of index would be the literal 0, although turning
   * stores other values.
   */
  state = {index: ListType.SubAccount as number};
  private accounts = createRef<SubAccountList>();
  private groups = createRef<PermissionGroupList>();

  /**
   * While this page is in front the event is ignored; it matters when the change was made on a
   * screen above.
   */
  componentDidMount() {
    // The list shows names of regions, which other screens change.
    this.listen(EventName_MemberChangedSomething, () => this.isInFront() || this.refreshAccountList());
  }

  private turn = (index: number) => this.setState({index});
  /**
   * Reloads only the tab that is shown, for the network tip. A list that is not mounted has an
   * empty ref and is skipped.
   */
  private reloadShown = () =>
    (this.state.index === ListType.SubAccount ? this.accounts : this.groups).current?._noAnimateRefresh();
  /**
   * Handed to the employees' list, which calls it after a change. If the groups have not been
   * mounted yet, there is nothing to reload.
   */
  private refreshLimitList = () => this.groups.current?._noAnimateRefresh();
  private refreshAccountList = () => void this.accounts.current?._noAnimateRefresh();

  /**
   * Any index other than the first gives the permission groups, so a third tab would need a case
   * of its own.
   */
  private page = (index: number) =>
    index === ListType.SubAccount ? (
      <SubAccountList ref={this.accounts} refreshLimitList={this.refreshLimitList} />
    ) : (
      <PermissionGroupList ref={this.groups} refreshAccountList={this.refreshAccountList} />
    );

  render() {
    // The index decides which page is shown; the links on the right do not depend on it, but each
    // appears only if haveLimit accepts its limit.
    const {index} = this.state;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar
          lineColor={s.colorBg}
          centerContent={() => <Tabs tabs={titles} index={index} onChange={this.turn} style={{width: 188}} />}
          rightContent={() => (
            <View style={[s.flexRow, {paddingRight: 4}]}>
              {links
                .filter(({limit}) => haveLimit(limit))
                .map(({text, route}) => (
                  <Touch key={route} onPress={() => PushToPage(route)} style={[s.center, {width: 40, height: 44}]}>
                    <Text style={[s.fs_14, s.c_6]}>{text}</Text>
                  </Touch>
                ))}
            </View>
          )}
        />
        <TabPages titles={titles} index={index} onChange={this.turn} bar={null} renderPage={this.page} />
        <NetworkWarningTip callback={this.reloadShown} />
      </View>
    );
  }
}
