import {screen} from '../../Component/lazy';
import type {Code} from '../../model/academy';
import type {HyPlayVideoParams} from './player/ZurIvPlayVideoPage';

/** The academy for those who learn. */
export interface LearnerRoutes {
  ZurIvLessonVideoListPage: {id?: Code};
  ZurIvPlayVideoPage: HyPlayVideoParams;
}
export const learnerRoutes = {
  ZurIvLessonVideoListPage: screen('everybody', () => import('./player/ZurIvLessonVideoListPage')),
  ZurIvPlayVideoPage: screen('everybody', () => import('./player/ZurIvPlayVideoPage')),
};
