import {incomeApi} from './income/api';
import {messagesApi} from './messages/api';
import {profileApi} from './profile/api';
import {peopleApi} from './teacher/api';
import {teachingApi} from './teaching/api';

/** The paths of those who teach. */
export const teacherApi = {
  ...incomeApi,
  ...messagesApi,
  ...peopleApi,
  ...profileApi,
  ...teachingApi,
};
