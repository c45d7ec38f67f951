/*
 * Draws a search field and a button that opens a list of permission groups, and reports both to
 * its owner through callbacks. It keeps the typed word and the chosen groups only to show them and
 * to reopen the list with the same selection. Reading the employees is left to the owner.
 */
import {ChevronDown} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Living} from '../../../Component/Living';
import {SearchField} from '../../../Component/SearchField';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';
import type {GroupRow} from './records';
import {SelectListModal} from './SelectListModal';

interface Props {
  /** Runs at the keyboard's search key, and when the field was emptied. */
  callbackKeyword: (keyword: string) => void;
  /**
   * Gets the whole selection each time, not just what changed; an empty list means that no group
   * narrows the employees.
   */
  selectGroup: (groups: GroupRow[]) => void;
}

/** Narrows the list of employees by name and permission group. */
export class SubAccountFilterBar extends Living<Props, {keyword: string; groups: GroupRow[]}> {
  state = {keyword: '', groups: [] as GroupRow[]};
  private filter = createRef<SelectListModal<GroupRow>>();

  /**
   * Typing alone is not reported. Because the submit handler skips an empty word, clearing the
   * field has to be reported here; otherwise the owner would go on filtering by the last word.
   */
  private type = (keyword: string) => {
    this.setState({keyword});
    if (!keyword) this.props.callbackKeyword('');
  };
  /**
   * Replaces the former selection as a whole. With no group left, the button shows its general
   * text again.
   */
  private choose = (groups: GroupRow[]) => {
    this.setState({groups});
    this.props.selectGroup(groups);
  };

  render() {
    const {keyword, groups} = this.state;
    return (
      <View style={[s.flexRow, s.aCenter, s.bgc_w, s.shadow, styles.bar]}>
        <SearchField
          value={keyword}
          onChange={this.type}
          onSubmit={() => keyword && this.props.callbackKeyword(keyword)}
          placeholder="请输入员工姓名"
          maxLength={50}
        />
        <Touch
          label={`权限组，${groups.map(({group_name}) => group_name).join('、') || '全部'}`}
          onPress={() => this.filter.current?._show(groups)}
          style={[s.flexRow, s.center, s.gap_4, styles.groups]}
        >
          <Text numberOfLines={1} style={[s.fs_14, groups.length ? s.c_t : s.c_3, {maxWidth: 75}]}>
            {groups.map(({group_name}) => group_name).join(',') || '权限组'}
          </Text>
          <ChevronDown size={14} color={s.color9} />
        </Touch>
        <SelectListModal<GroupRow>
          ref={this.filter}
          title="权限组"
          path="sub_account_role_list"
          several
          idOf={({group_id}) => group_id}
          nameOf={({group_name}) => group_name}
          emptyText="暂无权限组"
          onDone={this.choose}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  bar: {height: 52, paddingLeft: 12, zIndex: 1},
  groups: {width: 100, height: 52},
});
