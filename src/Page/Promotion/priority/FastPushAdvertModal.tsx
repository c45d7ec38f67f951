/*
 * Shows adverts in a card over the page, opened from outside through a ref. `_show` stores the
 * list and raises the card; a press on a picture counts the click, lowers the card and then opens
 * the advert's target. The state keeps the list after hiding, until the next `_show` replaces it.
 */
import {createRef} from 'react';
import {Image, StyleSheet} from 'react-native';
import {BannerSwiper} from '../../../Component/BannerSwiper';
import {Living} from '../../../Component/Living';
import {ModalCard} from '../../../Component/ModalCard';
import {Touch} from '../../../Component/Touch';
import {placeHolderImage, zq_image_default_url} from '../../../host/images';
import {statisticsClickAdv} from '../../../services/adverts';
import {toPage} from '../../../services/toPage';
import * as s from '../../../style';
import {CloseBelow} from '../CloseBelow';
import type {Advert} from './records';

/** Adverts that come up over the page. */
export class FastPushAdvertModal extends Living<object, {adverts: Advert[]}> {
  state = {adverts: [] as Advert[]};
  private frame = createRef<ModalCard>();

  /**
   * An empty list is stored but does not raise the card, so callers need not check for adverts
   * first.
   */
  _show = (adverts: Advert[]) => {
    this.setState({adverts});
    if (adverts.length) this.frame.current?.show();
  };
  _hide = (then?: () => void) => this.frame.current?.hide(then);

  /**
   * The click is counted even if the advert leads nowhere. With neither `act` nor `adv_pic_url`
   * the card stays up; with only the address, `ikey` is empty. Navigation is handed to `_hide` as
   * its follow-up rather than started beside it.
   */
  private _itemOnPress = (advert: Advert) => {
    const {adv_id, act, adv_pic_url} = advert;
    if (adv_id) statisticsClickAdv(adv_id);
    if (act || adv_pic_url) this._hide(() => void toPage({...advert, ikey: String(act ?? ''), url: adv_pic_url || ''}));
  };

  render() {
    const {adverts} = this.state;
    // A single advert neither turns, scrolls nor shows dots.
    const several = adverts.length > 1;
    return (
      <ModalCard ref={this.frame} dim={0.5} style={styles.card} below={<CloseBelow onPress={this._hide} />}>
        <BannerSwiper
          autoplay={several}
          autoplayTimeout={2}
          showsPagination={several}
          scrollEnabled={several}
          containerStyle={styles.picture}
        >
          {adverts.map((advert, at) => (
            <Touch key={at} label="广告" onPress={() => this._itemOnPress(advert)} style={s.flex1}>
              <Image
                source={{uri: advert.adv_pic || zq_image_default_url}}
                defaultSource={placeHolderImage}
                resizeMode="cover"
                style={styles.picture}
              />
            </Touch>
          ))}
        </BannerSwiper>
      </ModalCard>
    );
  }
}

/**
 * Leaves 40 of the screen's width free. On a screen 360 wide the picture is 320 by 400.
 */
const WIDTH = s.SCREEN_WIDTH - 40;
const styles = StyleSheet.create({
  card: {width: WIDTH, backgroundColor: 'transparent'},
  picture: {width: WIDTH, height: WIDTH * 1.25, borderRadius: 14},
});
