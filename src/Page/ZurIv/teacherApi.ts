import {incomeApi} from './income/api';
import {profileApi} from './profile/api';
import {peopleApi} from './teacher/api';
import {teachingApi} from './teaching/api';

/** The paths of those who teach. */
export const teacherApi = {
  ...incomeApi,
  ...peopleApi,
  ...profileApi,
  ...teachingApi,
};
