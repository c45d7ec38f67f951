import {appEvent} from '../../host/events';
import type {RouteName} from '../../navigation';

/** The member has come back to a tab of the academy: what others have changed meanwhile shows now. */
export const EventName_AcademyTabShown = appEvent<[page: RouteName]>('EventName_AcademyTabShown');
