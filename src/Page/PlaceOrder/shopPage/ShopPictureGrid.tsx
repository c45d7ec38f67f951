/*
 * Draws the shop's photos as a two-column grid of square thumbnails; a tap on one opens the
 * full-size pictures in a pager. Thumbnails and full-size pictures come from two lists that are
 * matched by index alone, so both must keep the same order. Without thumbnails a prompt takes the
 * place of the grid.
 */
import {Component} from 'react';
import {View} from 'react-native';
import {showPictures} from '../../../Component/ImagePagerModal';
import {LoadStateView} from '../../../Component/LoadStateView';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {zq_image_default_url} from '../../../host/images';
import * as s from '../../../style';
import {textsIn} from '../../../util';
import {Panel} from './Panel';
import type {ShopDetail} from './records';

/**
 * Two squares share the screen's width less 60: on a screen 390 wide each side is (390 - 60) / 2 =
 * 165.
 */
const SIDE = (s.SCREEN_WIDTH - 60) / 2;

/** What the shop looks like. */
export class ShopPictureGrid extends Component<{data: ShopDetail}> {
  /**
   * Compares by content, so a new object with equal fields draws nothing again.
   */
  shouldComponentUpdate({data}: {data: ShopDetail}) {
    return JSON.stringify(data) !== JSON.stringify(this.props.data);
  }

  render() {
    const pictures = textsIn(this.props.data.store_environment);
    const large = textsIn(this.props.data.store_environment_X);
    if (!pictures.length)
      return (
        <Panel>
          <LoadStateView promptText="这个商家很懒还没有上传店铺实拍图~" hideBtn style={{height: 260}} />
        </Panel>
      );
    return (
      <Panel>
        <View style={[s.card, s.flexRow, s.flexWrap, s.between, {rowGap: 12}]}>
          {pictures.map((url, at) => (
            <Touch
              key={at}
              label={`店铺图${at + 1}`}
              onPress={() =>
                showPictures(
                  large.map(url => ({url})),
                  at,
                )
              }
            >
              <PlaceholderImage
                url={url || zq_image_default_url}
                style={{width: SIDE, height: SIDE, borderRadius: 8}}
              />
            </Touch>
          ))}
        </View>
      </Panel>
    );
  }
}
