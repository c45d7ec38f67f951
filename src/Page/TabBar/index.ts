// What other areas use of the homes.
export {CommonQuestionBlock} from './cards/CommonQuestionBlock';
