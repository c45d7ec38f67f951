import {appEvent} from '../../../host/events';
import type {Row} from '../../../util';

/** Another advert stands at the top of the home: its place in the list. */
export const EventName_ChangeHomeMainColor = appEvent<[advert: number]>('EventName_ChangeHomeMainColor');
/** The phone has found its place: a location, or nothing when the store holds it. */
export const EventName_LocationSuccessListener = appEvent<[place?: Row]>('EventName_LocationSuccessListener');
