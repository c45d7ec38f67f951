/*
 * Leaves the UserCenter screens to be opened without parameters.
 */
import type {UserCenterRoutes} from '../../../src/Page/UserCenter/routes';
import type {Usual} from '../tour';

/**
 * Compiles only while no route here requires a parameter.
 */
export const usual: Usual<UserCenterRoutes> = {};
