/*
 * Shows four picture grids of one photo each and tells the parent of a change as a patch with a
 * single key. The photos live in the parent's record, while uploads under way are known only to
 * the grids. That is why the parent calls `missing` through a ref before it sends, and why this
 * form holds a ref to each grid.
 */
import {createRef, type RefObject} from 'react';
import {Image, Text, View} from 'react-native';
import {showPictures} from '../../../Component/ImagePagerModal';
import {Living} from '../../../Component/Living';
import {PictureGrid} from '../../../Component/PictureGrid';
import {Touch} from '../../../Component/Touch';
import {ossImageUrl} from '../../../host/images';
import * as s from '../../../style';
import {type PhotoKey, photoKeys, type ShopPhotos, type SignUpPictures} from './records';

const examples = [1, 2].map(at => ({url: ossImageUrl(`SignUp/SignUpPage_example${at}.png`)}));
/**
 * Both indoor photos share a name, so a message about either reads the same.
 */
const names: Record<PhotoKey, string> = {
  far_img: '远景门头照',
  near_img: '近景门头照',
  env_img1: '环境照',
  env_img2: '环境照',
};

interface Props {
  photos: ShopPhotos;
  edit: (photos: ShopPhotos) => void;
  pictures: SignUpPictures;
}
/** Four photos that show the shop: its front from far and near, and twice what it looks like within. */
export class ShopPhotosForm extends Living<Props> {
  /**
   * Made once for the life of the form, so that each grid keeps the same ref from render to
   * render.
   */
  private grids = Object.fromEntries(photoKeys.map(key => [key, createRef<PictureGrid>()])) as Record<
    PhotoKey,
    RefObject<PictureGrid | null>
  >;

  /** What is still missing, or not on the server yet; '' when all is there. */
  missing = (): string => {
    // Goes by the order of `photoKeys`, so the front from far is asked for first; a blank url
    // counts as no photo.
    const empty = photoKeys.find(key => !this.props.photos[key]?.url.trim());
    // What a grid reports goes before an empty place, whichever slot it is in.
    const waits = photoKeys.map(key => this.grids[key].current?.unsent()).find(Boolean);
    return waits || (empty ? `请上传${names[empty]}` : '');
  };

  private slot = (key: PhotoKey, ratio: number) => {
    // `onChange` hands over a list; an empty one leaves `chosen` undefined, and the patch then
    // clears that key.
    const {photos, edit, pictures} = this.props;
    const photo = photos[key];
    return (
      <PictureGrid
        ref={this.grids[key]}
        pictures={photo ? [photo] : []}
        onChange={([chosen]) => edit({[key]: chosen})}
        max={1}
        columns={1}
        ratio={ratio}
        addText={`添加${names[key]}`}
        addTile={<Image source={{uri: pictures[key]}} style={s.fill} />}
        style={s.flex1}
      />
    );
  };

  render() {
    return (
      <View style={s.gap_12}>
        <Image source={{uri: this.props.pictures.second_title}} resizeMode="contain" style={{height: 26}} />
        <Text style={[s.fs_14, s.c_3]}>远景门头照（包含周边店铺）</Text>
        {this.slot('far_img', 0.5)}
        <Text style={[s.fs_14, s.c_3]}>近景门头照（需将门头的四角全部露出）</Text>
        {this.slot('near_img', 0.5)}
        <View style={[s.flexRow, s.aCenter, s.between, s.gap_8]}>
          <Text style={[s.flex1, s.fs_14, s.c_3]}>室内环境照2张（拍有鲜花的内部环境）</Text>
          <Touch hitSlop={8} onPress={() => showPictures(examples)} style={[s.jCenter, s.minH]}>
            <Text style={[s.fs_14, s.c_t]}>示例图</Text>
          </Touch>
        </View>
        <View style={[s.flexRow, s.gap_8]}>
          {this.slot('env_img1', 0.72)}
          {this.slot('env_img2', 0.72)}
        </View>
      </View>
    );
  }
}
