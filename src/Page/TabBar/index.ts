// What other areas use of the homes.
export {CommonQuestionBlock} from './cards/CommonQuestionBlock';
export {NkStoreToolCard} from './home/NkStoreToolCard';
export {MessageHoverTouch} from './hover/MessageHoverTouch';
export {OrderFormHoverTouch} from './hover/OrderFormHoverTouch';
