import {appEvent} from '../../host/events';

/** The new printer is bound, and its member has gone on to the settings. */
export const EventName_BindSucceed = appEvent('bindSucceed');
