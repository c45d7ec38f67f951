/*
 * Edits one permission group: its name, its roles and the rights ticked for phone and computer.
 * `load` fetches the record and has `GroupTicks` make it ready; edits then go through `change`,
 * which alters that record in place, marks it as changed and redraws. `save` checks the result and
 * sends the ticks as text. The roles behind the ready-made groups are fetched on the side, and
 * that section shows up once they arrive.
 */
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {Choice} from '../../../Component/Choice';
import {ChoiceRow, FormCard, FormRow, TextRow} from '../../../Component/forms';
import {Later} from '../../../Component/Later';
import {RecordPage} from '../../../Component/RecordPage';
import {Touch} from '../../../Component/Touch';
import {toast} from '../../../host/toast';
import {added} from '../../../services/proof';
import {store} from '../../../store';
import * as s from '../../../style';
import {type Flag, isOff, isOn, recordIn, recordsIn} from '../../../util';
import type {AccountRoutes} from '../routes';
import {SelectListModal} from '../staff/SelectListModal';
import {
  _getRecommendRole,
  DELIVERY,
  GroupTicks,
  isOrderGroup,
  isShown,
  nodesOf,
  orderSwitches,
  type PermissionGroup,
  type RoleGroup,
  type RolePreset,
  type SubAccountRole,
  Type,
} from './permissionGroup';

export interface PermissionGroupEditParams {
  /** The group to change; a new one without it. */
  group_id?: Flag;
  /** '0': its name is fixed. */
  canEdit?: Flag;
  callback?: (group_id?: string) => void;
  /** Runs when the screen has closed. */
  willUnmount?: () => void;
}
/**
 * `roles` includes the kinds of staff that are not open to the member; `_getRecommendRole` filters
 * them for the ready-made groups, as `openRoles` does for the picker. An empty `preset` means that
 * none is highlighted.
 */
interface State {
  roles: SubAccountRole[];
  /** The ready-made group that the ticks still stand for. */
  preset: string;
}
const openRoles = (data: unknown) => recordsIn(data as SubAccountRole[]).filter(({is_open}) => isOn(is_open));

/** What the employees of one group may do. */
export default class PermissionGroupEditPage extends RecordPage<
  AccountRoutes['PermissionGroupEditPage'],
  PermissionGroup,
  State
> {
  state: State = {roles: [], preset: ''};
  /**
   * The empty string marks a new group and decides title, request path and parameters. It has to
   * stand above `title` and `storedAs`, because class fields are set from top to bottom and both
   * read it.
   */
  private group_id = String(this.params.group_id ?? '');
  private canEdit = !isOff(this.params.canEdit);
  protected title = `${this.group_id ? '编辑' : '添加'}权限组`;
  protected unread = {says: '账号信息获取失败', closes: 1};
  /**
   * The id keeps the stored records of different groups apart; new groups share the key without
   * one.
   */
  protected storedAs = `sub_account_role_info_${this.group_id}`;
  private picker = createRef<SelectListModal<SubAccountRole>>();

  componentDidMount() {
    this.atEnd(() => this.call('willUnmount'));
  }
  /**
   * A failure stays silent and keeps the roles from before. If none ever arrived, the ready-made
   * groups are left out and the rest of the page still works.
   */
  private loadRoles = async () => {
    const {ok, data} = await this.latest('roles', ask('sub_account_get_role_config'));
    if (ok) this.setState({roles: recordsIn(data)});
  };

  protected load = async () => {
    // Not awaited, so that the group can show without waiting for the roles.
    void this.loadRoles();
    const {supplier_id} = recordIn(recordIn(store.getState().zqData.supplierInfo).supplier_info);
    const answer = await ask('sub_account_role_info', {group_id: this.group_id, supplier_id});
    // Works on the answer itself, before it is returned. Without this step the nodes would lack
    // `super_c`, and `sent` would write "|right" with no menu in front.
    if (answer.ok) this.ticks(answer.data).prepare();
    // Ticks that were set on the stored record are dropped: somebody else may have removed a right since.
    if (answer.ok && !this.record.loaded) {
      this.hasTicked = false;
      this.setState({preset: ''});
    }
    return answer;
  };
  /**
   * Set by `change` and cleared when a fresh answer replaces the stored record. It is needed
   * beside the base check because a change to a stored record reaches `edit` as an empty object,
   * which says nothing of what was altered.
   */
  private hasTicked = false;
  protected holdsWork(): boolean {
    return this.hasTicked || super.holdsWork();
  }
  /**
   * Made anew for each use, which costs nothing: all ticks live in the group, and `GroupTicks`
   * adds no state of its own.
   */
  private ticks = (group: PermissionGroup) => new GroupTicks(group, this.canEdit);
  /** Changes the group on the screen. It counts as the ready-made group `preset` afterwards, or as none. */
  private change(act: (ticks: GroupTicks, group: PermissionGroup) => unknown, preset = '') {
    const group = this.record.value;
    // Only an exact false is a refusal, as `tapNode` gives for the locked right of couriers. Acts
    // that return nothing, such as `tapBox`, count as done. After a refusal neither the work flag
    // nor the highlighted preset moves.
    if (!group || act(this.ticks(group), group) === false) return false;
    this.hasTicked = true;
    // The group has already been altered in place; the shallow copy gives the record a new object
    // to hold.
    this.record.edit(this.record.loaded ? {...group} : {});
    // Callers that pass no preset clear the highlight, so one right ticked by hand, another role
    // or a new letter in the name is enough to end it.
    this.setState({preset});
    return true;
  }

  private apply = (preset: RolePreset) => {
    // Tapping the highlighted group again takes away its ticks and both order switches, while the
    // roles and the name it filled in stay.
    if (preset.name === this.state.preset) return this.change(ticks => ticks._cancelSelectAll());
    // Overwrites name, roles, switches and ticks together, and needs the full role list to find
    // the roles that fit.
    this.change(ticks => ticks.applyPreset(preset, this.state.roles), preset.name);
    toast(`已生成"${preset.name}"权限`, 1);
  };

  private save = ({group_name = '', role = [], ...group}: PermissionGroup) => {
    // The group is put together again from its parts just for reading; `sent` changes nothing in
    // it.
    const ticked = this.ticks({group_name, role, ...group}).sent();
    // The last check has no field name because the ticks belong to no single field. Rights under
    // menus that the roles don't unlock don't count, as `sent` leaves them out: with only such
    // ticks both strings are empty and the save stops.
    const fine = this.checks([
      [role.length, '请选择权限角色', 'role'],
      [group_name, '请输入权限组名称', 'group_name'],
      [ticked.newlimits || ticked.applimits, '请至少选择一个权限'],
    ]);
    if (!fine || !this.canSave()) return;
    const {group_id} = this;
    // The switch `account_order_status` travels as `show_order`, and an unset switch goes as '0'.
    // Spreading an empty `group_id` adds nothing, so a new group is sent without that key.
    const params = {
      group_name,
      ...ticked,
      role_ids: role.map(({id}) => id ?? '').join(','),
      show_order: group.account_order_status || '0',
      is_ban_account_edit_order_amount: group.is_ban_account_edit_order_amount || '0',
      ...(group_id && {group_id}),
    };
    void this.write({
      path: group_id ? 'sub_account_role_update' : 'sub_account_role_add',
      ...(group_id
        ? {params}
        : added(params, {
            // A new group has no id to look for, so its row in the list is recognised by the name
            // just sent, and `id` reads the rest from it.
            list: () => ask('sub_account_role_list', {page: 1, limit: 100}),
            rows: ({list}) => list,
            id: row => row.group_id,
            is: row => row.group_name === group_name,
          })),
      busy: '',
      fails: '数据提交失败',
      done: ({data}) => this.finish({message: group_id ? '编辑成功' : '添加成功', give: [data?.group_id]}),
    });
  };

  protected draw(group: PermissionGroup) {
    // The default covers only undefined; a null config still gets here, which is why the menus are
    // read with `?.`.
    const {group_name, role = [], limits_config = {}} = group;
    return (
      <>
        <FormCard>
          {this.canEdit ? (
            <TextRow
              label="权限组名称："
              labelWidth={96}
              field="group_name"
              placeholder="请输入权限组名称"
              maxLength={20}
              clearButtonMode="while-editing"
              value={group_name}
              onChange={group_name => this.change((_, group) => Object.assign(group, {group_name}))}
            />
          ) : (
            <FormRow label="权限组名称：" labelWidth={96}>
              <Touch onPress={() => toast('配送员权限组不能修改名称')} style={[s.jCenter, s.minH]}>
                <Text style={[s.fs_15, s.c_6]}>{group_name}</Text>
              </Touch>
            </FormRow>
          )}
          <ChoiceRow
            label="权限角色："
            labelWidth={96}
            field="role"
            lines={1}
            value={role.map(({name}) => name).join('、')}
            placeholder="请选择权限角色"
            onPress={() => this.picker.current?._show(role)}
          />
        </FormCard>
        {this.canEdit && this.presets()}
        {this.menus('手机端', limits_config?.applimits, group)}
        <Later>{this.menus('电脑端', limits_config?.pclimits, group)}</Later>
        <SelectListModal<SubAccountRole>
          ref={this.picker}
          title="权限角色"
          path="sub_account_get_role_config"
          rows={openRoles}
          several
          idOf={({id}) => String(id ?? '')}
          nameOf={({name}) => name}
          isFixed={({key}) => !this.canEdit && group_name === DELIVERY && key === Type.Accept}
          emptyText="暂无可选角色"
          onDone={role =>
            this.change((ticks, group) => {
              // The roles must be in place first, since `_dealData` works out from them which
              // menus are unlocked. With no role chosen it returns at once and leaves the menus as
              // they were.
              group.role = role;
              ticks._dealData();
            })
          }
        />
      </>
    );
  }

  private presets() {
    // Empty until the roles have arrived, and also when no open kind of staff suits a ready-made
    // group.
    const presets = _getRecommendRole(this.state.roles);
    if (!presets.length) return null;
    return (
      <View style={s.card}>
        <Text style={[s.fs_15, s.fw_m, s.c_3]}>设置权限</Text>
        <Text style={[s.fs_12, s.c_9, s.mt_4]}>推荐以下子账号身份，可快速完成权限设置</Text>
        <View style={[s.flexRow, s.flexWrap, s.gap_8, s.mt_12]}>
          {presets.map(preset => {
            // A boolean that hides the imported `isOn` function inside this callback.
            const isOn = preset.name === this.state.preset;
            return (
              <Touch key={preset.name} selected={isOn} onPress={() => this.apply(preset)}>
                <Text numberOfLines={1} style={[styles.preset, isOn && styles.chosen]}>
                  {preset.name}
                </Text>
              </Touch>
            );
          })}
        </View>
      </View>
    );
  }

  /**
   * Draws the menus of one client. The title goes into each box's label because phone and computer
   * can have menus of the same name. The two order switches stand under 'app_member' and
   * 'placeorder' but belong to the group, so a tap in one place shows in the other. A refused
   * right makes `change` return false, and that brings up the toast.
   */
  private menus(title: string, menus: RoleGroup[] | undefined, group: PermissionGroup) {
    // Before roles are applied `haveLimit` is absent and the menus show; afterwards those with 0
    // drop out, though their ticks are kept.
    const shown = recordsIn(menus).filter(isShown);
    if (!shown.length) return null;
    return (
      <View style={s.gap_12}>
        <Text accessibilityRole="header" style={[s.fs_15, s.fw_m, s.c_3, s.mt_4]}>
          {title}
        </Text>
        {shown.map(menu => (
          <View key={menu.key} style={[s.card, {paddingTop: 4}]}>
            <Choice
              text={menu.name ?? ''}
              label={`${title}${menu.name}`}
              on={menu.checked === 1}
              onPress={() => this.change(ticks => ticks.tapBox(menu))}
              textStyle={[s.fs_15, s.fw_m]}
              style={s.border_b}
            />
            <View style={[s.flexRow, s.flexWrap, s.mt_4]}>
              {nodesOf(menu).map(node => (
                <Choice
                  key={node.c}
                  text={node.name ?? ''}
                  on={node.checked === 1}
                  onPress={() => this.change(ticks => ticks.tapNode(node)) || toast('配送员权限组不能取消接单管理权限')}
                  {...small}
                  style={[styles.node, {width: '33.33%'}]}
                />
              ))}
              {isOrderGroup(menu) &&
                orderSwitches.map(({name, label}) => (
                  <Choice
                    key={name}
                    text={label}
                    on={isOn(group[name])}
                    onPress={() => this.change(ticks => ticks.tapSwitch(name))}
                    {...small}
                    style={[styles.node, {width: '100%'}]}
                  />
                ))}
            </View>
          </View>
        ))}
      </View>
    );
  }

  protected foot(group: PermissionGroup) {
    return <BottomActionBar data={[{name: '确定', callback: () => this.save(group)}]} />;
  }
}

/**
 * Declared below the class that uses them, which works because they are read only while drawing,
 * after the module has finished loading.
 */
const small = {size: 15, textStyle: [s.fs_13, s.c_6, s.flex1]};
const styles = StyleSheet.create({
  preset: {
    ...s.fs_13,
    ...s.c_6,
    lineHeight: 32,
    paddingHorizontal: 14,
    borderRadius: 16,
    overflow: 'hidden',
    backgroundColor: s.colorBg,
  },
  chosen: {color: '#F23E6F', backgroundColor: '#FFE3E3'},
  node: {gap: 4, paddingRight: 4},
});
