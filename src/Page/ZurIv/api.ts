import {homeApi} from './home/api';
import {incomeApi} from './income/api';
import {teacherApi} from './teacher/api';
import {lessonApi} from './lesson/api';
import {playerApi} from './player/api';
import {ratingApi} from './rating/api';

/** What the academy asks the servers. Each folder has its own table; a path has one line, whoever asks for it. */
export const zurIvApi = {
  ...homeApi,
  ...incomeApi,
  ...teacherApi,
  ...lessonApi,
  ...playerApi,
  ...ratingApi,
};
