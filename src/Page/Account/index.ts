// What other areas use of the account area.
export {SpareMobileVerifyModal} from './phones/SpareMobileVerifyModal';
