/*
 * Shows photos and videos full screen in a pager, with a title bar that counts them and a checkbox
 * for the item in view. Both the paging position and the addresses of the chosen items live in
 * state. A tap on the checkbox goes to the `callback` of the screen that opened the page, and the
 * addresses it answers replace the old ones, so the rules of choice stay with that screen. A tap
 * on a video opens the player, which gets its address and length.
 */
import {Image, StyleSheet, Text, View} from 'react-native';
import {MediaThumb} from '../../Component/MediaThumb';
import {NavBar} from '../../Component/NavBar';
import Page from '../../Component/Page';
import {PicturePager} from '../../Component/PicturePager';
import {Touch} from '../../Component/Touch';
import {icon_back_white, imageUrl} from '../../host/images';
import {isVideo, type PickedMedia} from '../../model/pickedMedia';
import {PushToPage} from '../../navigation';
import * as s from '../../style';
import {recordsIn, textsIn} from '../../util';

export interface ImageVideoPreviewParams {
  photos: PickedMedia[];
  /** The item shown first. */
  currentIndex?: number;
  /** Addresses of the chosen items, in order. */
  chosen?: string[];
  /** Chooses an item or takes it out; answers the addresses of all that is chosen then. */
  callback?: (item: PickedMedia) => Promise<string[]>;
}

/** The album's photos and videos one by one over the whole screen, each with its mark of choice. */
export default class ImageVideoPreviewPage extends Page<ImageVideoPreviewParams, {index: number; chosen: string[]}> {
  /**
   * The page works on its own list of addresses from here on. Later changes come from what
   * `callback` answers, not from the parameters.
   */
  state = {index: this.params.currentIndex || 0, chosen: textsIn(this.given('chosen'))};
  private photos = recordsIn(this.given('photos'));

  /**
   * The mark is not switched ahead of time. A refused item comes back missing from the answered
   * list and so stays unmarked, and taking out the first item renumbers the others by itself.
   * Without a `callback` the checkbox does nothing.
   */
  private choose = async () => {
    const {callback} = this.params;
    if (callback) this.setState({chosen: await this.latest('choice', callback(this.photos[this.state.index]!))});
  };
  /**
   * A tap on a photo does nothing.
   */
  private play = () => {
    const item = this.photos[this.state.index]!;
    if (isVideo(item)) PushToPage('SaaSVideoPlayerPage', {url: item.url, duration: item.playableDuration});
  };

  private draw = (at: number) => {
    const item = this.photos[at]!;
    const video = isVideo(item);
    return (
      <View style={s.fill}>
        <MediaThumb url={item.url} video={video} whole style={styles.picture} />
        {video && (
          <View style={[s.fill, s.center]}>
            <Image source={{uri: imageUrl('zq_img/icon_video_play.png')}} style={{width: 56, height: 56}} />
          </View>
        )}
      </View>
    );
  };

  render() {
    const {index, chosen} = this.state;
    const item = this.photos[index];
    // The mark shows the place in the order of choice, from 1. With `chosen` as ['a', 'c'], item
    // 'c' has index 1 and shows 2, while 'b' has index -1 and gives 0, which draws the empty ring.
    // With no photos `item` is undefined: the pager and the checkbox are left out and the title
    // reads 0/0.
    const place = chosen.indexOf(item?.url ?? '') + 1;
    return (
      <View style={[s.flex1, {backgroundColor: '#000000'}]}>
        {!!item && (
          <PicturePager
            urls={this.photos.map(({url}) => url)}
            start={index}
            onPage={page => this.setState({index: page})}
            onTap={this.play}
            draw={this.draw}
          />
        )}
        <NavBar
          title={`${item ? index + 1 : 0}/${this.photos.length}`}
          titleColor={s.colorW}
          backgroundColor="#00000066"
          lineColor={s.colorClear}
          leftSource={icon_back_white}
          rightContent={() =>
            !!item && (
              <Touch
                quick
                role="checkbox"
                label="选择"
                selected={place > 0}
                onPress={() => void this.choose()}
                style={[s.center, {width: 56, height: 44}]}
              >
                {place ? (
                  <View style={[s.center, styles.disc]}>
                    <Text style={[s.fs_14, s.fw_m, s.c_w]}>{place}</Text>
                  </View>
                ) : (
                  <Image source={{uri: imageUrl('photo_unselect.png')}} style={styles.ring} />
                )}
              </Touch>
            )
          }
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  picture: {width: '100%', height: '100%'},
  ring: {width: 26, height: 26},
  disc: {width: 26, height: 26, borderRadius: 13, backgroundColor: s.colorTheme},
});
