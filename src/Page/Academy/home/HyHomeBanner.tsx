/*
 * Shows banners in a swiper that moves by itself, reports each tap and follows the banner's link.
 * Without banners it draws nothing, so no empty frame is left behind.
 */
import {StyleSheet, View} from 'react-native';
import {ask} from '../../../api/ask';
import {BannerSwiper} from '../../../Component/BannerSwiper';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {toPage} from '../../../services/toPage';
import * as s from '../../../style';
import type {HyBanner} from './api';

/** What a banner without a code of its own opens: its link. */
const LINK = '6001';
/**
 * The tap is reported without waiting for the answer, and also for a banner that has no address
 * and so opens nothing. ikey and url come after the spread so that they win over fields of the
 * same name.
 */
const open = (banner: HyBanner) => {
  void ask('hy_zuriv_index_banner_update_uv_pv', {id: banner.id ?? ''});
  if (banner.banner_url_app) void toPage({...banner, ikey: banner.ikey || LINK, url: banner.banner_url_app});
};

export const HyHomeBanner = ({banners}: {banners: readonly HyBanner[]}) =>
  banners.length ? (
    <View style={[s.bgc_w, styles.frame]}>
      <BannerSwiper autoplay containerStyle={styles.banner}>
        {banners.map((banner, at) => (
          <Touch key={at} label={banner.title || `广告${at + 1}`} onPress={() => open(banner)} style={s.flex1}>
            <PlaceholderImage url={banner.banner_img} style={s.flex1} />
          </Touch>
        ))}
      </BannerSwiper>
    </View>
  ) : null;

/**
 * The 24 is the frame's padding of 12 on both sides. The height keeps a ratio of 690 to 240: a
 * screen 375 wide gives 351 by about 122.
 */
const WIDTH = s.SCREEN_WIDTH - 24;
const styles = StyleSheet.create({
  frame: {paddingHorizontal: 12, paddingBottom: 12},
  banner: {width: WIDTH, height: (WIDTH * 240) / 690, borderRadius: 10, overflow: 'hidden'},
});
