import {View} from 'react-native';
import {NavBar} from '../../Component/NavBar';
import Page from '../../Component/Page';
import {VideoPlayerView} from '../../Component/VideoPlayerView';
import {bgc_w, colorClear, flex1, NavBarHeight, SCREEN_HEIGHT} from '../../style';

export interface TitledVideoParams {
  title?: string;
  url?: string;
}

/** A video under a title; the member starts it. */
export default class TitledVideoPage extends Page<TitledVideoParams> {
  render() {
    const {title, url = ''} = this.params;
    return (
      <View style={[flex1, bgc_w]}>
        <NavBar title={title} backgroundColor={colorClear} />
        <VideoPlayerView url={url} height={SCREEN_HEIGHT - NavBarHeight} />
      </View>
    );
  }
}
