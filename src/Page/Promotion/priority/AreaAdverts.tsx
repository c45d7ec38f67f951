/*
 * Draws the adverts as a banner that turns by itself only when there are several, and draws
 * nothing for an empty list. A press opens the advert with its `act` passed on as `ikey`, the name
 * under which `openAdvert` is given the target.
 */
import {StyleSheet} from 'react-native';
import {BannerSwiper} from '../../../Component/BannerSwiper';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {AdvType} from '../../../services/adverts';
import {openAdvert} from '../../../services/toPage';
import * as s from '../../../style';
import type {Advert} from './records';

/** Adverts below the areas, if there are any. */
export const AreaAdverts = ({rows}: {rows: Advert[]}) =>
  rows.length > 0 && (
    <BannerSwiper autoplay={rows.length > 1} containerStyle={styles.banner}>
      {rows.map((row, at) => (
        <Touch
          key={at}
          label="广告"
          style={s.flex1}
          onPress={() => void openAdvert({...row, ikey: row.act}, AdvType.user_center)}
        >
          <PlaceholderImage url={row.adv_pic} style={s.fill} />
        </Touch>
      ))}
    </BannerSwiper>
  );

/**
 * The height follows from the width: a banner 360 wide is 73 high.
 */
const styles = StyleSheet.create({
  // As wide as its pictures, whose words begin near their edge.
  banner: {...s.radius, aspectRatio: 1440 / 292, overflow: 'hidden'},
});
