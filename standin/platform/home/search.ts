/*
 * Searches shops, mall goods and courses with one shared test on their texts, first for the whole
 * keyword, then for its pieces if all three lists stay empty.
 */
import {findCourses} from '../academy/courses';
import {done, type HandlersOf} from '../answers';
import {findGoods} from '../mall/requests';
import {far} from '../places/spots';
import {findShops, shopView, viewpoint} from '../shops/requests';

export const searchHandlers: HandlersOf = {
  /** Shops, flower material and lessons by one keyword; where nothing holds all of it, a part will do. */
  search_prepare(call) {
    const {x, y} = viewpoint(call);
    const word = call.text('keyword');
    // Neighbouring pairs: "玫瑰花" gives "玫瑰" and "瑰花". A single character gives none, so its second
    // search finds nothing.
    const parts = [...word].slice(1).map((_, at) => word.slice(at, at + 2));
    const find = (fits: (text: string) => boolean) => ({
      store_list: findShops(fits)
        .sort((a, b) => far(a, x, y) - far(b, x, y))
        .map(shop => shopView(shop, call.member, x, y)),
      hcsc_list: findGoods(fits),
      zuriv_list: findCourses(fits),
    });
    // Every text includes '', so an empty keyword has to be ruled out.
    const whole = find(text => !!word && text.includes(word));
    const isEmpty = Object.values(whole).every(list => !list.length);
    return done(isEmpty ? find(text => parts.some(part => text.includes(part))) : whole);
  },
};
