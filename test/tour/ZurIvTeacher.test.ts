/*
 * Tours the ZurIv teacher routes as 'florist', with the shared ZurIv parameters.
 */
import {teacherRoutes} from '../../src/Page/ZurIv/teacherRoutes';
import {usual} from './params/ZurIv';
import {tour} from './tour';

tour(teacherRoutes, usual, 'florist');
