/*
 * Shows a licence picture, or an invitation to upload one, in a box of fixed proportions. Pressing
 * it enlarges the picture if there is one and otherwise opens the photo picker, whose result goes
 * to the parent. The box stores nothing itself: it changes when the parent passes new props.
 */
import {Camera, X} from 'lucide-react-native';
import {Image, StyleSheet, Text, View} from 'react-native';
import {showPictures} from '../../../../Component/ImagePagerModal';
import {Living} from '../../../../Component/Living';
import {Touch} from '../../../../Component/Touch';
import {imageUrl, zq_image_default_url} from '../../../../host/images';
import {type PickedMedia, ToolType} from '../../../../model/pickedMedia';
import {PushToPage} from '../../../../navigation';
import * as s from '../../../../style';

interface Props {
  /** The picture that was chosen here. */
  chosen?: PickedMedia;
  /** Where the one that was sent before can be seen, small and large. */
  thumb?: string;
  large?: string;
  /** It is only there to be looked at. */
  isLocked: boolean;
  onChoose: (picture: PickedMedia) => void;
  /** Without it the picture stays. */
  onRemove?: () => void;
}

/** The picture of a business licence. */
export class LicenceBox extends Living<Props> {
  private press = () => {
    const {chosen, thumb, large, isLocked, onChoose} = this.props;
    // A picture just chosen comes before the one sent earlier, so the user sees the replacement.
    // render uses the same rule, so label, image and press agree.
    const shown = chosen?.url || thumb;
    // A locked box never reaches the photo picker. With neither a chosen picture nor a thumb it
    // shows the large one, or the default image if that is missing too.
    if (shown || isLocked) return showPictures([{url: shown || large || zq_image_default_url}]);
    PushToPage('SelectPhotoPage', {
      limitType: ToolType.Photos,
      limitCount: 1,
      // An empty choice leaves picture undefined and is ignored. The answer may arrive long after
      // the press, so gone is checked at that moment and not before opening the picker.
      callback: (_, [picture]) => picture && !this.gone && onChoose(picture),
    });
  };

  render() {
    const {chosen, thumb, onRemove} = this.props;
    const shown = chosen?.url || thumb;
    return (
      <View>
        <Touch label={shown ? '查看营业执照' : '上传营业执照'} onPress={this.press} style={styles.box}>
          <Image source={{uri: shown || imageUrl('zinquo_yyzz.png')}} resizeMode="contain" style={s.fill} />
          {!shown && (
            <View style={[s.fill, s.center, s.gap_8, {backgroundColor: '#FFFFFFCC'}]}>
              <Camera size={28} color={s.color6} strokeWidth={1.6} />
              <Text style={[s.fs_13, s.c_6]}>点击上传营业执照</Text>
            </View>
          )}
        </Touch>
        {!!shown && onRemove && (
          <Touch quick label="删除营业执照" onPress={onRemove} style={styles.remove}>
            <View style={[s.center, styles.cross]}>
              <X size={14} color={s.colorW} strokeWidth={3} />
            </View>
          </Touch>
        )}
      </View>
    );
  }
}

/**
 * The touch area for removing is 44 wide although the cross is drawn at 22, which makes it easier
 * to hit.
 */
const styles = StyleSheet.create({
  box: {width: '100%', aspectRatio: 975 / 432, borderRadius: 8, overflow: 'hidden', backgroundColor: '#F8F8F8'},
  remove: {...s.center, position: 'absolute', right: 0, top: 0, width: 44, height: 44},
  cross: {width: 22, height: 22, borderRadius: 11, backgroundColor: 'rgba(0,0,0,0.6)'},
});
