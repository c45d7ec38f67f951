import {memo} from 'react';
import type {HomeAdvert} from '../../../model/home';
import {AdvType} from '../../../services/adverts';
import {WheelBanner} from '../home/HomeBanners';
import {isRunning, plainLink} from './adverts';

/** On this home a code opens a screen only when it was sent as text. Otherwise the advert's link is opened. */
const asWritten = (advert: HomeAdvert): HomeAdvert => ({
  ...advert,
  act: typeof advert.act === 'string' ? advert.act : '',
  adv_pic_url: plainLink(advert.adv_pic_url),
});

/** The adverts that turn further down on the legacy home. */
export const LegacyWheelBanner = memo(({list}: {list?: HomeAdvert[]}) => (
  <WheelBanner
    list={(list ?? []).filter(isRunning).map(asWritten)}
    slot={AdvType.older_home_banner}
    seconds={3}
    isLoading={!list}
  />
));
