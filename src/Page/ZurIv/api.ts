import {enrolmentApi} from './enrolment/api';
import {homeApi} from './home/api';
import {organisationApi} from './organisation/api';

/** What the academy asks the servers. Each folder has its own table; a path has one line, whoever asks for it. */
export const zurIvApi = {
  ...homeApi,
  ...enrolmentApi,
  ...organisationApi,
};
