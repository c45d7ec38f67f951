import {earlierApi} from './earlier/api';
import {goodsApi} from './goods/api';
import {settingsApi} from './settings/api';

/** What this area asks the servers: the union of its subjects' tables. */
export const supplierApi = {...earlierApi, ...goodsApi, ...settingsApi};
