/*
 * Draws nothing for an empty list, a single picture for one advert and a strip that turns by
 * itself for several, with one button that closes them all. Whether it is closed is state of the
 * component, so new data do not bring the adverts back while it stays mounted. Lists are compared
 * as JSON text, so a parent that redraws with an equal list causes no redraw here.
 */
import {X} from 'lucide-react-native';
import {memo, useState} from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {BannerSwiper} from '../../../Component/BannerSwiper';
import {FitWidthImage} from '../../../Component/FitWidthImage';
import {Touch} from '../../../Component/Touch';
import {placeHolderImage, zq_image_default_url} from '../../../host/images';
import {openAdvert} from '../../../services/toPage';
import * as s from '../../../style';
import {keyValueNotNull} from '../../../util';
import type {FinanceAdvert} from '../finance';

/**
 * An advert that does not pass `keyValueNotNull` ignores the tap. The result of `openAdvert` is
 * not waited for.
 */
const follow = (advert: FinanceAdvert) => keyValueNotNull(advert) && void openAdvert(advert);

/** The adverts above the money's pages. Once closed they stay away until the page is opened again. */
export const FinanceAdBanner = memo(
  ({data}: {data: FinanceAdvert[]}) => {
    // The hook has to stay above the early return, since React needs the same hooks in the same
    // order at every render, also while the list is still empty.
    const [show, setShow] = useState(true);
    if (!show || !data.length) return null;
    const [first] = data;
    return (
      <View>
        {data.length === 1 ? (
          <FitWidthImage
            data={first!.adv_pic}
            width={s.SCREEN_WIDTH}
            accessibilityLabel="广告"
            callback={() => follow(first!)}
          />
        ) : (
          <BannerSwiper autoplay showsPagination={false} containerStyle={styles.strip}>
            {data.map((advert, at) => (
              <Touch key={advert.adv_id || at} label="广告" role="imagebutton" onPress={() => follow(advert)}>
                <Image
                  source={{uri: advert.adv_pic || zq_image_default_url}}
                  defaultSource={placeHolderImage}
                  style={styles.strip}
                />
              </Touch>
            ))}
          </BannerSwiper>
        )}
        <Touch label="关闭广告" onPress={() => setShow(false)} style={styles.close}>
          <View style={styles.mark}>
            <X size={12} color={s.colorW} />
          </View>
        </Touch>
      </View>
    );
  },
  (before, after) => JSON.stringify(before.data) === JSON.stringify(after.data),
);

/**
 * The button takes taps on 40 by 40 while its visible mark is only 18 wide, and it lies over the
 * top right corner of the advert.
 */
const styles = StyleSheet.create({
  strip: {width: s.SCREEN_WIDTH, height: s._rem(48), backgroundColor: s.colorBg},
  close: {...s.center, position: 'absolute', right: 0, top: 0, width: 40, height: 40},
  mark: {...s.center, width: 18, height: 18, borderRadius: 9, backgroundColor: '#00000066'},
});
