/*
 * Covers the screen with an advert that closes by itself, by the skip button or by a tap on the
 * picture. The countdown is state, renewed each second, and every way out ends in closeAppLaunch,
 * which tells the owner whether the member followed the advert. The owner has to take the view
 * away.
 */
import {Image, StyleSheet, Text, View} from 'react-native';
import {Living} from '../../Component/Living';
import {Touch} from '../../Component/Touch';
import type {AppConfig} from '../../globals';
import {image_launch} from '../../host/images';
import {LocalStorage} from '../../host/LocalStorage';
import {HomeJumpAdv_CacheKey} from '../../host/storageKeys';
import {statisticsClickAdv} from '../../services/adverts';
import {toPage} from '../../services/toPage';
import * as s from '../../style';

interface Props {
  data: NonNullable<AppConfig['launch_adv']>;
  /** Seconds; 6 when absent or 0. */
  countdownTime?: number;
  /** Closes the advert; `jumped` is true when the member tapped it. */
  closeAppLaunch: (jumped: boolean) => void;
}

/** The advert over the main tabs right after the start. */
export class LaunchAdvView extends Living<Props, {countdownTime: number}> {
  state = {countdownTime: this.props.countdownTime || 6};

  componentDidMount() {
    // The end is a fixed moment, so late ticks do not make the advert last longer.
    const end = Date.now() + this.state.countdownTime * 1000;
    this.every(1, () => {
      // With 6 seconds the ticks give 5, 4 and so on down to 0, and the next one, about -1, closes
      // it: roughly seven seconds in all.
      const countdownTime = Math.round((end - Date.now()) / 1000);
      // The last second shows no number any more.
      if (countdownTime < 0) this.props.closeAppLaunch(false);
      else this.setState({countdownTime});
    });
  }

  private open = () => {
    const {data, closeAppLaunch} = this.props;
    void LocalStorage.keep(HomeJumpAdv_CacheKey, data);
    void toPage(data);
    // An advert without an id still opens its page but is not counted.
    if (data.adv_id) statisticsClickAdv(data.adv_id);
    closeAppLaunch(true);
  };

  /**
   * Later children lie on top: the launch picture fills the gap until the advert has loaded, and
   * the skip button stays above the tappable area.
   */
  render() {
    const {data, closeAppLaunch} = this.props;
    const {countdownTime} = this.state;
    return (
      <View style={styles.layer}>
        <Image source={image_launch} resizeMode="cover" style={styles.picture} />
        <Touch role="imagebutton" label={data.title || '查看活动'} onPress={this.open} style={s.fill}>
          <Image source={{uri: data.imgUrl}} resizeMode="cover" style={styles.picture} />
        </Touch>
        <Touch label="跳过" hitSlop={8} onPress={() => closeAppLaunch(false)} style={styles.skip}>
          <Text style={[s.fs_14, s.c_w]}>{countdownTime > 0 ? `跳过${countdownTime}` : ''}</Text>
        </Touch>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  layer: {...s.fill, ...s.bgc_w, height: s.SCREEN_HEIGHT + s.StatusBarHeight, zIndex: 300},
  picture: {...s.fill, width: '100%', height: '100%'},
  skip: {
    ...s.center,
    position: 'absolute',
    top: s.NavBarHeight - 24,
    right: 15,
    width: 60,
    height: 30,
    borderRadius: 15,
    backgroundColor: '#00000080',
  },
});
