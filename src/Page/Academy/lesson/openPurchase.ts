/*
 * Sends somebody from an offer to the page where it can be bought.
 */
import {AppIsLogin, HyIsSH} from '../../../globals';
import {NativeApi} from '../../../host/NativeApi';
import {GoodsType} from '../../../model/academy';
import {PushToPage} from '../../../navigation';
import {isIOS} from '../../../style/sizes';
import type {LessonOffer} from './lessonAccess';

/** The way to what is offered. `callback` follows when somebody comes back from there. */
export function openPurchase({buys, id}: LessonOffer, callback: () => void): void {
  // A visitor is sent to log in and the offer is dropped, `callback` included. On iOS with
  // `HyIsSH` set, visitors go straight on to the purchase.
  if (!AppIsLogin && !(isIOS() && HyIsSH)) NativeApi.getLoginfo();
  else if (buys === 'vip') PushToPage('ZurIvVipOpenPage', {callback});
  else if (buys === 'collection') PushToPage('ZurIvPayPage', {id, goods_type: GoodsType.COLLECTION_LESSON, callback});
  else PushToPage('ZurIvPayPage', {id, callback});
}
