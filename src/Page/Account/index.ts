// What other areas use of the account area.

export {LoginIdentityModal} from './login/LoginIdentityModal';
export {SpareMobileVerifyModal} from './phones/SpareMobileVerifyModal';
export type {CertificationRecord} from './verification/papers';
