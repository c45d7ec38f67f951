// What other areas use of the shop's own pages.

export {ViolationWarnModal} from './ViolationWarnModal';
