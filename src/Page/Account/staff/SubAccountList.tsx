/*
 * Shows the employees page by page, with the filter bar above and a button for adding one below.
 * The component's state is the query: the filter bar changes it, and PagedList hands it to the
 * loader together with page and limit. Rows lead to the detail page, the edit page or deletion,
 * and all of these get the same function to call after a change, which reloads this list and the
 * groups of the neighbouring tab.
 */
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Acting} from '../../../Component/Acting';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {Button} from '../../../Component/Button';
import {PagedList} from '../../../Component/PagedList';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {placeHolderAvatarImage} from '../../../host/images';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {isOff, maskMobile} from '../../../util';
import {accountActions} from './actions';
import type {GroupRow, SubAccountRecord} from './records';
import {SubAccountFilterBar} from './SubAccountFilterBar';

/**
 * Serves as the state and as request parameters at once. The loader spreads it into the request,
 * so a field added here is sent to the server as well.
 */
interface Query {
  keyword: string;
  /** Ids with commas between them. */
  group_id: string;
}

/** The employees of the shop. */
export class SubAccountList extends Acting<{refreshLimitList: () => void}, Query> {
  state: Query = {keyword: '', group_id: ''};
  private list = createRef<PagedList<SubAccountRecord>>();

  /**
   * Called from here and by SubAccountSetPage through its ref. As long as the inner list is not
   * mounted it does nothing.
   */
  _noAnimateRefresh = () => this.list.current?.reload();
  private load = (page: number, limit: number, query: Query) => ask('sub_account_user_list', {page, limit, ...query});
  /** The list of groups shows how many employees each has, so it is read again too. */
  private changed = () => {
    // The groups are refreshed on the side; what is returned belongs to this list alone, for the
    // writer that gets this function as its reload.
    this.props.refreshLimitList();
    return this._noAnimateRefresh();
  };

  /**
   * Groups with the ids 3 and 5 give '3,5', and no group gives an empty text. Nothing is refreshed
   * by hand, since the new state reaches the list as its query.
   */
  private filter = (groups: GroupRow[]) => this.setState({group_id: groups.map(({group_id}) => group_id).join(',')});

  /**
   * Detail and edit page get the same params. The account_id is what makes the edit page change a
   * login; the button below the list leaves it out and so adds one.
   */
  private row = (account: SubAccountRecord) => {
    // A missing group is named as such, while a missing region is filtered out, so no separator is
    // left hanging at the end of the line.
    const {account_id, account_avatar_url, real_name, group_name, team_name, account_phone, status} = account;
    const params = {account_id, callback: this.changed};
    return (
      <Touch card onPress={() => PushToPage('SubAccountDetailPage', params)} style={[s.card, styles.row]}>
        <View style={[s.flexRow, s.aCenter, s.gap_12]}>
          <PlaceholderImage url={account_avatar_url} image={placeHolderAvatarImage} style={styles.avatar} />
          <View style={[s.flex1, s.gap_4]}>
            <View style={[s.flexRow, s.aCenter, s.gap_8]}>
              <Text numberOfLines={1} style={[s.fs_16, s.fw_m, s.c_3, {flexShrink: 1}]}>
                {real_name}
              </Text>
              {isOff(status) && <Text style={styles.off}>已停用</Text>}
            </View>
            <Text numberOfLines={1} style={[s.fs_13, s.c_6]}>
              {[group_name || '未设置权限组', team_name].filter(Boolean).join(' · ')}
            </Text>
          </View>
          <Text style={[s.fs_13, s.c_9]}>{maskMobile(account_phone)}</Text>
        </View>
        <View style={[s.flexRow, s.flexWrap, s.jEnd, s.gap_8, s.mt_12]}>
          <Button
            small
            look="grey"
            text="删除"
            onPress={() => void this.write({...accountActions.remove(account), reload: this.changed})}
          />
          <Button small look="line" text="编辑" onPress={() => PushToPage('SubAccountEditPage', params)} />
        </View>
      </Touch>
    );
  };

  /**
   * For a keyword the list is also told to refresh, in the callback of setState so that the new
   * query is already in place. This way searching for the same word twice asks the server again,
   * although the query has not changed.
   */
  render() {
    return (
      <View style={s.flex1}>
        <SubAccountFilterBar
          callbackKeyword={keyword => this.setState({keyword}, () => this.list.current?.refresh())}
          selectGroup={this.filter}
        />
        <PagedList
          ref={this.list}
          load={this.load}
          query={this.state}
          keyOf={({account_id}) => account_id}
          renderRow={this.row}
          emptyText="暂无子账号"
          contentStyle={{paddingTop: 12}}
        />
        <BottomActionBar
          data={[{name: '添加子账号', callback: () => PushToPage('SubAccountEditPage', {callback: this.changed})}]}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  row: {marginHorizontal: 12, marginBottom: 12},
  avatar: {width: 44, height: 44, borderRadius: 22},
  off: {...s.fs_11, ...s.c_9, backgroundColor: s.colorBg, borderRadius: 4, paddingHorizontal: 6, lineHeight: 18},
});
