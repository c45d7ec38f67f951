/*
 * Tours the Academy's teacher routes as 'florist', with the Academy's shared parameters.
 */
import {teacherRoutes} from '../../src/Page/Academy/teacherRoutes';
import {usual} from './params/Academy';
import {tour} from './tour';

tour(teacherRoutes, usual, 'florist');
