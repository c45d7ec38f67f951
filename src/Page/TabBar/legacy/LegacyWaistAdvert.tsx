/*
 * Draws the advert that the page found to be running, as wide as the screen. Whether it still runs
 * is decided by the page, not here.
 */
import {memo} from 'react';
import {Image} from 'react-native';
import {Touch} from '../../../Component/Touch';
import {placeHolderImage} from '../../../host/images';
import type {WaistAdvert} from '../../../model/home';
import {AdvType, getAdvUrlWithType, statisticsClickAdv} from '../../../services/adverts';
import {toPage} from '../../../services/toPage';
import * as s from '../../../style';
import {plainLink} from './adverts';

/** The advert across the legacy home; one without a code is a picture only. */
export const LegacyWaistAdvert = memo(({advert}: {advert?: WaistAdvert | null}) => {
  // Without a picture nothing is drawn and no room is taken.
  if (!advert?.icon) return null;
  const open = () => {
    // Counted before the code is checked, so a press on a mere picture is counted too.
    if (advert.adv_id) statisticsClickAdv(advert.adv_id);
    // A code sent as a number opens nothing, just like an empty one.
    if (typeof advert.ikey === 'string' && advert.ikey)
      void toPage({...advert, url: getAdvUrlWithType(plainLink(advert.url), AdvType.older_home_waist)});
  };
  return (
    <Touch role="imagebutton" label={String(advert.iname || advert.adv_title || '活动')} onPress={open}>
      <Image
        source={{uri: advert.icon}}
        defaultSource={placeHolderImage}
        resizeMode="stretch"
        style={{width: s.SCREEN_WIDTH, height: s.px2dp(110)}}
      />
    </Touch>
  );
});
