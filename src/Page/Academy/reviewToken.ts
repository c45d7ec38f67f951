import {AppIsLogin, HyIsSH, HyShToken} from '../../globals';

/** The app stores' reviewers look around without a login: the academy knows them by this. */
export const reviewToken = (): {token?: string} => (HyIsSH && !AppIsLogin ? {token: HyShToken} : {});
