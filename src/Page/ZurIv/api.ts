import {enrolmentApi} from './enrolment/api';
import {incomeApi} from './income/api';
import {learnerApi} from './learnerApi';
import {organisationApi} from './organisation/api';
import {teacherApi} from './teacher/api';

/** What the academy asks the servers. Each folder has its own table; a path has one line, whoever asks for it. */
export const zurIvApi = {
  ...incomeApi,
  ...learnerApi,
  ...teacherApi,
  ...enrolmentApi,
  ...organisationApi,
};
