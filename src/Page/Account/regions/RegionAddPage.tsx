/*
 * Edits one region's name, description, cities and employees, for a new region as well as a stored
 * one. `load` turns the server's record into a `Form`, `draw` shows it and writes changes back
 * through `record.edit`, and `_submitData` sends it. Cities and employees are chosen in two
 * modals, which change the form only when confirmed and then mark their list for sending.
 * `team_id` is '' for a new region and decides the title, the loading and the request.
 */
import {createRef} from 'react';
import {ask, known} from '../../../api/ask';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {ChoiceRow, FormCard, TextRow} from '../../../Component/forms';
import {RecordPage} from '../../../Component/RecordPage';
import {added} from '../../../services/proof';
import {type Flag, recordIn, recordsIn} from '../../../util';
import type {RegionDetail} from '../api';
import type {AccountRoutes} from '../routes';
import type {SubAccountRecord} from '../staff/records';
import {SelectListModal} from '../staff/SelectListModal';
import {RegionAreaModal} from './RegionAreaModal';
import type {RegionAreaChoice} from './region';

export interface RegionAddParams {
  /** The region to change; a new one without it. */
  team_id?: Flag;
  /**
   * Gets the id from the server's answer after a save, or '' when the answer has none.
   */
  callback?: (team_id?: string) => void;
  /** Runs when the screen has closed. */
  willUnmount?: () => void;
}
interface Form {
  team_name: string;
  team_remark: string;
  /** As the server holds them. */
  areas: RegionAreaChoice[];
  /**
   * City ids as text; `areas` keeps the loaded records beside them for the region modal.
   */
  relationRegionList: string[];
  relationAccountList: string[];
  /** Only lists that were confirmed are sent; the others stay as they are. */
  needSaveAreaData?: boolean;
  needSaveAccountData?: boolean;
}
/**
 * An empty list gives '' and not 已选0个, so the row has no value to show.
 */
const counted = ({length}: string[]) => (length ? `已选${length}个` : '');

/** Adds a region or changes it: its cities and the employees who look after them. */
export default class RegionAddPage extends RecordPage<AccountRoutes['RegionAddPage'], Form> {
  private team_id = String(this.params.team_id ?? '');
  protected title = this.team_id ? '编辑区域' : '添加区域';
  private regionModal = createRef<RegionAreaModal>();
  private accountModal = createRef<SelectListModal<SubAccountRecord>>();

  componentDidMount() {
    this.atEnd(() => this.call('willUnmount'));
  }

  protected load = async () => {
    // A new region asks nothing of the server: an empty record takes the same path, and the
    // fallbacks below fill the form with '' and empty lists.
    const answer = this.team_id
      ? await ask('sub_account_team_area_info', {team_id: this.team_id})
      : known<RegionDetail>({});
    if (!answer.ok) return answer;
    const {team, area_list, account} = recordIn(answer.data);
    // The `child` lists of all areas are joined into one list of text ids: [11, 12] and [21]
    // become ['11', '12', '21'].
    const areas = recordsIn(area_list);
    return known<Form>({
      team_name: team?.team_name ?? '',
      team_remark: team?.team_remark ?? '',
      areas,
      relationRegionList: areas.flatMap(({child}) => child ?? []).map(String),
      relationAccountList: recordsIn(account).map(({account_id}) => String(account_id ?? '')),
    });
  };

  private _submitData = (form: Form) => {
    // The name is checked first, so `canSave` is not asked while it is missing.
    if (!this.checks([[form.team_name, '请输入区域名称', 'team_name']]) || !this.canSave()) return;
    const {team_id} = this;
    const done = team_id ? '编辑' : '添加';
    // Spreading a flag that is unset, or an empty `team_id`, adds no key, so a list that was not
    // confirmed is absent from the request. A list confirmed as empty is different: it is sent as
    // ''.
    const params = {
      team_name: form.team_name,
      team_remark: form.team_remark,
      ...(form.needSaveAreaData && {area_ids: form.relationRegionList.join(',')}),
      ...(form.needSaveAccountData && {account_ids: form.relationAccountList.join(',')}),
      ...(team_id && {team_id}),
    };
    // An edit is identified by its `team_id`. A new region has no id yet, so `added` is told how
    // to list regions and how to recognise this one: by its name, among up to 100 rows.
    void this.write({
      path: team_id ? 'sub_account_team_edit' : 'sub_account_team_add',
      ...(team_id
        ? {params}
        : added(params, {
            list: () => ask('sub_account_team_list', {page: 1, limit: 100, team_name: ''}),
            rows: ({data}) => data,
            id: region => region.team_id,
            is: region => region.team_name === params.team_name,
          })),
      busy: '',
      fails: `${done}失败`,
      // The server's own message is preferred; the fixed text is for an answer without one.
      done: ({msg, data}) => this.finish({message: msg || `${done}成功`, give: [data?.team_id ?? '']}),
    });
  };

  /**
   * The two modals get their ticks differently. The employee list is handed the form's current ids
   * at each opening, while the region modal receives the loaded `areas` and remembers later
   * choices itself. `areas` is therefore not updated when cities are confirmed.
   */
  protected draw({team_name, team_remark, areas, relationRegionList, relationAccountList}: Form) {
    return (
      <>
        <FormCard>
          <TextRow
            label="区域名称"
            required
            labelWidth={96}
            field="team_name"
            maxLength={20}
            clearButtonMode="while-editing"
            value={team_name}
            onChange={team_name => this.record.edit({team_name})}
          />
          <TextRow
            label="区域描述"
            labelWidth={96}
            maxLength={30}
            value={team_remark}
            onChange={team_remark => this.record.edit({team_remark})}
          />
          <ChoiceRow
            label="关联地区"
            required
            labelWidth={96}
            value={counted(relationRegionList)}
            placeholder="请选择"
            onPress={() =>
              this.regionModal.current?._show(relationRegionList =>
                this.record.edit({relationRegionList, needSaveAreaData: true}),
              )
            }
          />
          <ChoiceRow
            label="关联员工账号"
            labelWidth={96}
            value={counted(relationAccountList)}
            placeholder="请选择"
            onPress={() => this.accountModal.current?._show(relationAccountList.map(account_id => ({account_id})))}
          />
        </FormCard>
        <RegionAreaModal ref={this.regionModal} areas={areas} />
        <SelectListModal<SubAccountRecord>
          ref={this.accountModal}
          title="关联员工账号"
          path="sub_account_user_list"
          several
          idOf={({account_id}) => account_id}
          nameOf={({real_name, team_name}) => [real_name, team_name && `（${team_name}）`].filter(Boolean).join('')}
          emptyText="暂无子账号"
          onDone={accounts =>
            this.record.edit({
              relationAccountList: accounts.map(({account_id}) => account_id ?? ''),
              needSaveAccountData: true,
            })
          }
        />
      </>
    );
  }

  /**
   * `form` is passed in at each drawing, so the button submits the values that are shown.
   */
  protected foot(form: Form) {
    return <BottomActionBar data={[{name: '确认提交', callback: () => this._submitData(form)}]} />;
  }
}
