/*
 * Draws the rows of an infringement report without keeping any of the values. Each row reads its
 * field from value and sends back an object with just the changed field, which the owner has to
 * merge into the rest. The helpers text, choice and proofs bind a field name to the row's props,
 * so one name serves for reading, writing and marking the row. Two things change the set of rows:
 * isComplaint drops the choice of party and the agreement, and agent_bool brings in the rows about
 * the agent.
 */
import {Text, View} from 'react-native';
import {Acting} from '../../Component/Acting';
import {Choice} from '../../Component/Choice';
import {ChoiceRow, FormCard, FormRow, TextRow} from '../../Component/forms';
import {PictureGrid} from '../../Component/PictureGrid';
import {Touch} from '../../Component/Touch';
import {app_service_protocol_url} from '../../host/settings';
import * as s from '../../style';
import {PushToWebPage} from '../../webProjects';
import {OptionsRow} from './OptionsRow';
import {type Rights, reportedParties} from './rights';

interface Props {
  value: Rights;
  onChange: (change: Partial<Rights>) => void;
  /** For a complaint against one shop: the reported member is known, and there are no terms to agree to. */
  isComplaint?: boolean;
}
/**
 * One width for the labelled rows, so that their contents line up across the cards.
 */
const LABEL = 116;
/**
 * The codes are strings, and render compares agent_bool with '1' strictly; a number 1 would not
 * show the agent's rows.
 */
const YES_NO = [
  ['1', '是'],
  ['2', '否'],
] as const;

/** What the holder of a right, or somebody who acts for him, says about an infringement. */
export class KnowledgeReportBlock extends Acting<Props> {
  private chooseParty = async () => {
    // A party's code is its position in reportedParties counted from 1: the first is '1', the
    // third '3'. Reordering that list would change what a code stands for, and render relies on
    // the same counting.
    const options = reportedParties.map((label, at) => ({label, value: String(at + 1)}));
    const present = String(this.props.value.to_member_type);
    const to_member_type = await this.oneOfMany('选择被举报方', options, {present, ok: '保存'});
    // A dialog that ends without an answer leaves the earlier party in place.
    if (to_member_type) this.props.onChange({to_member_type});
  };

  /**
   * Gives the props to spread into a TextRow. The names are limited to fields that hold plain
   * text, so a picture list can't be bound here by mistake.
   */
  private text = (name: 'to_member_name' | 'member_email' | 'member_mobile' | 'right_name' | 'agent_name') => ({
    field: name,
    value: this.props.value[name],
    // The key is computed: for 'right_name' the owner receives {right_name: text} and nothing
    // else.
    onChange: (text: string) => this.props.onChange({[name]: text}),
  });
  /**
   * The counterpart of text for an OptionsRow, where the value is the code of an answer and not
   * its caption: choosing 企业 stores '2'.
   */
  private choice = (name: 'disclosure' | 'right_type' | 'agent_bool') => ({
    field: name,
    value: this.props.value[name],
    onChange: (code: string) => this.props.onChange({[name]: code}),
  });
  /**
   * Draws a required picture row for up to three pictures. The label is used twice, beside the row
   * and in the caption of the add button, and the grid hands back the whole new list, which
   * replaces the old one.
   */
  private proofs = (label: string, name: 'right_identity' | 'agent_identity' | 'proxy_statement', tip: string) => (
    <FormRow
      labelWidth={LABEL}
      label={label}
      required
      field={name}
      below={
        <View style={{paddingBottom: 12}}>
          <Text style={[s.fs_12, s.c_9, s.mb_8, {lineHeight: 18}]}>{tip}</Text>
          <PictureGrid
            byHost
            columns={3}
            max={3}
            addText={`添加${label}`}
            pictures={this.props.value[name]}
            onChange={pictures => this.props.onChange({[name]: pictures})}
          />
        </View>
      }
    />
  );

  render() {
    const {value, onChange, isComplaint} = this.props;
    // Turns the code back into a label: '1' gives index 0. An empty code gives -1, where the list
    // has nothing, so the row gets undefined and can show its placeholder.
    const party = reportedParties[Number(value.to_member_type) - 1];
    // Setting agent_bool to '2' merely hides the agent's rows. This block sends no change for
    // their fields, so what was entered there stays in value unless the owner clears it.
    return (
      <>
        <FormCard>
          {!isComplaint && (
            <ChoiceRow
              labelWidth={LABEL}
              label="被举报方"
              required
              field="to_member_type"
              value={party}
              placeholder="请选择"
              onPress={this.chooseParty}
            />
          )}
          <TextRow
            labelWidth={LABEL}
            label="被举报方会员名"
            required
            {...this.text('to_member_name')}
            editable={!isComplaint}
            placeholder="请输入被举报方会员名"
          />
          <TextRow
            labelWidth={LABEL}
            label="邮箱地址"
            required
            {...this.text('member_email')}
            placeholder="请输入接收反馈邮箱地址"
            keyboardType="email-address"
          />
          <TextRow
            labelWidth={LABEL}
            label="联系电话"
            required
            {...this.text('member_mobile')}
            placeholder="请输入您的联系电话"
            keyboardType="phone-pad"
          />
          <OptionsRow label="是否向被投诉人披露联系电话：" required options={YES_NO} {...this.choice('disclosure')} />
        </FormCard>
        <FormCard>
          <OptionsRow
            label="权利人类型"
            required
            options={[
              ['1', '个人'],
              ['2', '企业'],
              ['3', '其它组织'],
            ]}
            {...this.choice('right_type')}
          />
          <TextRow labelWidth={LABEL} label="权利人名称" required {...this.text('right_name')} />
          {this.proofs(
            '权利人身份证明',
            'right_identity',
            '不超过3张，个人-身份证、企业-营业执照、其它组织-组织证明文件',
          )}
        </FormCard>
        <FormCard>
          <OptionsRow label="是否使用代理人：" options={YES_NO} {...this.choice('agent_bool')} />
          {value.agent_bool === '1' && (
            <TextRow labelWidth={LABEL} label="代理人名称" required {...this.text('agent_name')} />
          )}
          {value.agent_bool === '1' && this.proofs('代理人身份证明', 'agent_identity', '不超过3张')}
          {value.agent_bool === '1' && this.proofs('委托书', 'proxy_statement', '不超过3张')}
        </FormCard>
        {!isComplaint && (
          <View style={[s.flexRow, s.aCenter, s.flexWrap]}>
            <Choice text="我已阅读并同意" on={value.agreed} onPress={() => onChange({agreed: !value.agreed})} />
            <Touch hitSlop={8} onPress={() => PushToWebPage({url: app_service_protocol_url})}>
              <Text style={[s.fs_14, this.theme.c_t]}>《平台使用协议》</Text>
            </Touch>
          </View>
        )}
      </>
    );
  }
}
