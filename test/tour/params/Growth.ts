/*
 * Supplies the guide's opening parameters, from the app's own media list.
 */
import {guideList} from '../../../src/Page/Growth/guide/media';
import type {GrowthRoutes} from '../../../src/Page/Growth/routes';
import type {Usual} from '../tour';

/**
 * The copied array keeps the screen from reordering or extending the shared guideList.
 */
export const usual: Usual<GrowthRoutes> = {NoviceGuidePage: {data: [...guideList], step: 2}};
