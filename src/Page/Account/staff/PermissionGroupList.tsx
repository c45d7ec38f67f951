/*
 * Lists the permission groups page by page and lets the user add, edit or delete them or look at
 * the accounts in each. The edit page, the deletion and the sheet of accounts all report to the
 * same handler, changed. It has the owner refresh the list of employees and then reads this list
 * again, so the two stay in step.
 */
import {ChevronRight} from 'lucide-react-native';
import {createRef} from 'react';
import {Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Acting} from '../../../Component/Acting';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {Button} from '../../../Component/Button';
import {PagedList} from '../../../Component/PagedList';
import {Touch} from '../../../Component/Touch';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {DELIVERY} from '../groups/permissionGroup';
import {deleteQuestion} from './deleteQuestion';
import {GroupAccountsModal} from './GroupAccountsModal';
import type {GroupRow} from './records';

/** What employees may do, group by group. */
export class PermissionGroupList extends Acting<{refreshAccountList: () => void}> {
  private list = createRef<PagedList<GroupRow>>();
  private accounts = createRef<GroupAccountsModal>();

  _noAnimateRefresh = () => this.list.current?.reload();
  private load = (page: number, limit: number) => ask('sub_account_role_list', {page, limit});
  /** The list of employees shows the names of their groups, so it is read again too. */
  private changed = () => {
    // The owner's refresh is only started; the promise given back is that of this list's reload.
    this.props.refreshAccountList();
    return this._noAnimateRefresh();
  };

  /**
   * Describes the deletion to write as data: the request, the question, the texts for success and
   * failure, and what to read again. Passing changed, not just this list's refresh, brings the
   * employees up to date too.
   */
  private remove = ({group_id, group_name}: GroupRow) =>
    this.write({
      path: 'sub_account_role_del',
      about: group_name,
      params: {group_id},
      question: deleteQuestion(group_name),
      says: '删除成功',
      fails: '删除失败',
      reload: this.changed,
    });

  private row = (group: GroupRow) => {
    // The empty default is for the types: a row may lack its id, while _show takes a string.
    const {group_id = '', group_name, user_count} = group;
    // The group is known by its name, not by its id. It gets no delete button, and its edit page
    // opens with canEdit '0'; any other group gets '1'.
    const isFixed = group_name === DELIVERY;
    // Shared by the card and its edit button, so both open the page with the same rights.
    const edit = () =>
      PushToPage('PermissionGroupEditPage', {group_id, canEdit: isFixed ? '0' : '1', callback: this.changed});
    return (
      <Touch card onPress={edit} style={[s.card, {marginHorizontal: 12, marginBottom: 12}]}>
        <Text numberOfLines={1} style={[s.fs_16, s.fw_m, s.c_3]}>
          {group_name}
        </Text>
        <View style={[s.flexRow, s.aCenter, s.gap_8, s.mt_4]}>
          <Touch onPress={() => this.accounts.current?._show(group_id)} style={[s.flex1, s.flexRow, s.aCenter, s.minH]}>
            <Text style={[s.fs_13, s.c_6]}>
              关联子账号 <Text style={s.c_t}>{user_count}</Text>
            </Text>
            <ChevronRight size={14} color={s.color9} />
          </Touch>
          {!isFixed && <Button small look="grey" text="删除" onPress={() => void this.remove(group)} />}
          <Button small look="line" text="编辑" onPress={edit} />
        </View>
      </Touch>
    );
  };

  /**
   * Adding opens the same page as editing, but without a group_id or canEdit.
   */
  render() {
    return (
      <View style={s.flex1}>
        <PagedList
          ref={this.list}
          load={this.load}
          keyOf={({group_id}) => group_id}
          renderRow={this.row}
          emptyText="暂无权限组"
          contentStyle={{paddingTop: 12}}
        />
        <BottomActionBar
          data={[{name: '添加权限组', callback: () => PushToPage('PermissionGroupEditPage', {callback: this.changed})}]}
        />
        <GroupAccountsModal ref={this.accounts} changed={this.changed} />
      </View>
    );
  }
}
