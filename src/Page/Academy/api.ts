import {enrolmentApi} from './enrolment/api';
import {learnerApi} from './learnerApi';
import {organisationApi} from './organisation/api';
import {teacherApi} from './teacherApi';

/** What the academy asks the servers. Each folder has its own table; a path has one line, whoever asks for it. */
export const academyApi = {
  ...learnerApi,
  ...teacherApi,
  ...enrolmentApi,
  ...organisationApi,
};
