/*
 * Creates a freight template for a carrier or changes an existing one, depending on whether a
 * carrier name came with the route. Both cases fill the same record, from the server or from a
 * blank start, and share drawing and saving. The rules live in the record as one list; editing,
 * adding or deleting a rule builds a new list and passes it to setRules. For a new template the
 * carriers are loaded on opening and chosen in a modal.
 */
import {Plus} from 'lucide-react-native';
import {createRef} from 'react';
import {Text} from 'react-native';
import {ask, known} from '../../../../api/ask';
import {BottomActionBar} from '../../../../Component/BottomActionBar';
import {ChoiceRow, FormCard, FormRow} from '../../../../Component/forms';
import {RecordPage} from '../../../../Component/RecordPage';
import {Touch} from '../../../../Component/Touch';
import {toast} from '../../../../host/toast';
import * as s from '../../../../style';
import {recordsIn} from '../../../../util';
import {type HcsFreightAreaRule, type HcsFreightTemplate, LogisticsType} from '../records';
import type {SettingsRoutes} from '../routes';
import {HcSFreightAreaRuleEditor} from './HcSFreightAreaRuleEditor';
import {HcSLogisticsCompanyModal, type LogisticsCompany} from './HcSLogisticsCompanyModal';

/**
 * A function and not a shared constant, so each added rule is an object of its own. It starts
 * without free shipping (exempt_type 0) and counted by weight (valuation_type 1).
 */
const newRule = (): HcsFreightAreaRule => ({exempt_type: 0, valuation_type: 1, payment_method: 0});

/** A carrier's freight template: new, or to be changed; then its carrier stays. */
export default class HcSAddLogisticsPage extends RecordPage<
  SettingsRoutes['HcSAddLogisticsPage'],
  HcsFreightTemplate,
  {companies: LogisticsCompany[]}
> {
  state = {companies: [] as LogisticsCompany[]};
  /**
   * Empty text means a new template. This one value decides the title, where the record comes
   * from, whether the carrier can be chosen, and is_edit. It must stay above title, because class
   * fields are set in order and title reads it.
   */
  private company = String(this.params.logistics_company ?? '');
  /**
   * Whatever is not the consumable type, a missing parameter included, is treated as flower.
   */
  private type =
    String(this.params.type) === LogisticsType.Consumable ? LogisticsType.Consumable : LogisticsType.Flower;
  protected title = this.company ? '修改物流' : '创建物流';
  private companies = createRef<HcSLogisticsCompanyModal>();

  componentDidMount() {
    if (!this.company) void this.loadCompanies();
  }
  /**
   * Also returns whether it worked, so that chooseCompany can wait for a second attempt and decide
   * between opening the modal and showing a message.
   */
  private async loadCompanies() {
    const {ok, data} = await this.latest('companies', ask('hcs_basics_getCompanyList'));
    if (ok) this.setState({companies: recordsIn(data?.list)});
    return ok;
  }
  /**
   * With carriers in the state the modal opens at once. Otherwise the list is requested again, and
   * the modal opens if that works, even when the list turns out empty. Its ref exists just for a
   * new template, as does the row that calls this.
   */
  private chooseCompany = async () => {
    // Loads the carriers if that has failed when the form opened.
    if (this.state.companies.length || (await this.loadCompanies())) this.companies.current?._show();
    else toast('数据获取失败，请稍后再试');
  };
  /**
   * A new template needs no request: known supplies a local record in place of the answer, with
   * one blank rule so that the form does not start without an editor.
   */
  protected load = async () => {
    const {company, type} = this;
    if (!company) return known<HcsFreightTemplate>({logistics_company: '', freight_appoint: [newRule()]});
    return ask('hcs_basics_getFreightDetail', {logistics_company: company, type});
  };

  /**
   * Reads the list from the record each time, through recordsIn, so draw and save work on the same
   * rules in the same form.
   */
  private get rules() {
    return recordsIn(this.record.value?.freight_appoint);
  }
  private setRules = (freight_appoint: HcsFreightAreaRule[]) => this.record.edit({freight_appoint});

  private save = () => {
    if (!this.canSave()) return;
    const {logistics_company = ''} = this.record.value ?? {};
    if (!this.checks([[logistics_company, '请选择物流公司', 'company']])) return;
    // The rules go out as a whole list together with the type, and is_edit tells the server
    // whether the template exists: 1 when the route named a carrier, 0 for a new one.
    void this.write({
      path: 'hcs_basics_saveFreight',
      params: {logistics_company, freight_appoint: this.rules, type: this.type, is_edit: this.company ? 1 : 0},
      busy: '数据提交中',
      fails: '操作失败',
      done: () => this.finish(),
    });
  };

  protected draw({logistics_company}: HcsFreightTemplate) {
    // The handlers below build the next list from this one. Changing rule 1 of three gives a new
    // array with the objects at 0 and 2 reused, and deleting filters by position. Rules carry no
    // id here, so the position is also the React key.
    const {rules} = this;
    return (
      <>
        <FormCard>
          {this.company ? (
            <FormRow label="物流公司：">
              <Text style={[s.fs_15, s.c_3]}>{logistics_company}</Text>
            </FormRow>
          ) : (
            <ChoiceRow
              label="物流公司："
              field="company"
              value={logistics_company}
              placeholder="请选择物流公司"
              onPress={this.chooseCompany}
            />
          )}
        </FormCard>
        {rules.map((rule, index) => (
          <HcSFreightAreaRuleEditor
            key={index}
            data={rule}
            index={index}
            dataLength={rules.length}
            onChange={changed => this.setRules(rules.map((each, at) => (at === index ? changed : each)))}
            deleteBack={() => this.setRules(rules.filter((_, at) => at !== index))}
          />
        ))}
        <Touch
          quick
          onPress={() => this.setRules([...rules, newRule()])}
          style={[s.bgc_w, s.radius, s.flexRow, s.center, s.gap_4, {height: 46}]}
        >
          <Plus size={16} color={this.theme.color} />
          <Text style={[s.fs_14, s.fw_m, this.theme.c_t]}>新增</Text>
        </Touch>
        {!this.company && (
          <HcSLogisticsCompanyModal
            ref={this.companies}
            data={this.state.companies}
            isShowSearch
            callback={({logistics_name = ''}) => this.record.edit({logistics_company: logistics_name})}
          />
        )}
      </>
    );
  }
  protected foot() {
    return (
      <BottomActionBar
        data={[
          {name: '返回', callback: this.leaves},
          {name: this.company ? '确认修改' : '创建', callback: this.save},
        ]}
      />
    );
  }
}
