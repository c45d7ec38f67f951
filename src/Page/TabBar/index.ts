// What other areas use of the homes.

export {MessageHoverTouch} from './floating/MessageHoverTouch';
export {OrderFormHoverTouch} from './floating/OrderFormHoverTouch';
export {CommonQuestionBlock} from './home/CommonQuestionBlock';
export {NkStoreToolCard} from './home/shop/NkStoreToolCard';
