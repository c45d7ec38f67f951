import {printersApi} from './Page/Printers/api';

/** Every path of the servers: the union of the areas' tables. */
export const paths = {
  ...printersApi,
};
