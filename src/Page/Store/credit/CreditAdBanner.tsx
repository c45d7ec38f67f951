/*
 * Shows a shop's adverts in a vertical swiper that turns by itself and cannot be swiped, and opens
 * the tapped one. An advert without a picture gets the default one.
 */
import {StyleSheet, View} from 'react-native';
import {BannerSwiper} from '../../../Component/BannerSwiper';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {zq_image_default_url} from '../../../host/images';
import {academy_host_marker, mall_host_marker} from '../../../host/settings';
import {openAdvert} from '../../../services/toPage';
import * as s from '../../../style';
import type {StoreCreditData} from './creditData';

type Advert = NonNullable<StoreCreditData['ad_info']>[number];

/** What an advert without a code opens, by the host that it links to. */
const codeOf = (link: string) =>
  link.includes(academy_host_marker) ? '10' : link.includes(mall_host_marker) ? '6002' : '6001';
/**
 * The advert's own `act` wins; a missing, empty or 0 one falls back to the link's host. A link
 * with the mall's marker and no `act` thus opens with '6002'.
 */
const _itemOnPress = (advert: Advert) => {
  const url = advert.adv_pic_url ?? '';
  void openAdvert({...advert, url, ikey: String(advert.act || codeOf(url))});
};

/**
 * The comparison gives false for an empty list; a bare `data.length` would give 0, which React
 * Native cannot draw outside a `Text`.
 */
export const CreditAdBanner = ({data}: {data: Advert[]}) =>
  data.length > 0 && (
    <BannerSwiper
      containerStyle={styles.banner}
      horizontal={false}
      autoplay
      autoplayTimeout={5}
      showsPagination={false}
      scrollEnabled={false}
    >
      {data.map((advert, at) => (
        <Touch key={at} label="广告" style={s.flex1} onPress={() => _itemOnPress(advert)}>
          <View style={s.flex1}>
            <PlaceholderImage url={advert.adv_pic || zq_image_default_url} style={s.flex1} />
          </View>
        </Touch>
      ))}
    </BannerSwiper>
  );

/**
 * The 20 are the two side margins of 10. A screen 390 wide gives a banner of 370 by 74.
 */
const width = s.SCREEN_WIDTH - 20;
const styles = StyleSheet.create({
  banner: {width, height: width / 5, marginHorizontal: 10, marginBottom: 8, borderRadius: 10, overflow: 'hidden'},
});
