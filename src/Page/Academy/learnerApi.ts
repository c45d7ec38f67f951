import {checkoutApi} from './checkout/api';
import {commentsApi} from './comments/api';
import {helpApi} from './help/api';
import {homeApi} from './home/api';
import {lessonApi} from './lesson/api';
import {liveApi} from './live/api';
import {playerApi} from './player/api';
import {postsApi} from './posts/api';
import {ratingApi} from './rating/api';
import {readingApi} from './reading/api';
import {studyApi} from './study/api';
import {vipApi} from './vip/api';

/** The paths of those who learn. */
export const learnerApi = {
  ...checkoutApi,
  ...commentsApi,
  ...helpApi,
  ...homeApi,
  ...lessonApi,
  ...liveApi,
  ...playerApi,
  ...postsApi,
  ...ratingApi,
  ...readingApi,
  ...studyApi,
  ...vipApi,
};
