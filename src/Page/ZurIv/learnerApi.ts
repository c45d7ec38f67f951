import {homeApi} from './home/api';
import {lessonApi} from './lesson/api';
import {playerApi} from './player/api';
import {ratingApi} from './rating/api';

/** The paths of those who learn. */
export const learnerApi = {
  ...homeApi,
  ...lessonApi,
  ...playerApi,
  ...ratingApi,
};
