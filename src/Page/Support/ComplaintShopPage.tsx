/*
 * Takes a complaint about a shop in one of two shapes, chosen by `isRightsType` from the selected
 * type. The plain shape has a description and optional pictures; the one for intellectual property
 * adds the holder of the right, an agent if there is one, the ownership and attachments of its
 * own. Input for both shapes stays in the state when the type changes, but `send` takes only what
 * belongs to the current one. The types are read first, and the form is drawn once they have come
 * or failed.
 */
import {Text, View} from 'react-native';
import {ask} from '../../api/ask';
import {CountedText, FieldView, FormCard, FormPage, FormRow} from '../../Component/forms';
import {LoadStateView} from '../../Component/LoadStateView';
import {type Picture, PictureGrid} from '../../Component/PictureGrid';
import {toast} from '../../host/toast';
import {needLogin} from '../../navigation';
import * as s from '../../style';
import {recordsIn} from '../../util';
import {KindChips} from './KindChips';
import {KnowledgeReportBlock} from './KnowledgeReportBlock';
import {noOwnership, type Ownership, OwnershipRows} from './OwnershipRows';
import {isRightsType, joined, noRights, type Rights, SENT_PERHAPS} from './rights';
import type {SupportRoutes} from './routes';

export interface ComplaintShopParams {
  /**
   * Sent as `store_member_id`, which tells the server whom the complaint is about; empty when left
   * out.
   */
  memberId?: string;
  /**
   * Goes into the starting `rights` by way of `noRights`. `send` doesn't include it.
   */
  storeName?: string;
}
interface State {
  /** Undefined until they have come; none when they could not be read. */
  types?: {type_id: string; type_name: string}[];
  type_id: string;
  text: string;
  /**
   * Pictures of the plain shape. Those of the other are in `attachments`, so changing the type
   * never mixes the two.
   */
  pictures: Picture[];
  rights: Rights;
  ownership: Ownership;
  attachments: Picture[];
}

/** A complaint against another shop. */
export default class ComplaintShopPage extends FormPage<SupportRoutes['ComplaintShopPage'], State> {
  state: State = {
    type_id: '',
    text: '',
    pictures: [],
    rights: noRights(this.params.storeName),
    ownership: noOwnership,
    attachments: [],
  };
  protected title = '投诉举报';
  /**
   * Both handlers are made once with the page, not anew at each render.
   */
  private changeRights = this.setIn('rights');
  private changeOwnership = this.setIn('ownership');

  componentDidMount() {
    void this.load();
  }
  /**
   * A failure sets an empty list rather than leaving `types` undefined, since `fields` would
   * otherwise show the loading view for good. The empty list brings up the retry on the chips, and
   * this method runs again.
   */
  private load = async () => {
    const {ok, data, msg} = await this.latest('types', ask('suggest_new_get_type'));
    if (!ok) toast(msg || '获取举报类型失败, 请稍后再试', 1);
    const types = ok ? recordsIn(data) : [];
    this.setState({types, type_id: types[0]?.type_id ?? ''});
  };

  protected send = () => {
    if (!needLogin()) return;
    const {type_id, text, pictures, attachments} = this.state;
    const isRights = isRightsType(type_id);
    // A plain complaint gets an empty object, which is truthy and adds nothing to the parameters.
    // A falsy result means a check in `rights` has failed; the description is then not checked
    // until the next try. Nine characters of text are turned down, ten pass.
    const rights = isRights ? this.rights() : {};
    if (!rights || !this.checks([[text.length >= 10, '请至少输入10个字的描述', 'text']])) return;
    return this.write({
      path: 'suggest_new_complain',
      params: {
        store_member_id: this.params.memberId ?? '',
        type_id,
        suggest_content: text,
        attachment: joined(isRights ? attachments : pictures),
        ...rights,
      },
      cover: true,
      says: () => '提交成功',
      fails: '提交失败',
      silence: SENT_PERHAPS,
      done: () => this.close(),
    });
  };

  /** What a report on intellectual property adds; nothing while something is missing. */
  private rights() {
    const {rights, ownership} = this.state;
    const {right_identity, agent_identity, proxy_statement, agent_name, agent_bool} = rights;
    // `agent_bool` is a string, so it has to be compared: a '0' would count as true by itself.
    const hasAgent = agent_bool === '1';
    // `!hasAgent ||` lets the agent's fields pass when there is no agent. With '1' and an empty
    // `agent_name` the check fails; with '0' the same empty name passes. Both dates point at the
    // one field 'dates'.
    const fine = this.checks([
      [rights.member_email, '请填写邮箱地址', 'member_email'],
      [rights.member_mobile, '请填写联系电话', 'member_mobile'],
      [rights.right_name, '请填写权利人名称', 'right_name'],
      [right_identity.length, '请上传权利人身份证明', 'right_identity'],
      [!hasAgent || agent_name, '请填写代理人名称', 'agent_name'],
      [!hasAgent || agent_identity.length, '请上传代理人身份证明', 'agent_identity'],
      [!hasAgent || proxy_statement.length, '请上传委托书', 'proxy_statement'],
      [ownership.ownership_name, '请填写权属名称', 'ownership_name'],
      [ownership.copyright_no, '请填写商标注册号', 'copyright_no'],
      [ownership.ownership_start_date, '请选择权属开始时间', 'dates'],
      [ownership.ownership_end_date, '请填选择权属结束时间 ', 'dates'],
    ]);
    // Gives `false` when a check failed, which `send` tests for. Spreading `false` adds no keys,
    // so agent details entered before the agent was switched off are not sent.
    return (
      fine && {
        member_email: rights.member_email,
        member_mobile: rights.member_mobile,
        disclosure: rights.disclosure === '1' ? '1' : '0',
        right_type: rights.right_type,
        right_name: rights.right_name,
        right_identity: joined(right_identity),
        agent_bool,
        ...(hasAgent && {
          agent_name,
          agent_identity: joined(agent_identity),
          proxy_statement: joined(proxy_statement),
        }),
        ...ownership,
      }
    );
  }

  /**
   * Serves both picture lists, with `name` choosing the state that is read and written. The limit
   * of 3 is also written into the card title in `fields`, so change them together.
   */
  private grid = (name: 'pictures' | 'attachments', addText: string) => (
    <View style={{paddingVertical: 12}}>
      <PictureGrid byHost columns={3} max={3} addText={addText} pictures={this.state[name]} onChange={this.set(name)} />
    </View>
  );

  protected fields() {
    const {types, type_id, text, pictures, rights, ownership} = this.state;
    // The same test as in `send`, so that the fields on the screen are the ones checked and sent.
    const isRights = isRightsType(type_id);
    // Only undefined counts as loading; an empty list goes on to the form, where the chips offer
    // the retry.
    if (!types) return <LoadStateView isLoading />;
    return (
      <>
        <FormCard title="类型" required>
          <FieldView field="type" style={{paddingVertical: 12}}>
            <KindChips
              retry={types.length ? undefined : this.load}
              isFilled
              options={types.map(({type_id, type_name}) => ({value: type_id, label: type_name}))}
              value={type_id}
              onChange={this.set('type_id')}
            />
          </FieldView>
        </FormCard>
        {isRights ? (
          <>
            <KnowledgeReportBlock isComplaint value={rights} onChange={this.changeRights} />
            <OwnershipRows value={ownership} onChange={this.changeOwnership} />
          </>
        ) : (
          <>
            <FormCard>
              <FormRow labelWidth={116} label="被举报方会员名" required>
                <Text style={[s.fs_15, s.c_3, s.ta_r]}>{rights.to_member_name}</Text>
              </FormRow>
            </FormCard>
            <FormCard title={`图片上传（${pictures.length}/3）`}>{this.grid('pictures', '添加图片')}</FormCard>
          </>
        )}
        <FormCard title="问题描述" required>
          <CountedText
            field="text"
            max={200}
            value={text}
            onChange={this.set('text')}
            placeholder="请至少输入10个字的描述"
          />
        </FormCard>
        {isRights && (
          <FormCard title="上传图片附件">
            <View>
              <Text style={[s.fs_12, s.c_9, {paddingTop: 10}]}>请上传对应资料证明</Text>
              {this.grid('attachments', '添加附件')}
            </View>
          </FormCard>
        )}
      </>
    );
  }
}
