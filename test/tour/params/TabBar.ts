/*
 * Leaves the TabBar screens to be opened without parameters.
 */
import type {TabBarRoutes} from '../../../src/Page/TabBar/routes';
import type {Usual} from '../tour';

/**
 * Compiles only while no route here requires a parameter.
 */
export const usual: Usual<TabBarRoutes> = {};
