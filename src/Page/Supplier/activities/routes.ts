import {screen} from '../../../Component/lazy';
import type {EnteredGoods} from './records';

type Id = string | number;
/** The activity, and its theme. */
interface Ids {
  active_id?: Id;
  theme_id?: Id;
}

export interface ActivitiesRoutes {
  HcSActivePage: object;
  /** The tab to begin with: its place, or the state of the goods in it. `callback`: on closing. */
  HcSActivityGoodsPage: Ids & {index?: Id; tabs?: {id?: Id}; callback?: () => void};
  /** `callback` runs when goods were entered. */
  HcSMersendTypePage: Ids & {callback?: () => void};
  /** `callback`: these goods are not wanted any more; without any, all of them were entered. */
  HcSActivitySetSelGoodsPage: Ids & {
    list?: EnteredGoods[];
    callback?: (goods?: EnteredGoods) => void;
  };
}
const tools = 'supplier_tools';

export const activitiesRoutes = {
  HcSActivePage: screen(tools, () => import('./HcSActivePage')),
  HcSActivityGoodsPage: screen(tools, () => import('./entries/HcSActivityGoodsPage')),
  HcSMersendTypePage: screen(tools, () => import('./choice/HcSMersendTypePage')),
  HcSActivitySetSelGoodsPage: screen(tools, () => import('./choice/HcSActivitySetSelGoodsPage')),
};
