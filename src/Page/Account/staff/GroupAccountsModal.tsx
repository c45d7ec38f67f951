/*
 * Shows the sub-accounts of one permission group in a sheet and leads to the detail page of each.
 * The owner calls _show with a group's id, which goes into the state and from there into the
 * request, the list's key and the name of its stored copy. A tap hides the sheet before the page
 * opens, and the sheet returns once that page has closed. Changes made there reload this list and
 * are passed on to the owner.
 */
import {ChevronRight} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Living} from '../../../Component/Living';
import {PagedList} from '../../../Component/PagedList';
import {SheetModal} from '../../../Component/SheetModal';
import {Touch} from '../../../Component/Touch';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import type {SubAccountRecord} from './records';

/** The employees of one permission group. */
export class GroupAccountsModal extends Living<{changed: () => void}, {group_id: string}> {
  state = {group_id: ''};
  private sheet = createRef<SheetModal>();
  private list = createRef<PagedList<SubAccountRecord>>();

  /**
   * A new id changes the list's key, so React mounts a new list and no rows of the former group
   * linger.
   */
  _show = (group_id: string): void => {
    this.setState({group_id});
    this.sheet.current?.show();
  };
  _hide = (): void => this.sheet.current?.hide();

  /**
   * The request carries no page number, so one answer is the whole list; endsWith in render says
   * so by returning true.
   */
  private load = () => ask('sub_account_get_account_by_group', {group_id: this.state.group_id});
  private open = ({account_id}: SubAccountRecord) => {
    // Taken at the tap, so that the sheet comes back with the group it was showing.
    const {group_id} = this.state;
    const changed = () => {
      void this.list.current?.reload();
      this.props.changed();
    };
    // The page is pushed from the callback of hide, not beside it, which keeps the two steps in
    // order.
    this.sheet.current?.hide(() =>
      PushToPage('SubAccountDetailPage', {account_id, willUnmount: () => this._show(group_id), callback: changed}),
    );
  };

  private row = (account: SubAccountRecord) => (
    <Touch onPress={() => this.open(account)} style={[s.flexRow, s.aCenter, s.ph_12, styles.row]}>
      <Text numberOfLines={1} style={[s.flex1, s.fs_14, s.c_3]}>
        {account.account_name}
      </Text>
      <Text style={[s.fs_13, s.c_9]}>查看</Text>
      <ChevronRight size={14} color={s.color9} />
    </Touch>
  );

  render() {
    const {group_id} = this.state;
    return (
      <SheetModal ref={this.sheet} title="关联子账号" style={styles.sheet}>
        <View style={s.flex1}>
          <PagedList
            key={group_id}
            ref={this.list}
            load={this.load}
            endsWith={() => true}
            stored={`sub_account_get_account_by_group_${group_id}`}
            silent
            keyOf={({account_id}) => account_id}
            renderRow={this.row}
            emptyText="暂无关联子账号"
          />
        </View>
      </SheetModal>
    );
  }
}

const styles = StyleSheet.create({
  sheet: {height: s.SCREEN_HEIGHT * 0.4, borderTopLeftRadius: 20, borderTopRightRadius: 20},
  row: {...s.radius, height: 44, marginHorizontal: 12, marginBottom: 8, backgroundColor: s.colorBg},
});
