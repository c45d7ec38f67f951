import {commentsApi} from './comments/api';
import {homeApi} from './home/api';
import {lessonApi} from './lesson/api';
import {playerApi} from './player/api';
import {ratingApi} from './rating/api';

/** The paths of those who learn. */
export const learnerApi = {
  ...commentsApi,
  ...homeApi,
  ...lessonApi,
  ...playerApi,
  ...ratingApi,
};
