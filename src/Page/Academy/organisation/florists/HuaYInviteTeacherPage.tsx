/*
 * Invites a florist to teach for an organisation, in two ways that share one gate. The form path
 * checks the name and number, posts them, then either empties the form and finishes or explains
 * the refusal by its type. The link path starts in the navigation bar, asks for the organisation's
 * id and opens the share sheet that is drawn below the form. Both paths wait for _canApply first,
 * so nothing is sent when it answers no.
 */
import {createRef} from 'react';
import {ask} from '../../../../api/ask';
import {AcademyShare} from '../../../../Component/academy/AcademyShare';
import {FormCard, FormPage, TextRow} from '../../../../Component/forms';
import {NavBar} from '../../../../Component/NavBar';
import {HyUserCenterData} from '../../../../globals';
import {zq_image_default_url} from '../../../../host/images';
import {toast} from '../../../../host/toast';
import {organisationGate} from '../../../../services/academy';
import {NUMBER_RULE, testMobile} from '../../../../util';
import {HY_Mini_Program_InviteFloralArtist} from '../../../../webProjects/paths';
import {identityChanged} from '../../enrolment/publishing';
import type {OrganisationRoutes} from '../routes';

/** Why nobody was invited. */
const reasons: Record<string, string> = {
  1: '该手机号尚未注册\n请先告知TA注册Zinquo并认证花艺师',
  2: '没有找到该花艺师\n请先告知TA去实名认证花艺师',
  3: '未检测到Zinquo实名认证信息',
  4: '花艺师姓名与TAZinquo实名不一致，请先核实',
};
/**
 * A zero with a digit after it empties the field, while a lone 0 still goes through NUMBER_RULE:
 * typing 0 and then 1 leaves nothing.
 */
const phoneText = (text: string) => (/^0\d/.test(text) ? '' : NUMBER_RULE(text));

/** Asks a florist to teach for the organisation: by name and number, or by a link. */
export default class HuaYInviteTeacherPage extends FormPage<
  OrganisationRoutes['HuaYInviteTeacherPage'],
  {realname: string; mobile: string}
> {
  state = {realname: '', mobile: ''};
  protected title = '邀请花艺师';
  protected button = '确认邀请';
  private sheet = createRef<AcademyShare>();

  /**
   * The gate is also tried half a second after the page opens, so a member who can't invite may
   * learn it before typing. send and _shareLink still ask again for themselves.
   */
  componentDidMount() {
    this.after(0.5, () => this.beginsWith(this._canApply));
  }
  _canApply = () => organisationGate('发送邀请', {confirm: this.confirm, callback: identityChanged});

  protected send = async (): Promise<void> => {
    if (!(await this._canApply())) return;
    const {realname, mobile} = this.state;
    // The name is trimmed here and again in params, so spaces alone count as empty and none are
    // sent around a name.
    const fine = this.checks([
      [realname.trim(), '请输入花艺师真实姓名', 'realname'],
      [testMobile(mobile), '请输入有效手机号码', 'mobile'],
    ]);
    if (!fine) return;
    await this.write({
      path: 'hy_org_recruit_invite_teacher',
      params: {realname: realname.trim(), mobile},
      cover: true,
      fails: '未找到花艺师',
      done: ({msg}) => {
        this.setState({realname: '', mobile: ''});
        this.finish({message: msg || '发送邀请成功'});
      },
      // Without data there is no type to look up, so false hands the refusal back to write. String
      // lets a type of 1 and of '1' find the same reason.
      refused: ({data}) => {
        if (!data) return false;
        void this.tell({title: '', text: reasons[String(data.type)] ?? ''});
        return true;
      },
    });
  };

  _shareLink = async (): Promise<void> => {
    if (!(await this._canApply())) return;
    const {data} = await this.latest('link', ask('hy_index_org_invite_link_invite'));
    // The path of the shared link is built from org_id, so without one there is nothing to share
    // yet.
    if (!data?.org_id) return toast('链接正在生成，请稍后再试');
    // The member's record may not be there; the title and picture then fall back to general ones.
    const {org_name, org_avatar} = HyUserCenterData?.org_info ?? {};
    this.sheet.current?.show({
      path: HY_Mini_Program_InviteFloralArtist(data.org_id),
      picture: org_avatar || zq_image_default_url,
      title: `邀请你加入「${org_name || 'Zinquo学院'}」花艺培训机构`,
      text: '快来加入吧~',
      isShort: true,
    });
  };

  protected head() {
    return <NavBar title={this.title} showRightTouch rightText="链接邀请" rightAction={() => void this._shareLink()} />;
  }
  protected fields() {
    const {realname, mobile} = this.state;
    return (
      <>
        <FormCard>
          <TextRow
            label="花艺师真实姓名"
            labelWidth={128}
            field="realname"
            placeholder="请输入真实姓名"
            maxLength={15}
            value={realname}
            onChange={this.set('realname')}
          />
          <TextRow
            label="花艺师Zinquo手机号"
            labelWidth={128}
            field="mobile"
            kind="phone"
            placeholder="请输入手机号"
            maxLength={11}
            value={mobile}
            onChange={text => this.setState({mobile: phoneText(text)})}
          />
        </FormCard>
        <AcademyShare ref={this.sheet} />
      </>
    );
  }
}
