import {memo} from 'react';
import {StyleSheet, View} from 'react-native';
import {BannerSwiper} from '../../../Component/BannerSwiper';
import {FitWidthImage} from '../../../Component/FitWidthImage';
import {emit} from '../../../host/events';
import {NativeApi} from '../../../host/NativeApi';
import type {HomeAdvert} from '../../../model/home';
import type {UserType} from '../../../model/userType';
import {AdvType} from '../../../services/adverts';
import {isOffered, openAdvert} from '../../../services/toPage';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import {EventName_ChangeHomeMainColor} from './events';
import type {SectionProps} from './sectionTypes';

const WHEEL_WIDTH = s.SCREEN_WIDTH - 20;
const WHEEL_HEIGHT = (WHEEL_WIDTH / 1440) * 292;

const drawPage = (open: (advert: HomeAdvert) => void) => (advert: HomeAdvert, index: number) => (
  <FitWidthImage
    key={index}
    data={advert.adv_pic}
    accessibilityLabel={advert.adv_title || '活动'}
    callback={() => open(advert)}
    style={s.fill}
  />
);

/** The adverts at the top of a shop's home; the header takes the colour of the one on show. */
export const HomeTopBanner = memo(({home, userType, isLoading}: SectionProps) => {
  const list = recordsIn(home.adv);
  const slot = userType === 'RECEIVE' ? AdvType.receive_home_waist : AdvType.release_home_waist;
  const open = (advert: HomeAdvert) => void openAdvert({...advert, url: advert.adv_pic_url}, slot);
  // While the record is on its way the adverts keep their room.
  if (!list.length) return isLoading ? <View style={styles.top} /> : null;
  return (
    <BannerSwiper
      autoplay
      showsPagination={false}
      containerStyle={styles.top}
      onIndexChanged={index => emit(EventName_ChangeHomeMainColor, index)}
    >
      {list.map(drawPage(open))}
    </BannerSwiper>
  );
});

interface WheelProps {
  list: HomeAdvert[];
  slot?: AdvType;
  seconds: number;
  /** The adverts are on their way and keep their room. */
  isLoading?: boolean;
}
/** Adverts that turn in the middle of a home; a single one is as high as its picture asks for. */
export const WheelBanner = ({list, slot, seconds, isLoading}: WheelProps) => {
  const open = (advert: HomeAdvert) => {
    void openAdvert({...advert, url: advert.adv_pic_url, ikey: advert.act}, slot);
    const {adv_id, adv_title} = advert;
    NativeApi.baiduMobUtil('zq_home_wheel_banner', '首页-点击轮播banner', {轮播id: adv_id, 轮播标题: adv_title});
  };
  const [first, second] = list;
  if (!first) return isLoading ? <View style={[styles.wheel, {height: WHEEL_HEIGHT}]} /> : null;
  if (!second)
    return (
      <FitWidthImage
        width={WHEEL_WIDTH}
        data={first.adv_pic}
        accessibilityLabel={first.adv_title || '活动'}
        callback={() => open(first)}
        style={[styles.wheel, {minHeight: WHEEL_HEIGHT}]}
      />
    );
  return (
    <BannerSwiper
      autoplay
      autoplayTimeout={seconds}
      showsPagination={false}
      containerStyle={[styles.wheel, {width: WHEEL_WIDTH, height: WHEEL_HEIGHT}]}
    >
      {list.map(drawPage(open))}
    </BannerSwiper>
  );
};

const wheelSlots: Partial<Record<UserType, AdvType>> = {
  RECEIVE: AdvType.receive_home_banner,
  RELEASE: AdvType.release_home_banner,
};
/** The adverts further down on every home; like the menu they leave out what the account may not use. */
export const HomeWheelBanner = memo(({home, userType, isLoading}: SectionProps) => {
  const list = recordsIn(home.banner_adv).filter(({act, adv_pic_url}) => isOffered({ikey: act, url: adv_pic_url}));
  return <WheelBanner list={list} slot={wheelSlots[userType]} seconds={5} isLoading={isLoading} />;
});

const styles = StyleSheet.create({
  top: {width: s.SCREEN_WIDTH, height: s.px2dp(110)},
  wheel: {marginLeft: 10, marginTop: 10, borderRadius: 10, overflow: 'hidden'},
});
