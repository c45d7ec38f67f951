/*
 * Stacks a title bar and a video player on one screen, both fed from the route's params. The
 * player's height is the screen height less the bar's, so the two heights add up to the screen.
 */
import {View} from 'react-native';
import {NavBar} from '../../Component/NavBar';
import Page from '../../Component/Page';
import {VideoPlayerView} from '../../Component/VideoPlayerView';
import * as s from '../../style';

export interface TitledVideoParams {
  title?: string;
  url?: string;
}

/** A video under a title; the member starts it. */
export default class TitledVideoPage extends Page<TitledVideoParams> {
  render() {
    // An omitted `url` becomes an empty string, so the player still gets text.
    const {title, url = ''} = this.params;
    return (
      <View style={[s.flex1, s.bgc_w]}>
        <NavBar title={title} backgroundColor={s.colorClear} />
        <VideoPlayerView url={url} height={s.SCREEN_HEIGHT - s.NavBarHeight} />
      </View>
    );
  }
}
