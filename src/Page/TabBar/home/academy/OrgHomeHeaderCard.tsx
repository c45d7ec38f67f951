/*
 * Shows the organisation's cover, name and figures from the store and routes the taps on them.
 * Opening a page goes through openOwnOrganisation, which also receives the way to certification;
 * sharing goes through organisationGate. The card loads nothing itself and redraws when orgInfo
 * changes.
 */
import {createRef} from 'react';
import {connect} from 'react-redux';
import {Acting} from '../../../../Component/Acting';
import {AcademyShare, ownOrganisationPage} from '../../../../Component/academy/AcademyShare';
import {hy_org_default_avatar_url, placeHolderHyOrgAvatarImage} from '../../../../host/images';
import {PushToPage} from '../../../../navigation';
import {isRunning, OrgHomeAction, openOwnOrganisation, organisationGate} from '../../../../services/academy';
import type {RootState} from '../../../../store';
import {AcademyHeader} from './AcademyHeader';

const fromStore = ({hyUser}: RootState) => ({orgInfo: hyUser.orgInfo});
type Props = ReturnType<typeof fromStore>;

/** The organisation at the top of its home: who it is, how it grows, and the way to its certification. */
class HeaderCard extends Acting<Props> {
  /**
   * The share sheet is drawn beside the header and opened through this ref.
   */
  private sheet = createRef<AcademyShare>();

  private _toAuth = async () => {
    const text = '只有实名认证与培训机构认证\n通过后才可以发布招生哦';
    // The certification page opens just after the member has agreed; declining leaves them where
    // they are.
    if (await this.confirm({title: '您尚未完成实名认证', text, ok: '去实名认证'}))
      PushToPage('V1AuthenticationPage', {status_type: '0'});
  };

  /** Only certified organisations have a home to share. */
  private _shareLink = async () => {
    // The gate gets this component's confirm to ask its questions with, and the sheet opens only
    // if its answer is truthy.
    if (await organisationGate('分享', {confirm: this.confirm})) this.sheet.current?.show(ownOrganisationPage());
  };

  render() {
    const {org, teacher_count, student_count, lession_count} = this.props.orgInfo;
    // Builds a tap handler for one action. _toAuth goes along as a callback instead of being
    // called here, and void drops its promise because nobody waits for it. An organisation that
    // isn't running gets the invitation to certify in place of its name, and a running one without
    // a name gets '-'.
    const open = (action: OrgHomeAction) => () => openOwnOrganisation(action, org, () => void this._toAuth());
    return (
      <>
        <AcademyHeader
          picture={org?.org_cover || hy_org_default_avatar_url}
          placeholder={placeHolderHyOrgAvatarImage}
          label="机构主页"
          name={isRunning(org) ? org?.org_name || '-' : '去认证成为培训机构'}
          open={open(OrgHomeAction.ORG_HOME)}
          record={this.props.orgInfo}
          figures={[
            ['花艺师', teacher_count, open(OrgHomeAction.TEACHER)],
            ['学员', student_count, open(OrgHomeAction.STUDENT)],
            ['课程', lession_count, open(OrgHomeAction.COURSE)],
          ]}
          share={() => void this._shareLink()}
        />
        <AcademyShare ref={this.sheet} />
      </>
    );
  }
}
export const OrgHomeHeaderCard = connect(fromStore)(HeaderCard);
