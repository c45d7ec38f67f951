// What other areas use of the money area.
export {askFinance} from './finance';
