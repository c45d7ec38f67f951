import type {Ref} from 'react';
import {Themed} from '../../../Component/theme';
import type {OrganisationRecord} from '../../../model/academy';
import type {UserType} from '../../../model/userType';
import {HyOrgHomeCard, HyOrgIncomeCard} from '../organisation/centre/cards';
import {HyLearningCard, HyUserCenterCard, HyVipCard} from './learnerCards';
import {HyTeacherIncomeCard} from './teacherCards';

interface Props {
  /** What the member works as. */
  type: UserType;
  organisation: OrganisationRecord;
  /** They lead to the certification of an organisation, of a florist. */
  toOrganisation: () => void;
  toFlorist: (kind?: string) => void;
  vip: Ref<HyVipCard>;
}
/** What the member's own page shows of the academy. */
export const AcademyCards = ({type, organisation, toOrganisation, toFlorist, vip}: Props) => (
  <Themed as="academy">
    {type === 'HYORG' && (
      <>
        <HyOrgHomeCard data={organisation} toAuth={toOrganisation} />
        <HyOrgIncomeCard data={organisation} toAuth={toOrganisation} />
      </>
    )}
    {type === 'HYTEACHER' && (
      <>
        <HyTeacherIncomeCard toAuthHyTeacher={toFlorist} />
        <HyLearningCard />
        <HyVipCard ref={vip} />
      </>
    )}
    {(type === 'RECEIVE' || type === 'BUYER') && <HyUserCenterCard />}
  </Themed>
);
