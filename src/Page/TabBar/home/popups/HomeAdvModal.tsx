/*
 * Shows a list of adverts as a carousel on a card and remembers what the member did with them.
 * HomePopups first asks mayShowAdverts and _getIsShowed, takes the screen, and only then calls
 * _show. Opening an advert marks that one, waving off marks the whole list, and the plain close
 * button leaves just the mark of the day. When the card closes, onClosed lets HomePopups give the
 * screen back.
 */
import {createRef} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {Carousel} from '../../../../Component/Carousel';
import {BottomClose} from '../../../../Component/CommonAlertModal';
import {Living} from '../../../../Component/Living';
import {ModalCard} from '../../../../Component/ModalCard';
import {Touch} from '../../../../Component/Touch';
import {placeHolderImage} from '../../../../host/images';
import {LocalStorage, recall} from '../../../../host/LocalStorage';
import type {HomeAdvert} from '../../../../model/home';
import {markToday, wasToday} from '../../../../services/reminders';
import {openAdvert} from '../../../../services/toPage';
import * as s from '../../../../style';
import {getTodayDate} from '../../../../util';

/**
 * Serves two kinds of mark under one prefix: an advert's id, as in HomeAdvModal_12, and today's
 * date for the once-a-day limit.
 */
const keyOf = (part: string) => `HomeAdvModal_${part}`;

/** Adverts come up once a day, and one that the member has opened or waved off not again. */
export const mayShowAdverts = async ([first]: HomeAdvert[]): Promise<boolean> =>
  !(await recall(keyOf(String(first?.adv_id ?? '')))) && !(await wasToday(keyOf(getTodayDate())));

/** The adverts that come up over a home. */
export class HomeAdvModal extends Living<{onClosed?: () => void}, {list: HomeAdvert[]}> {
  state = {list: [] as HomeAdvert[]};
  private frame = createRef<ModalCard>();
  /**
   * Goes to true at the first _show and never back, so HomePopups shows adverts at most once for
   * each mounted instance, even if the home loads again.
   */
  private isShowed = false;

  _getIsShowed = () => this.isShowed;
  _show = (list: HomeAdvert[]) => {
    this.isShowed = true;
    // The day is used up as soon as the card comes up, not when it closes; leaving the app with
    // the card open still counts.
    void markToday(keyOf(getTodayDate()));
    this.setState({list});
    this.frame.current?.show();
  };

  private endWith = ({adv_id}: HomeAdvert) => void LocalStorage.keep(keyOf(String(adv_id ?? '')), '1');
  private open = (advert: HomeAdvert) => {
    this.endWith(advert);
    // The target opens from the callback given to hide, so the card is told to go before the app
    // moves on.
    this.frame.current?.hide(() => void openAdvert(advert));
  };
  private waveOff = () => {
    // Each advert gets its own mark because mayShowAdverts tests just the first of a list:
    // whichever of these leads a later list will hold it back.
    this.state.list.forEach(this.endWith);
    this.frame.current?.hide();
  };

  render() {
    const {list} = this.state;
    return (
      <ModalCard
        ref={this.frame}
        tabIndex={0}
        dim={0.55}
        onClosed={this.props.onClosed}
        style={styles.card}
        below={
          <View style={s.aCenter}>
            <BottomClose onPress={() => this.frame.current?.hide()} />
            <Touch onPress={this.waveOff} style={[s.center, styles.waveOff]}>
              <Text style={[s.fs_13, s.c_w]}>不再提醒</Text>
            </Touch>
          </View>
        }
      >
        <Carousel autoplay={4} style={s.fill}>
          {list.map((advert, index) => (
            <Touch key={index} label={advert.adv_title || '查看活动'} onPress={() => this.open(advert)} style={s.fill}>
              <Image
                source={{uri: advert.adv_pic}}
                defaultSource={placeHolderImage}
                resizeMode="cover"
                style={s.fill}
              />
            </Touch>
          ))}
        </Carousel>
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({
  card: {width: s.px2dp(290), height: s.px2dp(374), borderRadius: 16, backgroundColor: s.colorClear},
  waveOff: {height: 40, paddingHorizontal: 20},
});
