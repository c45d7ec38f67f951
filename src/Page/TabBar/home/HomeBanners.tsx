import {memo} from 'react';
import {StyleSheet, View} from 'react-native';
import {BannerSwiper} from '../../../Component/BannerSwiper';
import {FitWidthImage} from '../../../Component/FitWidthImage';
import {emit} from '../../../host/events';
import {NativeApi} from '../../../host/NativeApi';
import type {UserType} from '../../../model/userType';
import {AdvType} from '../../../services/adverts';
import {openAdvert} from '../../../services/toPage';
import {fill, px2dp, SCREEN_WIDTH} from '../../../style';
import {EventName_ChangeHomeMainColor} from './events';
import {type HomeAdvert, listOf, type SectionProps} from './records';

const WHEEL_WIDTH = SCREEN_WIDTH - 20;

const Picture = ({advert, open}: {advert: HomeAdvert; open: (advert: HomeAdvert) => void}) => (
  <FitWidthImage
    data={advert.adv_pic}
    accessibilityLabel={advert.adv_title || '活动'}
    callback={() => open(advert)}
    style={fill}
  />
);

const sameAdverts = (field: 'adv' | 'banner_adv') => (before: SectionProps, now: SectionProps) =>
  before.home[field] === now.home[field] && before.isLoading === now.isLoading;

/** The adverts at the top of a shop's home; the header takes the colour of the one on show. */
export const HomeTopBanner = memo(({home, userType, isLoading}: SectionProps) => {
  const list = listOf(home.adv);
  const slot = userType === 'RECEIVE' ? AdvType.receive_home_waist : AdvType.release_home_waist;
  const open = (advert: HomeAdvert) => void openAdvert({...advert, url: advert.adv_pic_url}, slot);
  // While the record is on its way the adverts keep their room.
  if (!list.length) return isLoading ? <View style={styles.top} /> : null;
  if (list.length === 1)
    return (
      <View style={styles.top}>
        <Picture advert={list[0]!} open={open} />
      </View>
    );
  return (
    <BannerSwiper
      autoplay
      showsPagination={false}
      containerStyle={styles.top}
      onIndexChanged={index => emit(EventName_ChangeHomeMainColor, index)}
    >
      {list.map((advert, index) => (
        <Picture key={index} advert={advert} open={open} />
      ))}
    </BannerSwiper>
  );
}, sameAdverts('adv'));

const wheelSlots: Partial<Record<UserType, AdvType>> = {
  RECEIVE: AdvType.receive_home_banner,
  RELEASE: AdvType.release_home_banner,
};

/** The adverts further down on every home. */
export const HomeWheelBanner = memo(({home, userType, isLoading}: SectionProps) => {
  const list = listOf(home.banner_adv);
  const open = (advert: HomeAdvert) => {
    void openAdvert({...advert, url: advert.adv_pic_url, ikey: advert.act}, wheelSlots[userType]);
    const {adv_id, adv_title} = advert;
    NativeApi.baiduMobUtil('zq_home_wheel_banner', '首页-点击轮播banner', {轮播id: adv_id, 轮播标题: adv_title});
  };
  if (!list.length) return isLoading ? <View style={[styles.wheel, {height: WHEEL_HEIGHT}]} /> : null;
  if (list.length === 1)
    return (
      <FitWidthImage
        width={WHEEL_WIDTH}
        data={list[0]!.adv_pic}
        accessibilityLabel={list[0]!.adv_title || '活动'}
        callback={() => open(list[0]!)}
        style={[styles.wheel, {minHeight: WHEEL_HEIGHT}]}
      />
    );
  return (
    <BannerSwiper
      autoplay
      autoplayTimeout={5}
      showsPagination={false}
      containerStyle={[styles.wheel, {width: WHEEL_WIDTH, height: WHEEL_HEIGHT}]}
    >
      {list.map((advert, index) => (
        <Picture key={index} advert={advert} open={open} />
      ))}
    </BannerSwiper>
  );
}, sameAdverts('banner_adv'));

const WHEEL_HEIGHT = (WHEEL_WIDTH / 1440) * 292;

const styles = StyleSheet.create({
  top: {width: SCREEN_WIDTH, height: px2dp(110)},
  wheel: {marginLeft: 10, marginTop: 10, borderRadius: 10, overflow: 'hidden'},
});
