import {printersApi} from './Page/Printers/api';
import {promotionApi} from './Page/Promotion/api';
import {zurIvApi} from './Page/ZurIv/api';

/** Every path of the servers: the union of the areas' tables. */
export const paths = {
  ...printersApi,
  ...zurIvApi,
  ...promotionApi,
};
