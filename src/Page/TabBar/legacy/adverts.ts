import type {HomeAdvert} from '../../../model/home';

/** Still running at this moment; an advert without an end counts as over. */
export const isRunning = ({adv_end_date}: HomeAdvert) => Number(adv_end_date || 0) * 1000 > Date.now();
/** Some links come as they stand in a web page. */
export const plainLink = (url?: string) => (url ?? '').replace(/&amp;/g, '&');
