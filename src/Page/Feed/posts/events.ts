import {appEvent} from '../../../host/events';
import type {DynamicChange, PostChange} from './post';

/** A post or its author changed on another screen. */
export const NewDelDynamic = appEvent<[change: DynamicChange]>('NewDelDynamic');
/** The same as a function from a post to what it is now, for every screen that shows posts. */
export const EventName_PostsChanged = appEvent<[change: PostChange]>('EventName_PostsChanged');
