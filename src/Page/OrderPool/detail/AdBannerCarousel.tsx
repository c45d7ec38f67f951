/*
 * Shows adverts in one of three ways: nothing without adverts, a plain picture for one, a turning
 * swiper with dots for several. A press opens the advert and reports which place it was seen in.
 * The component is memoised on the content of `data` alone: a new array with equal content causes
 * no render, but neither does a change of just `bannerSize` or `canClose`.
 */
import {X} from 'lucide-react-native';
import {createRef, memo, useState} from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {BannerSwiper} from '../../../Component/BannerSwiper';
import {FitWidthImage} from '../../../Component/FitWidthImage';
import {Touch} from '../../../Component/Touch';
import {placeHolderImage, zq_image_default_url} from '../../../host/images';
import type {JumpData} from '../../../model/jump';
import {AdvType} from '../../../services/adverts';
import {openAdvert} from '../../../services/toPage';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import {HeaderDots} from './HeaderDots';

interface Props {
  data?: JumpData[] | null;
  /** The whole screen wide and a fifth of that high when absent. */
  bannerSize?: {width: number; height: number};
  /** With a closing mark, as above lists; fixed in an order's detail. */
  canClose?: boolean;
}
/**
 * A screen 360 wide gives a banner of 360 by 72.
 */
const whole = {width: s.SCREEN_WIDTH, height: s.SCREEN_WIDTH / 5};
/**
 * A missing, null or empty picture falls back to the default one, so the image gets a non-empty
 * address.
 */
const pictureOf = ({adv_pic}: JumpData) => String(adv_pic || '') || zq_image_default_url;

/** The platform's adverts for receiving shops: one picture, or several that turn by themselves. */
export const AdBannerCarousel = memo(
  ({data, bannerSize = whole, canClose = true}: Props) => {
    // Lives as long as the component is mounted: once closed, the banner stays closed even when
    // other adverts arrive.
    const [isAdvClose, close] = useState(false);
    // State with an initialiser keeps one ref for all renders; a bare `createRef()` in the body
    // would make a new one each time.
    const [dots] = useState(() => createRef<HeaderDots>());
    const adverts = recordsIn(data);
    // Must stay below the hooks above, because React needs the same hooks in the same order on
    // every render.
    if (!adverts.length || isAdvClose) return null;
    // `canClose` also tells the place apart: closable banners count as those of the list, fixed
    // ones as those of the detail.
    const open = (advert: JumpData) =>
      void openAdvert(advert, canClose ? AdvType.receive_list_banner : AdvType.receive_detail_banner);
    const closing = canClose && (
      <Touch label="关闭广告" onPress={() => close(true)} hitSlop={6} style={styles.close}>
        <View style={[s.center, styles.cross]}>
          <X size={12} color={s.colorW} />
        </View>
      </Touch>
    );
    // A single advert needs neither swiper nor dots, so there is no timer that would turn it onto
    // itself.
    if (adverts.length === 1)
      return (
        <View>
          <FitWidthImage
            data={pictureOf(adverts[0]!)}
            width={bannerSize.width}
            style={bannerSize}
            accessibilityLabel="广告"
            callback={() => open(adverts[0]!)}
          />
          {closing}
        </View>
      );
    // The swiper passes its index straight to the dots through the ref. Turning a page therefore
    // sets no state here and doesn't render the pictures again.
    return (
      <View style={bannerSize}>
        <BannerSwiper
          containerStyle={bannerSize}
          autoplay
          autoplayTimeout={3}
          showsPagination={false}
          onIndexChanged={index => dots.current?._setIndex(index)}
        >
          {adverts.map((advert, at) => (
            <Touch key={at} role="imagebutton" label="广告" onPress={() => open(advert)} style={s.fill}>
              <Image
                source={{uri: pictureOf(advert)}}
                defaultSource={placeHolderImage}
                resizeMode="stretch"
                style={s.fill}
              />
            </Touch>
          ))}
        </BannerSwiper>
        <HeaderDots
          ref={dots}
          dotNum={adverts.length}
          defaultColor={`${s.colorW}66`}
          dotStyle={styles.dots}
          dotSelectStyle={styles.dot}
          dotDefaultStyle={styles.dot}
        />
        {closing}
      </View>
    );
  },
  (before, now) => JSON.stringify(before.data) === JSON.stringify(now.data),
);

const styles = StyleSheet.create({
  close: {...s.center, position: 'absolute', right: 0, top: 0, width: 34, height: 34, zIndex: 2},
  // Adverts are often bright.
  cross: {width: 18, height: 18, borderRadius: 9, backgroundColor: 'rgba(0,0,0,0.35)'},
  dots: {width: '100%', bottom: 3},
  dot: {...s.shadow, width: 4, height: 4, borderRadius: 2},
});
