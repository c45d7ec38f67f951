import {memo} from 'react';
import {Image, StyleSheet} from 'react-native';
import {BannerSwiper} from '../../../Component/BannerSwiper';
import {Touch} from '../../../Component/Touch';
import {placeHolderImage, zq_image_default_url} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import {HyH5Url, hc_web_url} from '../../../host/settings';
import {AdvType} from '../../../services/adverts';
import {openAdvert} from '../../../services/toPage';
import {px2dp, SCREEN_WIDTH} from '../../../style';
import {originOf} from '../../../webProjects/ownPages';
import type {HomeAdvert} from '../home/records';
import {isRunning, plainLink} from './records';

/** Links without a code of their own go by the site they lead to. */
function codeOf({act, adv_pic_url = ''}: HomeAdvert): string {
  if (typeof act === 'string' && act) return act;
  const site = originOf(adv_pic_url);
  if (site && site === originOf(HyH5Url)) return '10';
  return site && site === originOf(hc_web_url) ? '6002' : '6001';
}
function open(advert: HomeAdvert) {
  const {adv_id, adv_title, adv_pic_url} = advert;
  void openAdvert({...advert, ikey: codeOf(advert), url: plainLink(adv_pic_url)}, AdvType.older_home_banner);
  NativeApi.baiduMobUtil('zq_home_wheel_banner', '首页-点击轮播banner', {轮播id: adv_id, 轮播标题: adv_title});
}

/** The adverts that turn further down on the legacy home. */
export const LegacyWheelBanner = memo(({list}: {list: HomeAdvert[]}) => {
  const running = list.filter(isRunning);
  if (!running.length) return null;
  return (
    <BannerSwiper autoplay autoplayTimeout={3} showsPagination={false} containerStyle={styles.banner}>
      {running.map((advert, index) => (
        <Touch key={index} role="imagebutton" label={advert.adv_title || '活动'} onPress={() => open(advert)}>
          <Image
            source={{uri: advert.adv_pic || zq_image_default_url}}
            defaultSource={placeHolderImage}
            resizeMode="stretch"
            style={styles.picture}
          />
        </Touch>
      ))}
    </BannerSwiper>
  );
});

const styles = StyleSheet.create({
  banner: {width: SCREEN_WIDTH, height: px2dp(72), marginTop: 10},
  picture: {width: SCREEN_WIDTH - 20, height: px2dp(72), marginLeft: 10, borderRadius: 8},
});
