import {checkoutApi} from './checkout/api';
import {commentsApi} from './comments/api';
import {homeApi} from './home/api';
import {lessonApi} from './lesson/api';
import {playerApi} from './player/api';
import {ratingApi} from './rating/api';
import {readingApi} from './reading/api';
import {vipApi} from './vip/api';

/** The paths of those who learn. */
export const learnerApi = {
  ...checkoutApi,
  ...commentsApi,
  ...homeApi,
  ...lessonApi,
  ...playerApi,
  ...ratingApi,
  ...readingApi,
  ...vipApi,
};
